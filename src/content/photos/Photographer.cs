using SkiaSharp;

namespace Quorel.Content;

/// <summary>Looks at a model from the front, without perspective, and draws what it sees on <see cref="Film"/>.</summary>
internal sealed class Photographer
{
    /// <summary>How much of the picture stays free round what fills it.</summary>
    private const float Margin = 0.06f;

    /// <summary>UI units for one unit of the model where the scale is fixed.</summary>
    private const float FigureScale = 360;

    /// <summary>UI units that stay free round a standing figure.</summary>
    private const float Rim = 6;

    private readonly Model model;
    private readonly Vector3[] places, normals;
    private readonly bool[] isHidden;
    private Vector2 centre;
    private float scale;

    /// <param name="model">What is seen.</param>
    /// <param name="turn">Degrees by which it turns to the right.</param>
    /// <param name="without">Names of nodes that stay out of the picture.</param>
    public Photographer(Model model, float turn, ReadOnlySpan<string> without)
    {
        this.model = model;
        var corners = model.Shapes.Corners;
        places = new Vector3[corners.Length];
        normals = new Vector3[corners.Length];
        // Models look along z; seen from there, x points to the left.
        var view = Matrix4x4.CreateRotationY(float.DegreesToRadians(-turn)) * Matrix4x4.CreateScale(-1, 1, 1);
        for (int i = 0; i < places.Length; i++)
        {
            places[i] = Vector3.Transform(corners[i].Position, view);
            normals[i] = Vector3.TransformNormal(corners[i].Normal, view);
        }
        isHidden = [.. model.Nodes.Select(IsHidden)];
        foreach (string name in without) Hide(node => IsWithin(node, name));
    }

    /// <summary>Fills the picture with the whole model, or with a node and all below it, and shows nothing else.</summary>
    public void Frame(string? node, Vector2 size)
    {
        if (node is not null) Hide(other => !IsWithin(other, node));
        var seen = Box(static _ => true);
        var room = size * (1 - Margin * 2) / (seen.Max - seen.Min);
        scale = MathF.Min(room.X, room.Y);
        centre = (seen.Min + seen.Max) / 2;
    }

    /// <summary>Stands a whole figure on the lower edge, at the scale of all others unless it is too large for that.</summary>
    public void FrameStanding(Vector2 size)
    {
        var (min, max) = Box(static _ => true);
        var room = size - new Vector2(Rim * 2);
        scale = MathF.Min(FigureScale, MathF.Min(room.X / (max.X - min.X), room.Y / (max.Y - min.Y)));
        var half = room / 2 / scale;
        // The body keeps to the middle as long as what it holds has room.
        centre = new(MathF.Min(MathF.Max(0, max.X - half.X), min.X + half.X), min.Y + half.Y);
    }

    public SKBitmap Take(Vector2 size, float density)
    {
        var film = new Film(size, density) { IsLitFromFront = model.IsAlive };
        var corners = model.Shapes.Corners;
        float step = scale * film.PixelsPerUnit;
        foreach (var triangles in model.Shapes.Triangles.Values)
        {
            for (int i = 0; i < triangles.Count; i += 3)
            {
                if (isHidden[corners[triangles[i]].Carrier]) continue;
                film.Expose(At(triangles[i]), At(triangles[i + 1]), At(triangles[i + 2]));
            }
        }
        return film.Develop(0.04f * step);

        Film.Point At(int index)
        {
            ref var corner = ref model.Shapes.Corners[index];
            var place = places[index];
            var onFilm = new Vector3(
                (place.X - centre.X) * step + film.Width / 2f, film.Height / 2f - (place.Y - centre.Y) * step, place.Z * step);
            return new(onFilm, normals[index], corner.Colour, corner.Glow);
        }
    }

    private static bool IsHidden(ModelNode node) => !node.IsActive || (node.Parent is { } parent && IsHidden(parent));

    private static bool IsWithin(ModelNode? node, string name) => node is not null && (node.Name == name || IsWithin(node.Parent, name));

    private void Hide(Func<ModelNode, bool> which)
    {
        for (int i = 0; i < isHidden.Length; i++) isHidden[i] |= which(model.Nodes[i]);
    }

    private (Vector2 Min, Vector2 Max) Box(Func<int, bool> counts)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var corners = model.Shapes.Corners;
        for (int i = 0; i < corners.Length; i++)
        {
            if (isHidden[corners[i].Carrier] || !counts(corners[i].Carrier)) continue;
            var place = new Vector2(places[i].X, places[i].Y);
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }
        return max.X < min.X ? (-Vector2.One, Vector2.One) : (min, max);
    }
}
