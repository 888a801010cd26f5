/*
 * Numbers the sizes from 0 to 3, which makes MAX their count.
 */
namespace Quorel;

/// <summary>How large monsters are.</summary>
public static class CMonsterSizeCategoryData
{
    public enum MONSTER_SIZE_CATEGORY
    {
        SIZE_S,
        SIZE_M,
        SIZE_L,
        SIZE_LL,
        MAX,
    }
}
