namespace Quorel.Engine;

/// <summary>What the engine and the game have to say to a developer. Hosts and tests listen to <see cref="Written"/>.</summary>
public static class Log
{
    private static readonly HashSet<string> said = [];

    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Says a thing only the first time: for faults in content that would come again every frame.</summary>
    public static void ErrorOnce(string text)
    {
        if (said.Add(text)) Error(text);
    }

    internal static void Reset() => said.Clear();

    private static void Write(LogLevel level, string text)
    {
        if (Written is { } listeners) listeners(level, text);
        else if (level != LogLevel.Info) Console.Error.WriteLine(text);
    }
}

public enum LogLevel { Info, Warning, Error }
