namespace Quorel.Engine;

/// <summary>What the asset store tells apart: a path may lead to one asset of each kind.</summary>
public enum AssetKind
{
    /// <summary>A tree of objects (<see cref="SceneObject"/>), stored as XML.</summary>
    Template,

    /// <summary>A file of the game's own (<see cref="TextAsset"/>).</summary>
    Text,

    Texture,

    /// <summary>The sprites on the texture of the same path (<see cref="SpriteSheet"/>).</summary>
    Sheet,

    Material,
    Mesh,
    Sound,
    Clip,

    /// <summary>One sprite, by its sheet's path and its name. It can be asked for, but is stored with its sheet.</summary>
    Sprite,
}
