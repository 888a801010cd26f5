namespace Quorel;

/// <summary></summary>
public abstract class CCharacterLocateMoveTypeEnum : Table<CCharacterLocateMoveTypeEnum.SCharacterLocateMoveTypeEnum>
{
    public static TableRows<SCharacterLocateMoveTypeEnum> mCharacterLocateMoveTypeEnumStructDic => Rows;

    public enum CHARACTER_MOVE_TYPE
    {
        PATROL,
        WANDER,
        STAY,
        MERCHANT,
        MAX,
    }

    public struct SCharacterLocateMoveTypeEnum
    {
        public int mCHARACTER_MOVE_TYPE;
        public int mOffset;
    }
}
