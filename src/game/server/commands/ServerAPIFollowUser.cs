/*
 * Names one user to follow and gets back only a modify id, not the changed list.
 */
namespace Quorel;

/// <summary>Follows a user.</summary>
public sealed class ServerAPIFollowUser() : ServerAPI<TessilProtocolV1FollowUserResult>("follow_user")
{
    public string user_id = "";
}

[SavedRecord]
public sealed class TessilProtocolV1FollowUserResult
{
    public string follow_user_modify_id = "";
}
