/*
 * Opens and closes the party window together with the information window that carries its hint.
 * Open shows the window first, then the message, then the tutorial.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which the player chooses who comes along to a stage.</summary>
[Window(UI_CALL_DEFINITION.WORLD_SELECTION_PARTY, PATH_PREFAB_UI_WORLD + "UI_WorldSelection_Party", Frame = 2,
    Needs = [UIButtonPartyIconController.Template, UIPartyStatusMiniController.Template])]
public sealed class UIWorldSelectionPartyManager : UIWindowManager<UIWorldSelectionPartyController>
{
    public UIWorldSelectionPartyController GetWorldSelectionPartyController() => Controller;

    public override void Open()
    {
        base.Open();
        UIManager.Open<UIInformationManager>()!.GetInformationController().SetMessage(
            UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_INFORMATION_VILLAGER_SELECT));
        TutorialManager.ExplainOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_STAGE_02);
    }

    public override void Close()
    {
        // Asked before base.Close, while the window still counts as open. Closing it a second time
        // therefore leaves the information window alone.
        if (!IsClosed()) UIManager.Close(UI_CALL_DEFINITION.INFORMATION);
        base.Close();
    }
}
