namespace Quorel;

/// <summary>The keeper of the farm or the mine: wakes up when the player comes, talks, and helps with what is planted.</summary>
public sealed class SanctuaryKeeperController : Component
{
    private const string Awake = "stretch", Wait = "idle", Talk = "talk", Plant = "pick";

    private ClipPlayer mAnimation = null!;
    private float mTimeLeft;

    /// <summary>Whether the last movement was begun by a planting and isn't over.</summary>
    public bool IsPlanting => mAnimation.Plays(Plant);

    public void SetStateAwake() => Play(Awake);

    public void SetStateWait() => Play(Wait);

    public void SetStateTalk() => Play(Talk);

    public void SetStatePlant() => Play(Plant);

    protected override void OnCreated() => mAnimation = Object.Get<ClipPlayer>("Figure")!;

    protected override void OnStep()
    {
        if (mTimeLeft <= 0) return;
        mTimeLeft -= Clock.FrameTime;
        if (mTimeLeft <= 0) SetStateWait();
    }

    private void Play(string motion)
    {
        if (mAnimation.Plays(motion)) return;
        mAnimation.CrossFade(motion);
        // These two are made once; the others go on.
        mTimeLeft = motion is Awake or Plant ? mAnimation.Current!.Length : 0;
    }
}
