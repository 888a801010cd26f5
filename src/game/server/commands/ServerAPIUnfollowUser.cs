/*
 * Undoes follow_user: it names one user in the same way and gets back the same field,
 * follow_user_modify_id.
 */
namespace Quorel;

/// <summary>Stops following a user.</summary>
public sealed class ServerAPIUnfollowUser() : ServerAPI<TessilProtocolV1UnfollowUserResult>("unfollow_user")
{
    public string user_id = "";
}

[SavedRecord]
public sealed class TessilProtocolV1UnfollowUserResult
{
    public string follow_user_modify_id = "";
}
