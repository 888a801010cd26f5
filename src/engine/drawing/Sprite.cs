namespace Quorel.Engine;

/// <summary>A named part of a texture, measured in pixels from the top left.</summary>
public sealed class Sprite
{
    public required string Name { get; init; }

    public required Texture Texture { get; init; }

    public int X { get; init; }

    public int Y { get; init; }

    public int Width { get; init; }

    public int Height { get; init; }

    /// <summary>Pixels a UI unit; atlases are drawn finer than they are shown.</summary>
    public float Density { get; init; } = 1;

    /// <summary>Edges of a nine-slice in UI units: left, top, right, bottom.</summary>
    public Vector4 Border { get; init; }

    /// <summary>
    /// Repeat the nine-slice's edges (stitches, scallops) instead of stretching them. With only a left and a right edge the sprite
    /// is a band: it is scaled to the height that it gets, and its middle repeats.
    /// </summary>
    public bool EdgesRepeat { get; init; }

    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>The size at which the sprite is meant to be shown, in UI units.</summary>
    public Vector2 Size => new Vector2(Width, Height) / Density;

    /// <summary>A sprite over a whole texture.</summary>
    public static Sprite Over(Texture texture) =>
        new() { Name = texture.Name, Texture = texture, Width = texture.Width, Height = texture.Height };
}

/// <summary>A texture and the sprites on it, in stored order.</summary>
public sealed class SpriteSheet(Texture texture, IReadOnlyList<Sprite> sprites)
{
    private readonly Dictionary<string, Sprite> byName = sprites.ToDictionary(static s => s.Name, StringComparer.Ordinal);

    public Texture Texture { get; } = texture;

    public IReadOnlyList<Sprite> Sprites { get; } = sprites;

    public Sprite? Find(string name) => byName.GetValueOrDefault(name);
}
