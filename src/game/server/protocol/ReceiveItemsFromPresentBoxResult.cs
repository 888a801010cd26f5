namespace Quorel;

/// <summary>What became of a present that the player took.</summary>
[SavedRecord]
public sealed class ReceiveItemsFromPresentBoxResult
{
    public string user_present_id = "";
    public bool is_received;
    public bool had_been_received;
    public bool is_expired;
    public bool is_not_exist;
    public uint item_id;
    public uint item_num;
}
