namespace Quorel.Content;

/// <summary>A rectangle on the picture of <see cref="RoomView"/>.</summary>
internal readonly record struct ViewBox(Vector2 Min, Vector2 Max)
{
    public static readonly ViewBox None = new(new(float.MaxValue), new(float.MinValue));

    public Vector2 Size => Max - Min;

    public bool IsEmpty => Max.X <= Min.X || Max.Y <= Min.Y;

    public ViewBox Join(Vector3 seen) => new(Vector2.Min(Min, new(seen.X, seen.Y)), Vector2.Max(Max, new(seen.X, seen.Y)));

    /// <summary>Larger by a margin, and filled up to whole pixels.</summary>
    public ViewBox Framed(float margin, float density)
    {
        var min = Min - new Vector2(margin);
        var pixels = (Max + new Vector2(margin) - min) * density;
        return new(min, min + new Vector2(MathF.Ceiling(pixels.X), MathF.Ceiling(pixels.Y)) / density);
    }
}
