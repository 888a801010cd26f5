/*
 * Makes a script wait: _wait_ticks stores the time, 150 ticks as 1.5, and _wcb_wait_ticks takes
 * delta off until nothing remains.
 */
namespace Quorel;

public sealed partial class C_Command
{
    private void _wait_ticks(long ticks)
    {
        ScriptEngine.s_sys!.wcbp.flt_frame = ticks * TIME_CORRECT;
        ScriptEngine.s_sys.setWaitCallbackFunction(_wcb_wait_ticks);
    }

    private static bool _wcb_wait_ticks()
    {
        var script = ScriptEngine.s_sys!;
        script.wcbp.flt_frame -= script.delta;
        return script.wcbp.flt_frame <= 0;
    }
}
