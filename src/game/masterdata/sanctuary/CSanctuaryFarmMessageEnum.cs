namespace Quorel;

/// <summary>Which lines the keeper of the farm has for how its three hills are doing.</summary>
public abstract class CSanctuaryFarmMessageEnum : Table<CSanctuaryFarmMessageEnum.SSanctuaryFarmMessageEnum>
{
    public static TableRows<SSanctuaryFarmMessageEnum> mSanctuaryFarmMessageEnumStructDic => Rows;

    public enum SANCTUARY_FARM_STATE
    {
        /// <summary>Fits always.</summary>
        FARM_NORMAL,

        /// <summary>Nothing grows, and nothing is ready.</summary>
        FARM_ALL_EMPTY,
        FARM_ALL_COMPLETE,

        /// <summary>Something grows, and nothing is ready.</summary>
        FARM_MORE_GROWTH,

        /// <summary>Something is ready, but not everything.</summary>
        FARM_MORE_COMPLETE,
        MAX,
    }

    public struct SSanctuaryFarmMessageEnum : ICheckedRow
    {
        [Named] public int mSANCTUARY_FARM_STATE;

        // Three lines with their chances in percent. The third gets what the others leave.
        [RefersTo<CSanctuaryFarmMessageText>] public int mSanctuaryFarmMessageId1;
        [Within(0, 100)] public int mTextRate1;
        [RefersTo<CSanctuaryFarmMessageText>] public int mSanctuaryFarmMessageId2;
        [Within(0, 100)] public int mTextRate2;
        [RefersTo<CSanctuaryFarmMessageText>] public int mSanctuaryFarmMessageId3;
        [Within(0, 100)] public int mTextRate3;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mTextRate1 + mTextRate2 > 100) yield return (nameof(mTextRate2), "the chances come to more than 100");
        }
    }
}
