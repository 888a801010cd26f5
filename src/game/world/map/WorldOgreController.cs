namespace Quorel;

/// <summary>The ogre while he walks over the map, without his land.</summary>
public sealed class WorldOgreController : Component
{
    /// <summary>Way in a frame, and how near he must come to be there.</summary>
    private const float MOVE_SPEED = 0.005f;

    /// <summary>One figure for each of the four ways along the map's points.</summary>
    private static readonly string[] figures = ["oga_01", "oga_02", "oga_03", "oga_04"];

    private List<ClipPlayer> mArrayAnimation = [];
    private Vector3 mVecMove, mEndPos;
    private bool mIsMove;

    public void Initialize(Vector3 start, Vector3 end)
    {
        mArrayAnimation = Object.GetAllBelow<ClipPlayer>(true);
        mEndPos = end;
        mVecMove = end - start;
        string facing = (mVecMove.X, mVecMove.Z) switch
        {
            ( < 0, < 0) => "oga_04",
            ( < 0, > 0) => "oga_01",
            ( > 0, < 0) => "oga_03",
            _ => "oga_02",
        };
        foreach (string name in figures) Show(name, name == facing);
        Show(WorldLandController.LAND_BASE_NAME, false);
        Object.LocalPosition = start;
        mIsMove = mVecMove.LengthSquared() > 1;
        if (mIsMove) mVecMove = Vector3.Normalize(mVecMove) * MOVE_SPEED;
    }

    /// <summary>Shows him as he moves when he has been there for a while.</summary>
    public void SetLoopAnimation()
    {
        foreach (var animation in mArrayAnimation) PlayLoop(animation);
    }

    public void StopMove() => mIsMove = false;

    /// <summary>Puts his land round him.</summary>
    public void ChangeLand()
    {
        mIsMove = false;
        Show(WorldLandController.LAND_BASE_NAME, true);
    }

    protected override void OnStep()
    {
        foreach (var animation in mArrayAnimation)
        {
            if (!animation.IsPlaying
                || animation[WorldLandController.ANIM_CLIP_NAME] is { Time: >= WorldLandController.ANIMATION_REPEAT_END_TIME })
                PlayLoop(animation);
        }
        if (!mIsMove) return;
        Object.LocalPosition += mVecMove;
        mIsMove = Vector3.DistanceSquared(Object.LocalPosition, mEndPos) >= MOVE_SPEED;
    }

    private static void PlayLoop(ClipPlayer animation)
    {
        animation.Play();
        if (animation[WorldLandController.ANIM_CLIP_NAME] is { } state) state.Time = WorldLandController.ANIMATION_REPEAT_TIME;
    }

    private void Show(string name, bool value)
    {
        if (Object.Find(name) is { } part) part.IsActive = value;
    }
}
