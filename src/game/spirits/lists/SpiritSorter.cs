/*
 * Supplies the spirit-specific parts of the sorting base: which orders and filters there are,
 * which spirits pass, and how two of them compare. The result goes to the list in View, which each
 * page sets when it opens, before it calls Reset.
 */
using static Quorel.CSpiritSortCategoryData;

namespace Quorel;

/// <summary>
/// Chooses among the player's spirits, by element and stage of evolution, and puts them in order. Every page of the spirit menu
/// with a list of them has one.
/// </summary>
public sealed class SpiritSorter : ListSorter<PlayerSpiritParameter>
{
    /// <summary>
    /// The position in this array is the sort id, so the order of entries must match the sort
    /// categories: id 3, for example, compares levels. An entry put in between would shift the
    /// meaning of those after it.
    /// </summary>
    private static readonly Func<PlayerSpiritParameter, long>[] keys =
    [
        static s => s.mSpiritId,
        static s => CSpiritData.GetData(s.mSpiritId).mCatalogNumber,
        static s => s.mTimeGet,
        static s => s.mLevel,
        static s => CSpiritData.GetData(s.mSpiritId).mEvoLevel,
        static s => s.mSkillLevel,
        static s => CSpiritData.GetData(s.mSpiritId).mCost,
        static s => SpiritFunctions.GetSpiritHp(s.mSpiritId, s.mLevel),
        static s => SpiritFunctions.GetSpiritAttackPower(s.mSpiritId, s.mLevel),
        static s => SpiritFunctions.GetSpiritDefencePower(s.mSpiritId, s.mLevel),
        static s => SpiritFunctions.GetSpiritElementPowerMain(s.mSpiritId, s.mLevel),
    ];

    /// <summary>Where the spirits are shown.</summary>
    public UISpiritIconListController? View { get; set; }

    protected override int FilterNum => CSpiritFilterCategoryData.mSpiritFilterCategoryDataStructDic.Count;

    /// <summary>How an order is called.</summary>
    public static string NameOf(int sort_id) =>
        CSpiritSortText.GetData(CSpiritSortCategoryData.GetData(sort_id).mTextId).mSortName ?? "";

    /// <summary>
    /// Offers only the categories flagged for the list.
    /// </summary>
    protected override IEnumerable<int> Orders() =>
        mSpiritSortCategoryDataStructDic.Values.Where(static s => s.mFlagList).Select(static s => s.mSPIRIT_SORT_CATEGORY);

    protected override string OrderName(int sort_id) => NameOf(sort_id);

    protected override SortPopup.Kind FilterLook(int filter_id)
    {
        var filter = CSpiritFilterCategoryData.GetData(filter_id);
        return new(CSpiritFilterText.GetData(filter.mTextId).mFilterName, filter.mAtlasName);
    }

    /// <summary>
    /// A spirit stays only if its chapter is open and it passes both by element and by stage. Both
    /// tests draw on the same filter table; the selector names the column to compare.
    /// </summary>
    protected override IEnumerable<PlayerSpiritParameter> Choose() => Player.GetListSpiritStock().Where(owned =>
    {
        var spirit = CSpiritData.GetData(owned.mSpiritId);
        return Chapter.IsOpen(spirit.mChapterId, spirit.mChapterIdEn)
            && Fits(static f => CSpiritFilterCategoryData.GetData(f).mElement, spirit.mElementMain)
            && Fits(static f => CSpiritFilterCategoryData.GetData(f).mEvoLevel, spirit.mEvoLevel);
    });

    protected override int IdOf(PlayerSpiritParameter thing) => thing.mSpiritId;

    /// <summary>
    /// Names have no number to compare, so they are caught before the array is indexed. Otherwise
    /// smaller keys come first, level 12 before 30, and an id past the end makes all spirits equal.
    /// The direction plays no part here.
    /// </summary>
    protected override int Compare(PlayerSpiritParameter a, PlayerSpiritParameter b) =>
        SortId == (int)SPIRIT_SORT_CATEGORY.NAME
            ? string.Compare(Names.Spirit(a.mSpiritId), Names.Spirit(b.mSpiritId), StringComparison.CurrentCulture)
            : SortId < keys.Length ? keys[SortId](a).CompareTo(keys[SortId](b)) : 0;

    protected override void Show(bool isAll) => View?.SetListSpiritParam(Chosen, isAll, SortId, IsDownSort);
}
