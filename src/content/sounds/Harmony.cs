namespace Quorel.Content;

/// <summary>The chords of a piece, written once, from which accompanying tracks take their notes.</summary>
public sealed class Harmony
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
        ["aug"] = [0, 4, 8],
    };

    private readonly List<(int Start, int Root, int[] Steps)> chords = [];

    public int Length { get; private set; }

    /// <summary>Adds bars like "C | Am F | G . C": a bar's chords share it evenly, a "." lets the last one go on.</summary>
    public void Add(string bars, int bar)
    {
        foreach (string text in bars.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            string[] names = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (int i = 0; i < names.Length; i++)
            {
                if (names[i] == "." && chords.Count > 0) continue;
                var (root, steps) = Read(names[i]);
                chords.Add((Length + bar * i / names.Length, root, steps));
            }
            Length += bar;
        }
    }

    /// <summary>A tone of the chord at a tick: 0 the root, 1 the third, 2 the fifth, 3 the seventh or the root above.</summary>
    public int Key(int tick, int tone, int octave)
    {
        if (chords.Count == 0) throw new SoundFault("expected a line 'chords | ...' above: i, j, k and m are tones of its chords");
        var chord = chords.FindLast(chord => chord.Start <= tick % Length);
        // Roots lie between the G below an octave and its F sharp, so that chords stay near each other.
        int root = (chord.Root + 5) % 12 - 5;
        return 12 * (octave + 1) + root + (tone < chord.Steps.Length ? chord.Steps[tone] : 12);
    }

    private static (int Root, int[] Steps) Read(string name)
    {
        var (root, length) = SoundLine.Letter(name);
        if (length > 0 && Kinds.TryGetValue(name[length..], out int[]? steps)) return ((root + 12) % 12, steps);
        string kinds = string.Join(", ", Kinds.Keys.Skip(1));
        throw new SoundFault($"expected a chord like C, F#m or Bbmaj7, not '{name}'; kinds are {kinds}");
    }
}
