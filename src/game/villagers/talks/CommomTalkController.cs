namespace Quorel;

/// <summary>Plays the script of one conversation after another.</summary>
public sealed class CommomTalkController
{
    private const uint StackSize = 64;

    private ScriptEngine? mScriptEngine;
    private bool event_execute;

    /// <summary>Begins a script; one that is missing ends at once.</summary>
    public void Initialize(TextAsset? script_data)
    {
        mScriptEngine = new();
        mScriptEngine.managerInit(StackSize);
        mScriptEngine.loadScript(script_data?.Bytes);
        mScriptEngine.initScriptCall();
        event_execute = true;
    }

    /// <returns>Whether the script goes on.</returns>
    public bool Execute()
    {
        if (!event_execute || mScriptEngine is null) return false;
        mScriptEngine.updateScript(Clock.FrameTime);
        if (!mScriptEngine.isScriptProcessEnd()) return true;
        SystemLog.OutputLogMessage("スクリプト終了.");
        return event_execute = false;
    }

    public void EndEvent() => event_execute = false;
}
