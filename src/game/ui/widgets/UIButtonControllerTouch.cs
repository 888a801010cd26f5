/*
 * Tells a short touch from a long one with a small state machine. OnPointerDown runs the touched
 * listeners at once and sets TOUCHED; OnStep then drives the state's process, which moves on to
 * TOUCHED_LONG after the threshold and calls the update listeners at each interval. Lifting the
 * finger, a second finger or a button switched off leads back to WAIT. Clicks still go through the
 * base class with listeners of their own. Initialize has to come before the SetState methods.
 */
namespace Quorel;

/// <summary>A button that also answers a finger at once, and goes on while it is held: steppers, places on a map.</summary>
public sealed class UIButtonControllerTouch : UIButtonController, IPointerDown
{
    private readonly List<Action> mListEventFuncOnTouched = [], mListEventFuncOnTouchedLong = [],
        mListEventFuncOnTouchedLongUpdate = [];
    private StateManager<BUTTON_TOUCH_STATE>? mStateManager;
    /// <summary>
    /// The count serves both the threshold and the interval, so it must go back to 0 between the
    /// two.
    /// </summary>
    private float mTouchTimeCount, mTouchTimeThreshold, mTouchTimeUpdateInterval;

    public enum BUTTON_TOUCH_STATE
    {
        NONE = -1,
        WAIT = 0,
        TOUCHED = 1,
        TOUCHED_LONG = 2,
    }

    /// <summary>Whether the finger that went down is still the only one on the screen.</summary>
    private bool IsHeld => InputManager.GetTouchCount() == 1 && IsInteractable()
        && InputManager.GetTouchInfo(0).mState != InputManager.TOUCH_STATE.RELEASE;

    public override void Initialize()
    {
        base.Initialize();
        if (mStateManager is null)
        {
            mStateManager = new();
            mStateManager.Initialize();
            mStateManager.RegistState(BUTTON_TOUCH_STATE.WAIT, ProcessWait);
            mStateManager.RegistState(BUTTON_TOUCH_STATE.TOUCHED, ProcessTouched);
            mStateManager.RegistState(BUTTON_TOUCH_STATE.TOUCHED_LONG, ProcessTouchedLong);
            mStateManager.SetInitState(BUTTON_TOUCH_STATE.WAIT);
        }
        // Each call clears the times, so set threshold and interval after it. Left at 0, they make
        // a held touch long at its first step and run the update listeners at every step.
        mTouchTimeCount = mTouchTimeThreshold = mTouchTimeUpdateInterval = 0;
    }

    /// <summary>Seconds after which a touch counts as long.</summary>
    public void SetThreshold(float time) => mTouchTimeThreshold = time;

    /// <summary>Seconds between the calls during a long touch.</summary>
    public void SetInterval(float time) => mTouchTimeUpdateInterval = time;

    public void AddListenerOnTouched(Action? func) => Listeners.Add(mListEventFuncOnTouched, func);

    public void RemoveListenerOnTouched(Action func) => mListEventFuncOnTouched.Remove(func);

    public void RemoveAllListenersOnTouched() => mListEventFuncOnTouched.Clear();

    public void AddListenerOnTouchedLong(Action? func) => Listeners.Add(mListEventFuncOnTouchedLong, func);

    public void RemoveListenerOnTouchedLong(Action func) => mListEventFuncOnTouchedLong.Remove(func);

    public void RemoveAllListenersOnTouchedLong() => mListEventFuncOnTouchedLong.Clear();

    public void AddListenerOnTouchedLongUpdate(Action? func) => Listeners.Add(mListEventFuncOnTouchedLongUpdate, func);

    public void RemoveListenerOnTouchedLongUpdate(Action func) => mListEventFuncOnTouchedLongUpdate.Remove(func);

    public void RemoveAllListenersOnTouchedLongUpdate() => mListEventFuncOnTouchedLongUpdate.Clear();

    public void RemoveAllListeners()
    {
        RemoveAllListenersOnClick();
        RemoveAllListenersOnTouched();
        RemoveAllListenersOnTouchedLong();
        RemoveAllListenersOnTouchedLongUpdate();
    }

    public void SetStateWait()
    {
        mTouchTimeCount = 0;
        mStateManager!.SetNextState(BUTTON_TOUCH_STATE.WAIT);
    }

    public void SetStateTouched()
    {
        Listeners.Run(mListEventFuncOnTouched);
        mStateManager!.SetNextState(BUTTON_TOUCH_STATE.TOUCHED);
    }

    public void SetStateTouchedLong()
    {
        // Starting from 0 again puts the first update a full interval after the long touch began:
        // threshold 0.5 and interval 0.1 give it at about 0.6 seconds.
        mTouchTimeCount = 0;
        Listeners.Run(mListEventFuncOnTouchedLong);
        mStateManager!.SetNextState(BUTTON_TOUCH_STATE.TOUCHED_LONG);
    }

    public void ProcessWait() { }

    public void ProcessTouched()
    {
        mTouchTimeCount += Clock.FrameTime;
        // The finger is checked before the time, so one lifted in the very frame that reaches the
        // threshold doesn't count as long.
        if (!IsHeld) SetStateWait();
        else if (mTouchTimeCount >= mTouchTimeThreshold) SetStateTouchedLong();
    }

    public void ProcessTouchedLong()
    {
        mTouchTimeCount += Clock.FrameTime;
        if (!IsHeld)
        {
            SetStateWait();
        }
        else if (mTouchTimeCount >= mTouchTimeUpdateInterval)
        {
            // The surplus is dropped, not carried over: with frames of 0.04 and an interval of 0.1
            // the call comes after three frames, at 0.12.
            mTouchTimeCount = 0;
            Listeners.Run(mListEventFuncOnTouchedLongUpdate);
        }
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (mStateManager is null || !IsInteractable()) return;
        if (InputManager.GetTouchCount() > 1) SetStateWait();
        else SetStateTouched();
    }

    protected override void OnStep() => mStateManager?.Update();
}
