/*
 * Opens the shared item list window for choosing a present; callers reach the list through the
 * controller.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which the player chooses a present.</summary>
[Window(UI_CALL_DEFINITION.PRESENT_ITEM_SHOPPING, PATH_PREFAB_UI_COMMON + "UI_ItemList_Common", Frame = 2, Stays = true)]
public sealed class UIPresentItemShoppingManager : UIWindowManager<UIPresentItemShoppingController>
{
    public UIPresentItemShoppingController GetPresentItemShoppingController() => Controller;

    public override void Open()
    {
        base.Open();
        // Comes after the base has opened the window, at each opening.
        GetWindowMenuController().SetReturnButton(true);
    }
}
