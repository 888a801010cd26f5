namespace Quorel.Services;

/// <summary>A user as the server keeps it: the player, or one of the residents.</summary>
[SavedRecord]
internal sealed class Account
{
    public uint user_id;

    // By both tokens together a device proves that it may speak for the account; residents have none.
    public string user_token = "";
    public string client_token = "";

    /// <summary>The user tokens of the devices that the account has left.</summary>
    public List<string> former_tokens = [];

    /// <summary>By this number the account can be moved to another device.</summary>
    public ulong moving_token;

    /// <summary>Which resident it is; 0 for a player.</summary>
    public int resident;

    /// <summary>What the player says of himself; the public number is the server's.</summary>
    public UserInformation profile = new();

    public long last_access_utime;

    public List<UserItem> items = [];
    public string items_modify_id = "";
    public long items_modify_utime;

    public List<uint> quests = [];
    public List<uint> lands = [];
    public StagePlay play = new();

    public List<UserPresentInfo> presents = [];
    public List<BonusCard> bonuses = [];
    public List<MinigameRecord> minigames = [];

    /// <summary>Whom the user follows, the latest last.</summary>
    public List<uint> follows = [];

    public string follow_modify_id = "";
    public string follower_modify_id = "";

    /// <summary>What can be done a number of times a day.</summary>
    public Day today = new();

    public LoveMonth love = new();

    /// <summary>The month before, to which a clock that is set right may come back.</summary>
    public LoveMonth former_love = new();

    /// <summary>When the residents last thought of this user.</summary>
    public long remembered_utime;

    public string PublicId => profile.pseudo_user_id;

    public bool IsResident => resident > 0;
}
