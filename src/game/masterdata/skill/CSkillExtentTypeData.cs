namespace Quorel;

/// <summary></summary>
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
        public int mSKILL_EXTENT_TYPE;
        [RefersTo<CEffectResourceData>, OrNone] public int mSkillExtentEffect01;
        public int mSkillExtentEffect02;
        public int mSkillExtentEffect03;
        public int mSkillExtentEffect04;
        public int mSkillExtentEffect05;
        public int mSkillExtentEffect06;
        public int mSkillExtentEffect07;
        [RefersTo<CSkillExtentNameText>] public int mSkillExtentNameId;
    }
}
