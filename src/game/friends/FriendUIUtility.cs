using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What all screens about other players share: who somebody is, tickets for them, and the way to their home.</summary>
public static class FriendUIUtility
{
    /// <summary>Nobody follows more users than this.</summary>
    public const int MostFollows = 50;

    /// <summary>So many tickets a day bring the player one too.</summary>
    public const int SelfBacks = 10;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Puts together what is known of a user.</summary>
    /// <param name="ranking_info">The user's place, if they stand in the ranking.</param>
    public static FriendInfo SetUserInfo(
        PlayerDataManager player_data, string user_id, UserInformation user_information, RankInfo? ranking_info) => new()
        {
            mIconCharacter = (int)user_information.icon_id,
            mID = user_id,
            mLastLoginTime = user_information.last_access_utime,
            mRegistTime = TimeSupervision.GetUnixTime(),
            mName = user_information.user_name,
            mTownName = user_information.town_name,
            mComment = user_information.comment,
            mLevel = (int)user_information.level,
            mLovePoint = (int)user_information.received_love_point_this_month,
            mIsTicketSend = player_data.GetArraySendTicketUserId()?.Contains(user_id) ?? false,
            mSkinId = (int)user_information.skin_id,
            mArraySpiritInfo = user_information.sprite_list,
            mIsFollow = player_data.GetListFollow().Contains(user_id),
            mIsFriend = player_data.GetListFriend().Contains(user_id),
            mIsVisit = player_data.GetListVisit().Contains(user_id),
            mLovelityRank = (int)(ranking_info?.rank ?? user_information.rank_love_point_this_month),
        };

    /// <summary>How long ago somebody played last, in a few words.</summary>
    public static string GetLoginTimeText(long login_time)
    {
        long now = ServerInfoManager.Instance.last_server_utime;
        var away = TimeSpan.FromSeconds(now - Math.Clamp(login_time, 0, now));
        return (away.Days, away.Hours, away.Minutes) switch
        {
            ( > 30, _, _) => UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_NOT_COME),
            (1, _, _) => 1 + UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_ONE_DAY_AGO),
            ( > 0, _, _) => away.Days + UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_DAYS_AGO),
            (_, > 0, _) => away.Hours + UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_HOUR_WITHIN),
            (_, _, >= 5) => away.Minutes + UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_MINUTE_WITHIN),
            _ => UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_NOW),
        };
    }

    /// <summary>Whether a user can be sent a ticket today.</summary>
    public static bool CanSendTicket(PlayerDataManager player, string user_id) =>
        !(player.GetArraySendTicketUserId()?.Contains(user_id) ?? false) && !player.GetListRecieveMaxUserId().Contains(user_id);

    /// <summary>Sends a user a ticket.</summary>
    /// <param name="action">Runs when the player has read how it went.</param>
    public static void SendFriendTicket(string send_user_id, Action? action) => Player.NetworkRequestSendFriendTicket(result => Tell(
        result switch
        {
            { Full: > 0 } => UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_RECIEVE_MAX_USER),
            { Sent: 0 } => UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_NOT_SENT),
            _ => UIManager.GetCommonUIText(ID_UI_TEXT_0506011) + UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_DIALOG_SEND_TICKET),
        },
        action), [send_user_id]);

    /// <summary>Sends each of the users a ticket.</summary>
    /// <param name="action">Runs when the player has read how it went and today's tickets are known anew.</param>
    public static void SendFriendTicket(List<string> list_send_user_id, Action? action) =>
        Player.NetworkRequestSendFriendTicket(result => Tell(
            result switch
            {
                { Sent: 0 } => UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_NOT_SENT),
                { Full: > 0 } => result.Full + UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_BATCH_RECIEVE_MAX_USER),
                _ => UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_DIALOG_BATCH_SEND_TICKET)
                    + UIManager.GetCommonUIText(ID_UI_TEXT_0506011)
                    + UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_DIALOG_SEND_TICKET),
            },
            () => Player.NetworkRequestGetFriendTicketInfo(action)), list_send_user_id);

    /// <summary>Goes to a user's home; a bare one waits if they never showed theirs.</summary>
    /// <param name="visit_action">Runs just before the scene changes.</param>
    public static void VisitFriendHome(UserInformation friend_info, Action? visit_action) =>
        VisitUtility.NetworkRequestGetLayout(friend_info.pseudo_user_id, _ =>
        {
            visit_action?.Invoke();
            Player.SetVisitUserInfo(friend_info);
            SceneStateManager.ChangeScene(DefineScene.SCENE.VISIT);
        });

    /// <summary>Shows a message with one button.</summary>
    internal static void Tell(string text, Action? read = null) =>
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Tell(text, read);

    /// <summary>A user as the friend screens show them.</summary>
    public struct FriendInfo
    {
        public int mIconCharacter;
        public string mID;
        public long mLastLoginTime;

        /// <summary>When this was put together.</summary>
        public long mRegistTime;

        public string mName;
        public string mTownName;
        public string mComment;
        public int mLevel;
        public int mLovePoint;
        public bool mIsTicketSend;
        public int mSkinId;
        public SpriteInfo[]? mArraySpiritInfo;
        public bool mIsFollow;

        /// <summary>Whether both follow each other.</summary>
        public bool mIsFriend;

        /// <summary>Whether the player was there today.</summary>
        public bool mIsVisit;

        public int mLovelityRank;
    }
}
