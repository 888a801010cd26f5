namespace Quorel;

/// <summary>The cells of a floor as places for people: where each lies and whether it is taken, by its name read as a number.</summary>
public sealed class NpcPlacementManager
{
    private readonly Dictionary<long, FloorInfo> mDictionaryFloorInfo = [];

    /// <summary>"03_12" is 312.</summary>
    public static long SetFloorIdToName(string object_name) => long.Parse(object_name.Replace("_", ""));

    /// <summary>"03" and "12" are 312.</summary>
    public static long SetIdtoName(string parent_name, string object_name) => long.Parse(parent_name + object_name);

    /// <summary>Takes the cells of a floor and hides it. Those that were switched on are taken.</summary>
    public void SetFloorObject(SceneObject game_object) => Fill(game_object, static (cell, _) => cell.IsActive);

    /// <summary>Takes the cells of a room and hides them. Those of its walls and its rear rows are taken.</summary>
    public void SetLayoutObjectFloor(SceneObject game_object) => Fill(game_object, static (_, id) => id <= 1000 || id % 100 == 0);

    public Dictionary<long, Vector3> GetListFloorPosition() =>
        mDictionaryFloorInfo.ToDictionary(static c => c.Key, static c => c.Value.mNodePosition);

    public Dictionary<long, bool> GetListIsOnCharacter() =>
        mDictionaryFloorInfo.ToDictionary(static c => c.Key, static c => c.Value.mIsOnFloor);

    /// <summary>Notes that a cell is taken, or free.</summary>
    public void SetFloorInfo(long id, bool b) => mDictionaryFloorInfo[id] = mDictionaryFloorInfo[id] with { mIsOnFloor = b };

    private void Fill(SceneObject floor, Func<SceneObject, long, bool> isTaken)
    {
        mDictionaryFloorInfo.Clear();
        foreach (var cell in floor.Children)
        {
            long id = SetFloorIdToName(cell.Name);
            mDictionaryFloorInfo[id] = new(cell.Position, isTaken(cell, id));
        }
        floor.IsActive = false;
    }

    private readonly record struct FloorInfo(Vector3 mNodePosition, bool mIsOnFloor);
}
