/*
 * Plays effects and music through SoundManager and reads the outcome from the sound sources in the
 * scene. The constructor mounts three sounds, fills two rows of the music table and initializes
 * the loader, the resource manager and the sound manager; Play then updates the three in that same
 * order, once a frame. Track finds an effect's source by the number PlaySE returned, and Music
 * finds a music source by its place among the BGM children. Dispose clears the music table and the
 * mounted assets.
 */
using Quorel.Tests.Engine;

namespace Quorel.Tests.Game;

public sealed class SoundManagerTests : SceneTest
{
    private const string Bell = "Sound/SE/bell", Harp = "Sound/BGM/harp", Flute = "Sound/BGM/flute";

    /// <summary>
    /// The first outlasts every test here, while the second is over after half a second, which is
    /// 15 frames.
    /// </summary>
    private static readonly SoundClip rain = new("rain", [], 1000), drop = new("drop", [], 0.5f);

    public SoundManagerTests()
    {
        Assets.Mount(new MemorySource()
            .Add(AssetKind.Sound, Bell, Sound(1)).Add(AssetKind.Sound, Harp, Sound(8)).Add(AssetKind.Sound, Flute, Sound(8)));
        var music = TableStore.Of(typeof(CSoundBgmResourceData.SSoundBgmResourceData)).Rows;
        // The row's number is what PlayBGM is given; the path leads to the mounted sound.
        music[1] = new CSoundBgmResourceData.SSoundBgmResourceData { mSOUND_BGM_RESOURCE_ID = 1, mResourcePath = Harp };
        music[2] = new CSoundBgmResourceData.SSoundBgmResourceData { mSOUND_BGM_RESOURCE_ID = 2, mResourcePath = Flute };
        SceneObject.Create("GameMain").Add<GameMain>().Enabled = false;
        ResourceLoader.Initialize();
        SoundResourceManager.Initialize();
        SoundManager.Initialize();
        // The bell is loaded ahead, with five frames to arrive, so PlaySE can sound it at once.
        // The music is not, so tests run some frames after asking for a piece.
        SoundResourceManager.Load(Bell);
        Play(5);
    }

    public override void Dispose()
    {
        CSoundBgmResourceData.Clear();
        Assets.Reset();
        base.Dispose();
    }

    [Fact]
    public void OfEqualSoundsInOneFrameOneIsHeardAndNumbersBeginAnewAfter9999()
    {
        // The refused second call returns -1 and uses up no number, which is why the next bell
        // gets 2.
        Assert.Equal((1, -1), (SoundManager.PlaySE(Bell), SoundManager.PlaySE(Bell)));
        Play();
        Assert.Equal(2, SoundManager.PlaySE(Bell));
        // All these fall into one frame and still each take a number, or the count would not come
        // round to 1: a clip handed over as an object is not held to one a frame.
        for (int id = 3; id <= 9999; id++) SoundManager.PlaySE(drop);
        Assert.Equal(1, SoundManager.PlaySE(drop));
    }

    [Fact]
    public void TooManySoundsCostTheOldestThatDoesNotLoop()
    {
        int loop = SoundManager.PlaySE(rain, is_loop: true), first = SoundManager.PlaySE(drop);
        // With the loop and the first drop that makes 66 sounds, one more than may stay. The loop
        // is older than the first drop but is passed over.
        for (int i = 0; i < 64; i++) SoundManager.PlaySE(drop);
        Assert.NotNull(Track(loop));
        Assert.Null(Track(first));
        Assert.Equal(65, Scene.All<SoundSource>().Count(s => s.Object.Name.StartsWith("SE_")));
    }

    [Fact]
    public void ASoundGoesWithItsObjectHiddenAndPausedOnesWait()
    {
        var stove = SceneObject.Create("Stove");
        var gone = SceneObject.Create("Gone");
        int linked = SoundManager.PlaySE(Bell, is_loop: true, linked_object: stove);
        // A frame must pass, or the second bell would be refused as equal to the first.
        Play();
        int orphan = SoundManager.PlaySE(Bell, is_loop: true, linked_object: gone);
        int paused = SoundManager.PlaySE(drop);
        SoundManager.PauseSE(paused);
        stove.IsActive = false;
        gone.Destroy();
        // These 30 frames are longer than the drop lasts, so its source is still there only
        // because it is paused. Hiding an object ends its sound, while destroying one leaves the
        // sound playing.
        Play(30);
        Assert.Null(Track(linked));
        Assert.NotNull(Track(orphan));
        Assert.False(Track(paused)!.IsPlaying);

        SoundManager.ReplaySE(paused);
        Assert.True(Track(paused)!.IsPlaying);
        Play(30);
        Assert.Null(Track(paused));
    }

    [Fact]
    public void OnePieceFadesIntoAnotherAndBackWithoutLoadingAgain()
    {
        // The result is the track that takes the piece; -1 further down means that the piece is
        // playing already.
        Assert.Equal(0, SoundManager.PlayBGM(1, 0));
        Play(5);
        var (harp, flute) = (Music(0), Music(1));
        Assert.Equal((true, 1f), (harp.IsPlaying, harp.Volume));
        Assert.Equal(-1, SoundManager.PlayBGM_CrossFade(1, 1));

        Assert.Equal(1, SoundManager.PlayBGM_CrossFade(2, 1));
        // Fifteen frames are half of the one-second fade, so the harp stands at 0.5. The flute has
        // to be loaded first and may lag behind, hence the wide range.
        Play(15);
        Assert.Equal(0.5f, harp.Volume, 0.01f);
        Assert.True(flute.IsPlaying && flute.Volume is > 0.3f and < 0.6f);
        Play(30);
        Assert.Equal((false, 1f), (harp.IsPlaying, flute.Volume));

        // No frame runs between this call and the check: the harp is still loaded on track 0 and
        // sounds at once.
        Assert.Equal(0, SoundManager.PlayBGM_CrossFade(1, 0));
        Assert.Equal((true, 1f), (harp.IsPlaying, harp.Volume));
    }

    [Fact]
    public void AFadeKeepsToTheVolumesOfTrackAndPlayer()
    {
        SoundManager.PlayBGM(1, 0);
        Play(5);
        SoundManager.mBGMVolumeMaster = 0.5f;
        SoundManager.ChangeBGMVolume(1, 0.1f);
        Play(5);
        // The master's 0.5 halves a track at full volume, and the pause below must come back to
        // this value, not to 1.
        Assert.Equal(0.5f, Music(0).Volume);

        SoundManager.PauseBGM(0.5f);
        Play(20);
        Assert.Equal((false, 0f), (Music(0).IsPlaying, Music(0).Volume));
        SoundManager.UnPauseBGM(0);
        Assert.Equal((true, 0.5f), (Music(0).IsPlaying, Music(0).Volume));
    }

    [Fact]
    public void APieceThatIsNoLongerWantedWhenItIsLoadedStaysSilent()
    {
        SoundManager.PlayBGM(1, 0);
        // Asked for before the harp has been loaded. When the harp arrives, it must not take the
        // track from the flute.
        SoundManager.PlayBGM(2, 0);
        Play(5);
        Assert.Equal("flute", Path.GetFileName(Music(0).Clip!.Name));
        // Releasing the music makes the harp load anew, so that the stop below falls into its
        // loading.
        SoundManager.ReleaseAllBGM();
        SoundManager.PlayBGM(1, 0);
        SoundManager.StopBGM(0);
        Play(5);
        Assert.False(Music(0).IsPlaying);
    }

    private static SoundSource? Track(int id) => Scene.Find("SE_" + id)?.Get<SoundSource>();

    private static SoundSource Music(int track) =>
        Scene.Find("SoundManager")!.Children.Where(c => c.Name == "BGM").ElementAt(track).Get<SoundSource>()!;

    private static void Play(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            // The frame comes first and the managers follow, so a sound loaded in this round can
            // already be used by SoundManager in the same round.
            Frames();
            ResourceLoader.Update();
            SoundResourceManager.Update();
            SoundManager.Update();
        }
    }

    /// <summary>As much of a sound file as tells its length.</summary>
    private static byte[] Sound(int seconds) =>
    [
        .. "\u0001vorbis"u8, 0, 0, 0, 0, 1, .. BitConverter.GetBytes(44100),
        .. "OggS"u8, 0, 0, .. BitConverter.GetBytes(44100L * seconds),
    ];
}
