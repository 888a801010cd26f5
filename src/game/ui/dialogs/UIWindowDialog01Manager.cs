using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The dialog that shows a thing, a code or a condition with its question.</summary>
[Window(UI_CALL_DEFINITION.DIALOG_WINDOW_01, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_Dialog_01",
    Panel = 1, Stays = true, Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_WINDOW_OPEN)]
public sealed class UIWindowDialog01Manager : UIWindowManager<UIWindowDialog01Controller>
{
    public UIWindowDialog01Controller GetWindowDialog01Controller() => Controller;

    public override void Initialize()
    {
        base.Initialize();
        Controller.Reset();
    }
}
