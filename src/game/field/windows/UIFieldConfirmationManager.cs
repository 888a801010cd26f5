using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The page that tells how the player is doing on a stage.</summary>
[Window(UI_CALL_DEFINITION.FIELD_CONFIRMATION, PATH_PREFAB_UI_FIELD + "UI_Field_Confirmation",
    Panel = 1, Frame = 2, FramePanel = 2, Needs = [UIFieldConfirmationController.Deck])]
public sealed class UIFieldConfirmationManager : UIFieldPageManager<UIFieldConfirmationController>
{
    public UIFieldConfirmationController GetFieldConfirmationController() => Controller;
}
