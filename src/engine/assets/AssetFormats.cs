/*
 * Links the types of assets with the kinds in the store, and turns stored bytes into objects.
 * KindOf serves requests by type; the store calls Read once it has the bytes, and some readers go
 * back to that store for what the asset refers to, so one load can set off others.
 */
using System.Text;

namespace Quorel.Engine;

/// <summary>Which type each kind of asset has in the game, and how its bytes are read.</summary>
public static class AssetFormats
{
    /// <summary>
    /// The lookup is by exact type: a class derived from one of these has no kind.
    /// </summary>
    private static readonly Dictionary<Type, AssetKind> kinds = new()
    {
        [typeof(SceneObject)] = AssetKind.Template,
        [typeof(TextAsset)] = AssetKind.Text,
        [typeof(Texture)] = AssetKind.Texture,
        [typeof(SpriteSheet)] = AssetKind.Sheet,
        [typeof(Sprite)] = AssetKind.Sprite,
        [typeof(Material)] = AssetKind.Material,
        [typeof(Mesh)] = AssetKind.Mesh,
        [typeof(SoundClip)] = AssetKind.Sound,
        [typeof(MotionClip)] = AssetKind.Clip,
    };

    /// <summary>The kind that a type stands for; none when it is no asset.</summary>
    public static AssetKind? KindOf(Type type) => kinds.TryGetValue(type, out var kind) ? kind : null;

    internal static object Read(AssetKind kind, string path, byte[] data, AssetStore store)
    {
        // "ui/coin" gives "coin"; without a slash LastIndexOf gives -1, so the whole path is the
        // name.
        string name = path[(path.LastIndexOf('/') + 1)..];
        return kind switch
        {
            AssetKind.Template => TemplateReader.Read(data, new StoreGround(store, path)),
            AssetKind.Text => new TextAsset(name, data),
            AssetKind.Texture => PictureFile.ReadTexture(name, data),
            AssetKind.Sheet => PictureFile.ReadSheet(data, Needed<Texture>(store, AssetKind.Texture, path)),
            AssetKind.Material => MaterialFile.Read(name, data, store),
            AssetKind.Mesh => MeshFile.Read(name, data),
            AssetKind.Sound => new SoundClip(name, data),
            AssetKind.Clip => MotionClip.Read(name, Encoding.UTF8.GetString(data)),
            _ => throw new InvalidDataException($"A {kind} is never stored by itself."),
        };
    }

    /// <summary>
    /// A null from the store becomes an exception here, which AssetStore.Make logs before it
    /// answers with none for the sheet.
    /// </summary>
    private static T Needed<T>(AssetStore store, AssetKind kind, string path) where T : class =>
        store.Find(kind, path) as T ?? throw new InvalidDataException($"its {kind} is missing");
}
