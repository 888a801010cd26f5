/*
 * Links counter, list, confirmation and prize window of the furniture shop by callbacks: each list
 * gets the method that opens the confirmation, and each confirmation gets a way back to its list.
 * Lists opened with true begin anew, and those reached again from a confirmation or a finished
 * deal are opened with false. Make and SellFurniture carry out the deal, refresh the coins shown
 * and save. The craft level has to be set before the shop is entered or the buying list opened, as
 * both the recording of new pieces and that list go by it.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;
using static Quorel.UIFurnitureShoppingController;

namespace Quorel;

/// <summary>
/// Leads the player through the furniture shop, where gnomes make furniture of what he brings, and take what he is tired of. The
/// server only hears of the materials.
/// </summary>
public sealed class FurnitureShopWindowManager : FurnitureShelvesManager
{
    /// <summary>
    /// Stays 0 until SetCraftLevel is called. Recording and buying list share it, so that a piece
    /// gets its start time by the same level that lets it be offered.
    /// </summary>
    private int mCraftLevel;

    protected override UI_CALL_DEFINITION[] Windows =>
    [
        UI_CALL_DEFINITION.SHOP_FRONT, UI_CALL_DEFINITION.SERIES_FILTER, UI_CALL_DEFINITION.ITEM_HINT,
        UI_CALL_DEFINITION.SORT_FILTER, UI_CALL_DEFINITION.FURNITURE_SHOPPING, UI_CALL_DEFINITION.FURNITURE_CONFIRMATION,
        UI_CALL_DEFINITION.OBTAIN_WINDOW,
    ];

    protected override CCharacterDefine.CHARACTER_ENUM Keeper => CCharacterDefine.CHARACTER_ENUM.FURNITURE_SHOP;

    protected override CCommonUiText.COMMON_UI_TEXT Greeting => ID_UI_TEXT_0502003;

    protected override CTutorialData.TUTORIAL_TYPE? Tutorial => CTutorialData.TUTORIAL_TYPE.TUTORIAL_SHOP_FURNITURE_01;

    /// <summary>How much the gnomes have learned; what is beyond them isn't offered.</summary>
    public void SetCraftLevel(int craft_level) => mCraftLevel = craft_level;

    /// <param name="is_open">The player comes in from the street; else he comes back to the counter.</param>
    public void SetShopFrontTop(bool is_open)
    {
        if (!is_open)
        {
            OpenCounter();
            return;
        }
        // Done on coming in from the street and not on the way back from a list, so that one visit
        // looks through the catalogue once.
        if (ShopType == FURNITURE_SHOP_TYPE.FURNITURE_BUY) RecordNewPieces();
        Enter();
    }

    /// <summary>Shows what can be made.</summary>
    /// <param name="is_open">Begin anew; else the list comes back as it was left.</param>
    public void SetFurnitureShoppingBuy(bool is_open) =>
        OpenList(FURNITURE_SHOP_TYPE.FURNITURE_BUY, is_open, SetFurnitureConfirmationBuy, mCraftLevel);

    /// <summary>Shows what the player could sell.</summary>
    /// <inheritdoc cref="SetFurnitureShoppingBuy"/>
    public void SetFurnitureShoppingSell(bool is_open) => OpenSale(is_open);

    protected override void SetButtons(UIShopFrontController front)
    {
        front.SetButtonA(LeadTo(() => SetFurnitureShoppingBuy(true)), UIManager.GetCommonUIText(ID_UI_TEXT_0000025));
        front.SetButtonB(LeadTo(() => SetFurnitureShoppingSell(true)), UIManager.GetCommonUIText(ID_UI_TEXT_0000007));
    }

    /// <summary>
    /// Hands back the list's controller because SellFurniture has more to tell it after a sale; the
    /// public method drops it.
    /// </summary>
    private UIFurnitureShoppingController OpenSale(bool isNew) =>
        OpenList(FURNITURE_SHOP_TYPE.FURNITURE_SELL, isNew, SetMerchantConfirmationSell);

    /// <summary>Remembers since when each piece has been offered, by which the list can be ordered.</summary>
    private void RecordNewPieces()
    {
        var pieces = new List<int>();
        foreach (var piece in CLayoutObjectData.mLayoutObjectDataStructDic.Values)
        {
            // Pieces with a negative resource or name number are passed over, as they are when the
            // list itself is put together.
            if (piece.mResourceId >= 0 && piece.mLayoutObjectNameId >= 0 && FurnitureCraft.IsKnown(piece, mCraftLevel))
                pieces.Add(piece.mLAYOUT_OBJ_ID);
        }
        // Nothing is asked of the server if each piece has its time already, or if there are no
        // pieces. If one of forty lacks a time, all forty are handed on.
        if (pieces.TrueForAll(Player.GetDictionaryDisplayStartTimeFurniture().ContainsKey)) return;
        // The time is read inside the callback, so it is the server's time as known after this
        // request and not before it.
        Player.NetworkRequestHello(
            () => Player.SetDisplayStartTimeFurniture(pieces, ServerInfoManager.Instance.last_server_utime));
    }

    private void SetFurnitureConfirmationBuy(int piece, int colour)
    {
        var window = UIManager.Open<UIFurnitureConfirmationManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.FURNITURE_CONFIRMATION,
            () => SetFurnitureShoppingBuy(false));
        window.GetMessageSystemController().Describe(DescriptionOf(piece));
        window.GetFurnitureConfirmationController().SetFurniture(piece, num => Make(piece, colour, num), UIItemHintManager.Tell);
    }

    private void SetMerchantConfirmationSell(int piece, int colour)
    {
        var window = UIManager.Open<UIConfirmationManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.ITEM_CONFIRMATION, () => SetFurnitureShoppingSell(false));
        window.GetMessageSystemController().Describe(DescriptionOf(piece));
        // The price is widened to long before it is multiplied: 3,000,000 for each of 999 pieces
        // makes 2,997,000,000, more than an int can hold. SellFurniture has to reckon the same
        // sum.
        window.GetConfirmationController().SetupFurniture(piece, colour, num =>
            Sell((long)SalePrice.OfFurniture(piece) * num, () => SellFurniture(piece, colour, num)));
    }

    private void Make(int piece, int colour, int num)
    {
        var row = CLayoutObjectData.GetData(piece);
        Player.NetworkRequestConsumeUserItems(FurnitureCraft.MaterialsOf(row, num), () =>
        {
            // Asked before AddLayoutObject, so that the answer tells whether the piece was known
            // before this one was made.
            bool isNew = !Player.IsDiscovered(CPictureBookData.PICTURE_BOOK.FURNITURE, piece);
            Player.DecreaseGold(row.mDevMoney * num);
            Player.AddLayoutObject(piece, colour, num);
            UIStatusBarController.CountMoney();
            // The confirmation stays open beneath the prize until this action runs, which closes
            // it and brings the list back as it was left.
            OpenPrize(() =>
            {
                UIManager.Close(UI_CALL_DEFINITION.FURNITURE_CONFIRMATION);
                SetFurnitureShoppingBuy(false);
            }).SetFurnitureCreate(piece, colour, num, isNew);
            Player.SavePlayerData();
            SoundManager.PlaySE(COMMON_SE_CREATE_FURNITURE);
        });
    }

    private void SellFurniture(int piece, int colour, int num)
    {
        Player.IncreaseGold((long)SalePrice.OfFurniture(piece) * num);
        Player.RemoveLayoutObject(piece, colour, num);
        UIStatusBarController.CountMoney();
        UIManager.Close(UI_CALL_DEFINITION.ITEM_CONFIRMATION);
        OpenSale(isNew: false).MistrustHabit();
        Player.SavePlayerData();
        SoundManager.PlaySE(COMMON_SE_SHOP_BUY);
    }
}
