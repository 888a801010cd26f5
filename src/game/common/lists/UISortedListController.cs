/*
 * Joins a table view with a filter and a sort button for the lists derived from it. Initialize
 * hands the table view the two cell methods that a derived class supplies. The click actions come
 * from outside, and the derived class calls ShowChoice to caption the buttons. The choice itself
 * isn't stored here, so the captions must be written anew whenever it changes.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The base of the spirit menu's lists, with the buttons that choose and sort what they show.</summary>
public abstract class UISortedListController : UIWindowController
{
    [Child("Button_Filter", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerFilter = null!;
    [Child("Button_Filter/Text_Filter")] private readonly Text mTextFilter = null!;
    [Child("Button_Sort", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerSort = null!;
    [Child("Button_Sort/Text_Sort")] private readonly Text mTextSort = null!;

    /// <summary>
    /// The attribute is aimed at the backing field of the property; derived classes can use the
    /// table view but not replace it.
    /// </summary>
    [field: Child("Table_View")] protected UITableViewMultiController mTableViewController { get; private set; } = null!;

    /// <summary>
    /// An override must call this one, because here the table view is initialised and then given
    /// its cell methods.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        mTableViewController.Initialize();
        mTableViewController.Setup(ProcessCreateCell, ProcessUpdateCell);
    }

    public void SetFuncButtonFilter(Action? action) => mButtonControllerFilter.SetListenerOnClick(action);

    public void SetFuncButtonSort(Action? action) => mButtonControllerSort.SetListenerOnClick(action);

    public void SetInteractableButtonFilter(bool b) => mButtonControllerFilter.SetInteractable(b);

    public void SetInteractableButtonSort(bool b) => mButtonControllerSort.SetInteractable(b);

    /// <summary>Makes an icon of a new cell.</summary>
    protected abstract void ProcessCreateCell(int index, SceneObject cell);

    protected abstract void ProcessUpdateCell(int index, SceneObject cell);

    /// <summary>Writes on the buttons what the player has chosen.</summary>
    /// <param name="is_all_check">Whether nothing is left out.</param>
    protected void ShowChoice(bool is_all_check, string order, bool is_down_sort)
    {
        mTextFilter.Value = UIManager.GetCommonUIText(is_all_check ? UI_TEXT_ITEM_LIST_FILTER_ALL : UI_TEXT_ITEM_LIST_FILTER);
        // Joins the order's name, a space and the direction's text, so the order should come
        // without a direction of its own.
        mTextSort.Value = order + " "
            + UIManager.GetCommonUIText(is_down_sort ? UI_TEXT_SORT_FILTER_SORT_DOWN_2 : UI_TEXT_SORT_FILTER_SORT_UP_2);
    }
}
