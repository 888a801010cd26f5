namespace Quorel.Engine;

/// <summary>
/// The shadows on the ground of all that stands still, drawn once for a whole place: after loading, and again when
/// something was built, moved or taken away and has come to rest. It lies flat round its object.
/// </summary>
public sealed class LightSheet : Component
{
    /// <summary>Width and depth in world units.</summary>
    public Vector2 Size = new(14, 14);

    /// <summary>Frames without a change before the shadows are drawn anew: a drag must not pay for each of its frames.</summary>
    private const int Rest = 8;

    private static readonly List<LightSheet> live = [];

    /// <summary>Where things stand, and how: hands of a clock go round for ever, and must not keep a new house without shadow.</summary>
    private Watch places = new(), poses = new();

    /// <summary>The sheet of the present place: the one that was shown last.</summary>
    public static LightSheet? Current => live.Count > 0 ? live[^1] : null;

    /// <summary>What the renderer keeps for this sheet.</summary>
    public object? RendererData { get; set; }

    /// <summary>Asks, once a frame, whether the shadows must be drawn now.</summary>
    public bool TakeRequest()
    {
        var (place, pose) = Arrangement();
        // Both must look, or one would miss a frame.
        if (!(places.IsDue(place) | poses.IsDue(pose))) return false;
        places.Drawn = place;
        poses.Drawn = pose;
        return true;
    }

    /// <summary>Asks for new shadows in the next frame, whatever has changed.</summary>
    public void Redraw() => places.Drawn = null;

    /// <summary>Lists the parts of all models that stand still.</summary>
    public void FindCasters(List<DrawItem> found)
    {
        foreach (var renderer in Renderer.Live)
        {
            if (renderer is not MeshRenderer { GroundShadow: GroundShadow.Casts, Mesh: { } mesh }) continue;
            for (int i = 0; i < mesh.Parts.Length; i++) found.Add(new(renderer, i));
        }
    }

    protected internal override void OnEnabled()
    {
        live.Add(this);
        Redraw();
    }

    protected internal override void OnDisabled() => live.Remove(this);

    /// <summary>Two numbers that another arrangement of what stands still is most unlikely to have.</summary>
    private (int Place, int Pose) Arrangement()
    {
        HashCode place = new(), pose = new();
        place.Add(Object.PlacementVersion);
        foreach (var renderer in Renderer.Live)
        {
            if (renderer is not MeshRenderer { GroundShadow: GroundShadow.Casts } model) continue;
            place.Add(model.Object.Id);
            place.Add(model.Object.PlacementVersion);
            pose.Add(model.Pose);
        }
        return (place.ToHashCode(), pose.ToHashCode());
    }

    /// <summary>Waits until a number that has changed since the last drawing rests.</summary>
    private struct Watch()
    {
        /// <summary>The number at the last drawing, if there was one.</summary>
        public int? Drawn;

        private int last, stillFrames;

        public bool IsDue(int now)
        {
            stillFrames = now == last ? stillFrames + 1 : 0;
            last = now;
            return Drawn is null || (now != Drawn && stillFrames >= Rest);
        }
    }
}
