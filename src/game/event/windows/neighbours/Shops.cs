/*
 * Gives the shapes of two windows, each a manager that hands out controllers with abstract
 * setters, and a static helper that makes do with the common dialog. Both methods of the helper go
 * the same way: open the dialog's window, fetch its controller, choose the dialog type, then fill
 * in text, item and numbers. Nothing is kept between calls; an answer comes back through the
 * callbacks passed in.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel.Borrowed;

/// <summary>The window that shows what the player has got.</summary>
public abstract class UIObtainingManager : UIClassBase
{
    public abstract UIObtainingController GetObtainingController();
}

public abstract class UIObtainingController : Component
{
    public abstract void Initialize();

    public abstract void SetFuncButtonOK(Action? action);

    public abstract void SetItem(int item_id, int num, bool is_new);

    public abstract void SetFurniture(int layout_obj_id, int color_num, int num, bool is_new);

    public abstract void SetEgg(int land_id, bool is_new);
}

/// <summary>The window in which the player says how many.</summary>
public abstract class UIConfirmationManager : UIClassBase
{
    public abstract UIWindowMenuController GetWindowMenuController();

    public abstract UIMessageSystemController GetMessageSystemController();

    public abstract UIConfirmationController GetConfirmationController();
}

public abstract class UIConfirmationController : Component
{
    public delegate void DecideDelegate(int item_num);

    public abstract void SetUpPresent(int item_id, DecideDelegate decide_func);
}

/// <summary>Does with the common dialog what those windows will do.</summary>
internal static class PlainDialog
{
    /// <summary>
    /// Category 0 takes id as an item and ignores color; any other category takes id as a layout
    /// object and passes color along. Without a controller for the dialog nothing is shown.
    /// </summary>
    public static void ShowObtained(int category, int id, int color, int num)
    {
        if (UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller() is not { } dialog) return;
        dialog.Open(UI_DIALOG_01_TYPE.ITEM_HAVE);
        dialog.SetTextDialog(UIManager.GetCommonUIText(UI_TEXT_ITEM_OBTAIN_NORMAL));
        if (category == 0) dialog.SetItem(id);
        else dialog.SetLayoutObject(id, color);
        dialog.SetTextItemNumHave(num);
    }

    /// <summary>Asks whether one of an item is given away.</summary>
    public static void AskForPresent(int item, string? description, Action<int> give, Action back)
    {
        if (UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller() is not { } dialog) return;
        // Read before anything is given, so that the dialog can show both sides: with 5 in hand it
        // shows 5 before and 4 after. Nothing is taken here; that is left to give, which gets 1.
        int count = PlayerManager.GetPlayerDataManager()!.GetItemParamById(item).mCount;
        dialog.Open(UI_DIALOG_01_TYPE.ITEM_CONSUME);
        dialog.SetTextDialog(description ?? "");
        dialog.SetItem(item);
        dialog.SetTextItemNumConsumePre(count);
        dialog.SetTextItemNumConsumePost(count - 1);
        dialog.SetTextButtonLeftOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000019));
        dialog.SetFuncButtonLeftOK(() => give(1), COMMON_SE_ENTER_03);
        dialog.SetFuncButtonRightCancel(back);
    }
}
