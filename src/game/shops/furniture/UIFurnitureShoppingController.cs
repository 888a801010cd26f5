/*
 * Fits the common furniture list to three uses, told apart by the shop type. SetAnimation sets
 * that type, and has to come before the list is filled, because the pieces offered, their prices,
 * the title and the look of the cells depend on it. For crafting, the craft level has to be set as
 * well. DealsIn is static and takes type and level as arguments, so it can be asked without a
 * list.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// The furniture that the gnomes can make, with what is missing for it in red; or the player's own, to be sold or painted.
/// </summary>
public sealed class UIFurnitureShoppingController : UIFurnitureListController
{
    /// <summary>
    /// Starts as FURNITURE_BUY, the enum's zero, until SetAnimation is called.
    /// </summary>
    private FURNITURE_SHOP_TYPE mShopType;
    private int mCraftLevel;

    public enum FURNITURE_SHOP_TYPE
    {
        FURNITURE_BUY = 0,
        FURNITURE_SELL = 1,
        FURNITURE_COLOR_CHANGE = 2,
    }

    protected override CCommonUiText.COMMON_UI_TEXT Nothing =>
        IsCraft ? UI_TEXT_ITEM_LIST_NOTHING_04 : UI_TEXT_ITEM_LIST_NOTHING_03;

    protected override string Title => UIManager.GetCommonUIText(mShopType switch
    {
        FURNITURE_SHOP_TYPE.FURNITURE_BUY => ID_UI_TEXT_0000025,
        FURNITURE_SHOP_TYPE.FURNITURE_SELL => ID_UI_TEXT_0000007,
        _ => ID_UI_TEXT_0505001,
    });

    private bool IsCraft => mShopType == FURNITURE_SHOP_TYPE.FURNITURE_BUY;

    public void SetAnimation(FURNITURE_SHOP_TYPE shop_type)
    {
        // Set before SetLayout, so that whatever the layout asks of this class is answered for the
        // new type.
        mShopType = shop_type;
        SetLayout(ID_UI_TEXT_0000005);
    }

    /// <summary>How much the gnomes have learned.</summary>
    public void SetCraftLevel(int craft_level) => mCraftLevel = craft_level;

    /// <summary>Whether a list has any use for a piece, whatever filters say.</summary>
    public static bool DealsIn(in CLayoutObjectData.SLayoutObjectData piece, FURNITURE_SHOP_TYPE shop_type, int craft_level) =>
        shop_type switch
        {
            FURNITURE_SHOP_TYPE.FURNITURE_BUY => FurnitureCraft.IsKnown(piece, craft_level),
            FURNITURE_SHOP_TYPE.FURNITURE_SELL => SalePrice.OfFurniture(piece.mLAYOUT_OBJ_ID) != 0
                && Player.GetLayoutObjectNumTotal(piece.mLAYOUT_OBJ_ID) > 0,
            _ => CLayoutObjectResourceData.GetData(piece.mResourceId).mObjectColorChange1 >= 0
                && Player.GetLayoutObjectNumTotal(piece.mLAYOUT_OBJ_ID) > 0,
        };

    /// <summary>
    /// For selling and painting, DealsIn counts the pieces owned in all colours together; the
    /// overload for a single colour then leaves out those of which the player has none.
    /// </summary>
    protected override bool IsOffered(in CLayoutObjectData.SLayoutObjectData piece) =>
        DealsIn(piece, mShopType, mCraftLevel) && Chapter.IsOpen(piece.mChapterId, piece.mChapterIdEn);

    /// <summary>
    /// Crafting lists a piece once, in colour 0, even if the player owns none. Someone with two in
    /// colour 0 and one in colour 3 sees one cell when crafting, but two when selling, if the
    /// colour filter lets both through.
    /// </summary>
    protected override bool IsOffered(int piece, int colour) => IsCraft ? colour == 0 : base.IsOffered(piece, colour);

    protected override int PriceOf(in CLayoutObjectData.SLayoutObjectData piece) =>
        IsCraft ? piece.mDevMoney : base.PriceOf(piece);

    protected override void Show((int Id, int Color) thing, UIItemListCommonContentController cell)
    {
        switch (mShopType)
        {
            case FURNITURE_SHOP_TYPE.FURNITURE_BUY: cell.SetAnimationBuy(); break;
            case FURNITURE_SHOP_TYPE.FURNITURE_SELL: cell.SetAnimationSell(); break;
            default: cell.SetAnimationSet(); break;
        }
        // Has to come before the lines below: it greys a cell by whether a piece is free, which
        // for crafting is then replaced by whether it can be made.
        base.Show(thing, cell);
        cell.SetNewIconEnable(IsCraft && !Player.IsShopCheckedFurniture(thing.Id));
        if (!IsCraft) return;
        var piece = CLayoutObjectData.GetData(thing.Id);
        // Reckoned for a single piece; the confirmation checks again for the number wanted.
        bool isAffordable = Player.GetGold() >= piece.mDevMoney, hasMaterials = FurnitureCraft.CheckMaterial(piece, 1);
        cell.SetIconColorDisable(!isAffordable || !hasMaterials);
        // Coins colour the price and materials the name, so the player sees which of them is
        // missing. Both outcomes are set outright, so a cell filled again doesn't keep the colour
        // of the piece before.
        if (isAffordable) cell.SetMoneyColorEnable();
        else cell.SetMoneyColorDisable();
        if (hasMaterials) cell.SetNameColorEnable();
        else cell.SetNameColorDisable();
    }

    /// <summary>A piece of which all stand in rooms can't be painted.</summary>
    protected override bool CanTake((int Id, int Color) thing) =>
        mShopType != FURNITURE_SHOP_TYPE.FURNITURE_COLOR_CHANGE || IsFree(thing);

    /// <summary>
    /// Marks the piece whatever its colour, and with that ends the new icon which Show gives to
    /// unchecked pieces in the crafting list.
    /// </summary>
    protected override void OnSeen((int Id, int Color) thing) => Player.AddShopCheckedFurniture(thing.Id);
}
