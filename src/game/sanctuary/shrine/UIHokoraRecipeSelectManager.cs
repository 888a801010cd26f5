using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which the player chooses what to plant in the shrine.</summary>
[Window(UI_CALL_DEFINITION.HOKORA_RECIPE_SELECT, PATH_PREFAB_UI_COMMON + "UI_ItemList_Common", Frame = 2, Stays = true)]
public sealed class UIHokoraRecipeSelectManager : UIWindowManager<UIHokoraRecipeSelectController>
{
    public UIHokoraRecipeSelectController GetRecipeSelectController() => Controller;
}
