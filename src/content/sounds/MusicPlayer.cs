/*
 * Renders each track to mono at the length of the piece, levels it, and pans it into a stereo mix,
 * which then gets its room and final loudness. Rendered notes are kept in a dictionary that all
 * tracks share, so equal notes are synthesised once per take. The random generators have seeds
 * taken from the score, so playing it again gives the same small shifts.
 */
namespace Quorel.Content;

/// <summary>Plays a score with its instruments and mixes the tracks to stereo.</summary>
public sealed class MusicPlayer(MusicScore score)
{
    /// <summary>What each track is brought to before its volume counts, in dB.</summary>
    private const double TrackLoudness = -24;

    /// <summary>Takes of the same noise, so that repeated ones aren't copies.</summary>
    private const int Takes = 3;

    /// <summary>
    /// Neighbouring notes of a chord start this far apart: one with a Strum of 2 comes 28 ms late.
    /// </summary>
    private const double StrumSeconds = 0.014;
    private const double LooseSeconds = 0.005;
    private const double LooseLevel = 0.09;

    /// <summary>Seconds that a jingle gets for its last notes to ring.</summary>
    private const double LastRing = 4;

    /// <summary>
    /// Hold counts hundredths of a second. One array serves all matching notes, so callers may only
    /// read it; level is applied while mixing.
    /// </summary>
    private readonly Dictionary<(SoundPatch Instrument, int? Key, int Hold, int Take), float[]> notes = [];

    public float[][] Play()
    {
        // A looping piece gets no extra time: notes that ring past its end wrap to the start in
        // SoundPlayer.Add.
        int length = (int)Math.Round((score.Seconds(score.Length) + (score.PlaysOnce ? LastRing : 0)) * OggFile.Rate);
        float[][] mix = [new float[length], new float[length]];
        foreach (var track in score.Tracks)
        {
            float[] sound = Play(track, length);
            float gain = Loudness.Gain(Loudness.OfPiece(sound), TrackLoudness + track.Volume);
            // The squares of both factors sum to 1, so a track keeps its power wherever it stands:
            // side -1 gives left 1 and right 0, side 0 gives both about 0.707.
            var (right, left) = Math.SinCos((track.Side + 1) * Math.PI / 4);
            for (int i = 0; i < length; i++)
            {
                mix[0][i] += sound[i] * gain * (float)left;
                mix[1][i] += sound[i] * gain * (float)right;
            }
        }
        float[][] wet = score.Space.Around(mix, !score.PlaysOnce);
        SoundPlayer.Level(wet, Loudness.OfPiece(wet), score.Loudness);
        return wet;
    }

    private float[] Play(MusicTrack track, int length)
    {
        var sound = new float[length];
        bool varies = track.Instrument.Tones.Exists(tone => tone.Model == ToneModel.Noise);
        var random = new Random(track.Notes.Count);
        foreach (var note in track.Notes)
        {
            double start = score.Seconds(note.Start);
            // Taken between two swung times, so a swung eighth is held as long as it really lasts,
            // not as its ticks suggest.
            double hold = (score.Seconds(note.Start + note.Length) - start) * note.Hold;
            start += note.Strum * StrumSeconds + random.NextDouble() * LooseSeconds;
            double level = note.Level * (1 + (random.NextDouble() * 2 - 1) * LooseLevel);
            float[] played = Take(track.Instrument, note.Key, hold, varies ? random.Next(Takes) : 0);
            SoundPlayer.Add(sound, (int)(start * OggFile.Rate), played, (float)level);
        }
        return sound;
    }

    private float[] Take(SoundPatch instrument, int? key, double hold, int take)
    {
        // Rounding lets nearly equal holds share an entry, 0.2512 s and 0.2488 s both as 25; the
        // minimum of 1 keeps a very short note from a hold of zero.
        int hundredths = Math.Max(1, (int)Math.Round(hold * 100));
        if (notes.TryGetValue((instrument, key, hundredths, take), out float[]? note)) return note;
        double frequency = SoundLine.Frequency(key ?? 60);
        var layers = new List<(int Start, float[] Sound)>();
        foreach (var tone in instrument.Tones)
        {
            // A tone with pitches of its own sounds the first of them whatever the key; only one
            // without any follows the key.
            double pitch = tone.Notes.SelectMany(chord => chord).FirstOrDefault(frequency);
            var random = new Random(take);
            layers.Add(((int)(tone.Start * OggFile.Rate), TonePlayer.Play(tone, pitch, hundredths / 100.0, random)));
        }
        note = new float[layers.Max(layer => layer.Start + layer.Sound.Length)];
        foreach (var (start, sound) in layers) SoundPlayer.Add(note, start, sound, 1);
        return notes[(instrument, key, hundredths, take)] = note;
    }
}
