namespace Quorel.Content;

/// <summary>A piece of music: its tracks, its pace and the room it is played in. Time is counted in ticks.</summary>
public sealed class MusicScore
{
    public const int Whole = 384;
    public const int Quarter = Whole / 4;

    public string? Path { get; set; }

    public double Loudness { get; set; } = -23;

    /// <summary>A jingle: it ends, where other music begins anew.</summary>
    public bool PlaysOnce { get; set; }

    public int Bar { get; set; } = Whole;

    /// <summary>Where the second eighth of a quarter falls; 50 % is straight.</summary>
    public double Swing { get; set; } = 0.5;

    /// <summary>Sharps of the key; flats count below zero.</summary>
    public int Sharps { get; set; }

    /// <summary>Semitones by which all sounds higher than it is written.</summary>
    public int Transpose { get; set; }

    public SoundSpace Space { get; } = new();

    /// <summary>Quarters a minute from a tick on, in order.</summary>
    public SortedDictionary<int, double> Tempo { get; } = new() { [0] = 100 };

    public List<MusicTrack> Tracks { get; } = [];

    public int Length { get; set; }

    /// <summary>When a tick sounds.</summary>
    public double Seconds(int tick)
    {
        int beat = tick / Quarter * Quarter;
        double part = (double)(tick - beat) / Quarter;
        double swung = part < 0.5 ? part * 2 * Swing : Swing + (part - 0.5) * 2 * (1 - Swing);
        return Straight(beat + swung * Quarter);
    }

    private double Straight(double tick)
    {
        double seconds = 0;
        double from = 0;
        double pace = Tempo[0];
        foreach (var (start, tempo) in Tempo)
        {
            if (start >= tick) break;
            seconds += (start - from) / Quarter * 60 / pace;
            (from, pace) = (start, tempo);
        }
        return seconds + (tick - from) / Quarter * 60 / pace;
    }
}

/// <summary>What one instrument plays.</summary>
public sealed class MusicTrack(string name, SoundPatch instrument)
{
    public string Name { get; } = name;

    public SoundPatch Instrument { get; } = instrument;

    /// <summary>In dB against the other tracks; at 0 each sounds equally loud.</summary>
    public double Volume { get; set; }

    /// <summary>-1 left, 1 right.</summary>
    public double Side { get; set; }

    public List<MusicNote> Notes { get; } = [];
}

/// <summary>A note of a track.</summary>
/// <param name="Key">Semitones, 69 is A4; null: the instrument's own pitch.</param>
/// <param name="Strum">Its place in a chord, whose notes follow each other closely.</param>
/// <param name="Hold">The share of its length that it is held.</param>
public readonly record struct MusicNote(int Start, int Length, int? Key, int Strum, double Level, double Hold);
