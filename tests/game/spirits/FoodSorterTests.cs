/*
 * Checks how FoodSorter orders and filters a player's food, against small tables that the
 * constructor fills before each test case. One test sets an eater, resets the sorter and sorts;
 * the other filters by element. Both read the outcome through Shown, which joins the item ids.
 * Item 5 is owned too, but its category is WOOD and no expected list has it.
 */
using static Quorel.CElementData.ELEMENT;
using static Quorel.CPotatoSortCategoryData.POTATO_SORT_CATEGORY;

namespace Quorel.Tests.Game;

/// <summary>In which order a spirit is offered its food.</summary>
public sealed class FoodSorterTests : PlayerTest
{
    private const int Match = 11, Nobody = -1;

    private readonly FoodSorter sorter = new();

    public FoodSorterTests()
    {
        Rows(new CSpiritData.SSpiritData { mSPIRIT_ID = Match, mElementMain = (int)FIRE });
        Rows(Food(1, (int)FIRE, 50), Food(2, (int)WATER, 55), Food(3, (int)WIND, 10), Food(4, (int)WATER, 55),
            Food(5, (int)FIRE, 99) with { mItemCategory = (int)CItemCategoryData.ITEM_CATEGORY.WOOD });
        Rows([.. new[] { "う", "い", "え", "あ" }.Select(
            static (kana, i) => new CItemKanaText.SItemKanaText { mITEM_KANA_ID = i + 1, mItemKana = kana })]);
        Rows([.. new[] { FIRE, WATER, WIND }.Select(
            static (e, i) => new CPotatoFilterCategoryData.SPotatoFilterCategoryData { mPOTATO_FILTER_CATEGORY = i, mElement = (int)e })]);
        Rows([.. Enumerable.Range(0, 4).Select(
            static i => new CPotatoSortCategoryData.SPotatoSortCategoryData { mPOTATO_SORT_CATEGORY = i })]);
        for (int item = 5; item > 0; item--) Player.AddItem(item, 1);
    }

    /// <summary>
    /// Items 2 and 4 both give 55, and 2 stays ahead of 4 in both directions of EXP, so descending
    /// isn't just ascending reversed. For the eater of FIRE, item 1 with its 50 ranks above those
    /// 55.
    /// </summary>
    [Theory]
    [InlineData(DEFAULT, false, Nobody, "1 2 3 4")]
    [InlineData(DEFAULT, true, Nobody, "4 3 2 1")]
    [InlineData(EXP, false, Nobody, "3 1 2 4")]
    [InlineData(EXP, false, Match, "3 2 4 1")]
    [InlineData(EXP, true, Match, "1 2 4 3")]
    [InlineData(NAME, false, Nobody, "4 2 1 3")]
    public void WhatIsEqualKeepsItsOrder(CPotatoSortCategoryData.POTATO_SORT_CATEGORY order, bool isDown, int eater, string expected)
    {
        sorter.SpiritId = eater;
        sorter.Reset();
        sorter.ProcessSort((int)order, isDown);
        Assert.Equal(expected, Shown);
    }

    [Fact]
    public void OnlyTheChosenElementsAreShown()
    {
        // These are filter categories, not elements: the rows above make 0 FIRE and 2 WIND. An
        // empty list hides nothing.
        sorter.ProcessFilter([0, 2]);
        Assert.Equal("1 3", Shown);
        sorter.ProcessFilter([]);
        Assert.Equal("1 2 3 4", Shown);
    }

    private string Shown => string.Join(' ', sorter.Chosen.Select(static i => i.mItemId));

    private static CItemData.SItemData Food(int id, int element, int exp) => new()
    {
        mITEM_ID = id,
        mItemCategory = (int)CItemCategoryData.ITEM_CATEGORY.POTATO,
        mElement = element,
        mSpiritPowerUpExp = exp,
        mItemKanaId = id,
    };
}
