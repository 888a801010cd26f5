namespace Quorel;

/// <summary>A coloured sheet over the whole screen, with which events darken, tint and light up what lies behind.</summary>
public sealed class UIFullScreenController : UIWindowController
{
    private readonly StateManager<FILTER_STATE> mStateManager = new();
    [Child("Screen")] private readonly Image mImageScreen = null!;
    private Colour mTargetColor;
    private float mTargetTimeFade, mWaitTimeFade;
    private bool mIsMove;

    public enum FILTER_STATE
    {
        WAIT = 0,
        MOVE = 1,
        STOP_FILTER = 2,
    }

    public override void Initialize()
    {
        base.Initialize();
        mTargetColor = mImageScreen.Colour = default;
        mStateManager.Initialize();
        mStateManager.RegistState(FILTER_STATE.WAIT, static () => { });
        mStateManager.RegistState(FILTER_STATE.MOVE, ProcessMove);
        mStateManager.RegistState(FILTER_STATE.STOP_FILTER, ProcessStopFilter);
        mStateManager.SetInitState(FILTER_STATE.WAIT);
    }

    public void SetColor(Colour color) => mTargetColor = color;

    /// <param name="time">Seconds; 0 changes the colour at once.</param>
    public void SetTimeFade(float time) => mTargetTimeFade = time;

    /// <summary>Fades to the colour that was set.</summary>
    public void SetStateMove() => Begin(FILTER_STATE.MOVE);

    /// <summary>Fades away and closes the window.</summary>
    public void SetStateStopFilter() => Begin(FILTER_STATE.STOP_FILTER);

    public void SetStateWait()
    {
        mIsMove = false;
        mTargetTimeFade = mWaitTimeFade = 0;
        mStateManager.SetNextState(FILTER_STATE.WAIT);
    }

    public bool IsMoving() => mIsMove;

    protected override void OnStep() => mStateManager.Update();

    private void Begin(FILTER_STATE state)
    {
        mIsMove = true;
        mWaitTimeFade = 0;
        mStateManager.SetNextState(state);
    }

    private void ProcessMove()
    {
        // Each frame goes on from the colour that the last one left.
        mImageScreen.Colour = Colour.Lerp(mImageScreen.Colour, mTargetColor, Advance());
        if (mTargetTimeFade < mWaitTimeFade) SetStateWait();
    }

    private void ProcessStopFilter()
    {
        mImageScreen.Colour *= 1 - Advance();
        if (mTargetTimeFade >= mWaitTimeFade) return;
        SetStateWait();
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.FULLSCREEN_FILTER);
    }

    /// <returns>How much of the fade has passed.</returns>
    private float Advance()
    {
        mWaitTimeFade += Clock.FrameTime;
        return mTargetTimeFade > 0 ? Math.Min(mWaitTimeFade / mTargetTimeFade, 1) : 1;
    }
}
