namespace Quorel.Engine;

/// <summary>Something round that stands in the way of <see cref="Walker"/>s while it is shown: a well, a building site.</summary>
public sealed class WalkObstacle : Component
{
    private static readonly List<WalkObstacle> live = [];

    public float Radius = 0.5f;

    internal static List<WalkObstacle> Live => live;

    /// <summary>Changes when an obstacle comes or goes: who is under way then looks for a new one.</summary>
    internal static int Version { get; private set; }

    protected internal override void OnEnabled()
    {
        live.Add(this);
        Version++;
    }

    protected internal override void OnDisabled()
    {
        live.Remove(this);
        Version++;
    }
}
