namespace Quorel;

/// <summary></summary>
public abstract class CSanctuaryMineMessageEnum : Table<CSanctuaryMineMessageEnum.SSanctuaryMineMessageEnum>
{
    public static TableRows<SSanctuaryMineMessageEnum> mSanctuaryMineMessageEnumStructDic => Rows;

    public enum SANCTUARY_MINE_STATE
    {
        MINE_NORMAL,
        MINE_ALL_EMPTY,
        MINE_ALL_COMPLETE,
        MINE_MORE_GROWTH,
        MINE_MORE_COMPLETE,
        MAX,
    }

    public struct SSanctuaryMineMessageEnum
    {
        public int mSANCTUARY_MINE_STATE;
        [RefersTo<CSanctuaryMineMessageText>] public int mSanctuaryMineMessageId1;
        public int mTextRate1;
        [RefersTo<CSanctuaryMineMessageText>] public int mSanctuaryMineMessageId2;
        public int mTextRate2;
        [RefersTo<CSanctuaryMineMessageText>] public int mSanctuaryMineMessageId3;
        public int mTextRate3;
    }
}
