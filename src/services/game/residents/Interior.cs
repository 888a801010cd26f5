namespace Quorel.Services;

/// <summary>
/// A home of one room. Each piece takes the free place nearest to the corner that a visitor looks into: against one of the two
/// walls there, or with a way around it.
/// </summary>
/// <param name="Furniture">In the order in which it is put up.</param>
/// <param name="Colour">Which of a piece's colours.</param>
internal sealed record Interior(int Wallpaper, int Floor, int Colour, params int[] Furniture)
{
    /// <summary>Cells along a wall, as many as the smallest room has.</summary>
    private const int Size = 10;

    private const int Home = 1, Covered = -2;

    /// <summary>The home as games exchange it.</summary>
    public string Pack()
    {
        var cells = new SortedDictionary<int, PlayerFurnitureLayoutData>();
        foreach (int piece in Furniture) Place(cells, piece);
        return Zipper.ZipString(RecordJson.Write(new HomeText
        {
            mVisitData = new()
            {
                mMyHomeId = Home,
                mFurnitureLayoutRoom1F = new() { mWallPaperFurnitureId = Wallpaper, mFloorPaperFurnitureId = Floor },
            },
            mListFurnitureLayoutRoom1FKey = [.. cells.Keys],
            mListFurnitureLayoutRoom1FValue = [.. cells.Values],
        }));
    }

    private void Place(SortedDictionary<int, PlayerFurnitureLayoutData> cells, int piece)
    {
        var (width, depth, hangs) = ServerMasterData.Furniture(piece);
        if (width == 0) return;
        // A piece's own cell is its leftmost and foremost; it covers others to the right and behind. Row 0 is the right wall.
        for (int distance = 1; distance <= 2 * Size; distance++)
        {
            for (int x = 1; x + width - 1 <= Size; x++)
            {
                int back = distance - x;
                int z = hangs ? 0 : back + depth;
                if (back < 0 || z > Size || (hangs && back > 0)) continue;
                int around = x == 1 || back == 0 ? 0 : 1;
                if (!IsFree(cells, x, z, width, depth, around)) continue;
                for (int i = 0; i < width * depth; i++) cells[Cell(x + i % width, z - i / width)] = new(Covered);
                cells[Cell(x, z)] = new(piece, Colour, 0, 0);
                return;
            }
        }
    }

    private static bool IsFree(
        SortedDictionary<int, PlayerFurnitureLayoutData> cells, int x, int z, int width, int depth, int around)
    {
        for (int i = -around; i < width + around; i++)
        {
            for (int j = -around; j < depth + around; j++)
            {
                if (cells.ContainsKey(Cell(x + i, z - j))) return false;
            }
        }
        return true;
    }

    private static int Cell(int x, int z) => x * 100 + z;
}
