/*
 * Runs the end of a talk as a small state machine that OnStep advances.
 * UIMessageSystemTalkController sets which buttons show and what they do, then calls SetStateOpen
 * or SetStateTutorial. A button marks its own flag, a touch elsewhere marks none, and both start
 * the closing animation. When that has played, SetStateClosed turns the flags into one action,
 * runs it and closes the talk window.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// What the player can do at the end of a talk in the town: give a present, ask for the villager's wish, look at the villager's
/// quests, or touch anything else and go. The buttons leave, the answer's action runs, and the talk is closed.
/// </summary>
[Template(Template)]
[Child("Button/Button_Present/Text_Name", Text = ID_UI_TEXT_0105002)]
[Child("Button/Button_Wish/Text_Name", Text = ID_UI_TEXT_0105003)]
[Child("Button/Button_Confirmation/Text_Name", Text = ID_UI_TEXT_0105004)]
public sealed class UIButtonMessageController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI + "Event/UI_Button_Message";

    private const string In = "UI_Button_Message_Controller_In", Out = "UI_Button_Message_Controller_Out";

    private readonly StateManager<UI_BUTTON_MESSAGE_STATE> mStateManager = new();
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button/Button_Present", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerPresent = null!;
    [Child("Button/Button_Wish", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerWish = null!;
    [Child("Button/Button_Confirmation", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerConfirmation = null!;
    /// <summary>
    /// Nothing in this class clears these after a talk, so an action stays set until its setter
    /// replaces it; null means that nothing runs.
    /// </summary>
    private Action? mFuncPresent, mFuncWish, mFuncConfirmation, mFuncOutside, mFuncTutorialClose;
    private bool mIsPresent, mIsWish, mIsConfirmation;

    public enum UI_BUTTON_MESSAGE_STATE
    {
        NONE = -1,
        TUTORIAL = 0,
        OPEN = 1,
        CLOSING = 2,
        CLOSED = 3,
    }

    /// <summary>Whether there is anything to choose; with a guest there is not.</summary>
    public bool HasButtons =>
        mButtonControllerPresent.Object.IsActive || mButtonControllerWish.Object.IsActive || mButtonControllerConfirmation.Object.IsActive;

    public override void Initialize()
    {
        base.Initialize();
        mStateManager.Initialize();
        // TUTORIAL and CLOSED do nothing in a step: the tutorial's callback leads out of the
        // first, and the next call of SetStateOpen or SetStateTutorial out of the second.
        mStateManager.RegistState(UI_BUTTON_MESSAGE_STATE.TUTORIAL, static () => { });
        mStateManager.RegistState(UI_BUTTON_MESSAGE_STATE.OPEN, ProcessOpen);
        mStateManager.RegistState(UI_BUTTON_MESSAGE_STATE.CLOSING, ProcessClosing);
        mStateManager.RegistState(UI_BUTTON_MESSAGE_STATE.CLOSED, static () => { });
        mStateManager.SetInitState(UI_BUTTON_MESSAGE_STATE.OPEN);
        mButtonControllerPresent.SetListenerOnClick(() => Answer(out mIsPresent));
        mButtonControllerWish.SetListenerOnClick(() => Answer(out mIsWish));
        mButtonControllerConfirmation.SetListenerOnClick(() => Answer(out mIsConfirmation));
    }

    public void SetButtonPresentActive(bool b) => mButtonControllerPresent.Object.IsActive = b;

    public void SetButtonPresentInteractable(bool b) => mButtonControllerPresent.SetInteractable(b);

    public void SetButtonWishActive(bool b) => mButtonControllerWish.Object.IsActive = b;

    public void SetButtonWishInteractable(bool b) => mButtonControllerWish.SetInteractable(b);

    public void SetButtonConfirmationActive(bool b) => mButtonControllerConfirmation.Object.IsActive = b;

    public void SetButtonConfirmationInteractable(bool b) => mButtonControllerConfirmation.SetInteractable(b);

    public void SetFuncButtonPresent(Action? action) => mFuncPresent = action;

    public void SetFuncButtonWish(Action? action) => mFuncWish = action;

    public void SetFuncButtonConfirmation(Action? action) => mFuncConfirmation = action;

    /// <summary>What a touch beside the buttons does.</summary>
    public void SetFuncOutside(Action? action) => mFuncOutside = action;

    public void SetFuncTutorialClose(Action? action) => mFuncTutorialClose = action;

    /// <summary>Explains something first; the buttons come when that is closed.</summary>
    public void SetStateTutorial(CTutorialData.TUTORIAL_TYPE tutorial_type)
    {
        // While this state lasts, touches meant for the tutorial are not read as answers, because
        // its step is empty.
        mStateManager.SetNextState(UI_BUTTON_MESSAGE_STATE.TUTORIAL);
        new TutorialManager().Open(tutorial_type, () =>
        {
            // mFuncTutorialClose is read when the tutorial closes, not when it opens, so the talk
            // can still set it after calling SetStateTutorial.
            SetStateOpen();
            mFuncTutorialClose?.Invoke();
        }, false);
    }

    public void SetStateOpen()
    {
        // Enabled is set as well as IsActive, because the talk's SetButtonMessageActive may have
        // switched it off while showing the buttons.
        Object.IsActive = Enabled = true;
        // A flag left from the last talk would otherwise win over a touch beside the buttons in
        // this one.
        mIsPresent = mIsWish = mIsConfirmation = false;
        mAnimator.Play(In);
        mStateManager.SetNextState(UI_BUTTON_MESSAGE_STATE.OPEN);
    }

    public void SetStateClosing()
    {
        mAnimator.Play(Out);
        mStateManager.SetNextState(UI_BUTTON_MESSAGE_STATE.CLOSING);
    }

    public void SetStateClosed()
    {
        // The first flag that is set decides, in the order present, wish, confirmation; with none
        // set it was a touch outside. If only mIsWish is true, mFuncWish runs, and if that is null
        // the window still closes.
        var answer = mIsPresent ? mFuncPresent : mIsWish ? mFuncWish : mIsConfirmation ? mFuncConfirmation : mFuncOutside;
        // The action runs before the window closes, so it still finds the talk as it was.
        answer?.Invoke();
        UIManager.Close(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW);
        mStateManager.SetNextState(UI_BUTTON_MESSAGE_STATE.CLOSED);
    }

    public bool IsClosed() => mStateManager.GetStateEnum() == UI_BUTTON_MESSAGE_STATE.CLOSED;

    protected override void OnStep() => mStateManager.Update();

    /// <summary>
    /// The field itself is passed by out, so one method serves all three buttons; it has to be
    /// marked before the closing ends and SetStateClosed reads it.
    /// </summary>
    private void Answer(out bool flag)
    {
        flag = true;
        SetStateClosing();
    }

    private void ProcessOpen()
    {
        // A change of state is already waiting, for instance after a button's click, and the same
        // touch must not start the closing again.
        if (mStateManager.IsRegistNextState()) return;
        // The touch that ended the talk isn't an answer yet.
        if (mButtonControllerPresent.Object.IsActive && mAnimator.StateName == In) return;
        // No flag is set here, so this touch ends in mFuncOutside.
        if (InputManager.IsClick(0)) SetStateClosing();
    }

    private void ProcessClosing()
    {
        if (mAnimator.NormalisedTime >= 1) SetStateClosed();
    }
}
