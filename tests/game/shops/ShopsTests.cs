/*
 * Drives the shop, bag, furniture and paint windows of a running game and checks coins, counts,
 * button states and the order of the shelves. The tests share one game through the fixture, so
 * what one leaves in the bag or at home is there for the next. They therefore compare with counts
 * taken beforehand, and many take back what they add. A test sets the purse, opens a window
 * through its manager or controller, and then taps by path or by place. Where a deal must have
 * been saved, LoadPlayerData reads the save back before the comparison.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CFurnitureColorFilterCategoryData;
using static Quorel.DefineUI;

namespace Quorel.Tests.Game;

/// <summary>
/// What changes hands in the shops, and what doesn't. A deal is looked at as the save has it, so that it outlasts a new start.
/// </summary>
public sealed class ShopsTests : IClassFixture<ShopsGame>, IDisposable
{
    private const int Firewood = 1001, Bed = 2800, Stool = 2803, Paper = 103;
    private const string List = "UI_ItemList_Common/Controller/", Deal = "UI_Confirmation/Controller/";

    private readonly ShopsGame game;
    /// <summary>
    /// xUnit makes a new instance for each test, so this is the purse as the test found it, and
    /// Dispose can give it back.
    /// </summary>
    private readonly int gold = Player.GetGold();

    public ShopsTests(ShopsGame game) => this.game = game;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose()
    {
        // A window left open would lie over the next test's. The short run afterwards lets the
        // game take in the closing.
        foreach (var window in UIManager.Managers.Keys) UIManager.Close(window);
        SetGold(gold);
        game.Host.Run(0.1f);
    }

    /// <summary>
    /// The coins are counted from the price, so -1 means one too few. For a sale neither an empty
    /// purse nor a full bag is an obstacle.
    /// </summary>
    [Theory]
    [InlineData(ITEM_SHOP_TYPE.ITEM_BUY, 0, 0, true)]
    [InlineData(ITEM_SHOP_TYPE.ITEM_BUY, -1, 0, false)]
    [InlineData(ITEM_SHOP_TYPE.ITEM_BUY, 0, 9999, false)]
    [InlineData(ITEM_SHOP_TYPE.ITEM_SELL, -1, 9999, true)]
    public void NobodyBuysWhatHeCantPayOrCarry(ITEM_SHOP_TYPE deal, int coins, int owned, bool isPossible)
    {
        SetGold(CItemData.GetData(Firewood).mShopPrice + coins);
        // Tops the bag up to the wanted count: with 12 there and 9999 wanted, 9987 are added. A
        // want of 0 adds nothing and takes nothing away.
        int more = Math.Max(0, owned - Player.GetItemParamById(Firewood).mCount);
        if (more > 0) Player.AddItem(Firewood, more);

        UIManager.Open<UIConfirmationManager>()!.GetConfirmationController()
            .SetupItemShop(Firewood, deal, static _ => { }, static _ => { });
        bool isAllowed = Playing.FindShown(Deal + "Button_Buy")!.Get<UIButtonController>()!.IsInteractable();

        // Taken back before the assertion, so that a failure doesn't leave the shared bag full.
        if (more > 0) Player.RemoveItem(Firewood, more);
        Assert.Equal(isPossible, isAllowed);
    }

    /// <summary>It may lie in the list where the next window has its button.</summary>
    [Theory]
    [InlineData("632,390", UI_CALL_DEFINITION.ITEM_CONFIRMATION)]
    [InlineData("800,390", UI_CALL_DEFINITION.FURNITURE_CONFIRMATION)]
    public void WhoClicksOnAThingOnceTooOftenOnlySeesItsPrice(string place, UI_CALL_DEFINITION window)
    {
        // A sum that is easy to recognise: a purchase by one of the later taps would lower it.
        SetGold(1000);
        var furniture = new FurnitureShopWindowManager();
        furniture.SetCraftLevel(2);
        if (window == UI_CALL_DEFINITION.ITEM_CONFIRMATION) new ItemShopWindowManager().SetItemShoppingBuy(true);
        else furniture.SetFurnitureShoppingBuy(true);
        // The taps fall on the same spot 0.3 seconds apart, so a later one meets whatever window
        // the earlier ones have opened. That window must still be open at the end, with nothing
        // bought.
        game.Play($"wait 0.5  tap {place}  wait 0.3  tap {place}  wait 0.3  tap {place}  wait 0.5");
        Assert.Equal((1000, false), (Player.GetGold(), UIManager.IsClosed(window)));
    }

    [Theory]
    [InlineData(false, UI_CALL_DEFINITION.ITEM_SHOPPING)]
    [InlineData(true, UI_CALL_DEFINITION.FURNITURE_SHOPPING)]
    public void AFullPurseIsOnlyFilledWhenThePlayerAgrees(bool isFurniture, UI_CALL_DEFINITION shelf)
    {
        // One coin fits into the purse. The sale must ask first; after "Cancel" nothing has moved,
        // and after "OK" the coins end at the limit although the thing is gone.
        SetGold(DefineCommon.GOLD_MAX - 1);
        Player.AddLayoutObject(Paper, 0, 1);
        int owned = Count(isFurniture);
        OfferForSale(isFurniture);
        Tap(Deal + "Button_Buy");
        Tap("UI_Window_Dialog_02/Controller/Button_Cancel");
        Assert.Equal((DefineCommon.GOLD_MAX - 1, owned), (Player.GetGold(), Count(isFurniture)));

        Tap(Deal + "Button_Buy");
        Tap("UI_Window_Dialog_02/Controller/Button_OK");
        Assert.Equal((DefineCommon.GOLD_MAX, owned - 1), (Player.GetGold(), Count(isFurniture)));
        Assert.False(UIManager.IsClosed(shelf));
        // In the furniture case the sale has already taken the paper that was added above.
        if (!isFurniture) Player.RemoveLayoutObject(Paper, 0, 1);
    }

    /// <summary>
    /// Two presses raise the number from 1 to 3. Only two papers are free to sell, so there the
    /// second press finds the button switched off and the sale stays at 2.
    /// </summary>
    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 2)]
    public void ASaleTakesTheThingsAndPaysForEach(bool isFurniture, int sold)
    {
        int price = isFurniture ? CLayoutObjectData.GetData(Paper).mSellMoney : CItemData.GetData(Firewood).mShopBuyback;
        // From an empty purse the coins at the end are exactly the price times the number sold.
        SetGold(0);
        // One of three papers hangs in a room and isn't for sale.
        Player.AddLayoutObject(Paper, 0, 3);
        Player.PlaceLayoutObject(Paper, 0, 1);
        // Nine other pieces, 2820 to 2828, give the furniture shelf more to offer than the papers.
        int[] others = [.. Enumerable.Range(2820, 9)];
        foreach (int piece in others) Player.AddLayoutObject(piece, 0, 1);
        int owned = Count(isFurniture);
        OfferForSale(isFurniture);
        for (int i = 0; i < 2; i++) Press(Deal + "Count/Button_Up");
        // Whoever goes on pressing there sells nothing else, however slowly.
        var sell = Playing.PlaceOf(Deal + "Button_Buy");
        for (int i = 0; i < 7; i++)
        {
            // The place was noted while the button was shown. Once the sale is made the button is
            // gone, and a tap by path would have nothing to find.
            game.Host.Tap(sell.X, sell.Y);
            game.Host.Run(0.7f);
        }

        // Forgets what is only in memory, so the comparison sees the sale as it was saved.
        Player.LoadPlayerData();
        Assert.Equal((price * sold, owned - sold), (Player.GetGold(), Count(isFurniture)));
        // After a pause he means what lies there now.
        game.Play($"expect gone {Deal}Button_Buy  wait 1  tap {sell.X},{sell.Y}  wait 0.5  expect object {Deal}Button_Buy");
        // The hung paper has to come off the wall before all papers can be removed.
        Player.PutAwayLayoutObject(Paper, 0, 1);
        foreach (int piece in (int[])[Paper, .. others]) Player.RemoveLayoutObject(piece, 0, Player.GetLayoutObjectNum(piece, 0));
    }

    [Fact]
    public void TheShelvesHoldWhatIsKnownAndHasAPrice()
    {
        const int Pebble = 2001, Shell = 14001;
        var items = new ItemShopWindowManager();
        // Both counts are taken before the bag is changed, as the measure for what follows.
        int forSale = CountShelf(() => items.SetItemShoppingBuy(true)), wanted = CountShelf(() => items.SetItemShoppingSell(true));
        // Taking the last shells away leaves the selling shelf as long as before, so they had no
        // row on it.
        Player.RemoveItem(Shell, Player.GetItemParamById(Shell).mCount);
        Assert.Equal(wanted, CountShelf(() => items.SetItemShoppingSell(true)));
        // Whoever has used them up can go on moving lands.
        Assert.True(CItemData.GetData(Shell).mShopPrice > 0);
        // One pebble in the bag is enough to add a row to the buying shelf, since the player now
        // knows it.
        Player.AddItem(Pebble, 1);
        Assert.Equal(forSale + 1, CountShelf(() => items.SetItemShoppingBuy(true)));
        Player.RemoveItem(Pebble, 1);

        var furniture = new FurnitureShopWindowManager();
        // The shelf must grow with each level from 1 to 3. Equal counts would mean that a level
        // brings nothing new, and would also weaken the check of the town's maker, which expects
        // the second of them.
        int[] known = [.. Enumerable.Range(1, 3).Select(level =>
        {
            furniture.SetCraftLevel(level);
            return CountShelf(() => furniture.SetFurnitureShoppingBuy(true));
        })];
        Assert.True(0 < known[0] && known[0] < known[1] && known[1] < known[2], string.Join(' ', known));

        // The town's own maker has come to the second level.
        Assert.Equal(known[1], CountShelf(() => game.Play("""
            tap UI_MenuBar/Controller/Button_Menu  wait 0.6  tap Menu_Map  tap UI_TownMap/Controller/Button/Button_Furniture
            wait object UI_ShopFront/Controller  wait 2.5  tap UI_ShopFront/Controller/Button_A  wait 0.3
            """)));

        // What has only one colour isn't painted.
        const int Rail = 2814;
        var painter = new FurnitureColorChangeWindowManager();
        int painted = CountShelf(() => painter.SetFurnitureShopping(true));
        // The player owns the rail now, but the paint shelf must not gain a row.
        Player.AddLayoutObject(Rail, 0, 1);
        Assert.Equal(painted, CountShelf(() => painter.SetFurnitureShopping(true)));
        Player.RemoveLayoutObject(Rail, 0, 1);

        // Counts the rows of the table's data, not the cells in view. The windows are closed again
        // so that the next call doesn't find the old list.
        int CountShelf(Action open)
        {
            open();
            game.Host.Run(0.1f);
            int count = Playing.FindShown("UI_ItemList_Common")!.GetBelow<UITableViewBase>()!.DataNum;
            foreach (var window in UIManager.Managers.Keys) UIManager.Close(window);
            return count;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThingsStandInTheOrderOfTheirPrices(bool isDown)
    {
        // The list is set up without the shop's manager, so that the test can choose sort,
        // direction and filters itself.
        var list = UIManager.Open<UIItemShoppingManager>()!.GetItemShoppingController();
        list.SetAnimation(ITEM_SHOP_TYPE.ITEM_BUY, [(int)CItemTabCategoryData.ITEM_TAB_CATEGORY.ALL]);
        list.SetItemList(new((int)CItemShopSortCategoryData.ITEM_SORT_CATEGORY.PRICE, isDown,
            [.. CItemShopFilterCategoryData.mItemShopFilterCategoryDataStructDic.Keys],
            (int)CItemTabCategoryData.ITEM_TAB_CATEGORY.ALL, true), true);
        var shelf = Scene.Find("UI_ItemList_Common")!.Find("Controller/Middle/List/Table_View/Scroll_Contents")!;
        // The prices are read from the cells as the player sees them; the first eight are enough
        // to show the direction.
        var prices = shelf.Children.Take(8).Select(static cell =>
            int.Parse(cell.Find("Controller/Button/Money/Text_Num")!.Get<Text>()!.Value)).ToList();

        // If all eight prices were equal, they would pass as sorted in either direction.
        Assert.True(prices[0] > 0 && prices[0] != prices[^1]);
        Assert.Equal(isDown ? prices.OrderDescending() : prices.Order(), prices);

        var table = shelf.GetAbove<UITableViewBase>()!;
        int all = table.DataNum;
        list.SetItemList(new((int)CItemShopSortCategoryData.ITEM_SORT_CATEGORY.PRICE, isDown,
            [CItemShopFilterCategoryData.mItemShopFilterCategoryDataStructDic.Keys.First()],
            (int)CItemTabCategoryData.ITEM_TAB_CATEGORY.ALL, false), true);
        // One filter instead of all must leave something, but not everything.
        Assert.InRange(table.DataNum, 1, all - 1);
    }

    [Fact]
    public void FurnitureForSaleStandsByPriceWithARowForEachColour()
    {
        var list = UIManager.Open<UIFurnitureShoppingManager>()!.GetFurnitureShoppingController();
        list.SetAnimation(UIFurnitureShoppingController.FURNITURE_SHOP_TYPE.FURNITURE_SELL);
        var browser = new FurnitureBrowser();
        browser.Begin(static _ => true, static _ => true);
        list.SetFurnitureList(
            browser.Choice with { Sort = (int)CFurnitureShopSortCategoryData.FURNITURE_SORT_CATEGORY.PRICE, IsDown = true }, true);
        var shelf = Scene.Find("UI_ItemList_Common")!.Find("Controller/Middle/List/Table_View/Scroll_Contents")!;
        // Cells that are switched off carry no row of the present list and would spoil the order.
        var cells = shelf.Children.Where(static cell => cell.IsActive).ToList();
        var prices = cells.ConvertAll(static cell => int.Parse(cell.Find("Controller/Button/Money/Text_Num")!.Get<Text>()!.Value));

        Assert.True(prices[0] > prices[^1]);
        Assert.Equal(prices.OrderDescending(), prices);
        // The stage gave piece 2802 in colours 0 and 1, and each colour has its own row under the
        // same name.
        Assert.Equal(2, cells.Count(static cell => cell.GetAllBelow<Text>().Any(static text => text.Value == Names.Furniture(2802))));

        var table = shelf.GetAbove<UITableViewBase>()!;
        int all = table.DataNum;
        list.SetFurnitureList(browser.Choice with { Colours = [(int)FURNITURE_COLOR_FILTER_CATEGORY.NOMAL] }, true);
        // The plain colour alone keeps some rows and drops others, as 2802 is also there in
        // another colour.
        Assert.InRange(table.DataNum, 1, all - 1);
        // An empty choice of series means none, not all.
        list.SetFurnitureList(browser.Choice with { Series = [] }, true);
        Assert.Equal(0, table.DataNum);

        // What is painted stands by the same prices: nobody would pay for the papers of the first home.
        const int Fence = 2816;
        // The fence is added only now, since it would have changed the counts above.
        Player.AddLayoutObject(Fence, 0, 1);
        list.SetAnimation(UIFurnitureShoppingController.FURNITURE_SHOP_TYPE.FURNITURE_COLOR_CHANGE);
        list.SetFurnitureList(browser.Choice with { Sort = (int)CFurnitureShopSortCategoryData.FURNITURE_SORT_CATEGORY.PRICE }, true);
        var third = shelf.Children.Where(static cell => cell.IsActive).ElementAt(2);
        Assert.Contains(third.GetAllBelow<Text>(), static text => text.Value == Names.Furniture(Fence));
        // Both hang at home, and can't be painted there.
        Assert.False(Playing.FindShown(List + "Below/Button_Confirmation")!.Get<UIButtonController>()!.IsInteractable());
        // The shared home gets rid of the fence again.
        Player.RemoveLayoutObject(Fence, 0, 1);
    }

    [Fact]
    public void NoMoreFurnitureIsOrderedThanTheMaterialsAllow()
    {
        var piece = CLayoutObjectData.GetData(Stool);
        var manager = UIManager.Open<UIFurnitureConfirmationManager>()!;
        manager.GetMessageSystemController().SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_OFF);
        var window = manager.GetFurnitureConfirmationController();
        // Whole sets of wood only: 12 pieces at 5 each would make 2.
        int wood = Player.GetItemParamById(piece.mDevItemId1).mCount, most = wood / piece.mDevItemNum1, chosen = 0;
        // Coins for a thousand pieces, so that the wood and not the purse sets the limit.
        SetGold(piece.mDevMoney * 1000);
        window.SetFurniture(Stool, num => chosen = num, static _ => { });
        // The number starts at 1, so one press fewer than the limit reaches it.
        for (int i = 1; i < most; i++) Tap("UI_Material_Confirmation/Controller/Bill/Count/Button_Up");
        Tap("UI_Material_Confirmation/Controller/Bill/Button_Create");
        Assert.Equal(most, chosen);

        // The number can be raised past what the wood allows, but then nothing can be made.
        Tap("UI_Material_Confirmation/Controller/Bill/Count/Button_Up");
        Assert.False(CanCreate());

        // One coin short and then the exact price show both sides of the limit. SetFurniture is
        // called again after each change so that the window starts anew with the present purse.
        SetGold(piece.mDevMoney - 1);
        window.SetFurniture(Stool, static _ => { }, static _ => { });
        Assert.False(CanCreate());
        SetGold(piece.mDevMoney);
        window.SetFurniture(Stool, static _ => { }, static _ => { });
        Assert.True(CanCreate());
        // Fills the home up to the most that may be owned. There are coins and wood enough for a
        // stool, so the want of room is what must switch the button off.
        int room = DefineCommon.ITEM_MAX - Player.GetLayoutObjectNum(Stool, 0);
        Player.AddLayoutObject(Stool, 0, room);
        window.SetFurniture(Stool, static _ => { }, static _ => { });
        Assert.False(CanCreate());
        Player.RemoveLayoutObject(Stool, 0, room);
        // A bed takes cloth, too, of which there is none.
        var bed = CLayoutObjectData.GetData(Bed);
        // The coins suffice, so the missing second material is what holds the bed back until just
        // enough for one is added.
        SetGold(bed.mDevMoney);
        window.SetFurniture(Bed, static _ => { }, static _ => { });
        Assert.False(CanCreate());
        Player.AddItem(bed.mDevItemId2, bed.mDevItemNum2);
        window.SetFurniture(Bed, static _ => { }, static _ => { });
        Assert.True(CanCreate());
        Player.RemoveItem(bed.mDevItemId2, bed.mDevItemNum2);

        static bool CanCreate() =>
            Playing.FindShown("UI_Material_Confirmation/Controller/Bill/Button_Create")!.Get<UIButtonController>()!.IsInteractable();
    }

    [Fact]
    public void APurchaseCostsItsPriceForEachPiece()
    {
        int price = CItemData.GetData(Firewood).mShopPrice, owned = Player.GetItemParamById(Firewood).mCount;
        SetGold(price * 10);
        // Emptied so that the mark checked at the end must come from this purchase.
        Player.GetPlayerData().mListShopCheckedItem.Clear();
        new ItemShopWindowManager().SetItemShoppingBuy(true);
        // Nothing is picked first, so the shelf's first item is the one confirmed, and it has to
        // be firewood. Two presses make three pieces.
        game.Play($"""
            wait 0.3  tap {List}Below/Button_Confirmation  wait 0.3
            tap Count/Button_Up  tap Count/Button_Up  tap {Deal}Button_Buy
            wait object UI_Obtaining
            """);

        // Three of the ten prices have been paid.
        Assert.Equal((price * 7, owned + 3), (Player.GetGold(), Player.GetItemParamById(Firewood).mCount));
        Assert.True(Player.IsShopCheckedItem(Firewood));
    }

    [Fact]
    public void FurnitureTakesItsMaterialsAndCoins()
    {
        var piece = CLayoutObjectData.GetData(Stool);
        int wood = Player.GetItemParamById(piece.mDevItemId1).mCount, stools = Player.GetLayoutObjectNum(Stool, 0);
        SetGold(piece.mDevMoney * 5);
        var shop = new FurnitureShopWindowManager();
        // At the stool's own craft level it is sure to be on the shelf.
        shop.SetCraftLevel(piece.mDevCraftLevel);
        shop.SetFurnitureShoppingBuy(true);
        game.Host.Run(0.3f);
        // The stool's row isn't known beforehand. Its name is looked for among the texts, and the
        // cell above that text gives the path to tap.
        var cell = Scene.Find("UI_ItemList_Common")!.GetAllBelow<Text>().First(static text => text.Value == Names.Furniture(Stool))
            .Object.GetAbove<UIItemListCommonContentController>()!;
        game.Play($"""
            tap {cell.Object.Name}/Controller/Button  wait 0.3
            tap {List}Below/Button_Confirmation  wait 0.3
            tap Bill/Count/Button_Up  tap Bill/Button_Create
            wait object UI_Obtaining
            """);
        Player.LoadPlayerData();

        // One press makes two stools: 5 - 2 = 3 prices are left, and the wood goes down by two
        // sets.
        Assert.Equal((piece.mDevMoney * 3, wood - 2 * piece.mDevItemNum1, stools + 2),
            (Player.GetGold(), Player.GetItemParamById(piece.mDevItemId1).mCount, Player.GetLayoutObjectNum(Stool, 0)));
        Assert.True(Player.IsShopCheckedFurniture(Stool));
    }

    /// <summary>
    /// Buying an item sounds one cursor and one decision when its cell is tapped; for furniture on
    /// sale neither may be heard.
    /// </summary>
    [Theory]
    [InlineData(false, 1, 1)]
    [InlineData(true, 0, 0)]
    public void TheTapThatTakesAnItemIsHeardButFurnitureIsSoldInSilence(bool isFurniture, int cursors, int decisions)
    {
        if (isFurniture) new FurnitureShopWindowManager().SetFurnitureShoppingSell(true);
        else new ItemShopWindowManager().SetItemShoppingBuy(true);
        game.Host.Run(0.5f);
        // Listening starts only after the shelf has opened, so its own sounds don't count.
        using var ears = new Ears();
        // An item's cell bears the item's number, here icon1001, while the first piece of
        // furniture is icon0.
        game.Play($"tap icon{(isFurniture ? 0 : Firewood)}/Controller/Button  wait 0.3  expect gone UI_ItemList_Common");

        Assert.Equal((cursors, decisions), (ears.Heard(COMMON_SE_CURSOR_01), ears.Heard(COMMON_SE_ENTER_01)));
        // What has been looked at is no longer new.
        Assert.True(isFurniture || Player.IsShopCheckedItem(Firewood));
    }

    [Fact]
    public void TheBagComesBackAsItWasLeftAfterANewStar()
    {
        var bag = new ItemShopWindowManager();
        bag.SetItemHave(true);
        Tap(List + "Below/Button_Sort");
        // The last of the sort buttons is chosen, so that the bag must also remember a choice the
        // player has made.
        Scene.Find("UI_Sort_Filter")!.GetAllBelow<UIButtonSortController>()[^1].Object.GetBelow<Button>()!.Click();
        Tap("UI_Sort_Filter/Controller/Button_OK");
        var shelf = Scene.Find("UI_ItemList_Common")!.Find("Controller/Middle/List/Table_View/Scroll_Contents")!;
        string[] before = Order();
        // The stage has made 6001 a favourite, and favourites come first.
        Assert.Equal("icon6001", before[0]);
        // The fourth thing gets a star while the list is open. Sorted afresh it could move up, but
        // coming back from the window must show the old order. The number is cut from the cell's
        // name: icon6001 gives 6001.
        Player.SetItemFavorite(int.Parse(before[3]["icon".Length..]), true);
        Tap(before[3] + "/Controller/Button");
        Tap(List + "Below/Button_Confirmation");
        Tap("UI_Window_Menu_02/Controller/Button_Return");

        Assert.Equal(before, Order());
        // The star is taken off again for the sake of the shared bag.
        Player.SetItemFavorite(int.Parse(before[3]["icon".Length..]), false);

        string[] Order() => [.. shelf.Children.Where(static cell => cell.IsActive).Select(static cell => cell.Name)];
    }

    [Fact]
    public void ThePickerOfTheHomeLightsItsTabAfterTheBag()
    {
        var picker = new CustomWindowManager();
        picker.LoadResource();
        game.Host.Run(0.3f);
        picker.SetCustomShopping();
        // Remembers which tab the picker lights when nothing has used the common list in between.
        string[] before = LitTabs();
        UIManager.Close(UI_CALL_DEFINITION.CUSTOM_SHOPPING);
        // The bag uses the same list object and its tabs, so it could leave its own tab lit for
        // the picker.
        new ItemShopWindowManager().SetItemHave(true);
        UIManager.Close(UI_CALL_DEFINITION.ITEM_SHOPPING);

        picker.SetCustomShopping();

        // Exactly one tab was lit at first, and the same one alone must be lit now.
        Assert.Equal([Assert.Single(before)], LitTabs());

        static string[] LitTabs() => [.. Scene.Find("UI_ItemList_Common")!.Get<UIItemListCommonAccessor>()!.mListToggleControllerTab
            .Where(static tab => tab.Object.IsActive && tab.IsOn()).Select(static tab => tab.Object.Name)];
    }

    [Fact]
    public void PaintChangesAsManyPiecesAsArePaidFor()
    {
        // The stage gave three beds in colour 0. With one in a room, two are left to paint.
        Player.PlaceLayoutObject(Bed, 0, 1);
        int[] before = CountColours();
        int price = CLayoutObjectData.GetData(Bed).mColorMoney;
        SetGold(price * 10);
        var shop = new FurnitureColorChangeWindowManager();
        shop.SetFurnitureShopping(true);
        Tap("icon2/Controller/Button");
        Tap(List + "Below/Button_Confirmation");
        Tap("UI_PaintShop/Controller/Color/Toggle_02");
        // One of three stands in a room and stays as it is.
        for (int i = 0; i < 4; i++) Press("UI_PaintShop/Controller/Count/Button_Up");
        Tap("UI_PaintShop/Controller/Button_Create");
        Tap("UI_Obtaining/Controller/Button_OK");

        Player.LoadPlayerData();
        // Two beds leave colour 0 and arrive in colour 2, and the other colours keep their counts.
        // Two of the ten prices are paid.
        Assert.Equal([before[0] - 2, before[1], before[2] + 2, before[3]], CountColours());
        Assert.Equal(price * 8, Player.GetGold());
        // The bed is taken out of the room again, as the home is shared.
        Player.PutAwayLayoutObject(Bed, 0, 1);

        static int[] CountColours() => [.. Enumerable.Range(0, 4).Select(static colour => Player.GetLayoutObjectNum(Bed, colour))];
    }

    [Fact]
    public void NoPaintedPieceIsLostForWantOfRoom()
    {
        // Colour 1 is now full. The button must be off when the window opens and come on once
        // colour 2, which has room, is chosen.
        Player.AddLayoutObject(Bed, 1, 9999);
        var window = UIManager.Open<UIPaintShopManager>()!.GetPaintShopController();
        window.SetFurniture(Bed, 0);
        var paint = Playing.FindShown("UI_PaintShop/Controller/Button_Create")!.Get<UIButtonController>()!;
        Assert.False(paint.IsInteractable());
        Tap("UI_PaintShop/Controller/Color/Toggle_02");
        Assert.True(paint.IsInteractable());
        // One coin too few. SetFurniture starts the window anew, so colour 2 is chosen again;
        // otherwise the full colour could be what holds the button off.
        SetGold(CLayoutObjectData.GetData(Bed).mColorMoney - 1);
        window.SetFurniture(Bed, 0);
        Tap("UI_PaintShop/Controller/Color/Toggle_02");
        Assert.False(paint.IsInteractable());
        Player.RemoveLayoutObject(Bed, 1, 9999);
    }

    /// <summary>
    /// The thing that the selling tests deal in: papers of colour 0 or firewood.
    /// </summary>
    private static int Count(bool isFurniture) =>
        isFurniture ? Player.GetLayoutObjectNum(Paper, 0) : Player.GetItemParamById(Firewood).mCount;

    /// <summary>
    /// Empties the purse first, so that the sum is exact whatever was in it.
    /// </summary>
    private static void SetGold(int coins)
    {
        Player.DecreaseGold(Player.GetGold());
        Player.IncreaseGold(coins);
    }

    /// <summary>Asks for how many of the first things in the list are to be sold.</summary>
    private void OfferForSale(bool isFurniture)
    {
        if (isFurniture) new FurnitureShopWindowManager().SetFurnitureShoppingSell(true);
        else new ItemShopWindowManager().SetItemShoppingSell(true);
        // Nothing is picked, so the confirmation takes the first row. Callers rely on that being
        // the firewood or the paper.
        Tap(List + "Below/Button_Confirmation");
    }

    private void Tap(string path)
    {
        // The pause before lets a window that has just opened settle, and the one after lets the
        // tap take effect before the caller looks.
        game.Host.Run(0.3f);
        game.Host.Tap(path);
        game.Host.Run(0.3f);
    }

    /// <summary>Touches a button that may have been switched off meanwhile.</summary>
    private void Press(string path)
    {
        // The button must be on the screen even if it is switched off; a path that isn't shown
        // ends the test with an exception.
        if (Playing.FindShown(path)!.Get<UIButtonController>()!.IsInteractable()) Tap(path);
    }
}
