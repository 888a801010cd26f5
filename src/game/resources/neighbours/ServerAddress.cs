namespace Quorel.Borrowed;

/// <summary>Where the game server is.</summary>
public sealed record ServerAddress(string Japanese, string English)
{
    public static Task<ServerAddress>? Current { get; set; }
}
