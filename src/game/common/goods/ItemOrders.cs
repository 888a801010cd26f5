/*
 * Sorts a list of the player's items in place by a chosen category, and gives the display name of
 * an order. Sort picks a comparison that looks its keys up in the item, growth and reading tables
 * or in the player's data.
 */
using static Quorel.CItemShopSortCategoryData;

namespace Quorel;

/// <summary>The orders into which the player can put the items that he has.</summary>
public static class ItemOrders
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public static string? NameOf(int sort_id) => CItemShopSortText.GetData(CItemShopSortCategoryData.GetData(sort_id).mTextId).mSortName;

    /// <summary>Orders items; those that are equal stay in the order of their numbers.</summary>
    public static bool Sort(List<PlayerItemParameter> items, ITEM_SORT_CATEGORY order, bool isDown)
    {
        // Favourites compare b with a, because false sorts before true: this way marked items come
        // first when isDown is false.
        Comparison<PlayerItemParameter>? compare = order switch
        {
            ITEM_SORT_CATEGORY.DEFAULT => static (a, b) => a.mItemId.CompareTo(b.mItemId),
            ITEM_SORT_CATEGORY.GET => static (a, b) => a.mTimeGetLast.CompareTo(b.mTimeGetLast),
            ITEM_SORT_CATEGORY.NAME => static (a, b) => string.Compare(
                ReadingOf(a.mItemId), ReadingOf(b.mItemId), StringComparison.CurrentCulture),
            ITEM_SORT_CATEGORY.TIME => static (a, b) => GrowthTimeOf(a.mItemId).CompareTo(GrowthTimeOf(b.mItemId)),
            ITEM_SORT_CATEGORY.FAVORITE => static (a, b) =>
                Player.IsFavoriteItem(b.mItemId).CompareTo(Player.IsFavoriteItem(a.mItemId)),
            _ => null,
        };
        // A category without a comparison leaves the list untouched and returns false.
        if (compare is null) return false;
        items.Sort((a, b) =>
        {
            // Swapping the arguments reverses the chosen key but not the tie-break below. Items 3
            // and 5 with equal growth times stay 3, 5 in both directions.
            int result = isDown ? compare(b, a) : compare(a, b);
            return result != 0 ? result : a.mItemId.CompareTo(b.mItemId);
        });
        return true;

        static int GrowthTimeOf(int item) => CItemGrowthData.GetData(CItemData.GetData(item).mItemGrowthId).mGrowthTime;

        static string? ReadingOf(int item) => CItemKanaText.GetData(CItemData.GetData(item).mItemKanaId).mItemKana;
    }
}
