namespace Quorel;

/// <summary>Makes a new account, or moves one that the player has elsewhere to this device.</summary>
public sealed class ServerAPIWelcome() : ServerAPI<TessilProtocolV1WelcomeResult>("welcome")
{
    public OSType os;

    /// <summary>The new credential of this device.</summary>
    public string token = "";

    /// <summary>Move an account.</summary>
    public bool is_removal;

    public string moving_user_id = "";
    public string moving_token = "";
    public string removal_token = "";

    public override bool NeedsToken => false;
}

[SavedRecord]
public sealed class TessilProtocolV1WelcomeResult
{
    public uint user_id;
    public string user_token = "";
    public ProtocolCommon.RegionType region;

    /// <summary>The account was moved.</summary>
    public bool is_success_removal;
}
