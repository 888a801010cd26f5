/*
 * Shows the owned furniture that fits a FurnitureChoice and reports what the player does with it.
 * SetFunctions and SetPieceFunctions attach the callbacks, then SetFurnitureList filters and sorts
 * into mListTableViewItemData and lets the table make and fill its cells through CreateIconList
 * and UpdateIconList. An index into that list is the one key shared by the cells, the selection
 * and the confirm button. Taps go through OnClickItem, and both ways of taking a piece end in
 * Decide.
 */
using System.Globalization;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CFurnitureColorFilterCategoryData;
using static Quorel.CFurnitureShopSortCategoryData;
using static Quorel.CLayoutObjectTabCategoryData;

namespace Quorel;

/// <summary>
/// The list of what the player owns, a cell for each piece and colour. The first tap chooses a cell, the second takes it, as the
/// button below does. What stands in rooms already is counted, but can't be taken.
/// </summary>
public sealed class UICustomShoppingController : UIWindowController
{
    /// <summary>Room for an English name, and the size of its letters if it fits.</summary>
    private const int NameWidth = 162, NameSize = 22;

    /// <summary>Colours that a piece can have.</summary>
    private const int Looks = 4;

    private readonly List<(int Id, int Color)> mListTableViewItemData = [];
    /// <summary>
    /// Cells made since the last SetFurnitureList, kept so that OnClickItem can put out their
    /// cursors.
    /// </summary>
    private readonly List<UIItemListCommonContentController> mListItemController = [];
    private readonly LetterSizeChecker mLetterSizeChecker = new();
    private UIItemListCommonAccessor mAccessor = null!;
    private PlayerDataManager mPlayerDataManager = null!;
    /// <summary>
    /// Index into mListTableViewItemData; -1 while nothing is chosen.
    /// </summary>
    private int mSelectingLayoutObjectButtonNum = -1;
    private float mScrollValue;
    private Action<int, int> mChangeSelectingFurnitureDelegate = null!, mDecideDelegate = null!;
    private Action<int, int, bool> mFavoriteDelegate = null!;

    public static string NameOfSort(int sort_id) =>
        CFurnitureShopSortText.GetData(CFurnitureShopSortCategoryData.GetData(sort_id).mTextId).mSortName!;

    public override void Initialize()
    {
        base.Initialize();
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mAccessor = Object.GetOrAdd<UIItemListCommonAccessor>();
        mLetterSizeChecker.Initialize();
        mAccessor.mUITableViewMultiController.Initialize();
    }

    /// <summary>Gives the window, which others use, too, its buttons and tabs.</summary>
    public void SetAnimation()
    {
        mAccessor.mAnimator.Play("UI_ItemList_Common_Controller_Sort_Filter_Series");
        mAccessor.mTextConfirm.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0000020);
        // The window may have more tabs than are needed; those from MAX on are hidden. The place
        // of a toggle is also its tab id.
        for (int i = 0; i < mAccessor.mListToggleControllerTab.Length; i++)
        {
            bool isUsed = i < (int)LAYOUT_OBJ_TAB_CATEGORY.MAX;
            mAccessor.mListToggleControllerTab[i].Object.IsActive = isUsed;
            if (!isUsed) continue;
            var tab = CLayoutObjectTabCategoryData.GetData(i);
            mAccessor.mListImageIconTab[i].Sprite = UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(tab.mIconAtlasName!);
            mAccessor.mListTextTab[i].Value = CLayoutObjectTabNameText.GetData(tab.mLayoutObjectTabNameId).mLayoutObjectTabName!;
        }
    }

    public void SetTabAll()
    {
        for (int i = 0; i < mAccessor.mListToggleControllerTab.Length; i++)
            mAccessor.mListToggleControllerTab[i].SetOn(i == (int)LAYOUT_OBJ_TAB_CATEGORY.ALL);
    }

    /// <summary>Remembers how far the list has moved, for the next opening.</summary>
    public void KeepScrollValue() => mScrollValue = mAccessor.mUITableViewMultiController.GetScrollPos();

    public void SetFunctions(Action sort_button_func, Action filter_button_func, Action series_button_func, Action<int> tab_filter_func)
    {
        mAccessor.mButtonControllerSort.SetListenerOnClick(sort_button_func);
        mAccessor.mButtonControllerFilter.SetListenerOnClick(filter_button_func);
        mAccessor.mButtonControllerSeries.SetListenerOnClick(series_button_func);
        for (int i = 0; i < (int)LAYOUT_OBJ_TAB_CATEGORY.MAX; i++)
        {
            // A copy for each turn: the loop variable is shared by the closures, and each tab
            // would report MAX.
            int tab = i;
            mAccessor.mListToggleControllerTab[i].SetListenerOnClick(is_on =>
            {
                // Going off is ignored, so a change of tab refreshes the list only for the tab
                // that goes on.
                if (is_on) tab_filter_func(tab);
            });
        }
    }

    /// <param name="change_select_func">Another cell is chosen.</param>
    /// <param name="decide_func">The player takes the chosen one.</param>
    public void SetPieceFunctions(Action<int, int> change_select_func, Action<int, int, bool> favorite_func, Action<int, int> decide_func)
    {
        mChangeSelectingFurnitureDelegate = change_select_func;
        mFavoriteDelegate = favorite_func;
        mDecideDelegate = decide_func;
        mAccessor.mButtonControllerConfirm.SetListenerOnClick(() =>
        {
            // The index is read at the click, not now, so the button follows the latest selection.
            if (mSelectingLayoutObjectButtonNum >= 0) Decide(mListTableViewItemData[mSelectingLayoutObjectButtonNum]);
        });
    }

    public void SetFurnitureList(FurnitureChoice choice)
    {
        mAccessor.mTextSort.Value = NameOfSort(choice.Sort) + " "
            + UIManager.GetCommonUIText(choice.IsDown ? UI_TEXT_SORT_FILTER_SORT_DOWN_2 : UI_TEXT_SORT_FILTER_SORT_UP_2);
        mAccessor.mTextFilter.Value = WordFor(choice.IsAllKinds);
        mAccessor.mTextSeries.Value = WordFor(choice.IsAllSeries);
        // The table's count and UpdateIconList read this list, so it must be ready before them.
        SetupList(choice);
        mListItemController.Clear();
        // Reset before the first cell is chosen below. If it still held 0, OnClickItem would take
        // that call for a second tap and decide at once.
        mSelectingLayoutObjectButtonNum = -1;
        var table = mAccessor.mUITableViewMultiController;
        table.Setup(CreateIconList, UpdateIconList);
        table.SetData(mListTableViewItemData.Count, 0);
        bool isEmpty = mListTableViewItemData.Count == 0;
        mAccessor.mButtonControllerConfirm.SetInteractable(!isEmpty);
        mAccessor.mTextNothing.Object.IsActive = isEmpty;
        mAccessor.mTextNothing.Value = UIManager.GetCommonUIText(UI_TEXT_ITEM_LIST_NOTHING_03);
        // Acts like a tap on the first cell, with cursor, sound and callback. The list of cells
        // was emptied above, so the table must have called CreateIconList for cell 0 by now.
        if (!isEmpty) OnClickItem(0, mListItemController[0]);
        table.SetScrollPos(mScrollValue);
    }

    private static string WordFor(bool isAll) =>
        UIManager.GetCommonUIText(isAll ? UI_TEXT_ITEM_LIST_FILTER_ALL : UI_TEXT_ITEM_LIST_FILTER);

    /// <summary>
    /// Gives the colour category of one look, for comparing with the chosen colours; any number but
    /// 1 to 3 gives the basic look.
    /// </summary>
    private static int ColourOf(int layout_obj_id, int color_num)
    {
        var looks = CLayoutObjectResourceData.GetData(CLayoutObjectData.GetData(layout_obj_id).mResourceId);
        return color_num switch
        {
            1 => looks.mObjectColorChange1,
            2 => looks.mObjectColorChange2,
            3 => looks.mObjectColorChange3,
            _ => looks.mObjectColorNomal,
        };
    }

    private void SetupList(FurnitureChoice choice)
    {
        // Pieces carry an object category and not a filter id, so the ids are translated first.
        var categories = choice.Filters.ConvertAll(f => CFurnitureShopFilterCategoryData.GetData(f).mObjectCategory);
        var pieces = new List<int>();
        bool isViewer = SceneStateManager.GetSceneLevel() == DefineScene.SCENE.VIEW_FURNITURE;
        foreach (var piece in CLayoutObjectData.mLayoutObjectDataStructDic.Values)
        {
            int tab = CLayoutObjectCategoryData.GetData(piece.mObjectCategory).mLayoutObjectTabCategory;
            // A piece with a negative resource or name id is left out, which also spares ColourOf
            // a lookup with such an id. The viewer scene skips the chapter test alone.
            if (piece.mResourceId >= 0 && piece.mLayoutObjectNameId >= 0
                && (choice.Tab == (int)LAYOUT_OBJ_TAB_CATEGORY.ALL || choice.Tab == tab)
                && (isViewer || Chapter.IsOpen(piece.mChapterId, piece.mChapterIdEn))
                && mPlayerDataManager.GetLayoutObjectNumTotal(piece.mLAYOUT_OBJ_ID) > 0
                && categories.Contains(piece.mObjectCategory) && choice.Series.Contains(piece.mLayoutObjSeriesId))
                pieces.Add(piece.mLAYOUT_OBJ_ID);
        }
        if (OrderOf((FURNITURE_SORT_CATEGORY)choice.Sort, choice.IsDown) is { } order) pieces.Sort(order);
        mListTableViewItemData.Clear();
        foreach (int id in pieces)
        {
            for (int color = 0; color < Looks; color++)
            {
                // Look 0 fits its own colour and NOMAL as well, so it is found under either.
                bool isWanted = choice.Colours.Contains(ColourOf(id, color))
                    || (color == 0 && choice.Colours.Contains((int)FURNITURE_COLOR_FILTER_CATEGORY.NOMAL));
                // Each owned look gets its own cell: a piece owned in looks 0 and 2 fills two.
                if (isWanted && mPlayerDataManager.GetLayoutObjectNum(id, color) > 0) mListTableViewItemData.Add((id, color));
            }
        }
    }

    /// <summary>Pieces alike stand in the order of their numbers.</summary>
    private Comparison<int>? OrderOf(FURNITURE_SORT_CATEGORY sort, bool isDown)
    {
        // For ids 3 and 8 the comparison gives -1, so 3 comes first; down turns it to 1 and 8
        // leads.
        int sign = isDown ? -1 : 1;
        return sort switch
        {
            FURNITURE_SORT_CATEGORY.DEFAULT => (a, b) => sign * a.CompareTo(b),
            FURNITURE_SORT_CATEGORY.GET => (a, b) => Then(TimeOf(a).CompareTo(TimeOf(b)), a, b),
            FURNITURE_SORT_CATEGORY.NAME => (a, b) => Then(string.Compare(KanaOf(a), KanaOf(b), CultureInfo.CurrentCulture, default), a, b),
            FURNITURE_SORT_CATEGORY.FAVORITE => (a, b) => Then(IsFavorite(b).CompareTo(IsFavorite(a)), a, b),
            _ => null,
        };

        // The sign turns only the real difference; ties go by rising id in both directions.
        // List.Sort isn't stable, so without this equal pieces could change places.
        int Then(int difference, int a, int b) => difference != 0 ? sign * difference : a.CompareTo(b);

        // Asks for look 0 only. A piece owned only in other looks gets -1 and stands before any
        // time from 0 up, or after it when down.
        long TimeOf(int id) =>
            mPlayerDataManager.GetLayoutObjectNum(id, 0) > 0 ? mPlayerDataManager.GetFurnitureTimeGetLast(id, 0) : -1;

        static string? KanaOf(int id) =>
            CLayoutObjectKanaText.GetData(CLayoutObjectData.GetData(id).mLayoutObjectKanaId).mLayoutObjectKana;

        // One marked look is enough. OrderOf compares b with a here, so favourites lead when
        // rising and come last when down.
        bool IsFavorite(int id) => mPlayerDataManager.IsFavoriteFurnitureAnyColor(id);
    }

    private void CreateIconList(int index, SceneObject cell)
    {
        cell.Name = "icon" + index;
        var entry = cell.GetOrAdd<UIItemListCommonContentController>();
        entry.Initialize();
        mListItemController.Add(entry);
    }

    private void UpdateIconList(int index, SceneObject cell)
    {
        // The closures below hold this index and piece, so a cell given another index has to pass
        // through here again.
        var (id, color) = mListTableViewItemData[index];
        var entry = cell.Get<UIItemListCommonContentController>()!;
        var piece = CLayoutObjectData.GetData(id);
        entry.SetAnimationSet();
        entry.SetTimeIconActive(false);
        entry.SetFurniture(id, color, true);
        entry.SetNum(mPlayerDataManager.GetLayoutObjectNum(id, color));
        entry.SetSize(piece.mSizeX, piece.mSizeZ);
        entry.SetFavorite(mPlayerDataManager.IsFavoriteFurniture(id, color));
        entry.SetIndex(index);
        // The size from FontSizeDown counts only when it returns true; otherwise the cell's
        // letters are left alone.
        if (GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN
            && mLetterSizeChecker.FontSizeDown(Names.Furniture(id), NameWidth, NameSize, out int size))
            entry.SetItemNameFontSize(size);
        // With 3 owned and all 3 in rooms, the cell shows 3 but is drawn as disabled.
        entry.SetIconColorDisable(mPlayerDataManager.GetLayoutObjectNumNotIncludedPlaced(id, color) == 0);
        entry.SetButtonEventListener(() => OnClickItem(index, entry));
        entry.SetCursorEnable(index == mSelectingLayoutObjectButtonNum);
        entry.SetFavoriteFuncOnValueChanged(b => mFavoriteDelegate(id, color, b));
    }

    private void OnClickItem(int button_num, UIItemListCommonContentController controller)
    {
        var piece = mListTableViewItemData[button_num];
        if (button_num == mSelectingLayoutObjectButtonNum)
        {
            Decide(piece);
            return;
        }
        // A cell with nothing left can be chosen, but the button stays off.
        mAccessor.mButtonControllerConfirm.SetInteractable(IsLeft(piece));
        foreach (var entry in mListItemController) entry.SetCursorEnable(false);
        controller.SetCursorEnable(true);
        mSelectingLayoutObjectButtonNum = button_num;
        mChangeSelectingFurnitureDelegate(piece.Id, piece.Color);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CURSOR_01);
    }

    private bool IsLeft((int Id, int Color) piece) =>
        mPlayerDataManager.GetLayoutObjectNumNotIncludedPlaced(piece.Id, piece.Color) > 0;

    private void Decide((int Id, int Color) piece)
    {
        // A second tap gets here even with the button off, so the count is checked again at this
        // point.
        if (IsLeft(piece)) mDecideDelegate(piece.Id, piece.Color);
    }
}
