namespace Quorel.Services;

/// <summary>
/// A home of one room. Each piece takes the free place nearest to the corner that a visitor looks into: against one of the two
/// walls there, or with a way around it.
/// </summary>
/// <param name="Furniture">In the order in which it is put up.</param>
/// <param name="Colour">Which of a piece's colours.</param>
internal sealed record Interior(int Wallpaper, int Floor, int Colour, params int[] Furniture)
{
    /// <summary>The cells along a wall of the smallest room: rooms are numbered round 50.</summary>
    private const int First = 45, Last = 54, Size = Last - First + 1;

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
        // A piece covers cells with higher x and lower z than its own. The left wall is beyond the last x, the right one before the
        // first z; what hangs there has a z of 0.
        for (int distance = 0; distance <= 2 * Size; distance++)
        {
            for (int left = 0; left + width <= Size; left++)
            {
                int right = distance - left;
                int x = Last + 1 - left - width, z = hangs ? 0 : First + right + depth - 1;
                if (right < 0 || z > Last || (hangs && right > 0)) continue;
                int around = left == 0 || right == 0 ? 0 : 1;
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
