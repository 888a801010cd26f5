/*
 * Fills a window that shows up to ten prizes at once. Callers address a slot by its index, and
 * each call is handed on to that slot's UIPrizeController, which does the drawing. The OK button
 * runs an optional action and then ProcessClose.
 */
using static Quorel.CCommonSoundDefine;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Ten prizes on two shelves.</summary>
[Child("Button_OK/Text_Button", Text = ID_UI_TEXT_0000004)]
public sealed class UIObtaining10Controller : UIWindowController
{
    private const int ITEM_NUM = 10;

    [Child("Item_", Count = ITEM_NUM)] private readonly UIPrizeController[] mPrizes = null!;
    [Child("Text_Description", Text = UI_TEXT_ITEM_OBTAIN_10)] private readonly Text mTextDescription = null!;
    [Child("Button_OK")] private readonly UIButtonController mButtonControllerOK = null!;

    public override void Initialize()
    {
        base.Initialize();
        SetFuncButtonOK(null);
    }

    public void SetItem(int index, int item_id, bool is_new) => mPrizes[index].SetItem(item_id, is_new);

    public void SetFurniture(int index, int layout_obj_id, bool is_new) => mPrizes[index].SetFurniture(layout_obj_id, 0, is_new);

    public void SetCard(int index, int card_id, int parts_id, bool is_new) => mPrizes[index].SetCard(card_id, parts_id, is_new);

    /// <summary>
    /// Shows or hides a whole slot. The setters above fill a slot without switching it on, so seven
    /// prizes need true for 0 to 6 and false for 7 to 9.
    /// </summary>
    public void SetActive(int index, bool b) => mPrizes[index].Object.IsActive = b;

    public void SetLightActive(int index, bool b) => mPrizes[index].SetLightActive(b);

    public void SetTextDescription(string text) => mTextDescription.Value = text;

    /// <inheritdoc cref="UIObtainingController.SetFuncButtonOK"/>
    public void SetFuncButtonOK(Action? action, COMMON_SOUND_ENUM sound_define = COMMON_SOUND_ENUM.COMMON_SE_ENTER_03) =>
        mButtonControllerOK.SetAnswer(action, ProcessClose, sound_define);

    private void ProcessClose()
    {
        // Filling a slot leaves its light as it was, so one that was switched off would stay dark
        // for the next prizes.
        foreach (var prize in mPrizes) prize.SetLightActive(true);
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.OBTAIN_10_WINDOW);
    }
}
