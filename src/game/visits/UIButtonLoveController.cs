/*
 * Wraps the button of the heart prefab: VisitManager loads it by Path, places it, and then hands
 * in the click handler and whether it can be pressed, both passed on to the child button.
 */
namespace Quorel;

/// <summary>The button that leaves a heart in a friend's home.</summary>
[Template(Path)]
[Child("Button/Text_Button", Text = CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_VISIT_LOVE)]
public sealed class UIButtonLoveController : UIWindowController
{
    public const string Path = DefineResource.PATH_PREFAB_UI + "Friend/UI_Button_Love";

    [Child("Button")] private readonly UIButtonController mButtonControllerLove = null!;

    public void SetListenerOnClick(Action action) => mButtonControllerLove.SetListenerOnClick(action);

    public void SetInteractable(bool value) => mButtonControllerLove.SetInteractable(value);
}
