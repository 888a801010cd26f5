using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that tells what a piece of furniture takes before it is made.</summary>
[Window(UI_CALL_DEFINITION.FURNITURE_CONFIRMATION, PATH_PREFAB_UI_COMMON + "UI_Material_Confirmation", Frame = 2, Message = true)]
public sealed class UIFurnitureConfirmationManager : UIWindowManager<UIFurnitureConfirmationController>
{
    public UIFurnitureConfirmationController GetFurnitureConfirmationController() => Controller;
}
