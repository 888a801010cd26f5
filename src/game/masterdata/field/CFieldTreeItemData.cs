/*
 * Holds up to three drops for a tree, each an item with a chance in percent, which trees reach
 * through mTreeItemId. The row's check hands all three pairs to Chances.Fit.
 */
namespace Quorel;

/// <summary>What falls out of trees; nothing, where the chances leave some.</summary>
public abstract class CFieldTreeItemData : Table<CFieldTreeItemData.SFieldTreeItemData>
{
    public static TableRows<SFieldTreeItemData> mFieldTreeItemDataStructDic => Rows;

    public struct SFieldTreeItemData : ICheckedRow
    {
        public int mTREE_ITEM_ID;
        [Gives<CItemData>, OrNone] public int mDropItemId1;
        [Within(0, 100)] public int mDropItemRate1;
        [Gives<CItemData>, OrNone] public int mDropItemId2;
        [Within(0, 100)] public int mDropItemRate2;
        [Gives<CItemData>, OrNone] public int mDropItemId3;
        [Within(0, 100)] public int mDropItemRate3;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Chances of 50, 30 and 15 fit and leave 5 for nothing; a slot without an item fits
            // only if its chance is 0.
            bool fits = Chances.Fit(
                (mDropItemId1, mDropItemRate1), (mDropItemId2, mDropItemRate2), (mDropItemId3, mDropItemRate3));
            if (!fits) yield return (nameof(mDropItemRate1), Chances.Fault);
        }
    }
}
