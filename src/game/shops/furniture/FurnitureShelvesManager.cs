using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.DefineUI;
using static Quorel.UIFurnitureShoppingController;

namespace Quorel;

/// <summary>
/// What the shops that deal with furniture have in common: the list that leads from the counter to a piece and back.
/// </summary>
public abstract class FurnitureShelvesManager : ShopWindowManager
{
    private readonly FurnitureBrowser mBrowser = new();

    /// <summary>The list that the player has seen last.</summary>
    protected FURNITURE_SHOP_TYPE ShopType { get; private set; }

    /// <param name="is_new">Begin anew; else the list comes back as it was left.</param>
    /// <param name="decide">Receives the piece that the player has chosen, and its colour.</param>
    /// <param name="craft_level">How much the makers have learned, if they make it.</param>
    protected UIFurnitureShoppingController OpenList(
        FURNITURE_SHOP_TYPE type, bool is_new, Action<int, int> decide, int craft_level = 0)
    {
        ShopType = type;
        var window = UIManager.Open<UIFurnitureShoppingManager>()!;
        var list = window.GetFurnitureShoppingController();
        window.GetWindowMenuController().SetReturn(() =>
        {
            list.ReleaseScrollValue();
            CloseList(UI_CALL_DEFINITION.FURNITURE_SHOPPING);
            OpenCounter();
        });
        list.SetAnimation(type);
        list.SetCraftLevel(craft_level);
        if (is_new)
        {
            list.SetTabAll();
            mBrowser.Begin(sort => type switch
            {
                FURNITURE_SHOP_TYPE.FURNITURE_BUY => sort.mFlagBuy,
                FURNITURE_SHOP_TYPE.FURNITURE_SELL => sort.mFlagSell,
                _ => sort.mFlagColor,
            }, piece => DealsIn(piece, type, craft_level));
        }
        mBrowser.Attach(list);
        list.SetPieceFunctions(FurnitureBrowser.SetFavorite, (piece, colour) =>
        {
            list.KeepScrollValue();
            CloseList(UI_CALL_DEFINITION.FURNITURE_SHOPPING);
            decide(piece, colour);
            if (type != FURNITURE_SHOP_TYPE.FURNITURE_SELL) SoundManager.PlaySE(COMMON_SE_ENTER_01);
        });
        list.SetFurnitureList(mBrowser.Choice, is_new);
        return list;
    }

    protected static string? DescriptionOf(int piece) =>
        CLayoutObjectDescriptionText.GetData(CLayoutObjectData.GetData(piece).mLayoutObjectDescriptionId).mLayoutObjectDescription;
}
