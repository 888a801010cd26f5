/*
 * Plays the animations of the player's figure and keeps a state for each, so others can tell when
 * it is idle. A Set method picks the action that fits the flags and hands it to Play, which starts
 * it and asks for the matching state. OnStep then runs ProcessMotion, which shows the hits of a
 * skill and, once an action that happens once is over, calls the Set method that follows.
 * Initialize has to run first: it creates the ActionController and loads the figure's actions.
 */
using static Quorel.CPlayerActionEnum;
using static Quorel.FieldPlayerMotionController.PLAYER_MOTION_STATE;

namespace Quorel;

/// <summary>
/// What the player's figure does on the board. Each motion plays the action that fits the figure's shape and the stage; those
/// that happen once lead on by themselves, mostly back to waiting. While a skill plays, its hits are shown on whom they strike.
/// </summary>
public sealed class FieldPlayerMotionController : Component
{
    /// <summary>
    /// Read when a motion is chosen, not while it plays. After a change the figure goes on as
    /// before until the next Set method is called, so set these first.
    /// </summary>
    public bool mIsDanger, mIsSleep, mIsQuacka, mIsZombie, mIsMinigame01;

    private readonly ResourceLoaderCharacter mResourceLoader = new();
    private readonly StateManager<PLAYER_MOTION_STATE> mStateManager = new();
    private ActionController mActionController = null!;
    private int mCharacterId;
    /// <summary>
    /// The targets of the last skill: the caller's own list, not a copy. ShowHits goes through it
    /// while SKILL lasts.
    /// </summary>
    private List<SceneObject> mListTargetObject = [];

    /// <summary>
    /// Initialize registers everything from BATTLE_IDLE up to but not including MAX, so a new
    /// motion belongs between them and the numbers must stay without gaps.
    /// </summary>
    public enum PLAYER_MOTION_STATE
    {
        NONE = -1,
        BATTLE_IDLE,
        BATTLE_RUN,
        SKILL,
        LINK_SKILL,
        DAMAGE,
        AVOID,
        DEATH,
        TIME_UP_START,
        TIME_UP_LOOP,
        GET_START,
        GET_LOOP,
        GET_END,
        BOX_OPEN,
        CLEAR_START,
        CLEAR_LOOP,
        MAX,
    }

    /// <summary>The file of an action: the usual one, the duck's, or that of the dice minigame.</summary>
    private enum Variant { Normal, Duck, Minigame }

    /// <summary>
    /// The minigame comes before the duck: with both flags set, the minigame's files are played.
    /// </summary>
    private Variant Shape => mIsMinigame01 ? Variant.Minigame : mIsQuacka ? Variant.Duck : Variant.Normal;

    public void Initialize()
    {
        mStateManager.Initialize();
        for (var state = BATTLE_IDLE; state < MAX; state++) mStateManager.RegistState(state, ProcessMotion);
        mStateManager.SetInitState(BATTLE_IDLE);
        mCharacterId = CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId;
        mActionController = Object.Add<ActionController>();
        mActionController.Init();

        // The two lists are matched by index, so each path must stand at the same place as its
        // action.
        var actions = mResourceLoader.GetCharacterActionByScene(mCharacterId);
        var paths = mResourceLoader.GetCharacterActionPathByScene(mCharacterId, DefineResource.RESOURCE_CATEGORY.TEMP);
        for (int i = 0; i < actions.Count; i++) AddActionData(actions[i], paths[i]);
        foreach (var shared in CSkillActionSkipData.mSkillActionSkipDataStructDic.Values)
        {
            // Entries with a negative id have no action time to look up and are passed over.
            if (shared.mCharacterActionTimeId < 0) continue;
            string? path = CCharacterActionTimeData.GetData(shared.mCharacterActionTimeId).mResourcePath1;
            AddActionData(ActionManager.GetData(path), path);
        }
        // Comes last, because the idle action has to be loaded before it is played.
        SetBattleIdle();
    }

    public ActionController GetActionController() => mActionController;

    /// <summary>
    /// Tired, sleeping and ghostly waiting count too, as SetBattleIdle uses BATTLE_IDLE for all of
    /// them.
    /// </summary>
    public bool IsIdle() => mStateManager.GetStateEnum() == BATTLE_IDLE;

    /// <summary>
    /// Takes the results of lookups that may find nothing; with either half missing, nothing is
    /// added.
    /// </summary>
    public void AddActionData(ActionTimeData? action_data, string? action_path)
    {
        if (action_data is not null && action_path is not null) mActionController.AddActionData(action_data, action_path);
    }

    /// <summary>
    /// Tiredness beats the zombie's own idle. Outside the minigame a sleeping zombie plays
    /// BATTLE_IDLE_02 at speed 0.5, one in danger but awake plays the same at 1, and one that is
    /// neither plays SPECIAL_01. In the minigame sleep changes neither action nor speed, while
    /// danger still counts.
    /// </summary>
    public void SetBattleIdle()
    {
        bool isTired = mIsDanger || (mIsSleep && !mIsMinigame01);
        float speed = mIsSleep && !mIsMinigame01 ? 0.5f : 1;
        var idle = isTired ? PLAYER_ACTION.BATTLE_IDLE_02 : PLAYER_ACTION.BATTLE_IDLE_01;
        if (mIsZombie && Shape == Variant.Normal && !isTired) idle = PLAYER_ACTION.SPECIAL_01;
        Play(BATTLE_IDLE, idle, Shape, speed);
    }

    public void SetBattleRun() =>
        Play(BATTLE_RUN, Shape == Variant.Duck ? PLAYER_ACTION.RUN_01 : PLAYER_ACTION.BATTLE_RUN_01, Shape);

    /// <summary>
    /// The action is added before it is played, as Initialize may not have loaded it. The targets
    /// are given to the ActionController after Play has started the action.
    /// </summary>
    public void SetSkill(List<SceneObject> list_target, int skill_id, List<bool> list_flag_miss)
    {
        string? path = FieldSkill.PlayerAction(skill_id, mIsQuacka, mIsMinigame01);
        mListTargetObject = list_target;
        AddActionData(ActionManager.GetData(path), path);
        Play(SKILL, path, list_flag_miss);
        mActionController.SetTargetData(list_target);
    }

    public void SetLinkSkill(string action_path)
    {
        AddActionData(ActionManager.GetData(action_path), action_path);
        Play(LINK_SKILL, action_path);
    }

    public void SetDamage() => Play(DAMAGE, PLAYER_ACTION.DAMAGE_01, Shape);

    /// <summary>
    /// Shape doesn't count here: the duck and the minigame use the usual action as well.
    /// </summary>
    public void SetAvoid() => Play(AVOID, PLAYER_ACTION.AVOID_01, Variant.Normal);

    /// <summary>
    /// The duck falls like the normal figure; the minigame has its own action.
    /// </summary>
    public void SetDeath() => Play(DEATH, PLAYER_ACTION.DEATH_01, mIsMinigame01 ? Variant.Minigame : Variant.Normal);

    public void SetTimeUpStart()
    {
        if (mIsMinigame01) Play(TIME_UP_START, PLAYER_ACTION.DEATH_01, Variant.Minigame);
        else Play(TIME_UP_START, PLAYER_ACTION.TIMEUP_START_01, Variant.Normal);
    }

    public void SetTimeUpLoop()
    {
        // In the dice minigame the player stays as he fell.
        if (mIsMinigame01) mStateManager.SetNextState(TIME_UP_LOOP);
        else Play(TIME_UP_LOOP, PLAYER_ACTION.TIMEUP_LOOP_01, Variant.Normal);
    }

    public void SetGetStart() => Play(GET_START, CCharacterActionTimeData.GetData(
        CSkillActionSkipData.GetData((int)CSkillActionSkipData.SKILL_ACTION_SKIP.GET).mCharacterActionTimeId).mResourcePath1);

    /// <summary>
    /// Nothing follows this loop by itself, so it lasts until another motion is set; SetGetEnd is
    /// the one that closes it and leads back to idle.
    /// </summary>
    public void SetGetLoop() => Play(GET_LOOP, PLAYER_ACTION.GET_LOOP_01, Shape);

    public void SetGetEnd() => Play(GET_END, PLAYER_ACTION.GET_END_01, Shape);

    public void SetBoxOpen() => Play(BOX_OPEN, PLAYER_ACTION.BOX_OPEN_01, Shape);

    public void SetClearStart() => PlayClear(CLEAR_START, PLAYER_ACTION.CLEAR_START_01);

    public void SetClearLoop() => PlayClear(CLEAR_LOOP, PLAYER_ACTION.CLEAR_LOOP_01);

    protected override void OnStep() => mStateManager.Update();

    /// <summary>Every motion's step: what happens once leads on when it is over, unless something else has been asked for.</summary>
    private void ProcessMotion()
    {
        var state = mStateManager.GetStateEnum();
        // Comes before the check for the end, so hits in the last frame of a skill are still
        // shown.
        if (state == SKILL) ShowHits();
        // A motion that has already been asked for, such as death during a skill, must not be
        // replaced by the usual follow-up.
        if (!mActionController.IsActionEnd() || mStateManager.IsRegistNextState()) return;
        // BATTLE_IDLE, BATTLE_RUN, DEATH and the loops have no case and stay until another motion
        // is set.
        switch (state)
        {
            case SKILL or LINK_SKILL or DAMAGE or AVOID or GET_END or BOX_OPEN:
                SetBattleIdle();
                break;
            case TIME_UP_START:
                SetTimeUpLoop();
                break;
            case GET_START:
                SetGetLoop();
                break;
            case CLEAR_START:
                SetClearLoop();
                break;
        }
    }

    private void ShowHits()
    {
        foreach (var hit in mActionController.GetListAttackCollisionData())
        {
            foreach (var target in mListTargetObject)
            {
                SeenHits.Show(hit, target);
                // The target may have vanished during the skill, and one without a
                // FieldTreeController is passed over.
                if (hit.isDamageMotion && target.Exists()) target.Get<FieldTreeController>()?.StartDamageAnimation();
            }
        }
    }

    /// <summary>A duck is glad the way it picks things up.</summary>
    private void PlayClear(PLAYER_MOTION_STATE state, PLAYER_ACTION action) =>
        Play(state, Shape == Variant.Duck ? PLAYER_ACTION.GET_LOOP_01 : action, Shape);

    /// <summary>
    /// The variant goes into the lookup as a number, Normal 0, Duck 1 and Minigame 2, so the order
    /// of that enum decides which file is found.
    /// </summary>
    private void Play(PLAYER_MOTION_STATE state, PLAYER_ACTION action, Variant variant, float speed = 1) =>
        Play(state, mResourceLoader.GetCharacterActionPathByActionEnum(mCharacterId, (int)action, (int)variant), null, speed);

    private void Play(PLAYER_MOTION_STATE state, string? path, List<bool>? list_flag_miss = null, float speed = 1)
    {
        // A path that wasn't found is passed on as an empty string, and the state changes all the
        // same.
        mActionController.Play(path ?? "", list_flag_miss, speed);
        mStateManager.SetNextState(state);
    }
}
