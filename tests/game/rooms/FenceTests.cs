/*
 * Checks which of four shapes a fence shows for the neighbours it has. UpdateConnect goes over the
 * whole room and switches the shapes under each model; Shape runs it anew and reads the one left
 * active.
 */
using static Quorel.LayoutObjectPlacement;

namespace Quorel.Tests;

/// <summary>How fences join up.</summary>
public sealed class FenceTests : RoomTest
{
    private const int Fence = 1;

    [Fact]
    public void AFenceLeadsToItsNeighboursAsLongAsTheyStand()
    {
        Rows(new CLayoutObjectData.SLayoutObjectData
        {
            mLAYOUT_OBJ_ID = Fence, mObjectCategory = (int)CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.FENCE,
        });
        int corner = ToFloorId(5, 5), left = ToFloorId(6, 5), right = ToFloorId(5, 4);
        var room = ((int[])[corner, left, right]).ToDictionary(static cell => cell, static _ => On(Fence) with { layoutObject = Model() });
        var fences = new LayoutObjectConnect();
        fences.Initialize(new());

        // A fence reaches only towards x + 1, its left, and z - 1, its right. The two neighbours
        // therefore show single although they touch the corner.
        Assert.Equal(("connect_both", "connect_single", "connect_single"), (Shape(corner), Shape(left), Shape(right)));
        room.Remove(right, out var lifted);
        Assert.Equal("connect_left", Shape(corner));
        room.Remove(left);
        room[right] = lifted;
        Assert.Equal("connect_right", Shape(corner));

        string Shape(int cell)
        {
            fences.UpdateConnect(room, new(), true);
            // Single throws unless exactly one shape is active, so leftovers of an earlier state
            // fail too.
            return room[cell].layoutObject!.Children.Single(static shape => shape.IsActive).Name;
        }
    }

    private static SceneObject Model()
    {
        var fence = SceneObject.Create("fence");
        foreach (string shape in (string[])["single", "left", "right", "both"]) SceneObject.Create("connect_" + shape, fence);
        return fence;
    }
}
