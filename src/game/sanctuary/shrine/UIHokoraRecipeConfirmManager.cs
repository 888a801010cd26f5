using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that tells what a recipe needs before it is planted.</summary>
[Window(UI_CALL_DEFINITION.HOKORA_RECIPE_CONFIRM, PATH_PREFAB_UI_SPIRIT + "UI_Spirit_Recipe", Frame = 2, Message = true)]
public sealed class UIHokoraRecipeConfirmManager : UIWindowManager<UIHokoraRecipeConfirmController>
{
    public UIHokoraRecipeConfirmController GetRecipeConfirmController() => Controller;
}
