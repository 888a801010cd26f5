namespace Quorel;

/// <summary>What a skill does to each of its targets. Nothing uses those from RUNE_GAUGE on.</summary>
public static class CSkillCategoryData
{
    public enum SKILL_CATEGORY
    {
        NONE,
        DAMAGE,
        HEAL,
        CURE_BAD_STATUS,
        ABSORB,
        RUNE_GAUGE,
        TRAP,
        WARP,
        SKIP_ENEMY_PHASE,
        MAX,
    }
}
