namespace Quorel.Content;

/// <summary>
/// The cells of a square room, numbered round 50, 50. Cells with x 0 hang on the left wall, beyond the largest x; those with z 0
/// on the right wall, beyond the smallest z. The room's middle is the origin, and it is turned by half a right angle.
/// </summary>
/// <param name="Cells">Cells a side.</param>
/// <param name="Doorway">So many cells along the landing stay free.</param>
internal sealed record RoomGrid(int Cells, int Doorway)
{
    /// <summary>
    /// How far before its wall a wall's cell lies. The game moves what it hangs up outwards by a good quarter of its height and
    /// by its depth, so that it ends up on the wall.
    /// </summary>
    public const float WallDistance = 0.43f;

    public int First { get; } = 50 - Cells / 2;

    public int Last => First + Cells - 1;

    /// <summary>From the middle to a wall.</summary>
    public float Half => Cells * FurnitureRow.Cell / 2;

    public static RoomGrid Read(string file, SourceTree sources)
    {
        var element = SourcePlace.Parse(sources.Text(file), file);
        return int.TryParse((string?)element.Attribute("cells"), out int cells) && cells is >= 4 and <= 90
            ? new(cells, (int?)element.Attribute("doorway") ?? 0)
            : throw new FormatException("a grid has between 4 and 90 cells a side");
    }

    public bool IsDoorway(int x, int z) => z == Last && MathF.Abs(Along(x)) < Doorway * FurnitureRow.Cell / 2;

    public Vector3 PlaceOf(int x, int z)
    {
        float toLeftWall = x == 0 ? Half - WallDistance : Along(x), fromRightWall = z == 0 ? WallDistance - Half : Along(z);
        return new Vector3(toLeftWall + fromRightWall, 0, fromRightWall - toLeftWall) * 0.70710678f;
    }

    private float Along(int cell) => (cell - First - (Cells - 1) / 2f) * FurnitureRow.Cell;
}
