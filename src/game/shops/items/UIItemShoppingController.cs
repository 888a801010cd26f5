/*
 * Fills a scrolling goods list with item ids in one of three modes: buying, selling or looking
 * through the bag. SetAnimation comes first, because the mode it stores decides the title, the
 * source of the items, the price and the look of each cell. SetItemList then gathers, filters and
 * sorts ids into Goods and has the base class fill the list. The overrides NameOf, Show, OnTouched
 * and OnSeen supply what differs for items, and Show reads the player's data afresh for each cell.
 */
using System.Globalization;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CItemShopSortCategoryData;
using static Quorel.CItemTabCategoryData;

namespace Quorel;

/// <summary>
/// Items with their prices: what the shop has, or what the player could sell; or without, everything in his bag. The shop offers
/// only what the player has found somewhere before.
/// </summary>
public sealed class UIItemShoppingController : UIGoodsListController<int>
{
    private ITEM_SHOP_TYPE mShopType;

    protected override string Title => UIManager.GetCommonUIText(mShopType switch
    {
        ITEM_SHOP_TYPE.ITEM_BUY => ID_UI_TEXT_0000006,
        ITEM_SHOP_TYPE.ITEM_SELL => ID_UI_TEXT_0000007,
        _ => UI_TEXT_ITEM,
    });

    /// <summary>Lays the list out.</summary>
    /// <param name="tabs">Values of <see cref="ITEM_TAB_CATEGORY"/>.</param>
    public void SetAnimation(ITEM_SHOP_TYPE shop_type, IReadOnlyList<int> tabs)
    {
        // Stored before SetLayout, so that Title already answers for the new mode if it is asked
        // for during the layout.
        mShopType = shop_type;
        SetLayout("Sort_Filter", ID_UI_TEXT_0000005, tabs, static tab =>
        {
            var row = CItemTabCategoryData.GetData(tab);
            return (row.mAtlasName, CItemTabCategoryNameText.GetData(row.mItemTabCategoryNameId).mItemName);
        });
    }

    public void SetItemFunctions(Action<int, bool> favorite_func, Action<int> decide_func) =>
        SetThingFunctions(favorite_func, decide_func);

    /// <param name="is_scroll_initialize">Begin with the first item; else the list comes back as it was left.</param>
    public void SetItemList(ItemChoice choice, bool is_scroll_initialize)
    {
        // The labels are set even when the gathered list is kept, so they follow the choice in
        // each case.
        SetLabels(ItemOrders.NameOf(choice.Sort), choice.IsDown, choice.IsAll);
        // The bag comes back as it was left, though a new star may belong elsewhere.
        if (is_scroll_initialize || mShopType != ITEM_SHOP_TYPE.ITEM_LIST) SetupListItem(choice);
        Fill(is_scroll_initialize,
            mShopType == ITEM_SHOP_TYPE.ITEM_BUY ? UI_TEXT_ITEM_LIST_NOTHING_02 : UI_TEXT_ITEM_LIST_NOTHING_01);
    }

    /// <summary>
    /// Named after the item and not its place: item 12 is "icon12" wherever sorting puts it.
    /// </summary>
    protected override string NameOf(int item, int index) => "icon" + item;

    protected override void Show(int item, UIItemListCommonContentController cell)
    {
        switch (mShopType)
        {
            case ITEM_SHOP_TYPE.ITEM_BUY: cell.SetAnimationBuy(); break;
            case ITEM_SHOP_TYPE.ITEM_SELL: cell.SetAnimationSell(); break;
            default: cell.SetAnimationHave(); break;
        }
        cell.SetItem(item);
        // This is how many the player owns, in the shop as well as in the bag.
        cell.SetNum(Player.GetItemParamById(item).mCount);
        cell.SetMoney(PriceOf(item));
        cell.SetFavorite(Player.IsFavoriteItem(item));
        // Only buying can be too dear, and the price of a single item counts. With a price of 100,
        // 100 gold is enough and 99 dims the icon and the price.
        bool isForSale = mShopType == ITEM_SHOP_TYPE.ITEM_BUY, isTooDear = isForSale && Player.GetGold() < PriceOf(item);
        cell.SetNewIconEnable(isForSale && !Player.IsShopCheckedItem(item));
        cell.SetIconColorDisable(isTooDear);
        if (isTooDear) cell.SetMoneyColorDisable();
        else cell.SetMoneyColorEnable();
    }

    // Here the deciding tap sounds too; of two equal sounds in a frame one is heard.
    protected override void OnTouched() => SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CURSOR_01);

    /// <summary>
    /// Sets the mark that Show asks for through IsShopCheckedItem, so the new icon is gone when the
    /// cell is next drawn.
    /// </summary>
    protected override void OnSeen(int item) => Player.AddShopCheckedItem(item);

    /// <summary>
    /// Outside the buying mode this is the sale price, so the bag also shows and sorts by what an
    /// item would bring.
    /// </summary>
    private int PriceOf(int item) =>
        mShopType == ITEM_SHOP_TYPE.ITEM_BUY ? CItemData.GetData(item).mShopPrice : SalePrice.OfItem(item);

    private void SetupListItem(ItemChoice choice)
    {
        Goods.Clear();
        if (mShopType == ITEM_SHOP_TYPE.ITEM_BUY)
        {
            foreach (var item in CItemData.mItemDataStructDic.Values)
            {
                // A shop price below 1 means that the item isn't on offer. Goods keeps only ids;
                // Show looks up the rest.
                if (item.mShopPrice >= 1 && Player.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, item.mITEM_ID)
                    && IsWanted(item, choice)) Goods.Add(item.mITEM_ID);
            }
        }
        else
        {
            foreach (var owned in Player.GetListItemParam())
            {
                var item = CItemData.GetData(owned.mItemId);
                // Selling leaves out what would bring less than 1, while the bag skips that test.
                // Both still go through the tab and the filters.
                if ((mShopType == ITEM_SHOP_TYPE.ITEM_LIST || SalePrice.OfItem(owned.mItemId) >= 1) && IsWanted(item, choice))
                    Goods.Add(owned.mItemId);
            }
        }
        // For a sort without a comparison OrderOf gives null, and Goods stays in the order in
        // which it was gathered.
        if (OrderOf((ITEM_SORT_CATEGORY)choice.Sort, choice.IsDown) is { } order) Goods.Sort(order);
    }

    private static bool IsWanted(in CItemData.SItemData item, ItemChoice choice)
    {
        int category = item.mItemCategory;
        // All three must hold: an open chapter, the right tab and a chosen filter of the item's
        // category. The ALL tab lifts only the second, so with no filter chosen nothing is listed.
        return Chapter.IsOpen(item.mChapterId, item.mChapterIdEn)
            && (choice.Tab == (int)ITEM_TAB_CATEGORY.ALL || CItemCategoryData.GetData(category).mItemTabCategory == choice.Tab)
            && choice.Filters.Exists(filter => CItemShopFilterCategoryData.GetData(filter).mItemCategory == category);
    }

    /// <summary>Items alike stand in the order of their numbers.</summary>
    private Comparison<int>? OrderOf(ITEM_SORT_CATEGORY sort, bool isDown)
    {
        int sign = isDown ? -1 : 1;
        return sort switch
        {
            ITEM_SORT_CATEGORY.DEFAULT => (a, b) => sign * a.CompareTo(b),
            ITEM_SORT_CATEGORY.APPEAR => (a, b) =>
                sign * (ItemOf(a).mTimeGetFirst, a).CompareTo((ItemOf(b).mTimeGetFirst, b)),
            ITEM_SORT_CATEGORY.GET => (a, b) => Then(ItemOf(a).mTimeGetLast.CompareTo(ItemOf(b).mTimeGetLast), a, b),
            ITEM_SORT_CATEGORY.PRICE => (a, b) => Then(PriceOf(a).CompareTo(PriceOf(b)), a, b),
            ITEM_SORT_CATEGORY.NAME => (a, b) =>
                Then(string.Compare(KanaOf(a), KanaOf(b), CultureInfo.CurrentCulture, default), a, b),
            ITEM_SORT_CATEGORY.FAVORITE => (a, b) => Then(Player.IsFavoriteItem(b).CompareTo(Player.IsFavoriteItem(a)), a, b),
            _ => null,
        };

        // The sign turns only the real difference, so ties run upwards in both directions: items 7
        // and 3 at the same price stand as 3, 7 even when sorted downwards. DEFAULT and APPEAR
        // don't use this and turn their ids as well.
        int Then(int difference, int a, int b) => difference != 0 ? sign * difference : a.CompareTo(b);

        static PlayerItemParameter ItemOf(int item) => Player.GetItemParamById(item);

        static string? KanaOf(int item) => CItemKanaText.GetData(CItemData.GetData(item).mItemKanaId).mItemKana;
    }
}
