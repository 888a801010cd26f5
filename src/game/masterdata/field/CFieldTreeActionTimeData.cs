namespace Quorel;

/// <summary></summary>
public abstract class CFieldTreeActionTimeData : Table<CFieldTreeActionTimeData.SFieldTreeActionTimeData>
{
    public static TableRows<SFieldTreeActionTimeData> mFieldTreeActionTimeDataStructDic => Rows;

    public struct SFieldTreeActionTimeData
    {
        public int mFIELD_TREE_ACTION_TIME_ID;
        public string? mResourcePath;
    }
}
