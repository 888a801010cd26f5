namespace Quorel.Engine;

/// <summary>
/// How a surface is painted: a shader by name and its settings by property name ("_Color", "_MainTex", "_MaskTex",
/// "_Range"). Copies are cheap; a fade makes one a frame.
/// </summary>
public sealed class Material(string name, string shader = "")
{
    private static int lastId;

    private readonly int id = Interlocked.Increment(ref lastId);
    private Setting[] settings = [];

    public string Name { get; set; } = name;

    /// <summary>One of the names that <see cref="Shaders"/> knows.</summary>
    public string Shader { get; set; } = shader;

    public Colour Colour
    {
        get => Find("_Color") is >= 0 and var i ? ToColour(settings[i].Value) : Colour.White;
        set => SetVector("_Color", new(value.R, value.G, value.B, value.A));
    }

    public Texture? MainTexture
    {
        get => GetTexture("_MainTex");
        set => SetTexture("_MainTex", value);
    }

    /// <summary>Equal for materials that may be drawn together: those that differ in nothing but their colour.</summary>
    public int Look
    {
        get
        {
            foreach (ref readonly var setting in settings.AsSpan())
            {
                if (setting.Texture is not null) return id;
            }
            return Shaders.Of(this) == Paint.Lit ? 0 : id;
        }
    }

    public Material Copy() => new(Name, Shader) { settings = settings.Length == 0 ? settings : [.. settings] };

    /// <summary>Whether the material says anything about a property.</summary>
    public bool Has(string property) => Find(property) >= 0;

    public float GetFloat(string property, float absent = 0) =>
        Find(property) is >= 0 and var i ? settings[i].Value.X : absent;

    public void SetFloat(string property, float value) => SetVector(property, new(value, 0, 0, 0));

    public Vector4 GetVector(string property) => Find(property) is >= 0 and var i ? settings[i].Value : default;

    public void SetVector(string property, Vector4 value) => At(property).Value = value;

    public Texture? GetTexture(string property) => Find(property) is >= 0 and var i ? settings[i].Texture : null;

    public void SetTexture(string property, Texture? texture) => At(property).Texture = texture;

    /// <summary>Shift of a texture, in parts of its size from its bottom left.</summary>
    public Vector2 GetOffset(string textureProperty) => GetVector(textureProperty).AsVector2();

    public void SetOffset(string textureProperty, Vector2 offset) => SetVector(textureProperty, new(offset, 0, 0));

    private static Colour ToColour(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    private int Find(string property)
    {
        for (int i = 0; i < settings.Length; i++)
        {
            if (settings[i].Property == property) return i;
        }
        return -1;
    }

    private ref Setting At(string property)
    {
        int i = Find(property);
        if (i < 0)
        {
            i = settings.Length;
            Array.Resize(ref settings, i + 1);
            settings[i].Property = property;
        }
        return ref settings[i];
    }

    /// <summary>A number, colour or vector; or a texture, whose shift then stands in the value.</summary>
    private struct Setting
    {
        public string Property;
        public Vector4 Value;
        public Texture? Texture;
    }
}
