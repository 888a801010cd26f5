namespace Quorel;

/// <summary>Where the game server is, for each language of the game.</summary>
public sealed record ServerAddress(string Japanese, string English)
{
    /// <summary>
    /// The program sets this before the game begins. The server may still be starting: the first request waits for it.
    /// </summary>
    public static Task<ServerAddress>? Current { get; set; }

    /// <summary>
    /// Has the server take up the account of a save that it doesn't know, and tells whether it did. Only the server inside the
    /// program offers this; no command does.
    /// </summary>
    public Func<SavedAccount, bool>? TakeUp { get; init; }

    /// <summary>Reads one address for both languages, or two with a blank between, the Japanese first.</summary>
    public static ServerAddress Parse(string text)
    {
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return new(parts[0], parts[^1]);
    }

    /// <summary>Where the commands go. Credentials leave this machine only enciphered, so anything else is no address.</summary>
    public Uri? Commands
    {
        get
        {
            string start = GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN ? English : Japanese;
            bool isAddress = Uri.TryCreate(start + "/tessil/api", UriKind.Absolute, out var uri);
            return isAddress && (uri!.IsLoopback || uri.Scheme == Uri.UriSchemeHttps) ? uri : null;
        }
    }
}
