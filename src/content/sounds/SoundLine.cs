using System.Globalization;

namespace Quorel.Content;

/// <summary>
/// The words of one line of a sound source, taken from left to right, with their units: 80ms 0.4s 440Hz C#5 30% -24dB.
/// </summary>
public sealed class SoundLine(string text)
{
    private readonly string[] words = Strip(text).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
    private int next;

    public bool IsEmpty => words.Length == 0;

    public bool HasMore => next < words.Length;

    /// <summary>Takes the next word if it is this one.</summary>
    public bool Takes(string word)
    {
        if (!HasMore || words[next] != word) return false;
        next++;
        return true;
    }

    public void Expect(string word)
    {
        if (!Takes(word)) throw Unexpected($"'{word}'");
    }

    /// <param name="expected">How the fault names what should stand here.</param>
    public string Word(string expected) => HasMore ? words[next++] : throw Unexpected(expected);

    public string OneOf(IReadOnlyCollection<string> choices) =>
        HasMore && choices.Contains(words[next]) ? words[next++] : throw Unexpected("one of " + string.Join(", ", choices));

    public void End()
    {
        if (HasMore) throw Unexpected("the end of the line");
    }

    public double Seconds() =>
        (Unit("ms") / 1000 ?? Unit("s")) is { } time and >= 0 ? time : throw Unexpected("a time like 80ms or 0.4s");

    public double Percent() => (Unit("%") ?? throw Unexpected("a share like 30%")) / 100;

    /// <summary>A percentage within bounds.</summary>
    public double Share(int least = 0, int most = 100)
    {
        double share = Percent();
        return share * 100 >= least && share * 100 <= most
            ? share : throw new SoundFault($"expected {least}% to {most}%, not {share * 100:0.##}%");
    }

    public double Decibels() => Unit("dB") ?? throw Unexpected("a loudness like -24dB");

    public double Hertz() => Unit("Hz") ?? throw Unexpected("a rate like 6Hz");

    public double Number() => Unit("") ?? throw Unexpected("a number");

    public int Whole(int least)
    {
        double number = Number();
        return number >= least && number == Math.Floor(number)
            ? (int)number : throw new SoundFault($"expected a whole number from {least}, not {number}");
    }

    /// <summary>A pitch as frequency, written as a note with its octave or in Hz.</summary>
    public double Pitch()
    {
        if (Unit("Hz") is { } hertz and > 0) return hertz;
        string word = HasMore ? words[next] : "";
        var (semitone, length) = Letter(word);
        if (length == 0 || !int.TryParse(word.AsSpan(length), out int octave)) throw Unexpected("a pitch like C#5 or 440Hz");
        next++;
        return Frequency(semitone + 12 * (octave + 1));
    }

    /// <summary>Like <see cref="Pitch"/>, or "x4" for four times the note that is played.</summary>
    public double Pitch(out bool isRelative)
    {
        isRelative = HasMore && words[next].StartsWith('x');
        if (!isRelative) return Pitch();
        if (!double.TryParse(words[next].AsSpan(1), CultureInfo.InvariantCulture, out double value) || value <= 0)
            throw Unexpected("a factor like x4");
        next++;
        return value;
    }

    private double? Unit(string unit)
    {
        if (!HasMore || !words[next].EndsWith(unit, StringComparison.Ordinal)) return null;
        if (!double.TryParse(words[next].AsSpan(0, words[next].Length - unit.Length), NumberStyles.Float,
            CultureInfo.InvariantCulture, out double value)) return null;
        next++;
        return value;
    }

    public SoundFault Unexpected(string expected) =>
        new(HasMore ? $"expected {expected}, not '{words[next]}'" : $"expected {expected} at the end of the line");

    /// <summary>Semitones above C of a name like "F#" or "Bb5", and how many characters say so; none if it is no note.</summary>
    public static (int Semitone, int Length) Letter(string name)
    {
        int semitone = name.Length == 0 || name[0] == ' ' ? -1 : "C D EF G A B".IndexOf(name[0]);
        if (semitone < 0) return (0, 0);
        return name.Length == 1 ? (semitone, 1) : name[1] switch
        {
            '#' => (semitone + 1, 2),
            'b' => (semitone - 1, 2),
            _ => (semitone, 1),
        };
    }

    /// <summary>The frequency of a key counted in semitones; 69 is A4, 440 Hz.</summary>
    public static double Frequency(double key) => 440 * Math.Pow(2, (key - 69) / 12);

    /// <summary>A comment starts at a "#" that begins a word.</summary>
    private static string Strip(string text)
    {
        for (int i = 0; i < text.Length; i++)
            if (text[i] == '#' && (i == 0 || char.IsWhiteSpace(text[i - 1]))) return text[..i];
        return text;
    }
}
