/*
 * Checks the mixer with a note encoded to Ogg Vorbis in memory, so that the pitch, loudness and
 * length to be heard are known beforehand. Read drains the samples that Mixer.Open gives for one
 * clip, while Mix lets the whole mixer render a stretch of time with its voices. Both deal in
 * interleaved pairs, so a second takes Mixer.Rate * 2 values. Sound may not be ready when it is
 * asked for, so Read sleeps while nothing comes and AwaitSound goes on mixing until something is
 * heard.
 */
using OggVorbisEncoder;
using Quorel.Desktop;

namespace Quorel.Tests.Engine;

public sealed class MixerTests
{
    private const float Loudness = 0.5f;

    /// <summary>A note whose waves fit a second exactly, so that its loop has no seam of its own.</summary>
    private const float Pitch = 441;

    /// <summary>The steepest that the note gets from one sample to the next, and some room for what encoding loses.</summary>
    private const float Steepest = Loudness * 2 * MathF.PI * Pitch / Mixer.Rate * 1.2f;

    private readonly Mixer mixer = new();

    [Theory]
    [InlineData(1)]
    [InlineData(15)]
    public void ClipsAreReadWholeAndLoopWithoutAGap(int seconds)
    {
        var clip = Note(seconds);
        Assert.Equal(seconds, clip.Length);
        // Asks for 10000 values more than the clip holds, so the exact length comes back only if
        // the samples end by themselves in the right place.
        var once = Read(clip, loop: false, Mixer.Rate * seconds * 2 + 10000);
        Assert.Equal(Mixer.Rate * seconds * 2, once.Length);

        // A round is Rate * seconds * 2 values, so this is two and a half rounds and crosses the
        // seam twice.
        var looped = Read(clip, loop: true, Mixer.Rate * seconds * 5);
        Assert.Equal(Mixer.Rate * seconds * 5, looped.Length);
        AssertSmooth(looped);
        Assert.Equal(Loudness, looped.Max(), 0.05f);

        // Switched off just before the seam, when the next round may be on its way already.
        int late = Mixer.Rate * seconds * 2 - 1000;
        // The loop is switched off 500 pairs before the first seam. The round must still play out
        // and no second one may follow, so one round comes back though two and a half were asked
        // for.
        var last = Read(clip, loop: true, Mixer.Rate * seconds * 5, unloopAt: late);
        Assert.Equal(Mixer.Rate * seconds * 2, last.Length);
    }

    [Fact]
    public void LoudnessNeverJumps()
    {
        var voice = mixer.Play(Note(1), loop: true, volume: 1, delay: 0)!;
        AwaitSound();
        var heard = new List<float>();
        void Listen(float seconds) => heard.AddRange(Mix(seconds));

        Listen(0.1f);
        voice.Volume = 0.2f;
        Listen(0.1f);
        Assert.Equal(Loudness * 0.2f, Mix(0.1f).Max(), 0.02f);
        // The mix measured above was not recorded, and the hole would look like a jump. What
        // AssertSmooth gets starts here.
        heard.Clear();
        voice.IsPaused = true;
        Listen(0.2f);
        // This mix is not recorded either, but the voice is silent before and after it, so the
        // list still joins up.
        Assert.Equal(0, Mix(0.1f).Max());
        voice.IsPaused = false;
        Listen(0.2f);
        voice.Volume = 1;
        Listen(0.2f);
        voice.Stop();
        Listen(0.3f);

        AssertSmooth([.. heard]);
        Assert.Equal(0, mixer.VoiceCount);
    }

    [Fact]
    public void SeventyVoicesSoundAtOnceWithinTheLimitAndAfterTheirDelays()
    {
        var clip = Note(1);
        for (int i = 0; i < 70; i++) Assert.NotNull(mixer.Play(clip, loop: false, volume: 1, delay: i < 35 ? 0.5f : 0));
        AwaitSound();
        // Mix divides by Mixer.Gain, so 1 / Mixer.Gain stands for a 1 in the mixer's own output:
        // the peak must come near that and not pass it.
        Assert.InRange(Mix(0.7f).Max(), 0.9f / Mixer.Gain, 1 / Mixer.Gain);
        Assert.Equal(70, mixer.VoiceCount);
        // Now at about 1.2 s: the 35 notes without delay ended at 1 s, the others run until 1.5 s
        // and are gone after the next mix.
        Mix(0.5f);
        Assert.Equal(35, mixer.VoiceCount);
        Mix(0.5f);
        Assert.Equal(0, mixer.VoiceCount);
    }

    [Fact]
    [Provokes("The sound broken can't be played")]
    public void DamagedSoundsAreToldAndEnd()
    {
        var told = new System.Collections.Concurrent.ConcurrentQueue<string>();
        void Listen(LogLevel level, string text) => told.Enqueue(text);
        byte[] good = Note(1).Data;
        // No data at all, a file cut off after 2000 bytes, and one that turns into zeros after
        // 3000.
        byte[][] damaged = [[], good[..2000], [.. good[..3000], .. new byte[5000]]];
        Log.Written += Listen;
        foreach (byte[] data in damaged) mixer.Play(new SoundClip("broken", data, length: 1), loop: true, volume: 1, delay: 0);
        // Voices are dropped as the mixer runs, so each poll has to mix. The length test holds
        // each time and is there only to make that call part of the condition.
        bool haveEnded = SpinWait.SpinUntil(() => Mix(0.1f).Length > 0 && mixer.VoiceCount == 0, 5000);
        Log.Written -= Listen;

        Assert.True(haveEnded);
        Assert.Equal(damaged.Length, told.Count);
    }

    private static void AssertSmooth(float[] pairs)
    {
        // Neighbours on the same side lie two values apart; i - 1 would compare left with right.
        for (int i = 2; i < pairs.Length; i++) Assert.InRange(pairs[i] - pairs[i - 2], -Steepest, Steepest);
    }

    /// <summary>Short sounds are decoded beside the mixer; until then they are silent.</summary>
    private void AwaitSound() => Assert.True(SpinWait.SpinUntil(() => Mix(0.001f).Any(static s => s != 0), 5000));

    /// <returns>Samples on the scale of the clips.</returns>
    private float[] Mix(float seconds)
    {
        var pairs = new float[(int)(seconds * Mixer.Rate) * 2];
        mixer.Mix(pairs);
        return Array.ConvertAll(pairs, static sample => sample / Mixer.Gain);
    }

    private static float[] Read(SoundClip clip, bool loop, int count, int unloopAt = int.MaxValue)
    {
        var samples = Mixer.Open(clip, loop);
        var pairs = new float[count];
        int read = 0;
        while (read < count && !samples.IsOver)
        {
            // Stops a read exactly at unloopAt, so that Loop is switched off there and not
            // somewhere behind it. With the default the limit is count and the loop stays as it
            // was.
            int end = read < unloopAt ? Math.Min(count, unloopAt) : count;
            int got = samples.Read(pairs.AsSpan(read, end - read));
            if (got == 0) Thread.Sleep(1);
            read += got;
            if (read >= unloopAt) samples.Loop = false;
        }
        return pairs[..read];
    }

    private static SoundClip Note(int seconds)
    {
        // The encoder keeps its last 1024 samples for itself.
        var samples = new float[Mixer.Rate * seconds + 1024];
        // The remainder keeps only the fraction of the current wave, so the sine is taken of an
        // angle below one turn, even late in a long note.
        for (int i = 0; i < samples.Length; i++) samples[i] = Loudness * MathF.Sin(2 * MathF.PI * (Pitch * i / Mixer.Rate % 1));
        var info = VorbisInfo.InitVariableBitRate(1, Mixer.Rate, 0.8f);
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        var file = new MemoryStream();
        // The three headers must come first and in this order. Forcing the page out makes the
        // sound start on a page of its own, as Ogg Vorbis demands.
        WritePages(force: true);
        var state = ProcessingState.Create(info);
        state.WriteData([samples], samples.Length);
        // Without the end mark the encoder would hold back its last packets, and the loop below
        // would leave them out.
        state.WriteEndOfStream();
        while (state.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            WritePages(force: false);
        }
        WritePages(force: true);
        return new SoundClip("note", file.ToArray());

        void WritePages(bool force)
        {
            // Unforced, a page comes out only once enough packets have gathered; forced, the rest
            // comes out too.
            while (stream.PageOut(out var page, force))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
