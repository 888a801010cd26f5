using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Lets the player choose on the map where to go. The scene that has the menu bar knows how to get there.</summary>
public sealed class TownMapManager
{
    private ClosedDelegate? mClosedDelegate;
    private DecideDelegate? mDecideDelegate;

    public delegate void ClosedDelegate();

    /// <param name="villager_anchor_id">The site of the house, if the way leads to villagers.</param>
    public delegate void DecideDelegate(
        DefineScene.SCENE scene, int town_id, int villager_anchor_id, DefineSanctuary.SANCTUARY_DISTRICT sunctuary);

    /// <param name="closed_func">The player stays.</param>
    public void Initialize(ClosedDelegate? closed_func, DecideDelegate? decide_func)
    {
        mClosedDelegate = closed_func;
        mDecideDelegate = decide_func;
    }

    public void OpenTownMap()
    {
        var window = UIManager.Open<UITownMapManager>()!;
        var map = window.GetTownMapController();
        map.Open();
        map.SetDecideFunc((scene, town_id, sunctuary) => mDecideDelegate?.Invoke(scene, town_id, 0, sunctuary));
        map.SetVillagerFunc(OpenTownMapVillager);
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.TOWN_MAP, () => mClosedDelegate?.Invoke());
        TutorialManager.ExplainOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_TOWN_MAP_01);
    }

    /// <summary>Shows the houses of the villagers; the town's map stays open below.</summary>
    public void OpenTownMapVillager() => UIManager.Open<UITownMapVillagerManager>()!.GetTownMapVillagerController()
        .SetupMap(site => mDecideDelegate?.Invoke(DefineScene.SCENE.VILLAGER, 0, site, DefineSanctuary.SANCTUARY_DISTRICT.NONE));

    /// <summary>Leaves the scene for a place on the map; the next one finds in the player's record which of its kind it is.</summary>
    public static void GoTo(
        DefineScene.SCENE scene, int town_id, int villager_anchor_id, DefineSanctuary.SANCTUARY_DISTRICT sanctuary)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        switch (scene)
        {
            case DefineScene.SCENE.VILLAGER: player.SetDestBuildingAnchorId(villager_anchor_id); break;
            case DefineScene.SCENE.MYTOWN: player.SetDestTownId(town_id); break;
            case DefineScene.SCENE.SANCTUARY: player.SetMoveSanctuary(sanctuary); break;
        }
        SceneStateManager.ChangeScene(scene);
    }

    public void Update() { }
}
