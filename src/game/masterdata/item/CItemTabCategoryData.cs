namespace Quorel;

/// <summary>The tabs of the item shop, and in which of its lists each is.</summary>
public abstract class CItemTabCategoryData : Table<CItemTabCategoryData.SItemTabCategoryData>
{
    public static TableRows<SItemTabCategoryData> mItemTabCategoryDataStructDic => Rows;

    public enum ITEM_TAB_CATEGORY
    {
        MATERIAL,
        FOOD,

        /// <summary>What has to do with the farm.</summary>
        HARVEST,

        /// <summary>What has to do with the mine.</summary>
        MINING,
        TREASURE,
        OTHERS,

        /// <summary>Everything. The shop opens on it.</summary>
        ALL,
        MAX,
    }

    public struct SItemTabCategoryData : ICheckedRow
    {
        [Dense, Named] public int mITEM_TAB_CATEGORY;
        public bool mFlagList;
        public bool mFlagBuy;
        public bool mFlagSell;
        public bool mFlagFarm;
        public bool mFlagMine;
        public bool mFlagPresent;
        public bool mFlagCatalog;
        [EtcIcon] public string? mAtlasName;
        [RefersTo<CItemTabCategoryNameText>] public int mItemTabCategoryNameId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mITEM_TAB_CATEGORY == (int)ITEM_TAB_CATEGORY.ALL && !(mFlagList && mFlagBuy && mFlagSell))
                yield return (nameof(mFlagList), "the shop opens all its lists on this tab");
        }
    }
}
