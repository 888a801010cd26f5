using static Quorel.CSpiritSortCategoryData;

namespace Quorel;

/// <summary>
/// Chooses among the player's spirits and puts them in order, as the player wants it in the popup for that, and shows them in a
/// list. Every page of the spirit menu with such a list has one.
/// </summary>
public sealed class SpiritSorter
{
    private static readonly Func<PlayerSpiritParameter, long>[] keys =
    [
        static s => s.mSpiritId,
        static s => CSpiritData.GetData(s.mSpiritId).mCatalogNumber,
        static s => s.mTimeGet,
        static s => s.mLevel,
        static s => CSpiritData.GetData(s.mSpiritId).mEvoLevel,
        static s => s.mSkillLevel,
        static s => CSpiritData.GetData(s.mSpiritId).mCost,
        static s => SpiritFunctions.GetSpiritHp(s.mSpiritId, s.mLevel),
        static s => SpiritFunctions.GetSpiritAttackPower(s.mSpiritId, s.mLevel),
        static s => SpiritFunctions.GetSpiritDefencePower(s.mSpiritId, s.mLevel),
        static s => SpiritFunctions.GetSpiritElementPowerMain(s.mSpiritId, s.mLevel),
    ];

    private readonly List<int> mListSortId = [];
    private List<int> mListFilterId = [];
    private int mSelectedSortIndex;
    private bool mIsDownSort;

    /// <summary>Where the spirits are shown.</summary>
    public UISpiritIconListController? View { get; set; }

    /// <summary>The chosen spirits in their order.</summary>
    public List<PlayerSpiritParameter> mListSpiritParam { get; } = [];

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static int FilterNum => CSpiritFilterCategoryData.mSpiritFilterCategoryDataStructDic.Count;

    private int SortId => mSelectedSortIndex < mListSortId.Count ? mListSortId[mSelectedSortIndex] : 0;

    /// <summary>Shows all spirits in the first order.</summary>
    public void Reset()
    {
        mListSortId.Clear();
        foreach (var sort in CSpiritSortCategoryData.mSpiritSortCategoryDataStructDic.Values)
        {
            if (sort.mFlagList) mListSortId.Add(sort.mSPIRIT_SORT_CATEGORY);
        }
        mSelectedSortIndex = 0;
        mIsDownSort = false;
        ProcessFilter([]);
    }

    /// <summary>Shows the spirits that fit: one of the chosen elements, and one of the chosen stages of evolution.</summary>
    /// <param name="list_filter_id">None lets all through.</param>
    public void ProcessFilter(List<int> list_filter_id)
    {
        mListFilterId = list_filter_id;
        mListSpiritParam.Clear();
        foreach (var owned in Player.GetListSpiritStock())
        {
            var spirit = CSpiritData.GetData(owned.mSpiritId);
            if (Chapter.IsOpen(spirit.mChapterId, spirit.mChapterIdEn)
                && Fits(static f => f.mElement, spirit.mElementMain) && Fits(static f => f.mEvoLevel, spirit.mEvoLevel))
                mListSpiritParam.Add(owned);
        }
        ProcessSort(mSelectedSortIndex, mIsDownSort);
    }

    /// <summary>Shows the spirits in another order.</summary>
    /// <param name="index">Its place among those that the popup offers.</param>
    public void ProcessSort(int index, bool is_down_sort)
    {
        mSelectedSortIndex = index;
        mIsDownSort = is_down_sort;
        mListSpiritParam.Sort(Compare);
        bool isAll = mListFilterId.Count == 0 || mListFilterId.Count == FilterNum;
        View?.SetListSpiritParam(mListSpiritParam, isAll, SortId, is_down_sort);
    }

    public void ProcessOpenSort()
    {
        if (UIManager.Open<UISortFilterManager>()?.GetSortFilterController() is not { } popup) return;
        popup.SetSort(ProcessSort, mListSortId, mSelectedSortIndex, mIsDownSort);
        for (int i = 0; i < mListSortId.Count; i++) popup.SetSortItemParam(i, NameOf(mListSortId[i]));
    }

    public void ProcessOpenFilter()
    {
        if (UIManager.Open<UISortFilterManager>()?.GetSortFilterController() is not { } popup) return;
        popup.SetFilter(ProcessFilter, FilterNum, mListFilterId);
        for (int i = 0; i < FilterNum; i++)
        {
            var filter = CSpiritFilterCategoryData.GetData(i);
            popup.SetItemFilterItemParam(i, CSpiritFilterText.GetData(filter.mTextId).mFilterName ?? "",
                UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(filter.mAtlasName));
        }
    }

    /// <summary>How an order is called.</summary>
    public static string NameOf(int sort_id) =>
        CSpiritSortText.GetData(CSpiritSortCategoryData.GetData(sort_id).mTextId).mSortName ?? "";

    /// <summary>Whether a spirit has what one of the chosen filters of a kind wants; all have if none is chosen.</summary>
    private bool Fits(Func<CSpiritFilterCategoryData.SSpiritFilterCategoryData, int> wanted, int has)
    {
        bool isWanted = false;
        foreach (int filter in mListFilterId)
        {
            int value = wanted(CSpiritFilterCategoryData.GetData(filter));
            if (value == has) return true;
            isWanted |= value >= 0;
        }
        return !isWanted;
    }

    /// <summary>What is equal stands in the order of the spirits' numbers, whatever the direction.</summary>
    private int Compare(PlayerSpiritParameter a, PlayerSpiritParameter b)
    {
        int order = SortId == (int)SPIRIT_SORT_CATEGORY.NAME ? CompareNames(a.mSpiritId, b.mSpiritId)
            : SortId < keys.Length ? keys[SortId](a).CompareTo(keys[SortId](b))
            : 0;
        if (order == 0) return a.mSpiritId.CompareTo(b.mSpiritId);
        return mIsDownSort ? -order : order;
    }

    private static int CompareNames(int a, int b) =>
        string.Compare(Names.Spirit(a), Names.Spirit(b), StringComparison.CurrentCulture);
}
