/*
 * Ties each event of the minigame to a priority, to the condition that makes the remark pointless,
 * and to one to four messages with rates. The texts are in CFieldMinigame01MessageText, the
 * conditions in CFieldMinigame01DisappearanceConditionEnum. Faults checks what a single column
 * can't show: whether messages and rates go together.
 */
namespace Quorel;

/// <summary>What the guide of the dice minigame says to what happens.</summary>
public abstract class CFieldMinigame01RemarkConditionEnum
    : Table<CFieldMinigame01RemarkConditionEnum.SFieldMinigame01RemarkConditionEnum>
{
    public static TableRows<SFieldMinigame01RemarkConditionEnum> mFieldMinigame01RemarkConditionEnumStructDic => Rows;

    /// <summary>
    /// Rows store these as plain numbers, from START = 0 to HIGH_SCORE_UPDATE = 7. A new member in
    /// the middle would shift those after it, and the stored rows wouldn't follow.
    /// </summary>
    public enum FIELD_MINIGAME01_REMARK_CONDITION
    {
        START,
        MONSTER_APPEARANCE,
        MONSTER_SIGN,
        TREASURE_APPEARANCE,
        DICE_APPEARANCE,
        STEP_COUNT_UPDATE,
        TURN_UPDATE,
        HIGH_SCORE_UPDATE,
        MAX,
    }

    public struct SFieldMinigame01RemarkConditionEnum : ICheckedRow
    {
        [Named] public int mFIELD_MINIGAME01_REMARK_CONDITION;

        /// <summary>Of several remarks, the one with the smallest number comes first.</summary>
        public int mPRIORITY;

        /// <summary>
        /// There is no OrNone here: a remark that nothing makes pointless has NONE, which is 0.
        /// </summary>
        [OneOf<CFieldMinigame01DisappearanceConditionEnum.DISAPPEARANCE_CONDITION>] public int mDisappearanceCondition;

        // The first also comes where the draw hits none.
        [RefersTo<CFieldMinigame01MessageText>] public int mMinigame01MessageId1;
        [OrNone] public int mTextRate1;
        [RefersTo<CFieldMinigame01MessageText>, OrNone] public int mMinigame01MessageId2;
        [OrNone] public int mTextRate2;
        [RefersTo<CFieldMinigame01MessageText>, OrNone] public int mMinigame01MessageId3;
        [OrNone] public int mTextRate3;
        [RefersTo<CFieldMinigame01MessageText>, OrNone] public int mMinigame01MessageId4;
        [OrNone] public int mTextRate4;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Each message must stand beside the rate of its own number, or the check would judge
            // the wrong pair. A fault is reported at mTextRate1, whichever pair caused it.
            bool fits = Chances.Fit((mMinigame01MessageId1, mTextRate1), (mMinigame01MessageId2, mTextRate2),
                (mMinigame01MessageId3, mTextRate3), (mMinigame01MessageId4, mTextRate4));
            if (!fits) yield return (nameof(mTextRate1), Chances.Fault);
        }
    }
}
