namespace Quorel;

/// <summary>What spirits do together when the player takes a whole link of them along.</summary>
public abstract class CPassiveSkillData : Table<CPassiveSkillData.SPassiveSkillData>
{
    public static TableRows<SPassiveSkillData> mPassiveSkillDataStructDic => Rows;

    public struct SPassiveSkillData
    {
        public int mPASSIVE_SKILL_ID;

        // What becomes of the deck's sums, in percent.
        [Within(1)] public int mAttackPowerCoefficient;
        [Within(1)] public int mDefencePowerCoefficient;
        [Within(1)] public int mFirePowerCoefficient;
        [Within(1)] public int mWaterPowerCoefficient;
        [Within(1)] public int mWindPowerCoefficient;
        [Within(1)] public int mLightPowerCoefficient;
        [Within(1)] public int mDarkPowerCoefficient;
        [Within(1)] public int mHitPointCoefficient;

        // At the start of a stage, for some turns.
        [RefersTo<CAddStatusData>] public int mAddStatus1;
        public int mAddStatusPower1;
        public int mAddStatusCount1;
        [RefersTo<CAddStatusData>] public int mAddStatus2;
        public int mAddStatusPower2;
        public int mAddStatusCount2;

        // For the whole stage.
        [RefersTo<CAddStatusLinkData>] public int mLinkAddStatus1;
        public int mLinkAddStatusPower1;
        [RefersTo<CAddStatusLinkData>] public int mLinkAddStatus2;
        public int mLinkAddStatusPower2;

        /// <summary>The statuses for the whole stage wait until only a quarter of the hit points is left.</summary>
        public bool mDyingFlag;

        [RefersTo<CCharacterActionTimeData>] public int mSkillNormalActionId;
        [RefersTo<CPassiveSkillNameText>] public int mSkillNameId;
        [RefersTo<CPassiveSkillDescriptionText>] public int mSkillDescriptionId;
    }
}
