namespace Quorel;

/// <summary>Asks for the record that was last stored.</summary>
public sealed class ServerAPILoadGameData() : ServerAPI<TessilProtocolV1LoadGameDataResult>("load_game_data")
{
    public override bool IsWhole(TessilProtocolV1LoadGameDataResult result) => result.game_data is not null;
}

[SavedRecord]
public sealed class TessilProtocolV1LoadGameDataResult
{
    /// <summary>None only where the server left it out.</summary>
    public PlayerDataSave? game_data;

    public ulong last_modify_utime;
}
