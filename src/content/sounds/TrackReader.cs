namespace Quorel.Content;

/// <summary>
/// Reads the notes of one track. c d e f g a b with + - = for sharp, flat and natural, i j k m for the tones of the chord,
/// x for an instrument's own pitch, r for a rest, {c e g} for a chord. Behind them a length like 8 or 4., which holds until
/// the next one, and ! or ? for louder or softer. &amp;4 prolongs what came before; o4 &lt; &gt; set the octave, v80 the volume
/// and q60 the share that notes are held, in percent, t90 the tempo of the whole piece; [ ... : ... ]3 repeats, the last time
/// up to the colon; a bar line must stand where a bar ends.
/// </summary>
public sealed class TrackReader(MusicScore score, Harmony harmony, MusicTrack track)
{
    private const string NoteLetters = "c d ef g a b";
    private const string ChordLetters = "ijkm";

    /// <summary>Letters in the order in which keys sharpen them; flats come the other way round.</summary>
    private const string SharpOrder = "fcgdaeb";

    private readonly List<(char Letter, int Line)> text = [];
    private readonly Stack<(int Start, int Left)> repeats = [];
    private int at;
    private int octave;
    private int length;
    private double volume;
    private double hold;

    /// <summary>The tick up to which the track has been read.</summary>
    public int Tick { get; private set; }

    public void Add(string notes, int line)
    {
        foreach (char letter in notes) text.Add((letter, line));
        text.Add((' ', line));
    }

    /// <summary>Reads all notes once; read again they follow, to the chords that stand there.</summary>
    public void Read(Action<int, string> fault)
    {
        (at, octave, length, volume, hold) = (0, 4, MusicScore.Quarter, 1, 0.92);
        try
        {
            while (at < text.Count) Step(text[at++].Letter);
        }
        catch (SoundFault e)
        {
            fault(text[Math.Clamp(at - 1, 0, text.Count - 1)].Line, $"{track.Name}: {e.Message}");
        }
    }

    private void Step(char letter)
    {
        switch (letter)
        {
            case ' ' or '\t' or '\r': break;
            case '|': CheckBar(); break;
            case 'o': octave = Number(0, 8); break;
            case '<': octave--; break;
            case '>': octave++; break;
            case 'v': volume = Number(0, 200) / 100.0; break;
            case 'q': hold = Number(5, 100) / 100.0; break;
            case 't': score.Tempo[Tick] = Number(20, 400); break;
            case 'r': Tick += Length(); break;
            case '&': Prolong(Length()); break;
            case '{': Chord(); break;
            case '[': repeats.Push((at, End().Times)); break;
            case ':': LeaveRepeat(); break;
            case ']': Repeat(); break;
            default: Sound([Key(letter)]); break;
        }
    }

    private void Sound(List<int?> keys)
    {
        Length();
        double level = volume;
        if (Takes('!')) level *= 1.35;
        else if (Takes('?')) level *= 0.6;
        for (int i = 0; i < keys.Count; i++) track.Notes.Add(new MusicNote(Tick, length, keys[i], i, level, hold));
        Tick += length;
    }

    private void Chord()
    {
        int before = octave;
        var keys = new List<int?>();
        while (!Takes('}'))
        {
            char letter = at < text.Count ? text[at++].Letter : throw new SoundFault("expected a '}' behind the chord");
            if (letter == '<') octave--;
            else if (letter == '>') octave++;
            else if (letter != ' ') keys.Add(Key(letter));
        }
        octave = before;
        Sound(keys);
    }

    private int? Key(char letter)
    {
        if (letter == 'x') return null;
        int tone = ChordLetters.IndexOf(letter);
        if (tone >= 0) return harmony.Key(Tick, tone, octave) + score.Transpose;
        int semitone = NoteLetters.IndexOf(letter);
        if (semitone < 0) throw new SoundFault($"expected a note or a command, not '{letter}'");
        if (Takes('+')) semitone++;
        else if (Takes('-')) semitone--;
        else if (!Takes('=')) semitone += KeySignature(letter);
        return 12 * (octave + 1) + semitone + score.Transpose;
    }

    private int KeySignature(char letter)
    {
        int place = SharpOrder.IndexOf(letter);
        return place < score.Sharps ? 1 : 6 - place < -score.Sharps ? -1 : 0;
    }

    private void Prolong(int more)
    {
        if (track.Notes.Count == 0) throw new SoundFault("expected a note before '&'");
        for (int i = track.Notes.Count - 1; i >= 0 && track.Notes[i].Start + track.Notes[i].Length == Tick; i--)
            track.Notes[i] = track.Notes[i] with { Length = track.Notes[i].Length + more };
        Tick += more;
    }

    private void CheckBar()
    {
        int over = Tick % score.Bar;
        if (over == 0) return;
        throw new SoundFault($"the bar before this line is {Sixteenths(over)} long, expected {Sixteenths(score.Bar)}");
    }

    private static string Sixteenths(int ticks) => $"{ticks * 16.0 / MusicScore.Whole:0.##} sixteenths";

    private void Repeat()
    {
        if (repeats.Count == 0) throw new SoundFault("expected a '[' before ']'");
        Number(2, 99);
        var (start, left) = repeats.Pop();
        if (left <= 1) return;
        repeats.Push((start, left - 1));
        at = start;
    }

    private void LeaveRepeat()
    {
        if (repeats.Count == 0) throw new SoundFault("expected a '[' before ':'");
        if (repeats.Peek().Left > 1) return;
        repeats.Pop();
        at = End().After;
    }

    /// <summary>Where the repeat that has begun closes, and how often it is played.</summary>
    private (int After, int Times) End()
    {
        int from = at;
        int depth = 1;
        while (depth > 0)
        {
            if (at == text.Count)
            {
                at = from;
                throw new SoundFault("expected a ']' for this '['");
            }
            char letter = text[at++].Letter;
            if (letter == '[') depth++;
            else if (letter == ']') depth--;
        }
        int times = Number(2, 99);
        int after = at;
        at = from;
        return (after, times);
    }

    private int Length()
    {
        if (at == text.Count || !char.IsDigit(text[at].Letter)) return length;
        int part = Number(1, MusicScore.Whole);
        if (MusicScore.Whole % part != 0) throw new SoundFault($"expected a length like 4, 8 or 16, not {part}");
        length = MusicScore.Whole / part;
        int dot = length;
        while (Takes('.')) length += dot /= 2;
        return length;
    }

    private int Number(int least, int most)
    {
        int from = at;
        int number = 0;
        while (at < text.Count && char.IsDigit(text[at].Letter) && number <= most) number = number * 10 + text[at++].Letter - '0';
        if (at > from && number >= least && number <= most) return number;
        throw new SoundFault($"expected a number from {least} to {most}");
    }

    private bool Takes(char letter)
    {
        if (at >= text.Count || text[at].Letter != letter) return false;
        at++;
        return true;
    }
}
