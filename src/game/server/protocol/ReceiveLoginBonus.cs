namespace Quorel;

/// <summary>How a login bonus stands.</summary>
[SavedRecord]
public sealed class ReceiveLoginBonus
{
    public uint login_bonus_id;

    /// <summary>Whether this visit brought it.</summary>
    public bool is_receive;

    /// <summary>How many times it was received, this one included.</summary>
    public uint receive_count;
}
