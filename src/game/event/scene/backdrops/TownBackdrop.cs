namespace Quorel;

/// <summary>The player's town. Events may put up buildings and take them away; the town itself keeps its own.</summary>
internal sealed class TownBackdrop(Action<SceneObject>? set_ground) : EventBackdrop
{
    /// <summary>The free meadow before the pond. It lies where events play, round the middle of the world.</summary>
    private static readonly Vector3 stage = new(-0.15f, 0, 4.6f);

    /// <summary>The painted hills stand where the town's own camera sees them, from further above.</summary>
    private const float LiftOfHills = 3.2f;

    private readonly TownGenerate town = new();
    private readonly CarpenterWindowManager carpenter = new();

    private SceneObject place = null!;

    public override string Name => "TownGenerate";

    public TownBuildingManager Buildings => town.GetTownBuildingManager();

    public CarpenterWindowManager Carpenter => carpenter;

    public override void Load(SceneObject root)
    {
        place = root;
        root.LocalPosition = -stage;
        town.LoadResource(root);
        carpenter.LoadResource();
    }

    public override bool Build()
    {
        long now = Clock.UtcNow.Ticks;
        town.Initialize(true, now);
        if (place.Find("Background") is { } hills) hills.LocalPosition += new Vector3(0, LiftOfHills, 0);
        set_ground?.Invoke(town.GetGroundTransform());
        // Events use nothing but the carpenter's map, which they open with actions of their own.
        carpenter.Initialize(null, null, null, null, null, null, null, now);
        return true;
    }

    public override void Update()
    {
        Buildings.Update();
        carpenter.Update();
    }
}
