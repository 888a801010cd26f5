namespace Quorel;

/// <summary></summary>
public abstract class CSanctuaryFarmMessageEnum : Table<CSanctuaryFarmMessageEnum.SSanctuaryFarmMessageEnum>
{
    public static TableRows<SSanctuaryFarmMessageEnum> mSanctuaryFarmMessageEnumStructDic => Rows;

    public enum SANCTUARY_FARM_STATE
    {
        FARM_NORMAL,
        FARM_ALL_EMPTY,
        FARM_ALL_COMPLETE,
        FARM_MORE_GROWTH,
        FARM_MORE_COMPLETE,
        MAX,
    }

    public struct SSanctuaryFarmMessageEnum
    {
        public int mSANCTUARY_FARM_STATE;
        [RefersTo<CSanctuaryFarmMessageText>] public int mSanctuaryFarmMessageId1;
        public int mTextRate1;
        [RefersTo<CSanctuaryFarmMessageText>] public int mSanctuaryFarmMessageId2;
        public int mTextRate2;
        [RefersTo<CSanctuaryFarmMessageText>] public int mSanctuaryFarmMessageId3;
        public int mTextRate3;
    }
}
