/*
 * Answers yes or no to one condition of an enemy's rules, asked about the player, an ally or the
 * enemy itself. Three entry points sort the condition by kind and pass it to shared checks for hit
 * points, element and statuses; the one for allies runs the ally's own CheckConditionsUser, so
 * comparisons start from the ally's values. Questions about the presence of a kind of monster or
 * about extremes look through the manager's list of enemies on the board. A condition that doesn't
 * fit its subject is logged and counts as not met.
 */
using static Quorel.CAddStatusData;
using static Quorel.CMonsterAIConditionData;

namespace Quorel;

/// <summary>What the enemy's rules can ask about the player, its fellows and itself.</summary>
public sealed partial class FieldEnemyController
{
    public bool CheckConditionsPlayer(MONSTER_AI_CONDITION condition)
    {
        ref readonly var player = ref mPlayerManager.mFieldPlayerParameter;
        // NONE has to come before the range of hit point conditions, so that a rule without a
        // condition holds. Whatever no arm names is taken for a status, and refused there if no
        // status matches.
        return condition switch
        {
            MONSTER_AI_CONDITION.NONE => true,
            <= MONSTER_AI_CONDITION.HP_20_PERCENT => CheckConditionHp(player.mHp, player.mMaxHp, condition),
            MONSTER_AI_CONDITION.ELEMENT_ALL_UP or MONSTER_AI_CONDITION.ELEMENT_ALL_DOWN => Refuse(),
            _ => CheckConditionAddStatus(player.mListAddStatus, condition),
        };
    }

    /// <param name="monster_id">The monster of whose presence some conditions speak.</param>
    public bool CheckConditionsEnemy(MONSTER_AI_CONDITION condition, int monster_id, FieldEnemyController ally) => condition switch
    {
        MONSTER_AI_CONDITION.SPECIFIC_LIVE or MONSTER_AI_CONDITION.SPECIFIC_DEAD => CheckConditionDead(monster_id, condition),
        MONSTER_AI_CONDITION.ELEMENT_ALL_UP or MONSTER_AI_CONDITION.ELEMENT_ALL_DOWN => Refuse(),
        _ => ally.CheckConditionsUser(condition),
    };

    /// <summary>
    /// The arms with ranges rely on the order of the enum and of the arms: the comparisons between
    /// enemies are picked out by name before the range up to ELEMENT_DARK, which would otherwise
    /// treat what lies within it as an element.
    /// </summary>
    public bool CheckConditionsUser(MONSTER_AI_CONDITION condition) => condition switch
    {
        MONSTER_AI_CONDITION.NONE => true,
        <= MONSTER_AI_CONDITION.HP_20_PERCENT => CheckConditionHp(mHp, mEnemyData.mHp, condition),
        MONSTER_AI_CONDITION.MAXIMUM_HP_HIGH => IsExtreme(static e => e.mEnemyData.mHp),
        MONSTER_AI_CONDITION.MAXIMUM_HP_LOW => IsExtreme(static e => -e.mEnemyData.mHp),
        MONSTER_AI_CONDITION.NOW_HP_HIGH => IsExtreme(static e => e.mHp),
        MONSTER_AI_CONDITION.NOW_HP_LOW => IsExtreme(static e => -e.mHp),
        MONSTER_AI_CONDITION.NOW_ATK_HIGH => IsExtreme(static e => e.GetAttackPower()),
        MONSTER_AI_CONDITION.NOW_ATK_LOW => IsExtreme(static e => -e.GetAttackPower()),
        MONSTER_AI_CONDITION.NOW_DEF_HIGH => IsExtreme(static e => e.GetDefencePower()),
        MONSTER_AI_CONDITION.NOW_DEF_LOW => IsExtreme(static e => -e.GetDefencePower()),
        <= MONSTER_AI_CONDITION.ELEMENT_DARK => CheckConditionElement(mEnemyData.mElement, condition),
        _ => CheckConditionAddStatus(mListAddStatus, condition),
    };

    /// <summary>
    /// Each limit is strict, and asks whether hit points have fallen below it. With a maximum of
    /// 50, HP_50_PERCENT holds at 24 but not at 25, and HP_100_PERCENT holds from the first lost
    /// point on, not at full health.
    /// </summary>
    public static bool CheckConditionHp(int hp, int max_hp, MONSTER_AI_CONDITION condition) => condition switch
    {
        MONSTER_AI_CONDITION.HP_100_PERCENT => hp < max_hp,
        MONSTER_AI_CONDITION.HP_80_PERCENT => hp < max_hp * 0.8f,
        MONSTER_AI_CONDITION.HP_60_PERCENT => hp < max_hp * 0.6f,
        MONSTER_AI_CONDITION.HP_50_PERCENT => hp < max_hp * 0.5f,
        MONSTER_AI_CONDITION.HP_40_PERCENT => hp < max_hp * 0.4f,
        MONSTER_AI_CONDITION.HP_20_PERCENT => hp < max_hp * 0.2f,
        _ => Refuse(),
    };

    /// <summary>The conditions of elements stand in the elements' order, from fire on.</summary>
    public static bool CheckConditionElement(int element, MONSTER_AI_CONDITION condition) =>
        element == condition - MONSTER_AI_CONDITION.ELEMENT_FIRE + 1;

    public static bool CheckConditionAddStatus(
        List<FieldCharacterAddStatusParameter> list_add_status, MONSTER_AI_CONDITION condition)
    {
        if (condition is MONSTER_AI_CONDITION.GOOD_STATUS or MONSTER_AI_CONDITION.BAD_STATUS)
        {
            bool isBad = condition == MONSTER_AI_CONDITION.BAD_STATUS;
            // One status of the wanted kind is enough, so both conditions can hold at once; with
            // no statuses, neither does.
            return list_add_status.Exists(s => CAddStatusData.GetData((int)s.mAddStatus).mIsBadStatus == isBad);
        }
        var status = StatusOf(condition);
        // Only presence counts here, not power or turns: a status whose count has been set to 0
        // still answers yes while it is in the list.
        return status == ADD_STATUS.MAX ? Refuse() : list_add_status.Has(status);
    }

    /// <summary>Whether a monster of a kind is on the board, or none.</summary>
    public bool CheckConditionDead(int monster_id, MONSTER_AI_CONDITION condition) =>
        mEnemyManager.mListEnemyAppearedController.Exists(e => e.mEnemyData.mMONSTER_ID == monster_id)
        == (condition == MONSTER_AI_CONDITION.SPECIFIC_LIVE);

    /// <summary>
    /// Returns a value so that it can stand as an arm of a switch; false keeps a rule with an unfit
    /// condition from applying.
    /// </summary>
    private static bool Refuse()
    {
        SystemLog.OutputLogError("エネミー意思決定の条件指定が不正です.");
        return false;
    }

    /// <summary>Whether nobody on the board surpasses this enemy.</summary>
    private bool IsExtreme(Func<FieldEnemyController, int> value)
    {
        int own = value(this);
        // Ties count as extreme, so two enemies that share the highest value both pass. For the
        // lowest, callers negate the value: with 10 and 30 hit points, -10 is the larger, so the
        // enemy with 10 passes.
        return !mEnemyManager.mListEnemyAppearedController.Exists(e => value(e) > own);
    }

    /// <summary>
    /// Translates by distance from the first member of a range, so both enums must keep their
    /// elements in the same order. An offset of 5 from ELEMENT_FIRE_UP is odd and gives FIRE_DOWN +
    /// 2; an offset of 4 gives FIRE_UP + 2. MAX means that no status belongs to the condition,
    /// which the caller refuses.
    /// </summary>
    private static ADD_STATUS StatusOf(MONSTER_AI_CONDITION condition) => condition switch
    {
        MONSTER_AI_CONDITION.ATK_UP => ADD_STATUS.ATTACK_UP,
        MONSTER_AI_CONDITION.ATK_DOWN => ADD_STATUS.ATTACK_DOWN,
        MONSTER_AI_CONDITION.DEF_UP => ADD_STATUS.DEFENCE_UP,
        MONSTER_AI_CONDITION.DEF_DOWN => ADD_STATUS.DEFENCE_DOWN,
        // Up and down of each element take turns here, while the statuses have all ups first.
        >= MONSTER_AI_CONDITION.ELEMENT_FIRE_UP and <= MONSTER_AI_CONDITION.ELEMENT_ALL_DOWN =>
            ((condition - MONSTER_AI_CONDITION.ELEMENT_FIRE_UP) % 2 == 0 ? ADD_STATUS.FIRE_UP : ADD_STATUS.FIRE_DOWN)
            + (condition - MONSTER_AI_CONDITION.ELEMENT_FIRE_UP) / 2,
        >= MONSTER_AI_CONDITION.SWORD_ELEMENT_FIRE and <= MONSTER_AI_CONDITION.VACCINATION =>
            ADD_STATUS.FIRE_WEAPON + (condition - MONSTER_AI_CONDITION.SWORD_ELEMENT_FIRE),
        MONSTER_AI_CONDITION.HUMMING => ADD_STATUS.HUMMING,
        MONSTER_AI_CONDITION.ANGEL => ADD_STATUS.ANGEL_LIGHT,
        MONSTER_AI_CONDITION.POISON => ADD_STATUS.POISON,
        MONSTER_AI_CONDITION.BURN => ADD_STATUS.BURNED,
        MONSTER_AI_CONDITION.SEAL => ADD_STATUS.SEALED,
        MONSTER_AI_CONDITION.SLEEP => ADD_STATUS.SLEEP,
        MONSTER_AI_CONDITION.DONT_MOVE => ADD_STATUS.NO_MOVE,
        MONSTER_AI_CONDITION.DONT_ACTION => ADD_STATUS.NO_ACTION,
        MONSTER_AI_CONDITION.ZOMBIE => ADD_STATUS.ZOMBIE,
        MONSTER_AI_CONDITION.KUAZO => ADD_STATUS.KUACKA,
        _ => ADD_STATUS.MAX,
    };
}
