/*
 * Binds the villagers' map to its prefab and the row template it needs, and loads the house
 * pictures along with the window.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The map of the villagers' houses, which lies over that of the town.</summary>
[Window(UI_CALL_DEFINITION.TOWN_MAP_VILLAGER, PATH_PREFAB_UI_MYTOWN + "UI_TownMap_Villager",
    Needs = [UIVillagerMapObjectController.Template])]
public sealed class UITownMapVillagerManager : UIWindowManager<UITownMapVillagerController>
{
    public UITownMapVillagerController GetTownMapVillagerController() => Controller;

    public override void Load()
    {
        base.Load();
        // Goes through the whole building table, not the player's sites, so the pictures don't
        // depend on what he has built.
        foreach (var building in CTownBuildingData.mTownBuildingDataStructDic.Values)
        {
            if (Carpentry.IsVillagersHouse(building.mBUILDING_ID)) Carpentry.LoadPicture(building);
        }
    }
}
