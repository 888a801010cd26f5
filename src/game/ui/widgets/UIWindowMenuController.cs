namespace Quorel;

/// <summary>
/// The frame that menus share, with a return button at which each menu sets its own way back.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_Menu_02")]
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_Menu_03")]
public class UIWindowMenuController : UIWindowController
{
    [Child("Button_Return", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mButtonControllerReturn = null!;

    public override void Initialize()
    {
        base.Initialize();
        ResetReturnListener();
        SetReturnButton(false);
    }

    public void SetReturnButton(bool b) => mButtonControllerReturn.Object.IsActive = b;

    /// <summary>What tutorials point at.</summary>
    public SceneObject GetReturnButton() => mButtonControllerReturn.Object;

    public void SetReturnButtonInteractable(bool b) => mButtonControllerReturn.SetInteractable(b);

    public void AddReturnListener(Action func) => mButtonControllerReturn.AddListenerOnClick(func);

    public void ResetReturnListener() => mButtonControllerReturn.RemoveAllListenersOnClick();

    /// <summary>Shows the return button with this action alone.</summary>
    public void SetReturn(Action func)
    {
        ResetReturnListener();
        AddReturnListener(func);
        SetReturnButton(true);
    }

    /// <summary>Lets the return button close a window and lead to another step.</summary>
    public void SetReturn(DefineUI.UI_CALL_DEFINITION window, Action next) => SetReturn(() =>
    {
        UIManager.Close(window);
        next();
    });
}
