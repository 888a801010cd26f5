using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CRecipeSortCategoryData;

namespace Quorel;

/// <summary>
/// The recipes that can be planted in the shrine, chosen and ordered as the player wants it in the popups for that. The choice
/// lasts for a visit.
/// </summary>
internal sealed class ShrineRecipes
{
    /// <summary>The longest growth in minutes that a trial of the game begins with.</summary>
    private const int LongestInTrial = 29;

    private readonly List<int> mListRecipeId = [], mListSortId = [];
    private List<int> mListSelectedFilterIndex = [];
    private int mSelectedRecipeId = -1, mSelectedSortIndex;
    private bool mIsDownSort;

    public ShrineRecipes()
    {
        foreach (var sort in mRecipeSortCategoryDataStructDic.Values)
        {
            if (sort.mFlagHokora) mListSortId.Add(sort.mRECIPE_SORT_CATEGORY);
        }
        Choose();
        // This list only decides where the cursor stands at the first opening.
        if (Player.GetIsTrial()) mListRecipeId.RemoveAll(static id => GrowthOf(id).mGrowthTime > LongestInTrial);
    }

    /// <summary>Where the recipes are shown.</summary>
    public UIHokoraRecipeSelectController? View { get; set; }

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<int> Recipes => mListRecipeId;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static int FilterNum => CRecipeFilterCategoryData.mRecipeFilterCategoryDataStructDic.Count;

    /// <summary>How a recipe grows, and what comes of it.</summary>
    public static CRecipeSpiritData.SRecipeSpiritData GrowthOf(int recipe_id) =>
        CRecipeSpiritData.GetData(CRecipeData.GetData(recipe_id).mRecipeSpiritId);

    /// <summary>What a recipe uses up.</summary>
    public static List<UserItem> MaterialsOf(int recipe_id)
    {
        var recipe = CRecipeData.GetData(recipe_id);
        return ItemSlots.Read(1,
            (recipe.mSourceItemId1, recipe.mSourceItemNum1), (recipe.mSourceItemId2, recipe.mSourceItemNum2),
            (recipe.mSourceItemId3, recipe.mSourceItemNum3), (recipe.mSourceItemId4, recipe.mSourceItemNum4),
            (recipe.mSourceItemId5, recipe.mSourceItemNum5), (recipe.mSourceItemId6, recipe.mSourceItemNum6));
    }

    /// <summary>Draws one of the spirits that may come of a recipe.</summary>
    public static int DecideSpirit(int recipe_id)
    {
        var growth = GrowthOf(recipe_id);
        return new[]
        {
            growth.mDestSpiritId1, growth.mDestSpiritId2, growth.mDestSpiritId3, growth.mDestSpiritId4, growth.mDestSpiritId5,
            growth.mDestSpiritId6, growth.mDestSpiritId7, growth.mDestSpiritId8, growth.mDestSpiritId9, growth.mDestSpiritId10,
        }.GetByProbability(
        [
            growth.mDestSpiritRate1, growth.mDestSpiritRate2, growth.mDestSpiritRate3, growth.mDestSpiritRate4,
            growth.mDestSpiritRate5, growth.mDestSpiritRate6, growth.mDestSpiritRate7, growth.mDestSpiritRate8,
            growth.mDestSpiritRate9, growth.mDestSpiritRate10,
        ]);
    }

    /// <summary>Shows the recipes, chosen and ordered as the last time, with the cursor on the first.</summary>
    public void OpenRecipe()
    {
        mSelectedRecipeId = mListRecipeId.FirstOrDefault(-1);
        Choose();
        ProcessSort(mSelectedSortIndex, mIsDownSort);
        mSelectedRecipeId = -1;
    }

    /// <summary>Shows the recipes that one of the chosen filters lets through.</summary>
    public void ReopenRecipe(List<int> list_selected_filter_index)
    {
        mListSelectedFilterIndex = list_selected_filter_index;
        mSelectedRecipeId = -1;
        Choose();
        ProcessSort(mSelectedSortIndex, mIsDownSort);
    }

    /// <param name="index">One of the orders that are offered.</param>
    public void ProcessSort(int index, bool is_down_sort)
    {
        mSelectedSortIndex = index;
        mIsDownSort = is_down_sort;
        if (index < 0 || index >= mListSortId.Count)
        {
            SystemLog.OutputLogError("ソート番号の指定が不正です.");
            return;
        }
        if (ComparisonFor((RECIPE_SORT_CATEGORY)mListSortId[index]) is not { } compare)
        {
            SystemLog.OutputLogError("ソート項目の指定が不正です.");
            return;
        }
        mListRecipeId.Sort((a, b) =>
        {
            int result = is_down_sort ? compare(b, a) : compare(a, b);
            return result != 0 ? result : a.CompareTo(b);
        });
        bool isAll = mListSelectedFilterIndex.Count == 0 || mListSelectedFilterIndex.Count >= FilterNum;
        View?.SetStatus(mSelectedRecipeId, mListRecipeId, mListSortId[index], is_down_sort, isAll);
    }

    public void OpenSortWindow()
    {
        RememberSelected();
        SortPopup.AskOrder(mListSortId, NameOf, mSelectedSortIndex, mIsDownSort, ProcessSort);
    }

    public void OpenFilterWindow() => SortPopup.AskKinds(FilterNum, static i =>
    {
        var filter = CRecipeFilterCategoryData.GetData(i);
        return new(CRecipeFilterText.GetData(filter.mTextId).mFilterName, filter.mAtlasName);
    }, mListSelectedFilterIndex, ReopenRecipe);

    public void ProcessChangeFavorite(bool b, int index)
    {
        if (index >= mListRecipeId.Count) return;
        Player.SetRecipeFavorite(mListRecipeId[index], b);
        SoundManager.PlaySE(b ? COMMON_SE_FAVORITE : COMMON_SE_CANCEL);
    }

    /// <summary>How an order is called.</summary>
    public static string NameOf(int sort_id) =>
        CRecipeSortText.GetData(CRecipeSortCategoryData.GetData(sort_id).mTextId).mSortName ?? "";

    private void RememberSelected()
    {
        int index = View?.GetSelectedIndex() ?? -1;
        mSelectedRecipeId = index >= 0 && index < mListRecipeId.Count ? mListRecipeId[index] : -1;
    }

    private void Choose()
    {
        mListRecipeId.Clear();
        foreach (var recipe in CRecipeData.mRecipeDataStructDic.Values)
        {
            if (Chapter.IsOpen(recipe.mChapterId, recipe.mChapterIdEn) && IsChosen(recipe.mRecipeCategory))
                mListRecipeId.Add(recipe.mRECIPE_ID);
        }
    }

    /// <summary>Filters that name no category let all recipes through, but not what another one keeps out.</summary>
    private bool IsChosen(int category)
    {
        bool isNarrowed = false;
        foreach (int index in mListSelectedFilterIndex)
        {
            int wanted = CRecipeFilterCategoryData.GetData(index).mRecipeCategory;
            if (wanted == category) return true;
            isNarrowed |= wanted >= 0;
        }
        return !isNarrowed;
    }

    private static Comparison<int>? ComparisonFor(RECIPE_SORT_CATEGORY order) => order switch
    {
        RECIPE_SORT_CATEGORY.DEFAULT => static (a, b) => a.CompareTo(b),
        RECIPE_SORT_CATEGORY.MAKE => static (a, b) => Player.GetRecipeCookTimeLast(b).CompareTo(Player.GetRecipeCookTimeLast(a)),
        RECIPE_SORT_CATEGORY.PRICE => static (a, b) => GrowthOf(a).mGrowthCost.CompareTo(GrowthOf(b).mGrowthCost),
        RECIPE_SORT_CATEGORY.NAME => static (a, b) => string.Compare(ReadingOf(a), ReadingOf(b), StringComparison.CurrentCulture),
        RECIPE_SORT_CATEGORY.TIME => static (a, b) => GrowthOf(a).mGrowthTime.CompareTo(GrowthOf(b).mGrowthTime),
        RECIPE_SORT_CATEGORY.FAVORITE => static (a, b) => Player.IsFavoriteRecipe(b).CompareTo(Player.IsFavoriteRecipe(a)),
        _ => null,
    };

    private static string? ReadingOf(int recipe_id) =>
        CRecipeKanaText.GetData(CRecipeData.GetData(recipe_id).mRecipeKanaId).mRecipeKana;
}
