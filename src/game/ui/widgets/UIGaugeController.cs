/*
 * Drives the fill of one image from a current value and a maximum. Setting either refills the
 * image at once. A gradual change needs the goal first and then SetStateMoving; from there OnStep
 * runs the state machine, and ProcessMoving goes a step at a time until SetFinished lands on the
 * goal and asks for rest. Initialize must come before a state is requested.
 */
namespace Quorel;

/// <summary>Fills an image by a value, and lets the value run to a goal: the whole way in a second.</summary>
public sealed class UIGaugeController : Component
{
    /// <summary>Part of the maximum that a frame covers.</summary>
    public const float GAUGE_MOVE_SPEED = 1f / 30;

    private StateManager<GAUGE_STATE>? mStateManager;
    private Image? mImageGauge;
    private float mValueMin, mValueNow, mValueGoal, mValueMax, mGaugeMove;

    public enum GAUGE_STATE
    {
        NONE = -1,
        WAIT = 0,
        MOVING = 1,
    }

    public void Initialize(Image? gauge)
    {
        mImageGauge = gauge;
        mGaugeMove = 1;
        // A later call swaps the image and resets the direction, but the states stay registered
        // once and a running move is not stopped.
        if (mStateManager is not null) return;
        mStateManager = new();
        mStateManager.Initialize();
        mStateManager.RegistState(GAUGE_STATE.WAIT, ProcessWait);
        mStateManager.RegistState(GAUGE_STATE.MOVING, ProcessMoving);
        mStateManager.SetInitState(GAUGE_STATE.WAIT);
    }

    public void SetValueMin(float value_min) => mValueMin = value_min;

    public void SetValueNow(float value_now)
    {
        mValueNow = value_now;
        Fill();
    }

    public void SetValueGoal(float value_goal) => mValueGoal = value_goal;

    public void SetValueMax(float value_max)
    {
        mValueMax = value_max;
        Fill();
    }

    public float GetValueNow() => mValueNow;

    public void SetStateMoving()
    {
        mGaugeMove = mValueGoal >= mValueNow ? 1 : -1;
        mStateManager!.SetNextState(GAUGE_STATE.MOVING);
    }

    public void SetStateWait() => mStateManager!.SetNextState(GAUGE_STATE.WAIT);

    /// <summary>Jumps to the goal.</summary>
    public void SetFinished()
    {
        SetValueNow(mValueGoal);
        SetStateWait();
    }

    /// <summary>
    /// Counts a move that has been requested but is not the current state yet.
    /// </summary>
    public bool IsMoving() => mStateManager is { } state && (state.GetStateEnum() == GAUGE_STATE.MOVING
        || (state.IsRegistNextState() && state.GetNextStateEnum() == GAUGE_STATE.MOVING));

    public void ProcessWait() { }

    public void ProcessMoving()
    {
        SetValueNow(mValueNow + mGaugeMove * mValueMax * GAUGE_MOVE_SPEED);
        // The sign lets one test serve both directions. With a maximum of 300 a step is 10, so
        // towards a goal of 25 the value goes 0, 10, 20, 30; then 1 × (25 − 30) is below 0 and
        // SetFinished sets 25.
        if (mGaugeMove * (mValueGoal - mValueNow) <= 0) SetFinished();
    }

    protected override void OnStep() => mStateManager?.Update();

    private void Fill()
    {
        if (mImageGauge.Exists()) mImageGauge.Fill = mValueNow / mValueMax;
    }
}
