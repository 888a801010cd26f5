namespace Quorel;

/// <summary>The experience that leads from a level to the next one, for each of the curves.</summary>
public abstract class CSpiritExpTypeData : Table<CSpiritExpTypeData.SSpiritExpTypeData>
{
    public static TableRows<SSpiritExpTypeData> mSpiritExpTypeDataStructDic => Rows;

    public struct SSpiritExpTypeData
    {
        /// <summary>The level that the spirit leaves.</summary>
        [Dense(1)] public int mSPIRIT_LEVEL_ID;

        [Within(1)] public int mNext_80;
        [Within(1)] public int mNext_100;
        [Within(1)] public int mNext_105;
        [Within(1)] public int mNext_125;
    }
}
