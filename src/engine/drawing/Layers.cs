namespace Quorel.Engine;

/// <summary>Layers by which cameras and rays choose objects, and sorting layers by which drawing is ordered.</summary>
public static class Layers
{
    public const int Default = 0;

    /// <summary>What rays pass through unless they ask for it.</summary>
    public const int IgnoreRays = 2;

    public const int UI = 5;

    private static readonly string[] names =
        ["Default", "TransparentFX", "Ignore Raycast", "", "Water", "UI", "UI_Front", "UI_3D", "FrontObject", "TownFloor"];

    private static readonly string[] sorting =
    [
        "Default",
        "UI_CANVAS_05", "UI_CANVAS_05_3D", "UI_CANVAS_05_EFFECT",
        "UI_CANVAS_04", "UI_CANVAS_04_EFFECT",
        "UI_CANVAS_03", "UI_CANVAS_03_EFFECT",
        "UI_CANVAS_02", "UI_CANVAS_02_EFFECT",
        "UI_CANVAS_01", "UI_CANVAS_01_EFFECT",
    ];

    /// <summary>Number of a layer, or -1 for a name that no layer has.</summary>
    public static int Number(string name) => name.Length == 0 ? -1 : Array.IndexOf(names, name);

    /// <summary>The bits of some layers, for a camera or a ray.</summary>
    public static int Mask(params ReadOnlySpan<string> layerNames)
    {
        int mask = 0;
        foreach (string name in layerNames)
        {
            int number = Number(name);
            if (number >= 0) mask |= 1 << number;
            else Log.ErrorOnce($"No layer is called \"{name}\".");
        }
        return mask;
    }

    /// <summary>Place of a sorting layer from back to front; an unknown name is told and counts as the first.</summary>
    public static int SortingOrder(string name)
    {
        int order = Array.IndexOf(sorting, name);
        if (order < 0) Log.ErrorOnce($"No sorting layer is called \"{name}\".");
        return Math.Max(0, order);
    }
}
