/*
 * Runs the town from loading to play. LoadResource must come first, since it fetches the player's
 * record and lets TownGenerate make the building manager and the layout object that Initialize
 * then picks up. Initialize registers one handler per state, builds the ground and joins the
 * managers by callbacks, so that shops, buildings and buttons reach each other through this class.
 * Execute then runs the handler of the current state, followed by the managers' own updates.
 * Windows move the state to WAITING_UI and back, and isInfoDue remembers whether the arrival
 * handling is still to come after the first window.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CTownBuildingCategoryData;
using static Quorel.DefineResource;
using static Quorel.DefineScene;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Root of the running town. It owns every manager that works there and tells them how to reach each other. Whoever opens a
/// window in the town locks it by <see cref="SetWaittingUI"/> and gives it back by <see cref="Resumption"/>; in between the
/// player's taps don't reach the town.
/// </summary>
public sealed partial class MyTownManager : Component
{
    private const string MainCamera = PATH_PREFAB_MYTOWN + "MyTownMainCamera";
    private const string FrontCamera = PATH_PREFAB_MYHOME + "MyHomeFrontCamera";
    private const string SymbolButton = PATH_PREFAB_UI_MYTOWN + "UI_Button_Set_Symbol";
    private const string SpiritTalkButton = PATH_PREFAB_UI_SPIRIT + "UI_Button_SpiritTalk";

    /// <summary>
    /// Decides what a frame does in the town. The handlers are registered in Initialize, and IfFree
    /// reads the state to decide whether a tap counts.
    /// </summary>
    private readonly StateManager<MYTOWN_STATE> mStateManager = new();
    private readonly TownGenerate mTownGenerate = new();
    private readonly TownCharacterManager mCharacterManager = new();
    private readonly TownLoginBonusManager mTownLoginBonusManager = new();
    private readonly CarpenterWindowManager mCarpenterWindowManager = new();
    private readonly ItemShopWindowManager mItemShopWindowManager = new();
    private readonly FurnitureShopWindowManager mFurnitureShopWindowManager = new();
    private readonly FurnitureColorChangeWindowManager mFurnitureColorChangeWindowManager = new();
    private readonly LotteryShopWindowManager mLotteryShopWindowManager = new();
    private readonly SimbolWindowManager mSimbolWindowManager = new();
    private readonly CommonTalkEventManager mCommonTalkEventManager = new();
    private readonly TownBuildingEventManager mBuildingEventManager = new();
    /// <summary>
    /// Null until LoadResource; Initialize and the button callbacks rely on it without a check.
    /// </summary>
    private PlayerDataManager mPlayerDataManager = null!;
    /// <summary>
    /// Null until Initialize, which OnPause uses as the sign that the town isn't built yet.
    /// </summary>
    private TownBuildingManager mBuildingManager = null!;
    private LayoutObjectPlacement mLayoutObjectPlacement = null!;
    private SceneObject mGroundTransform = null!;
    private SceneObject mMainCamera = null!;
    private MyTownCameraController mCameraController = null!;
    private EventCameraController mEventCameracontroller = null!;
    private UIMenuBarController mUIMenuBarController = null!;
    private UIStatusBarController mUIStatusBarController = null!;
    private UIButtonController mUIButtonControllerWorld = null!;
    private UIButtonSetSymbolController mUIButtonSetSymbolController = null!;
    private UIButtonSpiritTalkController mUIButtonSpiritTalkController = null!;

    /// <summary>
    /// Each value has its handler registered in Initialize; a new one needs a RegistState call
    /// there as well.
    /// </summary>
    public enum MYTOWN_STATE
    {
        /// <summary>The player has just arrived.</summary>
        INFO = 0,

        /// <summary>
        /// The player is free; IfFree lets a tap through in this state alone.
        /// </summary>
        NORMAL = 1,

        /// <summary>A window has the player.</summary>
        WAITING_UI = 2,

        TALKING = 3,
        DURING_FADEIN = 4,
        DURING_FADEOUT = 5,
    }

    /// <summary>
    /// Looked up by the town's map category at each use, so the start of the scene and the return
    /// from a window play the same music.
    /// </summary>
    private static int TownMusic => CMapCategoryData.GetData((int)CMapCategoryData.MAP_CATEGORY.MAP_TOWN).mSoundBgmResourceId;

    public CommonTalkEventManager GetCommonTalkEventManager() => mCommonTalkEventManager;

    public TownCharacterManager GetTownCharacterManager() => mCharacterManager;

    /// <summary>Asks for everything that the town needs.</summary>
    public void LoadResource()
    {
        // Comes first because the tutorial check below already asks the record.
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        ResourceLoader.Load(MainCamera);
        ResourceLoader.Load(FrontCamera);
        ResourceLoader.Load(SymbolButton);
        ResourceLoader.Load(SpiritTalkButton);
        UIManager.Load(UI_CALL_DEFINITION.PRESENT_ITEM_SHOPPING);
        UIManager.Load(UI_CALL_DEFINITION.PRESENT_BOX);
        UIManager.Load(UI_CALL_DEFINITION.LOGIN_BONUS_CARD);
        TownLoginBonusManager.LoadResource();
        // The review window and its two character pictures are needed only while that tutorial is
        // open, so a player who has completed it doesn't load them.
        if (!mPlayerDataManager.IsTutorialComplete(CTutorialData.TUTORIAL_TYPE.REVIEW_01))
        {
            UIManager.Load(UI_CALL_DEFINITION.REVIEW);
            UIManager.LoadSpriteCharacterImage(CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.REVIEW_01).mCharacterId);
            UIManager.LoadSpriteCharacterImage(CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.REVIEW_02).mCharacterId);
        }
        // Besides asking for resources, this creates the layout object under this component's
        // object and the building manager; the getters used in Initialize would return null
        // without it.
        mTownGenerate.LoadResource(Object);
        // Hands over a function and not a number, so the progress is worked out whenever it is
        // called: TOWN_PROGRESS_03 once OGRE_DEAD is reached, TOWN_PROGRESS_01 before.
        mCharacterManager.LoadResource(() => (int)mTownGenerate.GetTownProgressEnum());
        mCarpenterWindowManager.LoadResource();
        mItemShopWindowManager.LoadResource();
        mFurnitureShopWindowManager.LoadResource();
        mFurnitureColorChangeWindowManager.LoadResource();
        mLotteryShopWindowManager.LoadResource();
        mSimbolWindowManager.LoadResource();
        PlaceSceneManager.LoadSounds(SCENE.MYTOWN);
        mCommonTalkEventManager.LoadResource();
    }

    /// <summary>Builds the town. It then waits for <see cref="Execute"/>.</summary>
    public void Initialize()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(MYTOWN_STATE.INFO, ProcessInfo);
        mStateManager.RegistState(MYTOWN_STATE.NORMAL, ProcessNormal);
        // Does nothing on purpose: while a window is open its own manager works, and Resumption
        // sets the state that follows.
        mStateManager.RegistState(MYTOWN_STATE.WAITING_UI, static () => { });
        mStateManager.RegistState(MYTOWN_STATE.TALKING, ProcessTalking);
        mStateManager.RegistState(MYTOWN_STATE.DURING_FADEIN, ProcessFadeIn);
        mStateManager.RegistState(MYTOWN_STATE.DURING_FADEOUT, ProcessFadeOut);
        mStateManager.SetInitState(MYTOWN_STATE.INFO);

        // Read before the next line sets the destination back to HOME. In the opposite order each
        // arrival would be at HOME; as it stands, a later visit starts there unless another
        // destination has been set meanwhile.
        mTownData = CTownData.GetData(mPlayerDataManager.GetDestTownId());
        mPlayerDataManager.SetDestTownId((int)CTownData.TOWN_AREA.HOME);
        // Until here, the play behind a victory began anew at every start.
        mPlayerDataManager.SetChallengingStageId(-1);

        // The callbacks are set before mTownGenerate.Initialize, because that call initializes the
        // building manager too and they have to be in place by then.
        mBuildingManager = mTownGenerate.GetTownBuildingManager();
        mBuildingManager.SetAppearBuildingFunc(mCharacterManager.ResumptionDwarf);
        mBuildingManager.SetNotifyCarpenterLevelFunc(mCharacterManager.ChangeDwarfInfomation);
        mBuildingManager.SetOpenPresentBoxFunc(TouchPost);
        mBuildingManager.SetOpenShortcutTimeFunc(OpenShortcutTime);
        mTownGenerate.Initialize(false);
        // The ground exists only after mTownGenerate.Initialize has placed it. Cameras and
        // characters get it from here, so their setup has to stay below.
        mGroundTransform = mTownGenerate.GetGroundTransform();
        mLayoutObjectPlacement = mTownGenerate.GetLayoutObjectPlacement();
        mTownLoginBonusManager.Initialize();
        mTownLoginBonusManager.SetFuncNoLoginBonus(OnNoLoginBonus);
        mTownLoginBonusManager.SetFuncClose(OnLoginBonusClosed);
        SetupDictionaryCameraAnchor();

        // Needs the ground and the layout object fetched above, and leaves mCameraController ready
        // for SetWaittingUI and Resumption.
        SetupCameras();
        mCharacterManager.Initialize(mGroundTransform, mTownGenerate.IsActivatedBuilding);
        SetupShops();
        SetupButtons();
        mCommonTalkEventManager.Initialize(
            mCarpenterWindowManager.SetCarpenterMapSettleInEvent, mBuildingManager.SetBuilding, CheckGetSymbolLayoutObject, true);
        mBuildingEventManager.Initialize();
        mBuildingEventManager.SetCharacterActiveDelegate(mCharacterManager.SetActiveAllCharacter);
        mBuildingEventManager.SetSetEnableAlwaysUIDelegate(SetEnableAlwaysUI);

        SetCameraPos(mTownData.mTOWN_AREA);
        SoundManager.PlayBGM(TownMusic, 0);
        CheckOpenUI(mTownData.mTOWN_AREA);
        // Arriving in a shop area leaves the INFO handling due. The first Resumption then goes to
        // INFO and clears the mark, and the following ones go to NORMAL.
        isInfoDue = TownAreas.IsShopArea(mTownData.mTOWN_AREA);
        // Made last, so SetEnableAlwaysUI, which uses the menu bar without a null check, can't be
        // called before this point.
        mUIMenuBarController = UIManager.Place<UIMenuBarController>(UIMenuBarController.Template, "UI_MenuBar");
        mUIMenuBarController.Initialize(
            SetWaittingUI, Resumption, ChangeTownInUI,
            () => mCameraController.SetCameraMoveMode(false), () => mCameraController.SetCameraMoveMode(true), false);
        // Hands over a callback that replaces the start state INFO, set above, by WAITING_UI, so a
        // quest that is played again isn't met by the arrival handling.
        mUIMenuBarController.CheckRePlayQuest(() => mStateManager.SetInitState(MYTOWN_STATE.WAITING_UI));
    }

    /// <summary>
    /// Advances the town by one step. The state's handler goes first; the managers after it are
    /// updated in all states, which the shop windows need because the WAITING_UI handler is empty.
    /// </summary>
    public void Execute()
    {
        mStateManager.Update();
        mLayoutObjectPlacement.Execute();
        mCarpenterWindowManager.Update();
        mItemShopWindowManager.Update();
        mFurnitureShopWindowManager.Update();
        mFurnitureColorChangeWindowManager.Update();
        mLotteryShopWindowManager.Update();
        mSimbolWindowManager.Update();
        mBuildingManager.Update();
        mCharacterManager.Update();
        // The camera may have moved, so the volume is worked out anew. It falls with the squared
        // distance from the park's camera anchor: 50 gives 1 - 50 / 200 = 0.75, and 200 or more
        // gives 0.
        mTownGenerate.UpdateSymbolSEVolume();
        mCommonTalkEventManager.Update();
        mBuildingEventManager.Update();
        CheckOgre();
    }

    /// <summary>Locks the town for a window.</summary>
    public void SetWaittingUI()
    {
        // The lock isn't counted: after two calls a single Resumption frees camera, buttons and
        // state again.
        mCameraController.SetCameraMoveMode(false);
        SetButtonsInteractable(false);
        mStateManager.SetNextState(MYTOWN_STATE.WAITING_UI);
    }

    /// <summary>Gives the town back to the player.</summary>
    public void Resumption()
    {
        mCameraController.SetCameraMoveMode(true);
        SetButtonsInteractable(true);
        // Has to follow SetButtonsInteractable(true), which has just enabled the world button
        // along with the others.
        if (Milestone.IsWorldShut()) mUIButtonControllerWorld.SetInteractable(false);
        mStateManager.SetNextState(isInfoDue ? MYTOWN_STATE.INFO : MYTOWN_STATE.NORMAL);
        // Cleared after the line above has read it, so INFO is entered once per arrival.
        isInfoDue = false;
        SoundManager.PlayBGM_CrossFade(TownMusic, SoundManager.CROSS_FADE_SEC);
    }

    /// <summary>
    /// The way back from the carpenter and the furniture shop, which SetupShops gives to both
    /// windows; it differs from Resumption by the sound of the door.
    /// </summary>
    public void ResumptionCarpenterAndFurniture()
    {
        Resumption();
        SoundManager.PlaySE(COMMON_SE_DOOR_CLOSE);
    }

    /// <summary>Shows or hides what always lies over the town.</summary>
    public void SetEnableAlwaysUI(bool value)
    {
        mUIMenuBarController.SetActive(value);
        UIManager.GetButtonWorld().IsActive = value;
        // An id of -1 means that no spirit talk waits; the button then stays hidden even when the
        // rest is shown.
        mUIButtonSpiritTalkController.Object.IsActive = value && mUIButtonSpiritTalkController.GetSpiritTalkId() != -1;
        // Read before the button's object is switched below, since showing it can change the
        // answer.
        bool wasOpen = mUIButtonSetSymbolController.IsOpenAnimationState();
        mBuildingManager.SetActiveBalloonPresent(value);
        mUIButtonSetSymbolController.Object.IsActive = value;
        // Shown again, the button would open by itself.
        if (!wasOpen) mUIButtonSetSymbolController.SetAnimationClose(true);
        mUIStatusBarController.SetButtonsInteractable(value);
    }

    /// <summary>Time has passed unseen, or a clock was set: all works go by what the server says now.</summary>
    protected override void OnPause(bool isPaused)
    {
        // Runs on the return and not on the way out. A pause during loading is passed over,
        // because there are no buildings yet whose ends ReadEnds could read.
        if (!isPaused && mBuildingManager is not null) mPlayerDataManager.NetworkRequestHello(mBuildingManager.ReadEnds);
    }

    /// <summary>Plays the short scene in which the carpenters begin a work; the camera comes back from it.</summary>
    private void StartBuildEvent(Action covered, Action end)
    {
        // The event camera takes its position and size before the scene starts. When the scene
        // ends, the camera's return is asked for first and the caller's end follows at once.
        mEventCameracontroller.SetInitializeGroungPos();
        mEventCameracontroller.InitializeSize();
        mBuildingEventManager.StartEvent(covered, () =>
        {
            mEventCameracontroller.ResetMyTownCamera(EventCameraController.CURVE.EASE_OUT);
            end();
        });
    }

    /// <summary>
    /// Switches the buttons that lie over the town together. It needs SetupButtons to have run, and
    /// on true it ignores whether the world is shut, so Resumption corrects that afterwards.
    /// </summary>
    private void SetButtonsInteractable(bool value)
    {
        mUIButtonControllerWorld.SetInteractable(value);
        mUIButtonSpiritTalkController.SetButtonInteractable(value);
        mUIButtonSetSymbolController.SetButtonInteractable(value);
        mUIStatusBarController.SetButtonsInteractable(value);
    }

    private void SetupCameras()
    {
        // One camera object carries both the event controller and the player's controller; the
        // front camera below follows it, so it has to be made first.
        mMainCamera = CameraAspectRatioController.Make(MainCamera, "Main Camera", Object);
        mEventCameracontroller = mMainCamera.Add<EventCameraController>();
        mEventCameracontroller.Initialize();
        mEventCameracontroller.InitializePosition();
        mEventCameracontroller.SetGroundTransform(mGroundTransform);
        mCameraController = mMainCamera.Add<MyTownCameraController>();
        mCameraController.Initialize(mGroundTransform);

        // Event scripts look for these by name.
        SceneObject.Create("EventUIManager", Object);
        SceneObject.Create("EventFadeController", Object).Add<EventFadeController>().Initialize();

        EffectManager.SetCamera(mMainCamera);
        CameraAspectRatioController.Make(FrontCamera, "Front Camera", Object).Add<TrackingCamera>().Initialize(mMainCamera);
        mLayoutObjectPlacement.SetCameraController(mCameraController);
    }

    private void SetupShops()
    {
        // Set before Initialize, so the window can already ask for a free site while it is being
        // set up.
        mCarpenterWindowManager.HasSite = mBuildingManager.HasSite;
        mCarpenterWindowManager.Initialize(
            anchor =>
            {
                // Development may change how the town looks, so the ground's two sides are cleared
                // and placed again once the building manager is done.
                mBuildingManager.DevelopBuilding(anchor);
                mTownGenerate.SetupGround();
            },
            mBuildingManager.ExtendBuilding, mBuildingManager.RelocateBuilding, mBuildingManager.Rebuilding, StartBuildEvent,
            () => ChangeTownInUI(SCENE.MYTOWN, (int)CTownData.TOWN_AREA.HOME, 0, DefineSanctuary.SANCTUARY_DISTRICT.NONE),
            () => Leave(ResumptionCarpenterAndFurniture, BUILDING_CATEGORY.CARPENTER));
        mItemShopWindowManager.Initialize(() => Leave(Resumption, BUILDING_CATEGORY.SHOP));
        mFurnitureShopWindowManager.Initialize(() => Leave(ResumptionCarpenterAndFurniture, BUILDING_CATEGORY.FURNITURE));
        mFurnitureColorChangeWindowManager.Initialize(() => Leave(Resumption, BUILDING_CATEGORY.PAINT));
        mLotteryShopWindowManager.Initialize(() => Leave(Resumption, BUILDING_CATEGORY.LOTTERY));
        // The first callback closes without a choice. The second unlocks the town, places the
        // chosen symbol and saves last, so that what the placing changes in the record is stored
        // too.
        mSimbolWindowManager.Initialize(Resumption, layout_obj_id =>
        {
            Resumption();
            mLayoutObjectPlacement.PlaceSymbol(layout_obj_id);
            mPlayerDataManager.SavePlayerData();
        });

        // Resumes first and looks for an event afterwards; the other way round, Resumption would
        // overwrite the state and camera mode that a starting event had set. The result isn't
        // used.
        static void Leave(Action resume, BUILDING_CATEGORY building)
        {
            resume();
            EventOccurrenceManager.CheckBuildingCloseEvent(building, SceneStateManager.GetSceneLevel());
        }
    }

    private void SetupButtons()
    {
        // Opening something from the status bar locks the town and removes the object in
        // mObjectWork, if there is one; closing it resumes.
        mUIStatusBarController = UIStatusBarController.Show(() =>
        {
            SetWaittingUI();
            mObjectWork?.Destroy();
        }, Resumption);

        mUIButtonSetSymbolController = UIManager.Place<UIButtonSetSymbolController>(SymbolButton, "UI_Button_Set_Symbol");
        mUIButtonSetSymbolController.SetFuncButton(() => IfFree(() =>
        {
            mSimbolWindowManager.SetSimbolShopping();
            SetWaittingUI();
        }));
        // The symbol button starts open only for a player who arrives in the park and owns a
        // symbol. Arriving at HOME, for example, closes it even with symbols in the bag.
        bool isInPark = mTownData.mTOWN_AREA == (int)CTownData.TOWN_AREA.PARK;
        if (isInPark && mPlayerDataManager.IsHaveSymbol()) mUIButtonSetSymbolController.SetAnimationOpen(true);
        else mUIButtonSetSymbolController.SetAnimationClose(true);

        mUIButtonControllerWorld = PlaceSceneManager.SetupButton(
            UIManager.GetButtonWorld(), UI_TEXT_WORLD, static () => SceneStateManager.ChangeScene(SCENE.WORLD));
        // Keeps the same rule as Resumption: the world button stays dead while the milestone shuts
        // the world.
        mUIButtonControllerWorld.SetInteractable(!Milestone.IsWorldShut());

        mUIButtonSpiritTalkController = UIManager.Place<UIButtonSpiritTalkController>(SpiritTalkButton, "UI_Button_SpiritTalk");
        mUIButtonSpiritTalkController.SetFuncButton(() => IfFree(() =>
        {
            // The id is stored before the scene changes, since this button goes with the town and
            // the next scene can then take the id from the record.
            mPlayerDataManager.SetSpiritTalkId(mUIButtonSpiritTalkController.GetSpiritTalkId());
            SceneStateManager.ChangeScene(SCENE.SPIRIT_TALK);
        }));
        CheckSpiritTalk();
    }

    /// <summary>
    /// Runs the action in NORMAL and drops it in any other state. Nothing is queued, so a tap
    /// during INFO or a fade is lost and has to be made again.
    /// </summary>
    private void IfFree(Action action)
    {
        if (mStateManager.GetStateEnum() == MYTOWN_STATE.NORMAL) action();
    }
}
