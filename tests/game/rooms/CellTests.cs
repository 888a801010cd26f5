/*
 * Pins down the arithmetic of the room's cells: their numbers and names, the cells a piece covers,
 * and where a carried piece may go. A cell's number is x * 100 + z, so 312 is x 3, z 12, and -1
 * stands for no cell. Cells with an x or z of 0 are walls.
 */
using static Quorel.LayoutObjectPlacement;

namespace Quorel.Tests;

public class CellTests : RoomTest
{
    [Theory]
    [InlineData("03_12", 312)]
    [InlineData("3_12", 312)]
    [InlineData("0312", 0)]
    [InlineData("1_2_3", 0)]
    public void CellsAreCalledByTheirPlace(string name, int cell) => Assert.Equal(cell, ToFloorId(name));

    [Fact]
    public void NumbersAndNamesLeadBack()
    {
        Assert.Equal(new FloorVector(3, 12), ToFloorXZ(312));
        Assert.Equal("00_05", ToFloorName(5));
        Assert.Equal(-1, ToFloorId(-1, 5));
        // The steps along both axes are added: from 3, 12 to 10, 5 is 7 + 7.
        Assert.Equal(14, GetFloorsDistance(312, 1005));
        Assert.Equal(509, GetOffsetFloorId(312, 2, -3));
    }

    [Theory]
    [InlineData(4, 6, 0, "406 405 404 506 505 504")]
    [InlineData(4, 6, 1, "406 405 506 505 606 605")]
    [InlineData(0, 6, 0, "6 5 106 105 206 205")]
    [InlineData(12, 0, 1, "1200 -1 -1 1300 -1 -1")]
    public void ObjectsCoverCellsByTurnAndWall(int x, int z, int rot, string cells)
    {
        Piece(1, 2, 3);
        // Cells run from the anchor up in x and down in z. On a wall the wall decides the turn,
        // not rot. Cells beyond the edge stay in the list as -1, so the count remains 6.
        var area = Footprint.Of(1, rot, new(x, z));
        Assert.Equal(cells, string.Join(' ', Enumerable.Range(0, area.Count).Select(i => ToFloorId(area[i]))));
    }

    [Theory]
    [InlineData(3, 2, 5, 3, false, 4, 3)]
    [InlineData(3, 2, 4, 3, true, 4, 3)]
    [InlineData(2, 3, 3, 1, false, 3, 2)]
    [InlineData(3, 3, 6, 1, false, 4, 3)]
    [InlineData(1, 1, 9, 9, false, 9, 9)]
    public void WhatIsCarriedStaysInTheRoom(int width, int depth, int x, int z, bool fits, int fitX, int fitZ)
    {
        Piece(1, width, depth);
        Floor(7, 7);
        // Three cells from x 5 would reach 7, but the last is 6, so the anchor moves back to 4.
        Assert.Equal(fits, Engine.CheckSize(On(1), new(x, z), out var anchor));
        Assert.Equal(new FloorVector(fitX, fitZ), anchor);
    }

    [Theory]
    [InlineData(7, 1, 70)]
    [InlineData(500, 2, 950)]
    [InlineData(503, 2, 960)]
    [InlineData(1003, 1, 920)]
    public void WhatIsNearerIsDrawnLater(int cell, int size, int order) =>
        Assert.Equal(order, LayoutObjectUtility.GetRenderingOrderInFloorId(cell, size, 1));
}
