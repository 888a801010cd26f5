/*
 * Builds small rail networks on a bare floor and checks the routes that TrainManger finds through
 * them. The constructor hands over the dictionaries of things and rails once; the tests lay rails
 * and furniture into them afterwards, so the manager has to work on these same dictionaries.
 * CreateRoute tells whether there is a route, and GetRoute gives its cells.
 */
using static Quorel.LayoutObjectPlacement;

namespace Quorel.Tests;

public class TrainTests : RoomTest
{
    private const int Train = 1, Straight = 2, Corner = 3, Cobbles = 4, Chair = 5;

    private readonly Dictionary<int, LayoutData> things = [], rails = [];
    private readonly TrainManger routes = SceneObject.Create("Trains").Add<TrainManger>();

    public TrainTests()
    {
        Piece(Train, 2, 2, gimmick: 7);
        // The train's gimmick 7 leads to this row, which names its straight piece, its bend and
        // the thing that does not block it.
        Rows(new CLayoutObjectGimmickData.SLayoutObjectGimmickData
        {
            mLAYOUT_OBJ_GIMMICK_ID = 7, mLayoutObjectId = Straight, mLayoutObjectId2 = Corner, mLayoutObjectIgnore = Cobbles,
        });
        for (int x = 1; x < 12; x++)
        {
            for (int z = 1; z < 12; z++) things[ToFloorId(x, z)] = rails[ToFloorId(x, z)] = On(LayoutData.FLOOR_VACANT);
        }
        routes.SetDicFloorLayoutAndClearRoute(things, rails);
    }

    [Theory]
    [InlineData(606, 0, 0, "806 706 606 506 406")]
    [InlineData(706, 0, 0, "806 706 606 506 406")]
    [InlineData(606, Chair, 906, "606 506 406")]
    [InlineData(606, Cobbles, 806, "806 706 606 506 406")]
    public void LinesEndWhereSomethingStandsInTheWay(int train, int thing, int where, string route)
    {
        // Three pieces, two cells long each, join into one line. A chair on 906 stands on the
        // piece laid at 806, so 806 and 706 both drop out; cobbles there change nothing.
        Lay(Straight, 406, 0);
        Lay(Straight, 606, 0);
        Lay(Straight, 806, 0);
        if (thing != 0) things[where] = On(thing);
        Assert.True(routes.CreateRoute(train, Train));
        Assert.Equal(route, string.Join(' ', routes.GetRoute(train)!));
    }

    [Fact]
    public void FourBendsMakeALoopThatTrainsShare()
    {
        Lay(Corner, 406, 0);
        Lay(Corner, 206, 3);
        Lay(Corner, 204, 2);
        Lay(Corner, 404, 1);
        Assert.True(routes.CreateRoute(406, Train));
        Assert.Equal("404 304 204 205 206 306 406 405 404", string.Join(' ', routes.GetRoute(406)!));
        // The loop ends on the cell it began with, and asking from another cell of it gives the
        // very same list.
        Assert.Same(routes.GetRoute(406), routes.GetRoute(205));
    }

    [Fact]
    public void NoRailsNoRoute() => Assert.False(routes.CreateRoute(406, Train));

    /// <summary>
    /// Directions count from 0 to 7 and wrap round: between 6 and 0 lies 7, not 3.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 1)]
    [InlineData(4, 6, 5)]
    [InlineData(6, 0, 7)]
    public void BendsShowTheTurnBetweenTwo(int from, int to, int between) =>
        Assert.Equal(between, TrainController.GetRotateNumCorner(from, to));

    private void Lay(int piece, int cell, int rot)
    {
        var area = new Footprint(ToFloorXZ(cell), 2, 2);
        // The first cell carries the piece and its turn, the other three are marked as filled.
        for (int i = 0; i < 4; i++) rails[ToFloorId(area[i])] = i == 0 ? On(piece, rot) : On(LayoutData.FLOOR_FILLED);
    }
}
