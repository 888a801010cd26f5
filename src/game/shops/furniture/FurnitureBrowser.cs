/*
 * Keeps the order, filters and tab of one furniture list in fields that outlast the list's window,
 * so the list can come back as it was left. The shop calls Begin for a fresh visit, then Attach at
 * each opening, and fills the list from Choice. From then on each answer of the player changes the
 * fields first and then hands the list a newly built Choice. Begin has to come before Choice is
 * read, since it fills the orders that Choice picks from.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CFurnitureColorFilterCategoryData;
using static Quorel.CLayoutObjectTabCategoryData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Remembers what the player wants to see in a list of furniture, and lets him choose: the order, kinds and colours, series, and
/// the tab.
/// </summary>
public sealed class FurnitureBrowser
{
    private readonly List<int> mListSortId = [];
    private readonly FilterOffer mFilter = new(), mFilterColor = new(), mFilterSeries = new();
    /// <summary>
    /// The sort index is a place in mListSortId, not a sort id; the tab is kept as its id.
    /// </summary>
    private int mSelectedSortIndex, mSelectedTabId;
    private bool mIsDownSort;

    /// <summary>Whether anything has been offered yet.</summary>
    public bool IsReady => mListSortId.Count > 0;

    /// <summary>
    /// Built anew at each read, so it has to be read again after a change. With no order offered
    /// the indexing throws. Kinds and colours share one flag for being unrestricted, while series
    /// have their own.
    /// </summary>
    public FurnitureChoice Choice => new(
        mListSortId[mSelectedSortIndex], mIsDownSort, mFilter.Wanted, mFilterColor.Wanted, mFilterSeries.Wanted, mSelectedTabId,
        mFilter.IsAll && mFilterColor.IsAll, mFilterSeries.IsAll);

    public static void LoadResource()
    {
        UIManager.Load(UI_CALL_DEFINITION.SORT_FILTER);
        UIManager.Load(UI_CALL_DEFINITION.SERIES_FILTER);
    }

    /// <summary>Begins anew, with everything to be seen.</summary>
    /// <param name="isOrder">Which orders are offered.</param>
    /// <param name="isListed">Which pieces bring their series with them.</param>
    public void Begin(Predicate<CFurnitureShopSortCategoryData.SFurnitureShopSortCategoryData> isOrder,
        Predicate<CLayoutObjectData.SLayoutObjectData> isListed)
    {
        mSelectedSortIndex = 0;
        mIsDownSort = false;
        mSelectedTabId = (int)LAYOUT_OBJ_TAB_CATEGORY.ALL;
        mListSortId.Clear();
        foreach (var sort in CFurnitureShopSortCategoryData.mFurnitureShopSortCategoryDataStructDic.Values)
        {
            if (isOrder(sort)) mListSortId.Add(sort.mFURNITURE_SORT_CATEGORY);
        }
        // Reads mSelectedTabId, so the tab has to be reset before this.
        SetupFilterList();
        mFilterSeries.Clear();
        foreach (var piece in CLayoutObjectData.mLayoutObjectDataStructDic.Values)
        {
            // A series enters once, at its first listed piece: pieces of series 3, 5, 3 give 3, 5.
            // Its place in Ids is what the series window works with.
            if (!mFilterSeries.Ids.Contains(piece.mLayoutObjSeriesId) && isListed(piece))
                mFilterSeries.Ids.Add(piece.mLayoutObjSeriesId);
        }
    }

    /// <summary>Lets the buttons and tabs of a list ask the player.</summary>
    public void Attach(UIFurnitureListController list) =>
        list.SetFunctions(() => SetSort(list), () => SetFilter(list), () => SetSeriesFilter(list), tab =>
        {
            mSelectedTabId = tab;
            // Kinds depend on the tab and are offered anew before Choice is read; the chosen
            // series stay.
            SetupFilterList();
            list.SetFurnitureList(Choice, true);
        });

    public static void SetFavorite(int layout_obj_id, int color_num, bool is_favorite)
    {
        PlayerManager.GetPlayerDataManager()!.SetFurnitureFavorite(layout_obj_id, color_num, is_favorite);
        SoundManager.PlaySE(is_favorite ? COMMON_SE_FAVORITE : COMMON_SE_CANCEL);
    }

    /// <summary>Offers the kinds of the chosen tab, and all colours; what was chosen before is forgotten.</summary>
    private void SetupFilterList()
    {
        mFilter.Clear();
        foreach (var filter in CFurnitureShopFilterCategoryData.mFurnitureShopFilterCategoryDataStructDic.Values)
        {
            // A kind has no tab of its own; it is found through the kind's object category.
            int tab = CLayoutObjectCategoryData.GetData(filter.mObjectCategory).mLayoutObjectTabCategory;
            if (mSelectedTabId == (int)LAYOUT_OBJ_TAB_CATEGORY.ALL || tab == mSelectedTabId)
                mFilter.Ids.Add(filter.mFURNITURE_FILTER_CATEGORY);
        }
        mFilterColor.Clear();
        // The ids run from 0 to MAX - 1, so a colour's id equals its place.
        mFilterColor.Ids.AddRange(Enumerable.Range(0, (int)FURNITURE_COLOR_FILTER_CATEGORY.MAX));
    }

    private void SetSort(UIFurnitureListController list) =>
        SortPopup.AskOrder(mListSortId, UIFurnitureListController.NameOfSort, mSelectedSortIndex, mIsDownSort, (index, is_down_sort) =>
        {
            (mSelectedSortIndex, mIsDownSort) = (index, is_down_sort);
            list.SetFurnitureList(Choice, true);
        });

    /// <summary>
    /// The callback brings no values: the popup gets the two offers themselves, and Choice reads
    /// the result from them.
    /// </summary>
    private void SetFilter(UIFurnitureListController list) =>
        SortPopup.AskKindsAndColours(mFilter, KindAt, mFilterColor, () => list.SetFurnitureList(Choice, true));

    private SortPopup.Kind KindAt(int place)
    {
        // A place counts within the present offer: with Ids 4, 7, place 1 means row 7.
        var filter = CFurnitureShopFilterCategoryData.GetData(mFilter.Ids[place]);
        return new(CFurnitureShopFilterText.GetData(filter.mTextId).mFilterName, filter.mIconAtlasName);
    }

    private void SetSeriesFilter(UIFurnitureListController list) =>
        UIManager.Open<UIFilterFurnitureSeriesManager>()!.GetFilterFurnitureSeriesController().SetSeriesFilter(places =>
        {
            UIManager.Close(UI_CALL_DEFINITION.SERIES_FILTER);
            mFilterSeries.Choose(places);
            list.SetFurnitureList(Choice, true);
        }, mFilterSeries.Ids, mFilterSeries.Places);
}
