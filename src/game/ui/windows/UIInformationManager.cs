using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The banner with a line of information.</summary>
[Window(UI_CALL_DEFINITION.INFORMATION, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Information", Stays = true)]
public sealed class UIInformationManager : UIWindowManager<UIInformationController>
{
    public UIInformationController GetInformationController() => Controller;
}
