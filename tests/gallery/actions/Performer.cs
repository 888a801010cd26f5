namespace Quorel.Gallery;

/// <summary>Somebody on the stage who does one thing over and over: an action, or an effect.</summary>
public sealed class Performer : Component
{
    private ActionController? controller;
    private SceneObject? target;
    private string path = "";
    private bool isOfWindows;
    private float begin = float.PositiveInfinity;

    /// <summary>Plays an action of a figure.</summary>
    public void Prepare(ActionTimeData action, string actionPath)
    {
        path = actionPath;
        controller = Object.Add<ActionController>();
        controller.Init();
        controller.AddActionData(action, path);
        target = SceneObject.Create("Target", Object.Parent);
        target.LocalPosition = Object.LocalPosition + Object.Forward * 0.8f + Vector3.UnitY * 0.6f;
        Lead = LeadOf(action);
    }

    /// <summary>Plays an effect.</summary>
    public void Prepare(string effectPath, bool isForWindows)
    {
        path = effectPath;
        isOfWindows = isForWindows;
        // What goes on needs a while until it looks as it should.
        bool loops = Assets.Load<SceneObject>(effectPath)!.GetBelow<ParticleSystem>()!.Loops;
        Lead = loops ? ActionStage.Moment : 0.3f;
    }

    /// <summary>Seconds from the beginning of the action to what it is about.</summary>
    private float Lead { get; set; }

    /// <summary>Begins so that the moment comes together with those of all others.</summary>
    public void Begin() => begin = Clock.Time + MathF.Max(0, ActionStage.Moment - Lead);

    protected override void OnStep()
    {
        if (Clock.Time < begin) return;
        begin = float.PositiveInfinity;
        if (controller is not null)
        {
            controller.Play(path);
            controller.SetTargetData(target!);
        }
        else if (EffectManager.Play(path) is { } effect)
        {
            effect.SetParent(Object);
            if (isOfWindows) effect.SetLayerOfAll(Layers.UI);
        }
    }

    private static float LeadOf(ActionTimeData action)
    {
        float first = float.PositiveInfinity;
        foreach (var hit in action.collisionData) first = MathF.Min(first, hit.targetTime);
        return float.IsFinite(first) ? first + 0.06f : action.actionLength * 0.5f;
    }
}
