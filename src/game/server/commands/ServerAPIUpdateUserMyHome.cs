namespace Quorel;

/// <summary>Publishes the rooms of the player's home.</summary>
public sealed class ServerAPIUpdateUserMyHome() : ServerAPI<TessilProtocolV1EmptyResult>("update_user_myhome")
{
    public string myhome_data = "";
}
