/*
 * Runs a visit from loading to the way home. LoadResource comes first and Initialize once its
 * resources are there, because Initialize builds the room and furniture from them; Execute then
 * drives the state machine, the characters and the talk. A change of floor passes through the
 * states DURING_FADEOUT, WAITING_LOAD and DURING_FADEIN back to NORMAL, with mRoom naming the new
 * floor from the start. Windows stop the home with SetWaitingUI and release it with Resumption.
 */
using static Quorel.DefineResource;
using static Quorel.MyhomeGenerate;

namespace Quorel;

/// <summary>
/// A friend's home as the friend has furnished it, with the villager who stands for the friend. The player looks round, has a chat
/// and can leave a heart; nothing in it can be moved.
/// </summary>
public sealed partial class VisitManager : Component
{
    private readonly StateManager<VISIT_STATE> mStateManager = new();
    private readonly TownCharacterManager mTownCharacterManager = new();
    private readonly CommonTalkEventManager mCommonTalkEventManager = new();
    private readonly VillagerTouch mTouch = new();
    private readonly PlayerDataManager mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
    /// <summary>
    /// A negative resource id in it means that the home lacks this floor.
    /// </summary>
    private CHomeData.SHomeData mHomeData;
    private LayoutObjectPlacement mLayoutObjectPlacement = null!;
    private MyhomeCameraController mCameraController = null!;
    private EventCameraController mEventCameraController = null!;
    private UIStatusBarController mUIStatusBarController = null!;
    private UIButtonStepsController mUIButtonStepsController = null!;
    private UIButtonLoveController mButtonControllerLove = null!;
    private SceneObject? mGround;
    private DefineScene.SCENE mPrevScene;

    /// <summary>The floor that is shown, or to which the stairs lead while the screen is covered.</summary>
    private ROOM mRoom;

    public enum VISIT_STATE
    {
        NORMAL = 0,

        /// <summary>A window has the player.</summary>
        WAITING_UI = 1,

        TALK_NPC = 2,
        DURING_FADEIN = 3,
        DURING_FADEOUT = 4,
        WAITING_LOAD = 5,
    }

    public CommonTalkEventManager GetCommonTalkEventManager() => mCommonTalkEventManager;

    public TownCharacterManager GetTownCharacterManager() => mTownCharacterManager;

    /// <summary>Asks for everything in the home.</summary>
    public void LoadResource()
    {
        mHomeData = CHomeData.GetData(VisitUtility.GetHomeId());
        // Remembered now, for GoHome to lead back to.
        mPrevScene = SceneStateManager.GetSceneLevelPrev();
        ResourceLoader.Load(PATH_PREFAB_MYHOME + "MyHomeMainCamera");
        ResourceLoader.Load(PATH_PREFAB_MYHOME + "MyHomeBgCamera");
        ResourceLoader.Load(UIButtonStepsController.Path);
        ResourceLoader.Load(UIButtonLoveController.Path);
        MyhomeGenerate.LoadEngineResource();
        // The rooms of all floors are loaded at once, so a later climb has to wait only for the
        // furniture. With the ids 4, -1 and 7 the second is skipped.
        foreach (int floor in (ReadOnlySpan<int>)[mHomeData.mResourceId1F, mHomeData.mResourceId2F, mHomeData.mResourceIdB1])
        {
            if (floor < 0) continue;
            var data = CHomeRoomResourceData.GetData(floor);
            ResourceLoader.Load(data.mResourcePath);
            ResourceLoader.Load(data.mCustomFloorResourcePath);
        }
        // Must exist before LoadLayout, which hands it the source of the furniture.
        mLayoutObjectPlacement = SceneObject.Create("LayoutObjectPlacement", Object).Add<LayoutObjectPlacement>();
        mTownCharacterManager.LoadResourceVisit();
        LoadLayout(mRoom);
        mCommonTalkEventManager.LoadResource();
        InteriorSceneManager.LoadSounds();
    }

    /// <summary>Builds the home.</summary>
    public void Initialize()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(VISIT_STATE.NORMAL, ProcessNormal);
        // Does nothing, so the home takes no input until Resumption; Execute still updates the
        // characters and the talk.
        mStateManager.RegistState(VISIT_STATE.WAITING_UI, static () => { });
        mStateManager.RegistState(VISIT_STATE.TALK_NPC, ProcessTalkNPC);
        mStateManager.RegistState(VISIT_STATE.DURING_FADEIN, ProcessFadeIn);
        mStateManager.RegistState(VISIT_STATE.DURING_FADEOUT, ProcessFadeOut);
        mStateManager.RegistState(VISIT_STATE.WAITING_LOAD, ProcessWaitingLoad);
        mStateManager.SetInitState(VISIT_STATE.NORMAL);

        mCameraController = InteriorSceneManager.MakeCameras(Object);
        mLayoutObjectPlacement.Initialize();
        mLayoutObjectPlacement.SetCameraController(mCameraController);
        // The room comes before its furniture, here as well as after a climb.
        SetupRoom(mRoom);
        Furnish();
        mEventCameraController = InteriorSceneManager.MakeEventCamera(mCameraController.Object);
        SetupButtons();
        mCommonTalkEventManager.Initialize(null, null, null, false);
        SoundManager.PlayBGM(CMapCategoryData.GetData((int)CMapCategoryData.MAP_CATEGORY.MAP_MYROOM).mSoundBgmResourceId, 0);
    }

    public void Execute()
    {
        mStateManager.Update();
        mTownCharacterManager.Update();
        mCommonTalkEventManager.Update();
    }

    /// <summary>
    /// From F2 this would lead to F2 again; ShowSteps hides the button there. StepDownRoom relies
    /// on the same for B1.
    /// </summary>
    public void StepUpRoom() => ClimbTo(mRoom == ROOM.B1 ? ROOM.F1 : ROOM.F2);

    public void StepDownRoom() => ClimbTo(mRoom == ROOM.F2 ? ROOM.F1 : ROOM.B1);

    /// <summary>Locks the home for a window.</summary>
    public void SetWaitingUI()
    {
        // Camera, status bar and state are locked together here, and Resumption must release all
        // three.
        mCameraController.SetCameraMoveMode(false);
        mUIStatusBarController.SetButtonConfigurationInteractable(false);
        mStateManager.SetNextState(VISIT_STATE.WAITING_UI);
    }

    /// <summary>Gives the home back to the player.</summary>
    public void Resumption()
    {
        mCameraController.SetCameraMoveMode(true);
        mUIStatusBarController.SetButtonConfigurationInteractable(true);
        mStateManager.SetNextState(VISIT_STATE.NORMAL);
    }

    /// <summary>Shows or hides what always lies over the home.</summary>
    public void SetEnableAlwaysUI(bool value)
    {
        // Needs the controllers that SetupButtons creates, so it can be called only after
        // Initialize.
        UIManager.GetButtonReturn().IsActive = value;
        mUIButtonStepsController.Object.IsActive = value;
        mButtonControllerLove.Object.IsActive = value;
        mUIStatusBarController.SetButtonConfigurationInteractable(value);
    }

    /// <summary>Ends the visit, unless somebody is speaking.</summary>
    public void GoHome()
    {
        // Leaving in the middle of a talk is ignored, not postponed: the player has to press
        // again.
        if (UIManager.GetMaskPanel().Find("MessageTalk") is { IsActive: true }) return;
        mPlayerDataManager.SetDestTownId(0);
        SceneStateManager.ChangeScene(mPrevScene);
    }

    private int ResourceOf(ROOM room) => room switch
    {
        ROOM.F1 => mHomeData.mResourceId1F,
        ROOM.F2 => mHomeData.mResourceId2F,
        _ => mHomeData.mResourceIdB1,
    };

    /// <summary>
    /// Only starts the loading. The pieces appear when Furnish runs, after the loader has finished.
    /// </summary>
    private void LoadLayout(ROOM room) => mLayoutObjectPlacement.SetFuncAndLoadLayoutResource(room switch
    {
        ROOM.F1 => VisitUtility.GetVisitData1F,
        ROOM.F2 => VisitUtility.GetVisitData2F,
        _ => VisitUtility.GetVisitDataB1,
    }, null);

    /// <summary>Builds the room of a floor, without its furniture.</summary>
    private void SetupRoom(ROOM room)
    {
        // On the first call there is no room yet; later the old one goes before the next is built.
        mGround?.Destroy();
        var data = CHomeRoomResourceData.GetData(ResourceOf(room));
        mGround = RoomBuilder.Build(Object, mLayoutObjectPlacement, data.mResourcePath, data.mCustomFloorResourcePath,
            data.mFloorMaterialName, data.mWallMaterialName, out var floor_root);
        mCameraController.Initialize(data.mRoomCameraRangeId);
        // The villager lives on F1 only. On other floors they are hidden, and on F1 they are set
        // up anew for the floor just built.
        if (room != ROOM.F1) mTownCharacterManager.SetActiveCharacterVisitFriendHome(false);
        else if (floor_root is not null)
            mTownCharacterManager.InitializeVillagerVisitFriendHome(floor_root, VisitUtility.GetVisitData1F, mHomeData.mResourceId1F);
    }

    /// <summary>Puts up the friend's furniture. It can't be touched.</summary>
    private void Furnish()
    {
        mLayoutObjectPlacement.InstantiateLayoutAll(false, null);
        // Switches off the box colliders of hidden pieces too. New pieces bring their own, so this
        // follows each InstantiateLayoutAll.
        foreach (var box in mLayoutObjectPlacement.Object.GetAllBelow<BoxCollider>(includeHidden: true)) box.Enabled = false;
    }

    private void SetupButtons()
    {
        mUIStatusBarController = UIStatusBarController.Show(SetWaitingUI, Resumption);
        mUIStatusBarController.SetButtonPhotoInteractable(false);
        InteriorSceneManager.SetupWayOut(GoHome, CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_VISIT_RETURN);
        mUIButtonStepsController = UIButtonStepsController.Show(StepUpRoom, StepDownRoom);
        ShowSteps();
        mButtonControllerLove = UIManager.Place<UIButtonLoveController>(UIButtonLoveController.Path, "UI_Button_Love");
        mButtonControllerLove.SetListenerOnClick(OnClickLove);
        // One heart for each friend: the button is locked if this friend is already in the list of
        // those who got one.
        mButtonControllerLove.SetInteractable(!mPlayerDataManager.GetListSendLoveUserId().Contains(Friend.pseudo_user_id));
    }

    private void ShowSteps()
    {
        // From B1 the way up is always open, as is the way down from F2; from F1 the floor must
        // exist. With the ids 4 for F1, -1 for F2 and 7 for B1, F1 shows only the way down.
        mUIButtonStepsController.SetButtonUpActive(mRoom == ROOM.B1 || (mRoom == ROOM.F1 && mHomeData.mResourceId2F >= 0));
        mUIButtonStepsController.SetButtonDownActive(mRoom == ROOM.F2 || (mRoom == ROOM.F1 && mHomeData.mResourceIdB1 >= 0));
    }

    private void ClimbTo(ROOM room)
    {
        // A tap counts only in NORMAL. The second test catches another tap before the registered
        // state has taken over, and the third a floor that the home lacks.
        if (mStateManager.GetStateEnum() != VISIT_STATE.NORMAL || mStateManager.IsRegistNextState() || ResourceOf(room) < 0) return;
        // Changes while the old floor is still in view, because ProcessFadeOut takes its target
        // from here.
        mRoom = room;
        mCameraController.SetCameraMoveMode(false);
        FadeSystem.FadeOutStart();
        mStateManager.SetNextState(VISIT_STATE.DURING_FADEOUT);
    }

    private void ProcessFadeOut()
    {
        // The rooms are swapped only once the screen is covered, so the player doesn't see the
        // home being rebuilt.
        if (!FadeSystem.IsFadeEnd()) return;
        ShowSteps();
        LoadLayout(mRoom);
        SetupRoom(mRoom);
        mStateManager.SetNextState(VISIT_STATE.WAITING_LOAD);
    }

    private void ProcessWaitingLoad()
    {
        // Waits for the layout that ProcessFadeOut requested; the screen stays covered until the
        // furniture stands.
        if (!ResourceLoader.IsEndAll()) return;
        Furnish();
        FadeSystem.FadeInStart();
        mStateManager.SetNextState(VISIT_STATE.DURING_FADEIN);
    }

    private void ProcessFadeIn()
    {
        // Ends the climb by freeing the camera that ClimbTo locked and returning to NORMAL, where
        // the stairs work again.
        if (FadeSystem.IsFadeEnd()) Resumption();
    }
}
