using static Quorel.LayoutObjectPlacement;

namespace Quorel;

/// <summary>Decides whether an object may hang or stand at a cell, and gives it the form that fits there.</summary>
public sealed class LayoutObjectHanging
{
    /// <summary>Shares of an object's hanging height and depth by which it moves off the wall and along it.</summary>
    public const float ADJUST_VALUE_H = 0.18943572f, ADJUST_VALUE_D = 0.70711356f;

    private LayoutObjectUtility mLayoutObjectUtility = null!;

    private enum Side { Left, Right, Floor }

    public void Initialize(LayoutObjectUtility layout_obj_utility) => mLayoutObjectUtility = layout_obj_utility;

    /// <param name="layout_data">The object.</param>
    /// <param name="floor_pos">Where it shall go.</param>
    /// <param name="pre_floor_pos">Where it was a step before; (0, 0) for nowhere.</param>
    public bool WallCheck(LayoutData layout_data, FloorVector floor_pos, FloorVector pre_floor_pos)
    {
        int id = layout_data.layoutObjectId;
        if (!mLayoutObjectUtility.IsHanging(id)) return !IsWall(floor_pos);
        var side = SideOf(floor_pos);
        if (side == Side.Floor && !mLayoutObjectUtility.IsPlaceFloor(id)) return false;
        // The corner belongs to the left wall, but also stands for "nowhere".
        if (pre_floor_pos != default && side == SideOf(pre_floor_pos) && floor_pos != default) return true;
        if (layout_data.layoutObject is { } layout_obj) Hang(layout_obj, layout_data, side);
        return true;
    }

    private static Side SideOf(FloorVector floor_pos) =>
        floor_pos.x == 0 ? Side.Left : floor_pos.z == 0 ? Side.Right : Side.Floor;

    private void Hang(SceneObject layout_obj, LayoutData layout_data, Side side)
    {
        int id = layout_data.layoutObjectId;
        if (side == Side.Floor)
        {
            mLayoutObjectUtility.SetRotate(layout_obj, id, layout_data.layoutObjectRot);
            layout_obj.LocalPosition = Vector3.Zero;
            return;
        }
        mLayoutObjectUtility.SetHanging(layout_obj, id, side == Side.Left, side == Side.Right);
        var data = CLayoutObjectData.GetData(id);
        float away = data.mHangingOffsetH * ADJUST_VALUE_H + data.mHangingOffsetD * ADJUST_VALUE_D;
        layout_obj.SetPosition(side == Side.Left ? away : -away, data.mHangingOffsetH, -away);
    }
}
