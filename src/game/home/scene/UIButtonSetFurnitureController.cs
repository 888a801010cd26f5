namespace Quorel;

/// <summary>The button that lets the player change the room. It slides in and out, and is gone once it has slid out.</summary>
[Template(Path)]
[Child("Button/Text_Button", Text = CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0508001)]
public sealed class UIButtonSetFurnitureController : UIWindowController
{
    public const string Path = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Button_Set_Furniture";
    public const string OPEN_ANIM_NAME = "UI_Button_Set_Furniture_Controller_In";
    public const string CLOSE_ANIM_NAME = "UI_Button_Set_Furniture_Controller_Out";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button")] private readonly UIButtonController mButtonController = null!;

    public void SetFuncButton(Action action) => mButtonController.SetListenerOnClick(action);

    /// <param name="moment">Let it stand there at once.</param>
    public void SetAnimationOpen(bool moment)
    {
        Object.IsActive = true;
        mAnimator.Play(OPEN_ANIM_NAME, 0, moment ? 1 : 0);
    }

    /// <inheritdoc cref="SetAnimationOpen"/>
    public void SetAnimationClose(bool moment) => mAnimator.Play(CLOSE_ANIM_NAME, 0, moment ? 1 : 0);

    public void SetButtonInteractable(bool b) => mButtonController.SetInteractable(b);

    public bool IsButtonInteractable() => mButtonController.IsInteractable();

    protected override void OnStep()
    {
        if (mAnimator.StateName == CLOSE_ANIM_NAME && mAnimator.NormalisedTime >= 1) Object.IsActive = false;
    }
}
