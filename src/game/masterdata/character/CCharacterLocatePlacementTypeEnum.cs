namespace Quorel;

/// <summary>What kind of resident a character is.</summary>
public abstract class CCharacterLocatePlacementTypeEnum
    : Table<CCharacterLocatePlacementTypeEnum.SCharacterLocatePlacementTypeEnum>
{
    public static TableRows<SCharacterLocatePlacementTypeEnum> mCharacterLocatePlacementTypeEnumStructDic => Rows;

    public enum LOCATE_PLACEMENT_TYPE
    {
        FIX,

        /// <summary>A traveller without a house.</summary>
        WANDER,

        /// <summary>Moves into a house of its people.</summary>
        SETTLE,

        // Gnomes come when the furniture of the player's home shows their colour.
        TONTTU_RAINBOW,
        TONTTU_WHITE,
        TONTTU_BLACK,
        TONTTU_GRAY,
        TONTTU_RED,
        TONTTU_BLUE,
        TONTTU_GREEN,
        TONTTU_ORANGE,
        TONTTU_YELLOW,
        TONTTU_BROWN,
        ETC,
        MAX,
    }

    public struct SCharacterLocatePlacementTypeEnum
    {
        public int mLOCATE_PLACEMENT_TYPE;
        public int mOffset;
    }
}
