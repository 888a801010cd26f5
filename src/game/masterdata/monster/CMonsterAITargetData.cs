namespace Quorel;

/// <summary>What a monster's rule aims at; USER is the monster itself.</summary>
public static class CMonsterAITargetData
{
    public enum MONSTER_AI_TARGET
    {
        NONE,
        CONDITION_TARGET,
        PLAYER,
        ENEMY,
        USER,
        TREE,
        TREASUREBOX,
        MAX,
    }
}
