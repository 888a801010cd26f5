namespace Quorel;

/// <summary>
/// The spirits, a row for each form. A line has a first form and at most one more, into which it evolves; the two name each
/// other. Links, talks and the shrine go by first forms.
/// </summary>
public abstract class CSpiritData : Table<CSpiritData.SSpiritData>
{
    public static TableRows<SSpiritData> mSpiritDataStructDic => Rows;

    public struct SSpiritData : ICheckedRow
    {
        [Within(1)] public int mSPIRIT_ID;

        /// <summary>The place in the picture book; none below 1.</summary>
        public int mCatalogNumber;

        [OneOf<CCharacterVoiceData.CHARACTER_VOICE>] public int mCharacterVoice;

        // Each power: what it is at level 1, and what every level adds up to 20, 40, 50, 60, 80 and from there on.
        [Within(0)] public int mHpInitial;
        public float mHpGrowth20;
        public float mHpGrowth40;
        public float mHpGrowth50;
        public float mHpGrowth60;
        public float mHpGrowth80;
        public float mHpGrowth100;

        [Within(0)] public int mAtkInitial;
        public float mAtkGrowth20;
        public float mAtkGrowth40;
        public float mAtkGrowth50;
        public float mAtkGrowth60;
        public float mAtkGrowth80;
        public float mAtkGrowth100;

        [Within(0)] public int mDefInitial;
        public float mDefGrowth20;
        public float mDefGrowth40;
        public float mDefGrowth50;
        public float mDefGrowth60;
        public float mDefGrowth80;
        public float mDefGrowth100;

        [OneOf<CElementData.ELEMENT>, Within(1, 5)] public int mElementMain;
        [Within(0)] public int mElementPowerMainInitial;
        public float mElementPowerMainGrowth20;
        public float mElementPowerMainGrowth40;
        public float mElementPowerMainGrowth50;
        public float mElementPowerMainGrowth60;
        public float mElementPowerMainGrowth80;
        public float mElementPowerMainGrowth100;

        [OneOf<CElementData.ELEMENT>] public int mElementSub;
        [Within(0)] public int mElementPowerSubInitial;
        public float mElementPowerSubGrowth20;
        public float mElementPowerSubGrowth40;
        public float mElementPowerSubGrowth50;
        public float mElementPowerSubGrowth60;
        public float mElementPowerSubGrowth80;
        public float mElementPowerSubGrowth100;

        [OneOf<CSpiritExpTypeEnum.SPIRIT_EXP_TYPE>] public int mExpType;

        /// <summary>What the spirit takes of the strength that the player's level gives to a deck.</summary>
        [Within(1)] public int mCost;

        /// <summary>1 for a first form, 2 for what it evolves into.</summary>
        [Within(1, 2)] public int mEvoLevel;

        [OneOf<CSpiritRankData.SPIRIT_RANK_ID>] public int mRankId;
        [RefersTo<CSpiritData>, OrNone] public int mEvoBeforeSpiritId;
        [Gives<CSpiritData>, OrNone] public int mEvoAfterSpiritId;

        // Which of three skills a use takes, in percent. The third gets what the others leave.
        [Within(0, 100)] public int mAssaultSkillProb;
        [Within(0, 100)] public int mAssaultSkillProb2;
        [Within(0, 100)] public int mAssaultSkillProb3;
        [Within(0, 100)] public int mSupportSkillProb;
        [Within(0, 100)] public int mSupportSkillProb2;
        [Within(0, 100)] public int mSupportSkillProb3;

        /// <summary>Food that raises its skills. The shrine gives two of them in place of a second spirit.</summary>
        [RefersTo<CItemData>] public int mRuneExpItemId;

        // What it takes to evolve.
        [RefersTo<CItemData>, OrNone] public int mEvoMaterialItemId1;
        [Within(0)] public int mEvoMaterialItemNum1;
        [RefersTo<CItemData>, OrNone] public int mEvoMaterialItemId2;
        [Within(0)] public int mEvoMaterialItemNum2;
        [RefersTo<CItemData>, OrNone] public int mEvoMaterialItemId3;
        [Within(0)] public int mEvoMaterialItemNum3;
        [RefersTo<CItemData>, OrNone] public int mEvoMaterialItemId4;
        [Within(0)] public int mEvoMaterialItemNum4;
        [RefersTo<CItemData>, OrNone] public int mEvoMaterialItemId5;
        [Within(0)] public int mEvoMaterialItemNum5;
        [RefersTo<CItemData>, OrNone] public int mEvoMaterialItemId6;
        [Within(0)] public int mEvoMaterialItemNum6;

        [RefersTo<CSpiritSkillData>] public int mSpiritSkillId;
        [RefersTo<CSpiritResourceData>] public int mSpiritResourceId;
        [RefersTo<CSpiritDescriptionText>] public int mSpiritDescriptionId;

        /// <summary>Only the shrine's spirits need it, which are first forms.</summary>
        [RefersTo<CSpiritAppearText>, OrNone] public int mSpiritAppearTextId;

        [RefersTo<CSpiritDuplicateText>] public int mSpiritDuplicateTextId;
        [RefersTo<CSpiritTopMenuText>] public int mSpiritTopMenuTextId;
        [RefersTo<CSpiritPowerUpText>] public int mSpiritPowerUpTextId;

        /// <summary>Said when this form has been reached; first forms have none.</summary>
        [RefersTo<CSpiritEvolutionText>, OrNone] public int mSpiritEvolutionTextId;

        [RefersTo<CSpiritTitleText>] public int mSpiritTitleId;
        [RefersTo<CSpiritNameText>] public int mSpiritNameId;
        [Within(0)] public int mChapterId;
        [Within(0)] public int mChapterIdEn;

        /// <summary>What it takes to evolve, in order; an empty slot has an item below 0.</summary>
        public readonly (int Item, int Number)[] EvolutionMaterials =>
        [
            (mEvoMaterialItemId1, mEvoMaterialItemNum1), (mEvoMaterialItemId2, mEvoMaterialItemNum2),
            (mEvoMaterialItemId3, mEvoMaterialItemNum3), (mEvoMaterialItemId4, mEvoMaterialItemNum4),
            (mEvoMaterialItemId5, mEvoMaterialItemNum5), (mEvoMaterialItemId6, mEvoMaterialItemNum6),
        ];

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables) => SpiritCheck.Run(this, tables);
    }
}
