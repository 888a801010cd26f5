/*
 * Ties the window for ten prizes to its prefab, panel and opening sound, and hands out the
 * controller through which callers fill it.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Announces up to ten things at once.</summary>
[Window(UI_CALL_DEFINITION.OBTAIN_10_WINDOW, PATH_PREFAB_UI_COMMON + "UI_Obtaining_10", Panel = 1, Stays = true,
    Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_WINDOW_OPEN)]
public sealed class UIObtaining10Manager : UIWindowManager<UIObtaining10Controller>
{
    public UIObtaining10Controller GetObtainingController() => Controller;
}
