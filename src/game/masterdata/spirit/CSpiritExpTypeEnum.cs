namespace Quorel;

/// <summary>The curves by which spirits gain levels: columns of <see cref="CSpiritExpTypeData"/>, the quickest first.</summary>
public static class CSpiritExpTypeEnum
{
    public enum SPIRIT_EXP_TYPE { EXP_80_01_TYPE, EXP_100_01_TYPE, EXP_105_01_TYPE, EXP_125_01_TYPE, MAX }
}
