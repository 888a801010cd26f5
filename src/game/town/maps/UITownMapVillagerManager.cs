using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The map of the villagers' houses, which lies over that of the town.</summary>
[Window(UI_CALL_DEFINITION.TOWN_MAP_VILLAGER, PATH_PREFAB_UI_MYTOWN + "UI_TownMap_Villager",
    Needs = [UIVillagerMapObjectController.Template])]
public sealed class UITownMapVillagerManager : UIWindowManager<UITownMapVillagerController>
{
    public UITownMapVillagerController GetTownMapVillagerController() => Controller;
}
