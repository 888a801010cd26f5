using static Quorel.DefineResource;

namespace Quorel;

/// <summary>The inside of somebody else's house: nothing in it can be moved, and those who are there can be talked to.</summary>
public abstract class HostedInteriorManager : InteriorManager
{
    protected readonly TownCharacterManager mTownCharacterManager = new();
    protected readonly CommonTalkEventManager mCommonTalkEventManager = new();
    protected EventCameraController mEventCameraController = null!;
    protected SceneObject? mGround;
    private readonly VillagerTouch mTouch = new();

    public CommonTalkEventManager GetCommonTalkEventManager() => mCommonTalkEventManager;

    public TownCharacterManager GetTownCharacterManager() => mTownCharacterManager;

    /// <summary>Asks for everything in the house.</summary>
    public void LoadResource()
    {
        ResourceLoader.Load(PATH_PREFAB_MYHOME + "MyHomeMainCamera");
        ResourceLoader.Load(PATH_PREFAB_MYHOME + "MyHomeBgCamera");
        ResourceLoader.Load(UIButtonStepsController.Path);
        MyhomeGenerate.LoadEngineResource();
        mLayoutObjectPlacement = SceneObject.Create("LayoutObjectPlacement", Object).Add<LayoutObjectPlacement>();
        LoadRoomAll();
        LoadLayout();
        mCommonTalkEventManager.LoadResource();
        PlaceSceneManager.LoadSounds(DefineScene.SCENE.MYHOME);
    }

    /// <summary>Builds the house.</summary>
    public void Initialize()
    {
        InitializeStates();
        mStateManager.RegistState(INTERIOR_STATE.TALK_NPC, ProcessTalkNPC);
        mCameraController = InteriorSceneManager.MakeCameras(Object);
        mLayoutObjectPlacement.Initialize();
        mLayoutObjectPlacement.SetCameraController(mCameraController);
        ShowFloor();
        mEventCameraController = InteriorSceneManager.MakeEventCamera(mCameraController.Object);
        SetupButtons();
        mCommonTalkEventManager.Initialize(null, null, CheckGetSymbolLayoutObject, false);
        PlayMusic();
    }

    public void Execute()
    {
        mStateManager.Update();
        mTownCharacterManager.Update();
        mCommonTalkEventManager.Update();
    }

    public override void SetEnableAlwaysUI(bool value)
    {
        base.SetEnableAlwaysUI(value);
        SetStatusButtonsInteractable(value);
    }

    /// <summary>Whether a talk has to end with the lesson on town symbols.</summary>
    public virtual bool CheckGetSymbolLayoutObject() => false;

    /// <summary>Asks for the rooms of all floors and for those who are in them.</summary>
    protected abstract void LoadRoomAll();

    /// <summary>Asks for the furniture of the floor that is to be shown.</summary>
    protected abstract void LoadLayout();

    /// <summary>Builds the room of that floor, without its furniture, and lets its villagers in.</summary>
    protected abstract void SetupRoom();

    protected abstract void Furnish();

    protected abstract void SetupButtons();

    /// <summary>What a tap on a villager leads to; none where a play takes over.</summary>
    protected abstract CommonTalkEventManager.EVENT_TYPE? PrepareTalk(TownCharacterController villager);

    protected virtual void AfterTalk() => EndTalk();

    protected void EndTalk()
    {
        Resumption();
        SetEnableAlwaysUI(true);
    }

    protected override void LoadFloor() => LoadLayout();

    protected override void ShowFloor()
    {
        SetupRoom();
        Furnish();
        foreach (var box in mLayoutObjectPlacement.Object.GetAllBelow<BoxCollider>(includeHidden: true)) box.Enabled = false;
    }

    protected override void ProcessNormal()
    {
        if (mTouch.Take() is { } touched) TouchNPC(touched);
    }

    private void TouchNPC(Collider collider)
    {
        if (collider.Get<TownCharacterController>() is not { } villager) return;
        villager.ReleaseEmotion();
        if (PrepareTalk(villager) is not { } talk) return;
        mTownCharacterManager.StopCharacterEmotion();
        SetEnableAlwaysUI(false);
        mCommonTalkEventManager.SetSelectCollider(collider);
        mCommonTalkEventManager.SetStateLoading(talk);
        mStateManager.SetNextState(INTERIOR_STATE.TALK_NPC);
    }

    private void ProcessTalkNPC()
    {
        if (!mCommonTalkEventManager.IsUpdate()) AfterTalk();
    }
}
