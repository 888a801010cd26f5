using System.Xml.Linq;

namespace Quorel.Engine;

/// <summary>
/// Materials as they are authored and stored: one element whose attributes are the shader and the properties by name,
/// as in <c>&lt;material shader="Glow" _Color="honey" _Range="0.5" _MaskTex="common/spot"/&gt;</c>.
/// </summary>
public static class MaterialFile
{
    internal static Material Read(string name, byte[] data, AssetStore store) =>
        Read(name, XElement.Load(new MemoryStream(data)), path => store.Load(typeof(Texture), path) as Texture);

    /// <exception cref="FormatException">A value is neither numbers nor a colour.</exception>
    public static Material Read(string name, XElement element, Func<string, Texture?> findTexture)
    {
        var material = new Material(name, (string?)element.Attribute("shader") ?? "");
        foreach (var property in element.Attributes())
        {
            string key = property.Name.LocalName, value = property.Value;
            if (key == "shader") continue;
            if (key.EndsWith("Tex", StringComparison.Ordinal) || key.Contains("Texture") || key.Contains("Mask"))
                material.SetTexture(key, findTexture(value));
            else if (Palette.TryParse(value, out var c)) material.SetVector(key, new(c.R, c.G, c.B, c.A));
            else material.SetVector(key, new Vector4(AuthoredValue.Numbers(value, 4)));
        }
        return material;
    }
}
