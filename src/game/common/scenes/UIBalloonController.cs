namespace Quorel;

/// <summary>Keeps a balloon of the interface over something in the world, wherever the main camera sees it.</summary>
public sealed class UIBalloonController : Component
{
    public SceneObject? mObjectTarget;

    public void SetObject(SceneObject target) => mObjectTarget = target;

    protected override void OnLateStep()
    {
        if (mObjectTarget.Exists()) Object.LocalPosition = Camera.Main.WorldToCanvasPoint(mObjectTarget.Position);
    }
}
