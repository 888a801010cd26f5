namespace Quorel;

/// <summary>Stores the player's whole record on the server.</summary>
public sealed class ServerAPISaveGameData() : ServerAPI<TessilProtocolV1EmptyResult>("save_game_data")
{
    public PlayerDataSave game_data = new();
}
