namespace Quorel;

/// <summary>Asks for what the codes to move to another device are made of.</summary>
public sealed class ServerAPIGetMovingInfo() : ServerAPI<TessilProtocolV1GetMovingInfoResult>("get_moving_info");

[SavedRecord]
public sealed class TessilProtocolV1GetMovingInfoResult
{
    /// <summary>The account's number.</summary>
    public string user_id = "";

    /// <summary>Another number.</summary>
    public string moving_token = "";

    /// <summary>When the record was last stored on the server.</summary>
    public ulong last_modify_utime;

    public int elapsed_sec;
}
