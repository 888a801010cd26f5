/*
 * Wraps the event map in a window and keeps its two buttons dead while there is nothing to choose.
 * They are switched off on Initialize and again on Close; the controller's SetInfo switches them
 * on if it has placed a field, so callers fetch the controller and fill it.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which a stage of the land of events is chosen.</summary>
[Window(UI_CALL_DEFINITION.WORLD_EVENT_SELECTION, PATH_PREFAB_UI_WORLD + "UI_EventSelection_List",
    Name = "UI_World_EventSelection", Frame = 2,
    Needs = [UIWorldAreaController.Template, UIButtonWorldSelectionController.Template,
        UIButtonMinigameSelectionController.Template])]
public sealed class UIWorldEventSelectionManager : UIWindowManager<UIWorldEventSelectionController>
{
    public UIWorldEventSelectionController GetWorldEventSelectionController() => Controller;

    public override void Initialize()
    {
        base.Initialize();
        Controller.SetButtonInteractable(false);
    }

    public override void Open()
    {
        base.Open();
        TutorialManager.ExplainOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_STAGE_SPECIAL_01);
    }

    public override void Close()
    {
        base.Close();
        // Asked after base.Close, when the controller may no longer exist.
        if (Controller.Exists()) Controller.SetButtonInteractable(false);
    }
}
