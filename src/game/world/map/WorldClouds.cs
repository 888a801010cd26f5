namespace Quorel;

/// <summary>The clouds over everything that lies farther than one step from the player's lands.</summary>
internal sealed class WorldClouds
{
    private const string Cloud = DefineResource.PATH_PREFAB_WORLD + "pre_dark_cloud";

    /// <summary>The points from 40 to 59 in both directions carry clouds, as far as the ground reaches.</summary>
    private const int First = 40, Last = 59;

    private static readonly Vector2 edge = new(50, 40);

    private SceneObject? mCloudRoot;

    public static void LoadResource() => ResourceLoader.Load(Cloud);

    /// <summary>Covers the map anew.</summary>
    /// <param name="lands">The lands by their points.</param>
    public void Lay(SceneObject ground, Dictionary<int, int> lands)
    {
        mCloudRoot ??= SceneObject.Create("CloudRoot", ground);
        mCloudRoot.Clear();
        for (int x = First; x <= Last; x++)
        {
            for (int z = First; z <= Last; z++)
            {
                int point = WorldLandManager.ToPointId(x, z);
                var place = WorldLandManager.WayBetween(WorldLandManager.ORIGIN_POINT_ID, point);
                if (Math.Abs(place.X) > edge.X || Math.Abs(place.Z) > edge.Y || IsNearLand(point, lands)) continue;
                var cloud = ResourceLoader.Instantiate(Cloud, WorldLandManager.ToPointName(point), mCloudRoot);
                cloud.LocalPosition = place;
                cloud.Add<WorldCloudController>();
            }
        }
    }

    /// <param name="immediate">Don't let them fade.</param>
    public void FadeOutCloudAround(int point_id, bool immediate)
    {
        FadeOut(point_id, immediate);
        foreach (int point in WorldLandManager.Around(point_id)) FadeOut(point, immediate);
    }

    private static bool IsNearLand(int point, Dictionary<int, int> lands)
    {
        if (lands.ContainsKey(point)) return true;
        foreach (int near in WorldLandManager.Around(point))
        {
            if (lands.ContainsKey(near)) return true;
        }
        return false;
    }

    private void FadeOut(int point, bool immediate) =>
        mCloudRoot?.Get<WorldCloudController>(WorldLandManager.ToPointName(point))?.FadeOut(immediate);
}
