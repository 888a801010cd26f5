using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which the player chooses the egg that becomes a land.</summary>
[Window(UI_CALL_DEFINITION.WORLD_EGG, PATH_PREFAB_UI_WORLD + "UI_World_Egg", Frame = 3, Background = true)]
public sealed class UIWorldEggManager : UIWindowManager<UIWorldEggController>
{
    public UIWorldEggController GetWorldEggController() => Controller;

    public override void Load()
    {
        base.Load();
        foreach (int land in PlayerManager.GetPlayerDataManager()!.GetListLandEgg()) UIManager.LoadSpriteEggImage(land);
    }
}
