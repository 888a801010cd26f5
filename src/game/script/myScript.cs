namespace Quorel;

/// <summary>Plays a script from a file as soon as its scene begins, for trying one out without a quest around it.</summary>
public sealed class myScript : Component
{
    public static ScriptEngine? gKestrineScript;

    /// <summary>Where the file lies below the program's folder.</summary>
    public string File = "Scripts/EventChecker/test00.kscp";

    protected override void OnStart()
    {
        string place = Path.Combine(Platform.ApplicationFolder, File);
        Log.Info($"script file : {place}");
        gKestrineScript = new ScriptEngine();
        gKestrineScript.managerInit(64);
        gKestrineScript.loadScript(place);
        gKestrineScript.initScriptCall();
    }

    protected override void OnStep()
    {
        gKestrineScript!.updateScript(Clock.FrameTime);
        if (gKestrineScript.isScriptProcessEnd()) gKestrineScript.managerFinish();
    }
}
