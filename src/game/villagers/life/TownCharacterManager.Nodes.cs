namespace Quorel;

/// <content>For a ground that is laid out in cells: each belongs to the nearest group of places, and can be given away once.</content>
public sealed partial class TownCharacterManager
{
    private readonly Dictionary<long, string?> mDictionaryNodeMostAnchor = [];

    public NpcPlacementManager mNpcPlacementManager { get; } = new();

    /// <summary>Finds every cell its group.</summary>
    public void SetNodeMostCloseAnchor()
    {
        foreach (var (key, position) in mNpcPlacementManager.GetListFloorPosition()) CheckMostCloseAnchor(key, position);
    }

    public void CheckMostCloseAnchor(long node_key, Vector3 node_position) =>
        mDictionaryNodeMostAnchor[node_key] = mGroups.MinBy(g => Vector3.DistanceSquared(g.Position, node_position))?.Name;

    /// <summary>Takes any free cell of a group.</summary>
    /// <returns>Where it lies; nothing when all are taken.</returns>
    public Vector3? GetDictionaryCanMovementFloor(string anchor)
    {
        var taken = mNpcPlacementManager.GetListIsOnCharacter();
        var free = taken.Keys.Where(key => !taken[key] && mDictionaryNodeMostAnchor.GetValueOrDefault(key) == anchor).ToList();
        if (free.Count == 0) return null;
        long chosen = free[Dice.Range(0, free.Count)];
        mNpcPlacementManager.SetFloorInfo(chosen, true);
        return mNpcPlacementManager.GetListFloorPosition()[chosen];
    }
}
