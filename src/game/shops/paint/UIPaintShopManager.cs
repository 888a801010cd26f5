/*
 * Ties the paint shop's prefab to its window id and hands out the controller, which the caller
 * fills after opening the window.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which furniture is painted.</summary>
[Window(UI_CALL_DEFINITION.PAINT_SHOP, PATH_PREFAB_UI_MYTOWN + "UI_PaintShop", Frame = 2, Message = true)]
public sealed class UIPaintShopManager : UIWindowManager<UIPaintShopController>
{
    public UIPaintShopController GetPaintShopController() => Controller;
}
