namespace Quorel;

/// <summary>Keeps the one <see cref="ServerInfo"/>.</summary>
public static class ServerInfoManager
{
    public static ServerInfo Instance { get; } = new();
}
