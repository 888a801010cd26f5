using System.Globalization;

namespace Quorel.Content;

/// <summary>When a part of a piece of furniture is seen, as the names of its nodes tell; 0 and "" stand for always.</summary>
internal readonly record struct FurniturePart(int Pattern, int Frame, string Variant, bool IsGlass, bool IsFront = false)
{
    public static FurniturePart Of(ModelNode node)
    {
        var part = node.Parent is { } parent ? Of(parent) : default(FurniturePart) with { Variant = "" };
        return node.Name.Split('_') switch
        {
            ["pattern", var number] => part with { Pattern = Number(number) },
            ["anim", var number] => part with { Frame = Number(number) },
            ["connect", _] => part with { Variant = node.Name },
            ["glass"] => part with { IsGlass = true },
            ["front"] => part with { IsFront = true },
            _ => part,
        };
    }

    public bool IsSeen(string variant, int pattern, int frame) =>
        (Pattern == 0 || Pattern == pattern) && (Frame == 0 || Frame == frame)
        && (Variant == "" || Variant == variant || (variant == "connect_both" && Variant != "connect_single"));

    /// <summary>What changes less often lies below: it is painted once, and the rest over it.</summary>
    public byte Layer => (byte)(Frame > 0 ? 2 : Pattern > 0 || IsFront ? 1 : 0);

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
