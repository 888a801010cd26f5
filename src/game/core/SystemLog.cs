using System.Diagnostics;

namespace Quorel;

/// <summary>
/// The game's log. Only errors are written; an error also halts an attached debugger, and the caller goes on with its own
/// fallback.
/// </summary>
public static class SystemLog
{
    [Conditional("QUOREL_CHATTY")]
    public static void OutputLogMessage(string log_message) => Log.Info(log_message);

    [Conditional("QUOREL_CHATTY")]
    public static void OutputLogMessageNS(string log_message) => Log.Info(log_message);

    [Conditional("QUOREL_CHATTY")]
    public static void OutputLogWarning(string log_message) => Log.Info(log_message);

    public static void OutputLogError(string log_message)
    {
        Log.Error("Error:" + log_message);
        if (Debugger.IsAttached) Debugger.Break();
    }

    public static void Assert(bool b, string log_message)
    {
        if (!b) OutputLogError(log_message);
    }
}
