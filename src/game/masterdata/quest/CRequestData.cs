namespace Quorel;

/// <summary></summary>
public abstract class CRequestData : Table<CRequestData.SRequestData>
{
    public static TableRows<SRequestData> mRequestDataStructDic => Rows;

    public struct SRequestData
    {
        public int mREQUEST_ID;
        [RefersTo<CRequestMessageText>] public int mRequestMessageId;
        public int mLeadQuestId;
        public int mLeadLovelityId;
        public int mLeadBuildingLv;
        public int mLeadRequestId;
        public int mCharacterId;
        public int mNeedLayoutOBJId;
        public int mLayoutOBJColorCategory;
        public int mNeedItemId;
        public int mNeedNum;
        public int mExp;
        public int mMoney;
        public int mRewardLovelity;
        public int mRewardLayoutObjId;
        public int mRewardLayoutObjColor;
        public int mRewardItemId;
        public int mRewardNum;
        public string? mEventFile;
        public int mChapterId;
        public int mChapterIdEn;
    }
}
