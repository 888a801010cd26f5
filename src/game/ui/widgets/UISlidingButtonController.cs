/*
 * Slides a button in or out by playing one of two animator states. SetAnimationOpen activates the
 * button before its slide, and OnStep deactivates it once the closing state has reached its end.
 */
namespace Quorel;

/// <summary>A button that slides in and out, and is gone once it has slid out.</summary>
public abstract class UISlidingButtonController : UIWindowController
{
    public const string OPEN_ANIM_NAME = "UI_Button_Set_Furniture_Controller_In";
    public const string CLOSE_ANIM_NAME = "UI_Button_Set_Furniture_Controller_Out";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button")] private readonly UIButtonController mButtonController = null!;

    /// <summary>
    /// Stays true after the slide in has ended, until another state plays.
    /// </summary>
    public bool IsOpenAnimationState() => mAnimator.StateName == OPEN_ANIM_NAME;

    /// <param name="moment">At once, without sliding.</param>
    public void SetAnimationOpen(bool moment)
    {
        mButtonController.Object.IsActive = true;
        mAnimator.Play(OPEN_ANIM_NAME, 0, moment ? 1 : 0);
    }

    /// <inheritdoc cref="SetAnimationOpen"/>
    public void SetAnimationClose(bool moment) => mAnimator.Play(CLOSE_ANIM_NAME, 0, moment ? 1 : 0);

    public void SetButtonInteractable(bool b) => mButtonController.SetInteractable(b);

    public bool IsButtonInteractable() => mButtonController.IsInteractable();

    public void SetFuncButton(Action action) => mButtonController.SetListenerOnClick(action);

    protected override void OnStep()
    {
        // A close without sliding starts at 1, the state's end, so this hides the button at the
        // next step.
        if (mAnimator.StateName == CLOSE_ANIM_NAME && mAnimator.NormalisedTime >= 1) mButtonController.Object.IsActive = false;
    }
}
