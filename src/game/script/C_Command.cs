namespace Quorel;

/// <summary>
/// What scripts' special functions do, each method under the name that <see cref="C_SpFunc1"/> gives it; a file a family.
/// Arguments are whole numbers: lengths, times and speeds in hundredths, angles in degrees, shares in percent.
/// </summary>
public sealed partial class C_Command
{
    public const float UNIT_LENGTH = 0.01f, TIME_CORRECT = 0.01f;

    public C_Command(ScriptEngine se) => gScriptEngine = se;

    /// <summary>Whose script plays.</summary>
    public static ScriptEngine? gScriptEngine { get; private set; }

    private void _debug_str(string str) => SystemLog.OutputLogMessage(str);

    private void _debug_value(long value) => SystemLog.OutputLogMessage(value.ToString());

    private int _random(long range) => Dice.Range(0, (int)range);

    /// <summary>Seconds since midnight.</summary>
    private int _time_get_localtime() => (int)Clock.UtcNow.ToLocalTime().TimeOfDay.TotalSeconds;
}
