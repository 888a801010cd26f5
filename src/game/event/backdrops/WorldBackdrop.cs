namespace Quorel;

/// <summary>The map of the world, on which the ogre can appear.</summary>
internal sealed class WorldBackdrop : EventBackdrop
{
    public override string Name => "WorldGenerate";

    public WorldGenerate World { get; } = new();

    public override void Load(SceneObject root) => World.LoadResource(root);

    public override bool Build()
    {
        World.Initialize(null);
        return true;
    }
}
