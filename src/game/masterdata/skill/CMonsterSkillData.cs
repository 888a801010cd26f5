namespace Quorel;

/// <summary></summary>
public abstract class CMonsterSkillData : Table<CMonsterSkillData.SMonsterSkillData>
{
    public static TableRows<SMonsterSkillData> mMonsterSkillDataStructDic => Rows;

    public struct SMonsterSkillData
    {
        public int mMONSTER_SKILL_ID;
        public int mSkillCategory;
        public bool mIsMagic;
        public int mElement;
        public int mPower;
        public int mAccuracy;
        public int mCritical;
        public int mRange;
        public int mSkillTarget;
        public int mSkillExtentType;
        [RefersTo<CAddStatusData>] public int mAddStatus1;
        public int mAddStatusProb1;
        public int mAddStatusPower1;
        public int mAddStatusCount1;
        public int mAddStatus2;
        public int mAddStatusProb2;
        public int mAddStatusPower2;
        public int mAddStatusCount2;
        public int mAddStatus3;
        public int mAddStatusProb3;
        public int mAddStatusPower3;
        public int mAddStatusCount3;
        [RefersTo<CMonsterActionTimeData>] public int mSkillActionId;
        [RefersTo<CMonsterSkillNameText>] public int mSkillNameId;
        [RefersTo<CMonsterSkillDescriptionText>] public int mSkillDescriptionId;
    }
}
