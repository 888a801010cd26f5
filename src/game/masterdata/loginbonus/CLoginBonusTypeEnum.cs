namespace Quorel;

/// <summary>The types of login bonuses. The table is loaded and never read.</summary>
public abstract class CLoginBonusTypeEnum : Table<CLoginBonusTypeEnum.SLoginBonusTypeEnum>
{
    public static TableRows<SLoginBonusTypeEnum> mLoginBonusTypeEnumStructDic => Rows;

    public enum LOGIN_BONUS_TYPE { DAILY, ONCE, MAX }

    public struct SLoginBonusTypeEnum
    {
        [Named] public int mLOGIN_BONUS_TYPE;
        public int mOffset;
    }
}
