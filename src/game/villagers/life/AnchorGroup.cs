namespace Quorel;

/// <summary>Places on the town's ground that belong together. People stand on them at first, and walk between them.</summary>
public sealed class AnchorGroup
{
    /// <summary>Groups with a higher number belong to shops and their keepers.</summary>
    private const int LAST_TO_WALK = 8;

    private const int CARPENTER = 1, SHOP_FRONT = 6;

    private readonly SceneObject anchors;
    private readonly List<SceneObject> points = [], free = [];
    private readonly int number;

    private AnchorGroup(SceneObject anchors, int number)
    {
        this.anchors = anchors;
        this.number = number;
        while (anchors.Find($"{points.Count:000}") is { } point) points.Add(point);
        free.AddRange(points);
        foreach (var point in points) Middle += point.Position / points.Count;
    }

    /// <summary>What group "CharacterAnchors004" is called in a table.</summary>
    public string Name => anchors.Name;

    public IReadOnlyList<SceneObject> Points => points;

    public Vector3 Position => anchors.Position;

    public Vector3 Middle { get; }

    /// <summary>How many have been given a place here.</summary>
    public int Taken => points.Count - free.Count;

    /// <summary>Whether the way to these places is open.</summary>
    public bool IsOpen { get; set; } = true;

    public bool IsShopFront => number == SHOP_FRONT;

    /// <summary>Whether those who are near count as being here.</summary>
    public bool IsForWalks => IsOpen && number <= LAST_TO_WALK;

    /// <summary>The places that nobody has been given, in their order.</summary>
    public IReadOnlyList<SceneObject> FreePoints => free;

    /// <summary>All groups of a ground.</summary>
    public static AnchorGroup[] Of(SceneObject ground, bool is_open_left_tree, bool is_open_right_tree)
    {
        var groups = new List<AnchorGroup>();
        while (ground.Find(NameOf(groups.Count)) is { } anchors)
        {
            groups.Add(new(anchors, groups.Count) { IsOpen = IsOpenTo(groups.Count, is_open_left_tree, is_open_right_tree) });
        }
        return [.. groups];
    }

    public static string NameOf(int number) => $"CharacterAnchors{number:000}";

    /// <summary>The group of somebody who has no place of his own.</summary>
    public static string SetAnchorRandomValue(bool is_open_left_tree, bool is_open_right_tree)
    {
        int number;
        do number = Dice.Range(0, LAST_TO_WALK + 1);
        while (number == CARPENTER || !IsOpenTo(number, is_open_left_tree, is_open_right_tree));
        return NameOf(number);
    }

    /// <param name="is_by_houses">Only groups that lie between villagers' houses.</param>
    public static AnchorGroup? Nearest(AnchorGroup[] groups, Vector3 place, bool is_by_houses = false)
    {
        AnchorGroup? nearest = null;
        float least = float.PositiveInfinity;
        foreach (var group in groups)
        {
            float distance = Vector3.DistanceSquared(group.Middle, place);
            if (!group.IsForWalks || distance >= least || (is_by_houses && group.number is not (0 or 3 or 4 or 5))) continue;
            nearest = group;
            least = distance;
        }
        return nearest;
    }

    /// <summary>Any group to which one may go for a walk.</summary>
    /// <param name="is_stout">Whoever is doesn't squeeze in between houses and shops.</param>
    public static AnchorGroup? AnyToVisit(AnchorGroup[] groups, bool is_stout)
    {
        AnchorGroup? chosen = null;
        int seen = 0;
        foreach (var group in groups)
        {
            if (!group.IsForWalks || group.number == CARPENTER || (is_stout && group.number is 0 or SHOP_FRONT)) continue;
            if (Dice.Range(0, ++seen) == 0) chosen = group;
        }
        return chosen;
    }

    public void Take(SceneObject point) => free.Remove(point);

    /// <summary>A place to walk to. The last one is left to whoever stands there.</summary>
    public SceneObject? AnyPoint() => points.Count == 0 ? null : points[Dice.Range(0, points.Count - 1)];

    private static bool IsOpenTo(int number, bool is_open_left_tree, bool is_open_right_tree) => number switch
    {
        4 => is_open_right_tree,
        5 => is_open_left_tree,
        _ => true,
    };
}
