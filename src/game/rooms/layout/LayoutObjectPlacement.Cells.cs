using System.Globalization;

namespace Quorel;

/// <content>
/// The cells of a room. A cell (x, z) has the number x * 100 + z and an object of its own, named "03_12". Those with x = 0 hang
/// on the left wall, those with z = 0 on the right one.
/// </content>
public sealed partial class LayoutObjectPlacement
{
    private const int Row = 100;

    private readonly Dictionary<int, SceneObject> mDictionaryFloor = [];
    private readonly Dictionary<int, SceneObject> mDictionaryFloorDisuse = [];
    private SceneObject? mFloorRoot;

    /// <summary>The number of a cell by its name; 0 for a name that is none.</summary>
    public static int ToFloorId(string floor_name)
    {
        var (x, z) = ToFloorXZ(floor_name);
        return x * Row + z;
    }

    /// <summary>-1 outside the grid.</summary>
    public static int ToFloorId(int floor_x, int floor_z) => floor_x < 0 || floor_z < 0 ? -1 : floor_x * Row + floor_z;

    public static int ToFloorId(FloorVector floor_pos) => ToFloorId(floor_pos.x, floor_pos.z);

    public static FloorVector ToFloorXZ(string floor_name)
    {
        int line = floor_name.IndexOf('_');
        return line >= 0 && line == floor_name.LastIndexOf('_')
            && int.TryParse(floor_name.AsSpan(0, line), CultureInfo.InvariantCulture, out int x)
            && int.TryParse(floor_name.AsSpan(line + 1), CultureInfo.InvariantCulture, out int z) ? new(x, z) : default;
    }

    public static FloorVector ToFloorXZ(int floor_id) => new(floor_id / Row, floor_id % Row);

    public static string ToFloorName(int floor_x, int floor_z) => $"{floor_x:00}_{floor_z:00}";

    public static string ToFloorName(int floor_id) => ToFloorName(floor_id / Row, floor_id % Row);

    public static int GetOffsetFloorId(int floor_id, int offset_x, int offset_z) => floor_id + offset_x * Row + offset_z;

    public static int GetFloorsDistance(int floor_id1, int floor_id2)
    {
        var way = ToFloorXZ(floor_id1) - ToFloorXZ(floor_id2);
        return Math.Abs(way.x) + Math.Abs(way.z);
    }

    public static bool IsWall(int floor_id) => IsWall(ToFloorXZ(floor_id));

    public static bool IsWall(FloorVector floor_pos) => floor_pos.x == 0 || floor_pos.z == 0;

    public static bool IsWall(SceneObject floor) => IsWall(ToFloorXZ(floor.Name));

    public static bool IsWallLeft(int floor_id) => floor_id / Row == 0;

    public static bool IsWallLeft(FloorVector floor_pos) => floor_pos.x == 0;

    /// <summary>Whether an object can be turned where it stands.</summary>
    public bool IsRotate(int layout_obj_id, int floor_id) =>
        layout_obj_id >= 0 && mLayoutObjectUtility.IsRotate(layout_obj_id) && !IsWall(floor_id);

    /// <summary>A cell for furniture.</summary>
    public SceneObject? GetFloor(int floor_id) => mDictionaryFloor.GetValueOrDefault(floor_id);

    public SceneObject? GetFloor(string floor_name) => GetFloor(ToFloorId(floor_name));

    public SceneObject? GetFloor(int floor_x, int floor_z) => GetFloor(ToFloorId(floor_x, floor_z));

    /// <summary>A cell that belongs to the room and stays free.</summary>
    public SceneObject? GetFloorDisuse(int floor_id) => mDictionaryFloorDisuse.GetValueOrDefault(floor_id);

    public SceneObject? GetFloorDisuse(string floor_name) => GetFloorDisuse(ToFloorId(floor_name));

    public SceneObject? GetFloorDisuse(int floor_x, int floor_z) => GetFloorDisuse(ToFloorId(floor_x, floor_z));

    public SceneObject? GetFloorAny(int floor_id) => GetFloor(floor_id) ?? GetFloorDisuse(floor_id);

    public SceneObject? GetFloorAny(string floor_name) => GetFloorAny(ToFloorId(floor_name));

    public SceneObject? GetFloorAny(int floor_x, int floor_z) => GetFloorAny(ToFloorId(floor_x, floor_z));

    public bool IsFloorAny(int floor_x, int floor_z) => GetFloorAny(floor_x, floor_z) is not null;

    /// <summary>
    /// Takes over the cells of a room. Without an argument it keeps them and lets a layout that was read since have an entry for
    /// each.
    /// </summary>
    public void SetFloor(SceneObject? floor_root = null)
    {
        if (floor_root is not null)
        {
            mFloorRoot = floor_root;
            mDictionaryFloor.Clear();
            mDictionaryFloorDisuse.Clear();
            foreach (var cell in floor_root.Children)
            {
                if (cell.Get<MeshRenderer>() is { } renderer) renderer.Enabled = false;
                switch (cell.Get<TownObjectData>()?.mObjectSpecies)
                {
                    case TownObjectData.OBJECT_SPECIES.FLOOR: mDictionaryFloor[ToFloorId(cell.Name)] = cell; break;
                    case TownObjectData.OBJECT_SPECIES.FLOOR_DISUSE: mDictionaryFloorDisuse[ToFloorId(cell.Name)] = cell; break;
                }
            }
        }
        if (!mFloorRoot.Exists())
        {
            SystemLog.OutputLogError("LayoutObjectPlacement:FloorRoot is null");
            return;
        }
        mFloorRoot.IsActive = false;
        foreach (int floor_id in mDictionaryFloor.Keys)
        {
            mDictionaryFloorLayout.TryAdd(floor_id, Vacant);
            mDictionaryFloorLayoutChip.TryAdd(floor_id, Vacant);
        }
        mListSelectingData.Clear();
    }
}
