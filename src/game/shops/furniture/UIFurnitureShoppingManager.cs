using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with furniture to be made, sold or painted.</summary>
[Window(UI_CALL_DEFINITION.FURNITURE_SHOPPING, PATH_PREFAB_UI_COMMON + "UI_ItemList_Common", Frame = 2,
    Needs = [PATH_PREFAB_UI_COMMON + "UI_ItemList_Common_List"])]
public sealed class UIFurnitureShoppingManager : UIWindowManager<UIFurnitureShoppingController>
{
    public UIFurnitureShoppingController GetFurnitureShoppingController() => Controller;
}
