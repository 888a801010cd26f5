/*
 * Handles the controls that lie over a villager's house and the way between its floors.
 * SetupBars() wires the bars, the way out and the stairs to the methods here, and windows lock and
 * unlock the house through SetWaitingUI() and Resumption(). A climb passes through DURING_FADEOUT,
 * WAITING_LOAD and DURING_FADEIN before it returns to NORMAL, with mNextRoom carrying the goal
 * across those steps.
 */
using static Quorel.DefineScene;
using static Quorel.DefineUI;

namespace Quorel;

/// <content>What always lies over the house: the bars, the stairs and the way out.</content>
public sealed partial class VillagerManager
{
    private UIMenuBarController mUIMenuBarController = null!;
    private UIStatusBarController mUIStatusBarController = null!;
    private UIButtonStepsController mUIButtonStepsController = null!;

    /// <summary>The floor to which the stairs lead, while the screen is covered.</summary>
    private ROOM mNextRoom;

    /// <summary>
    /// The goal is fixed, since the stairs join just F1 and F2; ShowSteps() offers the button only
    /// on the other floor.
    /// </summary>
    public void StepUpRoom() => ClimbTo(ROOM.F2);

    public void StepDownRoom() => ClimbTo(ROOM.F1);

    /// <summary>Locks the house for a window.</summary>
    public void SetWaitingUI()
    {
        mCameraController.SetCameraMoveMode(false);
        SetStatusButtonsInteractable(false);
        mStateManager.SetNextState(VILLAGER_STATE.WAITING_UI);
    }

    /// <summary>Gives the house back to the player.</summary>
    public void Resumption()
    {
        mCameraController.SetCameraMoveMode(true);
        SetStatusButtonsInteractable(true);
        mStateManager.SetNextState(VILLAGER_STATE.NORMAL);
    }

    /// <summary>Shows or hides what always lies over the house.</summary>
    public void SetEnableAlwaysUI(bool value)
    {
        mUIMenuBarController.SetActive(value);
        UIManager.GetButtonReturn().IsActive = value;
        mUIButtonStepsController.Object.IsActive = value;
        // The status bar stays in sight; its buttons merely stop working, while the other controls
        // vanish.
        SetStatusButtonsInteractable(value);
    }

    public void Leave()
    {
        // The player stays while the engine is changing a room or a message is on display.
        if (mLayoutObjectPlacement.IsCustom() || UIManager.GetMaskPanel().Find("MessageTalk") is { IsActive: true }) return;
        mPlayerDataManager.SetDestTownId((int)CTownData.TOWN_AREA.HOUSE_C);
        SceneStateManager.ChangeScene(SCENE.MYTOWN);
    }

    private void SetupBars()
    {
        mUIStatusBarController = UIStatusBarController.Show(SetWaitingUI, Resumption);
        mUIMenuBarController = UIManager.Place<UIMenuBarController>(UIMenuBarController.Template, "UI_MenuBar");
        mUIMenuBarController.Initialize(SetWaitingUI, Resumption, TownMapManager.GoTo,
            () => mCameraController.SetCameraMoveMode(false), () => mCameraController.SetCameraMoveMode(true), true);
        InteriorSceneManager.SetupWayOut(Leave);
        mUIButtonStepsController = UIButtonStepsController.Show(StepUpRoom, StepDownRoom);
        ShowSteps();
    }

    private void ShowSteps()
    {
        // On F1 the way up also needs an upper floor. On F2 this is false and the way down is
        // offered instead.
        mUIButtonStepsController.SetButtonUpActive(mRoom == ROOM.F1 && HasUpstairs);
        mUIButtonStepsController.SetButtonDownActive(mRoom == ROOM.F2);
    }

    private void SetStatusButtonsInteractable(bool value) => mUIStatusBarController.SetButtonsInteractable(value);

    private void ClimbTo(ROOM room)
    {
        // Taps during a fade, a talk or an open window are dropped, so mNextRoom can't change
        // halfway.
        if (mStateManager.GetStateEnum() != VILLAGER_STATE.NORMAL) return;
        mNextRoom = room;
        mCameraController.SetCameraMoveMode(false);
        FadeSystem.FadeOutStart();
        mStateManager.SetNextState(VILLAGER_STATE.DURING_FADEOUT);
    }

    private void ProcessFadeOut()
    {
        if (!FadeSystem.IsFadeEnd()) return;
        // Loading starts behind the covered screen and may take several steps, hence a state of
        // its own that waits for it.
        LoadLayout(mNextRoom);
        mStateManager.SetNextState(VILLAGER_STATE.WAITING_LOAD);
    }

    private void ProcessWaitingLoad()
    {
        if (!IsLoadEnd()) return;
        // The room must stand before it is furnished, and ShowSteps() reads mRoom, not mNextRoom.
        // All of it, closing the maps included, happens before the screen is uncovered.
        SetupRoom(mNextRoom);
        ShowSteps();
        Furnish();
        UIManager.Close(UI_CALL_DEFINITION.TOWN_MAP);
        UIManager.Close(UI_CALL_DEFINITION.TOWN_MAP_VILLAGER);
        FadeSystem.FadeInStart();
        mStateManager.SetNextState(VILLAGER_STATE.DURING_FADEIN);
    }

    private void ProcessFadeIn()
    {
        if (!FadeSystem.IsFadeEnd()) return;
        mUIMenuBarController.SetEnable(true);
        Resumption();
    }
}
