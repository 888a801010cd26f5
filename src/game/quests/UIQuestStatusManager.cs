/*
 * Holds the window of quest cards; whoever opens it takes the controller from here and then
 * chooses between list, offer and report.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that shows quests as cards.</summary>
[Window(UI_CALL_DEFINITION.QUEST_STATUS, PATH_PREFAB_UI_QUEST + "UI_Quest_Status", Panel = 1, Stays = true,
    Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_WINDOW_OPEN)]
public sealed class UIQuestStatusManager : UIWindowManager<UIQuestStatusController>
{
    public UIQuestStatusController GetUIQuestStatusController() => Controller;
}
