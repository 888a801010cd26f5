/*
 * Ties the tutorial popup's prefab and call number to UITutorialPopupController, which
 * TutorialManager fetches here to choose the tutorial and the closing action.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window for tutorials of several pages.</summary>
[Window(UI_CALL_DEFINITION.TUTORIAL_POP, DefineResource.PATH_PREFAB_UI_HELP + "UI_Tutorial_Popup", Panel = 1, Stays = true,
    Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_WINDOW_OPEN)]
public sealed class UITutorialPopupManager : UIWindowManager<UITutorialPopupController>
{
    public UITutorialPopupController GetTutorialPopupController() => Controller;
}
