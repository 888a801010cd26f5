using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Things that the player has, in the list that shops have too, to choose one of them for something. A touch chooses, a second
/// touch or the button takes it.
/// </summary>
public abstract class UIOwnedItemListController : UIWindowController
{
    private readonly List<UIItemListCommonContentController> mListItemContentController = [];
    private UIItemListCommonAccessor mAccessor = null!;
    private List<PlayerItemParameter> mListItemParam = [];
    private Action? mFuncDecide;
    private Action<bool, int>? mFuncFavorite;
    private int mSelectedIndex = -1;
    private float mScrollPosition;

    public override void Initialize()
    {
        base.Initialize();
        mAccessor = Object.GetOrAdd<UIItemListCommonAccessor>();
        mAccessor.mUITableViewMultiController.Initialize();
        mSelectedIndex = -1;
    }

    /// <summary>Lays the list out for things that are owned.</summary>
    public void Open()
    {
        mAccessor.mAnimator.Play("UI_ItemList_Common_Controller_Sort");
        mAccessor.mTextConfirm.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0000005);
        foreach (var tab in mAccessor.mListToggleControllerTab) tab.Object.IsActive = false;
    }

    /// <summary>Fills the list, in the order given.</summary>
    /// <param name="nothing">What an empty list says.</param>
    public void SetStatus(
        List<PlayerItemParameter> list_item_param, int sort_id, bool is_down_sort, CCommonUiText.COMMON_UI_TEXT nothing)
    {
        mSelectedIndex = Math.Max(mSelectedIndex, 0);
        mAccessor.mTextSort.Value = CItemShopSortText.GetData(CItemShopSortCategoryData.GetData(sort_id).mTextId).mSortName + " "
            + UIManager.GetCommonUIText(is_down_sort ? UI_TEXT_SORT_FILTER_SORT_DOWN_2 : UI_TEXT_SORT_FILTER_SORT_UP_2);
        mListItemParam = list_item_param;
        if (mSelectedIndex >= list_item_param.Count) mSelectedIndex = 0;
        mListItemContentController.Clear();
        mAccessor.mUITableViewMultiController.Setup(CreateIconList, UpdateIconList);
        mAccessor.mUITableViewMultiController.SetData(list_item_param.Count, 0);
        bool isEmpty = list_item_param.Count == 0;
        mAccessor.mTextNothing.Object.IsActive = isEmpty;
        mAccessor.mTextNothing.Value = UIManager.GetCommonUIText(nothing);
        mAccessor.mButtonControllerConfirm.SetInteractable(!isEmpty);
    }

    public int GetSelectedIndex() => mSelectedIndex;

    /// <summary>Lets the next filling choose the first entry.</summary>
    public void ResetSelectedIndex() => mSelectedIndex = -1;

    /// <summary>Keeps in mind what is in view, for <see cref="LoadScrollPosition"/>.</summary>
    public void SaveScrollPosition() => mScrollPosition = mAccessor.mUITableViewMultiController.GetScrollPos();

    public void LoadScrollPosition() => mAccessor.mUITableViewMultiController.SetScrollPos(mScrollPosition);

    /// <summary>What a tutorial points at.</summary>
    internal SceneObject? GetFirstCell() => mListItemContentController.Count > 0 ? mListItemContentController[0].Object : null;

    public List<PlayerItemParameter> GetListItemParam() => mListItemParam;

    public void SetFuncButtonConfirm(Action action)
    {
        mFuncDecide = action;
        mAccessor.mButtonControllerConfirm.SetListenerOnClick(action);
    }

    public void SetFuncButtonSort(Action action) => mAccessor.mButtonControllerSort.SetListenerOnClick(action);

    /// <summary>Hears of an item that the player marks or unmarks.</summary>
    public void SetFuncToggleFavorite(Action<bool, int> action) => mFuncFavorite = action;

    // Another window may fill the same list next.
    protected override void OnDisabled() => mListItemContentController.Clear();

    private void CreateIconList(int index, SceneObject cell)
    {
        var content = cell.GetOrAdd<UIItemListCommonContentController>();
        content.Initialize();
        mListItemContentController.Add(content);
    }

    private void UpdateIconList(int index, SceneObject cell)
    {
        var item = mListItemParam[index];
        var content = cell.Get<UIItemListCommonContentController>()!;
        cell.Name = "icon" + item.mItemId;
        content.SetItem(item.mItemId);
        content.SetAnimationHave();
        content.SetTimeIconActive(false);
        content.SetNum(item.mCount);
        content.SetIndex(index);
        content.SetCursorEnable(index == mSelectedIndex);
        content.SetFavorite(PlayerManager.GetPlayerDataManager()!.IsFavoriteItem(item.mItemId));
        content.SetButtonEventListener(() => Touch(content));
        content.SetFavoriteFuncOnValueChanged(isOn => mFuncFavorite?.Invoke(isOn, item.mItemId));
    }

    private void Touch(UIItemListCommonContentController touched)
    {
        if (touched.GetIndex() == mSelectedIndex)
        {
            mFuncDecide?.Invoke();
            return;
        }
        mSelectedIndex = touched.GetIndex();
        foreach (var content in mListItemContentController) content.SetCursorEnable(content.Is(touched));
        SoundManager.PlaySE(COMMON_SE_CURSOR_01);
    }
}
