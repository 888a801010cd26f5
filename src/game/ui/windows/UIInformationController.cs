/*
 * Runs a banner through three states, which OnStep advances: opening lasts until the slide-in has
 * played, waiting until a touch, and closing until the slide-out has played, when UIManager is
 * told to close the window. SetStateOpening and SetStateClosing start the animation that their
 * state then polls. UIInformationManager calls SetStateOpening after closing, so a banner shut
 * halfway through its slide-out starts from the slide-in next time.
 */
using static Quorel.InputManager;

namespace Quorel;

/// <summary>A line of information that slides in, waits for a touch anywhere and slides out again.</summary>
public sealed class UIInformationController : UIWindowController
{
    private readonly StateManager<UI_INFORMATION_STATE> mStateManager = new();
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Text_Information")] private readonly Text mTextMessage = null!;

    public enum UI_INFORMATION_STATE
    {
        NONE = -1,
        OPENING = 0,
        WAIT = 1,
        CLOSING = 2,
    }

    public override void Initialize()
    {
        base.Initialize();
        SetMessage("");
    }

    public void SetStateOpening()
    {
        mAnimator.Play("UI_Information_Controller_In", 0, 0);
        mStateManager.SetNextState(UI_INFORMATION_STATE.OPENING);
    }

    public void SetStateWait() => mStateManager.SetNextState(UI_INFORMATION_STATE.WAIT);

    public void SetStateClosing()
    {
        mAnimator.Play("UI_Information_Controller_Out");
        mStateManager.SetNextState(UI_INFORMATION_STATE.CLOSING);
    }

    public void SetMessage(string message) => mTextMessage.Value = message;

    protected override void OnCreated()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(UI_INFORMATION_STATE.OPENING, ProcessOpening);
        mStateManager.RegistState(UI_INFORMATION_STATE.WAIT, ProcessWait);
        mStateManager.RegistState(UI_INFORMATION_STATE.CLOSING, ProcessClosing);
        mStateManager.SetInitState(UI_INFORMATION_STATE.OPENING);
    }

    protected override void OnStep() => mStateManager.Update();

    private void ProcessOpening()
    {
        // Progress counts from 0 to 1, so at 0.9 the state stays OPENING and the next step checks
        // again.
        if (mAnimator.NormalisedTime >= 1) SetStateWait();
    }

    private void ProcessWait()
    {
        if (PointerEvents.IsBelated) return;
        // A finger that is held or moving counts like a new push, so a touch begun during the
        // slide-in can close the banner too.
        if (GetTouchInfo(0).mState is TOUCH_STATE.PUSH or TOUCH_STATE.MOVE or TOUCH_STATE.STAY) SetStateClosing();
    }

    private void ProcessClosing()
    {
        if (mAnimator.NormalisedTime >= 1) UIManager.Close(DefineUI.UI_CALL_DEFINITION.INFORMATION);
    }
}
