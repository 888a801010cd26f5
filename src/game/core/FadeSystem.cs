using static Quorel.DefineScene;

namespace Quorel;

/// <summary>
/// Covers the screen before a change and uncovers it afterwards. One mask lies over everything; its range goes from 0, closed,
/// to 1, open. Scenes that come without such a change set the continue flag: every fade then ends at once and changes nothing.
/// </summary>
public static class FadeSystem
{
    /// <summary>Seconds that a fade takes.</summary>
    private const float DEFAULT_TIME = 0.5f;

    private static readonly StateManager<FADE_SYSTEM_PHASE> mStateManager = new();
    private static SceneObject? mTransition;
    private static Image? mImageMask;
    private static bool mIsInitialized, mIsContinue;
    private static float mRange = 1, mStartRange, mTime;
    private static FadeParam mFadeParamTarget;

    /// <summary>Where a fade ends, and after how many seconds.</summary>
    public readonly record struct FadeParam(float mRange, float mTime);

    private enum FADE_SYSTEM_PHASE
    {
        WAIT = 1,
        IN_START = 2,
        OUT_START = 3,
        UPDATE = 4,
        END = 5,
    }

    /// <summary>Only the first call does something.</summary>
    public static void Initialize()
    {
        if (mIsInitialized) return;
        mStateManager.Initialize();
        mStateManager.RegistState(FADE_SYSTEM_PHASE.WAIT, () => { });
        mStateManager.RegistState(FADE_SYSTEM_PHASE.IN_START, () => Start(1));
        mStateManager.RegistState(FADE_SYSTEM_PHASE.OUT_START, () => Start(0));
        mStateManager.RegistState(FADE_SYSTEM_PHASE.UPDATE, FadeUpdate);
        mStateManager.RegistState(FADE_SYSTEM_PHASE.END, FadeEnd);
        mStateManager.SetInitState(FADE_SYSTEM_PHASE.WAIT);
        mIsInitialized = true;
    }

    /// <summary>Takes the mask, which the set-up scene has loaded; it stays for good.</summary>
    public static void SetTransition()
    {
        if (mTransition.Exists()) return;
        mTransition = UIManager.GetTransition(1, 1);
        mImageMask = mTransition?.Get<Image>("Image_Mask");
        SystemLog.Assert(mImageMask is not null, "[FadeSystem] The transition has no Image_Mask.");
    }

    public static void Update()
    {
        if (mIsInitialized) mStateManager.Update();
        else SystemLog.OutputLogError("FadeSystem の初期化が完了していません.");
    }

    public static void FadeInStart() => mStateManager.SetNextState(FADE_SYSTEM_PHASE.IN_START);

    public static void FadeOutStart() => mStateManager.SetNextState(FADE_SYSTEM_PHASE.OUT_START);

    /// <summary>False from the frame after a request until that fade has ended.</summary>
    public static bool IsFadeEnd() => mStateManager.GetStateEnum() == FADE_SYSTEM_PHASE.END;

    /// <summary>While this is set, fades end at once and leave everything as it is.</summary>
    public static void SetContinueFlag(bool _isContinue) => mIsContinue = _isContinue;

    /// <summary>Decides for a new scene whether it fades.</summary>
    public static void ContinueCheck() =>
        mIsContinue = SceneStateManager.GetSceneLevel() is <= SCENE.START or SCENE.EVENT or SCENE.SPIRIT_TALK;

    /// <summary>Sets where the next fade begins; nothing is drawn anew until then.</summary>
    public static void SetParamNowRange(float range) => mRange = range;

    /// <summary>Gives the fade that is running another end.</summary>
    public static void SetFadeParam(FadeParam _param) => mFadeParamTarget = _param;

    /// <summary>Shows or hides the mask.</summary>
    public static void SetEnable(bool b)
    {
        if (mTransition.Exists()) mTransition.IsActive = b;
    }

    private static void Start(float target)
    {
        if (mIsContinue)
        {
            mStateManager.SetNextState(FADE_SYSTEM_PHASE.END);
            return;
        }
        SetEnable(true);
        mTime = 0;
        mStartRange = mRange;
        mFadeParamTarget = new(target, DEFAULT_TIME);
        mStateManager.SetNextState(FADE_SYSTEM_PHASE.UPDATE);
    }

    private static void FadeUpdate()
    {
        if (mIsContinue)
        {
            mStateManager.SetNextState(FADE_SYSTEM_PHASE.END);
            return;
        }
        var (target, length) = mFadeParamTarget;
        bool isLast = mTime > length || length <= 0;
        mRange = isLast ? target : Maths.Lerp(mStartRange, target, mTime / length);
        mTime += Clock.FrameTime;
        Draw(isLast);
        if (isLast) mStateManager.SetNextState(FADE_SYSTEM_PHASE.END);
    }

    /// <summary>The mask may still have the colour of an event's own fade; the end of ours leaves it black.</summary>
    private static void Draw(bool inBlack)
    {
        if (!mImageMask.Exists() || mImageMask.Material is not { } material) return;
        // Others may share the material, and the image is drawn anew only for another one.
        material = material.Copy();
        material.SetFloat("_Range", mRange);
        if (inBlack) material.Colour = Colour.Black;
        mImageMask.Material = material;
    }

    private static void FadeEnd()
    {
        if (mRange == 1) SetEnable(false);
    }
}
