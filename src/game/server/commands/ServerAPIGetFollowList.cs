/*
 * Fetches followed users in pages: offset and limit choose the part, sort_type the order, and
 * with_user_infos asks for profiles besides the ids.
 */
namespace Quorel;

/// <summary>Asks for a page of the users whom the player follows.</summary>
public sealed class ServerAPIGetFollowList() : ServerAPI<TessilProtocolV1GetFollowListResult>("get_follow_list")
{
    public uint offset;
    /// <summary>
    /// A caller that sets nothing asks for 10 users from offset 0, in DEFAULT order and without
    /// profiles.
    /// </summary>
    public uint limit = 10;
    public bool with_user_infos;
    public ProtocolCommon.UserListSortType sort_type;
}

[SavedRecord]
public sealed class TessilProtocolV1GetFollowListResult
{
    public string[] follow_users = [];
    public uint follow_user_num;
    public string[] friend_users = [];
    public string follow_user_modify_id = "";
    public UserInformation[] follow_user_infos = [];
}
