using System.Runtime.InteropServices;
using static Quorel.CAddStatusData;
using static Quorel.CMonsterAIActionEnum;
using static Quorel.CMonsterAICategoryData;
using static Quorel.CMonsterAIConditionData;
using static Quorel.CMonsterAIConditionTargetData;
using static Quorel.CMonsterAITargetData;

namespace Quorel;

/// <summary>
/// What the enemy is up to. Its rules are tried in their order; the first that holds gives it a skill and a target. That plan
/// stays, if need be over several phases, until the enemy has struck or a rule that may do so breaks it off.
/// </summary>
public sealed partial class FieldEnemyController
{
    private CMonsterAIData.SMonsterAIData[] mListAIData = [];

    /// <summary>For each rule, how often it was used since it last rested, and how many decisions it has rested.</summary>
    private (int Uses, int Rests)[] ruleCounts = [];

    // The plan: its rule, skill and aim, each -1 for none.
    private int mRunningTaskIndex = -1, mNextSkillId = -1, mTargetHexId = -1;
    private FieldEnemyController? mTargetEnemyController;

    /// <summary>Gives the enemy its rules, none of which has been used yet.</summary>
    public void SetRules(params CMonsterAIData.SMonsterAIData[] rules)
    {
        mListAIData = rules;
        ruleCounts = new (int, int)[rules.Length];
    }

    /// <summary>Decides, then lets the statuses act and pass. The dead only have to fall.</summary>
    public void ProcessEnemyPhaseStart()
    {
        if (IsDead()) return;
        DecideBehaviour();
        UpdateTargetHexId();
        CountStatuses();
    }

    public void DecideBehaviour()
    {
        if (IsAddStatus(ADD_STATUS.SLEEP))
        {
            for (int i = 0; i < mListAIData.Length; i++) Rests(i);
            DropPlan();
            return;
        }
        for (int i = 0; i < mListAIData.Length; i++)
        {
            ref readonly var rule = ref mListAIData[i];
            if (Rests(i) || !IsFree(rule)) continue;
            List<FieldEnemyController>? allies = null;
            switch ((MONSTER_AI_CONDITION_TARGET)rule.mMonsterAIConditionTarget)
            {
                case MONSTER_AI_CONDITION_TARGET.PLAYER:
                    if (!Holds(rule, CheckConditionsPlayer)) continue;
                    break;
                case MONSTER_AI_CONDITION_TARGET.USER:
                    if (!Holds(rule, CheckConditionsUser)) continue;
                    break;
                case MONSTER_AI_CONDITION_TARGET.ENEMY:
                    int monster = rule.mConditionMonster;
                    allies = Allies();
                    for (int a = allies.Count - 1; a >= 0; a--)
                    {
                        var ally = allies[a];
                        if (!Holds(rule, condition => CheckConditionsEnemy(condition, monster, ally))) allies.RemoveAt(a);
                    }
                    if (allies.Count == 0) continue;
                    break;
                default:
                    SystemLog.OutputLogError("意思決定条件の対象設定が不正です.");
                    return;
            }
            if (Dice.Range(0, 100) < rule.mProbability && Begin(i, allies)) return;
        }
    }

    /// <summary>Follows the target, which may have moved since the plan was made.</summary>
    public void UpdateTargetHexId()
    {
        if (mRunningTaskIndex < 0)
        {
            mTargetHexId = mHexId;
            return;
        }
        if (IsFleeing) return;
        mTargetHexId = GetAITarget() switch
        {
            MONSTER_AI_TARGET.USER => mHexId,
            MONSTER_AI_TARGET.PLAYER => mPlayerManager.mHexIdAvatar,
            MONSTER_AI_TARGET.ENEMY when mTargetEnemyController.Exists() => mTargetEnemyController.mHexId,
            MONSTER_AI_TARGET.TREE when mHexManager.IsTree(mTargetHexId) => mTargetHexId,
            MONSTER_AI_TARGET.NONE or MONSTER_AI_TARGET.TREASUREBOX => mTargetHexId,
            _ => -1,
        };
        // The target is gone, or there has never been one.
        if (mTargetHexId >= 0) return;
        DropPlan();
        mTargetHexId = mHexId;
    }

    /// <summary>At whom the running rule aims.</summary>
    public MONSTER_AI_TARGET GetAITarget()
    {
        if (mRunningTaskIndex < 0)
        {
            SystemLog.OutputLogError("行動の決定していないエネミーのターゲットを参照しようとしました.");
            return MONSTER_AI_TARGET.NONE;
        }
        var rule = mListAIData[mRunningTaskIndex];
        if (rule.mMonsterAITarget != (int)MONSTER_AI_TARGET.CONDITION_TARGET) return (MONSTER_AI_TARGET)rule.mMonsterAITarget;
        switch ((MONSTER_AI_CONDITION_TARGET)rule.mMonsterAIConditionTarget)
        {
            case MONSTER_AI_CONDITION_TARGET.PLAYER: return MONSTER_AI_TARGET.PLAYER;
            case MONSTER_AI_CONDITION_TARGET.ENEMY: return MONSTER_AI_TARGET.ENEMY;
            case MONSTER_AI_CONDITION_TARGET.USER: return MONSTER_AI_TARGET.USER;
        }
        SystemLog.OutputLogError("行動対象の指定が不正です.");
        return MONSTER_AI_TARGET.NONE;
    }

    private bool IsFleeing =>
        mRunningTaskIndex >= 0 && mListAIData[mRunningTaskIndex].mMonsterAICategory == (int)MONSTER_AI_CATEGORY.TYPE_CHICKEN;

    private void DropPlan()
    {
        mRunningTaskIndex = mNextSkillId = mTargetHexId = -1;
        mTargetEnemyController = null;
    }

    /// <summary>Whether a rule that was used often enough has to rest; it rests a little more by being asked.</summary>
    private bool Rests(int rule)
    {
        ref var counts = ref ruleCounts[rule];
        if (mListAIData[rule].mLimitCount <= 0 || counts.Uses < mListAIData[rule].mLimitCount) return false;
        if (++counts.Rests >= mListAIData[rule].mRevivalTurn) counts = default;
        return true;
    }

    /// <summary>Whether neither a status nor the running plan nor the time keeps the enemy from a rule.</summary>
    private bool IsFree(in CMonsterAIData.SMonsterAIData rule)
    {
        if (rule.mMonsterAiAction >= 0 && IsAddStatus(ADD_STATUS.NO_ACTION)) return false;
        if (rule.mMonsterAiAction >= 1 && IsAddStatus(ADD_STATUS.SEALED)) return false;
        return (rule.mCutFlag || mRunningTaskIndex < 0) && mTurnCount >= rule.mConditionTurn;
    }

    private static bool Holds(in CMonsterAIData.SMonsterAIData rule, Func<MONSTER_AI_CONDITION, bool> check) =>
        check((MONSTER_AI_CONDITION)rule.mMonsterAICondition1) && check((MONSTER_AI_CONDITION)rule.mMonsterAICondition2);

    private List<FieldEnemyController> Allies() =>
        mEnemyManager.mListEnemyAppearedController.FindAll(static e => !e.mEnemyData.mIsMonsterHole);

    /// <summary>Makes a rule the plan.</summary>
    /// <param name="tested">The enemies for whom its conditions held.</param>
    /// <returns>False when nobody can be reached at whom it would aim; the next rule is then tried.</returns>
    private bool Begin(int index, List<FieldEnemyController>? tested)
    {
        mRunningTaskIndex = index;
        var rule = mListAIData[index];
        mNextSkillId = SkillOf((MONSTER_AI_ACTION)rule.mMonsterAiAction);
        if (mNextSkillId < 0)
        {
            if (IsFleeing) mTargetHexId = mPlayerManager.mHexIdAvatar;
            else DropPlan();
            return true;
        }
        switch (GetAITarget())
        {
            case MONSTER_AI_TARGET.TREE:
                var trees = mTreeManager.mListTreeController;
                if (trees.Count == 0) return GiveUp();
                mTargetHexId = trees[Dice.Range(0, trees.Count)].mHexId;
                break;
            case MONSTER_AI_TARGET.ENEMY:
                var candidates = rule.mMonsterAITarget == (int)MONSTER_AI_TARGET.CONDITION_TARGET ? tested! : Allies();
                candidates.RemoveAll(ally => !fromHere.Knows(ally.mHexId));
                if (candidates.Count == 0) return GiveUp();
                mTargetEnemyController = candidates[Dice.Range(0, candidates.Count)];
                break;
        }
        ruleCounts[index].Uses++;
        return true;
    }

    private bool GiveUp()
    {
        DropPlan();
        return false;
    }

    private int SkillOf(MONSTER_AI_ACTION action) => action switch
    {
        MONSTER_AI_ACTION.ATTACK_01 => mEnemyData.mAttackSkillId,
        MONSTER_AI_ACTION.ABILITY_01 => mEnemyData.mSpecialSkillId1,
        MONSTER_AI_ACTION.ABILITY_02 => mEnemyData.mSpecialSkillId2,
        MONSTER_AI_ACTION.ABILITY_03 => mEnemyData.mSpecialSkillId3,
        _ => -1,
    };

    /// <summary>Poison, burns and soothing act, and every status loses a turn; those without any left end.</summary>
    private void CountStatuses()
    {
        int amount = 0;
        bool acts = false;
        for (int i = 0; i < mListAddStatus.Count; i++)
        {
            ref var status = ref CollectionsMarshal.AsSpan(mListAddStatus)[i];
            switch (status.mAddStatus)
            {
                case ADD_STATUS.POISON or ADD_STATUS.BURNED:
                    amount = Math.Min(amount + ShareOfHp(status.mPower), mHp - 1);
                    acts = true;
                    break;
                case ADD_STATUS.HUMMING:
                    amount = Math.Min(-ShareOfHp(status.mPower), -1);
                    acts = true;
                    break;
            }
            if (status.mCount-- <= 1) EndStatus(i--);
        }
        if (acts)
        {
            hits.Add(amount);
            HpDamaged(amount);
        }
        ShowStatuses();
    }

    private int ShareOfHp(int percent) => (int)(Dice.Range(0.8f, 1.2f) * (percent * mEnemyData.mHp / 100));
}
