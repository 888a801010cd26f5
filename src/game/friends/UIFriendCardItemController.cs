/*
 * Fills one user's card and decides which buttons it offers, depending on the list it was opened
 * from. SetListeners is called once when the cell is made, and its handlers read mUser only when
 * clicked, so SetInfo can come later and can put another user on the same card. SetInfo writes the
 * profile, then leaves the spirits to SetSpirit and the buttons to SetButton. Requests to the
 * server go through ListedUser and FriendUIUtility.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.UIFriendMenuUpperController.NOW_LIST;

namespace Quorel;

/// <summary>The card of a user: who it is, their spirits, and what the player can do for them.</summary>
[Template(DefineResource.PATH_PREFAB_UI + "Friend/UI_Friend_CardItem")]
[Child(Card + "Name_Town/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_TOWN_NAME)]
[Child(Card + "UserID/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_USERID)]
[Child(Card + "Point/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_LOVE_POINT)]
[Child(Card + "Button_Ticket/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_SEND_TICKET)]
[Child(Card + "Button_Follow/Text_Button", Text = ID_UI_TEXT_FRIEND_CARD_BUTTON_FOLLOW)]
[Child(Card + "Button_Follow_L/Text_Button", Text = ID_UI_TEXT_FRIEND_CARD_BUTTON_FOLLOW)]
public sealed class UIFriendCardItemController : UIWindowController
{
    private const string Card = "/Card_Controller/";

    [Child(Card + "WindowBase/Sprite_Skin")] private readonly Image mImageSkin = null!;
    [Child(Card + "CharacterImage/Icon_Character")] private readonly Image mImageCharacter = null!;
    [Child(Card + "Sprite_FriendIcon")] private readonly SceneObject mObjectSpriteFriendIcon = null!;
    [Child(Card + "Sprite_Medal")] private readonly Image mImageMedal = null!;
    [Child(Card + "Text_Time")] private readonly Text mTextTime = null!;
    [Child(Card + "Name_Character/Text_Level")] private readonly Text mTextLevel = null!;
    [Child(Card + "Name_Character/Text_Name")] private readonly Text mTextPlayerName = null!;
    [Child(Card + "Name_Town/Text_Name")] private readonly Text mTextTownName = null!;
    [Child(Card + "Spirit/Spirit_", Count = 3)] private readonly SceneObject[] mSpirits = null!;
    [Child(Card + "Message/Text_Message")] private readonly Text mTextMessage = null!;
    [Child(Card + "UserID/Text_ID")] private readonly Text mTextUserID = null!;
    [Child(Card + "Point/Text_Point")] private readonly Text mTextLovePoint = null!;
    [Child(Card + "Button_Ticket/SelfBack")] private readonly SceneObject mObjectTicketSelfBack = null!;
    [Child(Card + "Button_Ticket")] private readonly UIButtonController mButtonTicketController = null!;
    [Child(Card + "Button_Follow")] private readonly UIButtonController mButtonFollowController = null!;
    [Child(Card + "Button_Follow_L")] private readonly UIButtonController mButtonFollowLController = null!;
    [Child(Card + "Button_Unfollow")] private readonly UIButtonController mButtonUnFollowController = null!;
    [Child(Card + "Button_Unfollow/Text_Button")] private readonly Text mTextButtonUnFollow = null!;
    [Child(Card + "Button_Visit")] private readonly UIFriendVisitButtonController mButtonVisit = null!;
    [Child(Card + "Button_Close", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mButtonClose = null!;
    private ListedUser mUser = null!;
    /// <summary>
    /// Set by SetButton from the kind of list, and read at the click to tell which of its two
    /// meanings the unfollow button has.
    /// </summary>
    private bool mIsFollower;

    /// <param name="follow">Runs when the user is followed now, or no longer, or no longer follows.</param>
    /// <param name="visit">Runs when the player leaves for the user's home.</param>
    public void SetListeners(Action follow, Action close, Action visit)
    {
        // The card stays open after a ticket. The callback runs once today's tickets have been
        // fetched again, so CanSendTicket gives a new answer there and the button can be greyed
        // out.
        mButtonTicketController.SetListenerOnClick(() => mUser.SendTicket(() =>
        {
            mButtonTicketController.SetInteractable(mUser.CanSendTicket);
            mObjectTicketSelfBack.IsActive = false;
        }));
        mButtonFollowController.SetListenerOnClick(() => mUser.Follow(follow));
        mButtonFollowLController.SetListenerOnClick(() => mUser.Follow(follow));
        mButtonUnFollowController.SetListenerOnClick(() =>
        {
            if (mIsFollower) mUser.RemoveFollower(follow);
            else mUser.Unfollow(follow);
        });
        mButtonVisit.SetListenerOnClick(() => FriendUIUtility.VisitFriendHome(mUser.Profile, visit));
        mButtonClose.SetListenerOnClick(close);
    }

    /// <param name="list">The kind of list that the card belongs to.</param>
    public void SetInfo(ListedUser user, UIFriendMenuUpperController.NOW_LIST list)
    {
        // This must come before SetButton, which reads the user from the field.
        mUser = user;
        var info = user.Info;
        var atlases = UIManager.AtlasManager;
        mImageSkin.Show(atlases.GetFriendCardSkin(info.mSkinId), atlases.GetFriendCardSkinMaterials(info.mSkinId));
        mImageCharacter.Show(atlases.GetCharacterIcon(info.mIconCharacter), atlases.GetCharacterIconMaterial());
        mTextTime.Value = FriendUIUtility.GetLoginTimeText(info.mLastLoginTime);
        mTextPlayerName.Value = info.mName;
        mTextTownName.Value = info.mTownName;
        mTextMessage.Value = info.mComment;
        mTextLevel.Value = UIManager.GetCommonUIText(UI_TEXT_LEVEL) + info.mLevel;
        mTextUserID.Value = UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_USERID_INITIAL) + info.mID;
        mTextLovePoint.Value = info.mLovePoint.ToString();
        // With hasBronze each place from the fourth on gets the last medal: rank 7 is cut to 4 and
        // shows bronze, while rank 0 shows none.
        mImageMedal.ShowMedal(info.mLovelityRank, hasBronze: true);
        // Players can meet their own card in a list, so the friend sign and the visit button are
        // both held back by IsPlayer.
        mObjectSpriteFriendIcon.IsActive = info.mIsFriend && !user.IsPlayer;
        mButtonVisit.ChangeVisitButtonTextAndColor(info.mIsVisit && !user.IsPlayer, !user.IsPlayer);
        SetSpirit(info.mArraySpiritInfo ?? []);
        SetButton(list);
    }

    private void SetSpirit(SpriteInfo[] spirits)
    {
        for (int i = 0; i < mSpirits.Length; i++)
        {
            // A place beyond the end of the list gets a blank entry. For an id of 0 or less, Show
            // removes any icon left from an earlier user and returns null, which skips SetStatus.
            // Spirits after the third are ignored.
            var spirit = i < spirits.Length ? spirits[i] : new();
            FriendSpirits.Show(mSpirits[i], (int)spirit.sprite_id)?.SetStatus(
                new PlayerSpiritParameter { mSpiritId = (int)spirit.sprite_id, mLevel = (int)spirit.sprite_level });
        }
    }

    private void SetButton(UIFriendMenuUpperController.NOW_LIST list)
    {
        bool isFollowed = mUser.Info.mIsFollow, isSuggested = list is RECOMMEND_LIST or RANKING_LIST;
        mIsFollower = list == FOLLOWER_LIST;
        // "&&" binds before "||": the list of followed users always has the ticket button,
        // suggestions and the ranking never do, and the other lists have it only for somebody the
        // player follows. A follower not followed back thus gets the large follow button beside
        // the one that removes them.
        bool hasTicket = list == FOLLOW_LIST || isFollowed && !isSuggested;
        mButtonTicketController.Object.IsActive = hasTicket;
        mButtonTicketController.SetInteractable(mUser.CanSendTicket);
        int sent = PlayerManager.GetPlayerDataManager()!.GetArraySendTicketUserId()?.Length ?? 0;
        // The sign that a ticket brings one back shows only for mutual friends who can still get
        // one, and only while fewer than 10 were sent today: after 9 it is there, after 10 it is
        // gone.
        mObjectTicketSelfBack.IsActive = sent < FriendUIUtility.SelfBacks && mUser.Info.mIsFriend && mUser.CanSendTicket;
        mButtonFollowController.Object.IsActive = !hasTicket && !mIsFollower;
        mButtonFollowLController.Object.IsActive = !hasTicket && mIsFollower;
        // In suggestions and the ranking the follow button also appears for users already
        // followed; CanFollow disables it then, as it does on the player's own card or at 50
        // follows.
        mButtonFollowController.SetInteractable(mUser.CanFollow);
        mButtonFollowLController.SetInteractable(mUser.CanFollow);
        mButtonUnFollowController.Object.IsActive = hasTicket || mIsFollower;
        mTextButtonUnFollow.Value = UIManager.GetCommonUIText(
            mIsFollower ? ID_UI_TEXT_FRIEND_CARD_BUTTON_UNFOLLOWER : ID_UI_TEXT_FRIEND_CARD_BUTTON_UNFOLLOW);
    }
}
