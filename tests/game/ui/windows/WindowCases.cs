/*
 * Maps a short word to an action that opens one window, or the bars, and fills it with fixed
 * contents. WindowStage runs an action through Open, and SystemWindowTests walks through Names, so
 * a new entry in the table is reached by both. The actions get a controller from UIManager, mostly
 * through the small helpers below the table, and set its texts and numbers. They close nothing
 * that is already open; that is left to the caller. PreparePlayer has to run once beforehand,
 * because bars and hints show what the player has.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineText.TEXT_CALL_DEFINITION;
using static Quorel.DefineUI;

namespace Quorel.Tests.Game;

/// <summary>Every system window with what players usually see in it, with next to nothing, and with far too much.</summary>
internal static class WindowCases
{
    /// <summary>
    /// The actions run only when asked for, so building this table touches neither UIManager nor
    /// the language. A word written twice would keep its last action without any error.
    /// </summary>
    private static readonly Dictionary<string, Action> cases = new()
    {
        ["nothing"] = static () => { },
        ["message"] = static () => Message(Text(UI_TEXT_DIALOG_02_RELOCATE_01)),
        ["message-empty"] = static () => Message(""),
        ["question"] = static () => Dialog.Ask(
            Text(UI_TEXT_DIALOG_02_CONFIGURATION_CONFIRM), Text(ID_UI_TEXT_0000022), Text(ID_UI_TEXT_0000023), null),
        ["question-long"] = static () => Dialog.Ask(Long, Long[..(IsEnglish ? 40 : 20)], Long[..(IsEnglish ? 25 : 12)], null),
        ["three-answers"] = static () =>
        {
            // Kept in a local because each reading of Dialog opens the window anew.
            var dialog = Dialog;
            dialog.SetButtonThree();
            dialog.SetTextDialog(Text(UI_TEXT_DIALOG_02_CUSTOM_CONFIRM));
            dialog.SetTextButtonOK(Text(ID_UI_TEXT_0000022));
            dialog.SetTextButtonCenter(Text(ID_UI_TEXT_0000023));
            dialog.SetTextButtonCancel(Text(ID_UI_TEXT_0000013));
        },
        ["thing-used"] = static () => Used(Text(UI_TEXT_DIALOG_01_TIME_SHORTCUT), 12),
        ["thing-used-long"] = static () => Used(Long, 9999),
        ["thing-owned"] = static () =>
        {
            var dialog = OpenThings(UI_DIALOG_01_TYPE.ITEM_HAVE, Text(UI_TEXT_DIALOG_01_PRESENT));
            dialog.SetItem(7003);
            dialog.SetTextItemNumHave(3);
        },
        ["furniture-owned"] = static () =>
        {
            // An empty message and a count of nought: the layout with next to nothing in it.
            var dialog = OpenThings(UI_DIALOG_01_TYPE.ITEM_HAVE, "");
            dialog.SetLayoutObject(2800, 1);
            dialog.SetTextItemNumHave(0);
        },
        ["codes"] = static () =>
        {
            // The common message stays empty, since this type has text fields of its own, filled
            // below.
            var dialog = OpenThings(UI_DIALOG_01_TYPE.PASS_KEY_01, "");
            dialog.SetTextPassKeyTop(Text(UI_TEXT_DIALOG_01_MOVING_MESSAGE_01));
            dialog.SetTextPassKeyAttention(Text(UI_TEXT_DIALOG_01_MOVING_MESSAGE_02));
            dialog.SetTextIssue01_Title(Text(UI_TEXT_DIALOG_01_MOVING_PASSKEY));
            dialog.SetTextIssue02_Title(Text(UI_TEXT_DIALOG_01_MOVING_PASSWORD));
            dialog.SetTextIssue01("E4888888888888");
            dialog.SetTextIssue02("E4888888888888");
            dialog.SetTextButtonOK(Text(ID_UI_TEXT_0000029));
        },
        ["codes-asked"] = static () =>
        {
            var dialog = OpenThings(UI_DIALOG_01_TYPE.PASS_KEY_02, "");
            dialog.SetTextPassKeyTop(Text(UI_TEXT_DIALOG_01_MOVING_MESSAGE_03));
            dialog.SetTextPassKeyAttention(Text(UI_TEXT_DIALOG_01_MOVING_MESSAGE_04));
            dialog.SetTextInputField01_Default(Text(UI_TEXT_DIALOG_01_MOVING_INPUT_01));
            dialog.SetTextInputField02_Default(Text(UI_TEXT_DIALOG_01_MOVING_INPUT_02));
        },
        ["condition"] = static () =>
        {
            var dialog = OpenThings(UI_DIALOG_01_TYPE.CONFIRMATION, Text(UI_TEXT_DIALOG_02_MOVING_CANCEL));
            dialog.SetTextConfirmation(Text(UI_TEXT_TITLE_RULE));
            dialog.SetToggleConfirmation(true);
        },
        ["error"] = static () => Error(UIManager.GetCodeText(TEXT_NETWORK_ERROR), UI_DIALOG_ERROR_MOVE_TYPE.RETRY),
        ["error-long"] = static () => Error(Long, UI_DIALOG_ERROR_MOVE_TYPE.TITLE),
        ["download"] = static () => UIManager.Open<UIWindowDialogDownloadConfirmManager>()!
            .GetWindowDialogDownloadConfirmController().Open(UIManager.GetCodeText(TEXT_DATA_UPDATE_START)),
        ["information"] = static () => Inform(Text(UI_TEXT_INFORMATION_BUILD_LIMIT)),
        ["information-long"] = static () => Inform(Long[..Math.Min(Long.Length, IsEnglish ? 130 : 60)]),
        ["hint"] = static () => Hint(1001),
        ["hint-empty"] = static () => Hint(11001),
        ["sheet"] = static () =>
        {
            // The colour is set before the sheet starts to move, and its alpha of 0.7 lets the
            // scene behind show through.
            var sheet = UIManager.Open<UIFullScreenManager>()!.GetUIFullScreenController();
            sheet.SetColor(new(0.2f, 0.25f, 0.42f, 0.7f));
            sheet.SetStateMove();
        },
        ["words"] = static () =>
        {
            var words = UIManager.Open<UIFullScreenTextManager>()!.GetUIFullScreenTextController();
            words.AddMessage(Long, 1);
            words.SetStateWriting();
        },
        ["level-up"] = static () => LevelUp(12, 13),
        ["level-up-bare"] = static () => LevelUp(149, 149),
        ["names"] = static () => UIManager.Open<UIPlayerNameInputManager>()!.GetUINameInputController().SetNameInput(),
        ["names-town"] = static () => UIManager.Open<UIPlayerNameInputManager>()!.GetUINameInputController().SetTownNameInput(),
        ["orders-4"] = static () => Orders(4),
        ["orders-8"] = static () => Orders(8),
        ["orders-12"] = static () => Orders(12),
        ["kinds-3"] = static () => Kinds(3),
        ["kinds-6"] = static () => Kinds(6),
        ["kinds-12"] = static () => Kinds(12),
        ["kinds-15"] = static () => Kinds(15),
        ["colours-1"] = static () => Kinds(1, hasColours: true),
        ["colours-6"] = static () => Kinds(6, hasColours: true),
        ["colours-11"] = static () => Kinds(11, hasColours: true),
        ["colours-15"] = static () => Kinds(15, hasColours: true),
        ["agreement"] = static () => UIManager.Open<UIRuleManager>()!.GetRuleController().Open(),
        ["review"] = static () => Review.SetReview01(null, null),
        ["review-good"] = static () => Review.SetReview02(null, null),
        ["review-page"] = static () => LinkPages.Open(CLinkUrl.LINK_ENUM.REVIEW_ANDROID),
        ["review-bad"] = static () => Review.SetReview03(null, null),
        ["bars"] = static () =>
        {
            // The status bar is already there and is only switched on, while the menu bar is made
            // from its prefab below the mask panel. GetOrAdd gives it a controller if the prefab
            // brings none.
            ShowBars();
            UIManager.Make(DefineResource.PATH_PREFAB_UI_COMMON + "UI_MenuBar", "UI_MenuBar", UIManager.GetMaskPanel())
                .GetOrAdd<UIMenuBarController>().Initialize(null, null, null, null, null, false);
        },
        ["bars-full"] = static () =>
        {
            // Borrows the player for the greatest numbers: level and gold are noted, raised to
            // their maximum, shown, and put back, so that later cases find 12 and 1860 again.
            var player = Player;
            (int level, int gold) = (player.mLevel, player.mGold);
            (player.mLevel, player.mGold) = (DefineCommon.PLAYER_LEVEL_MAX, DefineCommon.GOLD_MAX);
            // Has to stand between raising and putting back, as the bar takes its numbers from the
            // player during this call.
            ShowBars();
            (player.mLevel, player.mGold) = (level, gold);
        },
    };

    /// <summary>
    /// Asked anew each time; any language other than English gets the Japanese wording and the
    /// shorter cuts.
    /// </summary>
    private static bool IsEnglish => GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN;

    /// <summary>
    /// Serves whole as a message and cut as a label. In English 40 letters give "This is a good
    /// deal longer than it ought" and 25 give "This is a good deal longe"; Japanese gets about half
    /// as many, its letters being wider. A new wording needs at least 40 letters in English and 20
    /// otherwise, because the cuts in "question-long" throw on a shorter text, whereas
    /// "information-long" takes the smaller length.
    /// </summary>
    private static string Long => IsEnglish
        ? "This is a good deal longer than it ought to be, because whoever wrote it was paid by the letter and had nothing else "
            + "to do that afternoon. It mentions the weather, a cousin in the hills and the price of flour, and then asks a question."
        : "これは、ふつうよりもずっと長い文です。書いたひとが一文字いくらでお金をもらっていて、その日の午後はほかにすることがなかったからです。"
            + "お天気の話、丘に住むいとこの話、小麦粉のねだんの話、そしてようやく、何かをたずねます。";

    private static PlayerData Player => PlayerManager.GetPlayerDataManager()!.GetPlayerData();

    /// <summary>
    /// Reading this opens the window, so take it once per case and keep the controller.
    /// </summary>
    private static UIWindowDialog02Controller Dialog => UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller();

    private static UIReviewController Review => UIManager.Open<UIReviewManager>()!.GetReviewController();

    public static IEnumerable<string> Names => cases.Keys;

    /// <summary>
    /// To be called once per player: the lists are added to and not replaced, so a second call
    /// would enter the lands and the item twice.
    /// </summary>
    public static void PreparePlayer(PlayerData player)
    {
        (player.mLevel, player.mExp, player.mGold) = (12, 60, 1860);
        player.mListDiscoveredLand.AddRange([1, 2, 3]);
        // The item that "hint" shows; 11001 of "hint-empty" is not entered here.
        player.mListDiscoveredItem.Add(1001);
    }

    /// <summary>
    /// A word that isn't in the table throws a KeyNotFoundException.
    /// </summary>
    public static void Open(string name) => cases[name]();

    private static string Text(CCommonUiText.COMMON_UI_TEXT text) => UIManager.GetCommonUIText(text);

    private static void ShowBars()
    {
        var bar = UIManager.GetStatusBar();
        bar.IsActive = true;
        // Takes the player as he is at this moment, on which "bars-full" relies.
        bar.Get<UIStatusBarController>()!.SetStatus(Player);
    }

    private static void Message(string text)
    {
        var dialog = Dialog;
        // A single button is the centre one, so its label goes through SetTextButtonCenter, not
        // through the setters for OK or Cancel.
        dialog.SetButtonOne();
        dialog.SetTextDialog(text);
        dialog.SetTextButtonCenter(Text(ID_UI_TEXT_0000004));
    }

    private static UIWindowDialog01Controller OpenThings(UI_DIALOG_01_TYPE type, string text)
    {
        var dialog = UIManager.Open<UIWindowDialog01Manager>()!.GetWindowDialog01Controller();
        // The type is chosen first, then come the texts. The controller is returned so that a case
        // can fill the fields which only its type has.
        dialog.Open(type);
        dialog.SetTextDialog(text);
        return dialog;
    }

    private static void Used(string text, int count)
    {
        var dialog = OpenThings(UI_DIALOG_01_TYPE.ITEM_CONSUME, text);
        dialog.SetItem(13001);
        dialog.SetTextItemNumConsumePre(count);
        // One piece is used up: 12 becomes 11, and 9999 becomes 9998. A count below 1 would show a
        // negative rest.
        dialog.SetTextItemNumConsumePost(count - 1);
    }

    private static void Error(string text, UI_DIALOG_ERROR_MOVE_TYPE way)
    {
        var dialog = UIManager.Open<UIWindowDialogErrorManager>()!.GetWindowDialogErrorController();
        dialog.Open(text);
        dialog.SetMoveType(way);
    }

    private static void Inform(string text)
    {
        var banner = UIManager.Open<UIInformationManager>()!.GetInformationController();
        banner.SetStateOpening();
        banner.SetMessage(text);
    }

    /// <summary>
    /// The hint gets the action that closes it, so it can be dismissed by its own means, without
    /// help from here.
    /// </summary>
    private static void Hint(int item) => UIManager.Open<UIItemHintManager>()!.GetItemHintController()
        .SetupItem(static () => UIManager.Close(UI_CALL_DEFINITION.ITEM_HINT), item);

    /// <summary>
    /// Equal levels, as in "level-up-bare", give a popup in which no level is gained; 12 to 13 is
    /// an ordinary step from the level set in PreparePlayer.
    /// </summary>
    private static void LevelUp(int from, int to)
    {
        var popup = UIManager.Open<UILevelUpManager>()!.GetLevelUpController();
        popup.Open();
        popup.SetLevelUp(from, to);
    }

    private static void Orders(int count)
    {
        var popup = UIManager.Open<UISortFilterManager>()!.GetSortFilterController();
        // The numbers 0 to count - 1 are both the entries handed over and the keys to the category
        // table, so count may not go beyond the rows of that table. Orders(4) hands over 0, 1, 2
        // and 3.
        popup.SetSort(static (_, _) => { }, [.. Enumerable.Range(0, count)], 1, true);
        for (int i = 0; i < count; i++)
            popup.SetSortItemParam(i, CSpiritSortText.GetData(CSpiritSortCategoryData.GetData(i).mTextId).mSortName!);
    }

    private static void Kinds(int count, bool hasColours = false)
    {
        var popup = UIManager.Open<UISortFilterManager>()!.GetSortFilterController();
        int[] ids = [.. Enumerable.Range(0, count)];
        // Both ways share the ids and the labelling below and differ in the callback and the lists
        // after the ids. The plain way passes 0 and 2, which are among the ids from a count of 3
        // on, the smallest plain case.
        if (hasColours) popup.SetFilterColor(static (_, _) => { }, ids, [0], [0, 9]);
        else popup.SetFilter(static _ => { }, ids, [0, 2]);
        for (int i = 0; i < count; i++)
        {
            // One category row leads to two others: mTextId to the name, mItemCategory to the name
            // of the picture in the atlas.
            var kind = CItemShopFilterCategoryData.GetData(i);
            popup.SetItemFilterItemParam(i, CItemShopFilterText.GetData(kind.mTextId).mFilterName!,
                UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(CItemCategoryData.GetData(kind.mItemCategory).mAtlasName));
        }
    }
}
