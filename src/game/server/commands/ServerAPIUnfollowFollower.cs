namespace Quorel;

/// <summary>Makes a user stop following the player.</summary>
public sealed class ServerAPIUnfollowFollower() : ServerAPI<TessilProtocolV1UnfollowFollowerResult>("unfollow_follower")
{
    public string follower_user_id = "";
}

[SavedRecord]
public sealed class TessilProtocolV1UnfollowFollowerResult
{
    public string follower_user_modify_id = "";
}
