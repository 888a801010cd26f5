/*
 * Leads the player by a second state machine with its own steps. CheckStartTutorial picks a tour
 * from quest progress, tutorial flags and the scene before; TutorialInitialize must then register
 * the steps before SetStateTutorial enters a state. SetStateTutorial does what a state needs on
 * entry, such as pointing at a button or opening a page, and is called again for the next state by
 * window callbacks and by the steps themselves. Because the flags belong to the player's data, a
 * tour can be taken up again at a later step after a change of scene.
 */
using static Quorel.CQuestEnum;
using static Quorel.CTutorialData.TUTORIAL_TYPE;

namespace Quorel;

/// <content>
/// Two guided tours. The first leads from the first egg to the first stage and home again, the second to the second land. They
/// lock everything that the player doesn't need next, and end with the visit.
/// </content>
public sealed partial class WorldManager
{
    /// <summary>The quests to which the tours belong.</summary>
    public const int QUEST_ID_FIRST_LAND = 100101, QUEST_ID_SECOND_LAND = 100102;

    /// <summary>
    /// Ids of the lands that the steps TOUCH_LAND_01 and TOUCH_LAND_02 wait for.
    /// </summary>
    private const int TourLand = 1, SecondTourLand = 2;

    /// <summary>The step of the second quest that asks for the second land.</summary>
    private const int SecondTourProgress = 20;

    /// <summary>"Place the land first", and "touch this land".</summary>
    private const int TextPlaceFirst = 172, TextTouchLand = 173;

    /// <summary>
    /// Has no steps until TutorialInitialize has run, so no state may be set before.
    /// </summary>
    private readonly StateManager<WORLD_TUTORIAL_STATE> mTutorialStateManager = new();
    private readonly TutorialManager mTutorialManager = new();
    private TUTORIAL_TYPE mTutorialType = TUTORIAL_TYPE.NONE;
    /// <summary>
    /// The first sends the shared placing steps on to the tour's states. The second lets a tap on
    /// the wrong land be answered with a dialog. The third must be set before taps on lands count
    /// at all.
    /// </summary>
    private bool mIsTutorial, mIsTutorialOpenDialog, mIstutorialTouch;

    public enum TUTORIAL_TYPE
    {
        NONE = -1,
        TUTORIAL_OPEN_FIRST_LAND = 0,
        TUTORIAL_OPEN_SECOND_LAND = 1,
    }

    /// <summary>What the player has to do next.</summary>
    public enum WORLD_TUTORIAL_STATE
    {
        OPEN_RIGHT_SIDE = 0,
        OPEN_SELECT_EGG = 1,
        SELECT_EGG = 2,
        SELECT_PLACE = 3,
        WAITING_CAMERA_REACHES = 4,
        WAITING_APPEAR = 5,
        TOUCH_LAND_01 = 6,
        OPEN_LAND_02 = 7,
        TOUCH_LAND_02 = 8,
        TOUCH_FIELD = 9,
        SELECTION_PARTY = 10,
        END_TUTORIAL_01 = 11,
        RETURN_LAND_SELECT = 12,
        TOUCH_MYTOWN = 13,
        /// <summary>
        /// Idle while the player reads; the callback of what is being read sets the state that
        /// follows.
        /// </summary>
        WAITING_UI = 14,
    }

    /// <summary>Begins or continues a tour when its quest is at a step that needs it.</summary>
    public void CheckStartTutorial()
    {
        // The second tour is looked at only when the first didn't start, so the two can't run
        // together.
        if (!CheckFirstLandTutorial()) CheckSecondLandTutorial();
    }

    /// <summary>Prepares a state of the tour and goes there.</summary>
    public void SetStateTutorial(WORLD_TUTORIAL_STATE next_state)
    {
        bool isFirst = mTutorialType == TUTORIAL_TYPE.TUTORIAL_OPEN_FIRST_LAND;
        switch (next_state)
        {
            case WORLD_TUTORIAL_STATE.OPEN_RIGHT_SIDE:
                ShowRightSide();
                break;
            case WORLD_TUTORIAL_STATE.OPEN_SELECT_EGG:
                PointAt("UI_Window_RightSide/Controller/Button_Above");
                break;
            case WORLD_TUTORIAL_STATE.SELECT_EGG:
                PointAt("UI_World_Egg/Controller/Information/Button_Set", isParentLit: true);
                break;
            case WORLD_TUTORIAL_STATE.SELECT_PLACE:
                // StartPlacing has just shown the button, but in a tour there is no way back from
                // here.
                mObjectReturn.IsActive = false;
                mCameraController.SetCameraMoveMode(true);
                SetStatusButtonsInteractable(false);
                // The second tour places its egg without an explanation.
                if (!isFirst) break;
                mTutorialManager.PointNoMore();
                mTutorialManager.Open(TUTORIAL_LAND_SET_01, () =>
                {
                    Resumption();
                    // Comes after Resumption, so that the lock has the last word.
                    TutorialHiddenActiveUI();
                }, false);
                break;
            case WORLD_TUTORIAL_STATE.WAITING_APPEAR:
                // A player who leaves before this point finds TUTORIAL_EGG_01 unset and begins
                // again at OPEN_RIGHT_SIDE.
                CompletePlaceTutorial();
                mPlayerDataManager.SavePlayerData();
                break;
            case WORLD_TUTORIAL_STATE.TOUCH_LAND_01 or WORLD_TUTORIAL_STATE.TOUCH_LAND_02:
                // May turn into WAITING_UI while there is something to read.
                next_state = AskForLand(next_state);
                break;
            case WORLD_TUTORIAL_STATE.TOUCH_FIELD:
                SetWaittingUI();
                // Without a tour there is no quest from which to take the stage.
                if (mTutorialType == TUTORIAL_TYPE.NONE) break;
                // Only the button can be touched, so the quest's own stage must be the chosen one, wherever the player was last.
                mLandWindowManager.ChooseStage(FieldProgress.TargetOf(
                    mPlayerDataManager.GetQuestParamById(isFirst ? QUEST_ID_FIRST_LAND : QUEST_ID_SECOND_LAND)));
                PointAt("UI_WorldSelection/Controller/Button/Button_OK");
                break;
            case WORLD_TUTORIAL_STATE.SELECTION_PARTY:
                mTutorialManager.PointNoMore();
                break;
            case WORLD_TUTORIAL_STATE.END_TUTORIAL_01:
                mTutorialManager.PointNoMore();
                if (isFirst) CompleteFieldSelectTutorial();
                break;
            case WORLD_TUTORIAL_STATE.RETURN_LAND_SELECT:
                SetWaittingUI();
                mTutorialManager.Open(TUTORIAL_RETURN_TOWN_01, () =>
                {
                    PointAt("UI_Window_Menu_02/Controller/Button_Return");
                    // Set directly, since SetStateTutorial would open the page once more. The way
                    // is WAITING_UI, the page is read, RETURN_LAND_SELECT, the window is closed,
                    // TOUCH_MYTOWN.
                    mTutorialStateManager.SetNextState(WORLD_TUTORIAL_STATE.RETURN_LAND_SELECT);
                }, false);
                next_state = WORLD_TUTORIAL_STATE.WAITING_UI;
                break;
            case WORLD_TUTORIAL_STATE.TOUCH_MYTOWN:
                // Every land can be tapped now, and any but the town brings up the dialog that
                // names the town.
                mIstutorialTouch = mIsTutorialOpenDialog = true;
                mTutorialManager.PointNoMore();
                SetRightSideInteractable(false);
                break;
        }
        // Relies on the callbacks above running later: one that ran at once would set its state
        // before this line sets another.
        mTutorialStateManager.SetNextState(next_state);
    }

    /// <summary>Tells the player which land is meant, in tours where they may touch others.</summary>
    public void OpenTouchLandDialog(int land_id, Action close_action)
    {
        // close_action isn't called in this case, so a caller that depends on it must set the flag
        // first.
        if (!mIsTutorialOpenDialog) return;
        mCameraController.SetCameraMoveMode(false);
        // A point of -1 means that the land isn't on the map yet, so the player is told to place
        // it before touching it.
        bool isMissing = mTutorialType == TUTORIAL_TYPE.TUTORIAL_OPEN_SECOND_LAND
            && mPlayerDataManager.GetLandPointId(SecondTourLand) == -1;
        string? text = CTutorialText.GetData(isMissing ? TextPlaceFirst : TextTouchLand).mTutorialText;
        Tell(UIManager.ConvertLandText(text, land_id) ?? "", close_action);
    }

    /// <summary>Notes that the player has found the way to a stage.</summary>
    public void CompleteFieldSelectTutorial()
    {
        // With a finished quest this is called at every check, and the flags spare a save each
        // time.
        if (mPlayerDataManager.IsTutorialComplete(TUTORIAL_LAND_MOVE_01)
            || mPlayerDataManager.IsTutorialComplete(TUTORIAL_LAND_SET_01)) return;
        mPlayerDataManager.SetTutorialCompleteFlag(TUTORIAL_LAND_MOVE_01, true);
        mPlayerDataManager.SetTutorialCompleteFlag(TUTORIAL_LAND_SET_01, true);
        mPlayerDataManager.SavePlayerData();
    }

    /// <summary>Notes that the player has placed an egg. Until then, the town shows the way here at every start.</summary>
    public void CompletePlaceTutorial()
    {
        // Leaves the saving to the caller.
        mPlayerDataManager.SetTutorialCompleteFlag(TUTORIAL_WORLD_01, true);
        mPlayerDataManager.SetTutorialCompleteFlag(TUTORIAL_EGG_01, true);
    }

    /// <summary>
    /// Returns true only if it has started the tour. A finished quest brings the flags up to date
    /// instead, in case the tour was never walked to its end.
    /// </summary>
    private bool CheckFirstLandTutorial()
    {
        var quest = mPlayerDataManager.GetQuestParamById(QUEST_ID_FIRST_LAND);
        if (quest.mStatus == QUEST_STATUS.QUEST_COMPLETE)
        {
            CompleteFieldSelectTutorial();
            CompletePlaceTutorial();
            return false;
        }
        if (!CanShow(TourLand)) return false;
        if (!mPlayerDataManager.IsTutorialComplete(TUTORIAL_EGG_01))
            return Start(WORLD_TUTORIAL_STATE.OPEN_RIGHT_SIDE);
        // Before the last step of the quest the player still has to reach a stage. If the
        // selection is open again, touching the land is skipped.
        if (quest.mProgress < quest.mLastProgress)
            return Start(isSelectionReopened ? WORLD_TUTORIAL_STATE.TOUCH_FIELD : WORLD_TUTORIAL_STATE.TOUCH_LAND_01);
        // At the last step the way home is shown only to those who come from an event. A selection
        // that is open again has to be closed first.
        return SceneStateManager.GetSceneLevelPrev() == DefineScene.SCENE.EVENT
            && Start(isSelectionReopened ? WORLD_TUTORIAL_STATE.RETURN_LAND_SELECT : WORLD_TUTORIAL_STATE.TOUCH_MYTOWN);

        bool Start(WORLD_TUTORIAL_STATE state)
        {
            // Must precede SetStateTutorial, which reads the type of the tour and needs registered
            // steps.
            TutorialInitialize(TUTORIAL_TYPE.TUTORIAL_OPEN_FIRST_LAND);
            SetStateTutorial(state);
            return true;
        }
    }

    /// <summary>
    /// The tour starts only at progress 20. At the last step, after an event, a single page is
    /// opened without a tour, and reading it sets the flag.
    /// </summary>
    private void CheckSecondLandTutorial()
    {
        var quest = mPlayerDataManager.GetQuestParamById(QUEST_ID_SECOND_LAND);
        if (quest.mStatus == QUEST_STATUS.QUEST_COMPLETE)
        {
            mPlayerDataManager.SetTutorialCompleteFlag(TUTORIAL_FIELD_06, true);
        }
        else if (quest.mProgress == SecondTourProgress && CanShow(SecondTourLand))
        {
            RefreshVillagers();
            TutorialInitialize(TUTORIAL_TYPE.TUTORIAL_OPEN_SECOND_LAND);
            SetStateTutorial(WORLD_TUTORIAL_STATE.TOUCH_LAND_02);
        }
        else if (quest.mProgress == quest.mLastProgress && SceneStateManager.GetSceneLevelPrev() == DefineScene.SCENE.EVENT)
        {
            mTutorialManager.Open(TUTORIAL_FIELD_06, () => mPlayerDataManager.SetTutorialCompleteFlag(TUTORIAL_FIELD_06, true), false);
        }
    }

    /// <summary>A tour that asks for a land which the player neither has nor can place would never end.</summary>
    private bool CanShow(int land_id) =>
        mPlayerDataManager.IsAppearLand(land_id) || mPlayerDataManager.GetListLandEgg().Contains(land_id);

    /// <summary>Nobody shall be too tired for the second tour.</summary>
    private void RefreshVillagers()
    {
        // Goes over a copy of the keys, since a change to a dictionary during its own enumeration
        // can throw.
        foreach (int villager in mPlayerDataManager.GetDictionaryLoveParam().Keys.ToArray())
        {
            if (PlayerDataManager.IsFieldVillager(villager)) mPlayerDataManager.IncreaseFieldVillagerVitality(villager, 999, -1);
        }
    }

    private void TutorialInitialize(TUTORIAL_TYPE start_tutorial_type)
    {
        mTutorialType = start_tutorial_type;
        mIsTutorial = true;
        mTutorialStateManager.Initialize();
        // These states are left through windows and callbacks, not through taps on the map, so
        // their step is empty.
        Register(static () => { }, WORLD_TUTORIAL_STATE.OPEN_RIGHT_SIDE, WORLD_TUTORIAL_STATE.OPEN_SELECT_EGG,
            WORLD_TUTORIAL_STATE.SELECT_EGG, WORLD_TUTORIAL_STATE.WAITING_APPEAR, WORLD_TUTORIAL_STATE.TOUCH_FIELD,
            WORLD_TUTORIAL_STATE.SELECTION_PARTY, WORLD_TUTORIAL_STATE.END_TUTORIAL_01, WORLD_TUTORIAL_STATE.WAITING_UI);
        // The same steps as outside the tour; mIsTutorial, set above, makes them go on in this
        // state machine.
        Register(ProcessSelectPlaceEgg, WORLD_TUTORIAL_STATE.SELECT_PLACE);
        Register(ProcessWaitingCameraReaches, WORLD_TUTORIAL_STATE.WAITING_CAMERA_REACHES);
        Register(() => ProcessTutorialTouchLand(TourLand), WORLD_TUTORIAL_STATE.TOUCH_LAND_01);
        Register(() => ProcessTutorialTouchLand(SecondTourLand), WORLD_TUTORIAL_STATE.TOUCH_LAND_02);
        Register(() => ProcessTutorialTouchLand(WorldLandManager.MYTOWN_LAND_ID), WORLD_TUTORIAL_STATE.TOUCH_MYTOWN);
        Register(ProcessReturnSelectLand, WORLD_TUTORIAL_STATE.RETURN_LAND_SELECT);
        // Only a starting value: the caller enters the real state straight afterwards.
        mTutorialStateManager.SetInitState(WORLD_TUTORIAL_STATE.OPEN_RIGHT_SIDE);
        mLandWindowManager.mIsTutorial = true;
        mLandWindowManager.mSetTutorialSelectionPartyDelegate = () => SetStateTutorial(WORLD_TUTORIAL_STATE.SELECTION_PARTY);
        TutorialHiddenActiveUI();

        void Register(Action step, params ReadOnlySpan<WORLD_TUTORIAL_STATE> states)
        {
            foreach (var state in states) mTutorialStateManager.RegistState(state, step);
        }
    }

    /// <summary>Locks everything that could lead away from the tour.</summary>
    private void TutorialHiddenActiveUI()
    {
        SetStatusButtonsInteractable(false);
        mUIMenuBarController.SetActive(false);
        SetRightSideInteractable(false);
    }

    /// <summary>
    /// Leaves the tab alone, because the first tour has to point at it.
    /// </summary>
    private void SetRightSideInteractable(bool value)
    {
        mUIWorldRightSideController.SetPlaceButtonInteractable(value);
        mUIWorldRightSideController.SetRelocateButtonInteractable(value);
    }

    /// <summary>Points at what has to be pressed in a window.</summary>
    private void PointAt(string part, bool isParentLit = false)
    {
        // The path must match the names in the window, which has to be open already. If nothing is
        // found, the tour goes on without a pointer.
        if (UIManager.GetMaskPanel().Find(part) is { } shown) mTutorialManager.PointAt(shown, isParentLit ? shown.Parent : null);
        else SystemLog.OutputLogError($"The tour can't point at {part}: it isn't there.");
    }

    private void ShowRightSide()
    {
        // The camera stays locked until SELECT_PLACE frees it for the search for a point.
        mCameraController.SetCameraMoveMode(false);
        mTutorialManager.Open(TUTORIAL_EGG_01, () => PointAt("UI_Window_RightSide/Controller/Base/Button_Tab"), false);
        mUIWorldRightSideController.SetTutorialOpenFuncton(() =>
        {
            // The side can be opened again after the egg is placed, and that must not throw the
            // tour back.
            if (!mPlayerDataManager.IsTutorialComplete(TUTORIAL_EGG_01)) SetStateTutorial(WORLD_TUTORIAL_STATE.OPEN_SELECT_EGG);
        });
        mUIWorldRightSideController.SetPlaceFuncton(() =>
        {
            mTutorialManager.PointNoMore();
            // The window must be open before SELECT_EGG is entered, which looks for a button
            // inside it.
            mEggWindowManager.SetWorldEgg();
            mUIWorldRightSideController.SetAnimationClose(true);
            SetStateTutorial(WORLD_TUTORIAL_STATE.SELECT_EGG);
        });
    }

    /// <returns>The state in which the player reads what to do, or may touch at once.</returns>
    private WORLD_TUTORIAL_STATE AskForLand(WORLD_TUTORIAL_STATE touch)
    {
        var state = WORLD_TUTORIAL_STATE.WAITING_UI;
        if (mTutorialType == TUTORIAL_TYPE.TUTORIAL_OPEN_SECOND_LAND)
        {
            // Must be set before OpenTouchLandDialog, which would otherwise return without a
            // dialog, and the tour would stay in WAITING_UI.
            mIsTutorialOpenDialog = true;
            // A land that is still an egg has no place to look at.
            if (mPlayerDataManager.IsAppearLand(SecondTourLand)) LookAtLand(SecondTourLand);
            OpenTouchLandDialog(SecondTourLand, () =>
            {
                mIstutorialTouch = true;
                mTutorialStateManager.SetNextState(WORLD_TUTORIAL_STATE.TOUCH_LAND_02);
                Resumption();
            });
        }
        else
        {
            mIsTutorialOpenDialog = false;
            // Whoever has read the page already may touch at once; all others wait in WAITING_UI
            // until it is closed.
            if (mPlayerDataManager.IsTutorialComplete(TUTORIAL_LAND_MOVE_01))
            {
                PointAtLand();
                state = touch;
            }
            else
            {
                SetWaittingUI();
                mTutorialManager.Open(TUTORIAL_LAND_MOVE_01, () =>
                {
                    PointAtLand();
                    // Goes past SetStateTutorial, which would ask for the land and point at it a
                    // second time.
                    mTutorialStateManager.SetNextState(WORLD_TUTORIAL_STATE.TOUCH_LAND_01);
                }, false);
            }
        }
        TutorialHiddenActiveUI();
        return state;
    }

    private void PointAtLand()
    {
        mIstutorialTouch = true;
        LookAtLand(TourLand);
        // The mark has a fixed place that isn't worked out from the land, so it fits only because
        // the camera brings the land there.
        mTutorialManager.PointAt(new Vector2(0, 14), new(420, 320));
    }

    /// <summary>
    /// Glides, which also takes the camera from the player until SetCameraMoveMode gives it back.
    /// </summary>
    private void LookAtLand(int land) => mCameraController.MoveToPointOfGaze(mLandManager.GetLandPos(land) + lookBefore, false);

    private void ProcessTutorialTouchLand(int touch_land_id)
    {
        // The flag is asked first, so a tap isn't used up while touching is still off.
        if (!mIstutorialTouch || !TryTouchLand(out int land)) return;
        if (land != touch_land_id)
        {
            // In the first tour's TOUCH_LAND_01 the dialog is off, so a wrong land is passed over
            // in silence.
            OpenTouchLandDialog(touch_land_id, Resumption);
            return;
        }
        if (land == WorldLandManager.MYTOWN_LAND_ID)
        {
            // Touching stays allowed here, unlike below, so a player who declines can tap the town
            // again.
            AskForTown(() => mCameraController.SetCameraMoveMode(true));
        }
        else
        {
            mIstutorialTouch = false;
            // Set before the window opens, so that it is there whenever the window calls it.
            mLandWindowManager.mSetTutorialWorldSelection = () => SetStateTutorial(WORLD_TUTORIAL_STATE.TOUCH_FIELD);
            mLandWindowManager.SetWorldSelection(land, true);
        }
        SetWaittingUI();
    }

    /// <summary>Waits until the player has closed the window of the land.</summary>
    private void ProcessReturnSelectLand()
    {
        // Asked again at each step, since closing the window doesn't call the tour back here.
        if (UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.WORLD_SELECTION)) SetStateTutorial(WORLD_TUTORIAL_STATE.TOUCH_MYTOWN);
    }
}
