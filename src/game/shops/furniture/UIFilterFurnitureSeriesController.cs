/*
 * Shows a table of toggles, one for each series, and keeps the choice as places in the list of
 * series numbers. SetSeriesFilter copies the places chosen so far, and the toggles and the two
 * buttons for all and none change only that copy. The caller hears of the choice when OK is
 * pressed. Initialize has to run first, since it gives the table the methods that make and fill
 * its cells.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Lets the player choose series of furniture. Its user gives the series and the places of those that are chosen, and gets such
/// places back, in the order in which the player has touched them.
/// </summary>
[Child("Title/Text_Title", Text = UI_TEXT_SORT_FILTER_TITLE_SERIES)]
[Child("Switching/Button_Clear/Text_Button", Text = UI_TEXT_SORT_FILTER_FILTER_CLEAR)]
[Child("Switching/Button_All/Text_Button", Text = UI_TEXT_SORT_FILTER_FILTER_ALL)]
[Child("Button_OK/Text_OK", Text = ID_UI_TEXT_0000004)]
public sealed class UIFilterFurnitureSeriesController : UIWindowController
{
    [Child("Switching/Button_Clear", Sound = COMMON_SE_CANCEL)]
    private readonly UIButtonController mUIButtonControllerClear = null!;
    [Child("Switching/Button_All", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mUIButtonControllerAll = null!;
    [Child("Button_OK", Sound = COMMON_SE_ENTER_03)] private readonly UIButtonControllerAndroidReturn mUIButtonControllerOK = null!;
    [Child("Table_View")] private readonly UITableViewMultiController mUITableViewMultiController = null!;
    /// <summary>
    /// Holds places, not series numbers: with the series 10, 20 and 30, the places 2 and 0 mean 30,
    /// then 10.
    /// </summary>
    private readonly List<int> mListSeriesSelectedIndex = [];
    private readonly List<UIFilterFurnitureSeriesItemController> mListItemController = [];
    private List<int> mListSeriesId = [];

    /// <summary>
    /// The list handed over is the controller's own, and the next SetSeriesFilter empties it;
    /// whoever wants to keep the places must copy them.
    /// </summary>
    public delegate void ChangeFilterDelegate(List<int> list_index);

    public override void Initialize()
    {
        base.Initialize();
        mUIButtonControllerClear.SetListenerOnClick(ProcessButtonClear);
        mUIButtonControllerAll.SetListenerOnClick(ProcessButtonALL);
        mUITableViewMultiController.Initialize();
        mUITableViewMultiController.Setup(CreateIconList, UpdateIconList);
    }

    public void SetSeriesFilter(ChangeFilterDelegate change_func, List<int> list_series_id, List<int> list_selected_index)
    {
        mListSeriesId = list_series_id;
        mListSeriesSelectedIndex.Clear();
        mListSeriesSelectedIndex.AddRange(list_selected_index);
        mListItemController.Clear();
        mUITableViewMultiController.SetData(list_series_id.Count, 0);
        mUIButtonControllerOK.SetListenerOnClick(() => change_func(mListSeriesSelectedIndex));
    }

    public void ProcessButtonClear() => Select([]);

    public void ProcessButtonALL() => Select(Enumerable.Range(0, mListSeriesId.Count));

    /// <summary>
    /// Meant for all or none: one test of the count sets every cell made so far, so a partial
    /// choice would switch them all on. With no series at all, choosing all gives an empty choice.
    /// </summary>
    private void Select(IEnumerable<int> places)
    {
        mListSeriesSelectedIndex.Clear();
        mListSeriesSelectedIndex.AddRange(places);
        foreach (var item in mListItemController) item.SetSelected(mListSeriesSelectedIndex.Count > 0);
    }

    private void CreateIconList(int index, SceneObject cell)
    {
        var item = cell.GetOrAdd<UIFilterFurnitureSeriesItemController>();
        item.Initialize();
        mListItemController.Add(item);
    }

    private void UpdateIconList(int index, SceneObject cell)
    {
        var item = cell.Get<UIFilterFurnitureSeriesItemController>()!;
        var series = CLayoutObjectSeriesData.GetData(mListSeriesId[index]);
        item.SetName(CLayoutObjectSeriesNameText.GetData(series.mLayoutObjSeriesNameId).mLayoutObjectSeriesName ?? "");
        item.SetSprite(series.mIconAtlasName ?? "");
        item.SetSelected(mListSeriesSelectedIndex.Contains(index));
        item.SetClickAction(isOn =>
        {
            // Removing first keeps a place from standing in the list twice. A series switched off
            // and on again moves to the end: from 0, 2, touching the first twice gives 2, 0.
            mListSeriesSelectedIndex.Remove(index);
            if (isOn) mListSeriesSelectedIndex.Add(index);
        });
    }
}
