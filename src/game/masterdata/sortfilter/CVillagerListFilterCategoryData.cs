namespace Quorel;

/// <summary>
/// The filters of villager lists. What each keeps is decided by its key, from the villager's first placement.
/// </summary>
public abstract class CVillagerListFilterCategoryData : Table<CVillagerListFilterCategoryData.SVillagerListFilterCategoryData>
{
    public static TableRows<SVillagerListFilterCategoryData> mVillagerListFilterCategoryDataStructDic => Rows;

    public enum VILLAGERLIST_FILTER_CATEGORY
    {
        VILLAGERLIST_FILTER_CATEGORY_VILLAGER,
        VILLAGERLIST_FILTER_CATEGORY_NO_TRAVELLER,
        VILLAGERLIST_FILTER_CATEGORY_CLERK,
        MAX,
    }

    public struct SVillagerListFilterCategoryData
    {
        [Dense, Named] public int mVILLAGERLIST_FILTER_CATEGORY;
        [EtcIcon, OrNone] public string? mAtlasName;
        [RefersTo<CVillagerListFilterText>] public int mVillagerListCategoryId;
    }
}
