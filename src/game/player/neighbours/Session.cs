namespace Quorel.Borrowed;

/// <summary>The account as the requests need it.</summary>
public sealed class UserInfo
{
    public uint user_id;
    public string? user_token;
    public string? client_token;
    public string? auth_token;
    public long expire_auth_token;
    public string? user_item_last_modify_id;
    public long user_item_last_modify_utime;
    public string? user_play_field_stage_id;
}

public static class UserInfoManager
{
    public static UserInfo Instance { get; } = new();
}

/// <summary>What the server said last about itself.</summary>
public sealed class ServerInfo
{
    public long last_server_utime;
}

public static class ServerInfoManager
{
    public static ServerInfo Instance { get; } = new();
}

/// <summary>An item and a number, as the server exchanges them.</summary>
public class UserItem
{
    public int item_id;
    public int num;
}
