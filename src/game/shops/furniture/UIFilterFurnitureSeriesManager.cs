using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The popup in which the player chooses series of furniture.</summary>
[Window(UI_CALL_DEFINITION.SERIES_FILTER, PATH_PREFAB_UI_COMMON + "UI_Filter_Furniture_Series", Panel = 1,
    Needs = [UIFilterFurnitureSeriesItemController.Template])]
public sealed class UIFilterFurnitureSeriesManager : UIWindowManager<UIFilterFurnitureSeriesController>
{
    public UIFilterFurnitureSeriesController GetFilterFurnitureSeriesController() => Controller;
}
