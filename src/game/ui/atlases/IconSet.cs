using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// One kind of pictures: some atlases, whose sprites are found by name, and the material that each atlas is drawn with. The
/// first atlas that brings a name keeps it.
/// </summary>
/// <param name="category">How long the atlases stay.</param>
internal sealed class IconSet(RESOURCE_CATEGORY category, params IconSet.Source[] sources)
{
    private const string Folder = DefineResource.PATH_UI_ATLAS;

    private readonly Dictionary<string, (Sprite Sprite, int Atlas)> sprites = new(StringComparer.Ordinal);
    private readonly List<Material?> materials = [];

    /// <param name="Atlas">Name of the atlas.</param>
    /// <param name="Material">Name of its material; that of the atlas if none is given.</param>
    /// <param name="HasMask">Whether the picture's transparency is a texture of its own.</param>
    public readonly record struct Source(string Atlas, string? Material = null, bool HasMask = false)
    {
        public string Path => Folder + Atlas;

        public string MaskPath => Path + "_m";

        public string MaterialPath => $"{Folder}Materials/{Material ?? Atlas}";
    }

    public Source[] Sources { get; set; } = sources;

    /// <summary>Whether the materials stay in use when the atlases are given back.</summary>
    public bool KeepsMaterials { get; init; }

    public bool IsSetUp => sprites.Count > 0;

    /// <summary>The material of the first atlas; none before the pictures are there.</summary>
    public Material? Material => materials.Count > 0 ? materials[0] : null;

    public void LoadStart()
    {
        foreach (var source in Sources)
        {
            ResourceLoader.Load(source.Path, category, is_atlas: true);
            if (source.HasMask) ResourceLoader.Load(source.MaskPath, category);
            ResourceLoader.Load(source.MaterialPath, category);
        }
    }

    public void Setup()
    {
        sprites.Clear();
        materials.Clear();
        foreach (var source in Sources)
        {
            foreach (var sprite in ResourceLoader.GetDataAtlas(source.Path) ?? []) sprites.TryAdd(sprite.Name, (sprite, materials.Count));
            var material = ResourceLoader.GetData(source.MaterialPath) as Material;
            if (source.HasMask && material is not null)
            {
                material = material.Copy();
                material.SetTexture("_MaskTex", ResourceLoader.GetData(source.MaskPath) as Texture);
            }
            materials.Add(material);
        }
    }

    public void Release()
    {
        sprites.Clear();
        foreach (var source in Sources)
        {
            ResourceLoader.Release(source.Path);
            if (source.HasMask) ResourceLoader.Release(source.MaskPath);
        }
        if (KeepsMaterials) return;
        materials.Clear();
        foreach (string material in Sources.Select(static s => s.MaterialPath).Distinct()) ResourceLoader.Release(material);
    }

    /// <summary>A sprite by name, if there is one.</summary>
    public Sprite? Find(string? name) => name is not null && sprites.TryGetValue(name, out var found) ? found.Sprite : null;

    /// <summary>A sprite that ought to be there.</summary>
    public Sprite? Get(string? name)
    {
        var sprite = Find(name);
        if (sprite is null) Log.ErrorOnce($"The atlas {Sources.FirstOrDefault().Atlas} has no sprite \"{name}\".");
        return sprite;
    }

    /// <summary>The material of the atlas that holds a sprite; that of the first atlas for an unknown one.</summary>
    /// <param name="complaint">Goes to the log when there are no materials.</param>
    public Material? MaterialOf(string? name, string complaint)
    {
        int atlas = name is not null && sprites.TryGetValue(name, out var found) ? found.Atlas : 0;
        if (atlas < materials.Count) return materials[atlas];
        SystemLog.OutputLogError(complaint);
        return null;
    }
}
