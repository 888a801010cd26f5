namespace Quorel;

/// <summary></summary>
public abstract class CCharacterLovelityData : Table<CCharacterLovelityData.SCharacterLovelityData>
{
    public static TableRows<SCharacterLovelityData> mCharacterLovelityDataStructDic => Rows;

    public struct SCharacterLovelityData
    {
        public int mLOVELITY_TYPE_ID;
        public int mLovelityNeedExp;
        [RefersTo<CCharacterLovelityNameText>] public int mLovelityNameID;
        public int mChapterId;
        public int mChapterIdEn;
    }
}
