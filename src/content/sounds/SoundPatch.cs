namespace Quorel.Content;

/// <summary>What a sound source says: its layers and what is done to them together.</summary>
public sealed class SoundPatch
{
    /// <summary>The name by which the game asks; null: that of the file.</summary>
    public string? Path { get; set; }

    /// <summary>In dB, so that sounds of one group can be alike.</summary>
    public double Loudness { get; set; } = -24;

    /// <summary>Seconds after which the sound begins anew without a seam; 0: it plays once.</summary>
    public double Loop { get; set; }

    public SoundSpace Space { get; } = new();

    public List<Tone> Tones { get; } = [];
}
