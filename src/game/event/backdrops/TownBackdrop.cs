namespace Quorel;

/// <summary>The player's town. Events may put up buildings and take them away; the town itself keeps its own.</summary>
internal sealed class TownBackdrop(Action<SceneObject>? set_ground) : EventBackdrop
{
    /// <summary>The free meadow before the pond. It lies where events play, round the middle of the world.</summary>
    private static readonly Vector3 stage = new(-0.15f, 0, 4.6f);

    /// <summary>Where the ground bends out of sight, and the foot of the painted hills far behind it.</summary>
    private static readonly Vector3 crest = new(0, 0, -5.2f), footOfHills = new(0, -9.2f, -34);

    /// <summary>Events look with wider angles than the town's own camera.</summary>
    private const float WidthOfHills = 1.6f;

    private readonly TownGenerate town = new();
    private readonly CarpenterWindowManager carpenter = new();

    private SceneObject place = null!;
    private SceneObject? hills;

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
        town.Initialize(true);
        hills = place.Find("Background/hills");
        hills?.LocalScale = new(WidthOfHills, 1, 1);
        set_ground?.Invoke(town.GetGroundTransform());
        // Events use nothing but the carpenter's map, which they open with actions of their own.
        carpenter.Initialize(null, null, null, null, null, null, null);
        return true;
    }

    public override void Update()
    {
        Buildings.Update();
        carpenter.Update();
        KeepHillsOnHorizon();
    }

    /// <summary>They are painted for a camera high above; from anywhere else they would float, or sink behind the ground.</summary>
    private void KeepHillsOnHorizon()
    {
        if (hills is null || Camera.Main is not { } camera) return;
        var eye = camera.Object.Position + stage;
        float horizon = eye.Y * (footOfHills.Z - crest.Z) / MathF.Max(eye.Z - crest.Z, 1);
        hills.LocalPosition = new(eye.X, horizon - footOfHills.Y, 0);
    }
}
