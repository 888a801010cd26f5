using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that tells what a work costs before it begins.</summary>
[Window(UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION, PATH_PREFAB_UI_MYTOWN + "UI_Carpenter_HomeConfirmation",
    Frame = 2, Message = true)]
public sealed class UICarpenterHomeConfirmationManager : UIWindowManager<UICarpenterHomeConfirmationController>
{
    public UICarpenterHomeConfirmationController GetCarpenterHomeConfirmationController() => Controller;
}
