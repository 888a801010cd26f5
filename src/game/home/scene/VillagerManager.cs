/*
 * Runs a villager's house, where the player can look round, climb the stairs and talk.
 * LoadResource() has to finish its loading before Initialize() builds the rooms, and Execute()
 * then steps the states, the characters and the talk. A touch in NORMAL goes through TouchNPC() to
 * TALK_NPC, and ProcessTalkNPC() gives the house back once the talk is over. The state machine,
 * the camera and mRoom are shared with the part of the class that handles bars and stairs.
 */
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// A villager's house: its rooms with what the player has given to those who live there, and the villagers themselves, with whom
/// he can talk. Nothing in it can be moved.
/// </summary>
public sealed partial class VillagerManager : Component
{
    private readonly StateManager<VILLAGER_STATE> mStateManager = new();
    private readonly TownCharacterManager mTownCharacterManager = new();
    private readonly CommonTalkEventManager mCommonTalkEventManager = new();
    private readonly VillagerTouch mTouch = new();
    private PlayerDataManager mPlayerDataManager = null!;
    private LayoutObjectPlacement mLayoutObjectPlacement = null!;
    private MyhomeCameraController mCameraController = null!;
    private EventCameraController mEventCameraController = null!;
    private ROOM mRoom;
    private SceneObject? mGround;

    public enum ROOM { F1, F2, B1 }

    /// <summary>
    /// TALK_NPC is entered by a touch and left when the talk ends. The last three serve the stairs,
    /// in the order DURING_FADEOUT, WAITING_LOAD, DURING_FADEIN.
    /// </summary>
    public enum VILLAGER_STATE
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

    /// <summary>Asks for everything in the house.</summary>
    public void LoadResource()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        // A visit begins on F1. This is set before LoadLayout(), which is given the floor to load.
        mRoom = ROOM.F1;
        ResourceLoader.Load(PATH_PREFAB_MYHOME + "MyHomeMainCamera");
        ResourceLoader.Load(PATH_PREFAB_MYHOME + "MyHomeBgCamera");
        ResourceLoader.Load(UIButtonStepsController.Path);
        MyhomeGenerate.LoadEngineResource();
        mLayoutObjectPlacement = SceneObject.Create("LayoutObjectPlacement", Object).Add<LayoutObjectPlacement>();
        LoadRoomAll();
        LoadLayout(mRoom);
        mCommonTalkEventManager.LoadResource();
        InteriorSceneManager.LoadSounds();
    }

    /// <summary>Builds the house.</summary>
    public void Initialize()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(VILLAGER_STATE.NORMAL, ProcessNormal);
        mStateManager.RegistState(VILLAGER_STATE.WAITING_UI, static () => { });
        mStateManager.RegistState(VILLAGER_STATE.TALK_NPC, ProcessTalkNPC);
        mStateManager.RegistState(VILLAGER_STATE.DURING_FADEIN, ProcessFadeIn);
        mStateManager.RegistState(VILLAGER_STATE.DURING_FADEOUT, ProcessFadeOut);
        mStateManager.RegistState(VILLAGER_STATE.WAITING_LOAD, ProcessWaitingLoad);
        mStateManager.SetInitState(VILLAGER_STATE.NORMAL);

        mCameraController = InteriorSceneManager.MakeCameras(Object);
        mLayoutObjectPlacement.Initialize();
        // The engine gets its camera before the first room is set up and furnished.
        mLayoutObjectPlacement.SetCameraController(mCameraController);
        SetupRoom(mRoom);
        Furnish();

        // The event camera is made from the main camera's object, so MakeCameras() must have run.
        mEventCameraController = InteriorSceneManager.MakeEventCamera(mCameraController.Object);
        SetupBars();
        mCommonTalkEventManager.Initialize(null, null, CheckGetSymbolLayoutObject, false);
        SoundManager.PlayBGM(CMapCategoryData.GetData((int)CMapCategoryData.MAP_CATEGORY.MAP_MYROOM).mSoundBgmResourceId, 0);
    }

    public void Execute()
    {
        mStateManager.Update();
        mTownCharacterManager.Update();
        mCommonTalkEventManager.Update();
    }

    /// <summary>Whether the player owns a town symbol and hasn't been told yet what it is for.</summary>
    public bool CheckGetSymbolLayoutObject()
    {
        // Asked first, since it spares the search through the whole table once the tutorial is
        // done.
        if (mPlayerDataManager.IsTutorialComplete(CTutorialData.TUTORIAL_TYPE.TUTORIAL_SYMBOL_01)) return false;
        foreach (var piece in CLayoutObjectData.mLayoutObjectDataStructDic.Values)
        {
            // The stock is asked for under 0 and under 1, and one piece in either is enough: 0 and
            // 1 gives true, 0 and 0 goes on to the next piece.
            if (piece.mObjectCategory == (int)CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK
                && (mPlayerDataManager.GetLayoutObjectNum(piece.mLAYOUT_OBJ_ID, 0) > 0
                    || mPlayerDataManager.GetLayoutObjectNum(piece.mLAYOUT_OBJ_ID, 1) > 0)) return true;
        }
        return false;
    }

    private void ProcessNormal()
    {
        // Without a touch Take() gives null and nothing happens.
        if (mTouch.Take() is { } touched) TouchNPC(touched);
    }

    private void TouchNPC(Collider collider)
    {
        // Touches on things that aren't villagers end here.
        if (collider.Get<TownCharacterController>() is not { } villager) return;
        villager.ReleaseEmotion();
        mEventCameraController.SetInitializePosition();
        // If an event takes over, the ordinary talk isn't begun: the state stays as it is and the
        // controls stay visible.
        if (EventOccurrenceManager.CheckTalkEvent(villager.mCharacterId)) return;
        mTownCharacterManager.StopCharacterEmotion();
        SetEnableAlwaysUI(false);
        mCommonTalkEventManager.SetSelectCollider(collider);
        // Needs both a level of at least 0 and a waiting level-up. Level 2 with one entry gives
        // LOVELITY_LEVELUP; level 2 with an empty list, or no data at all, gives COMMON_TALK.
        bool isNearer = mPlayerDataManager.GetLoveParam(villager.mCharacterId) is { mLevel: >= 0, mListLevelUp.Count: > 0 };
        mCommonTalkEventManager.SetStateLoading(
            isNearer ? CommonTalkEventManager.EVENT_TYPE.LOVELITY_LEVELUP : CommonTalkEventManager.EVENT_TYPE.COMMON_TALK);
        // The talk has been started above, because ProcessTalkNPC() takes a talk that isn't
        // updating as finished.
        mStateManager.SetNextState(VILLAGER_STATE.TALK_NPC);
    }

    private void ProcessTalkNPC()
    {
        // Once the talk is over, this undoes what TouchNPC() did: the controls return and the
        // villagers' emotions start again.
        if (mCommonTalkEventManager.IsUpdate()) return;
        Resumption();
        SetEnableAlwaysUI(true);
        mTownCharacterManager.ReStartCharacterEmotion();
    }
}
