using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The dialog for errors, in front of everything and there in all scenes.</summary>
[Window(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_Dialog_02",
    Name = "UI_Window_Dialog_Error", Panel = 3, Stays = true)]
public sealed class UIWindowDialogErrorManager : UIWindowManager<UIWindowDialogErrorController>
{
    public UIWindowDialogErrorController GetWindowDialogErrorController() => Controller;
}
