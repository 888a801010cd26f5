/*
 * Mirrors add_user_items, with the items to take in consume_items; the answer has the same three
 * fields as there.
 */
namespace Quorel;

/// <summary>Takes items from the account.</summary>
public sealed class ServerAPIConsumeUserItems() : ServerAPI<TessilProtocolV1ConsumeUserItemsResult>("consume_user_items")
{
    public UserItem[] consume_items = [];

    /// <summary>Answer with the items that changed.</summary>
    public bool want_get_delta_user_items;

    public long last_modify_utime;
    public string last_modify_id = "";
}

[SavedRecord]
public sealed class TessilProtocolV1ConsumeUserItemsResult
{
    public long last_modify_utime;
    public string last_modify_id = "";
    /// <summary>
    /// Empty by default, so an empty list doesn't mean that the account has run out of items.
    /// </summary>
    public UserItem[] user_items = [];
}
