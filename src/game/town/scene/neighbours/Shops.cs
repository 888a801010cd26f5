/*
 * Answers attempts to open these town shops with a notice that they are closed. Initialize stores
 * the callback for the end of the visit; a later call to open goes through Knock, which finds the
 * name of the building on the shop's site and hands it to ClosedDoor together with that callback.
 * Initialize therefore has to come first, or an empty action is passed on.
 */
using static Quorel.CTownBuildingCategoryData;

namespace Quorel.Borrowed;

/// <summary>A shop without a counter as yet: whoever comes in is told so and led out again.</summary>
public abstract class ClosedShop(BUILDING_CATEGORY category)
{
    private Action closed = static () => { };

    public void LoadResource() { }

    public void Initialize(Action closed_func) => closed = closed_func;

    public void Update() { }

    protected void Knock()
    {
        // Goes from the category to its site, from the site to the building the player has there,
        // and from that to its name, so the notice names what stands on the site now.
        int site = CTownBuildingCategoryData.GetData((int)category).mBuildingAnchorId;
        int building = PlayerManager.GetPlayerDataManager()!.GetBuildingParam(site).mBuildingId;
        int name = CTownBuildingData.GetData(building).mBuildingNameId;
        ClosedDoor.Show(CTownBuildingNameText.GetData(name).mBuildingName, closed);
    }
}

public sealed class CarpenterWindowManager() : ClosedShop(BUILDING_CATEGORY.CARPENTER)
{
    public delegate void SettleDelegate(int anchor_id);

    public delegate void BuildEventDelegate(
        TownBuildingEventManager.StartDelegate end_fade_wait_func, TownBuildingEventManager.EndDelegate end_func);

    /// <summary>
    /// Keeps closed_func alone; the other callbacks are dropped.
    /// </summary>
    public void Initialize(
        Action<int> build_func, Action<int> extend_func, Action<int, int> relocate_func, Action<int> rebuilding_func,
        BuildEventDelegate build_event_func, Action home_func, Action closed_func, long network_request_local_time) =>
        Initialize(closed_func);

    public void SetShopFrontTop(bool is_open, bool is_message) => Knock();

    /// <summary>
    /// Calls close_func before it returns and without a notice, so the caller must be ready to go
    /// on inside this call.
    /// </summary>
    public void SetCarpenterMapSettleInEvent(SettleDelegate settle_func, Action close_func) => close_func();
}

public sealed class FurnitureShopWindowManager() : ClosedShop(BUILDING_CATEGORY.FURNITURE)
{
    public void SetCraftLevel(int craft_level) { }

    public void SetShopFrontTop(bool is_open) => Knock();
}

public sealed class FurnitureColorChangeWindowManager() : ClosedShop(BUILDING_CATEGORY.PAINT)
{
    public void SetShopFront(bool is_open) => Knock();
}

public sealed class LotteryShopWindowManager() : ClosedShop(BUILDING_CATEGORY.LOTTERY)
{
    public void SetShopFront(bool is_open) => Knock();
}

/// <summary>The item shop, which has no counter yet, and the player's bag, which has no window.</summary>
public sealed class ItemShopWindowManager() : ClosedShop(CTownBuildingCategoryData.BUILDING_CATEGORY.SHOP)
{
    public void SetShopFrontTop(bool is_open) => Knock();

    public void SetItemHave(bool is_open) => Knock();
}
