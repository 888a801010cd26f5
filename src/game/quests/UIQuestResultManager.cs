using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that shows what a quest has earned.</summary>
[Window(UI_CALL_DEFINITION.QUEST_RESULT, PATH_PREFAB_UI_QUEST + "UI_Quest_Result", Stays = true)]
public sealed class UIQuestResultManager : UIWindowManager<UIQuestResultController>
{
    public UIQuestResultController GetUIQuestStatusController() => Controller;
}
