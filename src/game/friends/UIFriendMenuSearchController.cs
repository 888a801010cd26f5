/*
 * Turns what the player types into an id that can be searched, and passes the two other ways of
 * searching on to the tabs. The input field shows the id with its prefix, while mStringSearchID
 * keeps it without. Initialize wires everything up: the end of each edit renews the id and decides
 * whether the search button can be pressed, and a press sends whatever id is kept at that moment.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Three ways to new friends: an id that somebody told the player, users they might like, and the best loved of the month.
/// </summary>
[Child("Search/UserID/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_SEARCH_USER_ID)]
[Child("Search/UserID/InputField_UserID/Text_Default", Text = ID_UI_TEXT_FRIEND_MENU_INPUT_USER_ID)]
[Child("Search/UserID/Button_Search/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_BUTTON_SEARCH)]
[Child("Search/UserID/Text_Notice", Text = ID_UI_TEXT_FRIEND_MENU_ATTENTION_MYUSERID)]
[Child("Search/Recommend/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_SEARCH_RECOMMEND)]
[Child("Search/Recommend/Button_Search/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_BUTTON_RECOMMEND)]
[Child("Search/Ranking/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_SEARCH_RANKING)]
[Child("Search/Ranking/Button_Search/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_BUTTON_RANKING)]
public sealed class UIFriendMenuSearchController : UIFriendMenuPage
{
    private const CCommonSoundDefine.COMMON_SOUND_ENUM Enter = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01;

    [Child("Search/UserID/InputField_UserID")] private readonly InputField mInputFieldUserID = null!;
    [Child("Search/UserID/InputField_UserID")] private readonly UIInputFieldController mInputFieldUserIDController = null!;
    [Child("Search/UserID/Button_Search")] private readonly UIButtonController mButtonSearch = null!;
    [Child("Search/Recommend/Button_Search", Sound = Enter)] private readonly UIButtonController mButtonRecommend = null!;
    [Child("Search/Ranking/Button_Search", Sound = Enter)] private readonly UIButtonController mButtonRanking = null!;
    private string mStringSearchID = "";

    /// <summary>What stands before every id that the player sees; the server doesn't know it.</summary>
    private static string Prefix => UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_USERID_INITIAL);

    public override void Initialize()
    {
        base.Initialize();
        // The length of a complete entry. CharacterLimit counts the id alone, so the prefix is
        // added: a prefix of 3 and a limit of 9 would give 12.
        int length = Prefix.Length + mInputFieldUserID.CharacterLimit;
        mInputFieldUserIDController.Initialize(length);
        mInputFieldUserID.Kind = InputKind.Integer;
        mInputFieldUserIDController.AddListerOnPointerClick(() =>
        {
            Menu.SetTyping(true);
            // Only an empty field gets the prefix, so a tap on an id already typed doesn't wipe
            // it.
            if (mInputFieldUserID.Value.Length == 0) mInputFieldUserIDController.SetInputText(Prefix);
        });
        mInputFieldUserIDController.AddListerOnEndEdit(text =>
        {
            Menu.SetTyping(false);
            // The player may have deleted the prefix, so it is cut off only where it stands: with
            // the prefix "ID:", "ID:123" becomes "123", and "123" stays as it is.
            mStringSearchID = text[(text.StartsWith(Prefix, StringComparison.Ordinal) ? Prefix.Length : 0)..];
            // The text is measured with its prefix. The player's own id is refused; while no user
            // information is there, the comparison is with null and refuses nothing.
            mButtonSearch.SetInteractable(
                text.Length == length && mStringSearchID != Player.GetLastUserInformationPlayer()?.pseudo_user_id);
        });
        mButtonSearch.SetInteractable(false);
        mButtonSearch.SetListenerOnClick(() => Menu.Flow.SearchUser(mStringSearchID));
        mButtonRecommend.SetListenerOnClick(() => Tabs.OpenRecommendList());
        mButtonRanking.SetListenerOnClick(() => Tabs.OpenRankingList());
    }

    public void OpenSearchPage() => mInputFieldUserIDController.DeleteTouchKeyBoard();
}
