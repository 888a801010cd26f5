namespace Quorel.Engine;

/// <summary>
/// The corners of a graphic, four to a quad and each quad going round; later quads lie in front. Effects read and rewrite it.
/// </summary>
public sealed class GraphicMesh
{
    private GraphicVertex[] corners = new GraphicVertex[4];

    public int Count { get; private set; }

    public Span<GraphicVertex> Corners => corners.AsSpan(0, Count);

    public void Clear() => Count = 0;

    /// <summary>Keeps only so many corners from the back.</summary>
    public void Shorten(int count) => Count = Math.Min(count, Count);

    public void Add(in GraphicVertex corner)
    {
        if (Count == corners.Length) Array.Resize(ref corners, Count * 2);
        corners[Count++] = corner;
    }

    /// <summary>Adds an upright quad; the texture's rectangle is given by its top left and bottom right.</summary>
    public void AddQuad(Vector2 min, Vector2 max, Vector2 topLeftUV, Vector2 bottomRightUV, Colour colour)
    {
        Add(new(min, new(topLeftUV.X, bottomRightUV.Y), colour));
        Add(new(new(min.X, max.Y), topLeftUV, colour));
        Add(new(max, new(bottomRightUV.X, topLeftUV.Y), colour));
        Add(new(new(max.X, min.Y), bottomRightUV, colour));
    }

    /// <summary>Puts a copy of the frontmost corners behind everything, moved and in a colour of its own.</summary>
    /// <param name="count">How many corners at the end are copied.</param>
    /// <param name="keepAlpha">Multiply the colour's alpha by that of each corner.</param>
    public void AddCopyBehind(int count, Vector2 offset, Colour colour, bool keepAlpha)
    {
        Reserve(Count + count);
        Corners.CopyTo(corners.AsSpan(count));
        Count += count;
        Corners[^count..].CopyTo(Corners);
        foreach (ref var corner in Corners[..count])
        {
            corner.Position += offset;
            corner.Colour = keepAlpha ? colour.WithAlpha(colour.A * corner.Colour.A) : colour;
        }
    }

    /// <summary>Puts the corners from a place on behind all before them.</summary>
    public void MoveBehind(int from)
    {
        var all = Corners;
        all[..from].Reverse();
        all[from..].Reverse();
        all.Reverse();
    }

    /// <summary>Makes room for a number of corners in all.</summary>
    public void Reserve(int count)
    {
        if (count > corners.Length) Array.Resize(ref corners, Math.Max(count, corners.Length * 2));
    }
}
