namespace Quorel;

/// <summary>How a character moves about the town.</summary>
public abstract class CCharacterLocateMoveTypeEnum : Table<CCharacterLocateMoveTypeEnum.SCharacterLocateMoveTypeEnum>
{
    public static TableRows<SCharacterLocateMoveTypeEnum> mCharacterLocateMoveTypeEnumStructDic => Rows;

    public enum CHARACTER_MOVE_TYPE
    {
        /// <summary>Around the place where it stands.</summary>
        PATROL,

        /// <summary>All over the town.</summary>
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
