using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the missions of the stage that is being played.</summary>
[Window(UI_CALL_DEFINITION.FIELD_MISSION, PATH_PREFAB_UI_FIELD + "UI_Field_Mission", Panel = 1, Frame = 2, FramePanel = 2)]
public sealed class UIFieldMissionManager : UIFieldPageManager<UIFieldMissionController>
{
    public UIFieldMissionController GetFieldMissionController() => Controller;
}
