namespace Quorel;

/// <summary>Makes the codes that were given out before useless.</summary>
public sealed class ServerAPIChangeMovingToken() : ServerAPI<TessilProtocolV1ChangeMovingTokenResult>("change_moving_token");

[SavedRecord]
public sealed class TessilProtocolV1ChangeMovingTokenResult
{
    public string user_id = "";
    public string moving_token = "";
    public ulong last_modify_utime;
}
