/*
 * Runs the player's home through a state machine with five states, beside a layout engine that
 * handles the furniture. LoadResource() must come first, then Initialize(), then Execute() again
 * and again. Windows lock the home with SetWaittingUI() and free it with Resumption(). The stairs
 * go from NORMAL through DURING_FADEOUT, where the floor is exchanged, and DURING_FADEIN back to
 * NORMAL. CUSTOM lasts as long as the engine's IsCustom() is true, apart from visits to the
 * furniture picker, which put the home into WAITING_UI.
 */
using static Quorel.DefineResource;
using static Quorel.DefineScene;
using static Quorel.MyhomeGenerate;

namespace Quorel;

/// <summary>
/// The player's home. It shows a floor, lets the player climb the stairs and change the room, and leads out again. While the
/// room is being changed, its layout engine has the say, and nothing but that engine's buttons is seen.
/// </summary>
public sealed class MyhomeManager : Component
{
    private const string MainCamera = PATH_PREFAB_MYHOME + "MyHomeMainCamera", FrontCamera = PATH_PREFAB_MYHOME + "MyHomeFrontCamera";
    private const string BackCamera = PATH_PREFAB_MYHOME + "MyHomeBgCamera";

    private readonly StateManager<MYHOME_STATE> mStateManager = new();
    private readonly MyhomeGenerate mHomeGenerate = new();
    private readonly CustomWindowManager mCustomWindowManager = new();
    private PlayerDataManager mPlayerDataManager = null!;
    private LayoutObjectPlacement mLayoutObjectPlacement = null!;
    private MyhomeCameraController mCameraController = null!;
    private UIMenuBarController mUIMenuBarController = null!;
    private UIStatusBarController mUIStatusBarController = null!;
    private UIButtonSetFurnitureController mUIButtonSetFurnitureController = null!;
    private UIButtonStepsController mUIButtonStepsController = null!;

    /// <summary>The floor to which the stairs lead, while the screen is being covered.</summary>
    private ROOM mNextRoom;

    /// <summary>
    /// Initialize() registers one handler for each of these, so a new state needs its own there.
    /// Clicks on the stairs, the way out and the furniture button count in NORMAL only.
    /// </summary>
    public enum MYHOME_STATE
    {
        NORMAL = 0,

        /// <summary>The player changes the room.</summary>
        CUSTOM = 1,

        /// <summary>A window has the player.</summary>
        WAITING_UI = 2,

        /// <summary>
        /// The new floor is being uncovered. ProcessFadeIn() ends this by unlocking the home.
        /// </summary>
        DURING_FADEIN = 3,
        /// <summary>
        /// The old floor is being covered. ProcessFadeOut() exchanges the floors once nothing can
        /// be seen.
        /// </summary>
        DURING_FADEOUT = 4,
    }

    public void LoadResource()
    {
        // Fetched here because Initialize() already asks it about the tutorial.
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        ResourceLoader.Load(MainCamera);
        ResourceLoader.Load(FrontCamera);
        ResourceLoader.Load(BackCamera);
        ResourceLoader.Load(UIButtonSetFurnitureController.Path);
        ResourceLoader.Load(UIButtonStepsController.Path);
        mHomeGenerate.LoadResource(Object, ROOM.F1);
        mCustomWindowManager.LoadResource();
        InteriorSceneManager.LoadSounds();
    }

    public void Initialize()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(MYHOME_STATE.NORMAL, ProcessNormal);
        mStateManager.RegistState(MYHOME_STATE.CUSTOM, ProcessCustom);
        // The empty handler keeps the home still until a callback calls Resumption() or picks
        // another state.
        mStateManager.RegistState(MYHOME_STATE.WAITING_UI, static () => { });
        mStateManager.RegistState(MYHOME_STATE.DURING_FADEIN, ProcessFadeIn);
        mStateManager.RegistState(MYHOME_STATE.DURING_FADEOUT, ProcessFadeOut);
        mStateManager.SetInitState(MYHOME_STATE.NORMAL);

        int range = mHomeGenerate.Initialize();
        // SetupCameras() passes the camera to the engine, so the engine must be known by then. The
        // bars and buttons follow, as their callbacks use the camera.
        mLayoutObjectPlacement = mHomeGenerate.GetLayoutObjectPlacement();
        mLayoutObjectPlacement.SetOpenCustomWindowFunc(OpenCustomWindow);
        mLayoutObjectPlacement.SetSetupLayoutFunc(SetupLayout);
        SetupCameras(range);
        SetupBars();
        SetupButtons();
        mCustomWindowManager.Initialize(OnPickerClosed, OnPicked);
        SoundManager.PlayBGM(CMapCategoryData.GetData((int)CMapCategoryData.MAP_CATEGORY.MAP_MYROOM).mSoundBgmResourceId, 0);

        const CTutorialData.TUTORIAL_TYPE welcome = CTutorialData.TUTORIAL_TYPE.TUTORIAL_MYHOME_CUSTOM_01;
        // Players who have finished the tutorial leave here. For the others the home stays locked
        // until the callback has stored the completion and called Resumption().
        if (mPlayerDataManager.IsTutorialComplete(welcome)) return;
        new TutorialManager().Open(welcome, () =>
        {
            mPlayerDataManager.SetTutorialCompleteFlag(welcome, true);
            Resumption();
        }, false);
        SetWaittingUI();
    }

    public void Execute()
    {
        // States first, engine second: a mode that the engine changes in its Execute() is seen by
        // ProcessNormal() or ProcessCustom() at the next call.
        mStateManager.Update();
        mLayoutObjectPlacement.Execute();
        mCustomWindowManager.Update();
    }

    /// <summary>
    /// On the top floor Above() gives null, and ClimbTo() then does nothing.
    /// </summary>
    public void StepUpRoom() => ClimbTo(Above(mHomeGenerate.GetRoom()));

    public void StepDownRoom() => ClimbTo(Below(mHomeGenerate.GetRoom()));

    /// <summary>Builds the shown floor anew from what is stored of it.</summary>
    public void SetupLayout()
    {
        // Clearing comes before loading, or the pieces already standing would remain beside the
        // stored ones.
        mLayoutObjectPlacement.RemoveObjects();
        mHomeGenerate.LoadLayout(mHomeGenerate.GetRoom());
        mLayoutObjectPlacement.SetFloor();
    }

    /// <summary>Locks the home for a window.</summary>
    public void SetWaittingUI()
    {
        // Camera, status buttons and state are changed together here and changed back together in
        // Resumption(). Whoever adds a lock to one must release it in the other.
        mCameraController.SetCameraMoveMode(false);
        SetStatusButtonsInteractable(false);
        mStateManager.SetNextState(MYHOME_STATE.WAITING_UI);
    }

    /// <summary>Gives the home back to the player.</summary>
    public void Resumption()
    {
        mCameraController.SetCameraMoveMode(true);
        SetStatusButtonsInteractable(true);
        mStateManager.SetNextState(MYHOME_STATE.NORMAL);
    }

    /// <summary>Lets the player choose from the store while the room is being changed.</summary>
    public void OpenCustomWindow()
    {
        mCustomWindowManager.SetCustomShopping();
        // Entering CUSTOM has hidden the status bar. It is shown while the picker is open, and
        // both OnPickerClosed() and OnPicked() hide it again.
        UIManager.GetStatusBar().IsActive = true;
        SetWaittingUI();
    }

    /// <summary>Shows or hides what always lies over the home.</summary>
    public void SetEnableAlwaysUI(bool value)
    {
        UIManager.GetStatusBar().IsActive = value;
        mUIMenuBarController.SetActive(value);
        UIManager.GetButtonReturn().IsActive = value;
        mUIButtonStepsController.Object.IsActive = value;
        mUIButtonSetFurnitureController.Object.IsActive = value;
    }

    public void OnClickOutside()
    {
        // The state alone isn't enough: after a long press the engine may be changing the room
        // while the state is still NORMAL.
        if (mStateManager.GetStateEnum() != MYHOME_STATE.NORMAL || mLayoutObjectPlacement.IsCustom()) return;
        // While a message is on display the player can't leave.
        if (UIManager.GetMaskPanel().Find("MessageTalk") is { IsActive: true }) return;
        VisitUtility.NetworkRequestSendLayout(null);
        mPlayerDataManager.SetDestTownId((int)CTownData.TOWN_AREA.HOME);
        SceneStateManager.ChangeScene(SCENE.MYTOWN);
    }

    /// <summary>Goes where the town map was tapped.</summary>
    public void ChangeTownInUI(
        SCENE next_scene, int next_town_id, int villager_anchor_id, DefineSanctuary.SANCTUARY_DISTRICT next_sanctuary)
    {
        // The home is where the player already is, so choosing it just closes the map and unlocks.
        if (next_scene != SCENE.MYHOME)
        {
            TownMapManager.GoTo(next_scene, next_town_id, villager_anchor_id, next_sanctuary);
            return;
        }
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.TOWN_MAP);
        Resumption();
    }

    /// <summary>
    /// The floors lie in the order B1, F1, F2. Null means that there is nothing above, as for F2.
    /// </summary>
    private static ROOM? Above(ROOM room) => room switch { ROOM.B1 => ROOM.F1, ROOM.F1 => ROOM.F2, _ => null };

    private static ROOM? Below(ROOM room) => room switch { ROOM.F2 => ROOM.F1, ROOM.F1 => ROOM.B1, _ => null };

    private void SetupCameras(int range)
    {
        var main = CameraAspectRatioController.Make(MainCamera, "Main Camera", Object);
        mCameraController = main.Add<MyhomeCameraController>();
        mCameraController.Initialize(range);
        EffectManager.SetCamera(main);
        // The front and background cameras track the main one, so they can't be made before it.
        CameraAspectRatioController.Make(FrontCamera, "Front Camera", Object).Add<TrackingCamera>().Initialize(main);
        CameraAspectRatioController.Make(BackCamera, "Bg Camera", Object).Add<TrackingCamera>().Initialize(main);
        mLayoutObjectPlacement.SetCameraController(mCameraController);
    }

    private void SetupBars()
    {
        mUIStatusBarController = UIStatusBarController.Show(SetWaittingUI, Resumption);
        mUIMenuBarController = UIManager.Place<UIMenuBarController>(UIMenuBarController.Template, "UI_MenuBar");
        // The last two callbacks hold and release the camera without touching the state, unlike
        // the first two, which lock and unlock the whole home.
        mUIMenuBarController.Initialize(SetWaittingUI, Resumption, ChangeTownInUI,
            () => mCameraController.SetCameraMoveMode(false), () => mCameraController.SetCameraMoveMode(true), true);
    }

    private void SetupButtons()
    {
        InteriorSceneManager.SetupWayOut(OnClickOutside);
        mUIButtonSetFurnitureController =
            UIManager.Place<UIButtonSetFurnitureController>(UIButtonSetFurnitureController.Path, "UI_Button_Set_Furniture");
        mUIButtonSetFurnitureController.SetFuncButton(OnClickSetFurniture);
        // Passing true plays the opening animation from its end, so the button stands in place at
        // once instead of sliding in.
        mUIButtonSetFurnitureController.SetAnimationOpen(true);
        mUIButtonStepsController = UIButtonStepsController.Show(StepUpRoom, StepDownRoom);
        ShowSteps();
    }

    /// <summary>Stairs are seen only where they lead somewhere.</summary>
    private void ShowSteps()
    {
        var room = mHomeGenerate.GetRoom();
        mUIButtonStepsController.SetButtonUpActive(Exists(Above(room)));
        mUIButtonStepsController.SetButtonDownActive(Exists(Below(room)));

        // A floor counts if the order of floors has it and its resource number isn't negative.
        // With F1 shown, 0 for F2 and -1 for B1, the button up is seen and the button down isn't.
        bool Exists(ROOM? floor) => floor is { } there && mHomeGenerate.ResourceOf(there) >= 0;
    }

    private void SetStatusButtonsInteractable(bool value) => mUIStatusBarController.SetButtonsInteractable(value);

    private void OnClickSetFurniture()
    {
        if (mStateManager.GetStateEnum() != MYHOME_STATE.NORMAL) return;
        SetEnableAlwaysUI(false);
        // The engine must be changing the room before CUSTOM is handled, because ProcessCustom()
        // leaves that state as soon as IsCustom() is false.
        mLayoutObjectPlacement.SetNonSelectingState();
        mStateManager.SetNextState(MYHOME_STATE.CUSTOM);
    }

    private void OnPickerClosed()
    {
        // Resumption() asks for NORMAL, but if the engine is still in its changing mode,
        // ProcessNormal() leads on to CUSTOM and hides the bars once more.
        Resumption();
        UIManager.GetStatusBar().IsActive = false;
        mLayoutObjectPlacement.SetNonSelectingState();
    }

    private void OnPicked(int layout_obj_id, int color_num)
    {
        mLayoutObjectPlacement.PlaceLayoutObject(layout_obj_id, color_num);
        UIManager.GetStatusBar().IsActive = false;
        // SetWaittingUI() has locked the camera and the status buttons. Only the camera is
        // released here; the buttons, hidden with their bar, wait for ProcessCustom().
        mCameraController.SetCameraMoveMode(true);
        mStateManager.SetNextState(MYHOME_STATE.CUSTOM);
    }

    private void ClimbTo(ROOM? room)
    {
        // Once the state has left NORMAL, further taps are ignored, so a climb under way can't be
        // given another goal.
        if (mStateManager.GetStateEnum() != MYHOME_STATE.NORMAL || room is not { } next) return;
        mNextRoom = next;
        mCameraController.SetCameraMoveMode(false);
        // ProcessFadeIn() enables the menu bar again; Resumption() alone wouldn't.
        mUIMenuBarController.SetEnable(false);
        FadeSystem.FadeOutStart();
        mStateManager.SetNextState(MYHOME_STATE.DURING_FADEOUT);
    }

    /// <summary>A long press on a piece of furniture begins to change the room, too.</summary>
    private void ProcessNormal()
    {
        if (!mLayoutObjectPlacement.IsCustom()) return;
        SetEnableAlwaysUI(false);
        mStateManager.SetNextState(MYHOME_STATE.CUSTOM);
    }

    private void ProcessCustom()
    {
        if (mLayoutObjectPlacement.IsCustom()) return;
        SetEnableAlwaysUI(true);
        // Needed after OnPicked(), which returns to CUSTOM with these buttons still locked.
        SetStatusButtonsInteractable(true);
        mStateManager.SetNextState(MYHOME_STATE.NORMAL);
    }

    private void ProcessFadeOut()
    {
        if (!FadeSystem.IsFadeEnd()) return;
        // The exchange waits for the end of the fade so that it isn't seen. ShowSteps() asks for
        // the current floor and therefore comes after it.
        mHomeGenerate.LoadLayout(mNextRoom);
        mCameraController.Initialize(mHomeGenerate.SetupRoom(mNextRoom));
        ShowSteps();
        FadeSystem.FadeInStart();
        mStateManager.SetNextState(MYHOME_STATE.DURING_FADEIN);
    }

    private void ProcessFadeIn()
    {
        if (!FadeSystem.IsFadeEnd()) return;
        mUIMenuBarController.SetEnable(true);
        Resumption();
    }
}
