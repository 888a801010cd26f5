namespace Quorel;

/// <summary></summary>
public abstract class CActiveSkillData : Table<CActiveSkillData.SActiveSkillData>
{
    public static TableRows<SActiveSkillData> mActiveSkillDataStructDic => Rows;

    public struct SActiveSkillData
    {
        public int mACTIVE_SKILL_ID;
        public int mSkillCategory;
        public bool mIsMagic;
        public int mElement;
        public int mSkillLevel;
        public int mPower;
        public bool mIsDirect;
        public bool mIsContradictBad;
        public bool mIsContradictGood;
        public bool mIsContradictAll;
        public int mAccuracy;
        public int mCritical;
        [RefersTo<CSkillExtentTypeData>] public int mRange;
        public int mSkillTarget;
        public int mSkillExtentType;
        public int mUseMana;
        public int mAddStatus1;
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
        public int mSkillNormalActionId;
        [RefersTo<CActiveSkillNameText>] public int mSkillNameId;
        [RefersTo<CActiveSkillDescriptionText>] public int mSkillDescriptionId;
        public string? mIconAtlasName;
    }
}
