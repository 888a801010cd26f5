using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>What becomes of a spirit that gains experience, for itself and for its skills.</summary>
public readonly struct SpiritForecast
{
    public SpiritForecast(PlayerSpiritParameter spirit, int gained_exp, int gained_skill_exp)
    {
        int id = spirit.mSpiritId, last = SpiritFunctions.GetSpiritLevelMax(id);
        Level = spirit.mLevel;
        SkillLevel = spirit.mSkillLevel;
        IsGrown = spirit.mLevel >= last;
        if (!IsGrown)
        {
            float next = Math.Max(SpiritFunctions.GetSpiritNextExp(id, spirit.mLevel), 1);
            int exp = spirit.mExp + Math.Max(gained_exp, 0);
            PartBefore = spirit.mExp / next;
            PartAfter = exp / next;
            ExpLeft = Math.Max((int)next - exp, 0);
            for (int step; Level < last && exp >= (step = SpiritFunctions.GetSpiritNextExp(id, Level)); Level++) exp -= step;
        }
        SkillPoints = SkillPointsAfter = SPIRIT_SKILL_GAUGE_MAX;
        if (spirit.mSkillLevel >= SPIRIT_SKILL_LEVEL_MAX) return;
        SkillPoints = spirit.mSkillExp;
        SkillPointsAfter = spirit.mSkillExp + Math.Max(gained_skill_exp, 0);
        SkillLevel = Math.Min(spirit.mSkillLevel + SkillPointsAfter / SPIRIT_SKILL_GAUGE_MAX, SPIRIT_SKILL_LEVEL_MAX);
    }

    /// <summary>Whether the spirit has reached its last level before; it gains no more then.</summary>
    public bool IsGrown { get; }

    /// <summary>The level that it reaches.</summary>
    public int Level { get; }

    /// <summary>What is missing to the level after the present one.</summary>
    public int ExpLeft { get; }

    /// <summary>The part of the way to that level that lies behind the spirit, before and after; above 1 it is passed.</summary>
    public float PartBefore { get; } = 1;

    /// <inheritdoc cref="PartBefore"/>
    public float PartAfter { get; } = 1;

    /// <summary>The level that its skills reach.</summary>
    public int SkillLevel { get; }

    /// <summary>The points of its skills, before and after; they may be more than a level takes.</summary>
    public int SkillPoints { get; }

    /// <inheritdoc cref="SkillPoints"/>
    public int SkillPointsAfter { get; }
}
