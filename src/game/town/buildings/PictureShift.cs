namespace Quorel;

/// <summary>Some things of the town have two looks in one picture, side by side or one above the other.</summary>
internal static class PictureShift
{
    /// <summary>Shows the part of the pictures that begins at a place, in parts of their size from the bottom left.</summary>
    public static void ShiftPictures(this MeshRenderer renderer, Vector2 offset)
    {
        foreach (var material in renderer.Materials)
        {
            if (material is null) continue;
            material.SetOffset("_MainTex", offset);
            material.SetOffset("_AlphaMask", offset);
        }
    }
}
