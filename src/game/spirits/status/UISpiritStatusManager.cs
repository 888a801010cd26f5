using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with everything about a spirit. It opens in front of whatever shows the spirit's icon.</summary>
[Window(UI_CALL_DEFINITION.SPIRIT_STATUS, PATH_PREFAB_UI_SPIRIT + "UI_Spirit_Status", Panel = 1, Stays = true,
    Needs = [UISpiritStatusContentController.Template], Sound = COMMON_SE_WINDOW_OPEN)]
public sealed class UISpiritStatusManager : UIWindowManager<UISpiritStatusController>
{
    public UISpiritStatusController GetSpiritStatusController() => Controller;
}
