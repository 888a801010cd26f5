using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the events of a quest, or the talks of a spirit, that can be seen again.</summary>
[Window(UI_CALL_DEFINITION.EVENT_LIST, PATH_PREFAB_UI_QUEST + "UI_Quest_EventList",
    Needs = [UIButtonQuestEventListController.Template])]
public sealed class UIQuestEventListManager : UIWindowManager<UIQuestEventListController>
{
    public UIQuestEventListController GetUIQuestEventListController() => Controller;

    public void SetClosedFunc(Action action) => Controller.SetCloseFunc(action);
}
