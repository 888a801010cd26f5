namespace Quorel;

/// <summary>What everybody may know of a user.</summary>
[SavedRecord]
public sealed class UserInformation
{
    /// <summary>The number by which users find each other; nothing for a user who doesn't exist.</summary>
    public string pseudo_user_id = "";

    public string user_name = "";
    public uint level;
    public string comment = "";
    public string town_name = "";
    public uint skin_id;

    /// <summary>The villager on the user's card.</summary>
    public uint icon_id;

    /// <summary>The user's deck, slot by slot.</summary>
    public SpriteInfo[] sprite_list = [];

    public long last_access_utime;
    public long elapsed_sec_last_access;
    public uint received_love_point_this_month;
    public uint rank_love_point_this_month;
}
