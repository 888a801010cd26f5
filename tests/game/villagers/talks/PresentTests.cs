/*
 * Checks two rules about presents against small tables built in the test: how a list of items is
 * sorted, and which gifts a villager returns. The constructor fills the item and reading tables
 * and marks the favourites, and the sorting cases rest on those rows. The return gift test brings
 * its own two records and needs none of them.
 */
using static Quorel.CItemShopSortCategoryData.ITEM_SORT_CATEGORY;

namespace Quorel.Tests.Game;

/// <summary>The order in which presents are offered, and what villagers give back.</summary>
public sealed class PresentTests : PlayerTest
{
    public PresentTests()
    {
        Rows([.. new[] { 1, 2, 3, 4 }.Select(static id => new CItemData.SItemData { mITEM_ID = id, mItemKanaId = id })]);
        // Indexed by item number, so slot 0 is only padding. Items 2 and 4 share a reading, which
        // makes the tie that the NAME cases need.
        string[] readings = ["", "はさみ", "いと", "はり", "いと"];
        Rows([.. new[] { 1, 2, 3, 4 }.Select(id => new CItemKanaText.SItemKanaText { mITEM_KANA_ID = id, mItemKana = readings[id] })]);
        Player.SetItemFavorite(2, true);
        Player.SetItemFavorite(3, true);
    }

    [Theory]
    [InlineData(DEFAULT, false, new[] { 1, 2, 3, 4 })]
    [InlineData(DEFAULT, true, new[] { 4, 3, 2, 1 })]
    [InlineData(GET, false, new[] { 4, 1, 2, 3 })]
    [InlineData(GET, true, new[] { 3, 1, 2, 4 })]
    [InlineData(NAME, false, new[] { 2, 4, 1, 3 })]
    [InlineData(NAME, true, new[] { 3, 1, 2, 4 })]
    [InlineData(FAVORITE, false, new[] { 2, 3, 1, 4 })]
    [InlineData(FAVORITE, true, new[] { 1, 4, 2, 3 })]
    public void PresentsAreOrderedAndEqualOnesStayByNumber(
        CItemShopSortCategoryData.ITEM_SORT_CATEGORY order, bool isDown, int[] expected)
    {
        // Also indexed by item number: 4 was got at 10, 1 and 2 at 50, 3 at 70. GET therefore
        // gives 4, 1, 2, 3, and downwards 3, 1, 2, 4: the tie of 1 and 2 isn't turned round.
        long[] times = [0, 50, 50, 70, 10];
        // The list starts as 3, 1, 4, 2, so that an untouched list matches none of the expected
        // orders.
        List<PlayerItemParameter> items =
            [.. new[] { 3, 1, 4, 2 }.Select(id => new PlayerItemParameter { mItemId = id, mCount = 1, mTimeGetLast = times[id] })];
        Assert.True(ItemOrders.Sort(items, order, isDown));
        Assert.Equal(expected, items.Select(static i => i.mItemId));
        // An order by price isn't supported here, and Sort says so by returning false.
        Assert.False(ItemOrders.Sort(items, PRICE, isDown));
    }

    [Fact]
    public void AVillagerGivesBackThingsOfAKindThatItLikesToGive()
    {
        var likes = new CCharacterReturnGiftData.SCharacterReturnGiftData
        {
            mSeafood = true, mGiftNumRate1 = 2, mGiftItemRate1 = 50, mGiftNumRate2 = 1, mGiftItemRate2 = 30, mGiftNumRate3 = 3,
        };
        var worth = new CItemTreasureTradeData.SItemTreasureTradeData
        {
            mWoodReturnItemId1 = 99, mSeafoodReturnItemId1 = 5001, mSeafoodReturnNum1 = 3, mSeafoodReturnItemId2 = 5002,
            mSeafoodReturnNum2 = 4, mSeafoodReturnItemId3 = 5003, mSeafoodReturnNum3 = 5,
        };
        // The amounts are multiplied place by place: 2 × 3 = 6, 1 × 4 = 4 and 3 × 5 = 15. The
        // third rate was never set, yet its gift is listed with 0. Wood's item 99 is left out
        // because this villager likes only seafood.
        Assert.Equal([new(5001, 6, 50), new(5002, 4, 30), new(5003, 15, 0)], CommonTalkEventManager.ReturnGiftsOf(likes, worth));
        Assert.Empty(CommonTalkEventManager.ReturnGiftsOf(new(), worth));
    }
}
