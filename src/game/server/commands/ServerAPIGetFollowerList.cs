/*
 * The counterpart of get_follow_list for users who follow the player: the request has the same
 * four fields, but the answer has no friend_users.
 */
namespace Quorel;

/// <summary>Asks for a page of the users who follow the player.</summary>
public sealed class ServerAPIGetFollowerList() : ServerAPI<TessilProtocolV1GetFollowerListResult>("get_follower_list")
{
    public uint offset;
    public uint limit = 10;
    public bool with_user_infos;
    public ProtocolCommon.UserListSortType sort_type;
}

[SavedRecord]
public sealed class TessilProtocolV1GetFollowerListResult
{
    public string[] follower_users = [];
    public uint follower_user_num;
    public string follower_user_modify_id = "";
    /// <summary>
    /// Profiles must be asked for by with_user_infos, which is false by default.
    /// </summary>
    public UserInformation[] follower_user_infos = [];
}
