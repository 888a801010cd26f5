namespace Quorel;

/// <summary>Of whom the conditions of a monster's rule speak; USER is the monster itself.</summary>
public static class CMonsterAIConditionTargetData
{
    public enum MONSTER_AI_CONDITION_TARGET
    {
        NONE,
        PLAYER,
        ENEMY,
        USER,
        MAX,
    }
}
