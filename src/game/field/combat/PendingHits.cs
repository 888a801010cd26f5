using static Quorel.CAddStatusData;

namespace Quorel;

/// <summary>
/// The hits that somebody in the field has taken but that haven't been seen yet. A blow is decided as a whole, at once; each
/// strike of the attacker's action then shows the next hit.
/// </summary>
public sealed class PendingHits
{
    /// <summary>What each hit takes; what it gives back is negative.</summary>
    public List<int> Amounts { get; } = [];

    public List<bool> Misses { get; } = [];

    public List<bool> Criticals { get; } = [];

    public int Count => Amounts.Count;

    public void Add(int amount, bool is_miss = false, bool is_critical = false)
    {
        Amounts.Add(amount);
        Misses.Add(is_miss);
        Criticals.Add(is_critical);
    }

    public void RemoveFirst()
    {
        Amounts.RemoveAt(0);
        Misses.RemoveAt(0);
        Criticals.RemoveAt(0);
    }

    public void Clear()
    {
        Amounts.Clear();
        Misses.Clear();
        Criticals.Clear();
    }

    /// <summary>
    /// Spreads an amount over the hits of a skill, the last of which takes the rest. Each hit may miss; each that lands tries
    /// the skill's statuses.
    /// </summary>
    /// <param name="total">Negative for healing. Of several hits that hurt, the last one always lands.</param>
    /// <param name="try_status">Takes status, chance, power and turns.</param>
    /// <returns>What the hits that have landed take together, and whether one has missed.</returns>
    public (int Sum, bool HasMissed) Strike(
        FieldSkill skill, int total, bool is_critical, Action<ADD_STATUS, int, int, int> try_status)
    {
        int sum = 0;
        bool hasMissed = false;
        for (int i = 0; i < skill.Hits; i++)
        {
            bool isLast = i == skill.Hits - 1, isSure = isLast && i > 0 && total > 0;
            bool isMiss = Dice.Range(0, 100) >= skill.Accuracy && !isSure;
            int amount = isMiss ? 0 : total / skill.Hits + (isLast ? total % skill.Hits : 0);
            Add(amount, isMiss, is_critical && i == 0);
            sum += amount;
            hasMissed |= isMiss;
            if (isMiss) continue;
            foreach (var (status, chance, power, count) in skill.Statuses)
            {
                if (status != (int)ADD_STATUS.NORMAL) try_status((ADD_STATUS)status, chance, power, count);
            }
        }
        return (sum, hasMissed);
    }

    /// <summary>
    /// Some statuses decide by themselves how much the blow takes that brings or finds them, and are gone with it.
    /// </summary>
    /// <param name="may_be_killed">Whether KILLED counts, too.</param>
    /// <returns>What the blow takes; none without such a status.</returns>
    public int? TakeByStatus(List<FieldCharacterAddStatusParameter> statuses, int hp, int max_hp, bool may_be_killed)
    {
        for (int i = 0; i < statuses.Count; i++)
        {
            var status = statuses[i];
            int amount;
            switch (status.mAddStatus)
            {
                case ADD_STATUS.KILLED when may_be_killed: amount = max_hp; break;
                case ADD_STATUS.DANGER: amount = Math.Max(0, hp - (int)(max_hp * 0.25f)); break;
                case ADD_STATUS.PERCENT_DAMAGE: amount = Math.Min((int)(status.mPower * hp / 100f), hp - 1); break;
                default: continue;
            }
            Amounts[0] = amount;
            Misses[0] |= status.mAddStatus == ADD_STATUS.DANGER && amount == 0;
            statuses.RemoveAt(i);
            return amount;
        }
        return null;
    }
}
