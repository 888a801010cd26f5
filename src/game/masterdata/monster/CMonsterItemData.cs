namespace Quorel;

/// <summary></summary>
public abstract class CMonsterItemData : Table<CMonsterItemData.SMonsterItemData>
{
    public static TableRows<SMonsterItemData> mMonsterItemDataStructDic => Rows;

    public struct SMonsterItemData
    {
        public int mMONSTER_ITEM_ID;
        public int mDropItemId1;
        public int mDropItemRate1;
        public int mDropItemId2;
        public int mDropItemRate2;
        public int mDropItemId3;
        public int mDropItemRate3;
        public int mDropItemId4;
        public int mDropItemRate4;
        public int mDropItemId5;
        public int mDropItemRate5;
    }
}
