/*
 * Stands between the game and one figure of the player. Initialize must come first: it adds the
 * motion controller, to which most calls are simply handed on, and collects the nodes to which
 * effects are tied. What the class does itself is the floating: SetFloating only sets flags and a
 * clock, and the step turns them into a height through three phases, rising, bobbing and coming
 * down.
 */
using static Quorel.CEffectPointData;

namespace Quorel;

/// <summary>One of the shapes in which the player is seen on the board: the hero, the duck or the sleepy ghost.</summary>
public sealed class FieldPlayerAvatarController : Component
{
    public const float FLOAT_POSITION_Y_BASE = 0.5f;
    /// <summary>
    /// Seconds for the way up and for the way down alike.
    /// </summary>
    public const float TIME_SHIFT_TO_FLOAT = 0.5f;

    /// <summary>Height and seconds of one bob in the air.</summary>
    private const float BobHeight = 0.125f, BobTime = 4;

    /// <summary>
    /// Indexed by the value of EFFECT_POINT. An entry is null when the figure has no such node.
    /// </summary>
    private readonly SceneObject?[] mPoints = new SceneObject?[(int)EFFECT_POINT.MAX];
    private FieldPlayerMotionController mMotionController = null!;
    private bool mIsShiftToFloat, mIsFloating, mIsEndFloat;
    private float mTimeCount;

    public void Initialize()
    {
        mMotionController = Object.Add<FieldPlayerMotionController>();
        mMotionController.Initialize();
        var reference = Object.Find("Reference");
        mPoints[(int)EFFECT_POINT.REFERENCE_ROOT] = reference;
        // The root was entered above, and the other points are searched for below it. Without a
        // Reference node all of them stay null.
        for (var point = EFFECT_POINT.EP_01; point < EFFECT_POINT.MAX; point++)
            mPoints[(int)point] = reference?.Find(NameOf(point));
    }

    public ActionController GetActionController() => mMotionController.GetActionController();

    public bool IsIdle() => mMotionController.IsIdle();

    // What the player is under shows from the next motion on.

    public void SetDanger(bool b) => mMotionController.mIsDanger = b;

    public void SetSleep(bool b) => mMotionController.mIsSleep = b;

    public void SetQuacka(bool b) => mMotionController.mIsQuacka = b;

    public void SetZombie(bool b) => mMotionController.mIsZombie = b;

    public void SetMinigame01(bool b) => mMotionController.mIsMinigame01 = b;

    /// <summary>Rises into the air and bobs there, or comes down.</summary>
    public void SetFloating(bool b)
    {
        // All three phases share this clock, so each change of phase has to begin at zero.
        mTimeCount = 0;
        // When b is false this also breaks off a rise that hasn't finished; otherwise it would go
        // on against the descent.
        mIsShiftToFloat = b;
        if (b) return;
        mIsFloating = false;
        mIsEndFloat = true;
    }

    public void StartIdleAnimation() => mMotionController.SetBattleIdle();

    public void StartRunAnimation() => mMotionController.SetBattleRun();

    /// <param name="list_target">Who is struck; the list is kept until the next skill.</param>
    /// <param name="list_flag_miss">Hit by hit, whether it misses.</param>
    public void StartSkillAnimation(List<SceneObject> list_target, int skill_id, List<bool> list_flag_miss) =>
        mMotionController.SetSkill(list_target, skill_id, list_flag_miss);

    public void StartLinkSkillAnimation(string action_path) => mMotionController.SetLinkSkill(action_path);

    public void StartDamageAnimation() => mMotionController.SetDamage();

    public void StartAvoidAnimation() => mMotionController.SetAvoid();

    public void StartDeathAnimation() => mMotionController.SetDeath();

    public void StartTimeUpAnimation() => mMotionController.SetTimeUpStart();

    public void StartGetAnimation() => mMotionController.SetGetStart();

    public void StartGetAnimationLoop() => mMotionController.SetGetLoop();

    public void EndGetAnimation() => mMotionController.SetGetEnd();

    public void StartBoxOpenAnimation() => mMotionController.SetBoxOpen();

    public void StartClearAnimation() => mMotionController.SetClearStart();

    public void StartClearAnimationLoop() => mMotionController.SetClearLoop();

    /// <summary>Plays an effect at the feet.</summary>
    /// <returns>The number by which it can be stopped; -1 for none.</returns>
    public int StartMoveEffect(int effect_id)
    {
        // A negative number stands for no effect and is answered before anything is played, so
        // callers may pass it on unchecked.
        if (effect_id < 0 || EffectManager.Play(effect_id, null, out int index) is not { } effect) return -1;
        // Tied to the node at the feet, the effect goes along with the figure as it moves.
        effect.SetParent(GetReferenceLocation(EFFECT_POINT.SHADOW_LOC));
        return index;
    }

    public void StopMoveEffect(int effect_id)
    {
        if (effect_id >= 0) EffectManager.StopByResourceId(effect_id);
    }

    /// <summary>A place on the figure for effects and numbers.</summary>
    public SceneObject? GetReferenceLocation(EFFECT_POINT effect_point)
    {
        // MAX is the length of the array and no place in it, so it is refused like a negative
        // value. A valid point may still give null when the figure lacks the node, and that isn't
        // logged.
        if (effect_point is >= 0 and < EFFECT_POINT.MAX) return mPoints[(int)effect_point];
        SystemLog.OutputLogError("リファレンスロケーションの指定が不正です.");
        return null;
    }

    protected override void OnStep()
    {
        if (mIsShiftToFloat)
        {
            mTimeCount += Clock.FrameTime;
            // Rises evenly: 0.25 seconds give a height of 0.25. The clamp makes the last step end
            // at exactly 0.5 however long the frame was.
            SetHeight(FLOAT_POSITION_Y_BASE * Math.Clamp(mTimeCount / TIME_SHIFT_TO_FLOAT, 0, 1));
            if (mTimeCount > TIME_SHIFT_TO_FLOAT)
            {
                mTimeCount = 0;
                mIsShiftToFloat = false;
                // The next block runs in this same step, so the bobbing joins on without a frame
                // between.
                mIsFloating = true;
            }
        }
        if (mIsFloating)
        {
            mTimeCount += Clock.FrameTime;
            // The sine starts at zero, so the bobbing begins at the height where the rise ended.
            // It reaches 0.625 after one second, 0.5 after two, 0.375 after three and is back
            // after four.
            SetHeight(FLOAT_POSITION_Y_BASE + BobHeight * MathF.Sin(mTimeCount * MathF.Tau / BobTime));
            // Taking off one whole round keeps the clock small and leaves the rest of the frame in
            // it; setting it to zero would make the figure jerk.
            if (mTimeCount > BobTime) mTimeCount -= BobTime;
        }
        if (mIsEndFloat)
        {
            mTimeCount += Clock.FrameTime;
            // The factor is applied to the height already lowered in the step before, so the
            // figure drops faster than evenly. In steps of 0.1 seconds, 0.5 becomes 0.4, then
            // 0.24, then 0.096. When the time is up the factor is 0, so the figure stands at
            // exactly 0 before the flag is cleared.
            SetHeight(Object.LocalPosition.Y * (1 - Math.Clamp(mTimeCount / TIME_SHIFT_TO_FLOAT, 0, 1)));
            if (mTimeCount > TIME_SHIFT_TO_FLOAT)
            {
                mTimeCount = 0;
                mIsEndFloat = false;
            }
        }
    }

    private void SetHeight(float height) => Object.LocalPosition = Object.LocalPosition with { Y = height };

    /// <summary>
    /// Gives the node's name in the model, whose capitals differ from the enum's. Points without a
    /// name of their own use their enum value in two digits, so changing those values would break
    /// the search in Initialize.
    /// </summary>
    private static string NameOf(EFFECT_POINT point) => point switch
    {
        EFFECT_POINT.HIPS => "Hips",
        EFFECT_POINT.MIDDLE => "Middle",
        EFFECT_POINT.R_WEAPON_LOC => "R_weapon_loc",
        EFFECT_POINT.SHADOW_LOC => "Shadow_loc",
        EFFECT_POINT.TOP => "Top",
        EFFECT_POINT.TOP_FIX => "Top_Fix",
        _ => $"EP_{(int)point:00}",
    };
}
