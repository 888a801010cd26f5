using static Quorel.DefineColor;

namespace Quorel;

/// <summary>The colours in which a piece of furniture comes: its usual one and up to three others.</summary>
public static partial class UIManager
{
    private static readonly Colour[] furnitureColours =
    [
        FURNITURE_COLOR_WHITE, FURNITURE_COLOR_BLACK, FURNITURE_COLOR_GRAY, FURNITURE_COLOR_RED, FURNITURE_COLOR_BLUE,
        FURNITURE_COLOR_GREEN, FURNITURE_COLOR_YELLOW, FURNITURE_COLOR_ORANGE, FURNITURE_COLOR_BROWN,
    ];

    /// <param name="color_num">0 for the usual colour, 1 to 3 for the others.</param>
    public static Colour GetFurnitureColor(int layout_obj_id, int color_num)
    {
        if (!IsColourNumber(color_num)) return FURNITURE_COLOR_WHITE;
        int colour = ColourOf(layout_obj_id, color_num);
        if (colour >= 0 && colour < furnitureColours.Length) return furnitureColours[colour];
        SystemLog.OutputLogError("取得すべき色情報が不正です.");
        return FURNITURE_COLOR_WHITE;
    }

    /// <inheritdoc cref="GetFurnitureColor"/>
    public static string GetFurnitureColorName(int layout_obj_id, int color_num) =>
        (IsColourNumber(color_num) ? Names.FurnitureColour(ColourOf(layout_obj_id, color_num)) : null) ?? "";

    /// <summary>The number of a colour among those in which a piece of furniture comes; that of the usual one if it isn't there.</summary>
    public static int GetFurnitureColorNumber(int layout_obj_id, int color_category)
    {
        if (color_category < 0) return 0;
        var resource = CLayoutObjectResourceData.GetData(CLayoutObjectData.GetData(layout_obj_id).mResourceId);
        return color_category == resource.mObjectColorChange3 ? 3
            : color_category == resource.mObjectColorChange2 ? 2
            : color_category == resource.mObjectColorChange1 ? 1 : 0;
    }

    private static bool IsColourNumber(int color_num)
    {
        bool isRight = color_num is >= 0 and <= 3;
        if (!isRight) SystemLog.OutputLogError("家具の色番号の指定が不正です.");
        return isRight;
    }

    /// <summary>The colour as a value of its table; below 0 if the piece doesn't come in so many.</summary>
    /// <inheritdoc cref="GetFurnitureColor"/>
    internal static int ColourOf(int layout_obj_id, int color_num)
    {
        var resource = CLayoutObjectResourceData.GetData(CLayoutObjectData.GetData(layout_obj_id).mResourceId);
        return color_num switch
        {
            1 => resource.mObjectColorChange1,
            2 => resource.mObjectColorChange2,
            3 => resource.mObjectColorChange3,
            _ => resource.mObjectColorNomal,
        };
    }
}
