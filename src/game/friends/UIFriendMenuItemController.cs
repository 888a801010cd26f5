/*
 * Fills one row of a user list and connects its buttons. The list page calls SetListeners when a
 * cell is created and SetInfo whenever the cell has to show a user. The handlers read the row's
 * index and user at the moment of the tap, so a cell that is given another user needs no new
 * listeners.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A user in the lists of the friend menu, with what the player can do for them at once.</summary>
[Template(DefineResource.PATH_PREFAB_UI + "Friend/UI_Friend_List")]
[Child(Panel + "Button_Ticket/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_SEND_TICKET)]
[Child(Panel + "Button_Follow/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_BUTTON_FOLLOW)]
public sealed class UIFriendMenuItemController : UIWindowController
{
    private const string Panel = "/Panel_Controller/", Row = Panel + "Button_List/";


    [Child(Panel + "Button_List")] private readonly UIButtonController mButtonListController = null!;
    [Child(Row + "Mask_Character/Icon_Character")] private readonly Image mImageIconCharacter = null!;
    [Child(Row + "Text_Level")] private readonly Text mTextLevel = null!;
    [Child(Row + "Text_Name")] private readonly Text mTextName = null!;
    [Child(Row + "Text_Town")] private readonly Text mTextTown = null!;
    [Child(Row + "Text_Time")] private readonly Text mTextTime = null!;
    [Child(Row + "Message/Text_Message")] private readonly Text mTextMessage = null!;
    [Child(Row + "Sprite_FriendIcon")] private readonly SceneObject mFriendIcon = null!;
    [Child(Row + "Sprite_Medal")] private readonly Image mImageMedal = null!;
    [Child(Row + "Sprite_Love")] private readonly SceneObject mObjectLoveIcon = null!;
    [Child(Panel + "Button_Ticket")] private readonly UIButtonController mButtonTicketController = null!;
    [Child(Panel + "Button_Follow")] private readonly UIButtonController mButtonFollowController = null!;
    [Child(Panel + "Button_Visit")] private readonly UIFriendVisitButtonController mButtonVisitController = null!;
    private int mIndex;
    /// <summary>
    /// Null until the first SetInfo, which has to run before a ticket, follow or visit button is
    /// tapped.
    /// </summary>
    private ListedUser mUser = null!;

    /// <param name="chosen">Gets the row when it is tapped.</param>
    /// <param name="changed">Runs after a follow or a ticket.</param>
    /// <param name="visited">Runs when the player leaves for the user's home.</param>
    public void SetListeners(Action<int> chosen, Action changed, Action visited)
    {
        // The lambda captures the row, not the number: if SetInfo has moved this cell from index 2
        // to 9, a tap reports 9.
        mButtonListController.SetListenerOnClick(() => chosen(mIndex));
        mButtonTicketController.SetListenerOnClick(() => mUser.SendTicket(changed));
        mButtonFollowController.SetListenerOnClick(() => mUser.Follow(changed));
        mButtonVisitController.SetListenerOnClick(() => FriendUIUtility.VisitFriendHome(mUser.Profile, visited));
    }

    /// <summary>
    /// Sets each part anew, whether on or off, because a reused cell still shows its former user.
    /// </summary>
    public void SetInfo(int index, ListedUser user, bool is_ranking)
    {
        (mIndex, mUser) = (index, user);
        var info = user.Info;
        // The villagers' numbers begin above it.
        if (info.mIconCharacter <= 100) SystemLog.OutputLogWarning("今は無いアイコンのユーザー :" + info.mID);
        // A low icon number is only logged; the row is still filled with that number.
        mImageIconCharacter.Show(
            UIManager.AtlasManager.GetCharacterIcon(info.mIconCharacter), UIManager.AtlasManager.GetCharacterIconMaterial());
        // One text serves two purposes: love points in the ranking, otherwise the time since or of
        // the last login as GetLoginTimeText words it.
        mTextTime.Value = is_ranking ? info.mLovePoint.ToString() : FriendUIUtility.GetLoginTimeText(info.mLastLoginTime);
        mTextName.Value = info.mName;
        mTextTown.Value = info.mTownName;
        mTextMessage.Value = info.mComment;
        mTextLevel.Value = UIManager.GetCommonUIText(UI_TEXT_LEVEL) + info.mLevel;
        // The player can turn up in a list too, and then gets no friend mark.
        mFriendIcon.IsActive = info.mIsFriend && !user.IsPlayer;
        mObjectLoveIcon.IsActive = is_ranking;
        mImageMedal.ShowMedal(info.mLovelityRank);
        mButtonTicketController.SetInteractable(user.CanSendTicket);
        mButtonFollowController.SetInteractable(user.CanFollow);
        // For the player's own row both arguments are false, even if the server's visit flag is
        // set.
        mButtonVisitController.ChangeVisitButtonTextAndColor(info.mIsVisit && !user.IsPlayer, !user.IsPlayer);
    }
}
