using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The counter of every shop of the town, where its keeper asks what it shall be.</summary>
[Window(UI_CALL_DEFINITION.SHOP_FRONT, DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_ShopFront", Message = true)]
public sealed class UIShopFrontManager : UIWindowManager<UIShopFrontController>
{
    public UIShopFrontController GetShopFrontController() => Controller;
}
