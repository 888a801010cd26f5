using static Quorel.LayoutObjectPlacement;

namespace Quorel;

/// <summary>
/// The cells that an object covers. Its anchor is the one with the smallest x and the largest z; the others follow towards
/// larger x and, in each column, towards smaller z.
/// </summary>
public readonly record struct Footprint(FloorVector Anchor, int Width, int Depth)
{
    public int Count => Math.Max(Width, 0) * Math.Max(Depth, 0);

    /// <summary>A cell by number, the anchor first.</summary>
    public FloorVector this[int number] => new(Anchor.x + number / Depth, Anchor.z - number % Depth);

    /// <summary>What an object covers at a place. On the left wall it lies along z, on the right one along x.</summary>
    public static Footprint Of(int layout_obj_id, int rot, FloorVector anchor) => anchor switch
    {
        { x: 0 } => OnFloor(layout_obj_id, 1, anchor),
        { z: 0 } => OnFloor(layout_obj_id, 0, anchor),
        _ => OnFloor(layout_obj_id, rot, anchor),
    };

    /// <summary>The same by the object's rotation alone: every second step exchanges width and depth.</summary>
    public static Footprint OnFloor(int layout_obj_id, int rot, FloorVector anchor)
    {
        var data = CLayoutObjectData.GetData(layout_obj_id);
        return rot % 2 == 0 ? new(anchor, data.mSizeX, data.mSizeZ) : new(anchor, data.mSizeZ, data.mSizeX);
    }

    public bool Meets(Footprint other) =>
        Anchor.x < other.Anchor.x + other.Width && other.Anchor.x < Anchor.x + Width
        && Anchor.z > other.Anchor.z - other.Depth && other.Anchor.z > Anchor.z - Depth;
}
