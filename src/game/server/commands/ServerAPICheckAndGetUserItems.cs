namespace Quorel;

/// <summary>Asks for the items that the account holds.</summary>
public sealed class ServerAPICheckAndGetUserItems()
    : ServerAPI<TessilProtocolV1CheckAndGetUserItemsResult>("check_and_get_user_items")
{
    public bool is_only_check;
    public string last_modify_id = "";
    public long after_utime;

    /// <summary>The only items to tell of; all if it is empty.</summary>
    public int[] item_filter = [];

    public int[] item_category_filter = [];

    // Whoever took a missing list for an empty one would lose every item.
    public override bool IsWhole(TessilProtocolV1CheckAndGetUserItemsResult result) => result.user_items is not null;
}

[SavedRecord]
public sealed class TessilProtocolV1CheckAndGetUserItemsResult
{
    public bool is_modified;
    public long last_modify_utime;
    public string last_modify_id = "";

    /// <summary>None only where the server left it out.</summary>
    public UserItem[]? user_items;
}
