using static Quorel.MyhomeGenerate;

namespace Quorel;

/// <summary>
/// What the inside of every house has, be it the player's, a villager's or a friend's: a floor that is shown, stairs that lead to
/// the others behind a fade, and the bars, whose windows lock the room.
/// </summary>
public abstract class InteriorManager : Component
{
    protected readonly StateManager<INTERIOR_STATE> mStateManager = new();
    protected readonly PlayerDataManager mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
    protected LayoutObjectPlacement mLayoutObjectPlacement = null!;
    protected MyhomeCameraController mCameraController = null!;
    protected UIStatusBarController mUIStatusBarController = null!;
    private UIMenuBarController? mUIMenuBarController;
    private UIButtonStepsController mUIButtonStepsController = null!;

    protected enum INTERIOR_STATE
    {
        NORMAL,

        /// <summary>The player changes the room.</summary>
        CUSTOM,

        /// <summary>A window has the player.</summary>
        WAITING_UI,

        TALK_NPC,
        DURING_FADEOUT,
        WAITING_LOAD,
        DURING_FADEIN,
    }

    /// <summary>The floor that is shown, or to which the stairs lead while the screen is covered.</summary>
    protected ROOM Room { get; private set; }

    /// <summary>Whether somebody is speaking, so that the player can't leave.</summary>
    protected static bool IsSpeaking => UIManager.GetMaskPanel().Find("MessageTalk") is { IsActive: true };

    private ROOM? Above => Room switch { ROOM.B1 => ROOM.F1, ROOM.F1 => ROOM.F2, _ => null };

    private ROOM? Below => Room switch { ROOM.F2 => ROOM.F1, ROOM.F1 => ROOM.B1, _ => null };

    public void StepUpRoom() => ClimbTo(Above);

    public void StepDownRoom() => ClimbTo(Below);

    /// <summary>Locks the house for a window.</summary>
    public void SetWaitingUI()
    {
        mCameraController.SetCameraMoveMode(false);
        SetStatusButtonsInteractable(false);
        mStateManager.SetNextState(INTERIOR_STATE.WAITING_UI);
    }

    /// <summary>Gives the house back to the player.</summary>
    public void Resumption()
    {
        mCameraController.SetCameraMoveMode(true);
        SetStatusButtonsInteractable(true);
        mStateManager.SetNextState(INTERIOR_STATE.NORMAL);
    }

    /// <summary>Shows or hides what always lies over the house.</summary>
    public virtual void SetEnableAlwaysUI(bool value)
    {
        mUIMenuBarController?.SetActive(value);
        UIManager.GetButtonReturn().IsActive = value;
        mUIButtonStepsController.Object.IsActive = value;
    }

    /// <summary>Whether all that a floor needs is there.</summary>
    public virtual bool IsLoadEnd() => ResourceLoader.IsEndAll();

    protected abstract bool HasFloor(ROOM room);

    /// <summary>Asks for what stands on <see cref="Room"/>, as soon as the screen is covered.</summary>
    protected abstract void LoadFloor();

    /// <summary>Puts up what was loaded, before the screen is uncovered.</summary>
    protected virtual void ShowFloor()
    {
    }

    protected abstract void ProcessNormal();

    protected virtual void SetStatusButtonsInteractable(bool value) => mUIStatusBarController.SetButtonsInteractable(value);

    protected static void PlayMusic() =>
        SoundManager.PlayBGM(CMapCategoryData.GetData((int)CMapCategoryData.MAP_CATEGORY.MAP_MYROOM).mSoundBgmResourceId, 0);

    protected void InitializeStates()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(INTERIOR_STATE.NORMAL, ProcessNormal);
        mStateManager.RegistState(INTERIOR_STATE.WAITING_UI, static () => { });
        mStateManager.RegistState(INTERIOR_STATE.DURING_FADEOUT, ProcessFadeOut);
        mStateManager.RegistState(INTERIOR_STATE.WAITING_LOAD, ProcessWaitingLoad);
        mStateManager.RegistState(INTERIOR_STATE.DURING_FADEIN, ProcessFadeIn);
        mStateManager.SetInitState(INTERIOR_STATE.NORMAL);
    }

    /// <param name="go_to">Follows a tap on the town's map; without it there is no menu bar.</param>
    protected void SetupBars(TownMapManager.DecideDelegate? go_to)
    {
        mUIStatusBarController = UIStatusBarController.Show(SetWaitingUI, Resumption);
        if (go_to is null) return;
        mUIMenuBarController = UIManager.Place<UIMenuBarController>(UIMenuBarController.Template, "UI_MenuBar");
        mUIMenuBarController.Initialize(SetWaitingUI, Resumption, go_to,
            () => mCameraController.SetCameraMoveMode(false), () => mCameraController.SetCameraMoveMode(true), true);
    }

    protected void SetupSteps()
    {
        mUIButtonStepsController = UIManager.Place<UIButtonStepsController>(UIButtonStepsController.Path, "UI_Button_Steps");
        mUIButtonStepsController.SetFuncButtonUp(StepUpRoom);
        mUIButtonStepsController.SetFuncButtonDown(StepDownRoom);
        ShowSteps();
    }

    /// <summary>Stairs are seen only where they lead somewhere.</summary>
    private void ShowSteps()
    {
        mUIButtonStepsController.SetButtonUpActive(Above is { } above && HasFloor(above));
        mUIButtonStepsController.SetButtonDownActive(Below is { } below && HasFloor(below));
    }

    private void ClimbTo(ROOM? room)
    {
        if (mStateManager.GetStateEnum() != INTERIOR_STATE.NORMAL || mStateManager.IsRegistNextState()) return;
        if (room is not { } next || !HasFloor(next)) return;
        Room = next;
        mCameraController.SetCameraMoveMode(false);
        mUIMenuBarController?.SetEnable(false);
        FadeSystem.FadeOutStart();
        mStateManager.SetNextState(INTERIOR_STATE.DURING_FADEOUT);
    }

    private void ProcessFadeOut()
    {
        if (!FadeSystem.IsFadeEnd()) return;
        ShowSteps();
        LoadFloor();
        mStateManager.SetNextState(INTERIOR_STATE.WAITING_LOAD);
    }

    private void ProcessWaitingLoad()
    {
        if (!IsLoadEnd()) return;
        ShowFloor();
        FadeSystem.FadeInStart();
        mStateManager.SetNextState(INTERIOR_STATE.DURING_FADEIN);
    }

    private void ProcessFadeIn()
    {
        if (!FadeSystem.IsFadeEnd()) return;
        mUIMenuBarController?.SetEnable(true);
        Resumption();
    }
}
