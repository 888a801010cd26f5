/*
 * Checks how ShrineRecipes sorts and filters the shrine's recipes and picks a spirit. The
 * constructor fills the tables with four recipes whose times, costs and readings differ just
 * enough to tell the orders apart, sets the player's marks, and then builds the list. The tests
 * sort or filter that list and compare the recipe numbers in Shown.
 */
using static Quorel.CRecipeSortCategoryData.RECIPE_SORT_CATEGORY;

namespace Quorel.Tests.Game;

/// <summary>Which recipes the shrine offers, and in which order.</summary>
public sealed class ShrineRecipesTests : PlayerTest
{
    private const int Fire = 0, Water = 1, Whatever = -1;

    private readonly ShrineRecipes recipes;

    public ShrineRecipesTests()
    {
        Rows(Recipe(0, Fire), Recipe(1, Water), Recipe(2, Fire), Recipe(3, Water));
        // Recipes 0 and 2 share a time, 1 and 3 a cost, so each of these orders has a tie to
        // settle.
        Rows(Growth(0, 60, 20), Growth(1, 5, 80), Growth(2, 60, 10), Growth(3, 10, 80));
        Rows([.. ((int[])[Fire, Water, Whatever]).Select(static (category, i) =>
            new CRecipeFilterCategoryData.SRecipeFilterCategoryData { mRECIPE_FILTER_CATEGORY = i, mRecipeCategory = category })]);
        // CATALOG is the one order the shrine does not offer, so an index skips it and 0 to 5 are
        // valid.
        Rows([.. Enumerable.Range(0, (int)MAX).Select(static i =>
            new CRecipeSortCategoryData.SRecipeSortCategoryData { mRECIPE_SORT_CATEGORY = i, mFlagHokora = i != (int)CATALOG })]);
        Rows(new CRecipeKanaText.SRecipeKanaText { mRECIPE_KANA_ID = 0, mRecipeKana = "う" },
            new CRecipeKanaText.SRecipeKanaText { mRECIPE_KANA_ID = 1, mRecipeKana = "い" },
            new CRecipeKanaText.SRecipeKanaText { mRECIPE_KANA_ID = 2, mRecipeKana = "え" },
            new CRecipeKanaText.SRecipeKanaText { mRECIPE_KANA_ID = 3, mRecipeKana = "あ" });
        // Set before the list is built. The favourite leads in order 5, the recipe made last in
        // order 1.
        Player.SetRecipeFavorite(2, true);
        Player.SetRecipeCookTimeLast(1);
        recipes = new();
    }

    /// <summary>The places are those of the orders on offer, which lack one.</summary>
    [Theory]
    [InlineData(0, false, "0 1 2 3")]
    [InlineData(0, true, "3 2 1 0")]
    [InlineData(1, false, "1 0 2 3")]
    [InlineData(2, false, "2 0 1 3")]
    [InlineData(2, true, "1 3 0 2")]
    [InlineData(3, false, "3 1 0 2")]
    [InlineData(4, false, "1 3 0 2")]
    [InlineData(5, false, "2 0 1 3")]
    [InlineData(5, true, "0 1 3 2")]
    public void WhatIsEqualKeepsItsOrder(int index, bool isDown, string expected)
    {
        // Sorting downwards turns the comparison round and not the list. By cost, 80 80 20 10
        // gives 1 3 0 2; a reversed list would put 3 before 1.
        recipes.ProcessSort(index, isDown);
        Assert.Equal(expected, Shown);
    }

    [Theory]
    [InlineData("", "0 1 2 3")]
    [InlineData("1", "1 3")]
    [InlineData("0 1", "0 1 2 3")]
    [InlineData("2", "0 1 2 3")]
    [InlineData("0 2", "0 2")]
    public void FiltersAddUp(string chosen, string expected)
    {
        // Chosen filters join, so fire and water show everything. The filter of category -1 hides
        // nothing when alone, but beside fire it adds nothing, and 0 2 remain. Opening the list
        // again keeps the filter.
        recipes.ReopenRecipe([.. chosen.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)]);
        Assert.Equal(expected, Shown);
        recipes.OpenRecipe();
        Assert.Equal(expected, Shown);
    }

    [Fact]
    public void AnySpiritOfARecipeMayCome() =>
        Assert.Equal([7, 8], Enumerable.Range(0, 200).Select(static _ => ShrineRecipes.DecideSpirit(0)).Distinct().Order());

    [Fact]
    [Provokes("ソート番号の指定が不正")]
    public void AnOrderThatIsNotOfferedChangesNothing()
    {
        // Turns the list round first, so that a fall back to the usual 0 1 2 3 would be noticed.
        recipes.ProcessSort(0, true);
        recipes.ProcessSort(6, false);
        Assert.Equal("3 2 1 0", Shown);
        Assert.Equal(["Error:ソート番号の指定が不正です."], Errors);
    }

    private string Shown => string.Join(' ', recipes.Recipes);

    private static CRecipeData.SRecipeData Recipe(int id, int category) =>
        new() { mRECIPE_ID = id, mRecipeCategory = category, mRecipeSpiritId = id, mRecipeKanaId = id };

    private static CRecipeSpiritData.SRecipeSpiritData Growth(int id, int time, int cost) => new()
    {
        mRECIPE_SPIRIT_ID = id, mGrowthTime = time, mGrowthCost = cost,
        mDestSpiritId1 = 7, mDestSpiritRate1 = 80, mDestSpiritId2 = 8, mDestSpiritRate2 = 20,
    };
}
