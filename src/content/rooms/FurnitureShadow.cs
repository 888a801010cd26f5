using SkiaSharp;

namespace Quorel.Content;

/// <summary>Paints the soft shadow of a piece of furniture on the floor or the wall, to be laid under its picture.</summary>
internal static class FurnitureShadow
{
    /// <summary>Shadows are soft: few pixels a unit will do.</summary>
    public const float Density = 50;

    private const float Softness = 0.07f, CloseSoftness = 0.035f;

    /// <summary>How far a point throws its shadow for its height; less than outside, for rooms are full of light.</summary>
    private static readonly Vector3 throwing = new(-0.26f, -1, -0.26f);

    private static readonly SKColor paint = new(58, 34, 44, 105), closePaint = new(58, 34, 44, 95);

    /// <param name="triangles">Corners in the room, three a triangle, counted from the picture's origin.</param>
    /// <param name="back">On what the shadow falls.</param>
    public static (ViewBox View, SKBitmap Picture) Paint(List<Vector3> triangles, CutOutBack back)
    {
        bool hangs = back is CutOutBack.LeftWall or CutOutBack.RightWall;
        var wall = Vector3.Normalize(new(back == CutOutBack.LeftWall ? -1 : 1, 0, 1));
        var far = triangles.ConvertAll(p => RoomView.See(hangs ? OnWall(p, 1) : p + throwing * p.Y));
        var close = triangles.ConvertAll(p => RoomView.See(hangs ? OnWall(p, 0) : p with { Y = 0 }));
        var view = ViewBox.None;
        foreach (var place in far) view = view.Join(place);
        foreach (var place in close) view = view.Join(place);
        view = view.Framed(Softness * 2.5f, Density);

        var size = view.Size * Density;
        var picture = new SKBitmap(new SKImageInfo(
            (int)MathF.Round(size.X), (int)MathF.Round(size.Y), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        Fill(far, paint, Softness);
        Fill(close, closePaint, CloseSoftness);
        return (view, picture);

        // What stands off the wall throws its shadow down and to the right.
        Vector3 OnWall(Vector3 place, float share)
        {
            float off = Vector3.Dot(place, wall) * share;
            return place - wall * Vector3.Dot(place, wall) + new Vector3(-0.35f, -0.6f, 0) * off;
        }

        void Fill(List<Vector3> places, SKColor colour, float softness)
        {
            using var outline = new SKPathBuilder();
            for (int i = 0; i < places.Count; i += 3)
            {
                SKPoint a = At(places[i]), b = At(places[i + 1]), c = At(places[i + 2]);
                // All the same way round, so that none takes away from another.
                if ((b.X - a.X) * (c.Y - a.Y) < (b.Y - a.Y) * (c.X - a.X)) (b, c) = (c, b);
                outline.AddPoly([a, b, c], true);
            }
            using var path = outline.Detach();
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness * Density);
            using var brush = new SKPaint { Color = colour, MaskFilter = blur };
            canvas.DrawPath(path, brush);
        }

        SKPoint At(Vector3 seen) => new((view.Max.X - seen.X) * Density, (view.Max.Y - seen.Y) * Density);
    }
}
