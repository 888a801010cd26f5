using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The banner with a line of information.</summary>
[Window(UI_CALL_DEFINITION.INFORMATION, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Information", Stays = true)]
public sealed class UIInformationManager : UIWindowManager<UIInformationController>
{
    public UIInformationController GetInformationController() => Controller;

    /// <summary>The next opening begins anew, also when somebody closes the banner while it slides out.</summary>
    public override void Close()
    {
        base.Close();
        if (Controller.Exists()) Controller.SetStateOpening();
    }
}
