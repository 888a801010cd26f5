namespace Quorel;

/// <summary>How rare spirits are: how far each rank can grow, and what frames its icons.</summary>
public abstract class CSpiritRankData : Table<CSpiritRankData.SSpiritRankData>
{
    public static TableRows<SSpiritRankData> mSpiritRankDataStructDic => Rows;

    public enum SPIRIT_RANK_ID { ID_SPIRIT_RANK_01, ID_SPIRIT_RANK_02, ID_SPIRIT_RANK_03, MAX }

    /// <remarks>What ends in 1 is for first forms, what ends in 2 for evolved ones.</remarks>
    public struct SSpiritRankData : ICheckedRow
    {
        [Named] public int mSPIRIT_RANK_ID;
        [Within(1)] public int mMaxLevel1;
        [Within(1)] public int mMaxLevel2;
        [EtcIcon] public string? mFrameIconName1;
        [EtcIcon] public string? mFrameIconName2;
        [SpriteOf("UI/Atlas/UI_Common_Atlas")] public string? mGaugeFrameIconName1;
        [SpriteOf("UI/Atlas/UI_Common_Atlas")] public string? mGaugeFrameIconName2;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mMaxLevel2 <= mMaxLevel1) yield return (nameof(mMaxLevel2), "an evolved spirit begins above mMaxLevel1");
            if (mMaxLevel2 > 1 && !tables.Rows<CSpiritExpTypeData.SSpiritExpTypeData>().ContainsKey(mMaxLevel2 - 1))
                yield return (nameof(mMaxLevel2), "CSpiritExpTypeData doesn't lead that far");
        }
    }
}
