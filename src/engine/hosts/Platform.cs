using System.Globalization;
using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>What the game may know and ask of the machine. It never learns the user's or the machine's name.</summary>
public static class Platform
{
    /// <summary>Where the player's record lies; a host sets it before the game starts.</summary>
    public static string DataFolder { get; set; } = "";

    /// <summary>For what can be fetched or made anew.</summary>
    public static string CacheFolder => Path.Combine(DataFolder, "cache");

    /// <summary>What came with the program; to be read only.</summary>
    public static string ApplicationFolder => AppContext.BaseDirectory;

    public static TextLanguage SystemLanguage =>
        CultureInfo.InstalledUICulture.TwoLetterISOLanguageName == "ja" ? TextLanguage.Japanese : TextLanguage.English;

    public static string SystemName => RuntimeInformation.OSDescription;

    public static string DeviceName => $"Desktop {RuntimeInformation.OSArchitecture}";

    /// <summary>Whether the program is about to end.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>How a host opens an address in the player's browser.</summary>
    public static Func<string, bool>? UrlOpener { get; set; }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => IsQuitting = true;

    /// <summary>Opens a page in the player's browser; anything but a whole http or https address is refused.</summary>
    /// <returns>Whether it was opened.</returns>
    public static bool OpenUrl(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Warning($"\"{address}\" is no web address and isn't opened.");
            return false;
        }
        return UrlOpener?.Invoke(uri.AbsoluteUri) ?? false;
    }

    internal static void Reset()
    {
        IsQuitting = false;
        UrlOpener = null;
    }
}
