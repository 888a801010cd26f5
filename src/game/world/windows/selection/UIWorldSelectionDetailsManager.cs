/*
 * Declares the details window with its prefab, its sound and the row template that SetStageItem
 * needs for its list, and hands callers the controller that fills it.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that tells what a stage holds.</summary>
[Window(UI_CALL_DEFINITION.WORLD_SELECTION_DETAILS, PATH_PREFAB_UI_WORLD + "UI_WorldSelection_Details",
    Name = "UI_WorldSelectionDetails", Panel = 1, Needs = [UIStageItemController.Template],
    Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_TIPS)]
public sealed class UIWorldSelectionDetailsManager : UIWindowManager<UIWorldSelectionDetailsController>
{
    public UIWorldSelectionDetailsController GetItemGetController() => Controller;
}
