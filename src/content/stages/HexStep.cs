namespace Quorel.Content;

/// <summary>
/// A step from a hex to one beside it. Columns count to the right and rows away from the viewer; odd rows lie half a hex
/// further right, so where a step leads depends on the row.
/// </summary>
/// <param name="Rows">Rows away from the viewer.</param>
/// <param name="Even">Columns to the right from an even row.</param>
/// <param name="Odd">Columns to the right from an odd row.</param>
internal readonly record struct HexStep(int Rows, int Even, int Odd)
{
    public static readonly HexStep
        BackLeft = new(-1, -1, 0), BackRight = new(-1, 0, 1), Left = new(0, -1, -1), Right = new(0, 1, 1),
        ForwardLeft = new(1, -1, 0), ForwardRight = new(1, 0, 1);

    public (int X, int Z) From(int x, int z) => (x + ((z & 1) == 0 ? Even : Odd), z + Rows);

    /// <summary>Steps between two places on an endless board.</summary>
    public static int Distance((int X, int Z) from, (int X, int Z) to)
    {
        int rows = Math.Abs(to.Z - from.Z);
        // Measured in half hexes, a step along a row is two wide, and one to another row is one.
        int halves = Math.Abs((to.X * 2 + (to.Z & 1)) - (from.X * 2 + (from.Z & 1)));
        return rows + Math.Max(0, halves - rows) / 2;
    }
}
