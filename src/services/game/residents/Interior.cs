namespace Quorel.Services;

/// <summary>
/// A room of a home. Each piece takes the free place nearest to the corner that a visitor looks into: against one of the two
/// walls there, or with a way around it.
/// </summary>
/// <param name="Furniture">In the order in which it is put up.</param>
/// <param name="Colour">Which of a piece's colours.</param>
internal sealed record Interior(int Wallpaper, int Floor, int Colour, params int[] Furniture)
{
    /// <summary>Rooms are numbered round this cell.</summary>
    private const int Middle = 50;

    /// <summary>The cells along a wall of the three sizes of room.</summary>
    private const int Small = 10, Medium = 14, Large = 18;

    private const int SmallHome = 1, LargeHome = 7, Covered = -2;

    /// <summary>With both of these it is the ground floor of the largest home, and else the smallest home's only room.</summary>
    public (Interior Upstairs, Interior Cellar)? Floors { get; init; }

    private PlayerFurnitureLayoutParameter Papers => new() { mWallPaperFurnitureId = Wallpaper, mFloorPaperFurnitureId = Floor };

    /// <summary>The home as games exchange it.</summary>
    public string Pack()
    {
        var text = new HomeText();
        (text.mVisitData.mMyHomeId, text.mVisitData.mFurnitureLayoutRoom1F) = (Floors is null ? SmallHome : LargeHome, Papers);
        (text.mListFurnitureLayoutRoom1FKey, text.mListFurnitureLayoutRoom1FValue) = Furnish(Floors is null ? Small : Large);
        if (Floors is var (upstairs, cellar))
        {
            (text.mVisitData.mFurnitureLayoutRoom2F, text.mVisitData.mFurnitureLayoutRoomB1) = (upstairs.Papers, cellar.Papers);
            (text.mListFurnitureLayoutRoom2FKey, text.mListFurnitureLayoutRoom2FValue) = upstairs.Furnish(Medium);
            (text.mListFurnitureLayoutRoomB1Key, text.mListFurnitureLayoutRoomB1Value) = cellar.Furnish(Small);
        }
        return Zipper.ZipString(RecordJson.Write(text));
    }

    private (List<int> Cells, List<PlayerFurnitureLayoutData> Pieces) Furnish(int size)
    {
        var cells = new SortedDictionary<int, PlayerFurnitureLayoutData>();
        foreach (int piece in Furniture) Place(cells, piece, size);
        return ([.. cells.Keys], [.. cells.Values]);
    }

    private void Place(SortedDictionary<int, PlayerFurnitureLayoutData> cells, int piece, int size)
    {
        int first = Middle - size / 2, last = first + size - 1;
        var (width, depth, hangs) = ServerMasterData.Furniture(piece);
        if (width == 0) return;
        // A piece covers cells with higher x and lower z than its own. The left wall is beyond the last x, the right one before the
        // first z; what hangs there has a z of 0.
        for (int distance = 0; distance <= 2 * size; distance++)
        {
            for (int left = 0; left + width <= size; left++)
            {
                int right = distance - left;
                int x = last + 1 - left - width, z = hangs ? 0 : first + right + depth - 1;
                if (right < 0 || z > last || (hangs && right > 0)) continue;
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
