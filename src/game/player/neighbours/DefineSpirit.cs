namespace Quorel.Borrowed;

/// <summary>The measures of decks and of spirits' growth.</summary>
public static class DefineSpirit
{
    public const int SPIRIT_ARRAY_NUM = 5;
    public const int SPIRIT_EQUIP_NUM = 3;
    public const int SPIRIT_SKILL_LEVEL_MAX = 5;
    public const int SPIRIT_SKILL_GAUGE_MAX = 3;
    public const int SPIRIT_POWER_UP_MATERIAL_MAX = 8;
    public const int SPIRIT_EVOLUTION_MATERIAL_MAX = 6;
    public const float SPIRIT_ICON_DRAGGED_POSITION_Y = 64;

    /// <summary>The slots of a deck.</summary>
    public enum SPIRIT_SET_TYPE { NONE = -1, ASSAULT_01, ASSAULT_02, SUPPORT }
}
