namespace Quorel;

/// <summary></summary>
public abstract class CSpiritData : Table<CSpiritData.SSpiritData>
{
    public static TableRows<SSpiritData> mSpiritDataStructDic => Rows;

    public struct SSpiritData
    {
        public int mSPIRIT_ID;
        public int mCatalogNumber;
        public int mCharacterVoice;
        public int mHpInitial;
        public float mHpGrowth20;
        public float mHpGrowth40;
        public float mHpGrowth50;
        public float mHpGrowth60;
        public float mHpGrowth80;
        public float mHpGrowth100;
        public int mAtkInitial;
        public float mAtkGrowth20;
        public float mAtkGrowth40;
        public float mAtkGrowth50;
        public float mAtkGrowth60;
        public float mAtkGrowth80;
        public float mAtkGrowth100;
        public int mDefInitial;
        public float mDefGrowth20;
        public float mDefGrowth40;
        public float mDefGrowth50;
        public float mDefGrowth60;
        public float mDefGrowth80;
        public float mDefGrowth100;
        public int mElementMain;
        public int mElementPowerMainInitial;
        public float mElementPowerMainGrowth20;
        public float mElementPowerMainGrowth40;
        public float mElementPowerMainGrowth50;
        public float mElementPowerMainGrowth60;
        public float mElementPowerMainGrowth80;
        public float mElementPowerMainGrowth100;
        public int mElementSub;
        public int mElementPowerSubInitial;
        public float mElementPowerSubGrowth20;
        public float mElementPowerSubGrowth40;
        public float mElementPowerSubGrowth50;
        public float mElementPowerSubGrowth60;
        public float mElementPowerSubGrowth80;
        public float mElementPowerSubGrowth100;
        public int mExpType;
        public int mCost;
        public int mEvoLevel;
        public int mRankId;
        public int mEvoBeforeSpiritId;
        public int mEvoAfterSpiritId;
        public int mAssaultSkillProb;
        public int mAssaultSkillProb2;
        public int mAssaultSkillProb3;
        public int mSupportSkillProb;
        public int mSupportSkillProb2;
        public int mSupportSkillProb3;
        public int mRuneExpItemId;
        public int mEvoMaterialItemId1;
        public int mEvoMaterialItemNum1;
        public int mEvoMaterialItemId2;
        public int mEvoMaterialItemNum2;
        public int mEvoMaterialItemId3;
        public int mEvoMaterialItemNum3;
        public int mEvoMaterialItemId4;
        public int mEvoMaterialItemNum4;
        public int mEvoMaterialItemId5;
        public int mEvoMaterialItemNum5;
        public int mEvoMaterialItemId6;
        public int mEvoMaterialItemNum6;
        public int mSpiritSkillId;
        public int mSpiritResourceId;
        public int mSpiritDescriptionId;
        public int mSpiritAppearTextId;
        public int mSpiritDuplicateTextId;
        public int mSpiritTopMenuTextId;
        public int mSpiritPowerUpTextId;
        public int mSpiritEvolutionTextId;
        public int mSpiritTitleId;
        public int mSpiritNameId;
        public int mChapterId;
        public int mChapterIdEn;
    }
}
