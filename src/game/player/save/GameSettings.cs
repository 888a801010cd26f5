namespace Quorel;

/// <summary>
/// Values that belong to a build and not to the code, like the keys of ciphers. They stand in content/files/GameSettings.txt,
/// a line each: name = value. Some are secrets, so they never go into a log.
/// </summary>
public static class GameSettings
{
    public const string FILE = "GameSettings";

    public static string? Text => Assets.Load<TextAsset>(FILE)?.Text;

    public static string Get(string name) => Get(name, Text);

    /// <param name="settings">The text of the file.</param>
    public static string Get(string name, string? settings)
    {
        foreach (var line in settings.AsSpan().EnumerateLines())
        {
            int equals = line.IndexOf('=');
            if (equals > 0 && line[..equals].Trim().SequenceEqual(name)) return line[(equals + 1)..].Trim().ToString();
        }
        throw new KeyNotFoundException($"content/files/{FILE}.txt doesn't name \"{name}\".");
    }
}
