/*
 * Runs a visit to the farm or the mine as a state machine. LoadResource requests what is needed,
 * Initialize registers the states, and Begin starts the tutorial, the keeper's message or a quest
 * replay. UpdateGame then runs the handler of the current state, and from WAIT a touch on a plot
 * leads to planting, to harvesting or to the remaining time. The flows meet again in SetStateWait,
 * and mSelected carries the touched plot through them.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.DefineUI;
using static Quorel.SanctuaryPlot;

namespace Quorel;

/// <summary>
/// The farm and the mine: the player plants a bud or a seed in one of three plots, waits, and pulls out what has grown. A keeper
/// stands by and comments on it.
/// </summary>
internal sealed partial class SanctuaryGardenManager(SanctuaryPlace place) : SanctuaryDistrictManager(place)
{
    /// <summary>
    /// Decides which handler runs per frame; input on the plots is read only in WAIT, so leaving
    /// that state is what locks them.
    /// </summary>
    private readonly StateManager<SANCTUARY_GARDEN_STATE> mStateManager = new();
    private KeeperMessages mKeeperMessages = null!;

    public enum SANCTUARY_GARDEN_STATE
    {
        /// <summary>The keeper speaks.</summary>
        MESSAGE = 1,

        WAIT = 2,
        SEED_SELECT = 3,
        SEED_CONFIRM = 4,

        /// <summary>The seed is on its way into the ground; then the keeper lends a hand.</summary>
        SEED_DECIDE_EFFECT = 5,

        SEED_DECIDE_ANIMATION = 6,
        PULL_HARVEST = 7,
        GOOD_HARVEST_EFFECT = 8,
        HARVEST_CONFIRM = 9,
        TIME_ITEM = 10,
        OTHER_UI = 11,
        TUTORIAL = 13,
    }

    public SanctuaryKeeperController Keeper { get; private set; } = null!;

    private SanctuaryPlace.Gardening Garden => Place.Garden!;

    public override void LoadResource()
    {
        base.LoadResource();
        // Only provisional: Initialize clears it for an event, so the tutorial's windows may be
        // loaded without being used.
        mIsTutorial = !Player.IsTutorialComplete(Garden.Tutorial);
        foreach (var effect in (ReadOnlySpan<CEffectDefine.EFFECT_ENUM>)
            [Garden.Empty, Garden.Growth, Garden.Ripe, Garden.Touch, Garden.Got, Garden.Seed])
            EffectResourceManager.Load(effect);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.UI_GOOD_HARVEST);
        UIManager.RequestTemplate(GoodHarvestTemplate, stays: false);
        UIManager.Load(UI_CALL_DEFINITION.FARM_AND_MINE_ITEM_SELECT);
        UIManager.Load(UI_CALL_DEFINITION.FARM_AND_MINE_ITEM_CONFIRM);
        ObtainedItem.Load();
        if (!mIsTutorial) return;
        UIManager.Load(UI_CALL_DEFINITION.FULLSCREEN_FILTER);
        UIManager.Load(UI_CALL_DEFINITION.FULLSCREEN_MESSAGE);
    }

    public override void Initialize(SceneObject root, bool isEvent)
    {
        mStateManager.Initialize();
        // The states with an empty handler move on through callbacks from windows or the server,
        // not by the frame.
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.MESSAGE, static () => { });
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.WAIT, ProcessWait);
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.SEED_SELECT, static () => { });
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.SEED_CONFIRM, static () => { });
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.SEED_DECIDE_EFFECT, ProcessSeedDecideEffect);
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.SEED_DECIDE_ANIMATION, ProcessSeedDecideAnimation);
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.PULL_HARVEST, ProcessPullHarvest);
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.GOOD_HARVEST_EFFECT, ProcessGoodHarvestEffect);
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.HARVEST_CONFIRM, static () => { });
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.TIME_ITEM, static () => { });
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.OTHER_UI, static () => { });
        mStateManager.RegistState(SANCTUARY_GARDEN_STATE.TUTORIAL, ProcessTutorial);
        // Nothing reacts to touches until Begin has chosen how the visit starts.
        mStateManager.SetInitState(SANCTUARY_GARDEN_STATE.OTHER_UI);
        // An event is visited without the tutorial, even if it was never completed. It is settled
        // before the base call so that what follows sees the final value.
        mIsTutorial &= !isEvent;
        base.Initialize(root, isEvent);
        Keeper = mPrefabSetting.Find("Keeper")!.Add<SanctuaryKeeperController>();
        if (isEvent) Keeper.SetStateWait();
        else Keeper.SetStateAwake();
        // A new instance per visit makes the first message speak of the plots; chance remarks can
        // come only from the second on.
        mKeeperMessages = new(Place.District);
        SetupSeeds();
    }

    public override void Begin()
    {
        SetEnableUI(false);
        SetEnableShortcuts(false);
        // The tutorial is tested first, so a first visit doesn't ask about a quest replay. If
        // there is one, the time is set with no message to follow.
        if (!mIsTutorial && mUIMenuBarController!.CheckRePlayQuest(SetStateOtherUI))
        {
            SetNowTime();
            return;
        }
        mUIMenuBarController!.SetActive(false);
        // What comes next is passed as a callback, because the plots can be judged only once the
        // time is known.
        SetNowTime(mIsTutorial ? BeginTutorial : SetStateMessage);
    }

    public override void UpdateGame()
    {
        // The state's handler runs before the base update, so the base already sees what it
        // changed in this frame.
        mStateManager.Update();
        base.UpdateGame();
    }

    public override void ResumeTime()
    {
        // The tutorial ripens its plant through SetStateComplete and not by the clock, so coming
        // back must not disturb it.
        if (mIsTutorial) return;
        SetNowTime(() =>
        {
            // What was pulled out but never arrived is still in the ground.
            if (mStateManager.GetStateEnum() != SANCTUARY_GARDEN_STATE.HARVEST_CONFIRM || !UIManager.IsClosedAll()) return;
            // The slots are reset together, and waiting resumes so that the plant can be pulled
            // again.
            foreach (var slot in mSlots) slot.ResetCompletePosition();
            SetStateWait();
        });
    }

    protected override void SetStateWait()
    {
        // During the tutorial the menus and shortcuts stay as they are, so only the plot can be
        // used while waiting.
        if (!mIsTutorial)
        {
            SetEnableUI(true);
            SetEnableShortcuts(true);
            // A harvest or a message deactivates the bar, while planting only disables it, so both
            // are undone here.
            if (!mUIMenuBarController!.Object.IsActive) mUIMenuBarController.SetActive(true);
            mUIMenuBarController.SetEnable(true);
        }
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.WAIT);
    }

    protected override void SetStateOtherUI()
    {
        SetEnableUI(false);
        SetEnableShortcuts(false);
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.OTHER_UI);
    }

    protected override void SetStateTimeItem()
    {
        // The hourglass reports back to ProcessShortcutTime; until then TIME_ITEM keeps touches
        // away from the plots.
        AskForHourglass(ProcessShortcutTime);
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.TIME_ITEM);
    }

    /// <summary>Lets the keeper say how things are going.</summary>
    private void SetStateMessage()
    {
        SetEnableUI(false);
        SetEnableShortcuts(false);
        mUIMenuBarController!.SetActive(false);
        var talk = UIManager.Open<UIMessageSystemTalkManager>()!.GetMessageSystemTalkController();
        talk.SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_ON);
        talk.AddMessage(mKeeperMessages.Next());
        // Closing the talk is the only way out of MESSAGE, whose handler does nothing, so both the
        // keeper and the game must be released here.
        talk.SetFuncClose(() =>
        {
            Keeper.SetStateWait();
            SetStateWait();
        });
        talk.SetCharacter(CCharacterDefine.GetData((int)Garden.Keeper).mCharacterId);
        Keeper.SetStateTalk();
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.MESSAGE);
    }

    private void ProcessWait()
    {
        // The fingers that the wheel spreads take hold of nothing.
        if (IsLessonBusy || Input.Touches is [{ IsWheel: true }, ..]) return;
        bool isClick = InputManager.IsClick(0);
        // A click can be reported when no finger is down any more, so either one is enough to look
        // for what was hit.
        if ((InputManager.GetTouchCount() == 0 && !isClick) || !TouchFunctions.GetTouchedRaycastHit(out var hit)) return;
        if (hit.Object.Get<SanctuarySlotController>() is not { } slot)
        {
            // The keeper answers to a click and not to a resting finger, which would open the talk
            // again and again.
            if (isClick && !mIsTutorial && hit.Object.Get<SanctuaryKeeperController>() is not null) SetStateMessage();
            return;
        }
        // The tutorial knows only one plot, the one at index 1, and the others don't react.
        if (mIsTutorial && !slot.Is(TutorialSlot)) return;
        var state = slot.State;
        // What is ripe is taken hold of, not tapped.
        if (state != GROWTH.COMPLETE && !isClick) return;
        // Must be set before the calls below, because harvest and planting work on mSelected.
        mSelected = slot;
        if (mIsTutorial) mTutorialManager.PointNoMore();
        if (state == GROWTH.COMPLETE)
        {
            SetStatePullHarvest();
        }
        else if (state == GROWTH.GROWING)
        {
            // Showing the time doesn't change the state, so another plot can be touched right
            // away.
            slot.SetTimeObjectActive(true);
        }
        else if (state == GROWTH.EMPTY)
        {
            BeginSeedSelect();
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
        }
    }
}
