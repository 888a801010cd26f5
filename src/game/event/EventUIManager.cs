/*
 * Turns the calls of event scripts into windows. The talk methods go through OpenTalk, which opens
 * the window, adds the pages and keeps the controller, so the button setters act on the talk
 * opened last. Questions go through GetChoices, whose controller holds the answer that
 * GetChoicesSelectAnswer reads, and the dialog about giving an item stores its answer there too.
 * CountOpenedMessageTalkWindow adds up quest windows, listed windows and a moving filter, which
 * tells a script whether it may go on.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel;

/// <summary>
/// Opens the windows of scripts, keeps what the player answers, and counts the windows that are open, for scripts wait until
/// none is left. It stands in every scene in which scripts play.
/// </summary>
public sealed partial class EventUIManager : Component
{
    /// <summary>The windows that scripts wait for.</summary>
    private static readonly UI_CALL_DEFINITION[] counted =
    [
        MESSAGE_TALK_WINDOW, CHOICES, OBTAIN_WINDOW, FULLSCREEN_MESSAGE, NAME_INPUT, CARPENTER_MAP, DIALOG_WINDOW_01, DIALOG_WINDOW_02,
        REQUEST_RESULT, TUTORIAL_POP, QUEST_STATUS,
    ];

    private UIMessageSystemTalkController? mMessageSystemTalkController;
    private UIChoicesController? mChoicesController;
    private UIFullScreenController? mUIFullScreenController;
    /// <summary>
    /// The talk's buttons look these up when they are pressed, not when the window opens. They may
    /// therefore be set or replaced while the talk is open, and a button whose action is null does
    /// nothing.
    /// </summary>
    private Action? mActionPresent, mActionWish, mActionQuestConfirmation;

    /// <summary>
    /// These numbers arrive as the category argument of OpenObtainWindow, so they must keep their
    /// values.
    /// </summary>
    private enum OBTAINED
    {
        ITEM = 0,
        FURNITURE = 1,
        NOTHING = 2,
        EGG = 3,
    }

    /// <summary>Somebody who stands in the scene speaks.</summary>
    public void OpenMessageTalkWindow(string show_message, int character_id, Vector3 position, Vector3 direction)
    {
        var talk = OpenTalk(show_message);
        talk.SetMessageTypeByDirection(position.X, position.Y, position.Z, direction.X, direction.Y, direction.Z);
        talk.SetCharacter(character_id);
    }

    /// <summary>Somebody speaks whose picture stands on the left, or on the right.</summary>
    public void OpenMessageTalkWindow(string show_message, int character_id, int icon_pos_id)
    {
        var talk = OpenTalk(show_message);
        talk.SetMessageType(SideOf(icon_pos_id));
        talk.SetCharacter(character_id);
    }

    /// <summary>Somebody passes on what a friend has written, on a single page.</summary>
    public void OpenFriendTalkWindow(string show_message, string character_name, int character_id, int icon_pos_id)
    {
        // Splitting an empty text gives one empty string, at which OpenTalk stops without adding a
        // page. The message is then added whole below, so blank lines in what a friend wrote don't
        // part it.
        var talk = OpenTalk("");
        talk.SetMessageType(SideOf(icon_pos_id));
        talk.AddMessage(show_message);
        talk.SetCharacter(character_id);
        talk.SetCharacterName(character_name);
    }

    /// <summary>A villager talks with the player, and the buttons for presents, wishes and quests follow.</summary>
    public void OpenMessageTalkWindowLeftWithButton(string show_message, int character_id)
    {
        var talk = OpenTalk(show_message);
        talk.SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT_WITH_BUTTON);
        talk.SetFuncPresent(() => mActionPresent?.Invoke());
        talk.SetFuncWish(() => mActionWish?.Invoke());
        talk.SetFuncConfirmation(() => mActionQuestConfirmation?.Invoke());
        talk.SetCharacter(character_id);
    }

    /// <summary>Somebody speaks who isn't seen.</summary>
    public void OpenMessageTalkWindowWithoutBodyImage(string show_message, int character_id)
    {
        var talk = OpenTalk(show_message);
        talk.SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_ON);
        talk.SetCharacter(character_id);
    }

    /// <summary>The game itself tells something.</summary>
    public void OpenMessageSystemTalkWindow(string show_message)
    {
        var talk = OpenTalk(show_message);
        talk.SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_OFF);
        talk.SetStateWriting();
    }

    /// <summary>
    /// Until a talk has been opened there is no controller, and the call is lost rather than kept
    /// for the next window. This holds for the other button setters, the outside touch and the
    /// tutorial as well, so open the talk first.
    /// </summary>
    public void SetButtonPresentActive(bool b) => mMessageSystemTalkController?.SetButtonPresentActive(b);

    public void SetButtonPresentInteractable(bool b) => mMessageSystemTalkController?.SetButtonPresentInteractable(b);

    public void SetButtonWishActive(bool b) => mMessageSystemTalkController?.SetButtonWishActive(b);

    public void SetButtonWishInteractable(bool b) => mMessageSystemTalkController?.SetButtonWishInteractable(b);

    public void SetButtonConfirmationActive(bool b) => mMessageSystemTalkController?.SetButtonConfirmationActive(b);

    public void SetButtonConfirmationInteractable(bool b) => mMessageSystemTalkController?.SetButtonConfirmationInteractable(b);

    /// <summary>
    /// The order is wish, present, confirmation. All three have the same type, so swapped arguments
    /// would compile unnoticed. Null takes an action away.
    /// </summary>
    public void SetButtonMessageAction(Action? wish_action, Action? present_action, Action? confirmation_action)
    {
        mActionWish = wish_action;
        mActionPresent = present_action;
        mActionQuestConfirmation = confirmation_action;
    }

    /// <summary>What a touch beside the buttons does.</summary>
    public void SetOutSideTouchAction(Action? action) => mMessageSystemTalkController?.SetFuncOutside(action);

    public void SetTutorialAction(CTutorialData.TUTORIAL_TYPE tutorial_type) =>
        mMessageSystemTalkController?.SetupTutorial(tutorial_type);

    public void OpenMessageFullScreenWindow(string show_message, float messageColorR, float messageColorG, float messageColorB,
        int dispType, float fadetime, int isAuto, float waitTime)
    {
        if (UIManager.Open<UIFullScreenTextManager>()?.GetUIFullScreenTextController() is not { } text) return;
        text.AddMessage(show_message, dispType);
        text.SetTextColor(new(messageColorR, messageColorG, messageColorB));
        text.SetTimeFade(fadetime);
        // Only 1 turns this on; 0, 2 or any other number turns it off.
        text.SetIsAuto(isAuto == 1);
        text.SetTimeNextPaging(waitTime);
        text.SetStateWriting();
    }

    public void SetFilter(float colorR, float colorG, float colorB, float alpha, float fadeTime)
    {
        if (OpenFilter() is not { } filter) return;
        filter.SetColor(new(colorR, colorG, colorB, alpha));
        filter.SetTimeFade(fadeTime);
        filter.SetStateMove();
    }

    public void StopFilter(float fadeTime)
    {
        // Stopping goes through OpenFilter too, so it opens the filter's window if that is closed.
        if (OpenFilter() is not { } filter) return;
        filter.SetTimeFade(fadeTime);
        filter.SetStateStopFilter();
    }

    /// <summary>Shows what the player has got.</summary>
    /// <param name="category">0 an item, 1 furniture, 2 nothing, 3 the egg of a land.</param>
    public void OpenObtainWindow(int category, int item_id, int color, int num, bool is_new)
    {
        if (UIManager.Open<UIObtainingManager>()?.GetObtainingController() is not { } prize) return;
        prize.SetFuncButtonOK(null);
        // The window is already open at this point. Category 2 fills in no prize, and a number
        // outside 0 to 3 only logs an error.
        switch ((OBTAINED)category)
        {
            case OBTAINED.ITEM: prize.SetItem(item_id, num, is_new); break;
            case OBTAINED.FURNITURE: prize.SetFurniture(item_id, color, num, is_new); break;
            case OBTAINED.NOTHING: break;
            case OBTAINED.EGG: prize.SetEgg(item_id, is_new); break;
            default: SystemLog.OutputLogError("カテゴリーに当てはまりませんでした"); break;
        }
    }

    /// <summary>Asks whether the player gives what a villager wants: the answer is 1 for yes and 2 for no.</summary>
    /// <param name="request_category">0 an item, 1 furniture.</param>
    public void ShowDialogItemConsume(int requestID, int request_category, int need_id, int pre_count, int post_count)
    {
        // The dialog has no answer of its own for scripts: its buttons write into the controller
        // of the choices, where GetChoicesSelectAnswer finds it. An earlier answer is still in
        // there and has to be cleared before the player is asked again.
        var answer = GetChoices();
        answer.ResetSelectedAnswer();
        if (UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller() is not { } dialog) return;
        dialog.Open(UI_DIALOG_01_TYPE.ITEM_CONSUME);
        dialog.SetTextDialog(UIManager.GetCommonUIText(ID_UI_TEXT_0306001));
        dialog.SetTextButtonLeftOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000001));
        dialog.SetTextButtonRightCancel(UIManager.GetCommonUIText(ID_UI_TEXT_0000002));
        if (request_category == 0) dialog.SetItem(need_id);
        if (request_category == 1)
        {
            // Furniture needs a colour as well. The request names a colour category, which is
            // turned into the colour number that this piece has for it.
            int colour = CRequestData.GetData(requestID).mLayoutOBJColorCategory;
            dialog.SetLayoutObject(need_id, UIManager.GetFurnitureColorNumber(need_id, colour));
        }
        dialog.SetTextItemNumConsumePre(pre_count);
        dialog.SetTextItemNumConsumePost(post_count);
        dialog.SetFuncButtonLeftOK(() => answer.SetSelectedAnswer(1));
        dialog.SetFuncButtonRightCancel(() => answer.SetSelectedAnswer(2));
    }

    /// <summary>Asks a question with up to four answers.</summary>
    public void SetChoicesButton(int ellenumm, string? message_1, string? message_2, string? message_3, string? message_4)
    {
        // This has to come before the window is opened. On first use GetChoices opens the window
        // and closes it again, so in the other order the question would vanish at once.
        var choices = GetChoices();
        UIManager.Open(CHOICES);
        // The number says how many texts count, from the first on: 2 passes message_1 and
        // message_2 and ignores the rest. Outside 1 to 4 the buttons are left as they were, which
        // also keeps the span within the array.
        if (ellenumm is >= 1 and <= 4)
            choices.SetButtons(((string?[])[message_1, message_2, message_3, message_4]).AsSpan(0, ellenumm));
    }

    /// <summary>
    /// The texts and their order are those of the item dialog, so 1 and 2 mean the same in both.
    /// </summary>
    public void SetYesNoButton() => SetChoicesButton(
        2, UIManager.GetCommonUIText(ID_UI_TEXT_0000001), UIManager.GetCommonUIText(ID_UI_TEXT_0000002), null, null);

    public void OpenNameInputUI(DefineEvent.MODE event_mode)
    {
        // In a replay no window opens, so the name isn't asked for again and the script has
        // nothing to wait for.
        if (event_mode != DefineEvent.MODE.REPLAY) UIManager.Open<UIPlayerNameInputManager>()?.GetUINameInputController().SetNameInput();
    }

    public void OpenTownNameInputUI(DefineEvent.MODE event_mode)
    {
        if (event_mode != DefineEvent.MODE.REPLAY)
            UIManager.Open<UIPlayerNameInputManager>()?.GetUINameInputController().SetTownNameInput();
    }

    /// <returns>1 for the first answer and so on; 0 before there is one.</returns>
    public int GetChoicesSelectAnswer() =>
        mChoicesController.Exists() && mChoicesController.IsComplete() ? mChoicesController.GetSelectedAnswer() : 0;

    /// <summary>How many windows the player still has to deal with.</summary>
    public int CountOpenedMessageTalkWindow()
    {
        int count = CountQuestWindows();
        foreach (var window in counted)
        {
            // A window that isn't loaded doesn't count, whatever its closed state would say.
            if (UIManager.IsLoaded(window) && !UIManager.IsClosed(window)) count++;
        }
        // The filter counts only while it moves. One that has reached its colour may stay over the
        // scene without holding up the script, which is why it isn't in the list.
        if (mUIFullScreenController.Exists() && mUIFullScreenController.IsMoving()) count++;
        return count;
    }

    /// <summary>
    /// Only the number of RIGHT gives the right side; any other, even an unknown one, gives the
    /// left.
    /// </summary>
    private static UI_MESSAGE_TYPE SideOf(int icon_pos_id) => icon_pos_id == (int)CQuestEnum.FACE_DISPLAY_TYPE.RIGHT
        ? UI_MESSAGE_TYPE.MESSAGE_CHARACTER_RIGHT
        : UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT;

    /// <summary>Opens the talk's window. Blank lines part the pages, and an empty page ends them.</summary>
    private UIMessageSystemTalkController OpenTalk(string message)
    {
        mMessageSystemTalkController = UIManager.Open<UIMessageSystemTalkManager>()!.GetMessageSystemTalkController();
        foreach (string page in message.Split("\n\n"))
        {
            // The text "A\n\nB\n\n\n\nC" splits into A, B, an empty string and C: A and B become
            // pages and C is dropped. A text that begins with a blank line adds no page.
            if (page.Length == 0) break;
            mMessageSystemTalkController.AddMessage(page);
        }
        return mMessageSystemTalkController;
    }

    private UIFullScreenController? OpenFilter()
    {
        // A filter that is still open is used again, so a new colour or a stop acts on the one
        // already showing.
        if (!mUIFullScreenController.Exists() || UIManager.IsClosed(FULLSCREEN_FILTER))
            mUIFullScreenController = UIManager.Open<UIFullScreenManager>()?.GetUIFullScreenController();
        return mUIFullScreenController;
    }

    private UIChoicesController GetChoices()
    {
        if (mChoicesController.Exists()) return mChoicesController;
        // The controller is reached through the opened window, so the first call opens it, takes
        // the controller and closes it at once. Left open, it would count as a window the player
        // has to deal with before anything was asked.
        mChoicesController = UIManager.Open<UIChoicesManager>()!.GetChoicesController();
        UIManager.Close(CHOICES);
        return mChoicesController;
    }
}
