/*
 * Sends tickets to the users in user_ids and, unless with_friend_ticket_info is turned off, asks
 * for what get_friend_ticket_info tells in the same answer.
 */
namespace Quorel;

/// <summary>Sends some users a ticket each.</summary>
public sealed class ServerAPISendFriendTicket() : ServerAPI<TessilProtocolV1SendFriendTicketResult>("send_friend_ticket")
{
    public string[] user_ids = [];
    public bool with_friend_ticket_info = true;
}

[SavedRecord]
public sealed class TessilProtocolV1SendFriendTicketResult
{
    public ResultSendFriendTicket[] results = [];
    public TessilProtocolV1GetFriendTicketInfoResult friend_ticket_info = new();
}
