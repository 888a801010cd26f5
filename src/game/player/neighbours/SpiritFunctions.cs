/*
 * Works out the experience a spirit needs at a level, and the hit points, attack, defence and
 * element power of a whole deck, from the master data. Each total first lets IsDeck check the
 * deck's length and gives -1 if it is wrong. It then adds up AtLevel for the slots that count, on
 * top of the player's own value except for element power. Last, Linked scales the sum by the
 * passive skill of a matching link.
 */
using static Quorel.CElementData;

namespace Quorel.Borrowed;

/// <summary>How spirits grow, and what a deck of them is worth.</summary>
public static class SpiritFunctions
{
    /// <summary>
    /// The last level of each bracket, in the order of the growth arrays: level 20 still grows by
    /// the first entry, level 21 by the second. The int.MaxValue at the end keeps the bracket index
    /// within the six entries.
    /// </summary>
    private static readonly int[] growthUntil = [20, 40, 50, 60, 80, int.MaxValue];

    /// <summary>
    /// The level picks the row and the spirit's mExpType the column; an unknown type gives -1.
    /// </summary>
    public static int GetSpiritNextExp(int spirit_id, int level)
    {
        var next = CSpiritExpTypeData.GetData(level);
        return CSpiritData.GetData(spirit_id).mExpType switch
        {
            0 => next.mNext_80,
            1 => next.mNext_100,
            2 => next.mNext_105,
            3 => next.mNext_125,
            _ => -1,
        };
    }

    public static int GetTotalHp(int player_level, PlayerSpiritParameter[] array_spirit_param)
    {
        if (!IsDeck(array_spirit_param)) return -1;
        int total = CPlayerLevelData.GetData(player_level).mHp;
        foreach (var spirit in array_spirit_param) total += AtLevel(spirit, s => (s.mHpInitial,
            [s.mHpGrowth20, s.mHpGrowth40, s.mHpGrowth50, s.mHpGrowth60, s.mHpGrowth80, s.mHpGrowth100]));
        return Linked(total, array_spirit_param, s => s.mHitPointCoefficient);
    }

    public static int GetTotalAttackPower(int player_level, PlayerSpiritParameter[] array_spirit_param)
    {
        if (!IsDeck(array_spirit_param)) return -1;
        int total = CPlayerLevelData.GetData(player_level).mAtk;
        // Only the first two slots add attack; defence comes from the third alone.
        foreach (var spirit in array_spirit_param[..2]) total += AtLevel(spirit, s => (s.mAtkInitial,
            [s.mAtkGrowth20, s.mAtkGrowth40, s.mAtkGrowth50, s.mAtkGrowth60, s.mAtkGrowth80, s.mAtkGrowth100]));
        return Linked(total, array_spirit_param, s => s.mAttackPowerCoefficient);
    }

    public static int GetTotalDefencePower(int player_level, PlayerSpiritParameter[] array_spirit_param)
    {
        if (!IsDeck(array_spirit_param)) return -1;
        int total = CPlayerLevelData.GetData(player_level).mDef + AtLevel(array_spirit_param[2], s => (s.mDefInitial,
            [s.mDefGrowth20, s.mDefGrowth40, s.mDefGrowth50, s.mDefGrowth60, s.mDefGrowth80, s.mDefGrowth100]));
        return Linked(total, array_spirit_param, s => s.mDefencePowerCoefficient);
    }

    public static int GetTotalElementPower(PlayerSpiritParameter[] array_spirit_param, ELEMENT element)
    {
        if (!IsDeck(array_spirit_param)) return -1;
        int total = 0;
        // The main element is tested first, so a spirit with the same main and sub element counts
        // once, by its main values.
        foreach (var spirit in array_spirit_param) total += AtLevel(spirit, s => s.mElementMain == (int)element
            ? (s.mElementPowerMainInitial,
                [s.mElementPowerMainGrowth20, s.mElementPowerMainGrowth40, s.mElementPowerMainGrowth50,
                s.mElementPowerMainGrowth60, s.mElementPowerMainGrowth80, s.mElementPowerMainGrowth100])
            : s.mElementSub == (int)element
            ? (s.mElementPowerSubInitial,
                [s.mElementPowerSubGrowth20, s.mElementPowerSubGrowth40, s.mElementPowerSubGrowth50,
                s.mElementPowerSubGrowth60, s.mElementPowerSubGrowth80, s.mElementPowerSubGrowth100])
            : (0, new float[6]));
        return Linked(total, array_spirit_param, s => element switch
        {
            ELEMENT.FIRE => s.mFirePowerCoefficient,
            ELEMENT.WATER => s.mWaterPowerCoefficient,
            ELEMENT.WIND => s.mWindPowerCoefficient,
            ELEMENT.LIGHT => s.mLightPowerCoefficient,
            ELEMENT.DARK => s.mDarkPowerCoefficient,
            _ => 100,
        });
    }

    private static bool IsDeck(PlayerSpiritParameter[] deck)
    {
        if (deck.Length == DefineSpirit.SPIRIT_EQUIP_NUM) return true;
        SystemLog.OutputLogError("精霊パラメータ配列の長さが不正です.");
        return false;
    }

    /// <summary>A stat grows by an amount a level, which differs between brackets of levels.</summary>
    private static int AtLevel(PlayerSpiritParameter spirit, Func<CSpiritData.SSpiritData, (int First, float[] Growth)> stat)
    {
        if (spirit.mSpiritId < 0) return 0;
        var (first, growth) = stat(CSpiritData.GetData(spirit.mSpiritId));
        float value = first;
        for (int level = 2, bracket = 0; level <= spirit.mLevel; level++)
        {
            // A single step is enough, since the level rises by one and the limits ascend. Level
            // 22 gives first + 19 × growth[0] + 2 × growth[1].
            if (level > growthUntil[bracket]) bracket++;
            value += growth[bracket];
        }
        // The fraction is dropped for each spirit, before the deck is summed.
        return (int)value;
    }

    /// <summary>
    /// Applies one link at most, the first in the table's enumeration that the deck fulfils. The
    /// coefficient is a percentage: a total of 250 at 120 becomes 300. Without a link the total
    /// stays as it is.
    /// </summary>
    private static int Linked(
        int total, PlayerSpiritParameter[] deck, Func<CPassiveSkillData.SPassiveSkillData, int> coefficient)
    {
        Span<int> forms = stackalloc int[deck.Length];
        for (int i = 0; i < forms.Length; i++) forms[i] = FirstForm(deck[i].mSpiritId);
        foreach (var link in CSpiritLinkData.mSpiritLinkDataStructDic.Values)
        {
            if (link.mLinkSpiritId1 < 1 || !forms.Contains(link.mLinkSpiritId1)) continue;
            if (link.mLinkSpiritId2 < 1 || !forms.Contains(link.mLinkSpiritId2)) continue;
            // The third spirit is optional: an id below 1 asks for none.
            if (link.mLinkSpiritId3 >= 1 && !forms.Contains(link.mLinkSpiritId3)) continue;
            return (int)((float)total * coefficient(CPassiveSkillData.GetData(link.mPassiveSkill)) / 100f);
        }
        return total;
    }

    /// <summary>
    /// Follows mEvoBeforeSpiritId back until it is below 1, so an evolved spirit still counts for
    /// the links of its first form. Negative ids, the empty slots, return before the lookup and
    /// match no link.
    /// </summary>
    private static int FirstForm(int spirit_id)
    {
        if (spirit_id < 0) return spirit_id;
        for (int before; (before = CSpiritData.GetData(spirit_id).mEvoBeforeSpiritId) >= 1;) spirit_id = before;
        return spirit_id;
    }
}
