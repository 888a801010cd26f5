using System.Globalization;
using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>What the game may know and ask of the machine. It never learns the user's or the machine's name.</summary>
public static class Platform
{
    private static string? picturesFolder;

    /// <summary>Where the player's record lies; a host sets it before the game starts.</summary>
    public static string DataFolder { get; set; } = "";

    /// <summary>For what can be fetched or made anew.</summary>
    public static string CacheFolder => Path.Combine(DataFolder, "cache");

    /// <summary>Where pictures go that the player keeps: beside the record, unless the host knows the player's own.</summary>
    public static string PicturesFolder
    {
        get => picturesFolder ?? Path.Combine(DataFolder, "pictures");
        set => picturesFolder = value;
    }

    /// <summary>What came with the program; to be read only.</summary>
    public static string ApplicationFolder => AppContext.BaseDirectory;

    public static TextLanguage SystemLanguage =>
        CultureInfo.InstalledUICulture.TwoLetterISOLanguageName == "ja" ? TextLanguage.Japanese : TextLanguage.English;

    public static string SystemName => RuntimeInformation.OSDescription;

    public static string DeviceName => $"Desktop {RuntimeInformation.OSArchitecture}";

    /// <summary>Whether the program is about to end.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>How a host opens a web address or a file in the program that the player uses for it.</summary>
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

    /// <summary>Opens a picture that the player has kept in the system's own program for pictures.</summary>
    /// <returns>Whether there is one.</returns>
    public static bool OpenPicture(string file) =>
        Path.GetExtension(file) == ".png" && File.Exists(file) && (UrlOpener?.Invoke(new Uri(Path.GetFullPath(file)).AbsoluteUri) ?? false);

    internal static void Reset()
    {
        IsQuitting = false;
        UrlOpener = null;
        picturesFolder = null;
    }
}
