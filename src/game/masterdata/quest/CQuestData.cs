namespace Quorel;

/// <summary></summary>
public abstract class CQuestData : Table<CQuestData.SQuestData>
{
    public static TableRows<SQuestData> mQuestDataStructDic => Rows;

    public struct SQuestData
    {
        public int mQUEST_ID;
        public bool mIsLimitedTime;
        public int mCategoryID;
        public int mLeadQuestID;
        public int mLeadQuest02ID;
        public int mOffererID;
        public int mLeadLovelityTypeID;
        public int mExp;
        public int mMoney;
        public int mLovelity;
        public int mReward01ItemId;
        public int mReward01LayoutObjectID;
        public int mReward01LayoutObjectColor;
        public int mReward01Num;
        public int mReward02ItemId;
        public int mReward02LayoutObjectID;
        public int mReward02LayoutObjectColor;
        public int mReward02Num;
        public int mNextQuestEnableTiming;
        public int mEventId;
        public int mTextId;
        public string? mTextPath;
        public int mChapterId;
        public int mChapterIdEn;
        public int mLoveReleaseCharaId;
    }
}
