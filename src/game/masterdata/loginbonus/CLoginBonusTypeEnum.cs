namespace Quorel;

/// <summary></summary>
public abstract class CLoginBonusTypeEnum : Table<CLoginBonusTypeEnum.SLoginBonusTypeEnum>
{
    public static TableRows<SLoginBonusTypeEnum> mLoginBonusTypeEnumStructDic => Rows;

    public enum LOGIN_BONUS_TYPE
    {
        DAILY,
        ONCE,
        MAX,
    }

    public struct SLoginBonusTypeEnum
    {
        public int mLOGIN_BONUS_TYPE;
        public int mOffset;
    }
}
