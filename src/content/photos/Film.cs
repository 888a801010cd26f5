using SkiaSharp;

namespace Quorel.Content;

/// <summary>
/// Keeps the nearest surface of every point, and makes a drawing of that: two tones with the light from the upper left, and ink
/// wherever one thing ends before another. It is exposed finer than the picture and shrunk at the end.
/// </summary>
internal sealed class Film
{
    /// <summary>Points along the side of a pixel.</summary>
    private const int Fineness = 3;

    /// <summary>Width of the ink inside, in UI units.</summary>
    private const float FinePen = 1.7f;

    /// <summary>How far a surface may turn away from the light before it lies in the shade.</summary>
    private const float Shadow = -0.12f;

    /// <summary>How far a triangle reaches over its sides, as a part of itself: rounding would leave holes between two.</summary>
    private const float Overlap = 1e-4f;

    private static readonly Vector3 toSun = Vector3.Normalize(new(-0.62f, 0.72f, 0.55f));
    private static readonly Vector3 toLamp = Vector3.Normalize(new(-0.42f, 0.4f, 0.82f));
    private static readonly Vector3 shade = new(0.87f, 0.77f, 0.71f);
    private static readonly uint ink = Paints.Ink.ToBytes();

    private readonly float[] depths;

    /// <summary>A byte for each of red, green and blue: a portrait has millions of points.</summary>
    private readonly uint[] colours;

    public Film(Vector2 size, float density)
    {
        PixelsPerUnit = density * Fineness;
        Width = (int)MathF.Round(size.X * density) * Fineness;
        Height = (int)MathF.Round(size.Y * density) * Fineness;
        depths = new float[Width * Height];
        colours = new uint[depths.Length];
        depths.AsSpan().Fill(float.NegativeInfinity);
    }

    /// <summary>A corner of a triangle: place in points, larger z nearer.</summary>
    public readonly record struct Point(Vector3 Place, Vector3 Normal, Vector3 Colour, float Glow);

    public int Width { get; }

    public int Height { get; }

    /// <summary>Width of the ink round the whole, in UI units; what has many gaps wants a finer one.</summary>
    public float Pen { get; init; } = 3.2f;

    /// <summary>Leaves only a crescent of shade: the sun's would cross a face like a beard.</summary>
    public bool IsLitFromFront { get; init; }

    /// <summary>Points of the film a UI unit.</summary>
    public float PixelsPerUnit { get; }

    public void Expose(in Point a, in Point b, in Point c)
    {
        Vector3 ab = b.Place - a.Place, ac = c.Place - a.Place;
        float area = ab.X * ac.Y - ab.Y * ac.X;
        if (area == 0) return;
        var toLight = IsLitFromFront ? toLamp : toSun;
        var min = Vector3.Min(a.Place, Vector3.Min(b.Place, c.Place));
        var max = Vector3.Max(a.Place, Vector3.Max(b.Place, c.Place));
        for (int y = Math.Max(0, (int)min.Y); y <= Math.Min(Height - 1, (int)max.Y); y++)
        {
            for (int x = Math.Max(0, (int)min.X); x <= Math.Min(Width - 1, (int)max.X); x++)
            {
                float dx = x + 0.5f - a.Place.X, dy = y + 0.5f - a.Place.Y;
                float v = (dx * ac.Y - dy * ac.X) / area, w = (ab.X * dy - ab.Y * dx) / area, u = 1 - v - w;
                if (u < -Overlap || v < -Overlap || w < -Overlap) continue;
                float depth = a.Place.Z * u + b.Place.Z * v + c.Place.Z * w;
                int at = y * Width + x;
                if (depth <= depths[at]) continue;
                depths[at] = depth;
                var colour = a.Colour * u + b.Colour * v + c.Colour * w;
                float light = Vector3.Dot(Vector3.Normalize(a.Normal * u + b.Normal * v + c.Normal * w), toLight) + a.Glow;
                colours[at] = Pack(light > Shadow ? colour : colour * shade);
            }
        }
    }

    /// <param name="gap">How far one surface lies behind another where a line parts them.</param>
    public SKBitmap Develop(float gap)
    {
        Draw(gap);
        int width = Width / Fineness, height = Height / Fineness;
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                var sum = Vector4.Zero;
                for (int i = 0; i < Fineness * Fineness; i++)
                {
                    int at = (y * Fineness + i / Fineness) * Width + x * Fineness + i % Fineness;
                    if (depths[at] > float.NegativeInfinity) sum += Unpack(colours[at]);
                }
                sum /= Fineness * Fineness;
                int pixel = (y * width + x) * 4;
                for (int i = 0; i < 4; i++) pixels[pixel + i] = (byte)(sum[i] + 0.5f);
            }
        }
        System.Runtime.InteropServices.Marshal.Copy(pixels, 0, picture.GetPixels(), pixels.Length);
        return picture;
    }

    /// <summary>Draws the lines inside first, then the rim.</summary>
    private void Draw(float gap)
    {
        var rim = new List<int>();
        var inside = new List<int>();
        for (int y = 1; y < Height; y++)
        {
            for (int x = 1; x < Width; x++)
            {
                int at = y * Width + x;
                foreach (int other in (ReadOnlySpan<int>)[at - 1, at - Width])
                {
                    float step = MathF.Abs(depths[at] - depths[other]);
                    if (float.IsInfinity(step)) rim.Add(at);
                    else if (step > gap) inside.Add(at);
                }
            }
        }
        foreach (int at in inside) PutPen(at, FinePen);
        foreach (int at in rim) PutPen(at, Pen);
    }

    /// <summary>Leaves a round spot of ink.</summary>
    private void PutPen(int at, float width)
    {
        int radius = (int)MathF.Round(width * PixelsPerUnit / 2), x = at % Width, y = at / Width;
        for (int dy = -Math.Min(radius, y); dy <= Math.Min(radius, Height - 1 - y); dy++)
        {
            int reach = (int)MathF.Sqrt(radius * radius - dy * dy);
            int from = Math.Max(0, x - reach), length = Math.Min(Width - 1, x + reach) - from + 1;
            int first = (y + dy) * Width + from;
            colours.AsSpan(first, length).Fill(ink);
            // What was empty holds ink now.
            foreach (ref float depth in depths.AsSpan(first, length)) depth = MathF.Max(depth, float.MinValue);
        }
    }

    private static uint Pack(Vector3 colour) => new Colour(colour.X, colour.Y, colour.Z).ToBytes();

    private static Vector4 Unpack(uint colour) => new(colour & 255, colour >> 8 & 255, colour >> 16 & 255, 255);
}
