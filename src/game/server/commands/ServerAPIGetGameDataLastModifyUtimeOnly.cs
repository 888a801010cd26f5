/*
 * Gets the time of the stored record and a number of seconds without fetching the record itself,
 * as load_game_data does.
 */
namespace Quorel;

/// <summary>Asks when the record was last stored.</summary>
public sealed class ServerAPIGetGameDataLastModifyUtimeOnly()
    : ServerAPI<TessilProtocolV1GetGameDataLastModifyUtimeOnlyResult>("get_game_data_last_modify_utime_only");

[SavedRecord]
public sealed class TessilProtocolV1GetGameDataLastModifyUtimeOnlyResult
{
    public ulong last_modify_utime;
    public ulong elapsed_sec;
}
