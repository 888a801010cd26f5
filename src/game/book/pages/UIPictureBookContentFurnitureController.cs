/*
 * Fills the page of a piece of furniture from its layout row. The detail part on the right gets
 * the materials, which lead to their item pages, and the colours, which exchange the main picture
 * when chosen. Colours are handled by number, that is by their place among the four of the
 * resource row, and not by the values stored there.
 */
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>The page of a piece of furniture: its size, its materials and its colours.</summary>
public sealed class UIPictureBookContentFurnitureController : UIPictureBookContentControllerBase
{
    [Child("Right/Detail")] private readonly UIPictureBookDetailController mDetail = null!;

    protected override PICTURE_BOOK Book => PICTURE_BOOK.FURNITURE;

    protected override void SetStatus(int id)
    {
        var piece = CLayoutObjectData.GetData(id);
        mAnimator.Play("UI_PictureBook_Content_Controller_Furniture", 0, 0);
        mImageIconCategory.Show(UIManager.AtlasManager.GetFurnitureCategoryIcon(id));
        mImageIconMain.ShowEntry(PICTURE_BOOK.FURNITURE, id);
        mTextName.Value = Names.Furniture(id) ?? "";
        // Width and depth with a common text between them: sizes 2 and 3 give 2, that text, then
        // 3.
        mTextNameSub.Value =
            $"{piece.mSizeX}{UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0001004)}{piece.mSizeZ}";
        mTextDescriptionLeft.Value =
            CLayoutObjectDescriptionText.GetData(piece.mLayoutObjectDescriptionId).mLayoutObjectDescription ?? "";
        // Each material's number travels with its amount, so the pairs must keep matching indices.
        // Touching one closes this window and opens the item's page with the same way back to the
        // catalogue.
        mDetail.SetMaterials(is_known: false, item => Jump(PICTURE_BOOK.ITEM, item),
            (piece.mDevItemId1, piece.mDevItemNum1), (piece.mDevItemId2, piece.mDevItemNum2),
            (piece.mDevItemId3, piece.mDevItemNum3), (piece.mDevItemId4, piece.mDevItemNum4),
            (piece.mDevItemId5, piece.mDevItemNum5), (piece.mDevItemId6, piece.mDevItemNum6));
        // Kept for the handler below, which gets a place in the list of choices and has to turn it
        // back into a colour number.
        var numbers = ColoursOf(piece.mResourceId);
        mDetail.SetChoices(numbers.ConvertAll(number => UIManager.GetFurnitureColor(id, number)),
            place => mImageIconMain.Sprite = UIManager.AtlasManager.GetFurnitureIcon(id, numbers[place]));
    }

    /// <summary>The numbers of the colours that a piece has; in English it is shown in its usual one alone.</summary>
    private static List<int> ColoursOf(int resource)
    {
        // No numbers means no choices, and the main picture stays the one that ShowEntry gave.
        if (GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN) return [];
        var row = CLayoutObjectResourceData.GetData(resource);
        int[] colours = [row.mObjectColorNomal, row.mObjectColorChange1, row.mObjectColorChange2, row.mObjectColorChange3];
        // Negative values are left out but the others keep their numbers: 5, -1, 2, -1 gives 0 and
        // 2, so the second choice stands for colour 2, not 1.
        return [.. Enumerable.Range(0, colours.Length).Where(number => colours[number] >= 0)];
    }
}
