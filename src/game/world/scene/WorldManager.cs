using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineResource;
using static Quorel.DefineScene;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Root of the running map. Whoever opens a window over the map locks it by <see cref="SetWaittingUI"/> and gives it back by
/// <see cref="Resumption"/>; in between the player's taps don't reach the lands.
/// </summary>
public sealed partial class WorldManager : Component
{
    private const string MainCamera = PATH_PREFAB_WORLD + "WorldMapCamera";
    private const string FrontCamera = PATH_PREFAB_MYHOME + "MyHomeFrontCamera";
    private const string Screen = PATH_PREFAB_UI_WORLD + "UI_Screen_03";
    private const string RightSide = PATH_PREFAB_UI_COMMON + "UI_Window_RightSide";

    /// <summary>A land is looked at from a little before its middle.</summary>
    private static readonly Vector3 lookBefore = new(0, 0, -2);

    private readonly StateManager<WORLD_STATE> mStateManager = new();
    private readonly WorldGenerate mWorldGenerate = new();
    private readonly WorldLandWindowManager mLandWindowManager = new();
    private readonly WorldEggWindowManager mEggWindowManager = new();
    private PlayerDataManager mPlayerDataManager = null!;
    private WorldLandManager mLandManager = null!;
    private WorldCameraController mCameraController = null!;
    private UIMenuBarController mUIMenuBarController = null!;
    private UIStatusBarController mUIStatusBarController = null!;
    private UIWorldRightSideController mUIWorldRightSideController = null!;
    private SceneObject mObjectReturn = null!;
    private string mPushObjectTag = "";

    /// <summary>The player has found the window of the land open from which they had set out.</summary>
    private bool isSelectionReopened;

    public enum WORLD_STATE
    {
        NORMAL = 0,

        /// <summary>The player looks for a place for an egg.</summary>
        SELECT_PLACE_EGG = 1,

        /// <summary>The player chooses the land that is to be moved ...</summary>
        SELECT_REPLACE_LAND = 2,

        /// <summary>... and where it goes.</summary>
        SELECT_DESTINATION = 3,

        WAITING_CAMERA_REACHES = 4,
        WAITING_APPEAR = 5,

        /// <summary>A land vanishes ...</summary>
        WAITING_MOVE_01 = 6,

        /// <summary>... and comes back at its new place.</summary>
        WAITING_MOVE_02 = 7,

        /// <summary>A window has the player.</summary>
        WAITING_UI = 8,
    }

    /// <summary>Whether the player comes back from a stage, or from the event after it, to its land's window.</summary>
    public bool CheckReopenWorldSelection() => SceneStateManager.GetSceneLevelPrev() switch
    {
        SCENE.FIELD => true,
        SCENE.EVENT => mPlayerDataManager.GetEventParam().mMode == DefineEvent.MODE.REAL,
        _ => false,
    };

    /// <summary>Asks for everything that the map needs.</summary>
    public void LoadResource()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        ResourceLoader.Load(MainCamera);
        ResourceLoader.Load(FrontCamera);
        ResourceLoader.Load(Screen);
        mWorldGenerate.LoadResource(Object);
        mLandWindowManager.LoadResource();
        mEggWindowManager.LoadResource();
        UIManager.Load(UI_CALL_DEFINITION.OBTAIN_WINDOW);
        PlaceSceneManager.LoadSounds(SCENE.WORLD);
        int challenged = mPlayerDataManager.GetChallengingStageId();
        if (challenged >= 0 && CheckReopenWorldSelection()) mLandWindowManager.LoadWorldSelection(LandOf(challenged));
    }

    /// <summary>Builds the map. It then waits for <see cref="Execute"/>.</summary>
    public void Initialize()
    {
        RegisterStates();
        int challenged = mPlayerDataManager.GetChallengingStageId();
        OpenNextStage(challenged);
        SetupCameras();
        UIManager.Make(Screen, "UI_Screen_03", UIManager.GetMaskPanel(-1));
        mWorldGenerate.Initialize(OpenPopupWindow);
        mLandManager = mWorldGenerate.GetWorldLandManager();
        SetupBars();
        mEggWindowManager.Initialize(Resumption, StartPlacing);
        mLandWindowManager.Initialize(GoToField, Resumption, mLandManager.IsAdjoin);
        isSelectionReopened = challenged >= 0 && CheckReopenWorldSelection();
        if (isSelectionReopened) ReopenSelection(LandOf(challenged));
        // Later events may lead here from elsewhere.
        mPlayerDataManager.SetChallengingStageId(-1);
        SoundManager.PlayBGM(CMapCategoryData.GetData((int)CMapCategoryData.MAP_CATEGORY.MAP_WORLD).mSoundBgmResourceId, 0);
        CheckStartTutorial();

        // While the player was away, villagers have gone about.
        TownCharacterManager.mIsChangeVillager = true;
        TownCharacterManager.ClearHomeInfoRecheck();
    }

    public void Execute()
    {
        if (InputManager.GetTouchInfo(0).mState == InputManager.TOUCH_STATE.PUSH)
            mPushObjectTag = TouchFunctions.GetTouchedRaycastHit(out var hit) ? hit.Object.Tag : "";
        if (mIsTutorial)
        {
            mTutorialStateManager.Update();
            mUIWorldRightSideController.SetRelocateButtonInteractable(false);
        }
        else
        {
            mStateManager.Update();
        }
        mLandWindowManager.Update();
        mLandManager.Update();
    }

    /// <summary>Locks the map for a window.</summary>
    public void SetWaittingUI()
    {
        mCameraController.SetCameraMoveMode(false);
        SetStatusButtonsInteractable(false);
        mStateManager.SetNextState(WORLD_STATE.WAITING_UI);
    }

    /// <summary>Gives the map back to the player; a guided tour keeps all but the camera.</summary>
    public void Resumption()
    {
        mCameraController.SetCameraMoveMode(true);
        if (mIsTutorial) return;
        SetStatusButtonsInteractable(true);
        mStateManager.SetNextState(WORLD_STATE.NORMAL);
    }

    /// <summary>Shows or hides what lies over the map while nothing is placed on it.</summary>
    public void SetCommonUIActive(bool b)
    {
        mUIWorldRightSideController.Object.IsActive = b;
        mUIMenuBarController.SetActive(b);
    }

    /// <summary>Goes where the player has chosen on the map of the town.</summary>
    public void ChangeTownInUI(
        SCENE next_scene, int next_town_id, int villager_anchor_id, DefineSanctuary.SANCTUARY_DISTRICT next_sanctuary)
    {
        if (next_scene != SCENE.WORLD)
        {
            TownMapManager.GoTo(next_scene, next_town_id, villager_anchor_id, next_sanctuary);
            return;
        }
        UIManager.Close(UI_CALL_DEFINITION.TOWN_MAP);
        Resumption();
    }

    /// <summary>Sets out to a stage with the companions that were chosen.</summary>
    public void GoToField(int land_id, int field_id, int stage_id)
    {
        mPlayerDataManager.NetworkRequestStartFieldStage(stage_id, () =>
        {
            var stage = CFieldStageData.GetData(stage_id);
            mPlayerDataManager.SetLastChallengingLandArea(land_id, field_id);
            mPlayerDataManager.SetChallengeStage(stage_id, true);
            mPlayerDataManager.SetChallengingStageId(stage_id);
            // Where the program ends on the stage, an earlier victory mustn't count for it.
            mPlayerDataManager.SetLastFieldPlayerParameter(default);
            mPlayerDataManager.SetNextStageLayoutId(stage.mStageLayoutId);
            if (stage.mMinigameEnum == (int)CFieldMinigameEnum.FIELD_MINIGAME_ENUM.NORMAL)
            {
                foreach (int villager in mPlayerDataManager.GetArrayFieldVillagerId())
                {
                    if (villager > 0) mPlayerDataManager.DecreaseFieldVillagerVitality(
                        villager, stage.mConsumeVitality, ServerInfoManager.Instance.present_utime);
                }
            }
            EventOccurrenceManager.SetStage(stage_id);
            SceneStateManager.ChangeScene(SCENE.FIELD);
        });
        if (mIsTutorial) SetStateTutorial(WORLD_TUTORIAL_STATE.END_TUTORIAL_01);
    }

    /// <summary>Leaves nothing of the world but the town.</summary>
    public void ResetLand() => mLandManager.Reset();

    private static int LandOf(int stage) => CFieldData.GetData(CFieldStageData.GetData(stage).mParentFieldId).mParentLandId;

    /// <summary>Opens what follows on a stage that the player has just got through.</summary>
    private void OpenNextStage(int stage)
    {
        if (!mPlayerDataManager.HasJustWon(stage) || mPlayerDataManager.IsNextStageOpened(stage)) return;
        mPlayerDataManager.SetNextStageOpened(stage, true);
        mPlayerDataManager.SetChallengingStageId(-1);
        mPlayerDataManager.SavePlayerData();
    }

    private void ReopenSelection(int land)
    {
        mCameraController.MoveToPointOfGaze(mLandManager.GetLandPos(land) + lookBefore, true);
        if (land == WorldLandManager.SPECIAL_LAND_ID)
            mLandWindowManager.OpenEventSelection(land, true, null, null);
        else
            mLandWindowManager.OpenSelection(land);
        SetWaittingUI();
    }

    private void LeaveMenu()
    {
        mLandManager.MarkEvents();
        Resumption();
    }

    private void SetStatusButtonsInteractable(bool value) => mUIStatusBarController.SetButtonsInteractable(value);

    private void SetupCameras()
    {
        var main = CameraAspectRatioController.Make(MainCamera, "Main Camera", Object);
        mCameraController = main.Add<WorldCameraController>();
        mCameraController.Initialize();
        EffectManager.SetCamera(main);
        CameraAspectRatioController.Make(FrontCamera, "Front Camera", Object).Add<TrackingCamera>().Initialize(main);
    }

    private void SetupBars()
    {
        mUIStatusBarController = UIStatusBarController.Show(SetWaittingUI, Resumption);

        mUIMenuBarController = UIManager.Place<UIMenuBarController>(UIMenuBarController.Template, "UI_MenuBar");
        mUIMenuBarController.Initialize(
            SetWaittingUI, LeaveMenu, ChangeTownInUI,
            () => mCameraController.SetCameraMoveMode(false), () => mCameraController.SetCameraMoveMode(true), true);

        mUIWorldRightSideController = UIManager.Place<UIWorldRightSideController>(RightSide, "UI_Window_RightSide");
        mUIWorldRightSideController.SetPlaceFuncton(ChooseEgg);
        mUIWorldRightSideController.SetRelocateFuncton(StartRelocation);
        if (IsOgreInTheWay()) SetOgreUISetting();

        mObjectReturn = UIManager.GetButtonReturn();
        PlaceSceneManager.SetupButton(mObjectReturn, ID_UI_TEXT_0000013, OnClickReturn);
        mObjectReturn.IsActive = false;
    }
}
