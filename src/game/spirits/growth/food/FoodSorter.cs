/*
 * Takes the player's items of the potato category, keeps those whose element fits the filter, and
 * compares them by the order in SortId. The result goes to View together with the order and its
 * direction. SpiritId matters only for the order by experience, and has to be set before sorting
 * by it.
 */
using static Quorel.CPotatoSortCategoryData;

namespace Quorel;

/// <summary>Chooses among what spirits eat, by its element, and puts it in order.</summary>
public sealed class FoodSorter : ListSorter<PlayerItemParameter>
{
    /// <summary>Where the food is shown.</summary>
    public UISpiritItemListController? View { get; set; }

    /// <summary>The spirit that is going to eat, and for which food of its element counts more; -1 for none.</summary>
    public int SpiritId { get; set; } = -1;

    protected override int FilterNum => CPotatoFilterCategoryData.mPotatoFilterCategoryDataStructDic.Count;

    /// <summary>How an order is called.</summary>
    public static string NameOf(int sort_id) =>
        CPotatoSortText.GetData(CPotatoSortCategoryData.GetData(sort_id).mTextId).mSortName ?? "";

    /// <summary>
    /// The ids are counted up from 0, so the table must have no gaps: four entries give 0, 1, 2 and
    /// 3.
    /// </summary>
    protected override IEnumerable<int> Orders() => Enumerable.Range(0, mPotatoSortCategoryDataStructDic.Count);

    protected override string OrderName(int sort_id) => NameOf(sort_id);

    protected override SortPopup.Kind FilterLook(int filter_id)
    {
        var filter = CPotatoFilterCategoryData.GetData(filter_id);
        return new(CPotatoFilterText.GetData(filter.mTextId).mFilterName, filter.mAtlasName);
    }

    /// <summary>
    /// The filter's element comes from its table and the food's from the item data; Fits gets both.
    /// </summary>
    protected override IEnumerable<PlayerItemParameter> Choose() =>
        Player.GetListItemParamByCategory(CItemCategoryData.ITEM_CATEGORY.POTATO)
            .Where(item => Fits(static f => CPotatoFilterCategoryData.GetData(f).mElement, CItemData.GetData(item.mItemId).mElement));

    protected override int IdOf(PlayerItemParameter thing) => thing.mItemId;

    /// <summary>
    /// Compares upwards, with the smaller value first. By experience, two foods are weighed by what
    /// each would give to SpiritId, so the same food can rank differently for another spirit. An
    /// order that isn't listed here treats all food as equal.
    /// </summary>
    protected override int Compare(PlayerItemParameter a, PlayerItemParameter b) => (POTATO_SORT_CATEGORY)SortId switch
    {
        POTATO_SORT_CATEGORY.DEFAULT => a.mItemId.CompareTo(b.mItemId),
        POTATO_SORT_CATEGORY.GET => a.mTimeGetLast.CompareTo(b.mTimeGetLast),
        POTATO_SORT_CATEGORY.EXP => SpiritFunctions.GetSpiritExpGrowth(SpiritId, a.mItemId)
            .CompareTo(SpiritFunctions.GetSpiritExpGrowth(SpiritId, b.mItemId)),
        POTATO_SORT_CATEGORY.NAME => string.Compare(KanaOf(a), KanaOf(b), StringComparison.CurrentCulture),
        _ => 0,
    };

    /// <summary>
    /// Without a View the result is simply not shown.
    /// </summary>
    protected override void Show(bool isAll) => View?.SetStatus(Chosen, isAll, SortId, IsDownSort);

    /// <summary>
    /// The reading may be null; string.Compare puts null before any text.
    /// </summary>
    private static string? KanaOf(PlayerItemParameter item) =>
        CItemKanaText.GetData(CItemData.GetData(item.mItemId).mItemKanaId).mItemKana;
}
