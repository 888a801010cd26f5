namespace Quorel.Engine;

/// <summary>Where a graphic stands in its canvas's picture, and in which state it was written there.</summary>
internal sealed class CanvasPlace
{
    /// <summary>The composer that the rest belongs to.</summary>
    public CanvasComposer? Owner;

    /// <summary>The composer's last look through the tree that met the graphic.</summary>
    public int Collection;

    public CanvasScope? Scope;

    /// <summary>The graphic's look changed since it was written.</summary>
    public bool IsStale = true;

    public int PlacementVersion, ScopeVersion;

    /// <summary>Its stretch of the picture's vertices, and how much of it is in use.</summary>
    public int First, Capacity, Count;

    /// <summary>Left, bottom, right and top of what is drawn.</summary>
    public Vector4 Box;

    public BatchKey Key;

    public int Batch;
}

/// <summary>What graphics must have in common to be drawn by one call.</summary>
internal readonly record struct BatchKey(Texture? Texture, Material? Material, CanvasClip? Clip, CanvasMask? Mask)
{
    public bool IsSame(in BatchKey other) =>
        ReferenceEquals(Texture, other.Texture) && ReferenceEquals(Material, other.Material)
        && ReferenceEquals(Clip, other.Clip) && ReferenceEquals(Mask, other.Mask);
}
