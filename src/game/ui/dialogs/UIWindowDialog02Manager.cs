/*
 * Binds the message dialog to its window definition and hands its controller to callers, who then
 * use Ask or Tell.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The dialog for messages and questions.</summary>
[Window(UI_CALL_DEFINITION.DIALOG_WINDOW_02, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_Dialog_02",
    Panel = 1, Stays = true, Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_WINDOW_OPEN)]
public sealed class UIWindowDialog02Manager : UIWindowManager<UIWindowDialog02Controller>
{
    public UIWindowDialog02Controller GetWindowDialog02Controller() => Controller;

    public override void Initialize()
    {
        base.Initialize();
        // Gives every button a listener that closes, even if no caller sets an action.
        Controller.Reset();
    }
}
