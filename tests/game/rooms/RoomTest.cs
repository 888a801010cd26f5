using static Quorel.LayoutObjectPlacement;

namespace Quorel.Tests;

/// <summary>A test with an empty room: a layout engine that has cells, and furniture by size.</summary>
public abstract class RoomTest : PlayerTest
{
    protected RoomTest() => Engine = SceneObject.Create("LayoutObjectPlacement").Add<LayoutObjectPlacement>();

    protected LayoutObjectPlacement Engine { get; }

    protected static LayoutData On(int id, int rot = 0) => new(id, 0, rot, 0);

    /// <summary>Gives the room the cells from 0, 0 on; those with an x or z of 0 are its walls.</summary>
    protected void Floor(int width, int depth)
    {
        var root = SceneObject.Create("Floor");
        for (int x = 0; x < width; x++)
        {
            for (int z = 0; z < depth; z++)
            {
                var cell = SceneObject.Create(ToFloorName(x, z), root);
                cell.LocalPosition = new(x + z, 0, z - x);
                cell.Add<TownObjectData>();
            }
        }
        Engine.SetFloor(root);
    }

    protected void Piece(int id, int sizeX, int sizeZ, int gimmick = 0) =>
        Rows(new CLayoutObjectData.SLayoutObjectData
        {
            mLAYOUT_OBJ_ID = id, mSizeX = sizeX, mSizeZ = sizeZ, mGimmickId = gimmick,
            mResourceId = -1
        });
}
