using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quorel.Content;

/// <summary>
/// Takes a part of a room's picture as the game would show it, in lit colours and with smooth edges. Each surface belongs to a
/// layer; only those from a layer on are developed, so that the others hide and are left out.
/// </summary>
internal sealed class SceneryFilm
{
    /// <summary>Points along the side of a pixel.</summary>
    private const int Fineness = 3;

    private readonly ViewBox view;
    private readonly float step;
    private readonly int width, height;
    private readonly float[] depths;
    private readonly Vector4[] colours;
    private readonly byte[] layers;

    /// <param name="view">What the film shows: whole pixels.</param>
    /// <param name="density">Pixels a unit.</param>
    public SceneryFilm(ViewBox view, float density)
    {
        this.view = view;
        step = density * Fineness;
        width = (int)MathF.Round(view.Size.X * density) * Fineness;
        height = (int)MathF.Round(view.Size.Y * density) * Fineness;
        depths = new float[width * height];
        colours = new Vector4[depths.Length];
        layers = new byte[depths.Length];
        depths.AsSpan().Fill(float.NegativeInfinity);
    }

    /// <summary>A corner of a triangle: its place on the picture, its finished colour, and its place on a paper.</summary>
    public readonly record struct Point(Vector3 Place, Vector3 Colour, Vector2 UV = default);

    /// <param name="a">The triangle's corners.</param>
    /// <param name="b">See a.</param>
    /// <param name="c">See a.</param>
    /// <param name="layer">To which layer the surface belongs.</param>
    /// <param name="cover">Below 1 for glass, through which the rest is seen; it comes last.</param>
    /// <param name="paper">What is glued on the surface, again and again.</param>
    public void Expose(in Point a, in Point b, in Point c, byte layer, float cover = 1, SKBitmap? paper = null)
    {
        Vector3 pa = OnFilm(a.Place), ab = OnFilm(b.Place) - pa, ac = OnFilm(c.Place) - pa;
        float area = ab.X * ac.Y - ab.Y * ac.X;
        if (area == 0) return;
        var pixels = paper is null ? default : paper.GetPixelSpan();
        var min = pa + Vector3.Min(Vector3.Zero, Vector3.Min(ab, ac));
        var max = pa + Vector3.Max(Vector3.Zero, Vector3.Max(ab, ac));
        for (int y = Math.Max(0, (int)min.Y); y <= Math.Min(height - 1, (int)max.Y); y++)
        {
            for (int x = Math.Max(0, (int)min.X); x <= Math.Min(width - 1, (int)max.X); x++)
            {
                float dx = x + 0.5f - pa.X, dy = y + 0.5f - pa.Y;
                float v = (dx * ac.Y - dy * ac.X) / area, w = (ab.X * dy - ab.Y * dx) / area;
                if (v < 0 || w < 0 || v + w > 1) continue;
                float depth = pa.Z + ab.Z * v + ac.Z * w;
                int at = y * width + x;
                if (depth <= depths[at]) continue;
                var colour = new Vector4(a.Colour * (1 - v - w) + b.Colour * v + c.Colour * w, 1) * cover;
                if (paper is not null) colour *= Look(pixels, paper.Width, paper.Height, a.UV * (1 - v - w) + b.UV * v + c.UV * w);
                colours[at] = colour + colours[at] * (1 - cover);
                layers[at] = Math.Max(layer, cover < 1 ? layers[at] : layer);
                if (cover == 1) depths[at] = depth;
            }
        }
    }

    public SKBitmap Develop(byte fromLayer)
    {
        var picture = new SKBitmap(new SKImageInfo(width / Fineness, height / Fineness, SKColorType.Rgba8888, SKAlphaType.Premul));
        byte[] pixels = new byte[picture.Width * picture.Height * 4];
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int x = i / 4 % picture.Width * Fineness, y = i / 4 / picture.Width * Fineness;
            var sum = Vector4.Zero;
            for (int row = y; row < y + Fineness; row++)
            {
                for (int at = row * width + x; at < row * width + x + Fineness; at++)
                    if (layers[at] >= fromLayer) sum += colours[at];
            }
            sum = Vector4.Clamp(sum / (Fineness * Fineness), Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
            (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = ((byte)sum.X, (byte)sum.Y, (byte)sum.Z, (byte)sum.W);
        }
        Marshal.Copy(pixels, 0, picture.GetPixels(), pixels.Length);
        return picture;
    }

    private static Vector4 Look(ReadOnlySpan<byte> paper, int width, int height, Vector2 uv)
    {
        int x = (int)((uv.X - MathF.Floor(uv.X)) * (width - 1)), y = (int)((1 - uv.Y + MathF.Floor(uv.Y)) * (height - 1));
        var pixel = paper.Slice((y * width + x) * 4, 4);
        return new Vector4(pixel[0], pixel[1], pixel[2], 255) / 255;
    }

    /// <summary>Points of the film count from its upper left; the room's x runs to the left.</summary>
    private Vector3 OnFilm(Vector3 seen) => new((view.Max.X - seen.X) * step, (view.Max.Y - seen.Y) * step, seen.Z);
}
