/*
 * Ties the town map's window call to its prefab, frame and opening sound, and hands out the
 * controller held by the base.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The map of the town.</summary>
[Window(UI_CALL_DEFINITION.TOWN_MAP, PATH_PREFAB_UI_MYTOWN + "UI_TownMap", Frame = 3, Background = true,
    Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_MAP_OPEN)]
public sealed class UITownMapManager : UIWindowManager<UITownMapController>
{
    public UITownMapController GetTownMapController() => Controller;
}
