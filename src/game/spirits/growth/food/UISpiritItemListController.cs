/*
 * Shows the player's items as icons and keeps count of the pieces that its user has taken.
 * SetStatus and SetRuneItemId build the cells anew through MakeIcons, while SetSelectedItemParam
 * only renews the numbers on the icons that are there. Each created cell enters the icon list and
 * the drop manager together, so one index finds the same icon in both. The user polls IsPicked or
 * IsSelected before asking for the item concerned, and clears the drop selection when the finger
 * lets go.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// Items to be dragged away piece by piece. What its user has taken is missing from the numbers, and what is used up can't be
/// taken any more.
/// </summary>
[Template(Template)]
[Child("Text_Nothing", Text = UI_TEXT_ITEM_LIST_NOTHING_01)]
[Child("Button_OK/Text_OK", Text = ID_UI_TEXT_0000009)]
public sealed class UISpiritItemListController : UISortedListController
{
    public const string Template = PATH_PREFAB_UI_SPIRIT + "UI_Spirit_ItemList";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("/")] private readonly UIButtonItemIconDragManager mDragManager = null!;
    [Child("/")] private readonly UIDropManagerBase mDropManager = null!;
    [Child("Table_View")] private readonly ScrollView mScrollRect = null!;
    [Child("Text_Nothing")] private readonly Text mTextNothing = null!;
    [Child("Button_OK")] private readonly UIButtonController mButtonControllerOK = null!;

    /// <summary>In the order of the places to drop something on.</summary>
    private readonly List<UIButtonItemIconController> mListItemIconController = [];
    /// <summary>
    /// Pieces taken by item id; an id that is missing counts as 0.
    /// </summary>
    private readonly Dictionary<int, int> mDictionarySelectedItem = [];
    private List<PlayerItemParameter> mListItemParam = [];
    private int mRuneItemId = -1;

    public override void Initialize()
    {
        base.Initialize();
        mDragManager.Initialize();
        mDropManager.Initialize();
    }

    public UIAnimator GetAnimator() => mAnimator;

    /// <param name="is_all_check">Whether nothing is left out.</param>
    public void SetStatus(List<PlayerItemParameter> list_item_param, bool is_all_check, int sort_id, bool is_down_sort)
    {
        ShowChoice(is_all_check, FoodSorter.NameOf(sort_id), is_down_sort);
        // Has to be set before MakeIcons, as the cells read their items from it by index.
        mListItemParam = list_item_param;
        mTextNothing.Object.IsActive = list_item_param.Count == 0;
        MakeIcons();
    }

    /// <summary>Tells the list what its user has taken, an entry a piece.</summary>
    public void SetSelectedItemParam(List<PlayerItemParameter> list_selected_item_param)
    {
        mDictionarySelectedItem.Clear();
        // Each entry is one piece, so the ids 5, 5, 8 give 2 for item 5 and 1 for item 8.
        foreach (var item in list_selected_item_param)
            mDictionarySelectedItem[item.mItemId] = mDictionarySelectedItem.GetValueOrDefault(item.mItemId) + 1;
        foreach (var icon in mListItemIconController) ShowRest(icon);
    }

    /// <summary>Marks an item; -1 for none.</summary>
    public void SetRuneItemId(int item_id)
    {
        mRuneItemId = item_id;
        // The mark is set while a cell is updated, so the cells are made again to move it.
        MakeIcons();
    }

    public void ResetScrollPosition() => mTableViewController.SetScrollPos(0);

    public void SetInteractableButtonOK(bool b) => mButtonControllerOK.SetInteractable(b);

    public void AddListenerButtonOK(Action action) => mButtonControllerOK.AddListenerOnClick(action);

    public void RemoveAllListenersButtonOK() => mButtonControllerOK.RemoveAllListenersOnClick();

    /// <summary>Whether the finger takes an item along.</summary>
    public bool IsPicked() => mDragManager.IsPicked();

    /// <summary>
    /// To be called only while IsPicked is true; otherwise the index is -1 and the lookup throws.
    /// </summary>
    public PlayerItemParameter GetPickedItemParam() => mListItemIconController[mDragManager.GetItemIndex()].GetItemParam();

    /// <summary>Whether something is held over an item.</summary>
    public bool IsSelected() => mDropManager.GetSelectedIndex() >= 0;

    /// <summary>
    /// To be called only while IsSelected is true, as an index below 0 has no icon.
    /// </summary>
    public PlayerItemParameter GetDroppedItemParam() => mListItemIconController[mDropManager.GetSelectedIndex()].GetItemParam();

    public void UpdateDropManager() => mDropManager.CheckSelected();

    public void ResetDropManager() => mDropManager.ResetSelected();

    protected override void ProcessCreateCell(int index, SceneObject cell)
    {
        var icon = cell.Add<UIButtonItemIconController>();
        icon.Initialize();
        icon.SetDragManager(mDragManager);
        icon.SetDragIndex(index);
        icon.SetScrollRect(mScrollRect);
        icon.SetDragOnlyUp(true);
        // The icon and its drop place are added in the same step. If one were left out, the index
        // from the drop manager would point to another item.
        mListItemIconController.Add(icon);
        mDropManager.AddListDropController(icon.GetDropController(), icon.GetDropArea());
    }

    protected override void ProcessUpdateCell(int index, SceneObject cell)
    {
        cell.Name = $"UI_Button_ItemIcon_{index:000}";
        var icon = cell.Get<UIButtonItemIconController>()!;
        icon.SetStatus(mListItemParam[index]);
        icon.SetRuneIcon(mListItemParam[index].mItemId == mRuneItemId);
        // Comes after SetStatus, which has written the full count, and replaces it with what is
        // left.
        ShowRest(icon);
    }

    private void MakeIcons()
    {
        // Both lists are emptied before the table gets its data, because new cells append
        // themselves. Leftovers would shift the indexes and lead to icons of the former list.
        mListItemIconController.Clear();
        mDropManager.ClearListDropController();
        mTableViewController.SetData(mListItemParam.Count, 0);
    }

    private void ShowRest(UIButtonItemIconController icon)
    {
        var item = icon.GetItemParam();
        // With 5 owned and 2 taken, 3 are shown and the icon stays usable. With all 5 taken it
        // shows 0 and can be neither dragged nor dropped on.
        int rest = item.mCount - mDictionarySelectedItem.GetValueOrDefault(item.mItemId);
        icon.SetItemNum(rest);
        icon.SetEnable(rest > 0);
        icon.SetDragEnable(rest > 0);
        icon.SetDropEnable(rest > 0);
    }
}
