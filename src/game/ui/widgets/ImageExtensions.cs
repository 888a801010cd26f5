namespace Quorel;

/// <summary>What windows do with icons.</summary>
public static class ImageExtensions
{
    /// <summary>Shows an icon as the atlas manager gives it; nothing if there is none.</summary>
    public static void Show(this Image image, Sprite? sprite, Material? material = null)
    {
        image.Sprite = sprite;
        image.Material = material;
        image.Enabled = sprite is not null;
    }

    /// <summary>Shows an item; of one that the player doesn't know yet, only the shape.</summary>
    public static void ShowItem(this Image image, int item_id)
    {
        image.Show(UIManager.AtlasManager.GetItemIcon(item_id), UIManager.AtlasManager.GetItemIconMaterial(item_id));
        bool isKnown = PlayerManager.GetPlayerDataManager()!.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, item_id);
        image.Colour = isKnown ? DefineColor.COMMON_ICON_DISCOVERED : DefineColor.COMMON_ICON_HIDDEN;
    }
}
