/*
 * Offers the calls and delegate shapes of a layout engine with empty bodies, so callers can run
 * their usual sequence without anything being placed, heard or stored. LayoutData is the part that
 * holds values.
 */
namespace Quorel.Borrowed.Town;

/// <summary>The room layout engine, as far as the town's symbol and the player's record speak to it. It places nothing yet.</summary>
public sealed class LayoutObjectPlacement : Component
{
    public const int FLOOR_VACANT = -1;
    public const string PATH_PANEL_VALID = "Common/CustomPanel/panel_valid", PATH_PANEL_INVALID = "Common/CustomPanel/panel_invalid";

    public delegate void GetSymbolDelegate(out int symbol_id);

    public delegate void SetSymbolDelegate(int symbol_id);

    /// <summary>
    /// Hands out the same six values, in the same order, as SetLayoutDelegate takes; a change to
    /// one has to be made in the other.
    /// </summary>
    public delegate void GetLayoutDelegate(
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout, out Dictionary<int, LayoutData> dic_layout_chip);

    public delegate void SetLayoutDelegate(
        int wall_paper_id, int wall_paper_color, int floor_paper_id, int floor_paper_color,
        Dictionary<int, LayoutData> dic_layout, Dictionary<int, LayoutData> dic_layout_chip);

    /// <summary>
    /// Neither delegate is kept or called, so the player's record stays as it is.
    /// </summary>
    public void SetFuncAndLoadLayoutResource(GetSymbolDelegate get_symbol_func, SetSymbolDelegate set_symbol_func) { }

    public void Initialize() { }

    public void SetSymbolAnchor(SceneObject symbol_anchor) { }

    public void SetCameraController(AreaCameraController camera_controller) { }

    public void InstantiateLayoutAll(bool remove_unqualified, List<int>? list_color_obj_data) { }

    public void PlaceSymbol(int layout_obj_id) { }

    public void ChangeSEVolume(int instance_id, float volume) { }

    public void Execute() { }

    /// <summary>What stands on a cell.</summary>
    public struct LayoutData(int id, int color, int rot, int pattern)
    {
        /// <summary>
        /// The constructor fills these four, while layoutObject stays null until it is assigned. An
        /// entry read from a dictionary is a copy and must be written back to keep a change.
        /// </summary>
        public int layoutObjectId = id;
        public int layoutObjectColor = color;
        public int layoutObjectRot = rot;
        public int layoutObjectPattern = pattern;
        public SceneObject? layoutObject;
    }
}
