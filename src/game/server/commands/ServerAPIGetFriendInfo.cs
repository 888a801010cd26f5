namespace Quorel;

/// <summary>Asks how many users the player follows and is followed by.</summary>
public sealed class ServerAPIGetFriendInfo() : ServerAPI<TessilProtocolV1GetFriendInfoResult>("get_friend_info");

[SavedRecord]
public sealed class TessilProtocolV1GetFriendInfoResult
{
    public uint follow_user_num;
    public string follow_user_modify_id = "";
    public uint follower_user_num;
    public string follower_user_modify_id = "";
}
