/*
 * Runs a conversation as a state machine that Update steps. The caller names the villager with
 * SetSelectCollider and then calls SetStateLoading, which takes hold of the villager and loads the
 * script. ProcessLoading prepares the kind of talk, StartScript begins it and ProcessMessageRead
 * steps it to its end. EndEvent either shows a new friendship level, which leads to one more talk,
 * or releases the villager and returns to WAIT. Buttons in a script can branch off through
 * SetNextEvent. The selected villager, the running kind and the level-up flag are shared by all
 * these steps.
 */
using static Quorel.CQuestEnum;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// The conversation with a villager whom the player has touched, in the town, in a house or at a friend's. Each kind of talk is
/// a script; the buttons at its end can lead on to another kind. What comes of it is applied when it ends, and the villager goes
/// back to its life.
/// </summary>
public sealed partial class CommonTalkEventManager
{
    /// <summary>
    /// Talks at a friend's use this one script, whoever the villager is.
    /// </summary>
    private const string FRIEND_TALK_PATH = "EVENT/FriendTalk";

    private readonly StateManager<TALK_STATE> mStateManager = new();
    private readonly CommomTalkController mCommonTalkController = new();
    private readonly PresentItemWindowManager mPresentItemWindowManager = new();
    /// <summary>
    /// The kind asked for, and the kind under way. They differ while resources load, when the
    /// running one is NONE.
    /// </summary>
    private EVENT_TYPE mNextState = EVENT_TYPE.NONE, mRunningEventType = EVENT_TYPE.NONE;
    /// <summary>
    /// Has to be set before SetStateLoading, since Villager and the event controller are looked up
    /// through it.
    /// </summary>
    private Collider? mSelectedCollider;
    /// <summary>
    /// Taken from the collider when a talk is loaded; the table lookups below depend on it.
    /// </summary>
    private int mSelectedCharacterId = -1;
    private UILovelityLevelUpController? mUILovelityLevelUpController;
    private OpenSettleMapDelegate? mOpenSettleMapDelegate;
    private SetBuildingDelegate? mSetBuildingDelegate;
    private CheckSymbolTutorialDelegate? mCheckSymbolTutorialDelegate;
    private EventFadeController? mEventFadeController;
    /// <summary>
    /// True from SetStateLoading until the villager is released, or until the symbol tutorial has
    /// closed if one follows.
    /// </summary>
    private bool mIsUpdate;

    /// <summary>The script was stopped, and what follows waits until the talk's window has closed.</summary>
    private bool mIsEndWait;

    /// <summary>
    /// Runs once, from ProcessMessageRead.
    /// </summary>
    private Action? mNextEvent;

    /// <summary>Opens the map on which the player chooses a free house.</summary>
    /// <param name="build_func">Hears of the site.</param>
    /// <param name="close_func">Runs when the player chooses none.</param>
    public delegate void OpenSettleMapDelegate(CarpenterWindowManager.SettleDelegate build_func, Action close_func);

    /// <summary>Puts up the house of a villager who has settled.</summary>
    public delegate void SetBuildingDelegate(int anchor_id, int building_id, int character_species);

    /// <summary>Whether the town's symbol is to be explained after the talk.</summary>
    public delegate bool CheckSymbolTutorialDelegate();

    /// <summary>
    /// GetRunningEventType hands these out as numbers, so the values matter outside this enum.
    /// Kinds that ScriptOf doesn't know have no script, and their talk ends at once.
    /// </summary>
    public enum EVENT_TYPE
    {
        NONE = -1,
        COMMON_TALK = 0,
        LOVELITY_TALK = 1,
        LOVELITY_LEVELUP = 2,
        LOVELITY_PRESENT = 3,
        QUEST_TALK = 4,
        REQUEST_TALK = 5,
        REALESTATE_TALK = 6,
        FRIEND_TALK = 7,
    }

    /// <summary>
    /// Each value needs its step registered in Initialize.
    /// </summary>
    public enum TALK_STATE
    {
        WAIT = 0,
        LOADING = 1,

        /// <summary>The server is asked; its answer leads on.</summary>
        CONNECTING = 2,

        MESSAGEREAD = 3,
        OPEN_LOVE_UI = 4,
        OPEN_PRESENT_UI = 5,

        /// <summary>The player reads why a wish isn't fulfilled with what he has.</summary>
        OPEN_REFUSAL_UI = 6,
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// Looked up through the collider at every use, so it follows a change of the selection.
    /// </summary>
    private TownCharacterController Villager => mSelectedCollider!.Get<TownCharacterController>()!;

    private CCharacterData.SCharacterData VillagerData => CCharacterData.GetData(mSelectedCharacterId);

    /// <summary>
    /// Leads from the villager's id to its data, and from there to its scripts. Valid once
    /// SetSelectCharacterController has set the id.
    /// </summary>
    private CCharacterTalkData.SCharacterTalkData Scripts => CCharacterTalkData.GetData(VillagerData.mCharacterTalkId);

    public void LoadResource()
    {
        mPresentItemWindowManager.Load();
        UIManager.Load(UI_CALL_DEFINITION.FULLSCREEN_MESSAGE);
        UIManager.Load(UI_CALL_DEFINITION.FULLSCREEN_FILTER);
        UIManager.Load(UI_CALL_DEFINITION.NAME_INPUT);
    }

    /// <summary>Takes the ways into the scene, of which it may have none.</summary>
    public void Initialize(OpenSettleMapDelegate? open_settele_map_delegate, SetBuildingDelegate? set_building_delegate,
        CheckSymbolTutorialDelegate? set_check_symbol_tutorial, bool is_debug_active)
    {
        // A null keeps the delegate from an earlier call, so a caller can replace one without
        // repeating the others.
        mOpenSettleMapDelegate = open_settele_map_delegate ?? mOpenSettleMapDelegate;
        mSetBuildingDelegate = set_building_delegate ?? mSetBuildingDelegate;
        mCheckSymbolTutorialDelegate = set_check_symbol_tutorial ?? mCheckSymbolTutorialDelegate;
        mNextEvent = null;
        mRunningEventType = EVENT_TYPE.NONE;
        mPresentItemWindowManager.Initialize();
        mStateManager.Initialize();
        // WAIT and CONNECTING do nothing by themselves: the first is left by a new talk, the
        // second by the server's answer.
        mStateManager.RegistState(TALK_STATE.WAIT, static () => { });
        mStateManager.RegistState(TALK_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(TALK_STATE.CONNECTING, static () => { });
        mStateManager.RegistState(TALK_STATE.MESSAGEREAD, ProcessMessageRead);
        mStateManager.RegistState(TALK_STATE.OPEN_LOVE_UI, ProcessOpenLoveUI);
        mStateManager.RegistState(TALK_STATE.OPEN_PRESENT_UI, ProcessOpenPresentUI);
        mStateManager.RegistState(TALK_STATE.OPEN_REFUSAL_UI, ProcessOpenRefusalUI);
        mStateManager.SetInitState(TALK_STATE.WAIT);
    }

    /// <summary>Names the villager who was touched.</summary>
    public void SetSelectCollider(Collider collider) => mSelectedCollider = collider;

    /// <summary>Begins a conversation with that villager.</summary>
    public void SetStateLoading(EVENT_TYPE next_state)
    {
        // No kind is running until ProcessLoading has found everything loaded.
        mRunningEventType = EVENT_TYPE.NONE;
        mIsUpdate = true;
        // Comes before ScriptOf, which finds most scripts through the villager's id set here.
        SetSelectCharacterController();
        mNextState = next_state;
        // A kind without a script loads nothing, and StartScript later begins an empty one.
        if (ScriptOf(next_state) is { Length: > 0 } script) ResourceLoader.Load(script);
        mStateManager.SetNextState(TALK_STATE.LOADING);
    }

    /// <summary>
    /// The conversation is stepped before the present window, so a window that comes to rest in
    /// this step is noticed in the next one.
    /// </summary>
    public void Update()
    {
        mStateManager.Update();
        mPresentItemWindowManager.UpdateGame();
    }

    /// <summary>Whether a conversation is going on.</summary>
    public bool IsUpdate() => mIsUpdate;

    /// <summary>
    /// Gives -1 while nothing runs, which includes the time of loading.
    /// </summary>
    public int GetRunningEventType() => (int)mRunningEventType;

    /// <summary>Stops the script, and runs an action when the talk's window has closed.</summary>
    public void SetNextEvent(Action? next_event)
    {
        // Puts ProcessMessageRead into its second mode, in which it waits for the window. The
        // EndEvent called here belongs to the script player: it stops the script without releasing
        // the villager, who is still needed by the action.
        mIsEndWait = true;
        mCommonTalkController.EndEvent();
        mNextEvent = next_event;
    }

    public void SetStateWait()
    {
        mRunningEventType = EVENT_TYPE.NONE;
        mStateManager.SetNextState(TALK_STATE.WAIT);
    }

    /// <summary>Takes the villager out of its own life, for the script to lead it.</summary>
    private void SetSelectCharacterController()
    {
        // The villager's present place is handed to the event controller, so that the script leads
        // it on from where it stands.
        var place = mSelectedCollider!.Object.Position;
        if (mSelectedCollider.Get<EventCharacterController>() is { } actor)
        {
            actor.PauseAction(false);
            actor.SetIsUpdate(true);
            actor.SetPosition(place.X, place.Y, place.Z);
            actor.Enabled = true;
        }
        mSelectedCharacterId = Villager.mCharacterId;
        Villager.SetStateEventWait();
        // A fresh event parameter carries the villager's id as its trigger, with nothing left from
        // an earlier talk.
        var talk = new PlayerEventParameter();
        talk.Initialize();
        talk.mTriggerId = mSelectedCharacterId;
        Player.SetEventParam(talk);
    }

    /// <summary>
    /// Gives the path of a kind's script, or null. For a request it depends on the wish that
    /// CheckStartRequest has put into the player's request event, so that has to be in place first.
    /// </summary>
    private string? ScriptOf(EVENT_TYPE type) => type switch
    {
        EVENT_TYPE.COMMON_TALK => Scripts.mCommonTalkFile,
        EVENT_TYPE.LOVELITY_LEVELUP => Scripts.mLovelityRankFile,
        EVENT_TYPE.LOVELITY_PRESENT => Scripts.mLovelityGiftFile,
        EVENT_TYPE.REQUEST_TALK => CRequestData.GetData(Player.GetRequestEventParam().mRequestId).mEventFile,
        EVENT_TYPE.REALESTATE_TALK => Scripts.mIntroduceEventFile,
        EVENT_TYPE.FRIEND_TALK => FRIEND_TALK_PATH,
        _ => null,
    };

    /// <summary>
    /// Returns step after step until all loading has ended, then starts the kind that was asked
    /// for.
    /// </summary>
    private void ProcessLoading()
    {
        if (!ResourceLoader.IsEndAll()) return;
        // A scene may have no fade; mEventFadeController then keeps its value.
        if (Scene.Find("EventFadeController")?.Get<EventFadeController>() is { } fade)
        {
            mEventFadeController = fade;
            fade.Enabled = true;
            fade.StartEvent();
        }
        mRunningEventType = mNextState;
        switch (mNextState)
        {
            case EVENT_TYPE.COMMON_TALK: OpenCommonTalkWindow(); break;
            case EVENT_TYPE.LOVELITY_PRESENT: OpenPresentItemTalkWindow(); break;
            case EVENT_TYPE.REQUEST_TALK: OpenRequestTalkWindow(); break;
            case EVENT_TYPE.REALESTATE_TALK: OpenRealestateTalkWindow(); break;
            default:
                // Reached by the level-up talk and the friend's talk, among others. Clearing the
                // flag lets EndEvent release the villager after a level-up talk, where it would
                // otherwise open the celebration again. Presents and requests leave the flag
                // alone, so a level reached in the greeting is still celebrated after them.
                mIsLovelityLevelUp = false;
                StartScript();
                break;
        }
    }

    private void OpenCommonTalkWindow()
    {
        mIsLovelityLevelUp = false;
        ResetRequestEventParam();
        CheckRealestate();
        // A visitor who may settle is asked about a house and not offered as one with a wish.
        if (!mIsSetteleCharacter && Villager.mIsRequest) CheckStartRequest();
        Villager.SetStateEventWait();
        // Read before the server is asked, because the greeting can raise the level and the
        // celebration shows the old one too.
        mPastLovelityLevel = Player.GetLoveParam(mSelectedCharacterId).mLevel;
        StartScript();
        // With a level below 0, or with a visitor who may settle, the greeting earns nothing, and
        // the script runs at once.
        if (mPastLovelityLevel < 0 || mIsSetteleCharacter) return;
        // Replaces the MESSAGEREAD that StartScript has just registered, so it has to come after
        // that call. The script stays unstepped until CheckLovelityTime sets MESSAGEREAD again.
        mStateManager.SetNextState(TALK_STATE.CONNECTING);
        Player.NetworkRequestHello(CheckLovelityTime);
    }

    /// <summary>Begins the script of the running kind. It is stepped while the state is MESSAGEREAD.</summary>
    private void StartScript()
    {
        // A null script is accepted and ends on its first step.
        mCommonTalkController.Initialize(
            ScriptOf(mRunningEventType) is { Length: > 0 } script ? ResourceLoader.GetDataAsTextAsset(script) : null);
        mStateManager.SetNextState(TALK_STATE.MESSAGEREAD);
    }

    private void ProcessMessageRead()
    {
        // In the usual mode the script is stepped until it ends. A request that the player's
        // placed or differently coloured furniture can't meet is explained first; otherwise the
        // talk ends.
        if (!mIsEndWait)
        {
            if (mCommonTalkController.Execute()) return;
            if (mRunningEventType == EVENT_TYPE.REQUEST_TALK && IsRefused()) SetStateOpenRefusalUI();
            else EndEvent();
            return;
        }
        if (!UIManager.IsClosed(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW)) return;
        mIsEndWait = false;
        // The field is emptied before the action runs, so that an action which sets a further one
        // doesn't have it wiped out.
        var next = mNextEvent;
        mNextEvent = null;
        next?.Invoke();
    }

    /// <summary>
    /// May run twice in one conversation. If a level was reached, the first pass opens the
    /// celebration and keeps the villager; the level-up talk then clears the flag, and the second
    /// pass gives the reward and lets the villager go.
    /// </summary>
    private void EndEvent()
    {
        var villager = Villager;
        // Checked before ReleaseVillager, which empties the request event. The second pass runs
        // under another kind, so a request isn't completed twice.
        if (mRunningEventType == EVENT_TYPE.REQUEST_TALK
            && Player.GetRequestParam(Player.GetRequestEventParam().mRequestId).mStatus == QUEST_STATUS.QUEST_COMPLETE)
        {
            villager.CompleteRequest();
        }
        if (mIsLovelityLevelUp)
        {
            SetStateOpenLovelityLevelUpUI();
            return;
        }
        // Comes before the release, whose own check for waiting levels should find this one gone
        // if no server answer is needed.
        if (mRunningEventType == EVENT_TYPE.LOVELITY_LEVELUP) RewardFriendship(villager);
        ReleaseVillager(villager);
        // While the tutorial is open, IsUpdate still reports a conversation, although the state
        // already goes to WAIT.
        if (mCheckSymbolTutorialDelegate?.Invoke() == true)
        {
            new TutorialManager().Open(CTutorialData.TUTORIAL_TYPE.TUTORIAL_SYMBOL_01, () =>
            {
                mIsUpdate = false;
                Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_SYMBOL_01, true);
            }, false);
        }
        else
        {
            mIsUpdate = false;
        }
        SetStateWait();
    }

    /// <summary>
    /// Undoes SetSelectCharacterController: the event controller stops where the villager now
    /// stands, the request event is emptied and the villager waits again. With a level of 0 or more
    /// it also looks for levels still to be celebrated.
    /// </summary>
    private void ReleaseVillager(TownCharacterController villager)
    {
        mEventFadeController?.EndEvent();
        if (mSelectedCollider!.Get<EventCharacterController>() is { } actor)
        {
            var place = mSelectedCollider.Object.Position;
            actor.SetIsUpdate(false);
            actor.SetPosition(place.X, place.Y, place.Z);
            actor.StopAction();
        }
        ResetRequestEventParam();
        villager.SetStateWait();
        villager.StopMoving();
        if (Player.GetLoveParam(mSelectedCharacterId).mLevel >= 0) villager.CheckLovelityLevelUp();
    }

    /// <summary>
    /// Holds the villager again and shows the old and the new level. If the window can't be had,
    /// the controller is null and the calls on it are skipped.
    /// </summary>
    private void SetStateOpenLovelityLevelUpUI()
    {
        mUILovelityLevelUpController =
            (UIManager.Open(UI_CALL_DEFINITION.LOVE_LEVEL_UP) as UILovelityLevelUpManager)?.GetLevelUpController();
        SetSelectCharacterController();
        mUILovelityLevelUpController?.Open();
        mUILovelityLevelUpController?.SetCharacterIcon(mSelectedCharacterId);
        mUILovelityLevelUpController?.SetLevelUp(mPastLovelityLevel, mPostLovelityLevel);
        mStateManager.SetNextState(TALK_STATE.OPEN_LOVE_UI);
    }

    /// <summary>
    /// Once the window has been read and closed, the level-up talk is loaded like any other.
    /// </summary>
    private void ProcessOpenLoveUI()
    {
        if (UILovelityLevelUpManager.CloseWhenRead(mUILovelityLevelUpController)) SetStateLoading(EVENT_TYPE.LOVELITY_LEVELUP);
    }
}
