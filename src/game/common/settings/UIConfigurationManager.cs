/*
 * Registers the settings window under CONFIGURATION and hands out its controller, through which
 * callers fill it and read the result.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the settings.</summary>
[Window(UI_CALL_DEFINITION.CONFIGURATION, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Configuration", Panel = 1, Stays = true,
    Frame = 2, FramePanel = 2)]
public sealed class UIConfigurationManager : UIWindowManager<UIConfigurationController>
{
    public UIConfigurationController GetConfigurationController() => Controller;
}
