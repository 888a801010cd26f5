namespace Quorel;

/// <summary>
/// The rules by which spirits grow, and by which three of them make a deck. They only read the tables; a row that isn't there
/// counts as zeros.
/// </summary>
public static partial class SpiritFunctions
{
    /// <summary>What food of the spirit's own element gives.</summary>
    private const float OwnElement = 1.2f;

    /// <summary>The highest level of the spirit in its form; -1 for a form that there can't be.</summary>
    public static int GetSpiritLevelMax(int spirit_id)
    {
        var spirit = CSpiritData.GetData(spirit_id);
        var rank = CSpiritRankData.GetData(spirit.mRankId);
        switch (spirit.mEvoLevel)
        {
            case 1: return rank.mMaxLevel1;
            case 2: return rank.mMaxLevel2;
            default:
                SystemLog.OutputLogError("精霊の進化段階が不正です.");
                return -1;
        }
    }

    /// <summary>The experience that leads from a level to the next.</summary>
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

    public static int GetSpiritHp(int spirit_id, int level)
    {
        var s = CSpiritData.GetData(spirit_id);
        return AtLevel(level, s.mHpInitial,
            s.mHpGrowth20, s.mHpGrowth40, s.mHpGrowth50, s.mHpGrowth60, s.mHpGrowth80, s.mHpGrowth100);
    }

    public static int GetSpiritAttackPower(int spirit_id, int level)
    {
        var s = CSpiritData.GetData(spirit_id);
        return AtLevel(level, s.mAtkInitial,
            s.mAtkGrowth20, s.mAtkGrowth40, s.mAtkGrowth50, s.mAtkGrowth60, s.mAtkGrowth80, s.mAtkGrowth100);
    }

    public static int GetSpiritDefencePower(int spirit_id, int level)
    {
        var s = CSpiritData.GetData(spirit_id);
        return AtLevel(level, s.mDefInitial,
            s.mDefGrowth20, s.mDefGrowth40, s.mDefGrowth50, s.mDefGrowth60, s.mDefGrowth80, s.mDefGrowth100);
    }

    public static int GetSpiritElementPowerMain(int spirit_id, int level)
    {
        var s = CSpiritData.GetData(spirit_id);
        return AtLevel(level, s.mElementPowerMainInitial,
            s.mElementPowerMainGrowth20, s.mElementPowerMainGrowth40, s.mElementPowerMainGrowth50,
            s.mElementPowerMainGrowth60, s.mElementPowerMainGrowth80, s.mElementPowerMainGrowth100);
    }

    public static int GetSpiritElementPowerSub(int spirit_id, int level)
    {
        var s = CSpiritData.GetData(spirit_id);
        return AtLevel(level, s.mElementPowerSubInitial,
            s.mElementPowerSubGrowth20, s.mElementPowerSubGrowth40, s.mElementPowerSubGrowth50,
            s.mElementPowerSubGrowth60, s.mElementPowerSubGrowth80, s.mElementPowerSubGrowth100);
    }

    /// <summary>The gold that raising a spirit with some food costs; -1 without a spirit.</summary>
    /// <param name="list_item_param">The food. An entry is one piece, whatever its count.</param>
    public static int GetSpiritPowerUpCost(PlayerSpiritParameter spirit_param, List<PlayerItemParameter> list_item_param)
    {
        if (spirit_param.mSpiritId < 0) return -1;
        int rate = CSpiritData.GetData(spirit_param.mSpiritId).mRankId switch { 0 => 10, 1 => 15, 2 => 20, _ => 0 };
        int cost = spirit_param.mLevel * rate;
        foreach (var item in list_item_param) cost += CItemData.GetData(item.mItemId).mComposeCoin;
        return cost;
    }

    /// <summary>The experience that some food gives a spirit; -1 without a spirit.</summary>
    /// <inheritdoc cref="GetSpiritPowerUpCost"/>
    public static int GetSpiritExpGrowth(int spirit_id, List<PlayerItemParameter> list_item_param)
    {
        if (spirit_id < 0) return -1;
        int exp = 0;
        foreach (var item in list_item_param) exp += GetSpiritExpGrowth(spirit_id, item.mItemId);
        return exp;
    }

    /// <summary>The experience that a piece of food gives a spirit, or, without one, what it gives at least.</summary>
    public static int GetSpiritExpGrowth(int spirit_id, int item_id)
    {
        var item = CItemData.GetData(item_id);
        bool isOwnElement = spirit_id >= 0 && item.mElement == CSpiritData.GetData(spirit_id).mElementMain;
        return isOwnElement ? (int)(item.mSpiritPowerUpExp * OwnElement) : item.mSpiritPowerUpExp;
    }

    /// <summary>The points that some food gives to a spirit's skills: one a piece of its favourite; -1 without a spirit.</summary>
    /// <inheritdoc cref="GetSpiritPowerUpCost"/>
    public static int GetSpiritSkillExpGrowth(int spirit_id, List<PlayerItemParameter> list_item_param)
    {
        if (spirit_id < 0) return -1;
        int favourite = CSpiritData.GetData(spirit_id).mRuneExpItemId, exp = 0;
        foreach (var item in list_item_param)
        {
            if (item.mItemId == favourite) exp++;
        }
        return exp;
    }

    /// <summary>The gold that a spirit's evolution costs.</summary>
    public static int GetSpiritEvolutionCost(int spirit_id)
    {
        int cost = 0;
        foreach (var (item, number) in CSpiritData.GetData(spirit_id).EvolutionMaterials)
        {
            if (item >= 1) cost += CItemData.GetData(item).mComposeCoin * number;
        }
        return cost;
    }

    /// <summary>The form in which a spirit is born. Links and talks go by it.</summary>
    public static int GetFirstForm(int spirit_id)
    {
        if (spirit_id < 0) return spirit_id;
        for (int before; (before = CSpiritData.GetData(spirit_id).mEvoBeforeSpiritId) >= 1;) spirit_id = before;
        return spirit_id;
    }

    /// <summary>A power grows by the same amount a level up to level 20, then by another up to 40, and so on.</summary>
    private static int AtLevel(
        int level, int initial, float to20, float to40, float to50, float to60, float to80, float from80)
    {
        float value = initial;
        for (int n = 2; n <= level; n++)
        {
            value += n <= 20 ? to20 : n <= 40 ? to40 : n <= 50 ? to50 : n <= 60 ? to60 : n <= 80 ? to80 : from80;
        }
        return (int)value;
    }
}
