namespace Quorel;

/// <summary>
/// Reads the rooms that came with the game: those of the villagers. One room's file is current at a time; it has to be loaded
/// before its first layout is taken.
/// </summary>
public static class LayoutDataSerializeUtility
{
    /// <summary>Where a room's file keeps the layout.</summary>
    public const string Key = "LayoutParam";

    private static SerializeLayoutParameter mLayoutParam = new();

    /// <summary>What stands on a cell.</summary>
    [SavedRecord]
    public struct SerializeLayoutData(int id, int color, int rot, int pattern)
    {
        public int LayoutObjectId = id;
        public int LayoutObjectColor = color;
        public int LayoutObjectRot = rot;
        public int LayoutObjectPattern = pattern;
    }

    /// <summary>A room. Each cell's number stands at the same place as what it holds.</summary>
    [SavedRecord]
    public sealed class SerializeLayoutParameter
    {
        public int mWallPaperLayoutObjectId = -1;
        public int mWallPaperLayoutObjectColor;
        public int mFloorPaperLayoutObjectId = -1;
        public int mFloorPaperLayoutObjectColor;
        public List<int>? mListLayoutKeys;
        public List<SerializeLayoutData>? mListLayoutValues;
        public List<int>? mListLayoutChipKeys;
        public List<SerializeLayoutData>? mListLayoutChipValues;
    }

    /// <summary>Makes a file current and asks for it.</summary>
    public static void Load(string layout_data_path)
    {
        int end = layout_data_path.LastIndexOf('/') + 1;
        SaveData.Path = SaveData.BundleFolder + layout_data_path[..end];
        SaveData.FileName = layout_data_path[end..] + ".json";
        SaveData.Clear();
        SaveData.Load();
    }

    /// <summary>The current room, in maps of the caller's own. Without a file it is bare.</summary>
    public static void GetData(
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout, out Dictionary<int, LayoutData> dic_layout_chip)
    {
        mLayoutParam = SaveData.GetData<SerializeLayoutParameter>(Key) ?? new();
        LookData(out wall_paper_id, out wall_paper_color, out floor_paper_id, out floor_paper_color, out dic_layout, out dic_layout_chip);
    }

    /// <summary>The room that was last read or set.</summary>
    public static void LookData(
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout, out Dictionary<int, LayoutData> dic_layout_chip)
    {
        var room = mLayoutParam;
        (wall_paper_id, wall_paper_color) = (room.mWallPaperLayoutObjectId, room.mWallPaperLayoutObjectColor);
        (floor_paper_id, floor_paper_color) = (room.mFloorPaperLayoutObjectId, room.mFloorPaperLayoutObjectColor);
        (dic_layout, dic_layout_chip) = ([], []);
        // A list that has lost something would put everything behind it on a wrong cell.
        if (!IsWhole(room.mListLayoutKeys, room.mListLayoutValues) || !IsWhole(room.mListLayoutChipKeys, room.mListLayoutChipValues))
            return;
        Fill(dic_layout, room.mListLayoutKeys, room.mListLayoutValues);
        Fill(dic_layout_chip, room.mListLayoutChipKeys, room.mListLayoutChipValues);
    }

    /// <summary>Makes a room current without a file.</summary>
    public static void SetData(
        int wall_paper_id, int wall_paper_color, int floor_paper_id, int floor_paper_color,
        Dictionary<int, LayoutData>? dic_layout, Dictionary<int, LayoutData>? dic_layout_chip)
    {
        (mLayoutParam.mWallPaperLayoutObjectId, mLayoutParam.mWallPaperLayoutObjectColor) = (wall_paper_id, wall_paper_color);
        (mLayoutParam.mFloorPaperLayoutObjectId, mLayoutParam.mFloorPaperLayoutObjectColor) = (floor_paper_id, floor_paper_color);
        (mLayoutParam.mListLayoutKeys, mLayoutParam.mListLayoutValues) = ListsOf(dic_layout);
        (mLayoutParam.mListLayoutChipKeys, mLayoutParam.mListLayoutChipValues) = ListsOf(dic_layout_chip);
    }

    private static bool IsWhole(List<int>? keys, List<SerializeLayoutData>? values) => (keys?.Count ?? 0) == (values?.Count ?? 0);

    private static void Fill(Dictionary<int, LayoutData> map, List<int>? keys, List<SerializeLayoutData>? values)
    {
        for (int i = 0; i < keys?.Count; i++)
        {
            var on = values![i];
            map[keys[i]] = new(on.LayoutObjectId, on.LayoutObjectColor, on.LayoutObjectRot, on.LayoutObjectPattern);
        }
    }

    private static (List<int>, List<SerializeLayoutData>) ListsOf(Dictionary<int, LayoutData>? map)
    {
        var (keys, values) = (new List<int>(), new List<SerializeLayoutData>());
        foreach (var (floor_id, on) in map ?? [])
        {
            if (on.layoutObjectId == LayoutData.FLOOR_VACANT) continue;
            keys.Add(floor_id);
            values.Add(new(on.layoutObjectId, on.layoutObjectColor, on.layoutObjectRot, on.layoutObjectPattern));
        }
        return (keys, values);
    }
}
