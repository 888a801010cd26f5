/*
 * Fills one confirmation window for four uses: trading an item, looking at one, selling furniture
 * and giving an item away. A setup method picks the animator state and writes the texts; the item
 * variants share ShowItem, which also returns the owned count. When trading, the quantity control
 * calls back with the number, and that callback refreshes the total and decides whether the button
 * can be pressed. The click then passes the number to the caller's delegate. ShowItem and
 * SetDecide both write the title, so their order matters.
 */
using static Quorel.CCommonUiText;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CUiCommonAtlasData.ICON_COMMON;

namespace Quorel;

/// <summary>
/// One thing from near, before it is bought, sold or given away, with the choice of how many. It hands over the number and
/// changes nothing itself.
/// </summary>
[Child("Have/Text_Title", Text = ID_UI_TEXT_0000027)]
[Child("Size/Text_Title", Text = ID_UI_TEXT_0000026)]
public sealed class UIConfirmationController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Thing/Text_ItemName")] private readonly Text mTextName = null!;
    [Child("Thing/Sprite_Favorite")] private readonly Image mImageFavorite = null!;
    [Child("Thing/Icon_Item")] private readonly Image mImageIcon = null!;
    [Child("Thing/Button_Hint")] private readonly UIButtonController mButtonControllerHint = null!;
    [Child("Title/Text_Title")] private readonly Text mTextTitle = null!;
    [Child("Have/Text_Number")] private readonly Text mTextHave = null!;
    [Child("Have/Post/Text_Number")] private readonly Text mTextHavePost = null!;
    [Child("Size/Text_Number")] private readonly Text mTextSize = null!;
    [Child("Count")] private readonly UIQuantityController mCount = null!;
    [Child("Money/Text_Value")] private readonly Text mTextMoney = null!;
    [Child("Button_Buy/Text_Button")] private readonly Text mTextDecide = null!;
    [Child("Button_Buy")] private readonly UIButtonController mButtonControllerDecide = null!;

    /// <param name="item_num">How many the player has chosen.</param>
    public delegate void DecideDelegate(int item_num);

    public delegate void ItemHintDelegate(int item_id);

    /// <summary>Shows an item that the player buys or sells.</summary>
    public void SetupItemShop(int item_id, ITEM_SHOP_TYPE shop_type, DecideDelegate decide_func, ItemHintDelegate item_hint_func)
    {
        // Any type other than ITEM_BUY is handled as a sale.
        bool isBought = shop_type == ITEM_SHOP_TYPE.ITEM_BUY;
        int owned = ShowItem(item_id, "Merchant", item_hint_func);
        int price = isBought ? CItemData.GetData(item_id).mShopPrice : SalePrice.OfItem(item_id);
        // The number is read when the button is clicked, so the delegate gets the latest choice
        // and not the one from setup time.
        SetDecide(isBought ? ID_UI_TEXT_0000006 : ID_UI_TEXT_0000007, () => decide_func(mCount.Number));
        var question = isBought ? UI_TEXT_CONFIRMATION_BUY_NUM : UI_TEXT_CONFIRMATION_SELL_NUM;
        // Setup runs this callback at once, so total and button are right before the first touch.
        // A sale is capped at the owned count; with none owned the number is 0 and the button
        // stays off.
        mCount.Setup(question, isBought ? DefineCommon.ITEM_MAX : owned, num =>
        {
            // The cast to long comes before the multiplication, which could overflow an int:
            // 30,000,000 times 100 is 3,000,000,000.
            bool isAffordable = !isBought || PlayerManager.GetPlayerDataManager()!.GetGold() >= (long)price * num;
            // The control's upper limit for buying ignores what is already owned, so this check
            // has to. A player who holds ITEM_MAX cannot buy even one, and the number turns to the
            // warning colour.
            bool isAllowed = !isBought || owned + num <= DefineCommon.ITEM_MAX;
            ShowTotal((long)price * num, isAffordable);
            mCount.ShowAllowed(isAllowed);
            mButtonControllerDecide.SetInteractable(isAffordable && isAllowed && num > 0);
        });
    }

    /// <summary>Shows an item that the player only looks at.</summary>
    public void SetupItemHave(int item_id, ItemHintDelegate item_hint_func) => ShowItem(item_id, "Have", item_hint_func);

    /// <summary>Shows furniture that the player sells. What stands in a room stays there.</summary>
    public void SetupFurniture(int layout_obj_id, int color_num, DecideDelegate decide_func)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var piece = CLayoutObjectData.GetData(layout_obj_id);
        var icons = UIManager.AtlasManager;
        mAnimator.Play("UI_Confirmation_Controller_Furniture");
        mTextName.Value = Names.Furniture(layout_obj_id) ?? "";
        ShowFavourite(mImageFavorite, player.IsFavoriteFurniture(layout_obj_id, color_num));
        mImageIcon.Show(icons.GetFurnitureIcon(layout_obj_id, color_num), icons.GetFurnitureIconMaterial(layout_obj_id));
        mTextHave.Value = Times + player.GetLayoutObjectNum(layout_obj_id, color_num);
        mTextSize.Value = piece.mSizeX + Times + piece.mSizeZ;
        SetDecide(ID_UI_TEXT_0000007, () => decide_func(mCount.Number));
        // The callback below doesn't touch the number's colour, so a warning left by an earlier
        // purchase has to be cleared here.
        mCount.ShowAllowed(true);
        // The window shows the whole count, but the choice is limited to pieces not placed: with 5
        // owned and 2 placed, at most 3 can be sold. If all are placed, the number is 0 and the
        // button is off.
        int free = player.GetLayoutObjectNumNotIncludedPlaced(layout_obj_id, color_num);
        mCount.Setup(UI_TEXT_CONFIRMATION_SELL_NUM, free, num =>
        {
            ShowTotal((long)SalePrice.OfFurniture(layout_obj_id) * num, true);
            mButtonControllerDecide.SetInteractable(num > 0);
        });
    }

    /// <summary>Shows an item of which the player gives one away.</summary>
    public void SetUpPresent(int item_id, DecideDelegate decide_func)
    {
        int owned = ShowItem(item_id, "Present", null);
        // Replaces the text that ShowItem wrote with the bare count, to stand beside the count
        // after giving: 3, then 2.
        mTextHave.Value = owned.ToString();
        mTextHavePost.Value = (owned - 1).ToString();
        SetDecide(ID_UI_TEXT_0000019, () => decide_func(1));
        // Must follow SetDecide, which has just put the button's label into the title.
        mTextTitle.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0105002);
        // No quantity callback runs for a present, so a button disabled by an earlier setup would
        // stay disabled without this.
        mButtonControllerDecide.SetInteractable(true);
    }

    /// <summary>Shows the star that the player has given to a thing, or its empty place.</summary>
    internal static void ShowFavourite(Image star, bool isFavourite) =>
        star.Show(UIManager.AtlasManager.GetSpriteFromCommonAtlas(isFavourite ? SPRITE_STAR_ON_02 : SPRITE_STAR_OFF_02));

    private static string Times => UIManager.GetCommonUIText(ID_UI_TEXT_0001004);

    /// <returns>How many the player has.</returns>
    private int ShowItem(int item, string layout, ItemHintDelegate? hint)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var icons = UIManager.AtlasManager;
        int owned = player.GetItemParamById(item).mCount;
        mAnimator.Play("UI_Confirmation_Controller_" + layout);
        mTextName.Value = Names.Item(item) ?? "";
        ShowFavourite(mImageFavorite, player.IsFavoriteItem(item));
        mImageIcon.Show(icons.GetItemIcon(item), icons.GetItemIconMaterial(item));
        mTextHave.Value = Times + owned;
        mTextTitle.Value = UIManager.GetCommonUIText(UI_TEXT_ITEM);
        // Without a hint delegate, as for presents, a click does nothing.
        mButtonControllerHint.SetListenerOnClick(() => hint?.Invoke(item));
        return owned;
    }

    private void SetDecide(COMMON_UI_TEXT label, Action decide)
    {
        // The title repeats the button's label, replacing the general one that ShowItem set;
        // calling ShowItem afterwards would undo this.
        mTextTitle.Value = mTextDecide.Value = UIManager.GetCommonUIText(label);
        mButtonControllerDecide.SetListenerOnClick(decide);
    }

    private void ShowTotal(long money, bool isAffordable)
    {
        // The format groups digits by the current culture and still prints 0 for a total of zero.
        mTextMoney.Value = money.ToString("#,0");
        mTextMoney.Colour = isAffordable ? Palette.Get("ink") : DefineColor.COMMON_NOT_ENOUGH;
    }
}
