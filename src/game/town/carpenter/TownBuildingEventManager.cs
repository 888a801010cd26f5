/*
 * Plays one scene as a chain of states that Update steps through, so Initialize has to run first
 * and Update has to be called repeatedly. StartEvent hides the town and starts loading; the states
 * then wait for the script, wait for the fade and run the script until it ends or is skipped.
 * EndEvent brings the town back, and a last state waits for the curtain before returning to WAIT.
 * The curtain, an EventFadeController, is optional: without one, a skipped scene goes straight to
 * EndEvent.
 */
namespace Quorel;

/// <summary>
/// Plays the short scene in which the carpenters begin a work, between two fades and with the town's own windows hidden. The
/// player may skip it.
/// </summary>
public sealed class TownBuildingEventManager
{
    private const string file_path = "Event/BuildingEvent";
    private const float FadeTime = 0.5f;

    private readonly StateManager<BUILDING_EVENT_STATE> mStateManager = new();
    private readonly CommomTalkController script = new();
    /// <summary>
    /// Looked up again by each StartEvent; null when the scene holds none, which is why later uses
    /// test for it.
    /// </summary>
    private EventFadeController? mEventFadeController;
    private Action? mStartDelegate, mEndDelegate;
    private Action<bool>? mEnableAlwaysUIDelegate, mCharacterActiveDelegate;
    /// <summary>
    /// Set by the skip button and read by ProcessExecuteEvent on a later step. StartEvent clears
    /// it, or one skip would also end the next scene.
    /// </summary>
    private bool isSkipped;

    public enum BUILDING_EVENT_STATE
    {
        WAIT = 0,
        LOADING = 1,
        WAIT_FADE = 2,
        EXECUTE_EVENT = 3,

        /// <summary>The curtain falls over a scene that isn't over.</summary>
        SKIP_WAIT_END = 4,

        /// <summary>The curtain rises again.</summary>
        WAIT_EVENT_END = 5,
    }

    public void Initialize()
    {
        mStateManager.Initialize();
        // The empty handler makes Update do nothing between scenes.
        mStateManager.RegistState(BUILDING_EVENT_STATE.WAIT, static () => { });
        mStateManager.RegistState(BUILDING_EVENT_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(BUILDING_EVENT_STATE.WAIT_FADE, ProcessWaitFade);
        mStateManager.RegistState(BUILDING_EVENT_STATE.EXECUTE_EVENT, ProcessExecuteEvent);
        mStateManager.RegistState(BUILDING_EVENT_STATE.SKIP_WAIT_END, ProcessSkipWaitEnd);
        mStateManager.RegistState(BUILDING_EVENT_STATE.WAIT_EVENT_END, ProcessWaitEventEnd);
        mStateManager.SetInitState(BUILDING_EVENT_STATE.WAIT);
    }

    public void Update() => mStateManager.Update();

    /// <summary>Shows and hides all villagers.</summary>
    public void SetCharacterActiveDelegate(Action<bool> func) => mCharacterActiveDelegate = func;

    /// <summary>Shows and hides what always lies over the town.</summary>
    public void SetSetEnableAlwaysUIDelegate(Action<bool> func) => mEnableAlwaysUIDelegate = func;

    /// <param name="start">Runs when the screen is covered.</param>
    /// <param name="end">Runs when the scene is over.</param>
    public void StartEvent(Action start, Action end)
    {
        mStartDelegate = start;
        mEndDelegate = end;
        isSkipped = false;
        mEnableAlwaysUIDelegate?.Invoke(false);
        FadeSystem.SetEnable(true);
        FadeSystem.SetParamNowRange(0.999f);
        mEventFadeController = Scene.Find("EventFadeController")?.Get<EventFadeController>();
        if (mEventFadeController.Exists())
        {
            mEventFadeController.Enabled = true;
            // Range 1 is the raised curtain and 0 the fallen one. Its updating stays off until
            // ProcessWaitFade has set it to 0.
            mEventFadeController.SetRange(1);
            mEventFadeController.SetIsUpdate(false);
        }
        mCharacterActiveDelegate?.Invoke(false);
        SetShortCutButtonEnable(false);
        ResourceLoader.Load(file_path);
        mStateManager.SetNextState(BUILDING_EVENT_STATE.LOADING);
    }

    /// <summary>Lets the buttons that shorten a work answer, or not.</summary>
    private static void SetShortCutButtonEnable(bool b)
    {
        foreach (var label in UIManager.GetMaskPanel().Children)
        {
            // The mask panel has other children too; those without a time controller are passed
            // over.
            if (label.Get<UITownBuildingTimeController>() is null) continue;
            label.Get<UIButtonController>("Controller/Button_ShortcutTime")?.SetEnable(b);
        }
    }

    private void ProcessLoading()
    {
        // The text can be fetched only after loading has ended, so the state stays and asks again
        // on the next Update.
        if (!ResourceLoader.IsEndAll()) return;
        // Without its script the scene is over at once.
        script.Initialize(ResourceLoader.GetDataAsTextAsset(file_path));
        FadeSystem.SetContinueFlag(false);
        FadeSystem.FadeOutStart();
        mStateManager.SetNextState(BUILDING_EVENT_STATE.WAIT_FADE);
    }

    private void ProcessWaitFade()
    {
        if (!FadeSystem.IsFadeEnd()) return;
        ShowSkipButton();
        UIManager.GetStatusBar().IsActive = false;
        // Runs while nothing can be seen, and is then cleared so that it is called once for each
        // StartEvent.
        mStartDelegate?.Invoke();
        mStartDelegate = null;
        mEventFadeController?.SetRange(0);
        mEventFadeController?.SetIsUpdate(true);
        mEventFadeController?.StartEvent();
        mStateManager.SetNextState(BUILDING_EVENT_STATE.EXECUTE_EVENT);
    }

    private void ProcessExecuteEvent()
    {
        // The flag is tested first, so a skipped script isn't executed another step. Execute
        // returns true while the scene still has something to play.
        if (!isSkipped && script.Execute()) return;
        // Reached once per scene, however it ended, because both branches below leave this state.
        PlayerManager.GetPlayerDataManager()!.EndDawrfEventWait();
        if (isSkipped && mEventFadeController.Exists())
        {
            mEventFadeController.StartFade(0, FadeTime);
            mStateManager.SetNextState(BUILDING_EVENT_STATE.SKIP_WAIT_END);
        }
        else
        {
            EndEvent();
        }
    }

    private void ProcessSkipWaitEnd()
    {
        // This state is entered only when the controller exists, and 0 is the target that was
        // given to StartFade.
        if (mEventFadeController!.GetNowRange() == 0) EndEvent();
    }

    private void ProcessWaitEventEnd()
    {
        if (mEventFadeController.Exists())
        {
            // EndEvent starts the fade towards 1; the controller is switched off only when it has
            // arrived there.
            if (mEventFadeController.GetNowRange() != 1) return;
            mEventFadeController.EndEvent();
            mEventFadeController.Enabled = false;
        }
        FadeSystem.SetParamNowRange(1);
        mStateManager.SetNextState(BUILDING_EVENT_STATE.WAIT);
    }

    /// <summary>
    /// Undoes what StartEvent and ProcessWaitFade have hidden. The end delegate is called before
    /// the curtain starts to rise, so its changes are made by then.
    /// </summary>
    private void EndEvent()
    {
        UIManager.GetButtonSkip().IsActive = false;
        var status = UIManager.GetStatusBar();
        status.IsActive = true;
        mEnableAlwaysUIDelegate?.Invoke(true);
        // A window follows; the town gives them back when that closes.
        status.Get<UIStatusBarController>()?.SetButtonsInteractable(false);
        SetShortCutButtonEnable(true);
        mCharacterActiveDelegate?.Invoke(true);
        mEndDelegate?.Invoke();
        FadeSystem.SetParamNowRange(0);
        mEventFadeController?.StartFade(1, FadeTime);
        mStateManager.SetNextState(BUILDING_EVENT_STATE.WAIT_EVENT_END);
    }

    private void ShowSkipButton()
    {
        var skip = UIManager.GetButtonSkip();
        // Without this child the button isn't shown, and the scene plays to its end.
        if (skip.Find("Controller/Button") is not { } item) return;
        skip.IsActive = true;
        var button = item.GetOrAdd<UIButtonController>();
        button.Initialize();
        // The touch only sets the flag; the scene itself is ended by the next ProcessExecuteEvent.
        button.SetListenerOnClick(() =>
        {
            isSkipped = true;
            skip.IsActive = false;
        });
    }
}
