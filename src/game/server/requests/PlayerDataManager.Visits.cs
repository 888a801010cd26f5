namespace Quorel;

/// <content>Visits to other players' homes, and the own home for theirs.</content>
public sealed partial class PlayerDataManager
{
    private UserInformation? mVisitUserInfo;

    /// <summary>Whose home is visited, or was last.</summary>
    public UserInformation? GetVisitUserInfo() => mVisitUserInfo;

    /// <summary>Begins a visit.</summary>
    public void SetVisitUserInfo(UserInformation user_info)
    {
        mVisitUserInfo = user_info;
        mPlayerData.mIsVisitFriendHome = true;
        AddOnce(mPlayerData.mListVisit, user_info.pseudo_user_id);
    }

    /// <summary>Whether the friend menu has to open again where it was before the visit.</summary>
    public bool IsVisitFriendHome() => mPlayerData.mIsVisitFriendHome;

    public void SetIsVisitFriendHome(bool b) => mPlayerData.mIsVisitFriendHome = b;

    /// <summary>Where the friend menu was before the visit.</summary>
    public ReplayFriendInfo GetReplayFriendInfo() => mPlayerData.mReplayFriendInfo;

    public void SetRePlayFriendInfo(ReplayFriendInfo info) => mPlayerData.mReplayFriendInfo = info;

    /// <summary>Whose homes were visited today.</summary>
    public List<string> GetListVisit() => mPlayerData.mListVisit;

    /// <summary>In whose homes the player got something today.</summary>
    public List<string> GetListVisitPresent() => mPlayerData.mListVisitPresent;

    public void SetVisitPresentUserId(string user_id) => AddOnce(mPlayerData.mListVisitPresent, user_id);

    /// <summary>Asks for the rooms of a user's home.</summary>
    public void NetworkRequestGetUserMyHome(Action<TessilProtocolV1GetUserMyHomeResult>? completion, string user_id) =>
        Request(() => new ServerAPIGetUserMyHome { user_id = user_id }, result => completion?.Invoke(result));

    /// <summary>Publishes the rooms of the player's home.</summary>
    public void NetworkRequestUpdateUserMyHome(Action? completion, string layout) =>
        Request(() => new ServerAPIUpdateUserMyHome { myhome_data = layout }, _ => completion?.Invoke());
}
