namespace Quorel;

/// <content>What the engine exchanges with rooms, with the player's record and with its companions.</content>
public sealed partial class LayoutObjectPlacement
{
    /// <summary>Supplies a room's papers and what stands on its cells; both maps are the caller's own.</summary>
    public delegate void GetLayoutDelegate(
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout, out Dictionary<int, LayoutData> dic_layout_chip);

    /// <summary>Stores the same.</summary>
    public delegate void SetLayoutDelegate(
        int wall_paper_id, int wall_paper_color, int floor_paper_id, int floor_paper_color,
        Dictionary<int, LayoutData> dic_layout, Dictionary<int, LayoutData> dic_layout_chip);

    public delegate void GetSymbolDelegate(out int symbol_id);

    public delegate void SetSymbolDelegate(int symbol_id);

    /// <summary>Lets the player choose among the furniture that isn't in use.</summary>
    public delegate void OpenCustomWindowDelegate();

    /// <summary>Reads the room's layout anew and builds it again.</summary>
    public delegate void SetupLayoutDelegate();

    public enum LAYOUT_OBJ_PLACEMENT_STATE
    {
        /// <summary>The room is shown and lived in.</summary>
        INACTIVE = 0,

        /// <summary>A window or dialog has the player.</summary>
        WAITING_UI = 1,

        /// <summary>A new layout is being loaded.</summary>
        WAITING_LOAD = 2,

        /// <summary>What the player has chosen is being loaded.</summary>
        WAITING_LOAD_PLACE = 3,

        /// <summary>The room can be changed; nothing is lifted.</summary>
        NON_SELECTING = 4,

        /// <summary>The finger carries something.</summary>
        MOVING = 5,

        /// <summary>Something is lifted and waits to be carried, turned or put down.</summary>
        FLOATING = 6,
    }

    /// <summary>The place of a cell. Rows and columns begin with 1; 0 is the wall.</summary>
    public readonly record struct FloorVector(int x, int z)
    {
        public static bool IsSameValue(FloorVector a, FloorVector b) => a == b;

        public static FloorVector operator +(FloorVector a, FloorVector b) => new(a.x + b.x, a.z + b.z);

        public static FloorVector operator -(FloorVector a, FloorVector b) => new(a.x - b.x, a.z - b.z);

        public static FloorVector operator *(FloorVector a, int n) => new(a.x * n, a.z * n);
    }

    /// <summary>A piece that may be shown in a room, in one colour; below 0 in any.</summary>
    public readonly record struct ColorObjData(int layoutObjectId, int layoutObjectColorCategory);

    /// <summary>An object that the player has lifted.</summary>
    public struct SelectingData()
    {
        public LayoutData layoutData = new(LayoutData.FLOOR_VACANT, null);

        /// <summary>The cell from which it was lifted, and the one over which it is.</summary>
        public SceneObject? floor, floorDest;

        public int rotOrigin;
        public bool isChip;

        /// <summary>How far its anchor is from that of the object by which a group is carried.</summary>
        public FloorVector offset;
    }
}
