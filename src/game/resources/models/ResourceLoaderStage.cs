/*
 * Finds a board's layout file by id, asks for it, and later reads it as JSON into a StageMapData.
 * LoadFieldStageData comes first, and GetFieldStageData gives the real layout only once the file
 * is there.
 */
using System.Text.Json;

namespace Quorel;

/// <summary>The layouts of boards by id.</summary>
public sealed class ResourceLoaderStage
{
    /// <summary>
    /// Land 2, field 13, difficulty 1 and floor 5 give 213105; field and floor have two digits,
    /// difficulty one, and larger values run into the next part.
    /// </summary>
    public int GetStageLayoutId(int land_id, int field_id, int difficulty, int floor_id) =>
        land_id * 100000 + field_id * 1000 + difficulty * 100 + floor_id;

    public void LoadFieldStageData(int stage_layout_id)
    {
        if (TryFind(stage_layout_id, out string? path)) ResourceLoader.Load(path);
    }

    /// <summary>The layout; an empty one if it isn't there.</summary>
    public StageMapData GetFieldStageData(int stage_layout_id)
    {
        // An unknown id, a file not yet loaded and malformed JSON all end in a fresh record
        // without hexes, never null, so callers tell failure by the empty list.
        if (!TryFind(stage_layout_id, out string? path) || ResourceLoader.GetDataAsTextAsset(path) is not { } file) return new();
        try
        {
            return RecordJson.Read<StageMapData>(file.Bytes);
        }
        catch (JsonException fault)
        {
            SystemLog.OutputLogError($"{path}: {fault.Message}");
            return new();
        }
    }

    private static bool TryFind(int stage_layout_id, out string? path)
    {
        bool isThere = CFieldStageLayoutData.mFieldStageLayoutDataStructDic.TryGetValue(stage_layout_id, out var row);
        if (!isThere) SystemLog.OutputLogError("ステージ配置 ID の指定が不正です.");
        // After a miss row holds its default value, so path counts only when the result is true.
        path = row.mPath;
        return isThere;
    }
}
