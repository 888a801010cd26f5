/*
 * Declares the catalogue's window through its attribute and hands out the controller, on which the
 * opener sets the houses and the decide function.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The carpenter's catalogue of houses.</summary>
[Window(UI_CALL_DEFINITION.CARPENTER_SHOPPING, PATH_PREFAB_UI_MYTOWN + "UI_Carpenter_Shopping", Frame = 2, Message = true)]
public sealed class UICarpenterShoppingManager : UIWindowManager<UICarpenterShoppingController>
{
    public UICarpenterShoppingController GetCarpenterShoppingController() => Controller;
}
