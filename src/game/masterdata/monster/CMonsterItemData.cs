/*
 * Holds up to five items with their rates for one monster's drop. Every item may be left out,
 * unlike the first monster of a hole in CMonsterGenerateData. Attributes bind single columns, and
 * Faults judges the five pairs as a whole.
 */
namespace Quorel;

/// <summary>What monsters leave behind: one thing at the most, and nothing where the chances leave some.</summary>
public abstract class CMonsterItemData : Table<CMonsterItemData.SMonsterItemData>
{
    public static TableRows<SMonsterItemData> mMonsterItemDataStructDic => Rows;

    public struct SMonsterItemData : ICheckedRow
    {
        public int mMONSTER_ITEM_ID;
        [Gives<CItemData>, OrNone] public int mDropItemId1;
        [Within(0, 100)] public int mDropItemRate1;
        [Gives<CItemData>, OrNone] public int mDropItemId2;
        [Within(0, 100)] public int mDropItemRate2;
        [Gives<CItemData>, OrNone] public int mDropItemId3;
        [Within(0, 100)] public int mDropItemRate3;
        [Gives<CItemData>, OrNone] public int mDropItemId4;
        [Within(0, 100)] public int mDropItemRate4;
        [Gives<CItemData>, OrNone] public int mDropItemId5;
        [Within(0, 100)] public int mDropItemRate5;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Five rates of 30 would each pass their range but make 150, so the pairs are judged
            // together. A sixth pair would go unchecked unless added here.
            bool fits = Chances.Fit(
                (mDropItemId1, mDropItemRate1), (mDropItemId2, mDropItemRate2), (mDropItemId3, mDropItemRate3),
                (mDropItemId4, mDropItemRate4), (mDropItemId5, mDropItemRate5));
            if (!fits) yield return (nameof(mDropItemRate1), Chances.Fault);
        }
    }
}
