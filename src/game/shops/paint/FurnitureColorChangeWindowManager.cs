/*
 * Runs the paint shop from the counter to the list of furniture, on to the paint window and back.
 * SetShopFront opens the counter, whose button leads to SetFurnitureShopping; a piece chosen there
 * goes to SetFurniturePaintShop, which wires the window's decision to Paint. Paint exchanges gold
 * and furniture, shows the result and returns to the list as it was left.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Leads the player through the paint shop, where his furniture gets another colour.</summary>
public sealed class FurnitureColorChangeWindowManager : FurnitureShelvesManager
{
    protected override UI_CALL_DEFINITION[] Windows =>
    [
        UI_CALL_DEFINITION.SHOP_FRONT, UI_CALL_DEFINITION.SORT_FILTER, UI_CALL_DEFINITION.SERIES_FILTER,
        UI_CALL_DEFINITION.FURNITURE_SHOPPING, UI_CALL_DEFINITION.PAINT_SHOP, UI_CALL_DEFINITION.OBTAIN_WINDOW,
    ];

    protected override CCharacterDefine.CHARACTER_ENUM Keeper => CCharacterDefine.CHARACTER_ENUM.FURNITURE_COLOR;

    protected override CCommonUiText.COMMON_UI_TEXT Greeting => ID_UI_TEXT_0502004;

    protected override UIShopFrontController.BUTTON_LAYOUT Layout => UIShopFrontController.BUTTON_LAYOUT.COLOR;

    /// <param name="is_open">The player comes in from the street; else he comes back to the counter.</param>
    public void SetShopFront(bool is_open)
    {
        if (is_open) Enter();
        else OpenCounter();
    }

    /// <summary>Shows what can be painted.</summary>
    /// <param name="is_open">Begin anew; else the list comes back as it was left.</param>
    public void SetFurnitureShopping(bool is_open) =>
        OpenList(UIFurnitureShoppingController.FURNITURE_SHOP_TYPE.FURNITURE_COLOR_CHANGE, is_open, SetFurniturePaintShop);

    protected override void SetButtons(UIShopFrontController front) =>
        front.SetButtonA(LeadTo(() => SetFurnitureShopping(true)), UIManager.GetCommonUIText(ID_UI_TEXT_0505001));

    private void SetFurniturePaintShop(int piece, int colour)
    {
        var window = UIManager.Open<UIPaintShopManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.PAINT_SHOP, () => SetFurnitureShopping(false));
        window.GetMessageSystemController().Describe(DescriptionOf(piece));
        var paints = window.GetPaintShopController();
        paints.SetFurniture(piece, colour);
        // The old colour is captured from this call, since the window hands back only the piece,
        // the new colour and the number.
        paints.SetFunctions((_, newColour, num) => Paint(piece, colour, newColour, num));
    }

    private void Paint(int piece, int colour, int newColour, int num)
    {
        // Nothing is checked here: the paint window enables its button only for a number above 0,
        // with enough gold and room for the new colour. Four pieces at 30 each cost 120.
        Player.DecreaseGold(CLayoutObjectData.GetData(piece).mColorMoney * num);
        Player.RemoveLayoutObject(piece, colour, num);
        Player.AddLayoutObject(piece, newColour, num);
        UIStatusBarController.CountMoney();
        OpenPrize(() =>
        {
            // The paint window was set up with the old colour and count, so it is closed and must
            // be opened anew from the list.
            UIManager.Close(UI_CALL_DEFINITION.PAINT_SHOP);
            SetFurnitureShopping(false);
        }).SetFurnitureColorChange(piece, newColour, num);
        // Saved after gold and both colours have changed, so that the stored data holds the whole
        // exchange.
        Player.SavePlayerData();
        SoundManager.PlaySE(COMMON_SE_CREATE_FURNITURE);
    }
}
