namespace Quorel;

/// <summary>How the package library reports: each line tells which of its classes speaks.</summary>
public static class PkDebug
{
    private static PkLogger logger = new PkDefaultLogger();

    public static void SetLogger(PkLogger? l)
    {
        Assert(l is not null, nameof(PkDebug), "l != null");
        logger = l ?? logger;
    }

    public static void SetLogEnabled(bool enabled) => logger.IsEnabled = enabled;

    /// <summary>A condition that fails is only told; the caller goes on.</summary>
    public static void Assert(bool condition, string tag, string message)
    {
        if (!condition) Write(PkLogType.Assert, tag, message);
    }

    public static void Log(string tag, string message) => Write(PkLogType.Log, tag, message);

    public static void LogWarning(string tag, string message) => Write(PkLogType.Warning, tag, message);

    public static void LogError(string tag, string message) => Write(PkLogType.Error, tag, message);

    public static void LogException(Exception exception)
    {
        if (logger.IsEnabled) logger.LogException(exception);
    }

    private static void Write(PkLogType level, string tag, string message)
    {
        if (logger.IsEnabled) logger.Log(level, $"[{tag}] {message}");
    }
}
