/*
 * Drives an enemy's animations with a state machine that OnStep advances. Most Set methods play an
 * action through Begin and queue the matching state; that state's Process method watches the
 * action and queues idle when it is over. FieldEnemyManager holds its phase back until enemies are
 * idle, so a state that doesn't find its way back stalls the game. Death is the exception: it ends
 * with the enemy off the list and its object destroyed. Initialize must come first, and it reads
 * mIsBack, which the controller therefore sets beforehand.
 */
using static Quorel.CCommonSoundDefine;
using static Quorel.CEffectDefine;
using static Quorel.CMonsterActionEnum;

namespace Quorel;

/// <summary>
/// What an enemy is seen doing. Most movements end by themselves and leave it waiting. While it strikes, each hit of its action
/// lets the targets show what it has done to them.
/// </summary>
public sealed class FieldEnemyMotionController : Component
{
    /// <summary>Seconds in which a called enemy leaps to its place.</summary>
    public const float TIME_CALLED_STATE = 0.5f;

    private readonly StateManager<ENEMY_MOTION_STATE> mStateManager = new();
    /// <summary>
    /// An own copy of the targets, replaced by each SetSkill, so the caller may reuse its list
    /// while the attack runs.
    /// </summary>
    private readonly List<SceneObject> mListTargetObject = [];

    private FieldEnemyController mEnemyController = null!;
    private ActionController mActionController = null!;
    /// <summary>
    /// Indexed by the value of MONSTER_ACTION; an entry is null where the monster has no such
    /// action.
    /// </summary>
    private List<string?> mListActionPath = [];
    /// <summary>
    /// The action of the current attack, kept so that ProcessAttack can tell when it no longer
    /// plays.
    /// </summary>
    private string? skillAction;
    private float mTimeCount;
    private Vector3 mStartPosition, mTargetPosition;

    /// <summary>
    /// The order matters: IsIdle tests the range from UNIQUE_01 to UNIQUE_03. NONE and MAX have no
    /// registered step.
    /// </summary>
    public enum ENEMY_MOTION_STATE
    {
        NONE = -1,
        BATTLE_IDLE,
        RUN,
        ATTACK,
        DAMAGE,
        DEATH,
        DEATH_AFTER,
        UNIQUE_01,
        UNIQUE_02,
        UNIQUE_03,
        UNIQUE_04,
        CALLED,
        MAX,
    }

    public void Initialize(int enemy_id, FieldEnemyController enemy_controller)
    {
        mEnemyController = enemy_controller;
        mStateManager.Initialize();
        // Idle, running and the time after death have empty steps: they don't end by themselves
        // but last until another state is set.
        mStateManager.RegistState(ENEMY_MOTION_STATE.BATTLE_IDLE, static () => { });
        mStateManager.RegistState(ENEMY_MOTION_STATE.RUN, static () => { });
        mStateManager.RegistState(ENEMY_MOTION_STATE.ATTACK, ProcessAttack);
        mStateManager.RegistState(ENEMY_MOTION_STATE.DAMAGE, () => ProcessOnce(MONSTER_ACTION.DAMAGE_01));
        mStateManager.RegistState(ENEMY_MOTION_STATE.DEATH, ProcessDeath);
        mStateManager.RegistState(ENEMY_MOTION_STATE.DEATH_AFTER, static () => { });
        mStateManager.RegistState(ENEMY_MOTION_STATE.UNIQUE_01, () => ProcessOnce(MONSTER_ACTION.UNIQUE_01));
        mStateManager.RegistState(ENEMY_MOTION_STATE.UNIQUE_02, () => ProcessOnce(MONSTER_ACTION.UNIQUE_02));
        mStateManager.RegistState(ENEMY_MOTION_STATE.UNIQUE_03, () => ProcessOnce(MONSTER_ACTION.UNIQUE_03));
        mStateManager.RegistState(ENEMY_MOTION_STATE.UNIQUE_04, () => ProcessOnce(MONSTER_ACTION.UNIQUE_04));
        mStateManager.RegistState(ENEMY_MOTION_STATE.CALLED, ProcessCalled);
        mStateManager.SetInitState(ENEMY_MOTION_STATE.BATTLE_IDLE);

        mActionController = Object.GetOrAdd<ActionController>();
        mActionController.Init();
        var monsters = ResourceLoader.ResourceLoaderMonster;
        // The paths must be loaded and added before SetBattleIdle at the end, which looks one up
        // and plays it.
        mListActionPath = monsters.GetMonsterActionPathAll(enemy_id);
        mActionController.AddActions(mListActionPath);
        // What any monster can do, whatever its model.
        mActionController.AddActions(CSkillActionSkipData.mSkillActionSkipDataStructDic.Values
            .Where(static row => row.mMonsterActionTimeId >= 0)
            .Select(static row => CMonsterActionTimeData.GetData(row.mMonsterActionTimeId).mResourcePath));
        SetBattleIdle(enemy_controller.mIsBack);
    }

    public void SetBattleIdle(bool is_back) =>
        Begin(ENEMY_MOTION_STATE.BATTLE_IDLE, is_back ? MONSTER_ACTION.BATTLE_IDLE_BACK_01 : MONSTER_ACTION.BATTLE_IDLE_01);

    public void SetRun() => Begin(ENEMY_MOTION_STATE.RUN, MONSTER_ACTION.RUN_01);

    public void SetDamage() => Begin(ENEMY_MOTION_STATE.DAMAGE, MONSTER_ACTION.DAMAGE_01);

    public void SetDeath() => Begin(ENEMY_MOTION_STATE.DEATH, MONSTER_ACTION.DEATH_01);

    public void SetDeathAfter()
    {
        Object.Destroy();
        mStateManager.SetNextState(ENEMY_MOTION_STATE.DEATH_AFTER);
    }

    public void SetUnique01() => Begin(ENEMY_MOTION_STATE.UNIQUE_01, MONSTER_ACTION.UNIQUE_01);

    public void SetUnique02() => Begin(ENEMY_MOTION_STATE.UNIQUE_02, MONSTER_ACTION.UNIQUE_02);

    public void SetUnique03() => Begin(ENEMY_MOTION_STATE.UNIQUE_03, MONSTER_ACTION.UNIQUE_03);

    public void SetUnique04() => Begin(ENEMY_MOTION_STATE.UNIQUE_04, MONSTER_ACTION.UNIQUE_04);

    /// <param name="list_miss">Hit by hit, whether it misses.</param>
    public void SetSkill(List<SceneObject> list_target_object, string? action_path, List<bool>? list_miss)
    {
        mListTargetObject.Clear();
        mListTargetObject.AddRange(list_target_object);
        skillAction = action_path;
        // Without a path no action is started, but the targets and the ATTACK state are set all
        // the same.
        if (action_path is not null) mActionController.Play(action_path, list_miss, 1);
        mActionController.SetTargetData(mListTargetObject);
        mStateManager.SetNextState(ENEMY_MOTION_STATE.ATTACK);
    }

    /// <summary>Leaps from whoever has called it to its own place.</summary>
    public void SetCalled(Vector3 start_position, Vector3 target_position)
    {
        // Restarts the clock of the leap, which ProcessCalled divides by TIME_CALLED_STATE.
        mTimeCount = 0;
        mStartPosition = start_position;
        mTargetPosition = target_position;
        EffectManager.Play(EFFECT_ENUM.FIELD_ENEMY_CALLED).Under(Object);
        SoundManager.PlaySE(COMMON_SOUND_ENUM.COMMON_SE_NICE);
        // Used for its pose only: it also queues BATTLE_IDLE, which the next line replaces with
        // CALLED. In the opposite order the leap would be lost.
        SetBattleIdle(mEnemyController.mIsBack);
        mStateManager.SetNextState(ENEMY_MOTION_STATE.CALLED);
    }

    /// <summary>Whether the others may go on.</summary>
    public bool IsIdle(bool is_enemy_hole)
    {
        var state = mStateManager.GetStateEnum();
        // A hole yawns while it waits.
        if (is_enemy_hole && state is >= ENEMY_MOTION_STATE.UNIQUE_01 and <= ENEMY_MOTION_STATE.UNIQUE_03) return true;
        // A queued state counts too. Right after SetDamage the current state may still be
        // BATTLE_IDLE with DAMAGE queued, and the answer must be no, or the manager would go on
        // too early. Idle queued upon idle changes nothing.
        return state == ENEMY_MOTION_STATE.BATTLE_IDLE
            && (!mStateManager.IsRegistNextState() || mStateManager.GetNextStateEnum() == ENEMY_MOTION_STATE.BATTLE_IDLE);
    }

    public bool IsDeathAfter() => mStateManager.GetStateEnum() == ENEMY_MOTION_STATE.DEATH_AFTER;

    protected override void OnStep() => mStateManager.Update();

    private void Begin(ENEMY_MOTION_STATE state, MONSTER_ACTION action)
    {
        // Where the monster lacks the action nothing new is played, yet the state changes, so its
        // step still runs and can lead on.
        if (PathOf(action) is { } path) mActionController.Play(path);
        mStateManager.SetNextState(state);
    }

    /// <summary>
    /// The list needs an entry, even a null one, for each action asked for; a shorter list throws.
    /// </summary>
    private string? PathOf(MONSTER_ACTION action) => mListActionPath[(int)action];

    private void ReturnToIdle()
    {
        // A state queued in the meantime, such as damage or death, takes precedence; going idle
        // here would overwrite it.
        if (!mStateManager.IsRegistNextState()) SetBattleIdle(mEnemyController.mIsBack);
    }

    /// <summary>A movement that ends by itself; one that loops goes on until another takes its place.</summary>
    private void ProcessOnce(MONSTER_ACTION action)
    {
        // The end is noticed by the action no longer playing, not by a timer, so its length is set
        // by the action alone.
        if (!mActionController.IsPlayingAction(PathOf(action))) ReturnToIdle();
    }

    private void ProcessAttack()
    {
        // Hits are handed out before the check for the end, so those that fall in the last frame
        // are still shown. Each hit goes to all targets.
        foreach (var hit in mActionController.GetListAttackCollisionData())
        {
            foreach (var target in mListTargetObject) SeenHits.Show(hit, target);
        }
        // Two ways out: the action reports its end, or something else has taken its place and the
        // end would not be reported for it.
        if (mActionController.IsActionEnd() || !mActionController.IsPlayingAction(skillAction)) ReturnToIdle();
    }

    private void ProcessDeath()
    {
        // Until the animation is over the enemy stays in the manager's list, which is what
        // LetDeadFall waits on.
        if (mActionController.IsPlayingAction(PathOf(MONSTER_ACTION.DEATH_01))) return;
        // Comes off the list before SetDeathAfter destroys the object, so that the manager doesn't
        // go on working with a destroyed enemy.
        mEnemyController.RemoveFromList();
        SetDeathAfter();
    }

    private void ProcessCalled()
    {
        mTimeCount += Clock.FrameTime;
        // The share of the way equals the share of the time: after 0.25 of 0.5 seconds it is 0.5,
        // halfway between the caller and the hex.
        Object.LocalPosition = Maths.Lerp(mStartPosition, mTargetPosition, mTimeCount / TIME_CALLED_STATE);
        if (mTimeCount >= TIME_CALLED_STATE) SetBattleIdle(mEnemyController.mIsBack);
    }
}
