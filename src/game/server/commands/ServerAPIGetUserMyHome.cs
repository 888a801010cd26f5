namespace Quorel;

/// <summary>Asks for the rooms of a user's home.</summary>
public sealed class ServerAPIGetUserMyHome() : ServerAPI<TessilProtocolV1GetUserMyHomeResult>("get_user_myhome")
{
    public string user_id = "";
}

[SavedRecord]
public sealed class TessilProtocolV1GetUserMyHomeResult
{
    /// <summary>What <see cref="Zipper"/> packed; nothing if the user never arranged a room.</summary>
    public string myhome_data = "";

    public string user_id = "";
}
