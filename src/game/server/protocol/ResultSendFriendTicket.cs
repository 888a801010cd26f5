namespace Quorel;

/// <summary>What became of a ticket that was sent.</summary>
[SavedRecord]
public sealed class ResultSendFriendTicket
{
    public string receive_user_id = "";
    public bool is_success;
    public bool is_not_follow_user;
    public bool is_already_sent;

    /// <summary>The user can take no more tickets today.</summary>
    public bool is_max_received_friend_ticket;

    /// <summary>The sender got one, too.</summary>
    public bool is_selfback;

    public bool is_friend;
}
