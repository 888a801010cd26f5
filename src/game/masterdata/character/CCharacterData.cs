namespace Quorel;

/// <summary>
/// Everybody who can appear: villagers, shopkeepers, the carpenter's dwarves, gnomes, the player's own figure.
/// The number is the one by which the rest of the game knows a character.
/// </summary>
public abstract class CCharacterData : Table<CCharacterData.SCharacterData>
{
    /// <summary>For so many levels of affection a row names a skill.</summary>
    public const int SkillLevels = 19;

    public static TableRows<SCharacterData> mCharacterDataStructDic => Rows;

    public struct SCharacterData : ICheckedRow
    {
        public int mCHARACTER_ID;
        [OneOf<CCharacterVoiceData.CHARACTER_VOICE>] public int mCharacterVoice;

        /// <summary>Comes to the town by the story: needs no house, and is fond of the player from the first day.</summary>
        public bool mIsMainCharacter;

        [OneOf<CCharacterTypeEnum.CHARACTER_TYPE>] public int mCharacterType;
        [RefersTo<CCharacterSpeciesEnum>] public int mCharacterSpecies;

        /// <summary>In the viewer of the villager menu.</summary>
        [Within(0.01)] public float mModelScale;

        [Within(0.01)] public float mCharacterHeight;
        [Within(0.01)] public float mCharacterDiameter;
        public float mModelDisplaceY;

        /// <summary>Where the character stands in the town; none for one who never does.</summary>
        [RefersTo<CCharacterLocate>, OrNone] public int mLocateId;

        [Within(0)] public int mVitality;

        /// <summary>Skills on a stage, one for each level of affection from 0 on.</summary>
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId1;

        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId2;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId3;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId4;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId5;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId6;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId7;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId8;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId9;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId10;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId11;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId12;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId13;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId14;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId15;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId16;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId17;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId18;
        [RefersTo<CVillagersSkillData>, OrNone] public int mVillagersSkillId19;
        [RefersTo<CCharacterFieldMessageText>, OrNone] public int mCharacterFieldMessageId;
        [RefersTo<CCommonModelResourceData>] public int mModelResourceId;
        [SpriteOf("UI/Atlas/UI_Icon_Character_Atlas_01")] public string? mIconAtlasName;
        [Asset<Texture>, OrNone] public string? mImageTexturePath;
        [Asset<Texture>, OrNone] public string? mImageTextureAlphaPath;
        [Asset<Texture>, OrNone] public string? mImageBodyTexturePath;
        [Asset<Texture>, OrNone] public string? mImageBodyTextureAlphaPath;
        [RefersTo<CCharacterNameText>] public int mCharacterNameId;

        /// <summary>The quest, and how far in it, after which the villager menu lists the character.</summary>
        [RefersTo<CQuestData>, OrNone] public int mAddCharacterProfileQuestId;

        public int mAddCharacterProfileQuestProgress;
        [RefersTo<CCharacterExplainText>, OrNone] public int mCharacterExplainTextId;
        [RefersTo<CCharacterPlofileText>, OrNone] public int mCharacterPlofileId;
        [RefersTo<CCharacterProfileReleaseData>, OrNone] public int mCharacterProfileReleaseId;
        [RefersTo<CCharacterReturnGiftData>, OrNone] public int mCharacterReturnGiftId;

        /// <summary>The first of the character's rewards; the others follow it.</summary>
        [RefersTo<CCharacterLovelityRewardData>, OrNone] public int mLovelityRewardId;

        [RefersTo<CCharacterTalkData>, OrNone] public int mCharacterTalkId;
        [RefersTo<CTownBuildingSpeciesData>, OrNone] public int mCharacterLikeHouseId;

        /// <summary>Whether the character is there in the demonstration.</summary>
        public bool mIsAppearTrial;

        public int mChapterId;

        /// <summary>What visitors get who meet the character on the player's card.</summary>
        [RefersTo<CCharacterFriendGiftData>, OrNone] public int mFriendGiftId;

        public int mPrefabScale;
        public int mChapterIdEn;

        /// <summary>The skill on a stage at a level of affection; -1 where there is none.</summary>
        public readonly int SkillAt(int level) => level switch
        {
            0 => mVillagersSkillId1,
            1 => mVillagersSkillId2,
            2 => mVillagersSkillId3,
            3 => mVillagersSkillId4,
            4 => mVillagersSkillId5,
            5 => mVillagersSkillId6,
            6 => mVillagersSkillId7,
            7 => mVillagersSkillId8,
            8 => mVillagersSkillId9,
            9 => mVillagersSkillId10,
            10 => mVillagersSkillId11,
            11 => mVillagersSkillId12,
            12 => mVillagersSkillId13,
            13 => mVillagersSkillId14,
            14 => mVillagersSkillId15,
            15 => mVillagersSkillId16,
            16 => mVillagersSkillId17,
            17 => mVillagersSkillId18,
            18 => mVillagersSkillId19,
            _ => -1,
        };

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables) =>
            CharacterCheck.Run(this, tables);
    }
}
