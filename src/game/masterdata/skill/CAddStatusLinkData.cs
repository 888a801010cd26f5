/*
 * Gives the start effect, sound, icon and character for each status that comes from a link. It has
 * no columns for loop or end effects, unlike CAddStatusData, and no checks across columns.
 */
using static Quorel.CEffectPointData;

namespace Quorel;

/// <summary>How the statuses look and sound that a link of spirits gives for a whole stage.</summary>
public abstract class CAddStatusLinkData : Table<CAddStatusLinkData.SAddStatusLinkData>
{
    public static TableRows<SAddStatusLinkData> mAddStatusLinkDataStructDic => Rows;

    /// <summary>
    /// The numbers differ from those of ADD_STATUS, so one cannot be cast to the other:
    /// LINK_ATTACK_UP is 6, while ATTACK_UP is 1. They also serve as row ids, so the order must
    /// match the table.
    /// </summary>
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
        [Dense, Named] public int mADD_STATUS_LINK;
        [RefersTo<CEffectResourceData>, OrNone] public int mStartEffectResourceId;
        [OneOf<EFFECT_POINT>] public int mStartEffectPoint;
        [RefersTo<CSoundSeResourceData>, OrNone] public int mSeResourceId;
        [RefersTo<CCharacterData>, OrNone] public int mCharacterId;
        [EtcIcon, OrNone] public string? mIconAtlasName;
    }
}
