namespace Quorel;

/// <summary>Which lines the keeper of the mine has for how its three deposits are doing.</summary>
public abstract class CSanctuaryMineMessageEnum : Table<CSanctuaryMineMessageEnum.SSanctuaryMineMessageEnum>
{
    public static TableRows<SSanctuaryMineMessageEnum> mSanctuaryMineMessageEnumStructDic => Rows;

    public enum SANCTUARY_MINE_STATE
    {
        /// <summary>Fits always.</summary>
        MINE_NORMAL,

        /// <summary>Nothing grows, and nothing is ready.</summary>
        MINE_ALL_EMPTY,
        MINE_ALL_COMPLETE,

        /// <summary>Something grows, and nothing is ready.</summary>
        MINE_MORE_GROWTH,

        /// <summary>Something is ready, but not everything.</summary>
        MINE_MORE_COMPLETE,
        MAX,
    }

    public struct SSanctuaryMineMessageEnum : ICheckedRow
    {
        [Named] public int mSANCTUARY_MINE_STATE;

        // Three lines with their chances in percent. The third gets what the others leave.
        [RefersTo<CSanctuaryMineMessageText>] public int mSanctuaryMineMessageId1;
        [Within(0, 100)] public int mTextRate1;
        [RefersTo<CSanctuaryMineMessageText>] public int mSanctuaryMineMessageId2;
        [Within(0, 100)] public int mTextRate2;
        [RefersTo<CSanctuaryMineMessageText>] public int mSanctuaryMineMessageId3;
        [Within(0, 100)] public int mTextRate3;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mTextRate1 + mTextRate2 > 100) yield return (nameof(mTextRate2), "the chances come to more than 100");
        }
    }
}
