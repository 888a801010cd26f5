using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the shelves of the item shop; the player's bag is turned out in it, too.</summary>
[Window(UI_CALL_DEFINITION.ITEM_SHOPPING, PATH_PREFAB_UI_COMMON + "UI_ItemList_Common", Frame = 2, Stays = true,
    Needs = [PATH_PREFAB_UI_COMMON + "UI_ItemList_Common_List"])]
public sealed class UIItemShoppingManager : UIWindowManager<UIItemShoppingController>
{
    public UIItemShoppingController GetItemShoppingController() => Controller;
}
