namespace Quorel;

/// <summary>Pictures of characters and spirits, whose transparency may lie in a texture of its own.</summary>
public static class MaskedPicture
{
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
