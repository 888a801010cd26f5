/*
 * Describes a box by up to five items and six monsters with their chances, its model, whether it
 * is a trap, and its values for the dice minigame. Faults checks the two sets of chances, then
 * that a trap has a first monster. Last it follows the model to its rows of action times, to see
 * that the box can play both YES and NO.
 */
using static Quorel.CCharacterActionEnum;
using static Quorel.CCharacterActionTimeData;
using static Quorel.CCommonModelResourceData;

namespace Quorel;

/// <summary>The treasure boxes on boards: what may be in them, and what may jump out.</summary>
public abstract class CFieldTreasureBoxData : Table<CFieldTreasureBoxData.SFieldTreasureBoxData>
{
    public static TableRows<SFieldTreasureBoxData> mFieldTreasureBoxDataStructDic => Rows;

    public struct SFieldTreasureBoxData : ICheckedRow
    {
        public int mTREASURE_BOX_ID;
        [Gives<CItemData>, OrNone] public int mTreasureItemId1;
        /// <summary>
        /// Each chance belongs to the item of the same number. The attribute limits only the single
        /// value; Faults looks at the five together.
        /// </summary>
        [Within(0, 100)] public int mTreasureItemProb1;
        [Gives<CItemData>, OrNone] public int mTreasureItemId2;
        [Within(0, 100)] public int mTreasureItemProb2;
        [Gives<CItemData>, OrNone] public int mTreasureItemId3;
        [Within(0, 100)] public int mTreasureItemProb3;
        [Gives<CItemData>, OrNone] public int mTreasureItemId4;
        [Within(0, 100)] public int mTreasureItemProb4;
        [Gives<CItemData>, OrNone] public int mTreasureItemId5;
        [Within(0, 100)] public int mTreasureItemProb5;

        /// <summary>A model with a character's actions: YES opens the box, NO springs the trap.</summary>
        [RefersTo<CCommonModelResourceData>] public int mResourceId;

        public bool mIsTrap;
        [Within(0, 100)] public int mTreasureTrapProb;

        // The first also comes where the draw hits none.
        [RefersTo<CMonsterData>, OrNone] public int mTreasureMonsterId1;
        [Within(0, 100)] public int mTreasureMonsterProb1;
        [RefersTo<CMonsterData>, OrNone] public int mTreasureMonsterId2;
        [Within(0, 100)] public int mTreasureMonsterProb2;
        [RefersTo<CMonsterData>, OrNone] public int mTreasureMonsterId3;
        [Within(0, 100)] public int mTreasureMonsterProb3;
        [RefersTo<CMonsterData>, OrNone] public int mTreasureMonsterId4;
        [Within(0, 100)] public int mTreasureMonsterProb4;
        [RefersTo<CMonsterData>, OrNone] public int mTreasureMonsterId5;
        [Within(0, 100)] public int mTreasureMonsterProb5;
        [RefersTo<CMonsterData>, OrNone] public int mTreasureMonsterId6;
        [Within(0, 100)] public int mTreasureMonsterProb6;

        public bool mIsForMinigame;
        /// <summary>
        /// There is no OrNone, so a box that isn't for the minigame needs a valid type as well,
        /// such as NEAR_01, which is 0.
        /// </summary>
        [OneOf<CFieldTreasureBoxMinigame01TypeEnum.TREASURE_BOX_MINIGAME01_TYPE>] public int mMinigame01Type;
        public int mMinigame01Distance;
        public int mMinigame01Score;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Items and monsters are judged apart, as two separate draws, so the chances of one
            // set don't count against the other.
            bool itemsFit = Chances.Fit(
                (mTreasureItemId1, mTreasureItemProb1), (mTreasureItemId2, mTreasureItemProb2),
                (mTreasureItemId3, mTreasureItemProb3), (mTreasureItemId4, mTreasureItemProb4),
                (mTreasureItemId5, mTreasureItemProb5));
            if (!itemsFit) yield return (nameof(mTreasureItemProb1), Chances.Fault);
            bool monstersFit = Chances.Fit(
                (mTreasureMonsterId1, mTreasureMonsterProb1), (mTreasureMonsterId2, mTreasureMonsterProb2),
                (mTreasureMonsterId3, mTreasureMonsterProb3), (mTreasureMonsterId4, mTreasureMonsterProb4),
                (mTreasureMonsterId5, mTreasureMonsterProb5), (mTreasureMonsterId6, mTreasureMonsterProb6));
            if (!monstersFit) yield return (nameof(mTreasureMonsterProb1), Chances.Fault);
            // The first monster is the one to fall back on when the draw hits none, so a trap
            // needs it even if later columns are filled. A box that is no trap may leave it out.
            if (mIsTrap && mTreasureMonsterId1 < 0) yield return (nameof(mTreasureMonsterId1), "nothing would jump out");

            // The remaining checks need the model's row; without it they are skipped.
            if (!tables.Rows<SCommonModelResourceData>().TryGetValue(mResourceId, out var model)) yield break;
            foreach (var action in (CHARACTER_ACTION[])[CHARACTER_ACTION.YES, CHARACTER_ACTION.NO])
            {
                // A model's actions lie in one block of rows, in the order of the enum. With an
                // index of 40, the action with the number 3 would be in row 43.
                int row = model.mCharacterActionIndex + (int)action;
                // The result can be ignored: if the row is missing, time is the default value, its
                // path is null, and the test below reports it.
                tables.Rows<SCharacterActionTimeData>().TryGetValue(row, out var time);
                // The index is tested as well because a negative one plus the action's number
                // could still hit a row that belongs to another model.
                if (model.mCharacterActionIndex < 0 || string.IsNullOrEmpty(time.mResourcePath1))
                {
                    yield return (nameof(mResourceId), $"the model has no action {action}");
                }
            }
        }
    }
}
