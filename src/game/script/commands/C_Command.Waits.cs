/*
 * Holds a script back by leaving a test with the script system, which the system asks again until
 * it answers true. The commands themselves return at once. Countdowns keep their remaining time in
 * the system's shared wcbp, the other tests look at the scene afresh.
 */
namespace Quorel;

/// <content>Each sets a test that the script waits for. Who or what isn't there is not waited for.</content>
public sealed partial class C_Command
{
    private static void Wait(ScriptEngine.C_ScriptSystem.F_wait_callback isOver) =>
        ScriptEngine.s_sys!.setWaitCallbackFunction(isOver);

    internal void _wait_ticks(long ticks)
    {
        // Set before the test is installed, since the test only counts down: 150 ticks become 1.5
        // seconds.
        ScriptEngine.s_sys!.wcbp.flt_frame = ticks * TIME_CORRECT;
        Wait(_wcb_wait_ticks);
    }

    private static bool _wcb_wait_ticks()
    {
        var script = ScriptEngine.s_sys!;
        // Each call takes off one delta: from 1.5 with a delta of 0.5, the third call ends the
        // wait.
        script.wcbp.flt_frame -= script.delta;
        return script.wcbp.flt_frame <= 0;
    }

    internal void _resource_wait_loading() => Wait(ResourceLoader.IsEndAll);

    internal void _wait_ui_close() => Wait(() => mUIManager is null || mUIManager.CountOpenedMessageTalkWindow() < 1);

    /// <summary>
    /// The character is looked up at each test, so one who leaves meanwhile ends the wait.
    /// </summary>
    internal void _wait_character_task(long characterID) => Wait(() => IsIdle(GetEventCharacterController((int)characterID)));

    internal void _wait_character_task_forhandle(long character) => Wait(() => IsIdle(Actor(character)));

    internal void _wait_character_animation(long characterID) =>
        Wait(() => GetEventCharacterController((int)characterID)?.IsActionEnd() ?? true);

    internal void _wait_all_character_task() => Wait(() => !mCharacterManager.Exists() || !mCharacterManager.IsCharacterActioning());

    internal void _wait_effect_task(long effect_num) =>
        Wait(() => IsIdle(EffectManager.GetListForIndex((int)effect_num)?.mEffect.Get<EventEffectController>()));

    internal void _wait_all_effect_task() => Wait(static () =>
    {
        foreach (var effect in EffectManager.mEffectList)
        {
            if (effect.mEffect.Exists() && !IsIdle(effect.mEffect.Get<EventEffectController>())) return false;
        }
        return true;
    });

    internal void _wait_camera_job() => Wait(() => !mCameraController.Exists() || !mCameraController.IsMoving());

    internal void _wait_bg()
    {
        // Without a backdrop no test is set at all.
        if (mBgManager is not null) Wait(mBgManager.IsBgSetting);
    }

    private static bool IsIdle(EventActor? actor) => !actor.Exists() || actor.GetActionCount() < 1;
}
