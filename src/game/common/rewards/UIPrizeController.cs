/*
 * Draws one prize for the obtaining windows. Each kind of prize picks its own picture and goes
 * through Set, which writes the name, category and new mark and brings the object into its
 * ordinary state: main icon on, card piece off. Cards switch those two round afterwards. The light
 * stands apart from this and changes only through SetLightActive.
 */
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>Something that the player has got: its picture in a light, its kind, its name, and whether it is new.</summary>
public sealed class UIPrizeController : UIWindowController
{
    [Child("Light")] private readonly SceneObject mItemLight = null!;
    [Child("Icon")] private readonly Image mImageIcon = null!;
    [Child("Piece")] private readonly SceneObject mPiece = null!;
    [Child("Piece/Icon")] private readonly Image mImagePiece = null!;
    [Child("ItemName/Icon_Category")] private readonly Image mImageIconCategory = null!;
    [Child("ItemName/Text_ItemName")] private readonly Text mTextItemName = null!;
    [Child("Sprite_New")] private readonly SceneObject mNewIconObject = null!;

    private static UIAtlasManager Atlases => UIManager.AtlasManager;

    public void SetItem(int item_id, bool is_new)
    {
        mImageIcon.ShowEntry(PICTURE_BOOK.ITEM, item_id);
        Set(Names.Item(item_id), is_new, Atlases.GetItemCategoryIcon(item_id));
    }

    public void SetFurniture(int layout_obj_id, int color_num, bool is_new)
    {
        // The colour picks only the icon; material, name and category depend on the piece alone.
        mImageIcon.Show(Atlases.GetFurnitureIcon(layout_obj_id, color_num), Atlases.GetFurnitureIconMaterial(layout_obj_id));
        Set(Names.Furniture(layout_obj_id), is_new, Atlases.GetFurnitureCategoryIcon(layout_obj_id));
    }

    public void SetCard(int card_id, int parts_id, bool is_new)
    {
        mImagePiece.Show(Atlases.GetCardParts(card_id, parts_id), Atlases.GetCardPartsMaterials(card_id, parts_id));
        Set(Names.Card(card_id), is_new, Atlases.GetSpriteFromEtcAtlas(CUiEtcAtlasData.ICON_ETC.ICON_COLLECTION_CARD));
        // This has to follow Set, which turns the icon on and the piece off; done before it, the
        // card's picture would end up hidden.
        mImageIcon.Object.IsActive = false;
        mPiece.IsActive = true;
    }

    public void SetTicket()
    {
        mImageIcon.Show(Atlases.GetSpriteFromCommonAtlas(CUiCommonAtlasData.ICON_COMMON.SPRITE_ICON_TICKET));
        // A ticket has no category to show and never carries the new mark.
        Set(UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0506011), false, null);
    }

    /// <summary>Its pictures must be loaded.</summary>
    public void SetEgg(int land_id, bool is_new)
    {
        mImageIcon.ShowEntry(PICTURE_BOOK.EGG, land_id);
        Set(Names.Egg(land_id), is_new, null);
    }

    public void SetNewObjectActive(bool b) => mNewIconObject.IsActive = b;

    public void SetLightActive(bool b) => mItemLight.IsActive = b;

    private void Set(string? name, bool is_new, Sprite? category)
    {
        // Undoes what SetCard leaves behind, so that an item shown after a card gets its icon
        // back.
        mImageIcon.Object.IsActive = true;
        mPiece.IsActive = false;
        mImageIconCategory.Show(category);
        mTextItemName.Value = name ?? "";
        mNewIconObject.IsActive = is_new;
    }
}
