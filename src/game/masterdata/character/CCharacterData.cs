namespace Quorel;

/// <summary></summary>
public abstract class CCharacterData : Table<CCharacterData.SCharacterData>
{
    public static TableRows<SCharacterData> mCharacterDataStructDic => Rows;

    public struct SCharacterData
    {
        public int mCHARACTER_ID;
        public int mCharacterVoice;
        public bool mIsMainCharacter;
        public int mCharacterType;
        [RefersTo<CCharacterSpeciesEnum>] public int mCharacterSpecies;
        public float mModelScale;
        public float mCharacterHeight;
        public float mCharacterDiameter;
        public float mModelDisplaceY;
        [RefersTo<CCharacterLocate>] public int mLocateId;
        public int mVitality;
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
        [RefersTo<CCharacterFieldMessageText>] public int mCharacterFieldMessageId;
        [RefersTo<CCommonModelResourceData>] public int mModelResourceId;
        public string? mIconAtlasName;
        public string? mImageTexturePath;
        public string? mImageTextureAlphaPath;
        public string? mImageBodyTexturePath;
        public string? mImageBodyTextureAlphaPath;
        [RefersTo<CCharacterNameText>] public int mCharacterNameId;
        [RefersTo<CQuestData>] public int mAddCharacterProfileQuestId;
        public int mAddCharacterProfileQuestProgress;
        [RefersTo<CCharacterExplainText>, OrNone] public int mCharacterExplainTextId;
        [RefersTo<CCharacterPlofileText>, OrNone] public int mCharacterPlofileId;
        [RefersTo<CCharacterProfileReleaseData>] public int mCharacterProfileReleaseId;
        [RefersTo<CCharacterReturnGiftData>, OrNone] public int mCharacterReturnGiftId;
        public int mLovelityRewardId;
        [RefersTo<CCharacterTalkData>] public int mCharacterTalkId;
        [RefersTo<CTownBuildingSpeciesData>, OrNone] public int mCharacterLikeHouseId;
        public bool mIsAppearTrial;
        public int mChapterId;
        [RefersTo<CCharacterFriendGiftData>] public int mFriendGiftId;
        public int mPrefabScale;
        public int mChapterIdEn;
    }
}
