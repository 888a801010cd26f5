/*
 * Checks how assets are loaded, missed, kept and let go, with a MemorySource holding the stored
 * bytes. Each test fills source, asks Assets by kind and path, and compares the answers. Listen
 * gathers what Log reports, so that messages can be counted too. Assets and Log are static state
 * shared between tests, so the constructor resets both before it mounts the source.
 */
using System.Runtime.CompilerServices;

namespace Quorel.Tests.Engine;

/// <summary>What the game gets when it asks for an asset, and when there is none.</summary>
public sealed class AssetTests : SceneTest
{
    private readonly MemorySource source = new();
    private readonly List<string> log = [];

    public AssetTests()
    {
        Log.Reset();
        Assets.Reset();
        Assets.Mount(source);
        Log.Written += Listen;
    }

    public override void Dispose()
    {
        // The event is static: left subscribed, it would keep this instance alive and go on
        // filling its log from later tests.
        Log.Written -= Listen;
        Assets.Reset();
        base.Dispose();
    }

    [Fact]
    [Provokes("There is no", "can't be read")]
    public void AnAssetOfAnotherKindOrWithDamageCountsAsNoneAndIsToldOnce()
    {
        source.Add(AssetKind.Text, "empty").Add(AssetKind.Texture, "damaged", 1, 2, 3);
        source.Add(AssetKind.Template, "unclosed", "<object>");

        // An asset without bytes is still an asset: Add with no data stores an empty array, and
        // loading it as text gives an object, not null.
        Assert.Empty(Assets.Load<TextAsset>("empty")!.Bytes);
        for (int i = 0; i < 2; i++)
        {
            Assert.Null(Assets.Load<Texture>("empty"));
            Assert.Null(Assets.Load<Texture>("damaged"));
            Assert.Null(Assets.Load<SceneObject>("unclosed"));
            Assert.Null(Assets.Load<TextAsset>("nowhere"));
        }
        // Eight failed requests in two rounds leave six messages, no two alike, so asking again
        // doesn't repeat a message.
        Assert.Equal(6, log.Count);
        Assert.Equal(log.Count, log.Distinct().Count());
        Assert.Contains(log, static l => l.Contains("damaged") && l.Contains("can't be read"));
    }

    [Fact]
    [Provokes("cut off")]
    public void AStoredPictureIsUnpackedWholeOrCountsAsNone()
    {
        // Longer than the parts in which it is packed, and not a multiple of them.
        byte[] pixels = new byte[701 * 503 * 4];
        // i * 31 alone would repeat every 256 bytes. The second term shifts the pattern after each
        // 4099, so that blocks lost or put back in the wrong order show up.
        for (int i = 0; i < pixels.Length; i++) pixels[i] = (byte)(i * 31 + i / 4099);
        byte[] stored = PictureFile.Write(new Texture("", 701, 503, pixels) { Repeats = true });
        source.Add(AssetKind.Texture, "hills", stored).Add(AssetKind.Texture, "cut off", stored[..^9]);

        var hills = Assets.Load<Texture>("hills")!;
        Assert.Equal((701, 503, true, false), (hills.Width, hills.Height, hills.Repeats, hills.Shrinks));
        Assert.Equal(pixels, hills.Pixels);
        Assert.Null(Assets.Load<Texture>("cut off"));
    }

    [Fact]
    [Provokes("icons/EGG")]
    public void SpritesAreFoundByTheirSheetAndStayTheSameWhileOneIsInUse()
    {
        // The names differ just in case, so X tells them apart: egg lies at 0 and Egg at 1.
        source.AddSheet("icons", "egg", "Egg").AddSheet("backdrops/hill", "hill");

        var egg = Assets.Load<Sprite>("icons/Egg")!;
        Assert.Equal(("Egg", 1), (egg.Name, egg.X));
        Assert.Equal("hill", Assets.Load<Sprite>("backdrops/hill")!.Name);
        Assert.Null(Assets.Load<Sprite>("icons/EGG"));

        // The variable egg is still used below, so the sprite survives this collection and a new
        // request must find the same object.
        GC.Collect();
        Assert.Same(egg, Assets.Load<Sprite>("icons/Egg"));
        Assert.Same(egg.Texture, Assets.Load<Texture>("icons"));
        Assert.Equal(["egg", "Egg"], Assets.Load<SpriteSheet>("icons")!.Sprites.Select(static s => s.Name));
    }

    /// <summary>On a heap that takes a while to look through, most requests meet a collection that is under way.</summary>
    [Fact]
    public void TheMemoryOfWhatNobodyHoldsComesBackHoweverOftenItIsAskedFor()
    {
        var heap = Enumerable.Range(0, 2_000_000).Select(static _ => new object()).ToArray();
        for (int i = 0; i < 50; i++)
        {
            Assets.FreeUnused();
            Thread.Sleep(2);
        }
        var picture = MakeLarge();
        Assets.FreeUnused();
        Assert.True(SpinWait.SpinUntil(() => !picture.IsAlive, TimeSpan.FromSeconds(30)));
        GC.KeepAlive(heap);

        // Inlined, the array might stay reachable from the caller's frame, and the wait above
        // would run out.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference MakeLarge() => new(new byte[10_000_000]);
    }

    [Fact]
    [Provokes("\"nothing_")]
    public void TwinsAndMasksAreAnsweredForWhereTheOriginalExists()
    {
        source.AddSheet("icons", "egg").Add(AssetKind.Template, "window", "<object name='W'/>")
            .Add(AssetKind.Template, "other", "<object name='J'/>").Add(AssetKind.Template, "other_en", "<object name='E'/>");

        Assert.Same(Assets.Load<SceneObject>("window"), Assets.Load<SceneObject>("window_en"));
        Assert.Equal("E", Assets.Load<SceneObject>("other_en")!.Name);
        // The texture of icons has eight bytes. These four are one white pixel, given where no
        // mask is stored.
        Assert.Equal([255, 255, 255, 255], Assets.Load<Texture>("icons_m")!.Pixels);
        Assert.Empty(log);
        Assert.Null(Assets.Load<Texture>("nothing_m"));
        Assert.Null(Assets.Load<SceneObject>("nothing_en"));
    }

    private void Listen(LogLevel level, string text) => log.Add(text);
}
