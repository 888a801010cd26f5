namespace Quorel;

/// <summary></summary>
public abstract class CSpiritTalkData : Table<CSpiritTalkData.SSpiritTalkData>
{
    public static TableRows<SSpiritTalkData> mSpiritTalkDataStructDic => Rows;

    public struct SSpiritTalkData
    {
        public int mSPIRIT_TALK_ID;
        [RefersTo<CSpiritData>, OrNone] public int mSpiritId1;
        public int mSpiritId2;
        public int mSpiritId3;
        public int mSpiritTalkTitleId;
        public string? mTextPath;
        public int mSoundBgmResourceId;
        [RefersTo<CSpiritData>] public int mIconSpiritId;
    }
}
