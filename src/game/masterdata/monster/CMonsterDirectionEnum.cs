namespace Quorel;

/// <summary>Where a monster can look on the board.</summary>
public static class CMonsterDirectionEnum
{
    public enum MONSTER_DIRECTION
    {
        FRONT,
        RIGHT_FRONT,
        LEFT_FRONT,
        BACK,
        RIGHT_BACK,
        LEFT_BACK,
        MAX,
    }
}
