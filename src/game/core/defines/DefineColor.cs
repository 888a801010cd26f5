namespace Quorel;

/// <summary>Colours with a meaning that the whole interface shares.</summary>
public static class DefineColor
{
    /// <summary>A number that falls short: a cost, a material, a count.</summary>
    public static readonly Colour COMMON_NOT_ENOUGH = Of(255, 0, 0);

    /// <summary>Tint of a thing that nobody has discovered yet.</summary>
    public static readonly Colour COMMON_ICON_HIDDEN = Of(0, 0, 0, 80);
    public static readonly Colour COMMON_ICON_DISCOVERED = Of(255, 255, 255);

    /// <summary>Parts of an entry of an item list, disabled and enabled; the belt carries price and name.</summary>
    public static readonly Colour ITEM_ICON_DISABLE = Of(100, 100, 100, 203);
    public static readonly Colour ITEM_ICON_ENABLE = Of(255, 255, 255);
    public static readonly Colour ITEM_ICON_BASE_DISABLE = Of(150, 150, 150);
    public static readonly Colour ITEM_ICON_BASE_ENABLE = Of(255, 255, 255);
    public static readonly Colour ITEM_ICON_CIRCLE_DISABLE = Of(100, 100, 100, 100);
    public static readonly Colour ITEM_ICON_CIRCLE_ENABLE = Of(180, 163, 134, 100);
    public static readonly Colour ITEM_BELT_DISABLE = Of(208, 47, 0, 230);
    public static readonly Colour ITEM_BELT_ENABLE = Of(158, 113, 50);

    /// <summary>Parts of an entry of the building list, disabled and enabled.</summary>
    public static readonly Colour BUILD_ICON_DISABLE = Of(100, 100, 100);
    public static readonly Colour BUILD_ICON_ENABLE = Of(255, 255, 255);
    public static readonly Colour BUILD_ICON_BASE_DISABLE = Of(100, 100, 100);
    public static readonly Colour BUILD_ICON_BASE_ENABLE = Of(255, 255, 255);
    public static readonly Colour BUILD_ICON_CIRCLE_DISABLE = Of(50, 50, 50, 100);
    public static readonly Colour BUILD_ICON_CIRCLE_ENABLE = Of(171, 122, 18, 40);
    public static readonly Colour BUILD_ICON_ORNAMENT_DISABLE = Of(30, 30, 30, 100);
    public static readonly Colour BUILD_ICON_ORNAMENT_ENABLE = Of(163, 134, 71, 128);

    /// <summary>A value of a spirit that rises.</summary>
    public static readonly Colour SPIRIT_PARAM_UP = new(0, 0.5f, 0);

    /// <summary>Grounds behind the names of skills.</summary>
    public static readonly Colour SPIRIT_SKILL_ASSAULT = Of(196, 43, 43, 180);
    public static readonly Colour SPIRIT_SKILL_SUPPORT = Of(131, 161, 48, 180);

    /// <summary>The colours of furniture, in the order of their numbers 0 to 8.</summary>
    public static readonly Colour FURNITURE_COLOR_WHITE = Of(255, 255, 255);
    public static readonly Colour FURNITURE_COLOR_BLACK = Of(39, 39, 39);
    public static readonly Colour FURNITURE_COLOR_GRAY = Of(114, 114, 114);
    public static readonly Colour FURNITURE_COLOR_RED = Of(191, 59, 59);
    public static readonly Colour FURNITURE_COLOR_BLUE = Of(72, 124, 210);
    public static readonly Colour FURNITURE_COLOR_GREEN = Of(70, 151, 30);
    public static readonly Colour FURNITURE_COLOR_YELLOW = Of(255, 212, 35);
    public static readonly Colour FURNITURE_COLOR_ORANGE = Of(225, 127, 4);
    public static readonly Colour FURNITURE_COLOR_BROWN = Of(114, 85, 32);

    /// <summary>The count of turns and its rim when few are left.</summary>
    public static readonly Colour FIELD_TURN_DANGER = Of(255, 110, 0);
    public static readonly Colour FIELD_TURN_DANGER_OUTLINE = Of(144, 23, 0);

    /// <summary>The spirit that listens while another one talks.</summary>
    public static readonly Colour SPIRIT_TALK_OFF = Of(80, 80, 80);

    private static Colour Of(int red, int green, int blue, int alpha = 255) =>
        new(red / 255f, green / 255f, blue / 255f, alpha / 255f);
}
