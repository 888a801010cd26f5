/*
 * Converts room layouts between the player's record and the dictionaries of LayoutData that the
 * layout engine uses. Each floor has a getter that goes through GetRoom and a setter that goes
 * through Room, and both lean on the same pair of dictionary converters. Every call builds new
 * dictionaries, so what the engine changes in its own reaches the record only through a setter.
 * The town is kept as a single symbol id and needs no conversion.
 */
namespace Quorel;

/// <content>
/// The layouts of the town and of the home's three floors, in the form in which the layout engine takes and gives them.
/// </content>
public sealed partial class PlayerDataManager
{
    public void GetFurnitureLayoutTown(out int symbol_id) => symbol_id = mPlayerData.mTownSymbolId;

    public void SetFurnitureLayoutTown(int symbol_id) => mPlayerData.mTownSymbolId = symbol_id;

    /// <summary>
    /// The room is handed down by ref as far as the converter, so a dictionary created there for a
    /// missing layout stays in the record.
    /// </summary>
    public void GetFurnitureLayoutRoom1F(
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout,
        out Dictionary<int, LayoutData> dic_layout_chip) =>
        GetRoom(ref mPlayerData.mFurnitureLayoutRoom1F, out wall_paper_id, out wall_paper_color,
            out floor_paper_id, out floor_paper_color, out dic_layout, out dic_layout_chip);

    public void GetFurnitureLayoutRoom2F(
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout,
        out Dictionary<int, LayoutData> dic_layout_chip) =>
        GetRoom(ref mPlayerData.mFurnitureLayoutRoom2F, out wall_paper_id, out wall_paper_color,
            out floor_paper_id, out floor_paper_color, out dic_layout, out dic_layout_chip);

    public void GetFurnitureLayoutRoomB1(
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout,
        out Dictionary<int, LayoutData> dic_layout_chip) =>
        GetRoom(ref mPlayerData.mFurnitureLayoutRoomB1, out wall_paper_id, out wall_paper_color,
            out floor_paper_id, out floor_paper_color, out dic_layout, out dic_layout_chip);

    /// <summary>
    /// Replaces the whole room, so a caller who changes only the wallpaper must pass the other
    /// values back as the getter gave them. Room finishes its conversion before the assignment; if
    /// it throws, for instance on a null dictionary, the old room stays.
    /// </summary>
    public void SetFurnitureLayoutRoom1F(
        int wall_paper_id, int wall_paper_color, int floor_paper_id, int floor_paper_color,
        Dictionary<int, LayoutData> dic_layout,
        Dictionary<int, LayoutData> dic_layout_chip) =>
        mPlayerData.mFurnitureLayoutRoom1F =
            Room(wall_paper_id, wall_paper_color, floor_paper_id, floor_paper_color, dic_layout, dic_layout_chip);

    public void SetFurnitureLayoutRoom2F(
        int wall_paper_id, int wall_paper_color, int floor_paper_id, int floor_paper_color,
        Dictionary<int, LayoutData> dic_layout,
        Dictionary<int, LayoutData> dic_layout_chip) =>
        mPlayerData.mFurnitureLayoutRoom2F =
            Room(wall_paper_id, wall_paper_color, floor_paper_id, floor_paper_color, dic_layout, dic_layout_chip);

    public void SetFurnitureLayoutRoomB1(
        int wall_paper_id, int wall_paper_color, int floor_paper_id, int floor_paper_color,
        Dictionary<int, LayoutData> dic_layout,
        Dictionary<int, LayoutData> dic_layout_chip) =>
        mPlayerData.mFurnitureLayoutRoomB1 =
            Room(wall_paper_id, wall_paper_color, floor_paper_id, floor_paper_color, dic_layout, dic_layout_chip);

    /// <summary>From what the record holds to what the layout engine works on.</summary>
    public void PlayerFurnitureLayoutDataToPlacementLayoutData(
        ref Dictionary<int, PlayerFurnitureLayoutData>? dic_player_layout,
        out Dictionary<int, LayoutData> dic_placement_layout)
    {
        // A layout that is null counts as an empty room. The empty dictionary is also written back
        // through the ref, so even a getter can change the record here.
        dic_player_layout ??= [];
        // The values go by position: id, colour, rotation, pattern. The way back uses the same
        // order, and both must change together or furniture comes back with its values swapped.
        dic_placement_layout = dic_player_layout.ToDictionary(c => c.Key, c => new LayoutData(
            c.Value.FurnitureId, c.Value.FurnitureColor, c.Value.FurnitureRot, c.Value.FurniturePattern));
    }

    /// <summary>And back; empty cells aren't kept.</summary>
    public void PlacementLayoutDataToPlayerFurnitureLayoutData(
        Dictionary<int, LayoutData> dic_placement_layout,
        out Dictionary<int, PlayerFurnitureLayoutData> dic_player_layout)
    {
        // Starts from an empty dictionary, so a cell that was cleared since the last time leaves
        // nothing behind.
        dic_player_layout = [];
        foreach (var (cell, on) in dic_placement_layout)
        {
            // Three cells of which one is vacant are stored as two entries. Reading them back
            // gives two as well, so whoever uses the result must take a missing key for an empty
            // cell.
            if (on.layoutObjectId == LayoutData.FLOOR_VACANT) continue;
            dic_player_layout[cell] = new(on.layoutObjectId, on.layoutObjectColor, on.layoutObjectRot, on.layoutObjectPattern);
        }
    }

    /// <summary>
    /// Shared by the three floors. Paper ids and colours pass through unchanged; only the two
    /// dictionaries are converted.
    /// </summary>
    private void GetRoom(
        ref PlayerFurnitureLayoutParameter room,
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout,
        out Dictionary<int, LayoutData> dic_layout_chip)
    {
        wall_paper_id = room.mWallPaperFurnitureId;
        wall_paper_color = room.mWallPaperFurnitureColor;
        floor_paper_id = room.mFloorPaperFurnitureId;
        floor_paper_color = room.mFloorPaperFurnitureColor;
        // Furniture and chips are converted separately, so one may be missing in the record while
        // the other is filled.
        PlayerFurnitureLayoutDataToPlacementLayoutData(ref room.mLayout, out dic_layout);
        PlayerFurnitureLayoutDataToPlacementLayoutData(ref room.mLayoutChip, out dic_layout_chip);
    }

    /// <summary>
    /// The counterpart of GetRoom: it only builds the value and leaves storing it to the setter,
    /// which knows the floor.
    /// </summary>
    private PlayerFurnitureLayoutParameter Room(
        int wall_paper_id, int wall_paper_color, int floor_paper_id, int floor_paper_color,
        Dictionary<int, LayoutData> dic_layout,
        Dictionary<int, LayoutData> dic_layout_chip)
    {
        // Vacant cells are dropped from both dictionaries, and the caller's own stay untouched.
        PlacementLayoutDataToPlayerFurnitureLayoutData(dic_layout, out var layout);
        PlacementLayoutDataToPlayerFurnitureLayoutData(dic_layout_chip, out var chips);
        // The room holds the newly built dictionaries, never those of the caller, who may go on
        // editing them after the call.
        return new()
        {
            mWallPaperFurnitureId = wall_paper_id,
            mWallPaperFurnitureColor = wall_paper_color,
            mFloorPaperFurnitureId = floor_paper_id,
            mFloorPaperFurnitureColor = floor_paper_color,
            mLayout = layout,
            mLayoutChip = chips,
        };
    }
}
