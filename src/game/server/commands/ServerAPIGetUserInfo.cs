namespace Quorel;

/// <summary>Asks for profiles.</summary>
public sealed class ServerAPIGetUserInfo() : ServerAPI<TessilProtocolV1GetUserInfoResult>("get_user_info")
{
    /// <summary>None for the player's own.</summary>
    public string[] user_ids = [];
}

[SavedRecord]
public sealed class TessilProtocolV1GetUserInfoResult
{
    public UserInformation[] user_infos = [];
}
