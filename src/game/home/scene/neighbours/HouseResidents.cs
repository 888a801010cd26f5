namespace Quorel;

/// <summary>Who lives in a house. Nobody is in as yet; the manager's own methods take the place of these.</summary>
public static class HouseResidents
{
    public static void LoadResourceVillagerHome(this TownCharacterManager manager) { }

    public static void InitializeVillagerHome(
        this TownCharacterManager manager, SceneObject floor, LayoutObjectPlacement.GetLayoutDelegate get_layout_func, int set_up_floor)
    { }
}
