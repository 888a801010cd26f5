namespace Quorel;

/// <summary>The keeper of the farm or the mine: wakes up when the player comes, talks, and helps with what is planted.</summary>
public sealed class SanctuaryKeeperController : Component
{
    private const string Awake = "stretch", Wait = "idle", Talk = "talk", Plant = "pick";

    private ClipPlayer mAnimation = null!;
    private float mTimeLeft;

    /// <summary>A painted mouth has one animation for talking and one for planting. The miner's moves with his clips.</summary>
    private KsUVAnimation[] mMouseController = [];

    /// <summary>Whether the last movement was begun by a planting and isn't over.</summary>
    public bool IsPlanting => mAnimation.Plays(Plant);

    public void SetStateAwake() => Play(Awake);

    public void SetStateWait() => Play(Wait);

    public void SetStateTalk() => Play(Talk);

    public void SetStatePlant() => Play(Plant);

    protected override void OnCreated()
    {
        mAnimation = Object.Get<ClipPlayer>("Figure")!;
        if (Object.Find("Lips") is { } lips) WearPaintedMouth(lips);
    }

    protected override void OnStep()
    {
        if (mTimeLeft <= 0) return;
        mTimeLeft -= Clock.FrameTime;
        if (mTimeLeft <= 0) SetStateWait();
    }

    private void WearPaintedMouth(SceneObject lips)
    {
        var head = Object.Find("Figure/Reference/Hips/Body/Head")!;
        // The clips go on showing and hiding the figure's own two mouths.
        head.Find("Mouth")!.LocalScale = head.Find("MouthOpen")!.LocalScale = Vector3.Zero;
        lips.SetParent(head);
        mMouseController = [.. lips.GetAllBelow<KsUVAnimation>(true)];
    }

    private void Play(string motion)
    {
        if (mAnimation.Plays(motion)) return;
        mAnimation.CrossFade(motion);
        // These two are made once; the others go on.
        mTimeLeft = motion is Awake or Plant ? mAnimation.Current!.Length : 0;
        if (mMouseController is not [var talking, var planting]) return;
        talking.StopAnimation();
        planting.StopAnimation();
        if (motion == Talk) talking.StartAnimation();
        if (motion == Plant) planting.StartAnimation();
    }
}
