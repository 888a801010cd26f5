namespace Quorel;

/// <summary>
/// Who plays the roles that code asks for: the player's figure, the keepers of the shops, those of the minigames.
/// </summary>
public abstract class CCharacterDefine : Table<CCharacterDefine.SCharacterDefine>
{
    public static TableRows<SCharacterDefine> mCharacterDefineStructDic => Rows;

    public enum CHARACTER_ENUM
    {
        HERO,
        CARPENTER,
        FURNITURE_SHOP,
        FURNITURE_COLOR,
        ITEM_SHOP_01,
        ITEM_SHOP_02,
        LOTTERY_SHOP,
        FARM,
        MINE,
        SPIRIT_MENU,
        REVIEW_01,
        REVIEW_02,
        MINIGAME_01,
        MINIGAME_02,
        MAX,
    }

    public struct SCharacterDefine
    {
        [Named] public int mCHARACTER_ENUM;
        [RefersTo<CCharacterData>] public int mCharacterId;
    }
}
