namespace Quorel;

/// <summary>
/// Plays compiled scripts, one at a time. A host calls <see cref="managerInit"/>, <see cref="loadScript(byte[])"/> and
/// <see cref="initScriptCall"/>, then <see cref="updateScript"/> once a frame until <see cref="isScriptProcessEnd"/>. The
/// script that plays is the same for all hosts: one that begins takes the place of what another had left.
/// </summary>
public sealed partial class ScriptEngine
{
    public const int MAX_LOCAL_VARI = 16, SC_STACK_FUNC_MAX = 16, MAX_GLOBAL_VARI = 128;

    /// <summary>The script that plays.</summary>
    public static C_ScriptSystem? s_sys;

    /// <summary>What its special functions do, bound to the scene in which it was started.</summary>
    public static C_Command? command;

    /// <param name="_stacksize">How many values the script may pile up.</param>
    public void managerInit(uint _stacksize)
    {
        s_sys = new C_ScriptSystem(_stacksize);
        command = new C_Command(this);
    }

    /// <returns>0, or -1 if there is nothing to play; the log tells why.</returns>
    public int loadScript(byte[]? script_data) => s_sys!.Load(script_data) ? 0 : -1;

    /// <returns>The file's size, or -1.</returns>
    public int loadScript(string filename)
    {
        byte[]? file = File.Exists(filename) ? File.ReadAllBytes(filename) : null;
        return loadScript(file) == 0 ? file!.Length : -1;
    }

    /// <summary>Plays the script up to its first wait.</summary>
    public bool initScriptCall()
    {
        s_sys?.Start();
        return true;
    }

    /// <summary>Asks whether the script's wait is over, and plays on if it is.</summary>
    /// <param name="dt">Seconds since the last time.</param>
    public void updateScript(float dt) => s_sys?.Update(dt);

    /// <summary>True also when nothing plays, so that nobody waits for ever.</summary>
    public bool isScriptProcessEnd() => s_sys is null || s_sys.f_end;

    public bool finishScriptCall()
    {
        clearScript();
        return true;
    }

    public void clearScript() => s_sys?.Clear();

    public void managerFinish()
    {
        clearScript();
        s_sys = null;
        command = null;
    }
}
