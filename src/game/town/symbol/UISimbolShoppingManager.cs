/*
 * Ties the symbol window to the common item list prefab and gives callers its controller under a
 * name of its own.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the player's landmarks.</summary>
[Window(UI_CALL_DEFINITION.SYMBOL_SHOPPING, PATH_PREFAB_UI_COMMON + "UI_ItemList_Common", Frame = 2, Stays = true)]
public sealed class UISimbolShoppingManager : UIWindowManager<UISimbolShoppingController>
{
    public UISimbolShoppingController GetSimbolShoppingController() => Controller;
}
