namespace Quorel;

/// <summary></summary>
public abstract class CItemData : Table<CItemData.SItemData>
{
    public static TableRows<SItemData> mItemDataStructDic => Rows;

    public struct SItemData
    {
        public int mITEM_ID;
        public int mCatalogNumber;
        [RefersTo<CItemCategoryData>, OrNone] public int mItemCategory;
        public int mSaleFieldStageId;
        public int mElement;
        public int mShopPrice;
        public int mShopBuyback;
        [RefersTo<CItemTreasureTradeData>] public int mItemTreasureTradeId;
        [RefersTo<CItemGrowthData>] public int mItemGrowthId;
        public int mItemRankId;
        public int mCollectingStageId1;
        public int mCollectingStageId2;
        public int mCollectingStageId3;
        public int mCollectingStageId4;
        public int mCollectingStageId5;
        [RefersTo<CItemResourceData>] public int mItemIconId;
        [RefersTo<CItemDescriptionText>] public int mItemDescriptionId;
        [RefersTo<CItemNameText>] public int mItemNameId;
        [RefersTo<CItemKanaText>] public int mItemKanaId;
        public int mComposeCoin;
        public int mSpiritPowerUpExp;
        public int mCollectingStageId6;
        public int mChapterId;
        public int mChapterIdEn;
    }
}
