namespace Quorel;

/// <summary>How a monster moves by a rule. TYPE_CHICKEN flees; the others all go for their target.</summary>
public static class CMonsterAICategoryData
{
    public enum MONSTER_AI_CATEGORY
    {
        TYPE_ASSAULT,
        TYPE_AMBUSH,
        TYPE_CHICKEN,
        TYPE_SUPPORT,
        TYPE_RUNDAM,
        TYPE_RANGE,
        MAX,
    }
}
