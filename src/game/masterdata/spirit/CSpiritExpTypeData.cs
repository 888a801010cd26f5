namespace Quorel;

/// <summary></summary>
public abstract class CSpiritExpTypeData : Table<CSpiritExpTypeData.SSpiritExpTypeData>
{
    public static TableRows<SSpiritExpTypeData> mSpiritExpTypeDataStructDic => Rows;

    public struct SSpiritExpTypeData
    {
        public int mSPIRIT_LEVEL_ID;
        public int mNext_80;
        public int mNext_100;
        public int mNext_105;
        public int mNext_125;
    }
}
