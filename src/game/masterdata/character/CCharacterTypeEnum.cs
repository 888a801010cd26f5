namespace Quorel;

/// <summary></summary>
public abstract class CCharacterTypeEnum : Table<CCharacterTypeEnum.SCharacterTypeEnum>
{
    public static TableRows<SCharacterTypeEnum> mCharacterTypeEnumStructDic => Rows;

    public enum CHARACTER_TYPE
    {
        TAKE_FIELD_LOVE,
        NOT_TAKE_LOVE,
        NOT_LOVE,
        MAX,
    }

    public struct SCharacterTypeEnum
    {
        public int mCHARACTER_TYPE;
        public int mOffset;
    }
}
