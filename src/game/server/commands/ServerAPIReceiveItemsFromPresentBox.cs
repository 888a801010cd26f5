namespace Quorel;

/// <summary>Takes presents out of the box.</summary>
public sealed class ServerAPIReceiveItemsFromPresentBox()
    : ServerAPI<TessilProtocolV1ReceiveItemsFromPresentBoxResult>("receive_items_from_present_box")
{
    public string[] receive_user_present_ids = [];
    public bool want_get_delta_user_items;
    public ulong last_modify_utime;
    public string last_modify_id = "";
}

[SavedRecord]
public sealed class TessilProtocolV1ReceiveItemsFromPresentBoxResult
{
    /// <summary>One for each present that was asked for.</summary>
    public ReceiveItemsFromPresentBoxResult[] results = [];

    public UserItem[] delta_user_items = [];
    public ulong last_modify_utime;
    public string last_modify_id = "";
}
