namespace Quorel.Engine;

/// <summary>
/// How a surface is painted: a shader by name and its settings by property name ("_Color", "_MainTex", "_MaskTex",
/// "_Range"). Copies are cheap; a fade makes one a frame.
/// </summary>
public sealed class Material(string name, string shader = "")
{
    private readonly Dictionary<string, Vector4> values = [];
    private readonly Dictionary<string, Texture?> textures = [];

    public string Name { get; set; } = name;

    public string Shader { get; set; } = shader;

    public Colour Colour
    {
        get => values.TryGetValue("_Color", out var v) ? new(v.X, v.Y, v.Z, v.W) : Colour.White;
        set => values["_Color"] = new(value.R, value.G, value.B, value.A);
    }

    public Texture? MainTexture
    {
        get => GetTexture("_MainTex");
        set => SetTexture("_MainTex", value);
    }

    public Material Copy()
    {
        var copy = new Material(Name, Shader);
        foreach (var (key, value) in values) copy.values.Add(key, value);
        foreach (var (key, value) in textures) copy.textures.Add(key, value);
        return copy;
    }

    public bool Has(string property) => values.ContainsKey(property) || textures.ContainsKey(property);

    public float GetFloat(string property, float absent = 0) => values.TryGetValue(property, out var v) ? v.X : absent;

    public void SetFloat(string property, float value) => values[property] = new(value, 0, 0, 0);

    public Vector4 GetVector(string property) => values.GetValueOrDefault(property);

    public void SetVector(string property, Vector4 value) => values[property] = value;

    public Texture? GetTexture(string property) => textures.GetValueOrDefault(property);

    public void SetTexture(string property, Texture? texture) => textures[property] = texture;

    /// <summary>Shift of a texture, counted from its bottom left.</summary>
    public Vector2 GetOffset(string textureProperty) =>
        values.TryGetValue(textureProperty + "_Offset", out var v) ? new(v.X, v.Y) : Vector2.Zero;

    public void SetOffset(string textureProperty, Vector2 offset) =>
        values[textureProperty + "_Offset"] = new(offset, 0, 0);
}
