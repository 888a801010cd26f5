using static Quorel.CItemCategoryData;
using static Quorel.CItemGrowthData;

namespace Quorel;

/// <summary>The items: everything that the player can have many of. The lottery's ticket is none of them.</summary>
public abstract class CItemData : Table<CItemData.SItemData>
{
    public static TableRows<SItemData> mItemDataStructDic => Rows;

    public struct SItemData : ICheckedRow
    {
        /// <summary>What is larger than this is no item to the present box.</summary>
        [Within(1, 99_999_999)] public int mITEM_ID;

        /// <summary>The place in the picture book; none below 1.</summary>
        public int mCatalogNumber;

        [OneOf<ITEM_CATEGORY>] public int mItemCategory;
        [RefersTo<CFieldStageData>, OrNone] public int mSaleFieldStageId;
        [OneOf<CElementData.ELEMENT>] public int mElement;

        /// <summary>What the shop takes; 0 if it has none to sell.</summary>
        [Within(0)] public int mShopPrice;

        /// <summary>What the shop gives; 0 if it doesn't want it.</summary>
        [Within(0)] public int mShopBuyback;

        /// <summary>What villagers give back for a present.</summary>
        [RefersTo<CItemTreasureTradeData>, OrNone] public int mItemTreasureTradeId;

        /// <summary>Shared by a bud or seed and what grows from it.</summary>
        [RefersTo<CItemGrowthData>, OrNone] public int mItemGrowthId;

        /// <summary>The lottery's random prizes are of rank 0; presents of a higher one are more welcome.</summary>
        [Within(0, 2)] public int mItemRankId;

        // Where it is found. The sixth place stands further down.
        [RefersTo<CFieldStageData>, OrNone] public int mCollectingStageId1;
        [RefersTo<CFieldStageData>, OrNone] public int mCollectingStageId2;
        [RefersTo<CFieldStageData>, OrNone] public int mCollectingStageId3;
        [RefersTo<CFieldStageData>, OrNone] public int mCollectingStageId4;
        [RefersTo<CFieldStageData>, OrNone] public int mCollectingStageId5;

        [RefersTo<CItemResourceData>] public int mItemIconId;
        [RefersTo<CItemDescriptionText>] public int mItemDescriptionId;
        [RefersTo<CItemNameText>] public int mItemNameId;
        [RefersTo<CItemKanaText>] public int mItemKanaId;

        /// <summary>What it costs to use one up for a spirit.</summary>
        [Within(0)] public int mComposeCoin;

        /// <summary>What a spirit gains by eating one, a fifth more if it is of the spirit's element.</summary>
        [Within(0)] public int mSpiritPowerUpExp;

        [RefersTo<CFieldStageData>, OrNone] public int mCollectingStageId6;
        [Within(0)] public int mChapterId;
        [Within(0)] public int mChapterIdEn;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            int category = mItemCategory;
            if (mShopPrice + mShopBuyback > 0 && !tables.Rows<CItemShopFilterCategoryData.SItemShopFilterCategoryData>().Values
                .Any(filter => filter.mItemCategory == category))
                yield return (nameof(mItemCategory), "it has a price, but no list shows this category: no filter names it");
            switch ((ITEM_CATEGORY)mItemCategory)
            {
                case ITEM_CATEGORY.TREASURE when mItemTreasureTradeId < 0:
                    yield return (nameof(mItemTreasureTradeId), "villagers wouldn't know what to give back");
                    break;
                case ITEM_CATEGORY.POTATO when mSpiritPowerUpExp == 0:
                    yield return (nameof(mSpiritPowerUpExp), "no spirit would eat it");
                    break;
            }
            if ((ITEM_CATEGORY)mItemCategory is < ITEM_CATEGORY.BUD or > ITEM_CATEGORY.JEWEL) yield break;
            if (!tables.Rows<SItemGrowthData>().TryGetValue(mItemGrowthId, out var growth))
                yield return (nameof(mItemGrowthId), "nobody knows how it grows");
            else if (mITEM_ID != growth.mSeedItemId && mITEM_ID != growth.mDestItemId1)
                yield return (nameof(mItemGrowthId), "that row is about other items");
        }
    }
}
