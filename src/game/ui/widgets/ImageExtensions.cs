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
}
