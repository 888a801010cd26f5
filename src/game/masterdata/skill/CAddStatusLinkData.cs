namespace Quorel;

/// <summary></summary>
public abstract class CAddStatusLinkData : Table<CAddStatusLinkData.SAddStatusLinkData>
{
    public static TableRows<SAddStatusLinkData> mAddStatusLinkDataStructDic => Rows;

    public enum ADD_STATUS_LINK
    {
        LINK_NONE,
        LINK_HUMMING,
        LINK_ANGEL_LIGHT,
        LINK_ANGEL_DARK,
        LINK_ANGEL_WIND,
        LINK_DICE_PLUS,
        LINK_ATTACK_UP,
        LINK_DEFENCE_UP,
        LINK_FIRE_UP,
        LINK_WATER_UP,
        LINK_WIND_UP,
        LINK_LIGHT_UP,
        LINK_DARK_UP,
        LINK_ALL_ELEMENT_UP,
        MAX,
    }

    public struct SAddStatusLinkData
    {
        public int mADD_STATUS_LINK;
        public int mStartEffectResourceId;
        public int mStartEffectPoint;
        public int mSeResourceId;
        public int mCharacterId;
        public string? mIconAtlasName;
    }
}
