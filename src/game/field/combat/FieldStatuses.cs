using System.Runtime.InteropServices;
using static Quorel.CAddStatusData;

namespace Quorel;

/// <summary>The rules of lasting statuses that hold for the player and for monsters alike.</summary>
internal static class FieldStatuses
{
    /// <summary>Statuses of a group drive each other out. Monsters only know the first three groups.</summary>
    public enum Rivals { NONE, ATTACK, DEFENCE, ELEMENT, TIRED, ANGEL, FORM, WEAPON, DICE }

    public static bool Has(this List<FieldCharacterAddStatusParameter> statuses, ADD_STATUS status) => statuses.Find(status) >= 0;

    /// <summary>The place of a status, -1 for none; there is one of each kind at the most.</summary>
    public static int Find(this List<FieldCharacterAddStatusParameter> statuses, ADD_STATUS status)
    {
        for (int i = 0; i < statuses.Count; i++)
        {
            if (statuses[i].mAddStatus == status) return i;
        }
        return -1;
    }

    /// <summary>A blow ends sleep, which is seen with the next hit.</summary>
    public static void Wake(this List<FieldCharacterAddStatusParameter> statuses)
    {
        int sleep = statuses.Find(ADD_STATUS.SLEEP);
        if (sleep >= 0) CollectionsMarshal.AsSpan(statuses)[sleep].mCount = 0;
    }

    /// <summary>
    /// Gives a status, or refreshes it with the larger power and count. Hurting and healing by the turn only cancel each
    /// other; what else it drives out ends with the next hit that is seen.
    /// </summary>
    /// <param name="last_rivals">The last group that counts.</param>
    /// <returns>Whether it is a new one.</returns>
    public static bool Give(
        this List<FieldCharacterAddStatusParameter> statuses, ADD_STATUS status, int power, int count, Rivals last_rivals)
    {
        var held = CollectionsMarshal.AsSpan(statuses);
        bool isCancelled = false;
        foreach (ref var entry in held)
        {
            if (!Cancel(entry.mAddStatus, status)) continue;
            entry.mCount = 0;
            isCancelled = true;
        }
        if (isCancelled) return false;

        var group = GroupOf(status);
        foreach (ref var entry in held)
        {
            if (group == Rivals.NONE || group > last_rivals || GroupOf(entry.mAddStatus) != group) continue;
            if (entry.mAddStatus != status) entry.mCount = 0;
        }
        foreach (ref var entry in held)
        {
            if (entry.mAddStatus != status) continue;
            entry.mIsStarted = false;
            entry.mPower = Math.Max(entry.mPower, power);
            entry.mCount = Math.Max(entry.mCount, count);
            return false;
        }
        statuses.Add(new() { mAddStatus = status, mPower = power, mCount = count });
        return true;
    }

    /// <summary>Cures: ends bad statuses, good ones or all, which is seen with the next hit.</summary>
    public static void End(this List<FieldCharacterAddStatusParameter> statuses, bool bad, bool good, bool all)
    {
        foreach (ref var entry in CollectionsMarshal.AsSpan(statuses))
        {
            if (all || (CAddStatusData.GetData((int)entry.mAddStatus).mIsBadStatus ? bad : good)) entry.mCount = 0;
        }
    }

    /// <summary>A power as the statuses make it, one after the other: those that raise or lower it, and tiredness.</summary>
    public static int Apply(
        this List<FieldCharacterAddStatusParameter> statuses, int value, ADD_STATUS up, ADD_STATUS down,
        ADD_STATUS other_up = ADD_STATUS.MAX)
    {
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(statuses))
        {
            if (entry.mAddStatus is ADD_STATUS.TIRED_NORMAL or ADD_STATUS.TIRED_DARK) value = (int)(value * 0.5f);
            else if (entry.mAddStatus == up || entry.mAddStatus == other_up) value = Percent(value, 100 + entry.mPower);
            else if (entry.mAddStatus == down) value = Percent(value, 100 - entry.mPower);
        }
        return value;
    }

    public static int Percent(int value, int percent) => (int)(value * percent / 100f);

    private static bool Cancel(ADD_STATUS held, ADD_STATUS given) => held == ADD_STATUS.HUMMING
        ? given is ADD_STATUS.POISON or ADD_STATUS.BURNED
        : given == ADD_STATUS.HUMMING && held is ADD_STATUS.POISON or ADD_STATUS.BURNED;

    private static Rivals GroupOf(ADD_STATUS status) => status switch
    {
        ADD_STATUS.ATTACK_UP or ADD_STATUS.ATTACK_DOWN => Rivals.ATTACK,
        ADD_STATUS.DEFENCE_UP or ADD_STATUS.DEFENCE_DOWN => Rivals.DEFENCE,
        >= ADD_STATUS.FIRE_UP and <= ADD_STATUS.ALL_ELEMENT_UP => Rivals.ELEMENT,
        >= ADD_STATUS.FIRE_DOWN and <= ADD_STATUS.ALL_ELEMENT_DOWN => Rivals.ELEMENT,
        ADD_STATUS.TIRED_NORMAL or ADD_STATUS.TIRED_DARK => Rivals.TIRED,
        >= ADD_STATUS.ANGEL_LIGHT and <= ADD_STATUS.ANGEL_WIND => Rivals.ANGEL,
        ADD_STATUS.ANGEL_FIRE or ADD_STATUS.ANGEL_WATER => Rivals.ANGEL,
        ADD_STATUS.ZOMBIE or ADD_STATUS.KUACKA => Rivals.FORM,
        >= ADD_STATUS.FIRE_WEAPON and <= ADD_STATUS.DARK_WEAPON => Rivals.WEAPON,
        _ => IsDice(status) ? Rivals.DICE : Rivals.NONE,
    };
}
