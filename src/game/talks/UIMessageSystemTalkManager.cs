using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which everybody talks, in events, in the town and in tutorials.</summary>
[Window(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW, PATH_PREFAB_UI_COMMON + "UI_Message_System_Talk", Panel = 1, Stays = true,
    Needs = [UIButtonMessageController.Template])]
public sealed class UIMessageSystemTalkManager : UIWindowManager<UIMessageSystemTalkController>
{
    public UIMessageSystemTalkController GetMessageSystemTalkController() => Controller;
}
