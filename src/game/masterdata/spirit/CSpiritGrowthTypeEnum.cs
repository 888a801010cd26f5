namespace Quorel;

/// <summary>Names for the pace at which spirits grow. No table uses them: each spirit's row has its own numbers.</summary>
public static class CSpiritGrowthTypeEnum
{
    public enum SPIRIT_GROWTH_TYPE { H_SPEED_TYPE, SPEED_TYPE, NORMAL_TYPE, SLOW_TYPE, H_SLOW_TYPE, MAX }
}
