namespace Quorel;

/// <summary></summary>
public abstract class CFieldTreasurePointData : Table<CFieldTreasurePointData.SFieldTreasurePointData>
{
    public static TableRows<SFieldTreasurePointData> mFieldTreasurePointDataStructDic => Rows;

    public struct SFieldTreasurePointData
    {
        public int mTREASURE_POINT_ID;
        [RefersTo<CItemData>] public int mTreasureItemId1;
        public int mTreasureItemProb1;
        public int mTreasureItemId2;
        public int mTreasureItemProb2;
        public int mTreasureItemId3;
        public int mTreasureItemProb3;
        public int mTreasureItemId4;
        public int mTreasureItemProb4;
        public int mTreasureItemId5;
        public int mTreasureItemProb5;
        [RefersTo<CEffectResourceData>] public int mResourceId;
    }
}
