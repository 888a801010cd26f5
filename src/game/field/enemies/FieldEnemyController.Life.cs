using static Quorel.CEffectDefine;

namespace Quorel;

/// <summary>How enemies become more: hit ones call others, holes let them out. And what they leave behind.</summary>
public sealed partial class FieldEnemyController
{
    /// <summary>Whom the enemy calls when it is hit, one after the other.</summary>
    private readonly Queue<int> mListCallEnemyId = [];

    /// <summary>What the enemy drops when it is defeated, -1 for nothing.</summary>
    public int GetDropItemId()
    {
        var drop = CMonsterItemData.GetData(mEnemyData.mMonsterItemId);
        return Drops.Draw(
            (drop.mDropItemId1, drop.mDropItemRate1), (drop.mDropItemId2, drop.mDropItemRate2),
            (drop.mDropItemId3, drop.mDropItemRate3), (drop.mDropItemId4, drop.mDropItemRate4),
            (drop.mDropItemId5, drop.mDropItemRate5));
    }

    /// <summary>Ends the enemy's share of a phase. A hole shows how near the next monster is.</summary>
    public void ProcessEnemyPhaseEnd()
    {
        mTurnCount++;
        if (!mEnemyData.mIsMonsterHole) return;
        var rule = CMonsterGenerateData.GetData(mEnemyData.mMonsterGenerateId);
        if (mTurnCount >= rule.mLimitTurnCount || rule.mIntervalTurnCount < 1) return;
        float interval = rule.mIntervalTurnCount;
        int turn = mTurnCount % rule.mIntervalTurnCount;
        if (turn > interval / 3 * 2) mMotionController.SetUnique02();
        else if (turn <= interval / 3) mMotionController.SetBattleIdle(mIsBack);
        else if (rule.mIntervalTurnCount == 2) mMotionController.SetUnique02();
        else mMotionController.SetUnique01();
    }

    /// <summary>Lets a hole bring a monster when it is due. It is seen a little later.</summary>
    /// <param name="func_enemy_sign">Called a phase before.</param>
    /// <param name="func_enemy_appearance">Called when it comes.</param>
    public void GenerateEnemy(Action func_enemy_sign, Action func_enemy_appearance)
    {
        if (!mEnemyData.mIsMonsterHole || mEnemyManager.IsEnemyCountMax()) return;
        int place = mHexManager.GetEnemyGenerateHex(mHexId);
        var rule = CMonsterGenerateData.GetData(mEnemyData.mMonsterGenerateId);
        if (place < 0 || mTurnCount >= rule.mLimitTurnCount || rule.mIntervalTurnCount < 1) return;

        int left = rule.mIntervalTurnCount - mTurnCount % rule.mIntervalTurnCount;
        if (left == 2) func_enemy_sign();
        if (left != 1) return;
        int monster = Draw(rule);
        if (monster < 0)
        {
            SystemLog.OutputLogError("出現させようとしたエネミーの ID が不正です.");
            return;
        }
        mMotionController.SetUnique04();
        EffectManager.Play(EFFECT_ENUM.FIELD_GENERATE_ENEMY).Under(mHexManager.GetHexController(place).Object);
        mEnemyManager.SetEnemyWithHide(place, monster, mHexManager.GetHexPosition(place));
        mHexManager.SetFlagEnemy(place, true);
        func_enemy_appearance();
    }

    /// <summary>Perhaps calls another enemy, who leaps from here to a free hex beside.</summary>
    public void CallEnemy()
    {
        if (mEnemyManager.IsEnemyCountMax() || mListCallEnemyId.Count == 0) return;
        if (Dice.Range(0, 100) >= mEnemyData.mDivisionProb) return;
        int place = mHexManager.GetEnemyGenerateHex(mHexId);
        if (place < 0) return;
        mEnemyManager.SetEnemyByCall(place, mListCallEnemyId.Dequeue(), Object.LocalPosition, Object.LocalRotation);
        mHexManager.SetFlagEnemy(place, true);
    }

    public void RemoveFromList() => mEnemyManager.RemoveFromList(this);

    /// <summary>Draws whom the enemy will call, and has them made before they are needed.</summary>
    private void DecideListCallEnemyList()
    {
        int[] monsters = [mEnemyData.mDivisionMonsterId1, mEnemyData.mDivisionMonsterId2];
        int[] chances = [mEnemyData.mDivisionMonsterProb1, mEnemyData.mDivisionMonsterProb2];
        for (int i = 0; i < mEnemyData.mDivisionLimitCount; i++) mListCallEnemyId.Enqueue(monsters.GetByProbability(chances));
        mEnemyManager.CreateEnemyObjectToPool([.. mListCallEnemyId]);
    }

    private static int Draw(CMonsterGenerateData.SMonsterGenerateData rule) =>
        ((int[])[rule.mMonsterId1, rule.mMonsterId2, rule.mMonsterId3, rule.mMonsterId4, rule.mMonsterId5, rule.mMonsterId6,
            rule.mMonsterId7]).GetByProbability(
            [rule.mMonsterProb1, rule.mMonsterProb2, rule.mMonsterProb3, rule.mMonsterProb4, rule.mMonsterProb5,
            rule.mMonsterProb6, rule.mMonsterProb7]);
}
