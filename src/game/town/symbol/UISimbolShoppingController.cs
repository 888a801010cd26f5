using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// The landmarks that the player owns, in each of their colours, in the list that shops have too. A touch chooses one, a second
/// touch or the button takes it. One that stands somewhere already can only be looked at.
/// </summary>
public sealed class UISimbolShoppingController : UIWindowController
{
    /// <summary>Width of a name in an entry, and the size at which letters have the widths of their table.</summary>
    private const int NameWidth = 162, NameSize = 22;

    private readonly List<TableViewItemData> mListTableViewItemData = [];
    private readonly List<UIItemListCommonContentController> mListItemController = [];
    private readonly LetterSizeChecker mLetterSizeChecker = new();
    private UIItemListCommonAccessor mAccessor = null!;
    private Action<int, int>? mChangeSelectingFurnitureDelegate;
    private Action<int, int, bool>? mFavoriteDelegate;
    private Action<int, int>? mDecideDelegate;
    private int mSelectingLayoutObjectButtonNum = -1;
    private float mScrollValue;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public override void Initialize()
    {
        base.Initialize();
        mAccessor = Object.GetOrAdd<UIItemListCommonAccessor>();
        mAccessor.mUITableViewMultiController.Initialize();
        mLetterSizeChecker.Initialize();
    }

    /// <summary>Lays the list out for landmarks.</summary>
    public void SetAnimation()
    {
        mAccessor.mAnimator.Play("UI_ItemList_Common_Controller_None");
        foreach (var tab in mAccessor.mListToggleControllerTab) tab.Object.IsActive = false;
        mAccessor.mTextConfirm.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0000020);
    }

    /// <summary>Each action gets a landmark and its colour; -1 stands for none.</summary>
    public void SetFunctions(
        Action<int, int> change_select_func, Action<int, int, bool> favorite_func, Action<int, int> decide_func)
    {
        mChangeSelectingFurnitureDelegate = change_select_func;
        mFavoriteDelegate = favorite_func;
        mDecideDelegate = decide_func;
        mAccessor.mButtonControllerConfirm.SetListenerOnClick(() => Decide(mSelectingLayoutObjectButtonNum));
    }

    /// <summary>Fills the list, where the player left it.</summary>
    public void SetFurnitureList()
    {
        mListItemController.Clear();
        SetupList();
        var table = mAccessor.mUITableViewMultiController;
        table.Setup(CreateIconList, UpdateIconList);
        mSelectingLayoutObjectButtonNum = -1;
        table.SetData(mListTableViewItemData.Count, 0);
        bool isEmpty = mListTableViewItemData.Count == 0;
        mAccessor.mTextNothing.Object.IsActive = isEmpty;
        mAccessor.mTextNothing.Value = UIManager.GetCommonUIText(UI_TEXT_ITEM_LIST_NOTHING_06);
        mAccessor.mButtonControllerConfirm.SetInteractable(!isEmpty);
        if (!isEmpty) OnClickItem(0, mListItemController[0]);
        table.SetScrollPos(mScrollValue);
    }

    public void KeepScrollValue() => mScrollValue = mAccessor.mUITableViewMultiController.GetScrollPos();

    // Another window may fill the same list next.
    protected override void OnDisabled() => mListItemController.Clear();

    /// <summary>Whether every piece of an entry stands somewhere.</summary>
    private static bool IsInUse(TableViewItemData entry) =>
        entry.layoutObjectId >= 0 && Player.GetLayoutObjectNumNotIncludedPlaced(entry.layoutObjectId, entry.layoutObjectColor) < 1;

    private void SetupList()
    {
        mListTableViewItemData.Clear();
        Player.GetFurnitureLayoutTown(out int symbol);
        if (symbol >= 0) mListTableViewItemData.Add(new(-1, 0));
        var newestFirst = CLayoutObjectData.mLayoutObjectDataStructDic.Values.OrderByDescending(static row => row.mLAYOUT_OBJ_ID);
        foreach (var landmark in newestFirst)
        {
            if (landmark.mObjectCategory != (int)CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK
                || landmark.mResourceId < 0 || landmark.mLayoutObjectNameId < 0
                || !Chapter.IsOpen(landmark.mChapterId, landmark.mChapterIdEn)) continue;
            for (int color = 0; color < PlayerDataManager.FURNITURE_COLOR_NUM; color++)
            {
                if (Player.GetLayoutObjectNum(landmark.mLAYOUT_OBJ_ID, color) > 0)
                    mListTableViewItemData.Add(new(landmark.mLAYOUT_OBJ_ID, color));
            }
        }
    }

    private void CreateIconList(int index, SceneObject game_object)
    {
        game_object.Name = "icon" + index;
        var content = game_object.GetOrAdd<UIItemListCommonContentController>();
        content.Initialize();
        mListItemController.Add(content);
    }

    private void UpdateIconList(int index, SceneObject game_object)
    {
        var (id, color) = mListTableViewItemData[index];
        var content = game_object.Get<UIItemListCommonContentController>()!;
        content.SetAnimationHave();
        content.SetTimeIconActive(false);
        content.SetFurniture(id, color, false);
        if (id < 0) content.SetNumNone();
        else content.SetNum(Player.GetLayoutObjectNum(id, color));
        content.SetFavoriteEnable(id >= 0);
        content.SetFavorite(Player.IsFavoriteFurniture(id, color));
        content.SetIndex(index);
        if (GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN && id >= 0
            && mLetterSizeChecker.FontSizeDown(Names.Furniture(id), NameWidth, NameSize, out int size))
        {
            content.SetItemNameFontSize(size);
        }
        content.SetIconColorDisable(IsInUse(new(id, color)));
        content.SetCursorEnable(index == mSelectingLayoutObjectButtonNum);
        content.SetButtonEventListener(() => OnClickItem(index, content));
        content.SetFavoriteFuncOnValueChanged(isOn => mFavoriteDelegate?.Invoke(id, color, isOn));
    }

    private void OnClickItem(int button_num, UIItemListCommonContentController controller)
    {
        var entry = mListTableViewItemData[button_num];
        mAccessor.mButtonControllerConfirm.SetInteractable(!IsInUse(entry));
        if (button_num == mSelectingLayoutObjectButtonNum)
        {
            Decide(button_num);
            return;
        }
        foreach (var content in mListItemController) content.SetCursorEnable(content.Is(controller));
        mSelectingLayoutObjectButtonNum = button_num;
        mChangeSelectingFurnitureDelegate?.Invoke(entry.layoutObjectId, entry.layoutObjectColor);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CURSOR_01);
    }

    private void Decide(int button_num)
    {
        var entry = mListTableViewItemData[button_num];
        if (!IsInUse(entry)) mDecideDelegate?.Invoke(entry.layoutObjectId, entry.layoutObjectColor);
    }

    private readonly record struct TableViewItemData(int layoutObjectId, int layoutObjectColor);
}
