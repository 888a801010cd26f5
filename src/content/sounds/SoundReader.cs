/*
 * Turns the text of a sound into a SoundPatch and reports faults through a callback, so that one
 * bad line does not stop the rest. Read wraps each line in a SoundLine, and ReadLine sends it on
 * by its first word. The patch itself is the state between lines: while Tones is empty a line sets
 * the whole sound, and after that it changes the last tone. The helpers throw SoundFault, which
 * Read catches line by line.
 */
namespace Quorel.Content;

/// <summary>
/// Reads .sfx sources and the instruments of the music. Lines that begin a layer are "pluck", "strike wood", "blow flute",
/// "wave sine" and "noise soft"; the lines below one shape it. Lines before the first layer are about the whole sound.
/// </summary>
public static class SoundReader
{
    /// <param name="fault">Takes the number of a line that can't be read, and why.</param>
    public static SoundPatch Read(string text, Action<int, string> fault)
    {
        var patch = new SoundPatch();
        int number = 0;
        // Cleared by any faulty line, so that a layer line that failed is not reported again as a
        // missing layer.
        bool isSound = true;
        foreach (string source in text.Split('\n'))
        {
            number++;
            try
            {
                var line = new SoundLine(source);
                if (line.IsEmpty) continue;
                // Blank lines count too, so a path below one goes to ReadLine like any other word.
                if (number == 1 && line.Takes("path")) patch.Path = Quoted(source);
                else ReadLine(line, patch);
            }
            catch (SoundFault e)
            {
                isSound = false;
                fault(number, e.Message);
            }
        }
        if (isSound && patch.Tones.Count == 0) fault(number, "expected at least one layer: pluck, strike, blow, wave or noise");
        return patch;
    }

    /// <summary>A path may hold blanks, so it is taken from the line as it stands.</summary>
    public static string Quoted(string line)
    {
        int from = line.IndexOf('"');
        int to = line.LastIndexOf('"');
        // At least one character must stand between the quotes. Without quotes both indexes are
        // -1, and with a single quote they are equal, so both cases throw.
        return to > from + 1 ? line[(from + 1)..to] : throw new SoundFault("expected a path in double quotes");
    }

    private static void ReadLine(SoundLine line, SoundPatch patch)
    {
        string word = line.Word("a word");
        Tone? begun = word switch
        {
            "pluck" => new Tone(ToneModel.Pluck, ""),
            "strike" => new Tone(ToneModel.Strike, line.OneOf(Timbres.Materials.Keys)),
            "blow" => new Tone(ToneModel.Blow, line.OneOf(Timbres.Pipes.Keys)),
            "wave" => new Tone(ToneModel.Wave, line.OneOf(Timbres.Waves.Keys)),
            "noise" => new Tone(ToneModel.Noise, line.OneOf(Timbres.Noises)),
            _ => null,
        };
        // The layer joins the patch before End checks the rest of the line; if that throws, the
        // lines below still shape this layer and not the one before.
        if (begun is not null) patch.Tones.Add(begun);
        else if (patch.Tones.Count == 0) ReadWhole(word, line, patch);
        else ReadTone(word, line, patch.Tones[^1]);
        line.End();
    }

    private static void ReadWhole(string word, SoundLine line, SoundPatch patch)
    {
        // Space.Reads both tests the word and stores its values, so the fault is thrown only once
        // nothing has claimed the word.
        if (word == "loudness") patch.Loudness = line.Decibels();
        else if (word == "loop") patch.Loop = Above(0.2, line.Seconds(), "a loop of at least 200ms");
        else if (!patch.Space.Reads(word, line))
            throw new SoundFault($"expected loudness, loop, echo, room, pluck, strike, blow, wave or noise, not '{word}'");
    }

    private static void ReadTone(string word, SoundLine line, Tone tone)
    {
        switch (word)
        {
            case "notes": ReadNotes(line, tone); break;
            // A tuple is evaluated from left to right, so the count is read before the time:
            // "times 3 every 200ms" gives 3 and 0.2.
            case "times": (tone.Times, tone.TimesStep) = (line.Whole(1), Every(line)); break;
            case "vary": tone.Vary = line.Share(); break;
            case "start": tone.Start = line.Seconds(); break;
            case "volume": tone.Volume = line.Percent(); break;
            case "rise": tone.Rise = line.Seconds(); break;
            case "hold": tone.Hold = line.Seconds(); break;
            case "fade": tone.Fade = line.Seconds(); break;
            case "settle": tone.Settle = (line.Share(), line.Seconds()); break;
            case "ring": tone.Ring = Above(0.005, line.Seconds(), "at least 5ms"); break;
            case "bright": tone.Bright = line.Share(); break;
            case "breath": tone.Breath = line.Share(); break;
            case "bend": tone.Bend = SoundCurve.Read(line, line.Number); break;
            case "vibrato": tone.Vibrato = (line.Hertz(), line.Number()); break;
            case "tremble": tone.Tremble = (line.Hertz(), line.Share()); break;
            case "lowpass": tone.Filters.Add(ReadFilter(FilterKind.Low, line)); break;
            case "highpass": tone.Filters.Add(ReadFilter(FilterKind.High, line)); break;
            case "bandpass": tone.Filters.Add(ReadFilter(FilterKind.Band, line)); break;
            default:
                throw new SoundFault("expected notes, times, vary, start, volume, rise, hold, fade, settle, ring, bright, breath, "
                    + $"bend, vibrato, tremble, lowpass, highpass, bandpass or a new layer, not '{word}'");
        }
    }

    /// <summary>"notes C5 E5+G5 - C6 every 80ms": a "+" joins a chord, "-" is a rest.</summary>
    private static void ReadNotes(SoundLine line, Tone tone)
    {
        // A second "notes" line in a layer replaces the first.
        tone.Notes.Clear();
        while (line.HasMore)
        {
            if (line.Takes("every"))
            {
                tone.NoteStep = line.Seconds();
                return;
            }
            string chord = line.Word("a note");
            // "C5 E5+G5 -" becomes three arrays, of one, two and no frequencies.
            tone.Notes.Add(chord == "-" ? [] : chord.Split('+').Select(note => new SoundLine(note).Pitch()).ToArray());
        }
        // A single chord needs no step, so only a longer list must end with "every".
        if (tone.Notes.Count > 1) throw line.Unexpected("'every' and a time");
        // Refuses an empty list and a lone rest.
        if (!tone.Notes.Exists(chord => chord.Length > 0)) throw new SoundFault("expected a pitch like C#5 or 440Hz");
    }

    private static double Every(SoundLine line)
    {
        line.Expect("every");
        return line.Seconds();
    }

    private static ToneFilter ReadFilter(FilterKind kind, SoundLine line)
    {
        bool isRelative = false;
        // Kept as a power of two, which TonePlayer raises again: 440 Hz is held as about 8.78. The
        // curve must be read before the filter is built, because reading a pitch sets isRelative.
        var curve = SoundCurve.Read(line, () => Math.Log2(line.Pitch(out isRelative)));
        return new ToneFilter(kind, curve, isRelative, line.Takes("sharp") ? line.Number() : 0.7);
    }

    /// <summary>
    /// The limit itself passes.
    /// </summary>
    private static double Above(double least, double value, string expected) =>
        value >= least ? value : throw new SoundFault("expected " + expected);
}
