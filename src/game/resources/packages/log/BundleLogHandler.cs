namespace Quorel;

/// <summary>Takes the package library's lines into the game's log. Its assertions are of no interest there.</summary>
public sealed class BundleLogHandler : PkLogger
{
    public override void Log(PkLogType level, string text)
    {
        if (level is PkLogType.Error or PkLogType.Exception) SystemLog.OutputLogError(text);
        else if (level == PkLogType.Warning) SystemLog.OutputLogWarning(text);
        else if (level == PkLogType.Log) SystemLog.OutputLogMessage(text);
    }
}
