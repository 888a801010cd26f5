namespace Quorel;

/// <summary>How the package library reports: each line tells which of its classes speaks.</summary>
internal static class PkDebug
{
    public static void LogWarning(string tag, string message) => SystemLog.OutputLogWarning($"[{tag}] {message}");

    public static void LogError(string tag, string message) => SystemLog.OutputLogError($"[{tag}] {message}");

    public static void LogException(string tag, Exception exception) => LogError(tag, exception.Message);
}
