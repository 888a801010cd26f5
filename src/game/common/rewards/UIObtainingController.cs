/*
 * Shows a single prize with its quantity and a sentence on how it was got. Each setter for a prize
 * draws it through UIPrizeController and then calls Tell, so a new prize replaces both texts of
 * the one before. Initialize gives the OK button an answer that only closes the window;
 * SetFuncButtonOK replaces it with one that runs an action first.
 */
using static Quorel.CCommonSoundDefine;
using static Quorel.CCommonUiText;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>One prize with its number and a word about where it comes from.</summary>
[Child("Button_OK/Text_Button", Text = ID_UI_TEXT_0000004)]
public sealed class UIObtainingController : UIWindowController
{
    [Child("Prize")] private readonly UIPrizeController mPrize = null!;
    [Child("Text_Quantity")] private readonly Text mTextQuantity = null!;
    [Child("Text_Description")] private readonly Text mTextDescription = null!;
    [Child("Button_OK")] private readonly UIButtonController mButtonControllerOK = null!;

    public override void Initialize()
    {
        base.Initialize();
        // Without an action OK still closes the window, so callers may leave SetFuncButtonOK out.
        SetFuncButtonOK(null);
    }

    public void SetItem(int item_id, int num, bool is_new)
    {
        mPrize.SetItem(item_id, is_new);
        Tell(num, UI_TEXT_ITEM_OBTAIN_NORMAL);
    }

    public void SetItemHarvest(int item_id, int num, bool is_new)
    {
        mPrize.SetItem(item_id, is_new);
        Tell(num, UI_TEXT_ITEM_OBTAIN_HARVEST);
    }

    public void SetItemBuy(int item_id, int num, bool is_new)
    {
        mPrize.SetItem(item_id, is_new);
        Tell(num, UI_TEXT_ITEM_OBTAIN_BUY);
    }

    public void SetTicket(int num)
    {
        mPrize.SetTicket();
        Tell(num, UI_TEXT_ITEM_OBTAIN_NORMAL);
    }

    public void SetFurniture(int layout_obj_id, int color_num, int num, bool is_new)
    {
        mPrize.SetFurniture(layout_obj_id, color_num, is_new);
        Tell(num, UI_TEXT_ITEM_OBTAIN_NORMAL);
    }

    public void SetFurnitureCreate(int layout_obj_id, int color_num, int num, bool is_new)
    {
        mPrize.SetFurniture(layout_obj_id, color_num, is_new);
        Tell(num, UI_TEXT_ITEM_OBTAIN_CREATE);
    }

    /// <summary>
    /// There is no is_new to pass: the piece is shown without the new mark, whatever the prize
    /// before it had.
    /// </summary>
    public void SetFurnitureColorChange(int layout_obj_id, int color_num, int num)
    {
        mPrize.SetFurniture(layout_obj_id, color_num, is_new: false);
        Tell(num, UI_TEXT_ITEM_OBTAIN_COLOR);
    }

    public void SetCard(int card_id, int parts_id, bool is_new)
    {
        mPrize.SetCard(card_id, parts_id, is_new);
        // Null leaves the quantity empty; a 1 would be written out as a number.
        Tell(null, UI_TEXT_ITEM_OBTAIN_NORMAL);
    }

    /// <summary>The egg's pictures must be loaded.</summary>
    public void SetEgg(int land_id, bool is_new)
    {
        mPrize.SetEgg(land_id, is_new);
        Tell(null, UI_TEXT_ITEM_OBTAIN_NORMAL);
    }

    public void SetNewObjectActive(bool b) => mPrize.SetNewObjectActive(b);

    /// <summary>A hidden light is there again the next time.</summary>
    public void SetLightActive(bool b) => mPrize.SetLightActive(b);

    /// <param name="action">Runs before the window closes.</param>
    public void SetFuncButtonOK(Action? action, COMMON_SOUND_ENUM sound_define = COMMON_SOUND_ENUM.COMMON_SE_ENTER_03) =>
        mButtonControllerOK.SetAnswer(action, ProcessClose, sound_define);

    private void ProcessClose()
    {
        // The setters for a prize don't touch the light, so one hidden for this prize would
        // otherwise stay dark for the next.
        SetLightActive(true);
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.OBTAIN_WINDOW);
    }

    private void Tell(int? num, COMMON_UI_TEXT description)
    {
        // Only null hides the number: 3 gives the prefix text followed by 3, and 0 is written out
        // as well.
        mTextQuantity.Value = num is null ? "" : UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + num;
        mTextDescription.Value = UIManager.GetCommonUIText(description);
    }
}
