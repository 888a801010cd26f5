/*
 * Lets a train run along three pieces of rail and compares its place after fixed numbers of
 * frames. The controller moves the holder above the train, not the train itself, so the holder's
 * position is what counts.
 */
using static Quorel.LayoutObjectPlacement;

namespace Quorel.Tests;

public class RunningTrainTests : RoomTest
{
    private const int Train = 1, Rail = 2;

    [Fact]
    public void ATrainRunsToTheEndAndBackAndStopsWhereItStood()
    {
        Piece(Train, 2, 2, gimmick: 7);
        Rows(new CLayoutObjectGimmickData.SLayoutObjectGimmickData
        {
            mLAYOUT_OBJ_GIMMICK_ID = 7, mLayoutObjectId = Rail,
            mLayoutObjectIgnore = -1
        });
        Floor(12, 12);
        Dictionary<int, LayoutData> things = [], rails = [];
        for (int x = 1; x < 12; x++)
        {
            for (int z = 1; z < 12; z++) things[ToFloorId(x, z)] = rails[ToFloorId(x, z)] = On(LayoutData.FLOOR_VACANT);
        }
        // Only the rails' own layout gets them; in the other one these cells stay vacant.
        foreach (int cell in (int[])[406, 606, 806]) rails[cell] = On(Rail);
        SceneObject.Create("Trains").Add<TrainManger>().SetDicFloorLayoutAndClearRoute(things, rails);
        var holder = SceneObject.Create("LayoutObject");
        var train = SceneObject.Create("train", holder);
        train.Add<TownObjectData>().mFloorId = 606;
        var controller = train.Add<TrainController>();
        controller.Initialize(Train, Engine.GetFloor, new());

        Assert.True(controller.Depart());
        // The numbers fit one frame to start and then 20 frames a cell: 10 frames make half a
        // cell.
        Frames(11);
        Assert.Equal(Halfway(606, 506), holder.LocalPosition, Near);
        Assert.False(controller.Depart());
        Frames(40);
        // After 51 frames it has gone 2.5 cells: two to the end at 406 and half a cell back.
        Assert.Equal(Halfway(406, 506), holder.LocalPosition, Near);
        Frames(80);
        // After 131 frames it has gone 6.5 cells: 2 to 406, 4 to 806 and half a cell back.
        Assert.Equal(Halfway(806, 706), holder.LocalPosition, Near);
        controller.Stop();
        Assert.Equal(Halfway(606, 606), holder.LocalPosition, Near);
    }

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.001f;

    private Vector3 Halfway(int from, int to) =>
        (Engine.GetFloor(from)!.Position + Engine.GetFloor(to)!.Position) / 2 + LayoutObjectUtility.PLACE_FLOOR_OFFSET;
}
