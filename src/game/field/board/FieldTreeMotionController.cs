/*
 * Runs a tree's animations as a small state machine that OnStep advances. SetIdle, SetDamage and
 * SetDeath each start an action and queue its state through Play; the process methods then poll
 * whether that action still runs. Damage leads back to idle, while death takes the tree out of its
 * manager's list, starts the lying loop and at last destroys the object. Initialize has to supply
 * the action paths first, since without them nothing is played.
 */
using static Quorel.CFieldTreeActionEnum;

namespace Quorel;

/// <summary>Lets a tree sway, shake when it is hit, and fall.</summary>
public sealed class FieldTreeMotionController : Component
{
    /// <summary>Seconds for which a felled tree is still to be seen.</summary>
    private const float LyingTime = 2;

    private readonly StateManager<TREE_MOTION_STATE> mStateManager = new();
    private FieldTreeController mTreeController = null!;
    private ActionController mActionController = null!;
    private List<string?> mListActionPath = [];
    private float mTimeCount;

    public enum TREE_MOTION_STATE
    {
        IDLE,
        DAMAGE,
        DEATH,
        DEATH_AFTER,
    }

    public void Initialize(int tree_id, FieldTreeController tree_controller)
    {
        mTreeController = tree_controller;
        mActionController = Object.Add<ActionController>();
        mActionController.Init();
        mListActionPath = ResourceLoader.ResourceLoaderTree.GetTreeActionPathAll(tree_id);
        mActionController.AddActions(mListActionPath);
        SetIdle();
    }

    /// <summary>
    /// A queued state counts as busy, since right after SetDamage the current state can still read
    /// IDLE until the next update.
    /// </summary>
    public bool IsIdle() => mStateManager.GetStateEnum() == TREE_MOTION_STATE.IDLE && !mStateManager.IsRegistNextState();

    public void SetIdle() => Play(FIELD_TREE_ACTION.IDLE_01, TREE_MOTION_STATE.IDLE);

    public void SetDamage() => Play(FIELD_TREE_ACTION.DAMAGE_01, TREE_MOTION_STATE.DAMAGE);

    public void SetDeath() => Play(FIELD_TREE_ACTION.DEATHRIGHT_01, TREE_MOTION_STATE.DEATH);

    protected override void OnCreated()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(TREE_MOTION_STATE.IDLE, static () => { });
        mStateManager.RegistState(TREE_MOTION_STATE.DAMAGE, ProcessDamage);
        mStateManager.RegistState(TREE_MOTION_STATE.DEATH, ProcessDeath);
        mStateManager.RegistState(TREE_MOTION_STATE.DEATH_AFTER, ProcessDeathAfter);
        mStateManager.SetInitState(TREE_MOTION_STATE.IDLE);
    }

    protected override void OnStep() => mStateManager.Update();

    private void ProcessDamage()
    {
        if (!IsPlaying(FIELD_TREE_ACTION.DAMAGE_01)) SetIdle();
    }

    private void ProcessDeath()
    {
        if (IsPlaying(FIELD_TREE_ACTION.DEATHRIGHT_01)) return;
        // Leaving the list first keeps the manager's IsIdleAll from waiting out the lying time,
        // and GetTreeController no longer finds the felled tree.
        mTreeController.RemoveFromList();
        mTimeCount = 0;
        Play(FIELD_TREE_ACTION.DEATHLOOP_01, TREE_MOTION_STATE.DEATH_AFTER);
    }

    private void ProcessDeathAfter()
    {
        mTimeCount += Clock.FrameTime;
        if (mTimeCount >= LyingTime) Object.Destroy();
    }

    private bool IsPlaying(FIELD_TREE_ACTION action) =>
        mListActionPath.ElementAtOrDefault((int)action) is { } path && mActionController.IsPlayingAction(path);

    private void Play(FIELD_TREE_ACTION action, TREE_MOTION_STATE state)
    {
        // A missing path skips only the animation. The state still changes, so a tree without a
        // death action is removed and destroyed all the same.
        if (mListActionPath.ElementAtOrDefault((int)action) is { } path) mActionController.Play(path);
        mStateManager.SetNextState(state);
    }
}
