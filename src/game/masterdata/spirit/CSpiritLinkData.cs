namespace Quorel;

/// <summary></summary>
public abstract class CSpiritLinkData : Table<CSpiritLinkData.SSpiritLinkData>
{
    public static TableRows<SSpiritLinkData> mSpiritLinkDataStructDic => Rows;

    public struct SSpiritLinkData
    {
        public int mSPIRIT_LINK_ID;
        public int mLinkSpiritId1;
        public int mLinkSpiritId2;
        public int mLinkSpiritId3;
        public int mPassiveSkill;
    }
}
