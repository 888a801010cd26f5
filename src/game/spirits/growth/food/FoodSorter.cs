using static Quorel.CPotatoSortCategoryData;

namespace Quorel;

/// <summary>Chooses among what spirits eat and puts it in order, as the player wants it in the popup for that.</summary>
public sealed class FoodSorter
{
    private List<int> mListFilterIdMaterial = [];
    private int mSortIdMaterial;
    private bool mIsDownSortMaterial;

    /// <summary>Where the food is shown.</summary>
    public UISpiritItemListController? View { get; set; }

    /// <summary>The spirit that is going to eat, and for which food of its element counts more; -1 for none.</summary>
    public int SpiritId { get; set; } = -1;

    /// <summary>The chosen food in its order.</summary>
    public List<PlayerItemParameter> mListItemParam { get; } = [];

    private static int FilterNum => CPotatoFilterCategoryData.mPotatoFilterCategoryDataStructDic.Count;

    /// <summary>How an order is called.</summary>
    public static string NameOf(int sort_id) =>
        CPotatoSortText.GetData(CPotatoSortCategoryData.GetData(sort_id).mTextId).mSortName ?? "";

    /// <summary>Shows all food in the first order.</summary>
    public void Reset()
    {
        mSortIdMaterial = 0;
        mIsDownSortMaterial = false;
        ProcessFilter([]);
    }

    /// <summary>Shows the food of the chosen elements.</summary>
    /// <param name="list_filter_id">None lets all through.</param>
    public void ProcessFilter(List<int> list_filter_id)
    {
        mListFilterIdMaterial = list_filter_id;
        mListItemParam.Clear();
        foreach (var item in PlayerManager.GetPlayerDataManager()!.GetListItemParamByCategory(CItemCategoryData.ITEM_CATEGORY.POTATO))
        {
            if (Fits(CItemData.GetData(item.mItemId).mElement)) mListItemParam.Add(item);
        }
        ProcessSort(mSortIdMaterial, mIsDownSortMaterial);
    }

    /// <summary>Shows the food in another order.</summary>
    public void ProcessSort(int index, bool is_down_sort)
    {
        mSortIdMaterial = index;
        mIsDownSortMaterial = is_down_sort;
        mListItemParam.Sort(Compare);
        bool isAll = mListFilterIdMaterial.Count == 0 || mListFilterIdMaterial.Count == FilterNum;
        View?.SetStatus(mListItemParam, isAll, index, is_down_sort);
    }

    public void ProcessOpenSort()
    {
        if (UIManager.Open<UISortFilterManager>()?.GetSortFilterController() is not { } popup) return;
        int[] orders = [.. Enumerable.Range(0, mPotatoSortCategoryDataStructDic.Count)];
        popup.SetSort(ProcessSort, orders, mSortIdMaterial, mIsDownSortMaterial);
        foreach (int order in orders) popup.SetSortItemParam(order, NameOf(order));
    }

    public void ProcessOpenFilter()
    {
        if (UIManager.Open<UISortFilterManager>()?.GetSortFilterController() is not { } popup) return;
        popup.SetFilter(ProcessFilter, FilterNum, mListFilterIdMaterial);
        for (int i = 0; i < FilterNum; i++)
        {
            var filter = CPotatoFilterCategoryData.GetData(i);
            popup.SetItemFilterItemParam(i, CPotatoFilterText.GetData(filter.mTextId).mFilterName ?? "",
                UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(filter.mAtlasName));
        }
    }

    private bool Fits(int element)
    {
        bool isWanted = false;
        foreach (int filter in mListFilterIdMaterial)
        {
            int wanted = CPotatoFilterCategoryData.GetData(filter).mElement;
            if (wanted == element) return true;
            isWanted |= wanted >= 0;
        }
        return !isWanted;
    }

    /// <summary>What is equal stands in the order of the items' numbers, whatever the direction.</summary>
    private int Compare(PlayerItemParameter a, PlayerItemParameter b)
    {
        int order = (POTATO_SORT_CATEGORY)mSortIdMaterial switch
        {
            POTATO_SORT_CATEGORY.DEFAULT => a.mItemId.CompareTo(b.mItemId),
            POTATO_SORT_CATEGORY.GET => a.mTimeGetLast.CompareTo(b.mTimeGetLast),
            POTATO_SORT_CATEGORY.EXP => SpiritFunctions.GetSpiritExpGrowth(SpiritId, a.mItemId)
                .CompareTo(SpiritFunctions.GetSpiritExpGrowth(SpiritId, b.mItemId)),
            POTATO_SORT_CATEGORY.NAME => string.Compare(KanaOf(a), KanaOf(b), StringComparison.CurrentCulture),
            _ => 0,
        };
        if (order == 0) return a.mItemId.CompareTo(b.mItemId);
        return mIsDownSortMaterial ? -order : order;
    }

    private static string? KanaOf(PlayerItemParameter item) =>
        CItemKanaText.GetData(CItemData.GetData(item.mItemId).mItemKanaId).mItemKana;
}
