using static Quorel.StageHexParameter;

namespace Quorel.Tests.Game;

/// <summary>A board of seven rows of seven hexes without a gap; the hex in column x of row z has the number 7 z + x.</summary>
internal static class SmallBoard
{
    public const int Size = 7, Middle = 24;

    public static FieldHexManager Make()
    {
        var board = SceneObject.Create("HexManager").Add<FieldHexManager>();
        for (int id = 0; id < Size * Size; id++)
        {
            var hex = SceneObject.Create($"Hex{id}", board.Object).Add<FieldHexController>();
            hex.Initialize(new() { mHexParam = Describe(id % Size, id / Size) });
            board.mListHexController.Add(hex);
        }
        return board;
    }

    private static StageHexParameter Describe(int x, int z)
    {
        // Odd rows lie half a hex further right.
        int odd = z % 2;
        var hex = new StageHexParameter
        {
            mHexId = Number(x, z), mHexX = x, mHexZ = z, mCategory = HEX_CATEGORY.PLAIN,
            mNeighborHexForwardLeft = Number(x - 1 + odd, z + 1), mNeighborHexForwardRight = Number(x + odd, z + 1),
            mNeighborHexLeft = Number(x - 1, z), mNeighborHexRight = Number(x + 1, z),
            mNeighborHexBackLeft = Number(x - 1 + odd, z - 1), mNeighborHexBackRight = Number(x + odd, z - 1),
        };
        int[] around =
        [
            hex.mNeighborHexForwardLeft, hex.mNeighborHexForwardRight, hex.mNeighborHexRight,
            hex.mNeighborHexBackRight, hex.mNeighborHexBackLeft, hex.mNeighborHexLeft,
        ];
        hex.mListNeighbors = [.. around.Where(static n => n >= 0)];
        return hex;
    }

    private static int Number(int x, int z) => x is >= 0 and < Size && z is >= 0 and < Size ? z * Size + x : -1;
}
