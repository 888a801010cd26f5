/*
 * Carries the enemies' part of a round through a state machine that UpdateGame advances: WAIT,
 * PHASE_START, MOVE, ATTACK, APPEAR, PHASE_END, then WAIT again. A SetState method does the work
 * that must happen once and queues the state; the matching Process method then runs frame after
 * frame until its condition is met and calls the next SetState. ProcessMove collects the
 * attackers, ProcessAttack works through them with mAttackIndex, and ProcessPhaseEnd resets both
 * before it hands over to the player. CreateStates has to run before any of this.
 */
namespace Quorel;

/// <summary>
/// The enemies' phase: all decide, all walk at once, those who have reached their targets strike one after the other, and new
/// ones come.
/// </summary>
public sealed partial class FieldEnemyManager
{
    /// <summary>Seconds after which those who have just come are seen.</summary>
    private const float AppearTime = 1.5f;

    private readonly StateManager<ENEMY_STATE> mStateManager = new();
    /// <summary>
    /// Strikes follow the order of this list. It holds its own references, so an entry may already
    /// be dead or destroyed when its turn comes; IsGone checks for that.
    /// </summary>
    private readonly List<FieldEnemyController> mListEnemyWillAttackController = [];

    /// <summary>The attacks that have begun.</summary>
    private int mAttackIndex;

    /// <summary>
    /// Seconds spent in APPEAR. Only leaving that state sets it back to zero.
    /// </summary>
    private float mTimeCount;

    public enum ENEMY_STATE
    {
        WAIT,
        PHASE_START,
        MOVE,
        ATTACK,
        APPEAR,
        PHASE_END,
    }

    public void UpdateGame() => mStateManager.Update();

    public bool IsWaiting() => mStateManager.GetStateEnum() == ENEMY_STATE.WAIT;

    public void SetStateWait()
    {
        SystemLog.OutputLogMessage("SetStateWait");
        mStateManager.SetNextState(ENEMY_STATE.WAIT);
    }

    /// <summary>
    /// Runs each enemy's own phase start once, before the state is queued, because
    /// ProcessPhaseStart is repeated every frame and only shows results.
    /// </summary>
    public void SetStatePhaseStart()
    {
        foreach (var enemy in mListEnemyAppearedController) enemy.ProcessEnemyPhaseStart();
        mStateManager.SetNextState(ENEMY_STATE.PHASE_START);
    }

    public void SetStateMove()
    {
        if (mListEnemyAppearedController.Count == 0)
        {
            // With no enemies there is nothing to walk or strike, but APPEAR still has to wait for
            // the player and the trees.
            SetStateAppear();
            return;
        }
        foreach (var enemy in mListEnemyAppearedController)
        {
            if (enemy.IsEnemyHole() || enemy.mIsHidden) continue;
            enemy.SetMoveRoute();
            // A route needs a start and at least one further hex; with fewer, the enemy stays as
            // it is and ProcessMove doesn't wait for it.
            if (enemy.mListHexRoute.Count < 2) continue;
            enemy.StartMoving();
            enemy.StartRunAnimation();
            enemy.StartMoveEffect(MoveEffect(IsAnother(enemy.mMoveTargetHexId), orElse: mHexManager.mFieldMoveNormalEffectId_01));
        }
        mStateManager.SetNextState(ENEMY_STATE.MOVE);
    }

    public void SetStateAttack() => mStateManager.SetNextState(ENEMY_STATE.ATTACK);

    public void SetStateAppear()
    {
        // Those who come join the list meanwhile.
        for (int i = 0; i < mListEnemyAppearedController.Count; i++)
        {
            // The count is read again on each pass, so newcomers added at the end get their call
            // too. A foreach would throw as soon as the list grew.
            mListEnemyAppearedController[i].GenerateEnemy(
                mPlayerManager.SetEnemySignMinigame01, mPlayerManager.SetEnemyAppearanceMinigame01);
        }
        mStateManager.SetNextState(ENEMY_STATE.APPEAR);
    }

    public void SetStatePhaseEnd() => mStateManager.SetNextState(ENEMY_STATE.PHASE_END);

    private void CreateStates()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(ENEMY_STATE.WAIT, static () => { });
        mStateManager.RegistState(ENEMY_STATE.PHASE_START, ProcessPhaseStart);
        mStateManager.RegistState(ENEMY_STATE.MOVE, ProcessMove);
        mStateManager.RegistState(ENEMY_STATE.ATTACK, ProcessAttack);
        mStateManager.RegistState(ENEMY_STATE.APPEAR, ProcessAppear);
        mStateManager.RegistState(ENEMY_STATE.PHASE_END, ProcessPhaseEnd);
        mStateManager.SetInitState(ENEMY_STATE.WAIT);
    }

    /// <summary>Shows one after the other what poison, burns and soothing have done.</summary>
    private void ProcessPhaseStart()
    {
        foreach (var enemy in mListEnemyAppearedController)
        {
            // At most one enemy is served per frame, because of the return below. One that is
            // still busy is passed over.
            if (enemy.mListDamage.Count == 0 || !enemy.IsIdle()) continue;
            // Only an amount above zero makes the enemy flinch. It is read first, since
            // CreateDamagePop drops the hit that it shows.
            if (enemy.mListDamage[0] > 0) enemy.StartDamageAnimation();
            enemy.CreateDamagePop();
            return;
        }
        // Walking begins only when the dead have left the list, so they neither choose a route nor
        // block one.
        if (!LetDeadFall()) SetStateMove();
    }

    private void ProcessMove()
    {
        bool isAnyMoving = false;
        foreach (var enemy in mListEnemyAppearedController)
        {
            if (enemy.IsMoving() && enemy.TryReachTargetPosition()) GoOn(enemy);
            // Asked again after GoOn, which may have stopped this enemy in the same frame.
            isAnyMoving |= enemy.IsMoving();
        }
        if (isAnyMoving) return;
        foreach (var enemy in mListEnemyAppearedController)
        {
            // Range is judged only once everybody stands still, from the hexes where they have
            // ended up.
            if (!enemy.IsEnemyHole() && !enemy.mIsHidden && enemy.IsTargetHexInRange()) mListEnemyWillAttackController.Add(enemy);
        }
        mHexManager.SetHexStatesNormal();
        SetStateAttack();
    }

    /// <summary>
    /// Called when an enemy arrives at a hex of its route: it either stops there or heads for the
    /// next one.
    /// </summary>
    private void GoOn(FieldEnemyController enemy)
    {
        if (enemy.IsMoveCompleted())
        {
            enemy.StopMoving();
            enemy.StopMoveEffect();
            enemy.StartIdleAnimation();
            return;
        }
        // Has to be read before StartMoveToNextHex changes the target hex.
        bool wasAnother = IsAnother(enemy.mMoveTargetHexId);
        enemy.StartMoveToNextHex();
        bool isAnother = IsAnother(enemy.mMoveTargetHexId);
        if (isAnother == wasAnother) return;
        enemy.StopMoveEffect();
        // The effect changes only where the kind of hex does. With effects 5 and -1, stepping onto
        // a hex of the second kind gives -1 here, whereas SetStateMove would have started with 5.
        enemy.StartMoveEffect(MoveEffect(isAnother, orElse: -1));
    }

    /// <summary>Each attacker waits until the one before has finished and the player has recovered.</summary>
    private void ProcessAttack()
    {
        // The slot before the index belongs to the attacker that began last. Removal below starts
        // at the index, so that slot stays put: with A begun and the index at 1, a dead B is
        // removed and C moves into slot 1.
        bool isFree = mAttackIndex == 0 || IsDone(mListEnemyWillAttackController[mAttackIndex - 1]);
        // Whoever an ally has struck down meanwhile attacks nobody.
        while (mAttackIndex < mListEnemyWillAttackController.Count && IsGone(mListEnemyWillAttackController[mAttackIndex]))
            mListEnemyWillAttackController.RemoveAt(mAttackIndex);
        if (mAttackIndex >= mListEnemyWillAttackController.Count)
        {
            // The last attacker must finish as well before newcomers are called.
            if (isFree) SetStateAppear();
            return;
        }
        var attacker = mListEnemyWillAttackController[mAttackIndex];
        // Repeated every frame, so the next attacker already turns to the player while it waits.
        attacker.SetRotating(mHexManager.GetHexPosition(mPlayerManager.mHexIdAvatar));
        // The first attacker doesn't wait for the player; later ones do, so that one strike's
        // reaction ends before the next begins.
        if (!isFree || (mAttackIndex > 0 && !mPlayerManager.IsWaiting())) return;
        mAttackIndex++;
        attacker.Attack();
    }

    private void ProcessAppear()
    {
        mTimeCount += Clock.FrameTime;
        // From 1.5 seconds on this is called every frame; SetActiveAll skips those already active.
        if (mTimeCount >= AppearTime) SetActiveAll();
        // Newcomers still unseen hold the phase here until the call above shows them. Without any,
        // the phase can end before the 1.5 seconds are over.
        if (!mPlayerManager.IsWaiting() || !IsIdleAll() || !mTreeManager.IsIdleAll() || IsAnyToCome()) return;
        // Catches those who lost their last life during the attacks; the state stays until they
        // are gone.
        if (LetDeadFall()) return;
        SystemLog.OutputLogMessage("エネミーフェイズ終了へ");
        mTimeCount = 0;
        SetStatePhaseEnd();
    }

    private void ProcessPhaseEnd()
    {
        SystemLog.OutputLogMessage("エネミーフェイズ終了.");
        // Nothing below may run twice, so the wait for the camera comes before it.
        if (mCameraController.mIsMoving) return;
        foreach (var enemy in mListEnemyAppearedController) enemy.ProcessEnemyPhaseEnd();
        mListEnemyWillAttackController.Clear();
        // The index is only meaningful for the list just cleared, so both are reset together.
        mAttackIndex = 0;
        SetStateWait();
        mFieldGameManager.SetStatePlayerPhase();
    }

    /// <summary>Whoever has no life left falls, whatever took it, and is waited for: the dead take no hex.</summary>
    /// <returns>Whether one is still there.</returns>
    private bool LetDeadFall()
    {
        bool isAny = false;
        foreach (var enemy in mListEnemyAppearedController)
        {
            if (!enemy.IsDead() || enemy.mIsHidden) continue;
            // Starting only from idle lets a running movement finish and keeps a death under way
            // from being started again each frame.
            if (enemy.IsIdle()) enemy.StartDeathAnimation();
            isAny = true;
        }
        return isAny;
    }

    /// <summary>
    /// Inactive but not hidden means placed by SetEnemyWithHide and not yet shown. Hidden enemies
    /// don't count, or the phase would wait for the player to find them.
    /// </summary>
    private bool IsAnyToCome()
    {
        foreach (var enemy in mListEnemyAppearedController)
        {
            if (!enemy.Object.IsActive && !enemy.mIsHidden) return true;
        }
        return false;
    }

    /// <summary>
    /// Existence is checked first; an enemy without hit points counts as gone even while its body
    /// is still falling.
    /// </summary>
    private static bool IsGone(FieldEnemyController enemy) => !enemy.Exists() || enemy.IsDead();

    private static bool IsDone(FieldEnemyController enemy) => IsGone(enemy) || enemy.IsIdle();

    private bool IsAnother(int hex) => mHexManager.GetHexController(hex).mIsAnother;

    /// <param name="orElse">Where the board has none for hexes of the second kind.</param>
    private int MoveEffect(bool is_another, int orElse) => !is_another ? mHexManager.mFieldMoveNormalEffectId_01
        : mHexManager.mFieldMoveNormalEffectId_02 >= 0 ? mHexManager.mFieldMoveNormalEffectId_02
        : orElse;
}
