namespace Quorel;

/// <summary>Whom a skill reaches among those who stand in its area.</summary>
public static class CSkillTargetData
{
    public enum SKILL_TARGET
    {
        NONE,
        PLAYER,
        ENEMY,
        TREE,
        ENEMY_AND_TREE,
        HEX_EMPTY,
        MAX,
    }
}
