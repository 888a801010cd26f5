namespace Quorel;

/// <summary>Asks for the users who follow the player and are followed.</summary>
public sealed class ServerAPIGetFriendList() : ServerAPI<TessilProtocolV1GetFriendListResult>("get_friend_list");

[SavedRecord]
public sealed class TessilProtocolV1GetFriendListResult
{
    public string[] friend_users = [];
}
