/*
 * Runs one popup in three modes: orders, kinds, or kinds with colours. Each set-up empties the
 * entry lists, builds a row per entry, marks the present choice, gives the OK button a closure and
 * plays the animation for the mode and size. Names and pictures are set afterwards, since the rows
 * must exist first. The choice lives only in the rows and toggles until OK reads it back. What
 * goes in as selected and what comes out are places in the list, not ids.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Lets the player choose an order, or kinds and colours of things. Its user gives the entries with their names and the present
/// choice, and gets back the places of what is chosen. It knows nothing of what is listed and forgets every choice.
/// </summary>
[Child("List_Filter/Title/Text_Title", Text = UI_TEXT_SORT_FILTER_TITLE_FILTER)]
[Child("List_Sort/Title/Text_Title", Text = UI_TEXT_SORT_FILTER_TITLE_SORT)]
[Child("List_Color/Title/Text_Title", Text = UI_TEXT_SORT_FILTER_TITLE_COLOR)]
[Child("Sequence/Toggle_01/Text_Button", Text = UI_TEXT_SORT_FILTER_SORT_UP)]
[Child("Sequence/Toggle_02/Text_Button", Text = UI_TEXT_SORT_FILTER_SORT_DOWN)]
[Child("Switching/Button_Clear/Text_Button", Text = UI_TEXT_SORT_FILTER_FILTER_CLEAR)]
[Child("Switching/Button_All/Text_Button", Text = UI_TEXT_SORT_FILTER_FILTER_ALL)]
[Child("Button_OK/Text_OK", Text = ID_UI_TEXT_0000004)]
public sealed class UISortFilterController : UIWindowController
{
    /// <summary>
    /// Serves as the number of colour toggles, as the range of colour numbers and as the modulus in
    /// ColourToggle, so the template needs exactly this many toggles.
    /// </summary>
    private const int Colours = (int)CFurnitureColorFilterCategoryData.FURNITURE_COLOR_FILTER_CATEGORY.MAX;

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("List_Filter/Scroll_View/Scroll_Contents")] private readonly SceneObject mTransformScrollContentsFilter = null!;
    [Child("List_Sort/Scroll_View/Scroll_Contents")] private readonly SceneObject mTransformScrollContentsSort = null!;
    [Child("Sequence/Toggle_01", Sound = COMMON_SE_CURSOR_01)]
    private readonly UIToggleController mToggleControllerSequence_01 = null!;
    [Child("Sequence/Toggle_02", Sound = COMMON_SE_CURSOR_01)]
    private readonly UIToggleController mToggleControllerSequence_02 = null!;
    [Child("Switching/Button_Clear", Sound = COMMON_SE_CANCEL)]
    private readonly UIButtonController mUIButtonControllerClear = null!;
    [Child("Switching/Button_All", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mUIButtonControllerAll = null!;
    /// <summary>
    /// Stands in the template's order, not in colour order: colour 0 is at index 1, and the last
    /// colour wraps round to index 0. Go through ColourToggle wherever the colour matters.
    /// </summary>
    [Child("List_Color/Toggle_", Count = Colours, Sound = COMMON_SE_CURSOR_01)]
    private readonly UIToggleController[] mToggles = null!;
    [Child("Button_OK")] private readonly UIButtonControllerAndroidReturn mUIButtonControllerOK = null!;
    /// <summary>
    /// An entry's index here is the place reported to the caller, so rows must be added in the
    /// order of the caller's list.
    /// </summary>
    private readonly List<UIButtonSortController> mListSort = [];
    private readonly List<UIToggleFilterController> mListFilter = [];

    /// <param name="index">Place of the chosen order, -1 for none.</param>
    public delegate void ChangeSortDelegate(int index, bool is_down_sort);

    public delegate void ChangeFilterDelegate(List<int> list_index);

    public delegate void ChangeFilterColorDelegate(List<int> list_filter_index, List<int> list_color_index);

    /// <summary>
    /// The two buttons are wired once for all modes, because their handlers look up the present
    /// rows only when clicked.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        mUIButtonControllerClear.SetListenerOnClick(ProcessButtonClear);
        mUIButtonControllerAll.SetListenerOnClick(ProcessButtonALL);
    }

    /// <summary>Shows a number of orders, of which one is chosen.</summary>
    public void SetSort(ChangeSortDelegate change_func, IReadOnlyList<int> list_sort_id, int selected_index, bool is_down_sort)
    {
        // Forgets the rows of both modes; the next line removes the old sort rows from the scroll
        // view as well.
        Clear();
        mTransformScrollContentsSort.Clear();
        for (int i = 0; i < list_sort_id.Count; i++)
        {
            // Each closure needs its own copy. Capturing i itself would make every click select
            // list_sort_id.Count, which matches no row.
            int index = i;
            var entry = UIManager.MakeRow<UIButtonSortController>(UIButtonSortController.Template, mTransformScrollContentsSort);
            entry.SetClickAction(() => Select(index));
            mListSort.Add(entry);
        }
        // A place outside the list, such as -1, leaves every row unselected.
        Select(selected_index);
        mToggleControllerSequence_01.SetOn(!is_down_sort);
        mToggleControllerSequence_02.SetOn(is_down_sort);
        // Order and direction are read when OK is pressed, not now, so the callback gets the
        // player's last choice.
        SetDecide(() => change_func(GetSelectedIndexSort(), IsDownSort()));
        // Four orders play Small, five to eight Medium, nine or more Large.
        Play("Sort", list_sort_id.Count < 5 ? "Small" : list_sort_id.Count < 9 ? "Medium" : "Large");
    }

    /// <summary>Shows a number of kinds, of which any may be chosen.</summary>
    public void SetFilter(
        ChangeFilterDelegate change_func, IReadOnlyList<int> list_filter_id, IReadOnlyCollection<int> list_selected_index) =>
        SetFilter(change_func, list_filter_id.Count, list_selected_index);

    /// <summary>
    /// Expects places from 0 to item_num - 1 as the selection; other numbers match no row and are
    /// ignored.
    /// </summary>
    public void SetFilter(ChangeFilterDelegate change_func, int item_num, IReadOnlyCollection<int> list_selected_index)
    {
        MakeToggles(item_num, list_selected_index);
        SetDecide(() => change_func(GetListSelectedIndexFilter()));
        // Three kinds play Minimum, four to six Small, seven to twelve Medium, and more Large.
        Play("Filter", SizeOf(item_num, item_num < 4));
    }

    /// <summary>Shows a number of kinds and the colours of furniture.</summary>
    public void SetFilterColor(ChangeFilterColorDelegate change_func, IReadOnlyList<int> list_filter_id,
        IReadOnlyCollection<int> list_selected_filter_index, IReadOnlyCollection<int> list_selected_color_index) =>
        SetFilterColor(change_func, list_filter_id.Count, list_selected_filter_index, list_selected_color_index, fewest: 2);

    /// <summary>
    /// Differs from the overload that takes a list in when Minimum is played: below four kinds
    /// here, below two there. Three kinds thus play Minimum here, but Small there.
    /// </summary>
    public void SetFilterColor(ChangeFilterColorDelegate change_func, int item_num,
        IReadOnlyCollection<int> list_selected_filter_index, IReadOnlyCollection<int> list_selected_color_index) =>
        SetFilterColor(change_func, item_num, list_selected_filter_index, list_selected_color_index, fewest: 4);

    public void SetSortItemParam(int index, string name)
    {
        // Names for places past the last row are dropped, which includes every name given before
        // SetSort has made the rows.
        if (index < mListSort.Count) mListSort[index].SetName(name);
    }

    public void SetItemFilterItemParam(int index, string name, Sprite? sprite)
    {
        // Places past the last toggle are ignored, so MakeToggles must have run before names and
        // pictures arrive.
        if (index >= mListFilter.Count) return;
        mListFilter[index].SetName(name);
        mListFilter[index].SetSpriteIconCategory(sprite);
    }

    public int GetSelectedIndexSort()
    {
        // Takes the first row whose cursor shows. With none chosen it logs an error and returns
        // -1, which still reaches the sort callback.
        int index = mListSort.FindIndex(static entry => entry.IsSelected());
        if (index < 0) SystemLog.OutputLogError("選択されているソートボタンがありません.");
        return index;
    }

    public bool IsDownSort() => mToggleControllerSequence_02.IsOn();

    /// <summary>
    /// Places come out in ascending order, whatever order the player tapped them in; the list is
    /// empty if nothing is chosen.
    /// </summary>
    public List<int> GetListSelectedIndexFilter() =>
        [.. Enumerable.Range(0, mListFilter.Count).Where(i => mListFilter[i].IsSelected())];

    /// <summary>
    /// Returns colour numbers, not toggle positions: if only the template's first toggle is on, the
    /// result is Colours - 1.
    /// </summary>
    public List<int> GetListSelectedIndexColor() => [.. Enumerable.Range(0, Colours).Where(i => ColourToggle(i).IsOn())];

    public void ProcessButtonClear() => SelectAll(false);

    public void ProcessButtonALL() => SelectAll(true);

    /// <summary>
    /// The caller decides about Minimum, since its limit differs by mode, and that decision wins
    /// over the count.
    /// </summary>
    private static string SizeOf(int count, bool isMinimum) =>
        isMinimum ? "Minimum" : count <= 6 ? "Small" : count <= 12 ? "Medium" : "Large";

    /// <summary>The first toggle of the template stands for furniture in its usual colours, which come last.</summary>
    private UIToggleController ColourToggle(int colour) => mToggles[(colour + 1) % Colours];

    /// <summary>
    /// Empties only the lists; each builder clears its own scroll contents. Emptying both keeps
    /// rows of an earlier mode from being read or changed.
    /// </summary>
    private void Clear()
    {
        mListSort.Clear();
        mListFilter.Clear();
    }

    private void MakeToggles(int count, IReadOnlyCollection<int> selected)
    {
        Clear();
        mTransformScrollContentsFilter.Clear();
        for (int i = 0; i < count; i++)
        {
            var entry = UIManager.MakeRow<UIToggleFilterController>(
                UIToggleFilterController.Template, mTransformScrollContentsFilter);
            // Matches by place: with 0 and 2 selected, the first and third toggles are on.
            entry.SetSelected(selected.Contains(i));
            mListFilter.Add(entry);
        }
    }

    private void SetFilterColor(ChangeFilterColorDelegate change_func, int count,
        IReadOnlyCollection<int> selected, IReadOnlyCollection<int> selectedColours, int fewest)
    {
        MakeToggles(count, selected);
        // These toggles belong to the template and aren't rebuilt like the rows, so each is set on
        // or off explicitly; otherwise an earlier choice could remain.
        for (int i = 0; i < Colours; i++) ColourToggle(i).SetOn(selectedColours.Contains(i));
        SetDecide(() => change_func(GetListSelectedIndexFilter(), GetListSelectedIndexColor()));
        Play("FilterColor", SizeOf(count, count < fewest));
    }

    private void Select(int index)
    {
        // One pass both marks the new row and unmarks the others, which keeps at most one order
        // chosen.
        for (int i = 0; i < mListSort.Count; i++) mListSort[i].SetSelected(i == index);
    }

    private void SelectAll(bool isOn)
    {
        // Covers rows and colours alike. In sort mode there are no filter rows, and only the
        // colour mode reads the colour toggles back.
        foreach (var entry in mListFilter) entry.SetSelected(isOn);
        foreach (var toggle in mToggles) toggle.SetOn(isOn);
    }

    /// <summary>
    /// All modes answer through here, so closing the window and the sound stay the same whatever is
    /// decided.
    /// </summary>
    private void SetDecide(Action decide) => mUIButtonControllerOK.SetAnswer(
        decide, static () => UIManager.Close(DefineUI.UI_CALL_DEFINITION.SORT_FILTER), COMMON_SE_ENTER_03);

    /// <summary>
    /// Builds the animation's name from its parts, for example
    /// UI_Sort_Filter_Controller_Sort_Small. A new mode or size therefore needs an animation of the
    /// matching name.
    /// </summary>
    private void Play(string mode, string size) => mAnimator.Play($"UI_Sort_Filter_Controller_{mode}_{size}", 0, 0);
}
