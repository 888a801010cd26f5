using static Quorel.CAddStatusData;
using static Quorel.CAddStatusLinkData;
using static Quorel.CElementData;

namespace Quorel;

/// <summary>
/// How strong the player is, and what blows and cures do to him. His hit points change at once; what is seen of it follows hit
/// by hit.
/// </summary>
public sealed partial class FieldPlayerManager
{
    /// <summary>With so little left, the player shows it, and links that wait for it wake.</summary>
    private const float DangerShare = 0.25f;

    private readonly PendingHits hits = new();

    /// <summary>The latest amount, negative for healing, -1 when everything has been seen.</summary>
    private int mDamage = -1;

    private bool mIsDamagePop;

    // Hit by hit, what hasn't been seen yet.
    public List<int> mListDamage => hits.Amounts;

    public List<bool> mListFlagMiss => hits.Misses;

    private bool IsInDanger => mFieldPlayerParameter.mHp <= mFieldPlayerParameter.mMaxHp * DangerShare;

    public int GetHp() => mFieldPlayerParameter.mHp;

    public int GetMaxHp() => mFieldPlayerParameter.mMaxHp;

    /// <summary>Attack as statuses and links make it.</summary>
    public int GetAttackPower() => WithLinks(
        Statuses.Apply(mFieldPlayerParameter.mAttackPower, ADD_STATUS.ATTACK_UP, ADD_STATUS.ATTACK_DOWN),
        ADD_STATUS_LINK.LINK_ATTACK_UP);

    /// <summary>Defence as statuses and links make it.</summary>
    public int GetDefencePower() => WithLinks(
        Statuses.Apply(mFieldPlayerParameter.mDefencePower, ADD_STATUS.DEFENCE_UP, ADD_STATUS.DEFENCE_DOWN),
        ADD_STATUS_LINK.LINK_DEFENCE_UP);

    /// <summary>The power of an element as statuses and links make it.</summary>
    public int GetElementPower(ELEMENT element)
    {
        if (element == ELEMENT.NORMAL) return 0;
        int index = element - ELEMENT.FIRE;
        int power = Statuses.Apply(
            mFieldPlayerParameter.mArrayElementPower[index],
            ADD_STATUS.FIRE_UP + index, ADD_STATUS.ALL_ELEMENT_DOWN, ADD_STATUS.ALL_ELEMENT_UP);
        return WithLinks(power, ADD_STATUS_LINK.LINK_FIRE_UP + index, ADD_STATUS_LINK.LINK_ALL_ELEMENT_UP);
    }

    public int GetElementPowerAll()
    {
        int sum = 0;
        for (var element = ELEMENT.FIRE; element <= ELEMENT.DARK; element++) sum += GetElementPower(element);
        return sum;
    }

    /// <summary>How many spirits of the deck are of an element.</summary>
    public int GetElementSpiritNum(ELEMENT element)
    {
        int count = 0;
        foreach (var spirit in mFieldPlayerParameter.mArraySpirit)
        {
            if (element == ELEMENT.NORMAL || spirit.mSpiritId < 0) continue;
            if (CSpiritData.GetData(spirit.mSpiritId).mElementMain == (int)element) count++;
        }
        return count;
    }

    /// <summary>An enemy's skill strikes the player.</summary>
    /// <param name="user_hex_id">Where it comes from, -1 for everywhere.</param>
    public void AttackedByMonsterSkill(int skill_id, int attack_power, int user_hex_id)
    {
        Statuses.Wake();
        var skill = FieldSkill.OfMonster(skill_id);
        int damage = Roll(skill, attack_power, out bool isCritical);
        TurnTo(user_hex_id);
        TakeBlow(skill, damage, isCritical);
    }

    /// <summary>A skill of the player's own covers his hex, too.</summary>
    public void AttackedByActiveSkill(int skill_id, int attack_power)
    {
        Statuses.Wake();
        var skill = FieldSkill.OfPlayer(skill_id, is_kuacka: false, IsMinigame01);
        int damage = Roll(skill, attack_power, out bool isCritical);
        TakeBlow(skill, damage, isCritical);
    }

    public void HealedByMonsterSkill(int skill_id, int user_hex_id)
    {
        TurnTo(user_hex_id);
        Heal(FieldSkill.OfMonster(skill_id), isOwn: false);
    }

    public void HealedByActiveSkill(int skill_id) =>
        Heal(FieldSkill.OfPlayer(skill_id, is_kuacka: false, IsMinigame01), isOwn: true);

    public void Attacked(int skill_id, bool is_monster_skill, int attack_power, int user_hex_id)
    {
        if (is_monster_skill) AttackedByMonsterSkill(skill_id, attack_power, user_hex_id);
        else AttackedByActiveSkill(skill_id, attack_power);
    }

    public void Healed(int skill_id, bool is_monster_skill, int user_hex_id)
    {
        if (is_monster_skill) HealedByMonsterSkill(skill_id, user_hex_id);
        else HealedByActiveSkill(skill_id);
    }

    /// <summary>Changes the hit points; a negative amount heals. The end itself comes with the last hit that is seen.</summary>
    public void HpDamaged(int damage)
    {
        ref var player = ref mFieldPlayerParameter;
        player.mIsNoDamage &= damage <= 0;
        mDamage = damage;
        mIsDamagePop = true;
        player.mHp = Math.Clamp(player.mHp - damage, 0, player.mMaxHp);
        if (player.mHp < 1) mEnemyManager.SetStateWait();
        RefreshDanger();
    }

    /// <summary>Lets all shapes of the player look as weak as he is.</summary>
    private void RefreshDanger()
    {
        foreach (var form in forms) form.SetDanger(IsInDanger);
    }

    private int WithLinks(int value, ADD_STATUS_LINK link, ADD_STATUS_LINK other = ADD_STATUS_LINK.MAX)
    {
        foreach (var entry in ActiveLinks)
        {
            if (entry.mAddStatusLink == link || entry.mAddStatusLink == other)
                value = FieldStatuses.Percent(value, 100 + entry.mPower);
        }
        return value;
    }

    /// <summary>
    /// What a blow takes: at least 1 a hit. Defence, the element's power and its spirits soften it, unless it is critical.
    /// </summary>
    private int Roll(FieldSkill skill, int attack_power, out bool is_critical)
    {
        is_critical = Dice.Range(0, 100) < skill.Critical;
        if (IsMinigame01) return Math.Max(attack_power, skill.Hits);
        float strength = skill.Strength(attack_power, Dice.Range(0.9f, 1.1f));
        if (is_critical) return Math.Max((int)(strength * 1.5f), skill.Hits);
        int defence = skill.IsDirect ? 0 : GetDefencePower() / 4;
        int resistance = GetElementPower(skill.Element) + GetElementSpiritNum(skill.Element) * 50;
        return Math.Max((int)((strength - defence) * 100 / (100 + resistance)), skill.Hits);
    }

    private void TurnTo(int user_hex_id)
    {
        if (user_hex_id < 0 || IsAddStatus(ADD_STATUS.SLEEP)) return;
        mPlayerAvatarRootController.SetRotating(mHexManager.GetHexPosition(user_hex_id));
    }

    private void TakeBlow(FieldSkill skill, int damage, bool is_critical)
    {
        if (skill.Hits == 0) return;
        ref var player = ref mFieldPlayerParameter;
        var (sum, hasMissed) = hits.Strike(skill, damage, is_critical, CheckAddStatus);
        if (hits.TakeByStatus(Statuses, player.mHp, player.mMaxHp, may_be_killed: false) is { } amount)
        {
            HpDamaged(amount);
            return;
        }
        CheckRemoveStatus(skill.Ends.Bad, skill.Ends.Good, skill.Ends.All);
        if (skill.Power >= 1 || hasMissed) HpDamaged(sum);
    }

    /// <param name="isOwn">Of the player's own skills, the dice minigame takes the bare power.</param>
    private void Heal(FieldSkill skill, bool isOwn)
    {
        int max = mFieldPlayerParameter.mMaxHp;
        float luck = Dice.Range(0.9f, 1.1f);
        int amount = isOwn && IsMinigame01 ? skill.Power
            : skill.Power >= 100 ? max
            : (int)(luck * (max * (skill.Power + HealBonus(10)) / 100));
        amount = Math.Max(amount, 1);
        if (skill.Hits == 0) return;
        var (_, hasMissed) = hits.Strike(skill, -amount, is_critical: false, CheckAddStatus);
        CheckRemoveStatus(skill.Ends.Bad, skill.Ends.Good, skill.Ends.All);
        if (skill.Power >= 1 || hasMissed) HpDamaged(-amount);
    }

    /// <summary>The elements' powers help every cure a little, in percent points.</summary>
    private float HealBonus(float most) => Math.Min(GetElementPowerAll() / 3 * 0.08f, most);
}
