/*
 * Carries out the skill an enemy has planned and works out what blows and healing do to it. Attack
 * gathers the hexes the skill reaches, applies it to the player, enemies and trees there, starts
 * the animation and then drops the plan. An incoming blow is rolled to a damage, recorded in hits
 * and subtracted through HpDamaged; healing goes the same way with a negative amount. The damage
 * animation reads hits later, so the hit points can be 0 before the fall is shown.
 */
using static Quorel.CAddStatusData;
using static Quorel.CElementData;
using static Quorel.CSkillCategoryData;
using static Quorel.CSkillExtentTypeData;
using static Quorel.CSkillTargetData;

namespace Quorel;

/// <summary>
/// The enemy's blows, and what blows do to it. Its hit points change at once; what is seen of it follows hit by hit.
/// </summary>
public sealed partial class FieldEnemyController
{
    /// <summary>
    /// Shared with the status damage, which adds its own amount, and with StartDamageAnimation,
    /// which reads the first miss and the count to choose between flinching, falling and nothing.
    /// </summary>
    private readonly PendingHits hits = new();

    /// <summary>The latest amount, negative for healing, -1 when everything has been seen.</summary>
    private int mDamage = -1;

    private bool mIsDamagePop;

    // Hit by hit, what hasn't been seen yet.
    public List<int> mListDamage => hits.Amounts;

    public List<bool> mListFlagMiss => hits.Misses;

    /// <summary>Uses the skill of its plan on everybody in its area at whom it aims.</summary>
    public void Attack()
    {
        int skill = mNextSkillId;
        var row = CMonsterSkillData.GetData(skill);
        var category = (SKILL_CATEGORY)row.mSkillCategory;
        var targets = new List<SceneObject>();
        // Ends up as the list of the player or enemy reached last, since each overwrites it; it
        // stays null when only trees or nobody are reached.
        List<bool>? misses = null;
        foreach (int hex in GetSkillTargets(row))
        {
            if (mHexManager.IsPlayer(hex))
            {
                targets.Add(mPlayerManager.mPlayerAvatar);
                if (IsHeal(category)) mPlayerManager.HealedByMonsterSkill(skill, mHexId);
                else if (IsDamage(category)) mPlayerManager.AttackedByMonsterSkill(skill, GetAttackPower(), mHexId);
                misses = mPlayerManager.mListFlagMiss;
            }
            if (mHexManager.IsEnemy(hex) && mEnemyManager.GetEnemyController(hex) is { } ally)
            {
                targets.Add(ally.Object);
                if (IsHeal(category)) ally.HealedByMonsterSkill(skill, mHexId);
                else if (IsDamage(category)) ally.AttackedByMonsterSkill(skill, GetAttackPower(), mHexId);
                misses = ally.mListFlagMiss;
            }
            if (mHexManager.IsTree(hex) && mTreeManager.GetTreeController(hex) is { } tree)
            {
                targets.Add(tree.Object);
                if (IsHeal(category)) tree.HealedByMonsterSkill(skill);
                else if (IsDamage(category)) tree.AttackedByMonsterSkill(skill, GetAttackPower());
            }
            if (!IsHeal(category) && !IsDamage(category)) SystemLog.OutputLogError("スキル対象タイプが不正です.");
        }
        StartSkillAnimation(targets, FieldSkill.MonsterAction(skill), misses);
        // With the plan gone, rules without mCutFlag are open again at the next decision.
        DropPlan();
    }

    /// <summary>A skill of the player strikes the enemy.</summary>
    /// <param name="user_hex_id">Where it comes from, -1 for everywhere.</param>
    public void AttackedByActiveSkill(int skill_id, int attack_power, int user_hex_id, bool is_kuacka, bool is_minigame_01)
    {
        // Waking comes before TurnTo, which leaves a sleeper as it lies.
        mListAddStatus.Wake();
        var skill = FieldSkill.OfPlayer(skill_id, is_kuacka, is_minigame_01);
        float defence = skill.IsDirect ? 0 : GetDefencePower() / 4, factor = ElementFactor(skill.Element);
        // With strength 100, defence power 40 and a weak point, this gives 1.2 * (100 - 10) = 108,
        // which Roll then doubles to 216.
        int damage = Roll(skill, attack_power, out bool isCritical, strength => factor * (strength - defence));
        TurnTo(user_hex_id);
        // Cleared only after TurnTo, which does nothing while the flag is set: this blow leaves
        // the enemy facing as it was, and the next can turn it.
        mIsBack = false;
        // Overrides the whole roll, even a critical hit or a weak point.
        if (is_kuacka) damage = 1;
        TakeBlow(skill, damage, isCritical);
    }

    /// <summary>Another enemy's skill strikes the enemy.</summary>
    public void AttackedByMonsterSkill(int skill_id, int attack_power, int user_hex_id)
    {
        mListAddStatus.Wake();
        var skill = FieldSkill.OfMonster(skill_id);
        float defence = ElementFactor(skill.Element) * (GetDefencePower() / 4);
        int damage = Roll(skill, attack_power, out bool isCritical, strength => strength - defence);
        TurnTo(user_hex_id);
        TakeBlow(skill, damage, isCritical);
    }

    public void HealedByActiveSkill(int skill_id, int user_hex_id) =>
        Heal(FieldSkill.OfPlayer(skill_id, is_kuacka: false, is_minigame_01: false), user_hex_id);

    public void HealedByMonsterSkill(int skill_id, int user_hex_id) => Heal(FieldSkill.OfMonster(skill_id), user_hex_id);

    public void Attacked(
        int skill_id, bool is_monster_skill, int attack_power, int user_hex_id, bool is_kuacka, bool is_minigame_01)
    {
        // The flag also decides whose skills the id belongs to; the last two arguments count only
        // for the player's.
        if (is_monster_skill) AttackedByMonsterSkill(skill_id, attack_power, user_hex_id);
        else AttackedByActiveSkill(skill_id, attack_power, user_hex_id, is_kuacka, is_minigame_01);
    }

    public void Healed(int skill_id, bool is_monster_skill, int user_hex_id)
    {
        if (is_monster_skill) HealedByMonsterSkill(skill_id, user_hex_id);
        else HealedByActiveSkill(skill_id, user_hex_id);
    }

    /// <summary>Changes the hit points; a negative amount heals.</summary>
    public void HpDamaged(int damage)
    {
        mDamage = damage;
        mIsDamagePop = true;
        // The clamp holds the result between 0 and the maximum, while mDamage keeps the full
        // amount: 50 damage at 30 hit points leaves 0, but mDamage is 50.
        mHp = Math.Clamp(mHp - damage, 0, mEnemyData.mHp);
    }

    private static bool IsHeal(SKILL_CATEGORY category) => category is SKILL_CATEGORY.HEAL or SKILL_CATEGORY.CURE_BAD_STATUS;

    private static bool IsDamage(SKILL_CATEGORY category) => category is SKILL_CATEGORY.DAMAGE or SKILL_CATEGORY.ABSORB;

    /// <summary>The hexes in the skill's area with somebody at whom it aims. Holes let monsters out, but aren't any.</summary>
    private List<int> GetSkillTargets(in CMonsterSkillData.SMonsterSkillData skill)
    {
        var target = (SKILL_TARGET)skill.mSkillTarget;
        // The area lies around the enemy's own hex, not around mTargetHexId, so a skill can also
        // reach others than the one it was planned for.
        var area = mHexManager.GetHexInSkillExtent(mHexId, skill.mRange, (SKILL_EXTENT_TYPE)skill.mSkillExtentType);
        return area.FindAll(hex => mHexManager.GetHexController(hex).IsTargetType(target)
            && !(mHexManager.IsEnemy(hex) && mEnemyManager.GetEnemyController(hex) is { mEnemyData.mIsMonsterHole: true }));
    }

    /// <summary>What a blow takes: at least 1 a hit. A critical one knows no defence, and a weak point doubles it.</summary>
    private int Roll(FieldSkill skill, int attack_power, out bool is_critical, Func<float, float> defend)
    {
        is_critical = Dice.Range(0, 100) < skill.Critical;
        float strength = skill.Strength(attack_power, Dice.Range(0.9f, 1.1f));
        // A critical hit skips defend, and with it the element factor as well as the defence.
        int damage = (int)(is_critical ? strength * 1.5f : defend(strength));
        // Defence can push the result to 0 or below, hence the floor. It comes before the
        // doubling, so three hits on a weak point take at least 6.
        damage = Math.Max(damage, skill.Hits);
        return SpiritFunctions.IsWeakPoint(skill.Element, GetElement()) ? damage * 2 : damage;
    }

    private float ElementFactor(ELEMENT element) =>
        element == GetElement() ? 0.8f : SpiritFunctions.IsWeakPoint(element, GetElement()) ? 1.2f : 1;

    private void TurnTo(int user_hex_id)
    {
        if (user_hex_id < 0 || mIsBack || mEnemyData.mIsMonsterHole || IsAddStatus(ADD_STATUS.SLEEP)) return;
        SetRotating(mHexManager.GetHexPosition(user_hex_id));
    }

    private void TakeBlow(FieldSkill skill, int damage, bool is_critical)
    {
        if (skill.Hits == 0) return;
        // Strike is given CheckAddStatus, so it runs before the statuses are consulted below.
        var (sum, hasMissed) = hits.Strike(skill, damage, is_critical, CheckAddStatus);
        if (hits.TakeByStatus(mListAddStatus, mHp, mEnemyData.mHp, may_be_killed: true) is { } amount)
        {
            // An amount set by a status replaces the sum of the hits, and the skill then ends no
            // statuses.
            HpDamaged(amount);
            return;
        }
        CheckRemoveStatus(skill.Ends.Bad, skill.Ends.Good, skill.Ends.All);
        // Roll yields at least 1 a hit even for a skill without power; this check keeps such a
        // skill from costing hit points unless a hit missed.
        if (skill.Power > 0 || hasMissed) HpDamaged(sum);
    }

    private void Heal(FieldSkill skill, int user_hex_id)
    {
        float luck = Dice.Range(0.9f, 1.1f);
        // From 100 on, Power restores everything regardless of luck. Below that, Power 30 with a
        // maximum of 200 and luck 1 gives 60.
        int max = mEnemyData.mHp, amount = skill.Power >= 100 ? max : (int)(luck * (max * skill.Power / 100f));
        amount = Math.Max(amount, 1);
        TurnTo(user_hex_id);
        if (skill.Hits == 0) return;
        var (_, hasMissed) = hits.Strike(skill, -amount, is_critical: false, CheckAddStatus);
        if (skill.Power >= 1 || hasMissed) HpDamaged(-amount);
    }
}
