using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>A texture that letters are painted into as they are needed, on shelves of like height.</summary>
internal sealed class GlyphAtlas : Texture
{
    /// <summary>Free pixels beside each letter, so that none bleeds into its neighbour.</summary>
    private const int Gap = 1;

    private readonly List<Shelf> shelves = [];
    private int usedHeight;

    public GlyphAtlas(int size) : base("letters", size, size, GC.AllocateArray<byte>(size * size, pinned: true)) => IsWhite = true;

    /// <summary>Finds room for a letter; false when the atlas is full.</summary>
    public bool TryReserve(int width, int height, out (int X, int Y) place)
    {
        int w = width + Gap, h = height + Gap;
        foreach (ref var shelf in CollectionsMarshal.AsSpan(shelves))
        {
            // Low letters on high shelves would waste much.
            if (h > shelf.Height || h * 4 < shelf.Height * 3 || shelf.Used + w > Width) continue;
            place = (shelf.Used, shelf.Top);
            shelf.Used += w;
            return true;
        }
        place = (0, usedHeight);
        int shelfHeight = Math.Min((h + 3) & ~3, Height - usedHeight);
        if (w > Width || h > shelfHeight) return false;
        shelves.Add(new Shelf { Top = usedHeight, Height = shelfHeight, Used = w });
        usedHeight += shelfHeight;
        return true;
    }

    public void Clear()
    {
        shelves.Clear();
        usedHeight = 0;
        Changed();
    }

    private struct Shelf
    {
        public int Top, Height, Used;
    }
}
