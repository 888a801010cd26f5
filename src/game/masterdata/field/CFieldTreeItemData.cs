namespace Quorel;

/// <summary></summary>
public abstract class CFieldTreeItemData : Table<CFieldTreeItemData.SFieldTreeItemData>
{
    public static TableRows<SFieldTreeItemData> mFieldTreeItemDataStructDic => Rows;

    public struct SFieldTreeItemData
    {
        public int mTREE_ITEM_ID;
        [RefersTo<CItemData>] public int mDropItemId1;
        public int mDropItemRate1;
        public int mDropItemId2;
        public int mDropItemRate2;
        public int mDropItemId3;
        public int mDropItemRate3;
    }
}
