namespace Quorel;

/// <summary>What stands on a cell. Only an object's anchor says which; its other cells say that they're covered.</summary>
public struct LayoutData(int id, int color, int rot, int pattern)
{
    /// <summary>What a cell holds that is empty, and one that is covered by an object with its anchor elsewhere.</summary>
    public const int FLOOR_VACANT = -1, FLOOR_FILLED = -2;

    public int layoutObjectId = id;

    /// <summary>0 the first look, 1 to 3 the others.</summary>
    public int layoutObjectColor = color;

    public int layoutObjectRot = rot;

    /// <summary>What taps have made of it: the look that it shows, or whether it is switched on.</summary>
    public int layoutObjectPattern = pattern;

    /// <summary>The object itself while the room is shown.</summary>
    public SceneObject? layoutObject;

    public LayoutData(int id, SceneObject? layout_obj) : this(id, 0, 0, 0) => layoutObject = layout_obj;

    public LayoutData(LayoutData data, SceneObject? layout_obj)
        : this(data.layoutObjectId, data.layoutObjectColor, data.layoutObjectRot, data.layoutObjectPattern) =>
        layoutObject = layout_obj;

    /// <summary>Whether an object has its anchor here.</summary>
    public readonly bool IsAnchor => layoutObjectId is not (FLOOR_VACANT or FLOOR_FILLED);
}
