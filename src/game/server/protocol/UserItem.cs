namespace Quorel;

/// <summary>An item and how many of it.</summary>
[SavedRecord]
public sealed class UserItem
{
    public int item_id;
    public int num;
}
