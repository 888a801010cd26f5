namespace Quorel;

/// <summary></summary>
public abstract class CPassiveSkillData : Table<CPassiveSkillData.SPassiveSkillData>
{
    public static TableRows<SPassiveSkillData> mPassiveSkillDataStructDic => Rows;

    public struct SPassiveSkillData
    {
        public int mPASSIVE_SKILL_ID;
        public int mAttackPowerCoefficient;
        public int mDefencePowerCoefficient;
        public int mFirePowerCoefficient;
        public int mWaterPowerCoefficient;
        public int mWindPowerCoefficient;
        public int mLightPowerCoefficient;
        public int mDarkPowerCoefficient;
        public int mHitPointCoefficient;
        [RefersTo<CAddStatusData>, OrNone] public int mAddStatus1;
        public int mAddStatusPower1;
        public int mAddStatusCount1;
        public int mAddStatus2;
        public int mAddStatusPower2;
        public int mAddStatusCount2;
        [RefersTo<CAddStatusLinkData>, OrNone] public int mLinkAddStatus1;
        public int mLinkAddStatusPower1;
        public int mLinkAddStatus2;
        public int mLinkAddStatusPower2;
        public bool mDyingFlag;
        [RefersTo<CCharacterActionTimeData>] public int mSkillNormalActionId;
        [RefersTo<CPassiveSkillNameText>] public int mSkillNameId;
        [RefersTo<CPassiveSkillDescriptionText>] public int mSkillDescriptionId;
    }
}
