namespace Quorel;

/// <summary>The monsters: looks, strength, skills, and what becomes of them. The key is model x 1000 + kind.</summary>
public abstract class CMonsterData : Table<CMonsterData.SMonsterData>
{
    public static TableRows<SMonsterData> mMonsterDataStructDic => Rows;

    public struct SMonsterData : ICheckedRow
    {
        public int mMONSTER_ID;

        /// <summary>The place in the picture book; none below 1.</summary>
        public int mCatalogNumber;

        [RefersTo<CMonsterSpeciesData>] public int mSpecies;
        [RefersTo<CMonsterSubSpeciesData>] public int mSubSpecies;
        [OneOf<CMonsterSizeCategoryData.MONSTER_SIZE_CATEGORY>] public int mSize;

        /// <summary>In the picture book's viewer; on the board a model has its own size.</summary>
        [Within(0.1)] public float mModelScale;

        /// <summary>The size of the shadow.</summary>
        [Within(0.1)] public float mMonsterDiameter;

        public float mModelDisplaceY;
        public bool mIsFlying;

        /// <summary>A boss, whatever it looks like.</summary>
        public bool mIsDragon;

        /// <summary>Stays where it is and lets other monsters out.</summary>
        public bool mIsMonsterHole;

        /// <summary>Stands with its back to the player until it is hit.</summary>
        public bool mIsInitialBack;

        /// <summary>May call another monster when it is hit.</summary>
        public bool mIsDivision;

        public bool mIsDirection;

        /// <summary>Hides until the player stands beside it.</summary>
        public bool mIsInitialHidden;

        [RefersTo<CMonsterGenerateData>, OrNone] public int mMonsterGenerateId;
        [OneOf<CElementData.ELEMENT>] public int mElement;

        /// <summary>3 for a monster that never moves.</summary>
        public int mAIType;

        [Within(1)] public int mHp;

        /// <summary>Steps in a turn.</summary>
        [Within(0)] public int mMov;

        [Within(0)] public int mAtk;
        [Within(0)] public int mDef;

        // What its rules call ATTACK_01 and ABILITY_01 to 03.
        [RefersTo<CMonsterSkillData>] public int mAttackSkillId;
        [RefersTo<CMonsterSkillData>, OrNone] public int mSpecialSkillId1;
        public int mSpecialSkillProb1;
        [RefersTo<CMonsterSkillData>, OrNone] public int mSpecialSkillId2;
        public int mSpecialSkillProb2;
        [RefersTo<CMonsterSkillData>, OrNone] public int mSpecialSkillId3;
        public int mSpecialSkillProb3;

        [Within(0)] public int mExp;
        [Within(0)] public int mMoney;

        /// <summary>Its rules, a file for <see cref="CMonsterAIData"/>.</summary>
        [Asset<TextAsset>] public string? mAIPath;

        [RefersTo<CMonsterItemData>] public int mMonsterItemId;
        [RefersTo<CCommonModelResourceData>] public int mModelResourceId;
        [RefersTo<CMonsterNameText>] public int mMonsterNameId;
        [RefersTo<CMonsterDescriptionText>, OrNone] public int mMonsterDescriptionId;

        // Where the picture book says that it lives.
        [RefersTo<CFieldStageData>, OrNone] public int mStageId1;
        [RefersTo<CFieldStageData>, OrNone] public int mStageId2;
        [RefersTo<CFieldStageData>, OrNone] public int mStageId3;
        [RefersTo<CFieldStageData>, OrNone] public int mStageId4;
        [RefersTo<CFieldStageData>, OrNone] public int mStageId5;
        [RefersTo<CFieldStageData>, OrNone] public int mStageId6;

        [SpriteOf("UI/Atlas/UI_Icon_Monster_Atlas_01", "UI/Atlas/UI_Icon_Monster_Atlas_02", "UI/Atlas/UI_Icon_MonsterBoss_Atlas_01")]
        [OrNone] public string? mImageAtlasName;
        [SpriteOf("UI/Atlas/UI_Icon_Monster_Face_Atlas"), OrNone] public string? mFaceAtlasName;
        [OneOf<CMonsterTribeTypeEnum.MONSTER_TRIBE_TYPE>] public int mTribeType;
        [OneOf<CMonsterDirectionEnum.MONSTER_DIRECTION>] public int mMonsterDirection;

        // Whom it calls, and how often at the most.
        [Within(0, 100)] public int mDivisionProb;
        [RefersTo<CMonsterData>, OrNone] public int mDivisionMonsterId1;
        [Within(0, 100)] public int mDivisionMonsterProb1;
        [RefersTo<CMonsterData>, OrNone] public int mDivisionMonsterId2;
        [Within(0, 100)] public int mDivisionMonsterProb2;
        [Within(0)] public int mDivisionLimitCount;

        /// <summary>Careful: 0 is ALL.</summary>
        [RefersTo<CAddStatusResistanceTypeData>, OrNone] public int mResistanceTypeId;

        [Within(0, 1)] public int mChapterId;
        [Within(0, 1)] public int mChapterIdEn;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables) => MonsterCheck.Run(this, tables);
    }
}
