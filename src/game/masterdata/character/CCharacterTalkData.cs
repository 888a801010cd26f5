namespace Quorel;

/// <summary></summary>
public abstract class CCharacterTalkData : Table<CCharacterTalkData.SCharacterTalkData>
{
    public static TableRows<SCharacterTalkData> mCharacterTalkDataStructDic => Rows;

    public struct SCharacterTalkData
    {
        public int mCHARACTER_TALK_ID;
        public string? mCommonTalkFile;
        public string? mLovelityGiftFile;
        public string? mLovelityRankFile;
        public string? mIntroduceEventFile;
    }
}
