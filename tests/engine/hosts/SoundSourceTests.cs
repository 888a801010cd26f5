/*
 * Checks when a SoundSource counts as playing, measured in frames of a headless host at 30 a
 * second. The clips hold no data, only a length of one second, so the times asserted follow from
 * that length.
 */
namespace Quorel.Tests.Engine;

public sealed class SoundSourceTests : IDisposable
{
    private readonly HeadlessHost host = new();
    /// <summary>
    /// Fields are set up in the order they stand, so the host exists before this object is created.
    /// </summary>
    private readonly SoundSource source = SceneObject.Create("Sound").Add<SoundSource>();

    public SoundSourceTests() => source.Clip = new SoundClip("bell", [], length: 1);

    public void Dispose() => host.Dispose();

    [Fact]
    public void ADelayedSoundCountsAsPlayingUntilItHasEnded()
    {
        source.Play(delay: 0.5f);
        Assert.Equal(1.5, SecondsOfPlaying(), 0.01);

        source.Play();
        Assert.Equal(1, SecondsOfPlaying(), 0.01);
    }

    [Fact]
    public void APausedSoundGoesOnWhereItWas()
    {
        source.Play(delay: 0.5f);
        host.Run(1);
        source.Pause();
        Assert.False(source.IsPlaying);
        host.Run(5);
        source.Unpause();

        // Of the first second half was delay, so half the clip is left; the five paused seconds do
        // not count.
        Assert.Equal(0.5, SecondsOfPlaying(), 0.01);
    }

    [Fact]
    public void ALoopThatIsSwitchedOffPlaysItsRoundToTheEnd()
    {
        source.Loop = true;
        source.Play();
        host.Run(7.25f);
        Assert.True(source.IsPlaying);
        source.Loop = false;

        // After 7.25 s the eighth round is a quarter through. Switching Loop on again later does
        // not revive the ended sound.
        Assert.Equal(0.75, SecondsOfPlaying(), 0.05);
        source.Loop = true;
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void HidingTheObjectOrChangingTheClipEndsTheSound()
    {
        source.Play();
        source.Object.IsActive = false;
        source.Object.IsActive = true;
        Assert.False(source.IsPlaying);

        source.Play();
        source.Clip = new SoundClip("drum", [], length: 1);
        Assert.False(source.IsPlaying);
    }

    private double SecondsOfPlaying()
    {
        int start = Clock.Frame;
        host.RunUntil(() => !source.IsPlaying, limit: 20);
        return (Clock.Frame - start) / 30.0;
    }
}
