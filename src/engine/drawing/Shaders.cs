namespace Quorel.Engine;

/// <summary>The ways in which a surface can be painted.</summary>
public enum Paint
{
    /// <summary>Light and shade of the scene on the surface's own colours; a picture is multiplied with them.</summary>
    Lit,

    /// <summary>The picture as it was painted, without light: hills behind a town.</summary>
    Flat,

    /// <summary>A painted picture with see-through parts: it tests depth and doesn't write it.</summary>
    CutOut,

    /// <summary>Adds its light to what stands behind.</summary>
    Glow,

    /// <summary>Covers the screen by a growing shape: "_Range" 1 leaves it open, 0 closes it.</summary>
    Transition,
}

/// <summary>The shaders that materials may name.</summary>
public static class Shaders
{
    private static readonly Dictionary<string, Paint> paints = new(StringComparer.Ordinal)
    {
        [""] = Paint.Lit,
        ["Lit"] = Paint.Lit,
        ["Flat"] = Paint.Flat,
        ["CutOut"] = Paint.CutOut,
        ["Glow"] = Paint.Glow,
        ["Transition"] = Paint.Transition,
        ["Custom/KsTextureAndAlphaMask+1"] = Paint.CutOut,
    };

    public static bool Knows(string name) => paints.ContainsKey(name);

    /// <summary>How a material wants to be painted; an unknown shader is told once and counts as plain.</summary>
    public static Paint Of(Material? material)
    {
        if (material is null) return Paint.Lit;
        if (paints.TryGetValue(material.Shader, out var paint)) return paint;
        paints.Add(material.Shader, Paint.Lit);
        Log.Error($"Material {material.Name} is painted plainly: there is no shader \"{material.Shader}\".");
        return Paint.Lit;
    }
}
