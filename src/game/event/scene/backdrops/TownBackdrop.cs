namespace Quorel;

/// <summary>The player's town. Events may put up buildings and take them away; the town itself keeps its own.</summary>
internal sealed class TownBackdrop(Action<SceneObject>? set_ground) : EventBackdrop
{
    private readonly TownGenerate town = new();
    private readonly CarpenterWindowManager carpenter = new();

    public override string Name => "TownGenerate";

    public TownBuildingManager Buildings => town.GetTownBuildingManager();

    public CarpenterWindowManager Carpenter => carpenter;

    public override void Load(SceneObject root)
    {
        town.LoadResource(root);
        carpenter.LoadResource();
    }

    public override bool Build()
    {
        long now = Clock.UtcNow.Ticks;
        town.Initialize(true, now);
        set_ground?.Invoke(town.GetGroundTransform());
        // Events use nothing but the carpenter's map, which they open with actions of their own.
        carpenter.Initialize(null!, null!, null!, null!, null!, null!, null!, now);
        return true;
    }

    public override void Update()
    {
        Buildings.Update();
        carpenter.Update();
    }
}
