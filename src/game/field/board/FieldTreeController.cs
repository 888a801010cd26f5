namespace Quorel;

/// <summary>
/// A tree on the board: it can be cut down for what hangs in it, and may turn out to be a monster. How hard a skill hits it
/// depends on the skill alone.
/// </summary>
public sealed class FieldTreeController : Component
{
    public CFieldTreeData.SFieldTreeData mTreeData;
    public int mHexId;
    public int mHp;

    /// <summary>Struck, it turns into its monster.</summary>
    public bool mIsMonster;

    /// <summary>What the last skill wanted to take, below 0 for healing; -1 before any.</summary>
    public int mDamage = -1;

    private FieldTreeManager mTreeManager = null!;
    private FieldTreeMotionController mMotionController = null!;
    private FieldHexController mHexController = null!;

    public void Initialize(int tree_id, FieldTreeManager tree_manager, FieldHexController hex_controller)
    {
        mTreeManager = tree_manager;
        mTreeData = CFieldTreeData.GetData(tree_id);
        mHexController = hex_controller;
        mHexId = hex_controller.GetHexId();
        mHp = mTreeData.mHp;
        mMotionController = Object.Add<FieldTreeMotionController>();
        mMotionController.Initialize(tree_id, this);
    }

    public bool IsDead() => mHp < 1;

    public bool IsIdle() => mMotionController.IsIdle();

    public void AttackedByActiveSkill(int skill_id, int attack_power) => Hit(CActiveSkillData.GetData(skill_id).mPower);

    public void AttackedByMonsterSkill(int skill_id, int attack_power)
    {
        if (CMonsterSkillData.GetData(skill_id).mPower is > 0 and var power) Hit(power);
    }

    public void HealedByActiveSkill(int skill_id) => HpDamaged(-(CActiveSkillData.GetData(skill_id).mPower / 100));

    public void HealedByMonsterSkill(int skill_id) => HpDamaged(-(CMonsterSkillData.GetData(skill_id).mPower / 100));

    public void HpDamaged(int damage)
    {
        mDamage = damage;
        mHp = Math.Clamp(mHp - damage, 0, mTreeData.mHp);
    }

    /// <summary>Shows the last hit, when the skill's action has come so far.</summary>
    public void StartDamageAnimation()
    {
        if (mDamage < 0) return;
        if (!IsDead())
        {
            mMotionController.SetDamage();
            return;
        }
        mMotionController.SetDeath();
        mHexController.SetFlagTree(false);
    }

    /// <summary>Draws what falls from the tree; -1 for nothing.</summary>
    public int GetDropItemId()
    {
        var drops = CFieldTreeItemData.GetData(mTreeData.mTreeItemId);
        return Drops.Draw(
            (drops.mDropItemId1, drops.mDropItemRate1), (drops.mDropItemId2, drops.mDropItemRate2),
            (drops.mDropItemId3, drops.mDropItemRate3));
    }

    /// <summary>The tree drops its mask.</summary>
    public void ChangeToMonster()
    {
        if (!mIsMonster)
        {
            SystemLog.OutputLogError("モンスターフラグの立っていない木を, モンスターに変化させようとしました.");
            return;
        }
        Scene.Find("EnemyManager")?.Get<FieldEnemyManager>()?
            .SetEnemyWithUnitqueMotion(mHexId, mTreeData.mTrapMonsterId, mHexController.Object.LocalPosition);
        mHexController.SetFlagEnemy(true);
        mHexController.SetFlagTree(false);
        RemoveFromList();
        Object.Destroy();
    }

    public void RemoveFromList() => mTreeManager.mListTreeController.Remove(this);

    private void Hit(int power) => HpDamaged(Math.Max(power / 100, 1));
}
