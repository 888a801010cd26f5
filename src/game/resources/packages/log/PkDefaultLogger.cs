namespace Quorel;

/// <summary>Writes into the engine's log, for as long as nobody has given the library another logger.</summary>
internal sealed class PkDefaultLogger : PkLogger
{
    public override void Log(PkLogType level, string text)
    {
        if (level == PkLogType.Log) Engine.Log.Info(text);
        else if (level == PkLogType.Warning) Engine.Log.Warning(text);
        else Engine.Log.Error(text);
    }
}
