/*
 * Fills both pages for an egg and its land from a single land number. The base class calls
 * SetStatus after writing the entry's number and sets the arrows afterwards. The egg's own name
 * and description are shown plainly, while the land's name, icon and description depend on whether
 * the player has discovered that land.
 */
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>The page of an egg, and of the land that comes out of it; the land is masked until it is discovered.</summary>
public sealed class UIPictureBookContentEggController : UIPictureBookContentControllerBase
{
    [Child("Left/Land/Icon_FieldCategory")] private readonly Image mImageIconFieldCategoryLeft = null!;
    [Child("Left/Land/Text_Name")] private readonly Text mTextNameLandLeft = null!;
    [Child("Right/Description/Egg/Icon_Egg")] private readonly Image mImageIconEggRight = null!;
    [Child("Right/Description/Egg/Text_Name")] private readonly Text mTextNameEggRight = null!;
    [Child("Right/Description/Egg/Text_Message")] private readonly Text mTextDescriptionRightMain = null!;
    [Child("Right/Description/Land/Icon_FieldCategory")] private readonly Image mImageIconFieldCategoryRight = null!;
    [Child("Right/Description/Land/Text_Name")] private readonly Text mTextNameLandRight = null!;
    [Child("Right/Description/Land/Text_Message")] private readonly Text mTextDescriptionRightSub = null!;

    protected override PICTURE_BOOK Book => PICTURE_BOOK.EGG;

    /// <param name="id">The egg's number is that of its land.</param>
    protected override void SetStatus(int id)
    {
        // The land's row also holds the key of the egg's description, so no separate egg row is
        // read here.
        var land = CWorldLandData.GetData(id);
        mAnimator.Play("UI_PictureBook_Content_Controller_Egg", 0, 0);
        mImageIconCategory.Show(null);
        mImageIconMain.ShowEntry(PICTURE_BOOK.EGG, id);
        mImageIconEggRight.ShowEntry(PICTURE_BOOK.EGG, id);
        // The egg stands on both pages, so its name and picture are written twice and have to stay
        // the same.
        mTextName.Value = mTextNameEggRight.Value = Names.Egg(id) ?? "";
        mTextNameSub.Value = "";
        mTextDescriptionRightMain.Value = CWorldEggDescriptionText.GetData(land.mEggDescriptionId).mEggDescription ?? "";

        // Asks about the land, not about the egg's entry in the book: an egg may have its page
        // while its land is still masked.
        bool isDiscovered = Player.IsDiscoveredLand(id);
        var icon = isDiscovered ? UIManager.AtlasManager.GetLandIcon(id) : UIManager.AtlasManager.GetLandIconQuestion();
        mImageIconFieldCategoryLeft.Show(icon);
        // While the land is unknown the question icon appears on the left alone; the right page is
        // given no icon.
        mImageIconFieldCategoryRight.Show(isDiscovered ? icon : null);
        mTextNameLandLeft.Value = mTextNameLandRight.Value = Tell(Names.Land(id));
        mTextDescriptionRightSub.Value = Tell(CWorldLandDescriptionText.GetData(land.mLandDescriptionId).mLandDescription);

        // Reads isDiscovered from the method around it, so name and description are masked by the
        // same rule. A missing text ends as an empty one.
        string Tell(string? text) => (isDiscovered ? text : UIManager.ConvertTextQuestionMark(text)) ?? "";
    }
}
