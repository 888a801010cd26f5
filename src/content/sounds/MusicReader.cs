/*
 * Parses a score in two passes. The first walks the lines in order: settings go straight into the
 * score, track lines create a reader each, and lines with a bar are handed to that reader or to
 * the shared harmony. If no line had a fault, ReadTracks lets the readers produce notes, sets the
 * common length and repeats shorter tracks. Every fault goes through Fault, whose flag stops the
 * later steps.
 */
namespace Quorel.Content;

/// <summary>
/// Reads .mml sources. First what holds for the piece (tempo, meter, key, swing, loudness, room), then the tracks
/// ("track melody flute volume -3dB left 20%"), then their notes, each line after the name of its track: "melody | c4 e g |".
/// The line "chords | C | Am F |" gives the harmony that accompanying tracks follow. A short track repeats to the end.
/// </summary>
public sealed class MusicReader
{
    /// <summary>
    /// Both lists climb by fifths, with the key without sharps or flats at index 7; Sharps counts
    /// from there, so neither order nor length may change.
    /// </summary>
    private static readonly string[] Major = ["Cb", "Gb", "Db", "Ab", "Eb", "Bb", "F", "C", "G", "D", "A", "E", "B", "F#", "C#"];
    private static readonly string[] Minor = ["Ab", "Eb", "Bb", "F", "C", "G", "D", "A", "E", "B", "F#", "C#", "G#", "D#", "A#"];

    private readonly MusicScore score = new();
    private readonly Harmony harmony = new();
    /// <summary>
    /// Line is where the track was declared, for faults that concern the track as a whole.
    /// </summary>
    private readonly Dictionary<string, (MusicTrack Track, TrackReader Reader, int Line)> tracks = [];

    private readonly Func<string, SoundPatch> instruments;
    private readonly Action<int, string> tell;
    private bool hasFaults;

    private MusicReader(Func<string, SoundPatch> instruments, Action<int, string> tell)
    {
        this.instruments = instruments;
        this.tell = tell;
    }

    /// <param name="instruments">Finds an instrument by name, or throws a <see cref="SoundFault"/>.</param>
    /// <param name="fault">Takes the number of a line that can't be read, and why.</param>
    public static MusicScore Read(string text, Func<string, SoundPatch> instruments, Action<int, string> fault)
    {
        var reader = new MusicReader(instruments, fault);
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            // A fault ends only its own line, so one run can tell the faults of several lines.
            try
            {
                reader.ReadLine(line, number);
            }
            catch (SoundFault e)
            {
                reader.Fault(number, e.Message);
            }
        }
        // What follows from a fault above would only hide it.
        if (!reader.hasFaults) reader.ReadTracks();
        return reader.score;
    }

    private void ReadLine(string source, int number)
    {
        int bar = source.IndexOf('|');
        string name = bar < 0 ? "" : source[..bar].Trim();
        // Lines with a bar never reach SoundLine, which strips comments, so a commented line of
        // notes has to be dropped here.
        if (name.StartsWith('#')) return;
        if (bar >= 0)
        {
            string notes = source[bar..];
            // The meter is passed as it stands at this line, so a meter line must come before the
            // chords it is meant for.
            if (name == "chords") harmony.Add(notes, score.Bar);
            else if (tracks.TryGetValue(name, out var track)) track.Reader.Add(notes, number);
            else throw new SoundFault($"expected the name of a track or 'chords' before the bar line, not '{name}'");
            return;
        }

        var line = new SoundLine(source);
        if (line.IsEmpty) return;
        // A path counts only on the first line; further down the word ends in the default fault.
        // The early return skips End, because the words after "path" haven't been taken from the
        // line.
        if (number == 1 && line.Takes("path"))
        {
            score.Path = SoundReader.Quoted(source);
            return;
        }
        string word = line.Word("a word");
        switch (word)
        {
            case "tempo": score.Tempo[0] = line.Whole(20); break;
            case "meter": score.Bar = Meter(line); break;
            case "key": score.Sharps = Sharps(line); break;
            case "transpose": score.Transpose = line.Whole(-48); break;
            case "swing": score.Swing = line.Share(30, 70); break;
            case "loudness": score.Loudness = line.Decibels(); break;
            case "once": score.PlaysOnce = true; break;
            case "track": AddTrack(line, number); break;
            default:
                if (score.Space.Reads(word, line)) break;
                throw new SoundFault("expected tempo, meter, key, transpose, swing, loudness, room, echo, once, track "
                    + $"or a line of notes, not '{word}'");
        }
        // Words left over are a fault, though the setting before them is already stored.
        line.End();
    }

    private void AddTrack(SoundLine line, int number)
    {
        string name = line.Word("a name for the track");
        var track = new MusicTrack(name, instruments(line.Word("an instrument")));
        if (line.Takes("volume")) track.Volume = line.Decibels();
        // Left is kept as a negative side: "left 20%" gives -0.2. Volume has to be written before
        // the side, since words are taken in order.
        if (line.Takes("left")) track.Side = -line.Share();
        else if (line.Takes("right")) track.Side = line.Share();
        // Checked before the track joins the score, so a second track of the same name is never
        // added to it.
        if (!tracks.TryAdd(name, (track, new TrackReader(score, harmony, track), number)))
            throw new SoundFault($"there is already a track '{name}'");
        score.Tracks.Add(track);
    }

    private void ReadTracks()
    {
        // Each reader runs once before the common length is known, so its Tick then tells the
        // track's own length.
        foreach (var (_, reader, _) in tracks.Values) reader.Read(Fault);
        if (hasFaults) return;
        // The harmony counts too: chords over 8 bars make a track of 2 bars repeat even if no
        // track is longer.
        score.Length = Math.Max(harmony.Length, tracks.Values.Select(track => track.Reader.Tick).DefaultIfEmpty().Max());
        if (tracks.Count == 0) Fault(1, "expected tracks with notes");
        foreach (var (track, reader, line) in tracks.Values)
        {
            // Taken before the repeats move Tick on. In 4/4, 2 bars are 768 ticks and fit 4 times
            // into the 3072 of 8 bars, so the loop below reads 3 more times; after a fault it
            // doesn't run.
            int length = reader.Tick;
            if (track.Notes.Count == 0) Fault(line, $"track '{track.Name}' has no notes");
            else if (score.Length % length != 0)
                Fault(line, $"track '{track.Name}' is {Bars(length)} long, which doesn't fit into {Bars(score.Length)}");
            while (reader.Tick < score.Length && !hasFaults) reader.Read(Fault);
        }
    }

    private void Fault(int line, string message)
    {
        hasFaults = true;
        tell(line, message);
    }

    private string Bars(int ticks) => $"{(double)ticks / score.Bar:0.##} bars";

    private static int Meter(SoundLine line)
    {
        string[] parts = line.Word("a meter like 4/4").Split('/');
        // Each permitted part divides a whole note's 384 ticks evenly: 6/8 gives 6 * 384 / 8 = 288
        // ticks a bar.
        if (parts.Length == 2 && int.TryParse(parts[0], out int count) && int.TryParse(parts[1], out int part)
            && count is > 0 and < 20 && part is 2 or 4 or 8 or 16) return count * MusicScore.Whole / part;
        throw new SoundFault("expected a meter like 4/4 or 6/8");
    }

    private static int Sharps(SoundLine line)
    {
        string key = line.Word("a key like D or F#m");
        // "F#m" is looked up as "F#" among the minor keys, index 10, which gives 3 sharps; "F" as
        // major is index 6, which gives -1, one flat.
        int place = key.EndsWith('m') ? Array.IndexOf(Minor, key[..^1]) : Array.IndexOf(Major, key);
        return place >= 0 ? place - 7 : throw new SoundFault($"expected a key like D or F#m, not '{key}'");
    }
}
