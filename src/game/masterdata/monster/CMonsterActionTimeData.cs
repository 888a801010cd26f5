namespace Quorel;

/// <summary></summary>
public abstract class CMonsterActionTimeData : Table<CMonsterActionTimeData.SMonsterActionTimeData>
{
    public static TableRows<SMonsterActionTimeData> mMonsterActionTimeDataStructDic => Rows;

    public struct SMonsterActionTimeData
    {
        public int mMONSTER_ACTION_TIME_ID;
        public string? mResourcePath;
    }
}
