/*
 * Passes click actions and visibility on to two child buttons, bound by the names in their
 * attributes, and keeps no state of the stairs itself, so the caller decides what a click does and
 * when each button shows.
 */
namespace Quorel;

/// <summary>The two buttons that lead up and down the stairs.</summary>
[Template(Path)]
public sealed class UIButtonStepsController : UIWindowController
{
    public const string Path = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Button_Steps";

    [Child("Button_Up")] private readonly UIButtonController mButtonControllerUp = null!;
    [Child("Button_Down")] private readonly UIButtonController mButtonControllerDown = null!;

    public void SetFuncButtonUp(Action action) => mButtonControllerUp.SetListenerOnClick(action);

    public void SetFuncButtonDown(Action action) => mButtonControllerDown.SetListenerOnClick(action);

    public void SetButtonUpActive(bool b) => mButtonControllerUp.Object.IsActive = b;

    public void SetButtonDownActive(bool b) => mButtonControllerDown.Object.IsActive = b;
}
