using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CEffectDefine;
using static Quorel.FieldDiceController.DICE_STATE;

namespace Quorel;

/// <summary>
/// The die that the player rolls. It floats over the hero until it is touched, tumbles, comes to rest on a face, glides to the
/// side and counts down the steps that are left. Statuses dress it, say how it falls, or lend it a second die.
/// </summary>
public sealed partial class FieldDiceController : Component
{
    public const string NormalPicture = "Field/Dice/Texture/tex_dice_01";

    /// <summary>Seconds of tumbling before the value is decided.</summary>
    private const float ROTATE_STOP_INTERVAL = 0.15f;

    /// <summary>Seconds for which a dressed die still shows itself at rest.</summary>
    private const float DressedTime = 0.5f;

    private const float SCALE_SPEED = 0.2f, SCALE_MAX = 1.5f, SCALE_DEFAULT = 0.9f;

    /// <summary>Squared, the distance from its place at which a gliding die is there.</summary>
    private const float Arrived = 25;

    /// <summary>Where the dice lie after a roll, on the canvas.</summary>
    private static readonly Vector2 mainPlace = new(400, 200), subPlace = new(400, 120);

    /// <summary>How far over the hero the die floats, and two beside each other.</summary>
    private static readonly Vector2 above = new(0, 108), beside = new(48, 0);

    /// <summary>The steps that the dice count to.</summary>
    public int mActionPointGoal = -1;

    /// <summary>Values of the die and of the second one; -1 for none.</summary>
    public int mDiceValue = -1, mDiceValueSub = -1;

    /// <summary>Whom the die floats over.</summary>
    public SceneObject? mPlayerObject;

    private readonly StateManager<DICE_STATE> mStateManager = new();
    private FieldDie main = null!, sub = null!;
    private Texture? normal;

    /// <summary>The steps that the dice show.</summary>
    private int mActionPoint = -1;

    private float mTimeCount, pulse;
    private int mFollowEffectId;

    public enum DICE_STATE
    {
        WAIT,
        TOUCH_PRE,
        ROLLING,
        STOPPING,
        SCALING,
        MOVING,
        STOPPED,
        ROTATE,
    }

    private bool HasSecond => mDiceValueSub > 0;

    public void Initialize()
    {
        main = new(Object);
        sub = new(ResourceLoader.Instantiate(DefineResource.PATH_PREFAB_FIELD + "Dice/dice_normal", "Dice_Sub", Object.Parent));
        sub.Object.IsActive = false;
        normal = ResourceLoader.GetData(NormalPicture) as Texture;
        mFollowEffectId = CEffectDefine.GetData((int)EFFECT_ENUM.FIELD_DICE_FOLLOW).mResourceId;
    }

    /// <summary>Lets the die float over the hero and wait for the touch.</summary>
    public void SetStateTouchPre()
    {
        mStateManager.SetNextState(TOUCH_PRE);
        if (Object.IsActive) return;
        Object.IsActive = true;
        sub.Object.IsActive = mIsDiceDouble;
        foreach (var die in Both)
        {
            die.Object.LocalScale = new(SCALE_DEFAULT);
            die.Show(2);
            die.Rest();
            die.Spin = new(0, -10, 0);
            if (die.Object.IsActive) die.StartGlow(mFollowEffectId);
        }
        Float();
    }

    public void SetStateRolling()
    {
        mTimeCount = 0;
        SoundManager.PlaySE(COMMON_SE_DICE_ROLL);
        foreach (var die in Both)
        {
            die.Spin = new(80);
            die.Hop();
        }
        mStateManager.SetNextState(ROLLING);
    }

    /// <summary>Whether the roll is over and the die looks as always.</summary>
    public bool IsStopped() => mStateManager.GetStateEnum() == STOPPED && !IsDressed(main);

    /// <summary>The steps of the roll.</summary>
    public int GetActionPoint() => mDiceValue + Math.Max(0, mDiceValueSub);

    /// <summary>Gives the player steps without a roll.</summary>
    public void SetActionPoint(int action_point)
    {
        mActionPointGoal = action_point;
        mDiceValue = Math.Min(action_point, 6);
        mDiceValueSub = action_point > 6 ? action_point - 6 : -1;
    }

    /// <summary>Gives the player one more step; two dice can't show more than 12.</summary>
    public void AddActionPoint()
    {
        if (mActionPoint <= 11) SetActionPoint(mActionPointGoal + 1);
    }

    /// <summary>Lets the dice count, one by one, to the steps that are left.</summary>
    public void SetStateRotate()
    {
        Object.IsActive = mActionPointGoal > 0 || mActionPoint > 0;
        sub.Object.IsActive = mDiceValue < mActionPoint;
        if (mDiceValue > 0 && mActionPoint > 0) main.Show(Math.Min(mDiceValue, mActionPoint));
        if (mActionPoint > mDiceValue) sub.Show(mActionPoint - mDiceValue);
        mStateManager.SetNextState(ROTATE);
    }

    public void SetStateWait() => mStateManager.SetNextState(WAIT);

    public void SetActive(bool b)
    {
        Object.IsActive = b;
        if (HasSecond) sub.Object.IsActive = b;
    }

    protected override void OnCreated()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(WAIT, static () => { });
        mStateManager.RegistState(TOUCH_PRE, ProcessTouchPre);
        mStateManager.RegistState(ROLLING, ProcessRolling);
        mStateManager.RegistState(STOPPING, ProcessStopping);
        mStateManager.RegistState(SCALING, ProcessScaling);
        mStateManager.RegistState(MOVING, ProcessMoving);
        mStateManager.RegistState(STOPPED, ProcessStopped);
        mStateManager.RegistState(ROTATE, ProcessRotate);
        mStateManager.SetInitState(WAIT);
    }

    protected override void OnStep() => mStateManager.Update();

    protected override void OnLateStep()
    {
        switch (mStateManager.GetStateEnum())
        {
            case WAIT or STOPPED or ROTATE: break;
            case MOVING:
                main.GlideTo(mainPlace, 0.3f);
                sub.GlideTo(subPlace, 0.3f);
                break;
            default:
                Float();
                break;
        }
    }

    private void Float()
    {
        if (!mPlayerObject.Exists()) return;
        var hero = Camera.Main.WorldToCanvasPoint(mPlayerObject.Position);
        var place = new Vector2(hero.X, hero.Y) + above;
        var side = sub.Object.IsActive ? beside : Vector2.Zero;
        main.PlaceAt(place - side);
        sub.PlaceAt(place + side);
    }

    private void ProcessTouchPre()
    {
        main.Spinning();
        sub.Spinning();
    }

    private void ProcessRolling()
    {
        mTimeCount += Clock.FrameTime;
        main.Spin = Twist(main.Spin);
        sub.Spin = Twist(sub.Spin);
        main.Tumble();
        sub.Tumble();
        if (mTimeCount <= ROTATE_STOP_INTERVAL) return;
        DecideValue();
        mActionPoint = GetActionPoint();
        main.Show(mDiceValue);
        if (HasSecond) sub.Show(mDiceValueSub);
        mStateManager.SetNextState(STOPPING);
    }

    private void ProcessStopping()
    {
        if (HasSecond) sub.Turn();
        if (!main.Turn() || main.IsHopping) return;
        SoundManager.StopSE(COMMON_SE_DICE_ROLL);
        SoundManager.PlaySE(COMMON_SE_STOP);
        pulse = SCALE_SPEED;
        foreach (var die in Both)
        {
            die.StopGlow();
            die.Rest();
            if (die == main || HasSecond) die.Attach(EffectManager.Play(EFFECT_ENUM.FIELD_DICE_DECIDE));
        }
        mStateManager.SetNextState(SCALING);
    }

    /// <summary>The dice swell once, so that the player sees what has fallen.</summary>
    private void ProcessScaling()
    {
        float scale = main.Object.LocalScale.X + pulse;
        if (scale >= SCALE_MAX) pulse = -SCALE_SPEED;
        if (scale <= SCALE_DEFAULT)
        {
            scale = SCALE_DEFAULT;
            mStateManager.SetNextState(MOVING);
        }
        main.Object.LocalScale = sub.Object.LocalScale = new(scale);
    }

    private void ProcessMoving()
    {
        var seen = UIManager.GetUiCamera().Get<Camera>().WorldToCanvasPoint(Object.Position);
        if (Vector2.DistanceSquared(new(seen.X, seen.Y), mainPlace) > Arrived) return;
        main.PlaceAt(mainPlace);
        sub.PlaceAt(subPlace);
        sub.Object.IsActive = HasSecond;
        foreach (var die in Both)
        {
            if (die.Object.IsActive && IsDressed(die)) die.Attach(EffectManager.Play(EFFECT_ENUM.FIELD_DICE_CHANGE));
        }
        mTimeCount = 0;
        mStateManager.SetNextState(STOPPED);
    }

    private void ProcessStopped()
    {
        mTimeCount += Clock.FrameTime;
        if (mTimeCount >= DressedTime) Undress();
    }

    private void ProcessRotate()
    {
        if (mStateManager.IsRegistNextState()) return;
        if (!(mDiceValue < mActionPoint ? sub : main).Turn()) return;
        if (mActionPoint == mActionPointGoal)
        {
            SetStateWait();
            return;
        }
        mActionPoint += Math.Sign(mActionPointGoal - mActionPoint);
        SetStateRotate();
    }

    /// <summary>The tumbling changes its mind about one axis in every frame.</summary>
    private static Vector3 Twist(Vector3 spin)
    {
        int axis = Dice.Range(0, 3);
        spin[axis] = -spin[axis];
        return spin;
    }
}
