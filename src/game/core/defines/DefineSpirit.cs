namespace Quorel;

/// <summary>The measures of decks and of spirits' growth.</summary>
public static class DefineSpirit
{
    /// <summary>Decks that the player can keep.</summary>
    public const int SPIRIT_ARRAY_NUM = 5;

    /// <summary>Slots of a deck.</summary>
    public const int SPIRIT_EQUIP_NUM = 3;

    /// <summary>Points that raise a skill by a level.</summary>
    public const int SPIRIT_SKILL_GAUGE_MAX = 3;

    public const int SPIRIT_SKILL_LEVEL_MAX = 5;
    public const int SPIRIT_POWER_UP_MATERIAL_MAX = 8;
    public const int SPIRIT_EVOLUTION_MATERIAL_MAX = 6;

    /// <summary>How far above the finger a picked icon hangs, in UI units.</summary>
    public const float SPIRIT_ICON_DRAGGED_POSITION_Y = 64;

    /// <summary>From here on to the right, the panel of a held icon opens to its left.</summary>
    public const float SPIRIT_STATUS_MINI_BORDER_X = 190;

    /// <summary>The slots of a deck.</summary>
    public enum SPIRIT_SET_TYPE { NONE = -1, ASSAULT_01, ASSAULT_02, SUPPORT }
}
