/*
 * Turns the furnishing of the player's home into a choice of gnomes to load. Each room's layout is
 * measured in cells per colour, furniture by its footprint and the two papers by a fixed weight,
 * and a colour counts only if it holds more than half. GetLayoutColorDeflection gathers the
 * distinct winners of up to three floors, and LoadTonttu takes such a list and asks for the gnomes
 * that match.
 */
using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CLayoutObjectColorCategoryData;

namespace Quorel;

/// <summary>Gnomes come in the colours in which the player has furnished his home.</summary>
public sealed partial class TownCharacterManager
{
    /// <summary>What a wall or a floor in paper counts against furniture, in cells.</summary>
    private const int PAPER_SIZE = 20;

    private static readonly (LAYOUT_OBJ_COLOR_CATEGORY Colour, LOCATE_PLACEMENT_TYPE Gnomes)[] gnomesByColour =
    [
        (LAYOUT_OBJ_COLOR_CATEGORY.WHITE, LOCATE_PLACEMENT_TYPE.TONTTU_WHITE),
        (LAYOUT_OBJ_COLOR_CATEGORY.BLACK, LOCATE_PLACEMENT_TYPE.TONTTU_BLACK),
        (LAYOUT_OBJ_COLOR_CATEGORY.GRAY, LOCATE_PLACEMENT_TYPE.TONTTU_GRAY),
        (LAYOUT_OBJ_COLOR_CATEGORY.RED, LOCATE_PLACEMENT_TYPE.TONTTU_RED),
        (LAYOUT_OBJ_COLOR_CATEGORY.BLUE, LOCATE_PLACEMENT_TYPE.TONTTU_BLUE),
        (LAYOUT_OBJ_COLOR_CATEGORY.GREEN, LOCATE_PLACEMENT_TYPE.TONTTU_GREEN),
        (LAYOUT_OBJ_COLOR_CATEGORY.ORANGE, LOCATE_PLACEMENT_TYPE.TONTTU_ORANGE),
        (LAYOUT_OBJ_COLOR_CATEGORY.YELLOW, LOCATE_PLACEMENT_TYPE.TONTTU_YELLOW),
        (LAYOUT_OBJ_COLOR_CATEGORY.BROWN, LOCATE_PLACEMENT_TYPE.TONTTU_BROWN),
    ];

    /// <summary>The colour of more than half of a room.</summary>
    /// <param name="min_floor_num">Cells that must be covered before anybody notices.</param>
    /// <param name="color_enum">MAX for none.</param>
    public static bool GetLayoutColorDeflectionSub(
        LayoutObjectPlacement.GetLayoutDelegate get_layout_func, int min_floor_num, out LAYOUT_OBJ_COLOR_CATEGORY color_enum)
    {
        get_layout_func(out int wall, out int wallColour, out int floor, out int floorColour, out var objects, out var chips);
        Span<int> area = stackalloc int[(int)LAYOUT_OBJ_COLOR_CATEGORY.MAX];
        int total = 0;
        foreach (var item in objects.Values.Concat(chips.Values))
        {
            // A negative id is skipped before the lookup and counts neither for a colour nor in
            // the total.
            if (item.layoutObjectId < 0) continue;
            GetLayoutColorDeflectionSub2(item.layoutObjectId, item.layoutObjectColor, out int colour, out int size);
            Add(area, colour, size);
            total += size;
        }
        color_enum = LAYOUT_OBJ_COLOR_CATEGORY.MAX;
        // Only furniture and chips count towards the minimum, since the papers are added
        // afterwards; a sparse room has no colour, however its walls look.
        if (total < min_floor_num) return false;

        foreach (var (paper, number) in (ReadOnlySpan<(int, int)>)[(wall, wallColour), (floor, floorColour)])
        {
            GetLayoutColorDeflectionSub2(paper, number, out int colour, out _);
            Add(area, colour, PAPER_SIZE);
        }
        int best = 0;
        for (int i = 1; i < area.Length; i++)
        {
            if (area[i] > area[best]) best = i;
        }
        // Both papers belong to the whole, so 100 cells of furniture make 140 and a colour needs
        // at least 71. If wall and floor share it, 31 cells of furniture are enough. Exactly half
        // fails, so a tie never wins.
        if (area[best] * 2 <= total + 2 * PAPER_SIZE) return false;
        color_enum = (LAYOUT_OBJ_COLOR_CATEGORY)best;
        return true;

        static void Add(Span<int> area, int colour, int size)
        {
            // A colour outside the range is dropped here, but its size stays in the caller's total
            // and makes a majority harder to reach.
            if (colour >= 0 && colour < area.Length) area[colour] += size;
        }
    }

    /// <summary>The colour of a piece of furniture in one of its paints, and how many cells it covers.</summary>
    public static void GetLayoutColorDeflectionSub2(int layout_obj_id, int color_num, out int color, out int size)
    {
        var row = CLayoutObjectData.GetData(layout_obj_id);
        color = UIManager.ColourOf(layout_obj_id, color_num);
        size = row.mSizeX * row.mSizeZ;
    }

    /// <summary>The colours of the home's rooms.</summary>
    private List<LAYOUT_OBJ_COLOR_CATEGORY> GetLayoutColorDeflection()
    {
        var home = CHomeData.GetData(MyhomeGenerate.ShownHomeId);
        var colours = new List<LAYOUT_OBJ_COLOR_CATEGORY>();
        Look(home.mResourceId1F, mPlayerData.GetFurnitureLayoutRoom1F);
        Look(home.mResourceId2F, mPlayerData.GetFurnitureLayoutRoom2F);
        Look(home.mResourceIdB1, mPlayerData.GetFurnitureLayoutRoomB1);
        return colours;

        void Look(int room, LayoutObjectPlacement.GetLayoutDelegate layout)
        {
            if (room < 0) return;
            // The minimum grows with the room's camera range: 50 cells for id 0, 100 for id 1.
            int least = CHomeRoomResourceData.GetData(room).mRoomCameraRangeId * 50 + 50;
            // Two rooms of one colour add it once, so the list's length is the number of different
            // colours.
            if (GetLayoutColorDeflectionSub(layout, least, out var colour) && !colours.Contains(colour)) colours.Add(colour);
        }
    }

    private void LoadTonttu(List<LAYOUT_OBJ_COLOR_CATEGORY> colours, List<PlayerTownBuildingParameter> houses)
    {
        foreach (var (colour, gnomes) in gnomesByColour)
        {
            if (colours.Contains(colour)) LoadTownCharacters(gnomes, houses);
        }
        // These come on top of the single colours, from three different ones on. With at most
        // three rooms, each must have a colour of its own.
        if (colours.Count > 2) LoadTownCharacters(LOCATE_PLACEMENT_TYPE.TONTTU_RAINBOW, houses);
    }
}
