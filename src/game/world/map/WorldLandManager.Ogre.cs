namespace Quorel;

/// <content>Where the ogre goes before he settles: along the lands, on the free points round them.</content>
public sealed partial class WorldLandManager
{
    /// <param name="start">Where the way begins.</param>
    /// <param name="end">Where it ends; the same place when the ogre can go nowhere.</param>
    /// <returns>The point where the way begins; the town's when there is no room beside any land.</returns>
    public int GetOgreRoute(out Vector3 start, out Vector3 end)
    {
        var lands = FindOccupied();
        var beginnings = new List<int>();
        var ring = new HashSet<int>();
        foreach (int land in lands)
        {
            foreach (int point in Beside(land)) if (IsFree(point)) beginnings.Add(point);
            foreach (int point in Around(land)) if (IsFree(point)) ring.Add(point);
        }
        if (beginnings.Count == 0)
        {
            start = end = Vector3.Zero;
            return ORIGIN_POINT_ID;
        }
        int first = beginnings[Dice.Range(0, beginnings.Count)], last = first;
        foreach (int step in (ReadOnlySpan<int>)[-100, 1, 100, -1])
        {
            while (ring.Contains(last + step)) last += step;
            if (last != first) break;
        }
        start = AnchorOf(first)!.LocalPosition;
        end = AnchorOf(last)!.LocalPosition;
        return first;

        bool IsFree(int point) => !lands.Contains(point) && anchors.ContainsKey(point);
    }

    /// <summary>Keeps a point free for the ogre, who stands in the sea without a land.</summary>
    public void MakeRoomForOgre(int point_id)
    {
        ogrePoint = point_id;
        MakeRoom();
    }

    /// <summary>The points of all lands, also before they have been built.</summary>
    private HashSet<int> FindOccupied() => mDictionaryPointLand.Count > 0
        ? [.. mDictionaryPointLand.Keys]
        : [.. GetListAppearLandId().Select(mPlayerDataManager.GetLandPointId)];
}
