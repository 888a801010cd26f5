/*
 * Puts the small picture of a book entry on an image; the book decides which table or atlas the id
 * belongs to. Five books take an icon and its material from the atlases. Eggs and homes instead go
 * through a resource table to two texture paths, which are looked up in the ResourceLoader and
 * shown as picture and mask.
 */
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>The small pictures by which the picture book knows things.</summary>
public static class BookPictures
{
    public static void ShowEntry(this Image image, PICTURE_BOOK book, int id)
    {
        var atlases = UIManager.AtlasManager;
        // A book without a case here leaves the image as it was.
        switch (book)
        {
            case PICTURE_BOOK.ITEM:
                image.Show(atlases.GetItemIcon(id), atlases.GetItemIconMaterial(id));
                break;
            case PICTURE_BOOK.MONSTER:
                image.Show(atlases.GetMonsterFaceIcon(id), atlases.GetMonsterFaceIconMaterial(id));
                break;
            case PICTURE_BOOK.RECIPE:
                image.Show(atlases.GetRecipeIcon(id), atlases.GetRecipeIconMaterial());
                break;
            case PICTURE_BOOK.FURNITURE:
                image.Show(atlases.GetFurnitureIcon(id, 0), atlases.GetFurnitureIconMaterial(id));
                break;
            case PICTURE_BOOK.EGG:
                // The id of an egg is that of its land, whose resource row holds the paths.
                var egg = CWorldLandResourceData.GetData(CWorldLandData.GetData(id).mLandResourceId);
                image.ShowLoaded(egg.mEggTexturePath, egg.mEggMaskTexturePath);
                break;
            case PICTURE_BOOK.HOME:
                var house = CTownBuildingResourceData.GetData(CTownBuildingData.GetData(id).mResourceId);
                image.ShowLoaded(house.mIconResourcePath, house.mIconMaskResourcePath);
                break;
            case PICTURE_BOOK.SPIRIT:
                image.Show(atlases.GetSpiritIcon(id), atlases.GetSpiritIconMaterial(id));
                break;
        }
    }

    /// <summary>Shows a loaded texture under its mask.</summary>
    private static void ShowLoaded(this Image image, string? picture, string? mask) =>
        image.ShowMasked(Loaded(picture) is { } texture ? Sprite.Over(texture) : null, Loaded(mask));

    /// <summary>
    /// An empty path, or data that isn't a Texture, gives null; ShowLoaded then passes null on for
    /// the picture or the mask.
    /// </summary>
    private static Texture? Loaded(string? path) => string.IsNullOrEmpty(path) ? null : ResourceLoader.GetData(path) as Texture;
}
