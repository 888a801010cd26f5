/*
 * Runs the button of a die through four states. SetActive starts the In motion with the button
 * unusable, and when that ends the button rests in DISABLE until SetInteractable(true) wakes it.
 * It then waits in WAIT_OFF or WAIT_ON, and each click swaps the two and calls the matching
 * listener. Every change of state goes through Go, so that motion, usability and state change
 * together; mIsButtonOn remembers the choice apart from the state.
 */
namespace Quorel;

/// <summary>The die that the player has picked up: a touch uses it for this turn, another one puts it back.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Button_Dice_Minigame_01")]
public sealed class UIFieldButtonDiceMinigame01Controller : UIWindowController
{
    private const string Motion = "UI_Button_Dice_Minigame_01_Controller_";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button")] private readonly UIButtonController mButtonController = null!;
    private readonly StateManager<BUTTON_DICE_STATE> mStateManager = new();
    private bool mIsButtonOn;
    private Action? mFuncButtonOn, mFuncButtonOff;

    public enum BUTTON_DICE_STATE
    {
        NONE = -1,
        IN = 0,
        WAIT_OFF = 1,
        WAIT_ON = 2,
        DISABLE = 3,
    }

    public override void Initialize()
    {
        base.Initialize();
        mStateManager.Initialize();
        mStateManager.RegistState(BUTTON_DICE_STATE.IN, ProcessIn);
        mStateManager.RegistState(BUTTON_DICE_STATE.WAIT_OFF, static () => { });
        mStateManager.RegistState(BUTTON_DICE_STATE.WAIT_ON, static () => { });
        mStateManager.RegistState(BUTTON_DICE_STATE.DISABLE, static () => { });
        mStateManager.SetInitState(BUTTON_DICE_STATE.IN);
        mButtonController.SetListenerOnClick(Toggle);
        mIsButtonOn = false;
    }

    public void SetFuncButtonOn(Action action) => mFuncButtonOn = action;

    public void SetFuncButtonOff(Action action) => mFuncButtonOff = action;

    /// <summary>Lets the die appear unused, or takes it away.</summary>
    public void SetActive(bool b)
    {
        // The state goes back to IN when the button is taken away too, and the choice is
        // forgotten, so that nothing of the last die is left over. The listeners aren't told.
        SetStateIn();
        mIsButtonOn = false;
        Object.IsActive = b;
    }

    public bool IsInteractable() => mButtonController.IsInteractable();

    public void SetInteractable(bool b)
    {
        // A call that changes nothing must not start the motion again. While In plays the button
        // is unusable, so false lets the motion run on, but true cuts it short.
        if (b == IsInteractable()) return;
        // Disabling leaves mIsButtonOn alone, so a die that was in use comes back in WAIT_ON and
        // not in WAIT_OFF.
        if (!b) SetStateDisable();
        else if (mIsButtonOn) SetStateWaitOn();
        else SetStateWaitOff();
    }

    protected override void OnStep() => mStateManager.Update();

    private void SetStateIn() => Go(BUTTON_DICE_STATE.IN, "In", isUsable: false);

    private void SetStateWaitOff() => Go(BUTTON_DICE_STATE.WAIT_OFF, "Move", isUsable: true);

    private void SetStateWaitOn() => Go(BUTTON_DICE_STATE.WAIT_ON, "Use", isUsable: true);

    private void SetStateDisable()
    {
        Go(BUTTON_DICE_STATE.DISABLE, "Move", isUsable: false);
        // This must follow Go, which sets the speed to 1. The button then stands still in the Move
        // motion until the next Go.
        mAnimator.Speed = 0;
    }

    private void ProcessIn()
    {
        // IN leaves by itself only to DISABLE; a click is possible only after
        // SetInteractable(true).
        if (mAnimator.NormalisedTime >= 1) SetStateDisable();
    }

    private void Go(BUTTON_DICE_STATE state, string motion, bool isUsable)
    {
        // Undoes the standstill that SetStateDisable leaves behind; without it the next motion
        // wouldn't move.
        mAnimator.Speed = 1;
        mAnimator.Play(Motion + motion, 0, 0);
        mButtonController.SetInteractable(isUsable);
        mStateManager.SetNextState(state);
    }

    private void Toggle()
    {
        // Flag and state change before the listener is called, so a listener that calls SetActive
        // or SetInteractable finds the new choice and isn't overruled afterwards.
        mIsButtonOn = !mIsButtonOn;
        if (mIsButtonOn)
        {
            SetStateWaitOn();
            mFuncButtonOn?.Invoke();
        }
        else
        {
            SetStateWaitOff();
            mFuncButtonOff?.Invoke();
        }
    }
}
