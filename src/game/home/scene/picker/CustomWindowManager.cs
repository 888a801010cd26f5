/*
 * Runs the window in which the player picks furniture for a room. Initialize must come before
 * SetCustomShopping, which opens the window, fills the offered lists at the first opening and
 * hands its callbacks to UICustomShoppingController. Each change of tab, sort or filter first
 * writes the fields here and then passes a new FurnitureChoice from Choice to SetFurnitureList.
 * The player leaves through Close, which ends in one of the two delegates given to Initialize.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CFurnitureColorFilterCategoryData;
using static Quorel.CFurnitureShopSortCategoryData;
using static Quorel.CLayoutObjectTabCategoryData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Lets the player pick a piece of his own furniture for the room. As long as he is at home it remembers tab, order and filters.
/// Chosen filters are kept as places in the lists that are offered; none chosen means all.
/// </summary>
public sealed class CustomWindowManager
{
    /// <summary>
    /// Filled once by SetupLists. An empty list means that no opening has happened yet.
    /// </summary>
    private readonly List<int> mListSortId = [];
    private readonly List<int> mListFilterId = [], mListFilterColorId = [], mListFilterSeriesId = [];
    /// <summary>
    /// Places in the three lists above, in the same order, not ids; they hold good only until the
    /// offered list is built anew.
    /// </summary>
    private readonly List<int> mListSelectedFilterIndex = [], mListSelectedFilterColorIndex = [], mListSelectedFilterSeriesIndex = [];
    private Action mClosedDelegate = null!;
    private Action<int, int> mPlaceLayoutObjectDelegate = null!;
    private PlayerDataManager mPlayerDataManager = null!;
    private int mSelectedSortIndex;
    private bool mIsDownSort;
    private int mSelectedTabId = (int)LAYOUT_OBJ_TAB_CATEGORY.ALL;

    public void LoadResource()
    {
        UIManager.Load(UI_CALL_DEFINITION.SORT_FILTER);
        UIManager.Load(UI_CALL_DEFINITION.CUSTOM_SHOPPING);
    }

    /// <param name="closed_func">The player has chosen nothing.</param>
    /// <param name="place_layout_obj_func">He has chosen a piece and its colour.</param>
    public void Initialize(Action closed_func, Action<int, int> place_layout_obj_func)
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mClosedDelegate = closed_func;
        mPlaceLayoutObjectDelegate = place_layout_obj_func;
    }

    public void Update() { }

    /// <summary>Opens the list.</summary>
    public void SetCustomShopping()
    {
        // If the window does not open, neither delegate is called.
        if (UIManager.Open<UICustomShoppingManager>() is not { } window) return;
        var list = window.GetCustomShoppingController();
        window.GetWindowMenuController().SetReturn(() => Close(list, mClosedDelegate));
        list.SetAnimation();
        // Has to precede Choice, which reads mListSortId at mSelectedSortIndex. Later openings
        // keep the lists and choices as they were.
        if (mListSortId.Count == 0) SetupLists(list);
        list.SetFunctions(() => SetSort(list), () => SetFilter(list), () => SetSeriesFilter(list), tab =>
        {
            // Set first, because SetupFilterList reads it. Sort and series outlast a change of
            // tab.
            mSelectedTabId = tab;
            SetupFilterList();
            list.SetFurnitureList(Choice());
        });
        list.SetPieceFunctions((id, color) =>
        {
            // Runs for the first cell of a refreshed list too, since SetFurnitureList chooses that
            // one itself.
            UIManager.Close(UI_CALL_DEFINITION.SORT_FILTER);
            // By the time that the player has made up his mind it is there.
            LayoutObjectUtility.LoadLayoutObject(id, color);
        }, SetFavorite, (id, color) => Close(list, () => mPlaceLayoutObjectDelegate(id, color)));
        // Comes last: a list that isn't empty calls the choosing callback at once, so it must be
        // set by then.
        list.SetFurnitureList(Choice());
    }

    /// <summary>
    /// With places 0 and 2, the offered 4, 7, 9 give 4 and 9. With no places the offered list
    /// itself is returned, not a copy.
    /// </summary>
    private static List<int> Chosen(List<int> offered, List<int> places) =>
        places.Count == 0 ? offered : places.ConvertAll(i => offered[i]);

    /// <summary>
    /// Compares counts only, so it relies on each place occurring once.
    /// </summary>
    private static bool IsAll(List<int> offered, List<int> places) => places.Count == 0 || places.Count == offered.Count;

    /// <summary>
    /// The items must not be read from the same list, which is emptied first.
    /// </summary>
    private static void Take(List<int> list, IEnumerable<int> items)
    {
        list.Clear();
        list.AddRange(items);
    }

    private static void Close(UICustomShoppingController list, Action then)
    {
        // Read while the window is still open; the delegate runs only after both windows are
        // closed.
        list.KeepScrollValue();
        UIManager.Close(UI_CALL_DEFINITION.CUSTOM_SHOPPING);
        UIManager.Close(UI_CALL_DEFINITION.SORT_FILTER);
        then();
    }

    /// <summary>
    /// Kinds and colours share one flag, as they share one popup; series have their own.
    /// </summary>
    private FurnitureChoice Choice() => new(
        mListSortId[mSelectedSortIndex], mIsDownSort,
        Chosen(mListFilterId, mListSelectedFilterIndex), Chosen(mListFilterColorId, mListSelectedFilterColorIndex),
        Chosen(mListFilterSeriesId, mListSelectedFilterSeriesIndex), mSelectedTabId,
        IsAll(mListFilterId, mListSelectedFilterIndex) && IsAll(mListFilterColorId, mListSelectedFilterColorIndex),
        IsAll(mListFilterSeriesId, mListSelectedFilterSeriesIndex));

    private void SetupLists(UICustomShoppingController list)
    {
        foreach (var sort in CFurnitureShopSortCategoryData.mFurnitureShopSortCategoryDataStructDic.Values)
        {
            if (sort.mFlagSet) mListSortId.Add(sort.mFURNITURE_SORT_CATEGORY);
        }
        // Without an entry Choice would read past the end, and every opening would run SetupLists
        // again.
        if (mListSortId.Count == 0) mListSortId.Add((int)FURNITURE_SORT_CATEGORY.DEFAULT);
        list.SetTabAll();
        SetupFilterList();
        foreach (var piece in CLayoutObjectData.mLayoutObjectDataStructDic.Values)
        {
            // A series already listed is skipped, so each stands there once and the player's stock
            // isn't asked again for it.
            if (piece.mObjectCategory == (int)CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK
                || mListFilterSeriesId.Contains(piece.mLayoutObjSeriesId)) continue;
            if (mPlayerDataManager.GetLayoutObjectNumTotal(piece.mLAYOUT_OBJ_ID) > 0)
                mListFilterSeriesId.Add(piece.mLayoutObjSeriesId);
        }
    }

    /// <summary>Offers the kinds of the chosen tab, and all colours; what was chosen before is forgotten.</summary>
    private void SetupFilterList()
    {
        // Old places would point to other kinds in the new list, or past its end. Series places
        // stay, as their list isn't rebuilt here.
        mListSelectedFilterIndex.Clear();
        mListSelectedFilterColorIndex.Clear();
        mListFilterId.Clear();
        foreach (var filter in CFurnitureShopFilterCategoryData.mFurnitureShopFilterCategoryDataStructDic.Values)
        {
            int tab = CLayoutObjectCategoryData.GetData(filter.mObjectCategory).mLayoutObjectTabCategory;
            if (mSelectedTabId == (int)LAYOUT_OBJ_TAB_CATEGORY.ALL || tab == mSelectedTabId)
                mListFilterId.Add(filter.mFURNITURE_FILTER_CATEGORY);
        }
        // Colours run from 0 up without gaps, so place and id are the same number.
        Take(mListFilterColorId, Enumerable.Range(0, (int)FURNITURE_COLOR_FILTER_CATEGORY.MAX));
    }

    private void SetSort(UICustomShoppingController list)
    {
        if (UIManager.Open<UISortFilterManager>()?.GetSortFilterController() is not { } popup) return;
        popup.SetSort((index, is_down_sort) =>
        {
            UIManager.Close(UI_CALL_DEFINITION.SORT_FILTER);
            (mSelectedSortIndex, mIsDownSort) = (index, is_down_sort);
            list.SetFurnitureList(Choice());
        }, mListSortId, mSelectedSortIndex, mIsDownSort);
        // Item i gets the name of sort i, so the index that comes back fits mListSortId.
        for (int i = 0; i < mListSortId.Count; i++) popup.SetSortItemParam(i, UICustomShoppingController.NameOfSort(mListSortId[i]));
    }

    private void SetFilter(UICustomShoppingController list)
    {
        if (UIManager.Open<UISortFilterManager>()?.GetSortFilterController() is not { } popup) return;
        popup.SetFilterColor((kinds, colours) =>
        {
            UIManager.Close(UI_CALL_DEFINITION.SORT_FILTER);
            Take(mListSelectedFilterIndex, kinds);
            Take(mListSelectedFilterColorIndex, colours);
            list.SetFurnitureList(Choice());
        }, mListFilterId, mListSelectedFilterIndex, mListSelectedFilterColorIndex);
        for (int i = 0; i < mListFilterId.Count; i++)
        {
            var filter = CFurnitureShopFilterCategoryData.GetData(mListFilterId[i]);
            popup.SetItemFilterItemParam(i, CFurnitureShopFilterText.GetData(filter.mTextId).mFilterName!,
                UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(filter.mIconAtlasName!));
        }
    }

    /// <summary>Offers the series of which the player has something.</summary>
    private void SetSeriesFilter(UICustomShoppingController list)
    {
        if (UIManager.Open<UISortFilterManager>()?.GetSortFilterController() is not { } popup) return;
        popup.SetFilter(series =>
        {
            UIManager.Close(UI_CALL_DEFINITION.SORT_FILTER);
            // Kinds and colours stay as they are, so both filters apply together.
            Take(mListSelectedFilterSeriesIndex, series);
            list.SetFurnitureList(Choice());
        }, mListFilterSeriesId, mListSelectedFilterSeriesIndex);
        for (int i = 0; i < mListFilterSeriesId.Count; i++)
        {
            var series = CLayoutObjectSeriesData.GetData(mListFilterSeriesId[i]);
            popup.SetItemFilterItemParam(i, CLayoutObjectSeriesNameText.GetData(series.mLayoutObjSeriesNameId).mLayoutObjectSeriesName!,
                UIManager.AtlasManager.GetSpriteFromFurnitureAtlasByName(series.mIconAtlasName!));
        }
    }

    private void SetFavorite(int layout_obj_id, int color_num, bool is_favorite)
    {
        // The list isn't built anew, so a piece marked while favourites lead keeps its place until
        // the next refresh.
        mPlayerDataManager.SetFurnitureFavorite(layout_obj_id, color_num, is_favorite);
        SoundManager.PlaySE(is_favorite ? COMMON_SE_FAVORITE : COMMON_SE_CANCEL);
    }
}
