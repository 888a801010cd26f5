namespace Quorel;

/// <summary>Asks who got a ticket today.</summary>
public sealed class ServerAPIGetFriendTicketInfo()
    : ServerAPI<TessilProtocolV1GetFriendTicketInfoResult>("get_friend_ticket_info");

[SavedRecord]
public sealed class TessilProtocolV1GetFriendTicketInfoResult
{
    public string[] send_friend_ticket_users = [];

    /// <summary>Those whose ticket brought the player one, too.</summary>
    public string[] selfback_users = [];

    public uint max_selfback_num;
}
