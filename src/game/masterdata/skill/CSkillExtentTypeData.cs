namespace Quorel;

/// <summary>The shapes that skills cover on the board, each with the effects that show it around the hero, by range.</summary>
public abstract class CSkillExtentTypeData : Table<CSkillExtentTypeData.SSkillExtentTypeData>
{
    public static TableRows<SSkillExtentTypeData> mSkillExtentTypeDataStructDic => Rows;

    public enum SKILL_EXTENT_TYPE
    {
        NONE,
        USER,
        SINGLE,
        CIRCLE,
        LINE_ALL_DIRECTION,
        LINE_DUAL_DIRECTION,
        LINE_SINGLE_DIRECTION,
        CONE,
        ALL,
        MAX,
    }

    public struct SSkillExtentTypeData
    {
        [Named] public int mSKILL_EXTENT_TYPE;
        [RefersTo<CEffectResourceData>, OrNone] public int mSkillExtentEffect01;
        [RefersTo<CEffectResourceData>, OrNone] public int mSkillExtentEffect02;
        [RefersTo<CEffectResourceData>, OrNone] public int mSkillExtentEffect03;
        [RefersTo<CEffectResourceData>, OrNone] public int mSkillExtentEffect04;
        [RefersTo<CEffectResourceData>, OrNone] public int mSkillExtentEffect05;
        [RefersTo<CEffectResourceData>, OrNone] public int mSkillExtentEffect06;
        [RefersTo<CEffectResourceData>, OrNone] public int mSkillExtentEffect07;
        [RefersTo<CSkillExtentNameText>] public int mSkillExtentNameId;

        /// <summary>Whether skills of this shape show it at all.</summary>
        public readonly bool HasEffects =>
            (SKILL_EXTENT_TYPE)mSKILL_EXTENT_TYPE is >= SKILL_EXTENT_TYPE.CIRCLE and <= SKILL_EXTENT_TYPE.CONE;

        /// <summary>The effect for a range; none, a negative number, where there is none.</summary>
        public readonly int EffectAt(int range) => range switch
        {
            1 => mSkillExtentEffect01,
            2 => mSkillExtentEffect02,
            3 => mSkillExtentEffect03,
            4 => mSkillExtentEffect04,
            5 => mSkillExtentEffect05,
            6 => mSkillExtentEffect06,
            7 => mSkillExtentEffect07,
            _ => -1,
        };
    }
}
