using SkiaSharp;

namespace Quorel.Content;

/// <summary>Lays pictures side by side on one texture, in rows from the highest to the lowest.</summary>
internal static class AtlasPacker
{
    /// <summary>Pixels between pictures; each picture's edge is drawn on over half of them, so that none shines through.</summary>
    private const int Gap = 8;

    private const int LargestSide = 8192;

    /// <exception cref="FormatException">The pictures are too many for one texture.</exception>
    public static (SKBitmap Atlas, SKPointI[] Places) Pack(IReadOnlyList<SKBitmap> pictures)
    {
        var places = new SKPointI[pictures.Count];
        long area = pictures.Sum(static p => (long)(p.Width + Gap) * (p.Height + Gap));
        int width = Math.Max(pictures.Max(static p => p.Width) + Gap, (int)Math.Sqrt(area * 1.1));
        width = (width + 63) / 64 * 64;
        int x = 0, y = 0, row = 0;
        foreach (int i in Enumerable.Range(0, pictures.Count).OrderByDescending(i => pictures[i].Height))
        {
            if (x + pictures[i].Width + Gap > width) (x, y, row) = (0, y + row, 0);
            places[i] = new(x + Gap / 2, y + Gap / 2);
            x += pictures[i].Width + Gap;
            row = Math.Max(row, pictures[i].Height + Gap);
        }
        int height = (y + row + 3) / 4 * 4;
        if (width > LargestSide || height > LargestSide)
            throw new FormatException("the folder holds too much for one atlas; split it");

        var atlas = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        atlas.Erase(SKColors.Transparent);
        for (int i = 0; i < places.Length; i++) Copy(pictures[i], atlas, places[i]);
        return (atlas, places);
    }

    /// <summary>Copies a picture with its edge pixels drawn outwards.</summary>
    private static void Copy(SKBitmap from, SKBitmap to, SKPointI place)
    {
        Span<uint> pixels = PixelsOf(from), target = PixelsOf(to);
        for (int y = -Gap / 2; y < from.Height + Gap / 2; y++)
        {
            var row = pixels.Slice(Math.Clamp(y, 0, from.Height - 1) * from.Width, from.Width);
            var line = target.Slice((place.Y + y) * to.Width + place.X - Gap / 2, from.Width + Gap);
            line[..(Gap / 2)].Fill(row[0]);
            row.CopyTo(line[(Gap / 2)..]);
            line[^(Gap / 2)..].Fill(row[^1]);
        }
    }

    private static unsafe Span<uint> PixelsOf(SKBitmap bitmap) => new((void*)bitmap.GetPixels(), bitmap.Width * bitmap.Height);
}
