namespace Quorel;

/// <content>
/// Other players. What the server answers about them stays here until it answers the same question again; who the player
/// follows, and what was done today, stands in the record.
/// </content>
public sealed partial class PlayerDataManager
{
    private UserInformation? mPlayerUserInformation;
    private UserInformation[]? mArrayUserInformation;
    private string[]? mArrayFollowerId;
    private string[]? mArraySendTicketUserId;
    private string[]? mArrayRecommendUserId;
    private RankInfo[]? mArrayRankInfo;

    /// <summary>The player's own profile, as others see it.</summary>
    public UserInformation? GetLastUserInformationPlayer() => mPlayerUserInformation;

    /// <summary>The profiles that were last asked for.</summary>
    public UserInformation[]? GetLastUserInformationOthers() => mArrayUserInformation is { Length: > 0 } users ? users : null;

    public int GetFollowNum() => mPlayerData.mFollowNum;

    public int GetFollowerNum() => mPlayerData.mFollowerNum;

    public List<string> GetListFollow() => mPlayerData.mListFollow;

    /// <summary>Those who follow the player and are followed.</summary>
    public List<string> GetListFriend() => mPlayerData.mListFriend;

    public string[]? GetArrayFollowerId() => mArrayFollowerId;

    /// <summary>Who was sent a ticket today.</summary>
    public string[]? GetArraySendTicketUserId() => mArraySendTicketUserId;

    public string[]? GetArrayRecommendUserId() => mArrayRecommendUserId;

    public RankInfo[]? GetArrayMonthlyLovelityPoint() => mArrayRankInfo;

    /// <summary>Who can take no more tickets today.</summary>
    public List<string> GetListRecieveMaxUserId() => mPlayerData.mListRecieveMaxUserId;

    /// <summary>Who was sent love points today.</summary>
    public List<string> GetListSendLoveUserId() => mPlayerData.mListSendLoveUserId;

    /// <summary>Asks for the player's own profile.</summary>
    public void NetworkRequestGetUserInfo(Action? completion)
    {
        mPlayerUserInformation = null;
        Request(() => new ServerAPIGetUserInfo(), result =>
        {
            mPlayerUserInformation = result.user_infos[0];
            completion?.Invoke();
        });
    }

    /// <summary>Asks for others' profiles. If the first can't be found, the player is told so.</summary>
    public void NetworkRequestGetUserInfo(Action? completion, string[] user_ids)
    {
        mArrayUserInformation = null;
        Request(() => new ServerAPIGetUserInfo { user_ids = user_ids }, result =>
        {
            mArrayUserInformation = result.user_infos;
            completion?.Invoke();
        });
    }

    /// <summary>Publishes the player's profile with the selected deck, and saves.</summary>
    public void NetworkRequestUpdateUserInfo(Action? completion) => Request(() => new ServerAPIUpdateUserInfo
    {
        user_info = new()
        {
            user_name = mPlayerData.mPlayerCharacterName ?? "",
            level = (uint)mPlayerData.mLevel,
            comment = mPlayerData.mMyCardParameter.mMyCardComment ?? "",
            town_name = mPlayerData.mPlayerTownName ?? "",
            skin_id = (uint)mPlayerData.mMyCardParameter.mIconSkinResourceId,
            icon_id = (uint)mPlayerData.mMyCardParameter.mIconCharacterId,
            sprite_list = Array.ConvertAll(GetArraySpiritDeckParameter(), spirit => new SpriteInfo
            {
                sprite_id = (uint)Math.Max(0, spirit.mSpiritId),
                sprite_level = (uint)spirit.mLevel,
            }),
        },
    }, _ =>
    {
        SavePlayerData();
        completion?.Invoke();
    });

    /// <summary>Asks how many the player follows and is followed by, and saves.</summary>
    public void NetworkRequestGetFriendInfo(Action? completion) => Request(() => new ServerAPIGetFriendInfo(), result =>
    {
        mPlayerData.mFollowNum = (int)result.follow_user_num;
        mPlayerData.mFollowerNum = (int)result.follower_user_num;
        SavePlayerData();
        completion?.Invoke();
    });

    /// <summary>Follows a user; lists and counts change when they are next asked for.</summary>
    public void NetworkRequestFollowUser(Action? completion, string user_id) =>
        Request(() => new ServerAPIFollowUser { user_id = user_id }, result =>
        {
            mPlayerData.mFollowUserModifyId = result.follow_user_modify_id;
            completion?.Invoke();
        });

    /// <inheritdoc cref="NetworkRequestFollowUser"/>
    public void NetworkRequestUnfollowUser(Action? completion, string user_id) =>
        Request(() => new ServerAPIUnfollowUser { user_id = user_id }, _ => completion?.Invoke());

    /// <summary>Makes a user stop following the player.</summary>
    public void NetworkRequestUnFollowFollower(Action? completion, string user_id) =>
        Request(() => new ServerAPIUnfollowFollower { follower_user_id = user_id }, _ => completion?.Invoke());

    /// <summary>Asks for a part of the followed users, and saves.</summary>
    public void NetworkRequestGetFollowList(Action? completion, int start_index, int count, int sort_order) =>
        Request(() => new ServerAPIGetFollowList
        {
            offset = (uint)start_index,
            limit = (uint)count,
            sort_type = (ProtocolCommon.UserListSortType)sort_order,
        }, result =>
        {
            mPlayerData.mListFollow = [.. result.follow_users];
            mPlayerData.mFollowNum = (int)result.follow_user_num;
            SavePlayerData();
            completion?.Invoke();
        });

    /// <summary>Asks for a part of the followers, and saves.</summary>
    public void NetworkRequestGetFollowerList(Action? completion, int start_index, int count, int sort_order) =>
        Request(() => new ServerAPIGetFollowerList
        {
            offset = (uint)start_index,
            limit = (uint)count,
            sort_type = (ProtocolCommon.UserListSortType)sort_order,
        }, result =>
        {
            mArrayFollowerId = result.follower_users;
            mPlayerData.mFollowerNum = (int)result.follower_user_num;
            SavePlayerData();
            completion?.Invoke();
        });

    /// <summary>Asks who follows the player and is followed, and saves.</summary>
    public void NetworkRequestGetFriendList(Action? completion) => Request(() => new ServerAPIGetFriendList(), result =>
    {
        mPlayerData.mListFriend = [.. result.friend_users];
        SavePlayerData();
        completion?.Invoke();
    });

    /// <summary>Sends each of the users a ticket.</summary>
    /// <param name="completion">Gets how many turned out to be able to take no more today, and how many got theirs.</param>
    public void NetworkRequestSendFriendTicket(Action<(int Full, int Sent)>? completion, List<string> user_ids) =>
        Request(() => new ServerAPISendFriendTicket { user_ids = [.. user_ids] }, result =>
        {
            int before = mPlayerData.mListRecieveMaxUserId.Count;
            foreach (var sent in result.results)
            {
                if (sent.is_max_received_friend_ticket) AddOnce(mPlayerData.mListRecieveMaxUserId, sent.receive_user_id);
            }
            completion?.Invoke((mPlayerData.mListRecieveMaxUserId.Count - before, result.results.Count(static sent => sent.is_success)));
        });

    /// <summary>Asks who was sent a ticket today.</summary>
    public void NetworkRequestGetFriendTicketInfo(Action? completion) =>
        Request(() => new ServerAPIGetFriendTicketInfo(), result =>
        {
            mArraySendTicketUserId = result.send_friend_ticket_users;
            completion?.Invoke();
        });

    public void NetworkRequestGetRecommendUser(Action? completion) =>
        Request(() => new ServerAPIGetRecommendUser { with_user_infos = true }, result =>
        {
            mArrayRecommendUserId = result.recommend_users;
            completion?.Invoke();
        });

    /// <summary>Asks for a part of this month's ranking by love points.</summary>
    public void NetworkRequestGetMonthlyLovePointRanking(Action? completion, int start_rank, int end_rank) =>
        Request(() => new ServerAPIGetMonthlyLovePointRanking
        {
            start_rank = (uint)start_rank,
            end_rank = (uint)end_rank,
        }, result =>
        {
            mArrayRankInfo = result.monthly_love_point_ranking;
            completion?.Invoke();
        });

    /// <summary>Gives a user love points; it is saved if somebody waits for the answer.</summary>
    /// <param name="completion">Gets how many points the player has given today.</param>
    public void NetworkRequestSendLovePoint(Action<int>? completion, string user_id, int love_point)
    {
        Request(() => new ServerAPISendLovePoint { receive_user_id = user_id, send_love_point = love_point },
            result => Sent(result.sent_love_point_today), code =>
            {
                // The record has forgotten a heart that the server counts for today.
                bool isSent = code == ProtocolErrors.ErrorCode.OVER_MAX_SEND_LOVE_POINT_USER_TO_USER_DAILY;
                if (isSent) Sent(love_point);
                return isSent;
            });

        void Sent(int today)
        {
            AddOnce(mPlayerData.mListSendLoveUserId, user_id);
            if (completion is null) return;
            completion(today);
            SavePlayerData();
        }
    }
}
