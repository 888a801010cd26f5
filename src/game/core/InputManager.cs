namespace Quorel;

/// <summary>
/// The fingers as the game sees them: where they went down, how far they have come, and whether that was a click or a flick.
/// A press and a release are seen in exactly one frame. A light follows the first finger.
/// </summary>
public static class InputManager
{
    /// <summary>Seconds after the finger is gone at which its light stops to glow, and at which it is taken away.</summary>
    private const float TIME_TOUCH_EFFECT_VANISH_START = 0.5f, TIME_TOUCH_EFFECT_DESTROY = 1;

    private static readonly TouchInfo[] mTouchList = new TouchInfo[DefineInput.TOUCH_MAX];
    private static bool mEnable, mIsPointMove;
    private static int mTouchCount;
    private static float mPinchDistance;
    private static SceneObject? mTouchEffectFollow;
    private static float mTimeCount;

    /// <summary>When and where the first finger was lifted last.</summary>
    private static (float Time, Vector2 Place) mLastTouch;

    public enum TOUCH_STATE
    {
        NONE = -1,
        PUSH = 0,
        MOVE = 1,
        STAY = 2,
        RELEASE = 3,
        CANCEL = 4,
    }

    /// <summary>One finger that touches the screen; places in pixels from the bottom left.</summary>
    public struct TouchInfo()
    {
        public TOUCH_STATE mState = TOUCH_STATE.NONE;
        public Vector2 mBeganPos;
        public Vector2 mPosition;

        /// <summary>Seconds since the press.</summary>
        public float mTouchTime = -1;

        /// <summary>Seconds since the press or since the finger last rested.</summary>
        public float mFlickTime = -1;
    }

    public static void Initialize()
    {
        TouchFunctions.SetRaycastEnable(true);
        mEnable = true;
        mIsPointMove = false;
        mTouchCount = 0;
        mPinchDistance = 0;
        mTouchList.AsSpan().Fill(new());
        mTouchEffectFollow = null;
        mTimeCount = 0;
        mLastTouch = (float.NegativeInfinity, default);
    }

    /// <summary>Takes over this frame's touches.</summary>
    public static void Update()
    {
        foreach (ref var slot in mTouchList.AsSpan())
        {
            if (slot.mState == TOUCH_STATE.RELEASE) slot = new();
        }
        var touches = Input.Touches;
        mTouchCount = touches.Length;
        if (mTouchCount == 0) mIsPointMove = false;
        foreach (ref readonly var touch in touches) Take(touch, ref mTouchList[touch.Finger]);
        bool isPinch = mTouchList[0].mState != TOUCH_STATE.NONE && mTouchList[1].mState != TOUCH_STATE.NONE;
        mPinchDistance = isPinch ? Vector2.Distance(mTouchList[0].mPosition, mTouchList[1].mPosition) : 0;
        if (mTouchEffectFollow.Exists()) FollowFinger(mTouchEffectFollow, mTouchList[0]);
    }

    public static void SetEnable(bool b) => mEnable = b;

    public static bool IsEnable() => mEnable;

    public static int GetTouchCount() => mTouchCount;

    public static TouchInfo GetTouchInfo(int id) => mTouchList[id];

    public static Vector2 GetTouchPos(int id) => mTouchList[id].mPosition;

    public static float GetTouchTime(int id) => mTouchList[id].mTouchTime;

    /// <summary>The way from where the finger went down to where it is.</summary>
    public static Vector2 GetMoveDiff(int id) => mTouchList[id].mPosition - mTouchList[id].mBeganPos;

    public static float GetMoveDistance(int id) => GetMoveDiff(id).Length();

    /// <summary>The same in UI-screen units.</summary>
    public static float GetMoveDistance_Screen(int id) => GetMoveDistance(id) * Screen.UnitsPerPixel;

    /// <summary>Whether a finger has moved since the screen was last free of them.</summary>
    public static bool IsPointMove() => mIsPointMove;

    /// <summary>Whether a place in UI-screen units lies beside the picture.</summary>
    public static bool IsOutOfGameScreen(float x, float y) => x < 0 || x > Canvas.Reference.X || y < 0 || y > Canvas.Reference.Y;

    public static Vector2 GetFlickDir() => GetMoveDiff(0);

    /// <summary>Distance of the first two fingers; 0 when one is missing.</summary>
    public static float GetPinchDistance() => mPinchDistance;

    public static bool IsPinchStart() =>
        mEnable && (mTouchList[0].mState == TOUCH_STATE.PUSH || mTouchList[1].mState == TOUCH_STATE.PUSH);

    /// <summary>Whether the finger was lifted in this frame after a short touch that stayed in its place.</summary>
    public static bool IsClick(int id) => mEnable && !PointerEvents.IsBelated && IsClickAnywhere(id);

    /// <summary>
    /// A click, also one that a window keeps from the scene's step: for a window that waits for a tap on its own veil.
    /// </summary>
    public static bool IsClickAnywhere(int id)
    {
        ref readonly var touch = ref mTouchList[id];
        return touch.mState == TOUCH_STATE.RELEASE
            && touch.mTouchTime is > 0 and < DefineInput.IS_LONG_TOUCH_TIME
            && GetMoveDistance_Screen(id) < DefineInput.CLICK_RANGE;
    }

    /// <summary>
    /// Whether a press that is just being reported follows at once on another touch of the same place. This frame's touches are taken
    /// over only later.
    /// </summary>
    public static bool IsTouchRepeated() =>
        Clock.Time - mLastTouch.Time < DefineInput.REPEATED_TOUCH_TIME
            && Vector2.Distance(mLastTouch.Place, Input.Pointer) * Screen.UnitsPerPixel < DefineInput.CLICK_RANGE;

    /// <summary>Whether the first finger was lifted in this frame after a quick stroke.</summary>
    public static bool IsFlick()
    {
        ref readonly var touch = ref mTouchList[0];
        return mEnable && touch.mState == TOUCH_STATE.RELEASE
            && touch.mFlickTime is > 0 and < DefineInput.IS_FLICK_TIME
            && GetMoveDistance_Screen(0) > DefineInput.FLICK_RANGE;
    }

    /// <summary>A finger that slides in from a bar beside the picture counts as pressed, one that slides out as lifted.</summary>
    private static void Take(in Touch touch, ref TouchInfo slot)
    {
        bool wasHere = slot.mState != TOUCH_STATE.NONE, isHere = IsOnScreen(touch.Position);
        if (touch.Phase == TouchPhase.Cancelled || !(wasHere || (isHere && !touch.IsOver)))
        {
            slot = new();
            mIsPointMove = false;
            return;
        }
        slot.mPosition = touch.Position;
        slot.mTouchTime += Clock.FrameTime;
        slot.mFlickTime += Clock.FrameTime;
        if (!wasHere)
        {
            slot.mState = TOUCH_STATE.PUSH;
            slot.mBeganPos = touch.Position;
            slot.mTouchTime = slot.mFlickTime = 0;
            if (touch is { Finger: 0, IsWheel: false }) ShowTouchEffect(touch.Position);
        }
        else if (!isHere || touch.IsOver)
        {
            slot.mState = TOUCH_STATE.RELEASE;
            if (touch is { Finger: 0, IsWheel: false }) mLastTouch = (Clock.Time, touch.Position);
            mIsPointMove &= isHere;
        }
        else if (touch.Phase == TouchPhase.Stationary)
        {
            slot.mState = TOUCH_STATE.STAY;
            slot.mFlickTime = 0;
        }
        else
        {
            slot.mState = TOUCH_STATE.MOVE;
            mIsPointMove = true;
        }
    }

    private static bool IsOnScreen(Vector2 position) =>
        ScreenManager.GetUIScreenPos(position.X, position.Y) is var place && !IsOutOfGameScreen(place.X, place.Y);

    private static void ShowTouchEffect(Vector2 position)
    {
        // The pictures of the light come with the package set-up.
        if (SceneStateManager.GetSceneLevel() < DefineScene.SCENE.START) return;
        mTouchEffectFollow?.Destroy();
        mTouchEffectFollow = UIManager.CreateTouchEffect(position);
        mTimeCount = 0;
    }

    private static void FollowFinger(SceneObject light, in TouchInfo finger)
    {
        if (finger.mState == TOUCH_STATE.MOVE) UIManager.MoveTouchEffect(light, finger.mPosition);
        if (finger.mState is not (TOUCH_STATE.NONE or TOUCH_STATE.RELEASE)) return;
        // The sparks round the light end with the touch, the light itself a little later.
        if (mTimeCount == 0) StopSparks(light.Children[0].Children);
        mTimeCount += Clock.FrameTime;
        if (mTimeCount >= TIME_TOUCH_EFFECT_VANISH_START) StopSparks(light.Children);
        if (mTimeCount >= TIME_TOUCH_EFFECT_DESTROY) light.Destroy();
    }

    private static void StopSparks(ItemList<SceneObject> sparks)
    {
        foreach (var spark in sparks)
        {
            if (spark.Get<ParticleSystem>() is { } emitter) emitter.Emits = false;
        }
    }
}
