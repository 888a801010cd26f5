/*
 * Packs texts and a sprite sheet into an archive in memory, opens it twice and checks what can be
 * loaded, what is refused and what stays usable once one of the two is closed. Assets is shared
 * state, so the test resets it before and after.
 */
using Quorel.Content;

namespace Quorel.Tests.Engine;

/// <summary>Archives as the package server gives them out.</summary>
public sealed class ArchiveTests : SceneTest
{
    [Fact]
    public void AnArchiveOpensWithItsChecksumAloneAndWhatWasTakenOutlivesIt()
    {
        Assets.Reset();
        // Mounted in Assets but not packed, so the archive must not find it later.
        Assets.Mount(new MemorySource().Add(AssetKind.Text, "outside", "o"));
        var content = new MemorySource().AddSheet("icons", "egg", "fish");
        // The two names differ only in case and end in a space, so any trimming or folding of
        // names would mix them up.
        content.Add(AssetKind.Text, "note ", "n").Add(AssetKind.Text, "Note ", "N");
        byte[] bytes = ArchivePacker.Pack("ui_01", content,
            [(AssetKind.Texture, "icons"), (AssetKind.Sheet, "icons"), (AssetKind.Text, "note "), (AssetKind.Text, "Note ")]);
        uint crc = Crc32.Of(bytes);

        // This is the well-known check value of CRC-32 for these nine digits.
        Assert.Equal(0xCBF43926, Crc32.Of("123456789"u8));
        Assert.Null(Archive.Open(bytes, crc + 1));
        // Here the checksum is right, but the bytes are no archive.
        Assert.Null(Archive.Open([1, 2, 3], Crc32.Of([1, 2, 3])));
        using var first = Archive.Open(bytes, crc)!;
        // Declared outside the block so that it can be used after the second archive is closed.
        SpriteSheet sheet;
        using (var second = Archive.Open(bytes, crc)!)
        {
            Assert.Equal("ui_01", second.Name);
            Assert.Equal(("n", "N"), (second.Load<TextAsset>("note ")!.Text, second.Load<TextAsset>("Note ")!.Text));
            Assert.Null(second.Load<TextAsset>("note"));
            Assert.Null(second.Load<TextAsset>("outside"));
            Assert.Null(second.Load<Material>("icons"));
            sheet = second.Load<SpriteSheet>("icons")!;
        }
        Assert.Equal(["egg", "fish"], sheet.Sprites.Select(static s => s.Name));
        Assert.Equal(8, sheet.Texture.Pixels!.Length);
        Assert.NotNull(first.Load<SpriteSheet>("icons"));
        Assets.Reset();
    }
}
