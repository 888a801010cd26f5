namespace Quorel;

/// <summary>Where the package library's lines go, with a switch.</summary>
public abstract class PkLogger
{
    public bool IsEnabled { get; set; } = true;

    public abstract void Log(PkLogType level, string text);

    public void LogException(Exception exception) => Log(PkLogType.Exception, $"{exception.Source}: {exception.Message}");
}
