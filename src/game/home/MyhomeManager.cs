/*
 * Runs the player's home as a small state machine beside the layout engine that handles the
 * furniture. LoadResource() asks for the prefabs, floor F1 and the sounds, Initialize() builds the
 * home from them, and Execute() then steps the states, the engine and the picker. The engine's
 * IsCustom() decides between NORMAL and CUSTOM: ProcessNormal() and ProcessCustom() poll it and
 * hide or show the bars to match. The furniture picker reports back through OnPicked() or
 * OnPickerClosed().
 */
using static Quorel.DefineResource;
using static Quorel.DefineScene;
using static Quorel.MyhomeGenerate;

namespace Quorel;

/// <summary>
/// The player's home. It shows a floor, lets the player climb the stairs and change the room, and leads out again. While the
/// room is being changed, its layout engine has the say, and nothing but that engine's buttons is seen.
/// </summary>
public sealed class MyhomeManager : InteriorManager
{
    private const string MainCamera = PATH_PREFAB_MYHOME + "MyHomeMainCamera", FrontCamera = PATH_PREFAB_MYHOME + "MyHomeFrontCamera";
    private const string BackCamera = PATH_PREFAB_MYHOME + "MyHomeBgCamera";

    private readonly MyhomeGenerate mHomeGenerate = new();
    private readonly CustomWindowManager mCustomWindowManager = new();
    private UIButtonSetFurnitureController mUIButtonSetFurnitureController = null!;

    public void LoadResource()
    {
        ResourceLoader.Load(MainCamera);
        ResourceLoader.Load(FrontCamera);
        ResourceLoader.Load(BackCamera);
        ResourceLoader.Load(UIButtonSetFurnitureController.Path);
        ResourceLoader.Load(UIButtonStepsController.Path);
        mHomeGenerate.LoadResource(Object, ROOM.F1);
        mCustomWindowManager.LoadResource();
        PlaceSceneManager.LoadSounds(DefineScene.SCENE.MYHOME);
    }

    public void Initialize()
    {
        InitializeStates();
        // InitializeStates() is inherited, while the handler of CUSTOM lives in this class, so it
        // is registered separately.
        mStateManager.RegistState(INTERIOR_STATE.CUSTOM, ProcessCustom);

        int range = mHomeGenerate.Initialize();
        // The engine has to be fetched before SetupCameras(), which hands it the camera, and
        // before the first Execute(), which steps it.
        mLayoutObjectPlacement = mHomeGenerate.GetLayoutObjectPlacement();
        mLayoutObjectPlacement.SetOpenCustomWindowFunc(OpenCustomWindow);
        mLayoutObjectPlacement.SetSetupLayoutFunc(SetupLayout);
        SetupCameras(range);
        SetupBars(ChangeTownInUI);
        SetupButtons();
        mCustomWindowManager.Initialize(OnPickerClosed, OnPicked);
        PlayMusic();

        const CTutorialData.TUTORIAL_TYPE welcome = CTutorialData.TUTORIAL_TYPE.TUTORIAL_MYHOME_CUSTOM_01;
        // What follows runs only while the welcome tutorial is still to be completed, so setup
        // that every visit needs must stand above this line.
        if (mPlayerDataManager.IsTutorialComplete(welcome)) return;
        new TutorialManager().Open(welcome, () =>
        {
            mPlayerDataManager.SetTutorialCompleteFlag(welcome, true);
            Resumption();
        }, false);
        SetWaitingUI();
    }

    public void Execute()
    {
        // The states run before the engine. If the engine enters its changing mode in its own
        // Execute(), ProcessNormal() notices it at the next call, not in this one.
        mStateManager.Update();
        mLayoutObjectPlacement.Execute();
        mCustomWindowManager.Update();
    }

    /// <summary>Builds the shown floor anew from what is stored of it.</summary>
    public void SetupLayout()
    {
        // The standing pieces go first, so that the stored layout isn't built on top of them.
        mLayoutObjectPlacement.RemoveObjects();
        mHomeGenerate.LoadLayout(mHomeGenerate.GetRoom());
        mLayoutObjectPlacement.SetFloor();
    }

    /// <summary>Lets the player choose from the store while the room is being changed.</summary>
    public void OpenCustomWindow()
    {
        mCustomWindowManager.SetCustomShopping();
        UIManager.GetStatusBar().IsActive = true;
        SetWaitingUI();
    }

    public override void SetEnableAlwaysUI(bool value)
    {
        base.SetEnableAlwaysUI(value);
        UIManager.GetStatusBar().IsActive = value;
        mUIButtonSetFurnitureController.Object.IsActive = value;
    }

    public void OnClickOutside()
    {
        // Both tests are needed: the engine can be changing the room already while the state is
        // still NORMAL, until ProcessNormal() has run.
        if (mStateManager.GetStateEnum() != INTERIOR_STATE.NORMAL || mLayoutObjectPlacement.IsCustom()) return;
        if (IsSpeaking) return;
        VisitUtility.NetworkRequestSendLayout(null);
        mPlayerDataManager.SetDestTownId((int)CTownData.TOWN_AREA.HOME);
        SceneStateManager.ChangeScene(SCENE.MYTOWN);
    }

    /// <summary>Goes where the town map was tapped.</summary>
    public void ChangeTownInUI(
        SCENE next_scene, int next_town_id, int villager_anchor_id, DefineSanctuary.SANCTUARY_DISTRICT next_sanctuary)
    {
        // A tap on the home itself leads nowhere new, so the map is closed and the home unlocked
        // without a change of scene.
        if (next_scene != SCENE.MYHOME)
        {
            TownMapManager.GoTo(next_scene, next_town_id, villager_anchor_id, next_sanctuary);
            return;
        }
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.TOWN_MAP);
        Resumption();
    }

    /// <summary>
    /// A negative resource number means that the home has no such floor.
    /// </summary>
    protected override bool HasFloor(ROOM room) => mHomeGenerate.ResourceOf(room) >= 0;

    /// <summary>The layout engine puts up the furniture by itself, when that is there.</summary>
    protected override void LoadFloor()
    {
        // SetupRoom() returns the range for the camera, which is set anew because it belongs to
        // the floor.
        mHomeGenerate.LoadLayout(Room);
        mCameraController.Initialize(mHomeGenerate.SetupRoom(Room));
    }

    /// <summary>A long press on a piece of furniture begins to change the room, too.</summary>
    protected override void ProcessNormal()
    {
        if (!mLayoutObjectPlacement.IsCustom()) return;
        SetEnableAlwaysUI(false);
        mStateManager.SetNextState(INTERIOR_STATE.CUSTOM);
    }

    private void SetupCameras(int range)
    {
        var main = CameraAspectRatioController.Make(MainCamera, "Main Camera", Object);
        mCameraController = main.Add<MyhomeCameraController>();
        mCameraController.Initialize(range);
        EffectManager.SetCamera(main);
        // Both extra cameras are given the main one to track, so that one is made first.
        CameraAspectRatioController.Make(FrontCamera, "Front Camera", Object).Add<TrackingCamera>().Initialize(main);
        CameraAspectRatioController.Make(BackCamera, "Bg Camera", Object).Add<TrackingCamera>().Initialize(main);
        mLayoutObjectPlacement.SetCameraController(mCameraController);
    }

    private void SetupButtons()
    {
        InteriorSceneManager.SetupWayOut(OnClickOutside);
        mUIButtonSetFurnitureController =
            UIManager.Place<UIButtonSetFurnitureController>(UIButtonSetFurnitureController.Path, "UI_Button_Set_Furniture");
        mUIButtonSetFurnitureController.SetFuncButton(OnClickSetFurniture);
        mUIButtonSetFurnitureController.SetAnimationOpen(true);
        SetupSteps();
    }

    private void OnClickSetFurniture()
    {
        if (mStateManager.GetStateEnum() != INTERIOR_STATE.NORMAL) return;
        SetEnableAlwaysUI(false);
        // ProcessCustom() returns to NORMAL as soon as IsCustom() is false, so the engine is
        // switched before the state is.
        mLayoutObjectPlacement.SetNonSelectingState();
        mStateManager.SetNextState(INTERIOR_STATE.CUSTOM);
    }

    private void OnPickerClosed()
    {
        // This goes by way of NORMAL: if the engine is still changing the room, ProcessNormal()
        // hides the bars again and moves on to CUSTOM.
        Resumption();
        UIManager.GetStatusBar().IsActive = false;
        mLayoutObjectPlacement.SetNonSelectingState();
    }

    private void OnPicked(int layout_obj_id, int color_num)
    {
        // Unlike OnPickerClosed(), this goes straight back to CUSTOM without Resumption(), so the
        // camera has to be released here by hand.
        mLayoutObjectPlacement.PlaceLayoutObject(layout_obj_id, color_num);
        UIManager.GetStatusBar().IsActive = false;
        mCameraController.SetCameraMoveMode(true);
        mStateManager.SetNextState(INTERIOR_STATE.CUSTOM);
    }

    private void ProcessCustom()
    {
        // The engine ends the changing of the room; this polls for that and brings the bars back.
        if (mLayoutObjectPlacement.IsCustom()) return;
        SetEnableAlwaysUI(true);
        SetStatusButtonsInteractable(true);
        mStateManager.SetNextState(INTERIOR_STATE.NORMAL);
    }
}
