/*
 * Carries one present's data in mutable fields; as a record it compares by their values, so
 * changing one changes its hash code.
 */
namespace Quorel;

/// <summary>A present in the box.</summary>
[SavedRecord]
public sealed record UserPresentInfo
{
    public string user_present_id = "";
    public uint user_id;
    public uint item_id;
    public uint item_num;
    public string message = "";
    public bool is_received;
    public ulong create_date_utime;
    public ulong expire_date_utime;
    public ulong received_date_utime;
}
