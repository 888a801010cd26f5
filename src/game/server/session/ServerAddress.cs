namespace Quorel;

/// <summary>Where the game server is, for each language of the game.</summary>
public sealed record ServerAddress(string Japanese, string English)
{
    /// <summary>
    /// The program sets this before the game begins. The server may still be starting: the first request waits for it.
    /// </summary>
    public static Task<ServerAddress>? Current { get; set; }

    /// <summary>Reads one address for both languages, or two with a blank between, the Japanese first.</summary>
    public static ServerAddress Parse(string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var japanese, .., var english] ? new(japanese, english) : new(text, text);

    /// <summary>Where the commands go. Credentials leave this machine only enciphered, so anything else is no address.</summary>
    public Uri? Commands => Uri.TryCreate(
        (GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN ? English : Japanese) + "/tessil/api", UriKind.Absolute, out var uri)
        && (uri.IsLoopback || uri.Scheme == Uri.UriSchemeHttps) ? uri : null;
}
