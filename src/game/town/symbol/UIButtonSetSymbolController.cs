namespace Quorel;

/// <summary>The button in the park that leads to the choice of the town's symbol. It slides in and out.</summary>
[Template(DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Button_Set_Symbol")]
[Child("Button/Text_Button", Text = CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0508012)]
public sealed class UIButtonSetSymbolController : UIWindowController
{
    public const string OPEN_ANIM_NAME = "UI_Button_Set_Furniture_Controller_In";
    public const string CLOSE_ANIM_NAME = "UI_Button_Set_Furniture_Controller_Out";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button")] private readonly UIButtonController mButtonController = null!;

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
        if (mAnimator.StateName == CLOSE_ANIM_NAME && mAnimator.NormalisedTime >= 1) mButtonController.Object.IsActive = false;
    }
}
