/*
 * Ties the window to its prefabs and its list controller, which CustomWindowManager fetches here
 * to fill the list and set its callbacks.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the player's own furniture.</summary>
[Window(UI_CALL_DEFINITION.CUSTOM_SHOPPING, PATH_PREFAB_UI_COMMON + "UI_ItemList_Common", Frame = 2,
    Needs = [PATH_PREFAB_UI_COMMON + "UI_ItemList_Common_List"])]
public sealed class UICustomShoppingManager : UIWindowManager<UICustomShoppingController>
{
    public UICustomShoppingController GetCustomShoppingController() => Controller;
}
