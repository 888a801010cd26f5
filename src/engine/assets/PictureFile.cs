/*
 * Writes textures and sprite sheets as plain binary fields and reads them back. The data carry
 * neither field names nor a version, so each writer and its reader must agree on order and width,
 * and content built before a change of either must be built again. A sheet doesn't store its
 * texture; the caller of ReadSheet supplies it.
 */
namespace Quorel.Engine;

/// <summary>How textures and the sprites on them are stored.</summary>
public static class PictureFile
{
    public static byte[] Write(Texture texture)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(texture.Width);
        writer.Write(texture.Height);
        writer.Write(texture.Repeats);
        writer.Write(texture.Shrinks);
        PackedTexture.Pack(texture.Pixels, writer);
        // BinaryWriter keeps no buffer of its own, so the stream is complete before the writer is
        // disposed.
        return stream.ToArray();
    }

    public static Texture ReadTexture(string name, byte[] data)
    {
        using var stream = new MemoryStream(data);
        using var reader = new BinaryReader(stream);
        int width = reader.ReadInt32(), height = reader.ReadInt32();
        bool repeats = reader.ReadBoolean(), shrinks = reader.ReadBoolean();
        // Both sides must lie within 1 to 16384, checked before a texture is made from them.
        if (width is < 1 or > 16384 || height is < 1 or > 16384) throw new InvalidDataException("its size makes no sense");
        // The header takes 4 + 4 + 1 + 1 bytes, so the packed pixels start at 10; they are passed
        // as a view of the data, not a copy.
        return new PackedTexture(name, width, height, data.AsMemory((int)stream.Position)) { Repeats = repeats, Shrinks = shrinks };
    }

    public static byte[] Write(IReadOnlyCollection<Sprite> sprites)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(sprites.Count);
        // The order matters: a sheet's path alone stands for its first sprite.
        foreach (var sprite in sprites)
        {
            writer.Write(sprite.Name);
            writer.Write(sprite.X);
            writer.Write(sprite.Y);
            writer.Write(sprite.Width);
            writer.Write(sprite.Height);
            writer.Write(sprite.Density);
            writer.Write(sprite.Border.X);
            writer.Write(sprite.Border.Y);
            writer.Write(sprite.Border.Z);
            writer.Write(sprite.Border.W);
            writer.Write(sprite.EdgesRepeat);
            writer.Write(sprite.Pivot.X);
            writer.Write(sprite.Pivot.Y);
        }
        return stream.ToArray();
    }

    public static SpriteSheet ReadSheet(byte[] data, Texture texture)
    {
        using var reader = new BinaryReader(new MemoryStream(data));
        var sprites = new List<Sprite>();
        // The stored count drives the loop; 0 gives a sheet without sprites, and data that end too
        // early throw.
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            // Initializers and arguments run in the order written, so moving a line here changes
            // which bytes a member gets.
            sprites.Add(new Sprite
            {
                Name = reader.ReadString(),
                Texture = texture,
                X = reader.ReadInt32(),
                Y = reader.ReadInt32(),
                Width = reader.ReadInt32(),
                Height = reader.ReadInt32(),
                Density = reader.ReadSingle(),
                Border = new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
                EdgesRepeat = reader.ReadBoolean(),
                Pivot = new(reader.ReadSingle(), reader.ReadSingle()),
            });
        }
        return new SpriteSheet(texture, sprites);
    }
}
