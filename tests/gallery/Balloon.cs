namespace Quorel.Gallery;

/// <summary>Speech that hangs over the head of whoever spoke last and follows it for a while.</summary>
public sealed class Balloon : Component
{
    private const float Seconds = 3.5f;

    /// <summary>Height over the speaker's feet, in the speaker's own units.</summary>
    private static readonly Vector3 overHead = new(0, 1.16f, 0);

    /// <summary>What is shown while somebody speaks, and its text.</summary>
    public SceneObject? Bubble;
    public Text? Text;

    private Actor? speaker;
    private float end;

    public void Say(Actor actor)
    {
        speaker = actor;
        end = Clock.Time + Seconds;
        Bubble!.IsActive = false;
        Bubble.IsActive = true;
    }

    protected override void OnLateStep()
    {
        if (!Bubble.Exists() || !Bubble.IsActive) return;
        if (!speaker.Exists() || !speaker.IsLive || Clock.Time >= end || Camera.Main is not { } camera)
        {
            Bubble.IsActive = false;
            return;
        }
        if (Text.Exists()) Text.Value = speaker.Words;
        var seen = camera.WorldToScreen(speaker.Object.ToWorld(overHead));
        var place = Object.GetAbove<Canvas>()!.ScreenToCanvas(new(seen.X, seen.Y));
        Bubble.LocalPosition = new(place, 0);
    }
}
