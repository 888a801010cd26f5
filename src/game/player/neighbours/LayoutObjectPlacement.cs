/*
 * Lets the layout engine read and write the symbol and the room through delegates, without naming
 * who keeps them; Get and Set list the room's values in the same order, so one's results fit the
 * other.
 */
namespace Quorel.Borrowed;

/// <summary>What the room layout engine shares with the player's record.</summary>
public static class LayoutObjectPlacement
{
    public const int FLOOR_VACANT = -1;

    public delegate void GetSymbolDelegate(out int symbol_id);

    public delegate void SetSymbolDelegate(int symbol_id);

    public delegate void GetLayoutDelegate(
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout, out Dictionary<int, LayoutData> dic_layout_chip);

    public delegate void SetLayoutDelegate(
        int wall_paper_id, int wall_paper_color, int floor_paper_id, int floor_paper_color,
        Dictionary<int, LayoutData> dic_layout, Dictionary<int, LayoutData> dic_layout_chip);

    /// <summary>What stands on a cell.</summary>
    public struct LayoutData(int id, int color, int rot, int pattern)
    {
        /// <summary>
        /// Filled by the constructor with arguments; default(LayoutData) skips it and has id 0, not
        /// -1.
        /// </summary>
        public int layoutObjectId = id;
        public int layoutObjectColor = color;
        public int layoutObjectRot = rot;
        public int layoutObjectPattern = pattern;
        /// <summary>
        /// Not taken by the constructor, so it is null until somebody assigns it.
        /// </summary>
        public SceneObject? layoutObject;
    }
}
