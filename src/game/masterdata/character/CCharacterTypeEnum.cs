namespace Quorel;

/// <summary>What a character's affection leads to.</summary>
public abstract class CCharacterTypeEnum : Table<CCharacterTypeEnum.SCharacterTypeEnum>
{
    public static TableRows<SCharacterTypeEnum> mCharacterTypeEnumStructDic => Rows;

    public enum CHARACTER_TYPE
    {
        /// <summary>Grows fond of the player and comes along to the stages.</summary>
        TAKE_FIELD_LOVE,

        /// <summary>Grows fond of the player, but stays in the town.</summary>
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
