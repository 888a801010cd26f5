namespace Quorel;

/// <summary>Which of its skills a monster's rule uses. The last two are no skill.</summary>
public static class CMonsterAIActionEnum
{
    public enum MONSTER_AI_ACTION
    {
        ATTACK_01,
        ABILITY_01,
        ABILITY_02,
        ABILITY_03,
        ABILITY_04,
        ABILITY_05,
        MAX,
    }
}
