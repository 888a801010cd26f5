namespace Quorel;

/// <summary>
/// The base of what chooses among the player's things and puts them in order, as the player wants it in the popup for that.
/// </summary>
public abstract class ListSorter<T>
{
    private List<int> mListFilterId = [];
    private int[] mListSortId = [];
    private int mSelectedSortIndex;

    /// <summary>What is chosen, in its order.</summary>
    public List<T> Chosen { get; } = [];

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    protected int SortId => mSelectedSortIndex < mListSortId.Length ? mListSortId[mSelectedSortIndex] : 0;

    protected bool IsDownSort { get; private set; }

    protected abstract int FilterNum { get; }

    /// <summary>Shows everything in the first order.</summary>
    public void Reset()
    {
        mListSortId = [.. Orders()];
        mSelectedSortIndex = 0;
        IsDownSort = false;
        ProcessFilter([]);
    }

    /// <param name="list_filter_id">None lets all through.</param>
    public void ProcessFilter(List<int> list_filter_id)
    {
        mListFilterId = list_filter_id;
        Chosen.Clear();
        Chosen.AddRange(Choose());
        ProcessSort(mSelectedSortIndex, IsDownSort);
    }

    /// <param name="index">The order's place among those that the popup offers.</param>
    public void ProcessSort(int index, bool is_down_sort)
    {
        mSelectedSortIndex = index;
        IsDownSort = is_down_sort;
        Chosen.Sort(Order);
        Show(mListFilterId.Count == 0 || mListFilterId.Count == FilterNum);
    }

    public void ProcessOpenSort() => SortPopup.AskOrder(mListSortId, OrderName, mSelectedSortIndex, IsDownSort, ProcessSort);

    public void ProcessOpenFilter() => SortPopup.AskKinds(FilterNum, FilterLook, mListFilterId, ProcessFilter);

    /// <summary>The orders that the popup offers.</summary>
    protected abstract IEnumerable<int> Orders();

    protected abstract string OrderName(int sort_id);

    protected abstract SortPopup.Kind FilterLook(int filter_id);

    /// <summary>What the filters let through.</summary>
    protected abstract IEnumerable<T> Choose();

    protected abstract int IdOf(T thing);

    /// <summary>Compares by the chosen order, upwards.</summary>
    protected abstract int Compare(T a, T b);

    protected abstract void Show(bool isAll);

    /// <summary>Whether a thing has what one of the chosen filters of a kind wants; all have if none is chosen.</summary>
    /// <param name="wanted">What a filter wants; below 0 if it is of another kind.</param>
    protected bool Fits(Func<int, int> wanted, int has) =>
        mListFilterId.Exists(filter => wanted(filter) == has) || mListFilterId.TrueForAll(filter => wanted(filter) < 0);

    /// <summary>What is equal stands in the order of its numbers, whatever the direction.</summary>
    private int Order(T a, T b)
    {
        int order = Compare(a, b);
        if (order == 0) return IdOf(a).CompareTo(IdOf(b));
        return IsDownSort ? -order : order;
    }
}
