namespace Quorel;

/// <summary></summary>
public abstract class CCardCollectionData : Table<CCardCollectionData.SCardCollectionData>
{
    public static TableRows<SCardCollectionData> mCardCollectionDataStructDic => Rows;

    public struct SCardCollectionData
    {
        public int mCARD_ID;
        public int mCardNameId;
        public int mResourceId;
        public int mAddCardQuestId;
        public int mAddCardQuestProgress;
        public int mAddCardCompleteCardId;
        public int mAddCardCharacterId;
        public int mChapterId;
        public int mChapterIdEn;
    }
}
