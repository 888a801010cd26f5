namespace Quorel;

/// <summary></summary>
public abstract class CMonsterData : Table<CMonsterData.SMonsterData>
{
    public static TableRows<SMonsterData> mMonsterDataStructDic => Rows;

    public struct SMonsterData
    {
        public int mMONSTER_ID;
        public int mCatalogNumber;
        public int mSpecies;
        public int mSubSpecies;
        public int mSize;
        public float mModelScale;
        public float mMonsterDiameter;
        public float mModelDisplaceY;
        public bool mIsFlying;
        public bool mIsDragon;
        public bool mIsMonsterHole;
        public bool mIsInitialBack;
        public bool mIsDivision;
        public bool mIsDirection;
        public bool mIsInitialHidden;
        [RefersTo<CMonsterGenerateData>] public int mMonsterGenerateId;
        public int mElement;
        public int mAIType;
        public int mHp;
        public int mMov;
        public int mAtk;
        public int mDef;
        [RefersTo<CMonsterSkillData>] public int mAttackSkillId;
        [RefersTo<CMonsterSkillData>] public int mSpecialSkillId1;
        public int mSpecialSkillProb1;
        [RefersTo<CMonsterSkillData>] public int mSpecialSkillId2;
        public int mSpecialSkillProb2;
        [RefersTo<CMonsterSkillData>] public int mSpecialSkillId3;
        public int mSpecialSkillProb3;
        public int mExp;
        public int mMoney;
        public string? mAIPath;
        [RefersTo<CMonsterItemData>] public int mMonsterItemId;
        [RefersTo<CCommonModelResourceData>] public int mModelResourceId;
        [RefersTo<CMonsterNameText>] public int mMonsterNameId;
        [RefersTo<CMonsterDescriptionText>] public int mMonsterDescriptionId;
        [RefersTo<CFieldStageData>, OrNone] public int mStageId1;
        public int mStageId2;
        public int mStageId3;
        public int mStageId4;
        public int mStageId5;
        public int mStageId6;
        public string? mImageAtlasName;
        public string? mFaceAtlasName;
        public int mTribeType;
        public int mMonsterDirection;
        public int mDivisionProb;
        public int mDivisionMonsterId1;
        public int mDivisionMonsterProb1;
        public int mDivisionMonsterId2;
        public int mDivisionMonsterProb2;
        public int mDivisionLimitCount;
        [RefersTo<CAddStatusResistanceTypeData>, OrNone] public int mResistanceTypeId;
        public int mChapterId;
        public int mChapterIdEn;
    }
}
