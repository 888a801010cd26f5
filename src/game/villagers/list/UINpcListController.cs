/*
 * Builds the villager list from a choice of filter, sort and direction. OpenTableView, the filter
 * popup and the sort popup lead to SetNpcList, which stores the choice, picks and sorts the ids
 * and hands their number to the table view. Cells are set up by ProcessCreateCell and filled by
 * ProcessUpdateCell, which looks up the id at the cell's index. A touched icon passes its id on to
 * the action from SetOnClickIcon.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CVillagerListSortCategoryData.VILLAGERLIST_SORT_CATEGORY;

namespace Quorel;

/// <summary>Everybody who can be met, and how many of them the player knows. Each opening begins with all, in the usual order.</summary>
[Child("VillagerNum/Text_Villager", Text = ID_UI_TEXT_0403001)]
public sealed class UINpcListController : UISortedListController
{
    private const int Categories = (int)CVillagerListFilterCategoryData.VILLAGERLIST_FILTER_CATEGORY.MAX;

    /// <summary>
    /// The sort popup answers with a position in this array, not with a sort id.
    /// </summary>
    private static readonly int[] sorts = [(int)DEFAULT, (int)APPEAR, (int)NAME];

    [Child("VillagerNum/Text_VillagerNum")] private readonly Text mTextNpcNum = null!;
    private readonly List<UIButtonNpcController> mListUIButtonNpcController = [];
    private List<int> mListCharacterId = [], mListSelectedCategoryId = [];
    private int mSelectedSortId;
    private bool mIsDownSort;
    private Action<int>? mOnClickDelegate;

    /// <summary>
    /// Its order serves as the order of meeting when sorting by APPEAR.
    /// </summary>
    private static List<int> Known => PlayerManager.GetPlayerDataManager()!.GetListDiscoveredVillager();

    public override void Initialize()
    {
        base.Initialize();
        SetFuncButtonFilter(OpenFilter);
        SetFuncButtonSort(OpenSort);
    }

    /// <param name="action">Gets who was touched.</param>
    public void SetOnClickIcon(Action<int> action) => mOnClickDelegate = action;

    /// <summary>Leaves the list for the player's own page.</summary>
    public static void OnClickReturn()
    {
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.NPC_LIST);
        UIManager.Open(DefineUI.UI_CALL_DEFINITION.PLAYER_STATUS);
    }

    /// <summary>Shows all villagers in the usual order.</summary>
    public void OpenTableView()
    {
        mTextNpcNum.Value = Figures.OutOf(Known.Count, Villagers.All().Count());
        SetNpcList((int)DEFAULT, [.. Enumerable.Range(0, Categories)], false);
    }

    /// <param name="list_filter_id">Categories of which one is enough; none lets everybody through.</param>
    public void SetNpcList(int sort_id, List<int> list_filter_id, bool is_down_sort)
    {
        (mSelectedSortId, mListSelectedCategoryId, mIsDownSort) = (sort_id, list_filter_id, is_down_sort);
        // Choosing nothing and choosing all categories both skip the filter, so somebody who fits
        // no category still appears.
        bool isAll = list_filter_id.Count is 0 or >= Categories;
        ShowChoice(isAll, Villagers.NameOfSort(sort_id), is_down_sort);
        mListCharacterId = [.. Villagers.All().Where(id => isAll || list_filter_id.Exists(category => Villagers.Fits(id, category)))];
        // Sorting has to end before SetData, because cells read their id by index.
        Sort();
        // Icons of the former cells are dropped here, and ProcessCreateCell gathers the new ones
        // for SetListActiveNew.
        mListUIButtonNpcController.Clear();
        mTableViewController.SetData(mListCharacterId.Count, 0);
    }

    /// <summary>Who is shown, in this order.</summary>
    public List<int> GetListCharacterId() => mListCharacterId;

    /// <summary>Takes the marks from those whose pages have been looked at.</summary>
    public void SetListActiveNew()
    {
        foreach (var icon in mListUIButtonNpcController) icon.ShowNew();
    }

    protected override void ProcessCreateCell(int index, SceneObject cell)
    {
        var icon = cell.Add<UIButtonNpcController>();
        icon.Initialize();
        // The delegate is looked up at the touch, so it may be set or replaced after the cell was
        // made.
        icon.SetButtonOnClick(id => mOnClickDelegate?.Invoke(id));
        mListUIButtonNpcController.Add(icon);
    }

    protected override void ProcessUpdateCell(int index, SceneObject cell)
    {
        cell.Name = $"icon_{mListCharacterId[index]}";
        cell.Get<UIButtonNpcController>()!.SetCharacter(mListCharacterId[index]);
    }

    /// <summary>Who hasn't been met comes last in both directions of the order of meeting.</summary>
    private void Sort()
    {
        int sign = mIsDownSort ? -1 : 1;
        switch ((CVillagerListSortCategoryData.VILLAGERLIST_SORT_CATEGORY)mSelectedSortId)
        {
            case DEFAULT:
                mListCharacterId.Sort((a, b) => sign * a.CompareTo(b));
                break;
            case APPEAR:
                // With 5, 9 and 2 met in this order, the keys for the downward direction are 0, -1
                // and -2, which gives 2, 9, 5. Whoever isn't met gets the largest key in both
                // directions, and OrderBy is stable, so these keep the order they had.
                mListCharacterId = [.. mListCharacterId.OrderBy(id => Known.IndexOf(id) is >= 0 and var met ? sign * met : int.MaxValue)];
                break;
            case NAME:
                mListCharacterId.Sort((a, b) => sign * string.Compare(UIManager.ConvertTagText(Names.Character(a)),
                    UIManager.ConvertTagText(Names.Character(b)), StringComparison.CurrentCulture));
                break;
            default:
                // The ids then stay in the order in which Villagers.All gave them.
                SystemLog.OutputLogError("選択されたソートが正しくありません");
                break;
        }
    }

    private void OpenFilter() => SortPopup.AskKinds(
        Categories, Villagers.KindOf, mListSelectedCategoryId, chosen => SetNpcList(mSelectedSortId, chosen, mIsDownSort));

    private void OpenSort() => SortPopup.AskOrder(sorts, Villagers.NameOfSort, mSelectedSortId, mIsDownSort,
        (index, is_down_sort) => SetNpcList(sorts[index], mListSelectedCategoryId, is_down_sort));
}
