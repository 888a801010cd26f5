namespace Quorel;

/// <summary>What others ask the enemy to show.</summary>
public sealed partial class FieldEnemyController
{
    private int mMoveEffectIndex = -1;

    /// <summary>Whether nothing is to be waited for.</summary>
    public bool IsIdle() => mMotionController.IsIdle(mEnemyData.mIsMonsterHole);

    public bool IsDeathAfter() => mMotionController.IsDeathAfter();

    public void StartSkillAnimation(List<SceneObject> list_target_object, string? action_path, List<bool>? list_miss) =>
        mMotionController.SetSkill(list_target_object, action_path, list_miss);

    public void StartIdleAnimation() => mMotionController.SetBattleIdle(mIsBack);

    public void StartRunAnimation()
    {
        mIsBack = false;
        mMotionController.SetRun();
    }

    /// <summary>Shows the hit that comes next: a miss isn't felt, and the last hit of all is the end.</summary>
    public void StartDamageAnimation()
    {
        if (hits.Count > 0 && hits.Misses[0]) return;
        if (IsDead() && hits.Count < 2)
        {
            StartDeathAnimation();
            return;
        }
        if (mDamage < 0) return;
        mMotionController.SetDamage();
        if (mEnemyData.mIsDivision) CallEnemy();
    }

    public void StartDeathAnimation() => mMotionController.SetDeath();

    public void StartUniqueAnimation01() => mMotionController.SetUnique01();

    public void StartCalledAnimation(Vector3 start_position, Vector3 target_position) =>
        mMotionController.SetCalled(start_position, target_position);

    /// <summary>Shows what a hit of an attacker's action has done.</summary>
    public void ShowHit(ActionCollisionData hit)
    {
        if (hit.isDamageMotion) StartDamageAnimation();
        if (hit.isAddStatus) CreateAddStatusObject();
        CreateDamagePop();
    }

    /// <summary>Lets dust or leaves follow the enemy's feet; nothing for an id below 0.</summary>
    public void StartMoveEffect(int effect_id)
    {
        mMoveEffectIndex = -1;
        if (effect_id >= 0) EffectManager.Play(effect_id, null, out mMoveEffectIndex).Under(nodes.GetNodeShadowLoc() ?? Object);
    }

    public void StopMoveEffect()
    {
        if (mMoveEffectIndex > 0) EffectManager.Stop(mMoveEffectIndex);
    }
}
