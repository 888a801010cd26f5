/*
 * Runs three lists through one OpenList: the player's bag, what the shop sells and what it takes.
 * The state of sort, tab and filter lives here and not in the list window, so a list opened with
 * false comes back with the same choice. Choosing an item closes the list and opens a
 * confirmation, whose return leads back to that list. Buying and selling each send a request, and
 * change the coins in its callback. A list has to be opened with true before it can be opened with
 * false, since only then are the choices set up.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CItemTabCategoryData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Leads the player through the item shop, where things are bought and sold, and lets him turn out his bag wherever he is.
/// Coins and things change hands when the server has agreed.
/// </summary>
public sealed class ItemShopWindowManager : ShopWindowManager
{
    /// <summary>
    /// Numbers of the sorts and tabs offered in the present kind of list, in the order of their
    /// tables. SetupLists fills them again for each new list.
    /// </summary>
    private readonly List<int> mListSortId = [], mListTabId = [];
    private readonly FilterOffer mFilter = new();
    private ITEM_SHOP_TYPE mShopType;
    /// <summary>
    /// The first is a place in mListSortId, the second the number of a tab itself and not a place
    /// in mListTabId.
    /// </summary>
    private int mSelectedSortIndex, mSelectedTabId;
    private bool mIsDownSort;

    protected override UI_CALL_DEFINITION[] Windows =>
    [
        UI_CALL_DEFINITION.SHOP_FRONT, UI_CALL_DEFINITION.ITEM_HINT, UI_CALL_DEFINITION.SORT_FILTER,
        UI_CALL_DEFINITION.ITEM_SHOPPING, UI_CALL_DEFINITION.ITEM_CONFIRMATION, UI_CALL_DEFINITION.OBTAIN_WINDOW,
    ];

    protected override CCharacterDefine.CHARACTER_ENUM Keeper => CCharacterDefine.CHARACTER_ENUM.ITEM_SHOP_02;

    protected override CCommonUiText.COMMON_UI_TEXT Greeting => ID_UI_TEXT_0502001;

    protected override CTutorialData.TUTORIAL_TYPE? Tutorial => CTutorialData.TUTORIAL_TYPE.TUTORIAL_SHOP_ITEM_01;

    /// <summary>
    /// Put together anew at each reading, so callbacks that have just changed a field get the new
    /// state. It needs at least one sort in mListSortId, or the index fails.
    /// </summary>
    private ItemChoice Choice => new(mListSortId[mSelectedSortIndex], mIsDownSort, mFilter.Wanted, mSelectedTabId, mFilter.IsAll);

    /// <param name="is_open">The player comes in from the street; else he comes back to the counter.</param>
    public void SetShopFrontTop(bool is_open)
    {
        if (is_open) Enter();
        else OpenCounter();
    }

    /// <summary>Shows everything in the player's bag.</summary>
    /// <param name="is_open">Begin anew; else the list comes back as it was left.</param>
    public void SetItemHave(bool is_open)
    {
        // The bag goes back to Closed and not to the counter, as it can be opened away from the
        // shop.
        OpenList(ITEM_SHOP_TYPE.ITEM_LIST, is_open, Closed, SetMerchantConfirmationHave);
        TutorialManager.ExplainOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_ITEM_MENU_01);
    }

    /// <summary>Shows what the shop has.</summary>
    /// <inheritdoc cref="SetItemHave"/>
    public void SetItemShoppingBuy(bool is_open) =>
        OpenList(ITEM_SHOP_TYPE.ITEM_BUY, is_open, () => SetShopFrontTop(false), SetMerchantConfirmationBuy);

    /// <summary>Shows what the shop would take.</summary>
    /// <inheritdoc cref="SetItemHave"/>
    public void SetItemShoppingSell(bool is_open) => OpenSale(is_open);

    protected override void SetButtons(UIShopFrontController front)
    {
        front.SetButtonA(LeadTo(() => SetItemShoppingBuy(true)), UIManager.GetCommonUIText(ID_UI_TEXT_0000006));
        front.SetButtonB(LeadTo(() => SetItemShoppingSell(true)), UIManager.GetCommonUIText(ID_UI_TEXT_0000007));
    }

    private static void SetFavorite(int item_id, bool is_favorite)
    {
        Player.SetItemFavorite(item_id, is_favorite);
        SoundManager.PlaySE(is_favorite ? COMMON_SE_FAVORITE : COMMON_SE_CANCEL);
    }

    /// <summary>
    /// Returns the list's controller for SellItem, which calls MistrustHabit on it after a sale.
    /// </summary>
    private UIItemShoppingController OpenSale(bool isNew) =>
        OpenList(ITEM_SHOP_TYPE.ITEM_SELL, isNew, () => SetShopFrontTop(false), SetMerchantConfirmationSell);

    private UIItemShoppingController OpenList(ITEM_SHOP_TYPE type, bool isNew, Action back, Action<int> decide)
    {
        // Must be set before SetupLists, whose inner IsOffered picks sorts and tabs by this type.
        mShopType = type;
        if (isNew) SetupLists();
        var window = UIManager.Open<UIItemShoppingManager>()!;
        var list = window.GetItemShoppingController();
        window.GetWindowMenuController().SetReturn(() =>
        {
            // Leaving the list lets go of the scroll value, while choosing an item keeps it, so
            // that the way back from the confirmation can find the old place.
            list.ReleaseScrollValue();
            CloseList(UI_CALL_DEFINITION.ITEM_SHOPPING);
            back();
        });
        list.SetAnimation(type, mListTabId);
        list.SetFunctions(() => SetSort(list), () => SetFilter(list), null, tab =>
        {
            // The tab comes first, because SetupFilterList offers kinds by it; the list is filled
            // last, when Choice holds both. It begins from the top, as the old place means nothing
            // among other items.
            mSelectedTabId = tab;
            SetupFilterList();
            SoundManager.PlaySE(COMMON_SE_PAGE);
            list.SetItemList(Choice, true);
        });
        list.SetItemFunctions(SetFavorite, item =>
        {
            list.KeepScrollValue();
            CloseList(UI_CALL_DEFINITION.ITEM_SHOPPING);
            decide(item);
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
        });
        // Brings the tab shown in line with mSelectedTabId, which SetupLists has just set to ALL.
        // On coming back, the chosen tab is left alone.
        if (isNew) list.SetTabAll();
        list.SetItemList(Choice, isNew);
        return list;
    }

    private void SetupLists()
    {
        // Place 0 is the first sort offered in this kind of list, so the sort that a new list
        // starts with can differ between bag, buying and selling.
        mSelectedSortIndex = 0;
        mIsDownSort = false;
        mSelectedTabId = (int)ITEM_TAB_CATEGORY.ALL;
        mListSortId.Clear();
        mListTabId.Clear();
        foreach (var sort in CItemShopSortCategoryData.mItemShopSortCategoryDataStructDic.Values)
        {
            if (IsOffered(sort.mFlagList, sort.mFlagBuy, sort.mFlagSell)) mListSortId.Add(sort.mITEM_SORT_CATEGORY);
        }
        foreach (var tab in mItemTabCategoryDataStructDic.Values)
        {
            if (IsOffered(tab.mFlagList, tab.mFlagBuy, tab.mFlagSell)) mListTabId.Add(tab.mITEM_TAB_CATEGORY);
        }
        // Comes after the tabs are collected, because under ALL the filters are chosen by
        // mListTabId; with that list still empty, no kind would be offered.
        SetupFilterList();

        // Each row of the sort and tab tables carries a flag for every kind of list, and the
        // present type decides which one counts.
        bool IsOffered(bool list, bool buy, bool sell) => mShopType switch
        {
            ITEM_SHOP_TYPE.ITEM_BUY => buy,
            ITEM_SHOP_TYPE.ITEM_SELL => sell,
            _ => list,
        };
    }

    /// <summary>Offers the kinds of the chosen tab; what was chosen before is forgotten.</summary>
    private void SetupFilterList()
    {
        mFilter.Clear();
        foreach (var filter in CItemShopFilterCategoryData.mItemShopFilterCategoryDataStructDic.Values)
        {
            int tab = CItemCategoryData.GetData(filter.mItemCategory).mItemTabCategory;
            // Under ALL, a kind is offered if its tab is among those of this list, so kinds of a
            // tab that the shop doesn't show are left out. Under any other tab, only that tab's
            // own kinds are offered.
            if (mSelectedTabId == (int)ITEM_TAB_CATEGORY.ALL ? mListTabId.Contains(tab) : tab == mSelectedTabId)
                mFilter.Ids.Add(filter.mITEM_FILTER_CATEGORY);
        }
    }

    private void SetSort(UIItemShoppingController list) =>
        SortPopup.AskOrder(mListSortId, ItemOrders.NameOf, mSelectedSortIndex, mIsDownSort, (index, is_down_sort) =>
        {
            (mSelectedSortIndex, mIsDownSort) = (index, is_down_sort);
            // Filled after both fields are set, and from the first item, since the old place would
            // show other things in the new order.
            list.SetItemList(Choice, true);
        });

    /// <summary>
    /// The popup works with places in mFilter.Ids and not with filter numbers; KindAt turns a place
    /// into the name and icon to show. The places stay valid until SetupFilterList fills the Ids
    /// again.
    /// </summary>
    private void SetFilter(UIItemShoppingController list) => SortPopup.AskKinds(mFilter.Ids.Count, KindAt, mFilter.Places, places =>
    {
        mFilter.Choose(places);
        list.SetItemList(Choice, true);
    });

    private SortPopup.Kind KindAt(int place)
    {
        var filter = CItemShopFilterCategoryData.GetData(mFilter.Ids[place]);
        return new(CItemShopFilterText.GetData(filter.mTextId).mFilterName, filter.mAtlasName);
    }

    /// <summary>Shows one item from near, and what the player can do with it.</summary>
    private static UIConfirmationController OpenConfirmation(int item, Action back)
    {
        var window = UIManager.Open<UIConfirmationManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.ITEM_CONFIRMATION, back);
        window.GetMessageSystemController().Describe(
            CItemDescriptionText.GetData(CItemData.GetData(item).mItemDescriptionId).mItemDescription);
        return window.GetConfirmationController();
    }

    private void SetMerchantConfirmationHave(int item) =>
        OpenConfirmation(item, () => SetItemHave(false)).SetupItemHave(item, UIItemHintManager.Tell);

    private void SetMerchantConfirmationBuy(int item) => OpenConfirmation(item, () => SetItemShoppingBuy(false))
        .SetupItemShop(item, ITEM_SHOP_TYPE.ITEM_BUY, num => Buy(item, num), UIItemHintManager.Tell);

    /// <summary>
    /// The sum is reckoned as long, so a high price times a large number doesn't overflow, and
    /// SellItem pays out the same sum.
    /// </summary>
    private void SetMerchantConfirmationSell(int item) => OpenConfirmation(item, () => SetItemShoppingSell(false))
        .SetupItemShop(item, ITEM_SHOP_TYPE.ITEM_SELL, num =>
            Sell((long)SalePrice.OfItem(item) * num, () => SellItem(item, num)), UIItemHintManager.Tell);

    private void Buy(int item, int num)
    {
        // Asked before the request, as the callback runs when the item may already be in the bag
        // and so no longer new.
        bool isNew = !Player.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, item);
        Player.NetworkRequestAddUserItems([new() { item_id = item, num = num }], () =>
        {
            // Coins are taken in the callback, so a request that never gets that far costs the
            // player nothing.
            Player.DecreaseGold(CItemData.GetData(item).mShopPrice * num);
            UIStatusBarController.CountMoney();
            // The confirmation stays open under the prize; the action given here closes it and
            // brings back the buying list with its sort, tab and filters.
            OpenPrize(() =>
            {
                UIManager.Close(UI_CALL_DEFINITION.ITEM_CONFIRMATION);
                SetItemShoppingBuy(false);
            }).SetItemBuy(item, num, isNew);
            SoundManager.PlaySE(COMMON_SE_SHOP_BUY);
        });
    }

    private void SellItem(int item, int num)
    {
        // The item goes through the server before coins are paid, and the list is opened again in
        // the same callback, when the sale has been settled.
        Player.NetworkRequestConsumeUserItems([new() { item_id = item, num = num }], () =>
        {
            Player.IncreaseGold((long)SalePrice.OfItem(item) * num);
            UIStatusBarController.CountMoney();
            UIManager.Close(UI_CALL_DEFINITION.ITEM_CONFIRMATION);
            OpenSale(isNew: false).MistrustHabit();
        });
        SoundManager.PlaySE(COMMON_SE_SHOP_BUY);
    }
}
