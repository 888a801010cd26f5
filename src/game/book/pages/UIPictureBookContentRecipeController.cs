/*
 * Fills the page of one recipe by following its ids into the category, spirit and description
 * tables. Its six material slots go to the detail panel, where a click on a discovered material
 * jumps to that item's page.
 */
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>The page of a recipe: what it takes, and how long the shrine needs.</summary>
public sealed class UIPictureBookContentRecipeController : UIPictureBookContentControllerBase
{
    [Child("Right/Detail")] private readonly UIPictureBookDetailController mDetail = null!;

    protected override PICTURE_BOOK Book => PICTURE_BOOK.RECIPE;

    protected override void SetStatus(int id)
    {
        var recipe = CRecipeData.GetData(id);
        mAnimator.Play("UI_PictureBook_Content_Controller_Recipe", 0, 0);
        mImageIconCategory.Show(
            UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(CRecipeCategoryData.GetData(recipe.mRecipeCategory).mAtlasName));
        mImageIconMain.ShowEntry(PICTURE_BOOK.RECIPE, id);
        mTextName.Value = Names.Recipe(id) ?? "";
        mTextNameSub.Value = Figures.Minutes(CRecipeSpiritData.GetData(recipe.mRecipeSpiritId).mGrowthTime);
        mTextDescriptionLeft.Value = CRecipeDescriptionText.GetData(recipe.mRecipeDescriptionId).mRecipeDescription ?? "";
        // An empty list hides the tags before any listener is set, so no callback is needed.
        mDetail.SetChoices([], null);
        // The panel reads one pair for each of its six buttons, so unused slots must be passed
        // too; it hides those with a negative id or no quantity.
        mDetail.SetMaterials(is_known: false, item => Jump(PICTURE_BOOK.ITEM, item),
            (recipe.mSourceItemId1, recipe.mSourceItemNum1), (recipe.mSourceItemId2, recipe.mSourceItemNum2),
            (recipe.mSourceItemId3, recipe.mSourceItemNum3), (recipe.mSourceItemId4, recipe.mSourceItemNum4),
            (recipe.mSourceItemId5, recipe.mSourceItemNum5), (recipe.mSourceItemId6, recipe.mSourceItemNum6));
    }
}
