/*
 * Ties the window for a single prize to its prefab, panel and opening sound, and hands out the
 * controller through which callers fill it.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Announces something that the player has got.</summary>
[Window(UI_CALL_DEFINITION.OBTAIN_WINDOW, PATH_PREFAB_UI_COMMON + "UI_Obtaining", Panel = 1, Stays = true,
    Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_WINDOW_OPEN)]
public sealed class UIObtainingManager : UIWindowManager<UIObtainingController>
{
    public UIObtainingController GetObtainingController() => Controller;
}
