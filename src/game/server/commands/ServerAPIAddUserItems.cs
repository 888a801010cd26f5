/*
 * Sends items to add, along with the time and id of a last change, and gets back a new time, a new
 * id and a list of items.
 */
namespace Quorel;

/// <summary>Gives the account items.</summary>
public sealed class ServerAPIAddUserItems() : ServerAPI<TessilProtocolV1AddUserItemsResult>("add_user_items")
{
    public UserItem[] add_items = [];

    /// <summary>Answer with the items that changed.</summary>
    public bool want_get_delta_user_items;

    public long last_modify_utime;
    public string last_modify_id = "";
}

[SavedRecord]
public sealed class TessilProtocolV1AddUserItemsResult
{
    public long last_modify_utime;
    public string last_modify_id = "";
    /// <summary>
    /// Empty by default, so an empty list is no proof that the account holds nothing.
    /// </summary>
    public UserItem[] user_items = [];
}
