namespace Quorel;

/// <summary>
/// The fingers as the game sees them: where they went down, how far they have come, and whether that was a click or a flick.
/// A press and a release are seen in exactly one frame.
/// </summary>
public static class InputManager
{
    private static readonly TouchInfo[] mTouchList = new TouchInfo[DefineInput.TOUCH_MAX];
    private static bool mEnable;
    private static int mTouchCount;
    private static float mPinchDistance;

    public enum TOUCH_STATE
    {
        NONE = -1,
        PUSH = 0,
        MOVE = 1,
        STAY = 2,
        RELEASE = 3,
        CANCEL = 4,
    }

    /// <summary>One finger; places in pixels of the screen from the bottom left.</summary>
    public struct TouchInfo()
    {
        public TOUCH_STATE mState = TOUCH_STATE.NONE;
        public Vector2 mBeganPos;
        public Vector2 mReleasePos;
        public Vector2 mPosition;
        public Vector2 mPositionPrev;

        /// <summary>Seconds since the press.</summary>
        public float mTouchTime = -1;

        /// <summary>Seconds since the press or since the finger last rested.</summary>
        public float mFlickTime = -1;
        public int mFingerID = -1;
    }

    public static void Initialize()
    {
        TouchFunctions.SetRaycastEnable(true);
        mEnable = true;
        mTouchCount = 0;
        mTouchList.AsSpan().Fill(new());
    }

    public static void Update()
    {
        mTouchCount = Input.Touches.Length;
        mPinchDistance = mTouchCount < 2 ? 0 : Vector2.Distance(mTouchList[0].mPosition, mTouchList[1].mPosition);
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

    public static Vector2 GetFlickDir() => GetMoveDiff(0);

    /// <summary>Distance of the first two fingers; 0 when one is missing.</summary>
    public static float GetPinchDistance() => mPinchDistance;

    public static bool IsPinchStart() =>
        mEnable && (mTouchList[0].mState == TOUCH_STATE.PUSH || mTouchList[1].mState == TOUCH_STATE.PUSH);

    /// <summary>Whether the finger was lifted in this frame after a short touch that stayed in its place.</summary>
    public static bool IsClick(int id)
    {
        ref readonly var touch = ref mTouchList[id];
        return mEnable && touch.mState == TOUCH_STATE.RELEASE
            && touch.mTouchTime is > 0 and < DefineInput.IS_LONG_TOUCH_TIME
            && Way(touch) < DefineInput.CLICK_RANGE;
    }

    /// <summary>Whether the first finger was lifted in this frame after a quick stroke.</summary>
    public static bool IsFlick()
    {
        ref readonly var touch = ref mTouchList[0];
        return mEnable && touch.mState == TOUCH_STATE.RELEASE
            && touch.mFlickTime is > 0 and < DefineInput.IS_FLICK_TIME
            && Way(touch) > DefineInput.FLICK_RANGE;
    }

    /// <summary>From press to release, in UI-screen units.</summary>
    private static float Way(in TouchInfo touch) =>
        Vector2.Distance(touch.mBeganPos, touch.mReleasePos) * Screen.UnitsPerPixel;
}
