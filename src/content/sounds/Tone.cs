namespace Quorel.Content;

public enum ToneModel { Pluck, Strike, Blow, Wave, Noise }

public enum FilterKind { Low, High, Band }

/// <summary>A filter of a tone; its curve holds the logarithm of Hz, or of multiples of the note.</summary>
public sealed record ToneFilter(FilterKind Kind, SoundCurve Frequency, bool IsRelative, double Sharpness);

/// <summary>One layer of a sound or an instrument: what vibrates, which notes it plays, how they begin, move and end.</summary>
public sealed class Tone(ToneModel model, string timbre)
{
    public ToneModel Model { get; } = model;

    /// <summary>The material, spectrum or colour of noise; a key of <see cref="Timbres"/>.</summary>
    public string Timbre { get; } = timbre;

    /// <summary>Frequencies, a chord each; an empty one is a rest. None: the layer plays what the music asks for.</summary>
    public List<double[]> Notes { get; } = [];

    /// <summary>Seconds from the start of one note to the next.</summary>
    public double NoteStep { get; set; }

    /// <summary>How often all notes are played.</summary>
    public int Times { get; set; } = 1;

    /// <summary>Seconds from the first note of one time to that of the next.</summary>
    public double TimesStep { get; set; }

    /// <summary>How much chance moves the pitch, loudness and start of each note; 0 to 1.</summary>
    public double Vary { get; set; }

    public double Start { get; set; }

    public double Volume { get; set; } = 1;

    /// <summary>Seconds from silence to full loudness.</summary>
    public double Rise { get; set; } = 0.002;

    /// <summary>Seconds until the end of the note begins; null: as the music asks, or no time.</summary>
    public double? Hold { get; set; }

    /// <summary>Seconds that the end takes. Null: what was plucked or struck rings out.</summary>
    public double? Fade { get; set; }

    /// <summary>The share of the loudness that stays while a note is held, and the seconds to come down to it.</summary>
    public (double Level, double Time) Settle { get; set; } = (1, 0);

    /// <summary>Seconds until a plucked or struck body has lost 60 dB.</summary>
    public double Ring { get; set; } = 0.5;

    /// <summary>0 dull, 1 bright.</summary>
    public double Bright { get; set; } = 0.5;

    /// <summary>The share of air in a blown tone.</summary>
    public double Breath { get; set; } = 0.1;

    /// <summary>Semitones.</summary>
    public SoundCurve? Bend { get; set; }

    /// <summary>Hz and semitones.</summary>
    public (double Rate, double Depth) Vibrato { get; set; }

    /// <summary>Hz and share of the loudness.</summary>
    public (double Rate, double Depth) Tremble { get; set; }

    public List<ToneFilter> Filters { get; } = [];

    public bool RingsOut => Model is ToneModel.Pluck or ToneModel.Strike;
}
