using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The post box: what the server keeps for the player.</summary>
[Window(UI_CALL_DEFINITION.PRESENT_BOX, PATH_PREFAB_UI_COMMON + "UI_PresentBox_List", Frame = 2,
    Needs = [UIPresentBoxItemController.Template])]
public sealed class UIPresentBoxManager : UIWindowManager<UIPresentBoxController>
{
    public override void Initialize()
    {
        base.Initialize();
        Controller.SetPresentList();
        SetCloseFunc(static () => UIManager.Close(UI_CALL_DEFINITION.PRESENT_BOX));
    }

    /// <param name="action">Closes the window; also runs when everything has been taken.</param>
    public void SetCloseFunc(Action action)
    {
        GetWindowMenuController().SetReturn(action);
        Controller.SetCloseFunc(action);
    }
}
