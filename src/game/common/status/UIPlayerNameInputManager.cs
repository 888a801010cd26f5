using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that asks for the player's and the town's name.</summary>
[Window(UI_CALL_DEFINITION.NAME_INPUT, DefineResource.PATH_PREFAB_UI_PLAYER + "UI_NameInput", Name = "Name_Input_UI")]
public sealed class UIPlayerNameInputManager : UIWindowManager<UIPlayerNameInputController>
{
    public UIPlayerNameInputController GetUINameInputController() => Controller;
}
