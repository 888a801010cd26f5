namespace Quorel;

/// <summary>The quests: who offers them, what comes first, what they earn. Steps: <see cref="CQuestEventData"/>.</summary>
public abstract class CQuestData : Table<CQuestData.SQuestData>
{
    public static TableRows<SQuestData> mQuestDataStructDic => Rows;

    public struct SQuestData : ICheckedRow
    {
        // Those of the story that code knows by number.
        [Named(100101, 100102, 100103, 100104, 100105, 100106, 100107, 300401)] public int mQUEST_ID;

        public bool mIsLimitedTime;
        [OneOf<CQuestCategoryData.QUEST_CATEGORY>] public int mCategoryID;

        // What must be complete before. The second counts only together with the first.
        [RefersTo<CQuestData>, OrNone] public int mLeadQuestID;
        [RefersTo<CQuestData>, OrNone] public int mLeadQuest02ID;

        [RefersTo<CCharacterData>] public int mOffererID;

        /// <summary>How fond of the player the offerer must be.</summary>
        [RefersTo<CCharacterLovelityData>, OrNone] public int mLeadLovelityTypeID;

        [Within(0)] public int mExp;
        [Within(0)] public int mMoney;
        [Within(0)] public int mLovelity;

        // An item, or else furniture.
        [Gives<CItemData>, OrNone] public int mReward01ItemId;
        [Gives<CLayoutObjectData>, OrNone] public int mReward01LayoutObjectID;
        [OrNone] public int mReward01LayoutObjectColor;
        [Within(0)] public int mReward01Num;

        // Another one.
        [Gives<CItemData>, OrNone] public int mReward02ItemId;
        [Gives<CLayoutObjectData>, OrNone] public int mReward02LayoutObjectID;
        [OrNone] public int mReward02LayoutObjectColor;
        [Within(0)] public int mReward02Num;

        [OneOf<CQuestEnum.NEXT_QUEST_ENABLE_TIMING>] public int mNextQuestEnableTiming;
        [RefersTo<CQuestEventData>] public int mEventId;
        [RefersTo<CQuestUiText>] public int mTextId;

        /// <summary>The file of what is said in its events, a <see cref="CEventMessageText"/> for each language.</summary>
        [Asset<TextAsset>(IsTranslated = true)] public string? mTextPath;

        [Within(0)] public int mChapterId;
        [Within(0)] public int mChapterIdEn;
        [RefersTo<CCharacterData>, OrNone] public int mLoveReleaseCharaId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables) => QuestCheck.Run(this, tables);
    }
}
