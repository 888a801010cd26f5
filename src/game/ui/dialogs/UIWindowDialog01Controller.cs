/*
 * Lays out one dialog in several shapes, chosen by the type given to Open. Initialize wires the
 * copy buttons and measures the message; Open then stores the type, shows the matching buttons and
 * panel, and puts back the standard texts. Texts and things therefore have to be set after Open,
 * and SetItem and SetLayoutObject check the stored type before they fill a panel. The button
 * actions are separate: Open leaves them alone, and they last until they are set again or Reset is
 * called. AskToConsume shows the whole order in one method.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// A dialog that can show more than words: something to use up, something owned, the codes for moving to another device, a
/// condition to accept. <see cref="Open"/> lays it out, then come the texts and what the buttons do. A click on a button runs
/// what was set for it and then closes the dialog.
/// </summary>
public sealed class UIWindowDialog01Controller : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Text_Dialog")] private readonly Text mTextDialog = null!;
    [Child("Button_OK")] private readonly UIButtonController mButtonControllerOK = null!;
    [Child("Button_Left_OK")] private readonly UIButtonController mButtonControllerLeftOK = null!;
    [Child("Button_Right_Cancel")] private readonly UIButtonControllerAndroidReturn mButtonControllerRightCancel = null!;
    [Child("Button_OK/Text_OK")] private readonly Text mTextButtonOK = null!;
    [Child("Button_Left_OK/Text_Left_OK")] private readonly Text mTextButtonLeftOK = null!;
    [Child("Button_Right_Cancel/Text_Right_Cancel")] private readonly Text mTextButtonRightCancel = null!;

    /// <summary>
    /// The Item_Consume and Item_Have panels have an icon and a name each; ShowThing picks the
    /// panel by mDialogType. Only the consume panel has two counts, before and after.
    /// </summary>
    [Child("Item_Consume")] private readonly SceneObject mItemConsumeRootObject = null!;
    [Child("Item_Consume/Icon_Item")] private readonly Image mImageIconItemConsume = null!;
    [Child("Item_Consume/Text_ItemName")] private readonly Text mTextItemNameConsume = null!;
    [Child("Item_Consume/PreNum/Text_PreNum")] private readonly Text mTextItemNumConsumePre = null!;
    [Child("Item_Consume/PostNum/Text_PostNum")] private readonly Text mTextItemNumConsumePost = null!;
    [Child("Item_Have")] private readonly SceneObject mItemHaveRootObject = null!;
    [Child("Item_Have/Icon_Item")] private readonly Image mImageIconItemHave = null!;
    [Child("Item_Have/Text_ItemName")] private readonly Text mTextItemNameHave = null!;
    [Child("Item_Have/HaveNum/Text_HaveNum")] private readonly Text mTextItemNumHave = null!;

    /// <summary>
    /// One panel for two types: PASS_KEY_01 shows the issued codes with their copy buttons,
    /// PASS_KEY_02 the two input fields. Open switches these parts on and off within it.
    /// </summary>
    [Child("PassKey")] private readonly SceneObject mPassKeyRootObject = null!;
    [Child("PassKey/Text_Dialog")] private readonly Text mTextPassKeyTop = null!;
    [Child("PassKey/Text_Attention")] private readonly Text mTextPassKeyAttention = null!;
    [Child("PassKey/InputField_PassKey")] private readonly InputField mInputField01 = null!;
    [Child("PassKey/InputField_Password")] private readonly InputField mInputField02 = null!;
    [Child("PassKey/InputField_PassKey/Text_Default")] private readonly Text mTextInputField01_Default = null!;
    [Child("PassKey/InputField_Password/Text_Default")] private readonly Text mTextInputField02_Default = null!;
    [Child("PassKey/Issue_PassKey")] private readonly SceneObject mRootIssue01 = null!;
    [Child("PassKey/Issue_Password")] private readonly SceneObject mRootIssue02 = null!;
    [Child("PassKey/Issue_PassKey/Text_Title")] private readonly Text mTextIssue01_Title = null!;
    [Child("PassKey/Issue_PassKey/Text_PassKey")] private readonly Text mTextIssue01 = null!;
    [Child("PassKey/Issue_Password/Text_Title")] private readonly Text mTextIssue02_Title = null!;
    [Child("PassKey/Issue_Password/Text_Password")] private readonly Text mTextIssue02 = null!;
    [Child("PassKey/Issue_PassKey/Button_Copy", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerIssue01 = null!;
    [Child("PassKey/Issue_Password/Button_Copy", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerIssue02 = null!;

    [Child("Confirmation")] private readonly SceneObject mConfirmationRootObject = null!;
    [Child("Confirmation/Toggle_Confirmation")] private readonly UIToggleController mToggleControllerConfirmation = null!;
    [Child("Confirmation/Text_Confirmation")] private readonly Text mTextConfirmation = null!;

    /// <summary>
    /// Written only by Open. Until then it is NONE, so SetItem and SetLayoutObject log an error and
    /// change nothing.
    /// </summary>
    private UI_DIALOG_01_TYPE mDialogType = UI_DIALOG_01_TYPE.NONE;

    /// <summary>Height that the message has when nothing else is shown.</summary>
    private float fullMessageHeight;

    public override void Initialize()
    {
        base.Initialize();
        // The text is read at the click and not here, so the button copies whatever SetTextIssue01
        // has set last.
        mButtonControllerIssue01.SetListenerOnClick(() => Copy(mTextIssue01));
        mButtonControllerIssue02.SetListenerOnClick(() => Copy(mTextIssue02));
        SetStandardLabels();
        // Has to be measured before the first ShowPanel, which shrinks this same rectangle.
        // Measured afterwards, the height would already lack the room of a panel.
        fullMessageHeight = mTextDialog.Rect.Size.Y;
    }

    /// <summary>Lays the dialog out and empties its message.</summary>
    public void Open(UI_DIALOG_01_TYPE dialog_type)
    {
        // Stored even for an unknown type, so that TakesThing then refuses things instead of going
        // by the type of the last opening.
        mDialogType = dialog_type;
        mAnimator.Play("UI_Window_Dialog_01_Controller_In");
        // Goes by the order of the enum: a new type counts as known only if it lies between
        // BUTTON_01 and CONFIRMATION.
        bool isKnown = dialog_type is >= UI_DIALOG_01_TYPE.BUTTON_01 and <= UI_DIALOG_01_TYPE.CONFIRMATION;
        // Whatever was asked for, the player can leave.
        bool isOneButton = !isKnown
            || dialog_type is UI_DIALOG_01_TYPE.BUTTON_01 or UI_DIALOG_01_TYPE.ITEM_HAVE or UI_DIALOG_01_TYPE.PASS_KEY_01;
        // Either the single OK or the pair of left OK and right cancel is shown, never both. A new
        // type gets the pair unless it is added to the condition above.
        mButtonControllerOK.Object.IsActive = isOneButton;
        mButtonControllerLeftOK.Object.IsActive = mButtonControllerRightCancel.Object.IsActive = !isOneButton;
        // Types without a panel, and unknown ones, give null, which leaves the message its full
        // height.
        ShowPanel(dialog_type switch
        {
            UI_DIALOG_01_TYPE.ITEM_CONSUME => mItemConsumeRootObject,
            UI_DIALOG_01_TYPE.ITEM_HAVE => mItemHaveRootObject,
            UI_DIALOG_01_TYPE.PASS_KEY_01 or UI_DIALOG_01_TYPE.PASS_KEY_02 => mPassKeyRootObject,
            UI_DIALOG_01_TYPE.CONFIRMATION => mConfirmationRootObject,
            _ => null,
        });
        // Set for every type, so nothing of an earlier pass key opening stays switched on.
        mRootIssue01.IsActive = mRootIssue02.IsActive = dialog_type == UI_DIALOG_01_TYPE.PASS_KEY_01;
        mInputField01.Object.IsActive = mInputField02.Object.IsActive = dialog_type == UI_DIALOG_01_TYPE.PASS_KEY_02;
        // Comes after the layout on purpose of order: an unknown type still gets its single button
        // and no panel, while the message and labels keep their last values.
        if (!isKnown)
        {
            SystemLog.OutputLogError("ダイアログウインドウのタイプ指定が不正です.");
            return;
        }
        // Wipes what the last user had written, which is why a text set before Open is lost.
        // Counts, pass key texts, input and the toggle are not touched; each user sets those that
        // its type shows.
        SetTextDialog("");
        SetStandardLabels();
    }

    public void SetTextDialog(string text) => mTextDialog.Value = text;

    public void SetTextButtonOK(string text) => mTextButtonOK.Value = text;

    public void SetTextButtonLeftOK(string text) => mTextButtonLeftOK.Value = text;

    public void SetTextButtonRightCancel(string text) => mTextButtonRightCancel.Value = text;

    public void SetTextItemNumConsumePre(int count) => mTextItemNumConsumePre.Value = count.ToString();

    public void SetTextItemNumConsumePost(int count) => mTextItemNumConsumePost.Value = count.ToString();

    public void SetTextItemNumHave(int count) => mTextItemNumHave.Value = count.ToString();

    public void SetTextPassKeyTop(string text) => mTextPassKeyTop.Value = text;

    public void SetTextPassKeyAttention(string text) => mTextPassKeyAttention.Value = text;

    public void SetTextInputField01_Default(string text) => mTextInputField01_Default.Value = text;

    /// <summary>
    /// Replaces what is in the field. Open only shows or hides the field, so earlier input is
    /// cleared by passing an empty text here.
    /// </summary>
    public void SetTextInputField01_Input(string text) => mInputField01.Value = text;

    public void SetTextInputField02_Default(string text) => mTextInputField02_Default.Value = text;

    public void SetTextInputField02_Input(string text) => mInputField02.Value = text;

    public string GetTextPassKeyInputField01() => mInputField01.Value;

    public string GetTextPassKeyInputField02() => mInputField02.Value;

    public void SetTextIssue01_Title(string text) => mTextIssue01_Title.Value = text;

    public void SetTextIssue01(string text) => mTextIssue01.Value = text;

    public void SetTextIssue02_Title(string text) => mTextIssue02_Title.Value = text;

    public void SetTextIssue02(string text) => mTextIssue02.Value = text;

    public void SetTextConfirmation(string text) => mTextConfirmation.Value = text;

    public void SetToggleConfirmation(bool b) => mToggleControllerConfirmation.SetOn(b);

    /// <summary>Shows an item with its name.</summary>
    public void SetItem(int item_id)
    {
        // Needs an earlier Open with ITEM_HAVE or ITEM_CONSUME. The counts are not filled in here;
        // they have their own setters.
        if (!TakesThing()) return;
        var atlases = UIManager.AtlasManager;
        ShowThing(atlases.GetItemIcon(item_id), atlases.GetItemIconMaterial(item_id), Names.Item(item_id));
    }

    /// <summary>Shows a piece of furniture with its name.</summary>
    /// <param name="color_num">1 to 3 for its other colours.</param>
    public void SetLayoutObject(int layout_obj_id, int color_num)
    {
        // Same condition as in SetItem. The colour only chooses the icon; material and name depend
        // on the number alone.
        if (!TakesThing()) return;
        var atlases = UIManager.AtlasManager;
        ShowThing(atlases.GetFurnitureIcon(layout_obj_id, color_num), atlases.GetFurnitureIconMaterial(layout_obj_id),
            Names.Furniture(layout_obj_id));
    }

    /// <summary>
    /// Neither Open nor Reset changes this, so whoever disables a button for a while also enables
    /// it again.
    /// </summary>
    public void SetInteractableButtonOK(bool b) => mButtonControllerOK.SetInteractable(b);

    public void SetInteractableButtonLeftOK(bool b) => mButtonControllerLeftOK.SetInteractable(b);

    public void SetInteractableButtonRightCancel(bool b) => mButtonControllerRightCancel.SetInteractable(b);

    /// <summary>
    /// The action runs before ProcessClose, so it can still read the dialog, for example the input
    /// fields. If it throws, the dialog is not closed. With null the click only closes.
    /// </summary>
    public void SetFuncButtonOK(Action? action, CCommonSoundDefine.COMMON_SOUND_ENUM sound_define = COMMON_SE_ENTER_03) =>
        mButtonControllerOK.SetAnswer(action, ProcessClose, sound_define);

    public void SetFuncButtonLeftOK(Action? action, CCommonSoundDefine.COMMON_SOUND_ENUM sound_define = COMMON_SE_ENTER_03) =>
        mButtonControllerLeftOK.SetAnswer(action, ProcessClose, sound_define);

    /// <summary>
    /// Differs from the two OK buttons in its default sound, the one for cancelling.
    /// </summary>
    public void SetFuncButtonRightCancel(Action? action, CCommonSoundDefine.COMMON_SOUND_ENUM sound_define = COMMON_SE_CANCEL) =>
        mButtonControllerRightCancel.SetAnswer(action, ProcessClose, sound_define);

    /// <summary>Asks whether the player uses up one of an item.</summary>
    public void AskToConsume(CCommonUiText.COMMON_UI_TEXT question, int item_id, Action? consume)
    {
        // Needs the player data to be there. An empty stock is not checked: a count of 3 shows 3
        // and 2, a count of 0 would show 0 and -1.
        int count = PlayerManager.GetPlayerDataManager()!.GetItemParamById(item_id).mCount;
        // Before the setters, because it empties the message and stores the type that SetItem asks
        // for.
        Open(UI_DIALOG_01_TYPE.ITEM_CONSUME);
        SetTextDialog(UIManager.GetCommonUIText(question));
        SetItem(item_id);
        SetTextItemNumConsumePre(count);
        SetTextItemNumConsumePost(count - 1);
        // Nothing is taken from the stock here; that is up to the action. The right button keeps
        // what it had, which after Reset is closing alone.
        SetFuncButtonLeftOK(consume);
    }

    /// <summary>What a tutorial points at.</summary>
    public SceneObject GetButtonLeftOK() => mButtonControllerLeftOK.Object;

    /// <summary>Forgets what the last user had set: every button only closes the dialog.</summary>
    public void Reset()
    {
        // A null action leaves a listener that calls ProcessClose, and the default sounds come
        // back as well. Visibility, texts and whether a button can be pressed are not part of
        // this.
        SetFuncButtonOK(null);
        SetFuncButtonLeftOK(null);
        SetFuncButtonRightCancel(null);
    }

    /// <summary>
    /// Closes through UIManager by the window's definition, which has to match the one in the
    /// Window attribute of UIWindowDialog01Manager.
    /// </summary>
    public void ProcessClose() => UIManager.Close(UI_CALL_DEFINITION.DIALOG_WINDOW_01);

    private static void Copy(Text code)
    {
        // The copy buttons are wired directly and not through SetAnswer, so this dialog isn't
        // closed and the second code can be copied too. The notice appears in the other message
        // dialog.
        SystemFunctions.CopyText(code.Value);
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller()
            .Tell(UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_MOVING_COPIED));
    }

    /// <summary>
    /// Called by Initialize and by each known Open, so a caller's own label lasts only until the
    /// next opening. The single OK and the left OK share one text.
    /// </summary>
    private void SetStandardLabels()
    {
        SetTextButtonOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000004));
        SetTextButtonLeftOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000004));
        SetTextButtonRightCancel(UIManager.GetCommonUIText(ID_UI_TEXT_0000003));
    }

    /// <summary>Shows a panel below the message, or none, and leaves the message the rest of the room.</summary>
    private void ShowPanel(SceneObject? panel)
    {
        ReadOnlySpan<SceneObject> panels =
            [mItemConsumeRootObject, mItemHaveRootObject, mPassKeyRootObject, mConfirmationRootObject];
        // Goes through all panels, so the one of the last opening is hidden in the same pass. A
        // new panel has to be in this list, or it would stay visible.
        foreach (var each in panels) each.IsActive = each.Is(panel);
        // Reckons from the full height and not from the current one, so repeated openings don't
        // shrink the message further. With a full height of 400, a panel of 150 leaves 250, one of
        // 500 leaves 0, and no panel leaves 400.
        float used = panel?.AddRect().Size.Y ?? 0;
        mTextDialog.Rect.Size = new(mTextDialog.Rect.Size.X, Math.Max(0, fullMessageHeight - used));
    }

    /// <summary>
    /// Guards ShowThing: other types have no icon or name to fill, so the call is logged and
    /// dropped.
    /// </summary>
    private bool TakesThing()
    {
        if (mDialogType is UI_DIALOG_01_TYPE.ITEM_HAVE or UI_DIALOG_01_TYPE.ITEM_CONSUME) return true;
        SystemLog.OutputLogError("ダイアログウインドウのタイプ設定が, アイテムの設定を必要としていません.");
        return false;
    }

    private void ShowThing(Sprite? icon, Material? material, string? name)
    {
        // TakesThing has let only two types through, so whatever isn't ITEM_HAVE is ITEM_CONSUME.
        // A missing name is shown as an empty text.
        bool isOwned = mDialogType == UI_DIALOG_01_TYPE.ITEM_HAVE;
        (isOwned ? mImageIconItemHave : mImageIconItemConsume).Show(icon, material);
        (isOwned ? mTextItemNameHave : mTextItemNameConsume).Value = name ?? "";
    }
}
