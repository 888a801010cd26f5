using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which something is about to change hands.</summary>
[Window(UI_CALL_DEFINITION.ITEM_CONFIRMATION, PATH_PREFAB_UI_COMMON + "UI_Confirmation", Frame = 2, Message = true, Stays = true)]
public sealed class UIConfirmationManager : UIWindowManager<UIConfirmationController>
{
    public UIConfirmationController GetConfirmationController() => Controller;
}
