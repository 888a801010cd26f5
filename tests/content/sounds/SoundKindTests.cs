/*
 * Builds sound effects and music from text and judges them by their faults or by the samples that
 * NVorbis decodes from the result. The constructor provides the one instrument, a test writes its
 * text with Write, and Build picks the kind by the file's folder. Decode turns the bytes into one
 * array for each channel, which Pitch, Power and LargestStep then measure. Other tests check that
 * loops keep their length and that equal text gives equal bytes.
 */
using NVorbis;
using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>Sounds and music from text to the file that the game plays, on a small world in a folder of its own.</summary>
public sealed class SoundKindTests : IDisposable
{
    private const string Header = "tempo 120\ntrack a harp\n";

    private readonly string folder = Directory.CreateTempSubdirectory("quorel-sounds-").FullName;

    public SoundKindTests() => Write("music/instruments/harp.sfx", "pluck\n  ring 2s");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("sounds/a.sfx", "strike wood\n  ring 80", "sounds/a.sfx:2: expected a time like 80ms or 0.4s, not '80'")]
    [InlineData("sounds/a.sfx", "strike woood", "sounds/a.sfx:1: expected one of wood, marimba")]
    [InlineData("sounds/a.sfx", "pluck\n  notes C5 E5", "sounds/a.sfx:2: expected 'every' and a time at the end")]
    [InlineData("sounds/a.sfx", "pluck\n\n  lowpass 1kHz", "sounds/a.sfx:3: expected a pitch like C#5 or 440Hz, not '1kHz'")]
    [InlineData("sounds/a.sfx", "loudness -20dB\n", "sounds/a.sfx:2: expected at least one layer")]
    [InlineData("music/instruments/b.sfx", "pluck loud", "music/instruments/b.sfx:1: expected the end of the line, not 'loud'")]
    [InlineData("music/a.mml", "track a harpp", "music/a.mml:1: expected an instrument; there is no music/instruments/harpp.sfx")]
    [InlineData("music/a.mml", Header + "a | c4 d e |", "music/a.mml:3: a: the bar before this line is 12 sixteenths long")]
    [InlineData("music/a.mml", Header + "a | [c4 d\na | e f |", "music/a.mml:3: a: expected a ']' for this '['")]
    [InlineData("music/a.mml", Header + "a | c4 h", "music/a.mml:3: a: expected a note or a command, not 'h'")]
    [InlineData("music/a.mml", Header + "a | i1 |", "music/a.mml:3: a: expected a line 'chords | ...'")]
    [InlineData("music/a.mml", Header + "chords | C | H |", "music/a.mml:3: expected a chord like C, F#m or Bbmaj7, not 'H'")]
    [InlineData("music/a.mml", Header + "track b harp\na | [c1]2 |\nb | [c1]3 |",
        "music/a.mml:2: track 'a' is 2 bars long, which doesn't fit into 3 bars")]
    public void AFaultNamesFileAndLine(string file, string text, string fault)
    {
        Write(file, text);
        // Compares only the beginning, so an expected text may stop before the end of a longer
        // message.
        Assert.StartsWith(fault, Assert.Single(Build(file).Faults));
    }

    /// <summary>
    /// The expected pitches follow from the text: C5 bent up by 12 semitones is C6 at 1046.5 Hz,
    /// key D makes the f an F sharp, and the C of the Am chord, moved down by two semitones, gives
    /// 233.1 Hz.
    /// </summary>
    [Theory]
    [InlineData("sounds/ui/a.sfx", "strike marimba\n  notes A4", "sounds/ui/a", 440)]
    [InlineData("sounds/a.sfx", "path \"Sound/A b\"\npluck\n  notes E3", "Sound/A b", 164.8)]
    [InlineData("sounds/a.sfx", "blow flute\n  notes C5\n  hold 300ms\n  bend 0 to 12 in 10ms", "sounds/a", 1046.5)]
    [InlineData("music/a.mml", Header + "key D\na | o5 f1 |", "music/a", 740)]
    [InlineData("music/a.mml", Header + "transpose -2\nchords | Am |\na | o4 j1 |", "music/a", 233.1)]
    public void ANoteSoundsAtItsPitch(string file, string text, string path, double hertz)
    {
        Write(file, text);
        var (kind, name, data) = Assert.Single(Build(file).Assets);
        Assert.Equal((AssetKind.Sound, path), (kind, name));
        float[][] sound = Decode(data);
        // Music comes out in stereo and a sound effect in mono.
        Assert.Equal(file.StartsWith("music") ? 2 : 1, sound.Length);
        // Half a percent either way is far less than a semitone, which is almost 6%, so a wrong
        // note can't pass.
        Assert.InRange(Pitch(sound[0]), hertz * 0.995, hertz * 1.005);
    }

    /// <summary>Two seconds and a half, whose only note begins in the last quarter and rings on into the start.</summary>
    [Theory]
    [InlineData("room 30% 2s\n")]
    [InlineData("echo 300ms 50%\n")]
    [InlineData("")]
    public void MusicRunsFromItsEndIntoItsStart(string space)
    {
        // At tempo 120 a quarter lasts half a second, so five of them make 2.5 seconds. The rest
        // fills the first two seconds, and the harp, which rings for 2 seconds, must sound beyond
        // the end of the bar.
        Write("music/a.mml", space + Header + "meter 5/4\na | r1 c4 |");
        float[] sound = Decode(Assert.Single(Build("music/a.mml").Assets).Data)[0];
        Assert.Equal(OggFile.Rate * 5 / 2, sound.Length);

        // The step from the last sample to the first may be hardly larger than the steps within
        // the sound itself; a bigger one would be heard as a click at the seam.
        Assert.InRange(Math.Abs(sound[0] - sound[^1]), 0, LargestStep(sound[..2000]) * 1.2);
        // The start has to be loud compared with the end, and louder than a later stretch before
        // the note. Together these show that the sound at the start is the dying note and not an
        // even noise.
        double start = Power(sound[..4000]);
        Assert.InRange(start, Power(sound[^4000..]) * 0.3, 1);
        Assert.True(start > Power(sound[60000..64000]), "the note dies away after the start");
    }

    /// <summary>Wherever a beat falls near the seam, players get as many samples as there are, and come to an end.</summary>
    [Fact]
    public async Task ALoopIsAsLongAsItsSound()
    {
        var lengths = Enumerable.Range(0, 60).Select(async i =>
        {
            // Lengths run from 9000 to 12599 samples. The beat moves from 900 samples before the
            // end to 870 after it, and the remainder below wraps it round to the start; at i = 30
            // it begins right on the seam.
            var sound = new float[9000 + i * 61];
            int beat = sound.Length - 900 + i * 30;
            for (int s = 0; s < 400; s++) sound[(beat + s) % sound.Length] = MathF.Sin(s * 0.3f) * MathF.Exp(-s / 80f);
            float[] played = await Task.Run(() => Decode(OggFile.Encode([sound], loops: true))[0]);
            Assert.Equal(sound.Length, played.Length);
        });
        // The time limit makes the test fail instead of hang when a decoder doesn't come to the
        // end of a loop.
        await Task.WhenAll(lengths).WaitAsync(TimeSpan.FromSeconds(30));
    }

    [Fact]
    public void TheSameTextGivesTheSameBytes()
    {
        // Noise and variation are where chance could enter, so this text would show a result that
        // differs from run to run.
        Write("sounds/a.sfx", "room 20%\nnoise soft\n  times 9 every 50ms\n  vary 50%\n  fade 90ms");
        Write("music/a.mml", Header + "a | [c8 {e g}4 c8]2 |");
        foreach (string file in (string[])["sounds/a.sfx", "music/a.mml"])
        {
            var made = new byte[6][];
            // Six builds run at once, each with its own SourceTree and output, so that state
            // shared between builds would show up as differing bytes as well.
            Parallel.For(0, made.Length, i => made[i] = Build(file).Assets[0].Data);
            Assert.All(made, data => Assert.Equal(made[0], data));
        }
    }

    private void Write(string file, string text)
    {
        string place = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllText(place, text);
    }

    private ContentOutput Build(string file)
    {
        var sources = new SourceTree(folder);
        var output = new ContentOutput();
        // Instruments lie below the music folder, so MusicKind builds them too.
        IContentKind kind = file.StartsWith("music") ? new MusicKind() : new SoundKind();
        // Single throws unless the kind's own List finds the file exactly once, so each build also
        // tests the listing.
        kind.Build(kind.List(sources).Single(item => item.Name == file), sources, output);
        return output;
    }

    /// <summary>
    /// Decodes the whole sound twice, the second time after going back to the start, and requires
    /// equal samples. The reader mixes the channels sample by sample, so the index modulo the
    /// number of channels sorts them out: in stereo, value 5 is the third sample of channel 1.
    /// </summary>
    private static float[][] Decode(byte[] data)
    {
        using var reader = new VorbisReader(new MemoryStream(data));
        float[] mixed = ReadOn(reader);
        // A loop is played by going back to the start.
        reader.SamplePosition = 0;
        Assert.Equal(mixed, ReadOn(reader));
        return [.. Enumerable.Range(0, reader.Channels).Select(c => mixed.Where((_, i) => i % reader.Channels == c).ToArray())];
    }

    private static float[] ReadOn(VorbisReader reader)
    {
        var mixed = new List<float>();
        var buffer = new float[4096];
        // Reads from the current position until nothing more comes. A read may fill only part of
        // the buffer, so just the first read values are taken over.
        for (int read; (read = reader.ReadSamples(buffer, 0, buffer.Length)) > 0;) mixed.AddRange(buffer.AsSpan(0, read));
        return [.. mixed];
    }

    /// <summary>The frequency at which a stretch after the attack is most like itself.</summary>
    private static double Pitch(float[] sound)
    {
        var part = sound.AsSpan(2000, 4000);
        var likeness = new double[600];
        // Sums the same 3400 products for each lag, which keeps the sums comparable and i + lag
        // within the part. Lags below 20 are left out, since a sound is always much like itself
        // when hardly shifted.
        for (int lag = 20; lag < likeness.Length; lag++)
            for (int i = 0; i < part.Length - likeness.Length; i++) likeness[lag] += part[i] * part[i + lag];
        double best = likeness.Max();
        // Twice or three times the period matches about as well as the period itself, so taking
        // the best lag could give a pitch an octave too low. The first lag above 93% of the best
        // is taken instead, and the loop below climbs from there to the top of that peak.
        int at = Array.FindIndex(likeness, 21, value => value > best * 0.93);
        while (likeness[at + 1] > likeness[at]) at++;
        // Lays a parabola through the peak and its two neighbours to find the top between whole
        // lags. With 8, 10, 9 the bow is -3 and the top lies 1/6 after the middle. Without this,
        // one step at a lag of 42 would already be over 2%, more than the test allows.
        double bow = likeness[at - 1] - 2 * likeness[at] + likeness[at + 1];
        return OggFile.Rate / (at + (likeness[at - 1] - likeness[at + 1]) / (2 * bow));
    }

    private static double Power(float[] sound) => sound.Average(value => (double)value * value);

    private static double LargestStep(float[] sound) => sound.Zip(sound.Skip(1), (a, b) => Math.Abs(a - b)).Max();
}
