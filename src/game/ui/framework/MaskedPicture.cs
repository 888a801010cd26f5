namespace Quorel;

/// <summary>
/// Pictures of characters, spirits, buildings and rooms, whose transparency may lie in a texture of its own. One that isn't there
/// is needed by none: the picture then carries it itself.
/// </summary>
public static class MaskedPicture
{
    /// <summary>Asks for both textures.</summary>
    public static void Load(string? picture, string? mask) => UIManager.Request(picture, mask);

    /// <summary>Shows what <see cref="Load"/> has asked for.</summary>
    public static void ShowMasked(this Image image, string? picture, string? mask) =>
        image.ShowMasked(UIManager.SpriteOver(picture), UIManager.Picture(mask));

    /// <param name="mask">None where the picture carries its transparency itself.</param>
    public static void ShowMasked(this Image image, Sprite? picture, Texture? mask)
    {
        Material? material = null;
        if (mask is not null)
        {
            material = image.Material?.Copy() ?? new Material("Masked");
            material.SetTexture("_MaskTex", mask);
        }
        image.Show(picture, material);
    }
}
