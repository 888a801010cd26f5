using System.Globalization;

namespace Quorel.Content;

/// <summary>The words of one line of a sound source, taken from left to right, with their units: 80ms 0.4s 440Hz C#5 30% -24dB.</summary>
public sealed class SoundLine(string text)
{
    private const string Letters = "C D EF G A B";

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

    public double Seconds() => Unit("ms") is { } ms ? ms / 1000 : Unit("s") ?? throw Unexpected("a time like 80ms or 0.4s");

    public double Percent() => (Unit("%") ?? throw Unexpected("a share like 30%")) / 100;

    /// <summary>A percentage from 0 to 100.</summary>
    public double Share()
    {
        double share = Percent();
        return share is >= 0 and <= 1 ? share : throw new SoundFault($"expected 0% to 100%, not {share * 100}%");
    }

    public double Decibels() => Unit("dB") ?? throw Unexpected("a loudness like -24dB");

    public double Hertz() => Unit("Hz") ?? throw Unexpected("a rate like 6Hz");

    public double Number() => Unit("") ?? throw Unexpected("a number");

    public int Count() => Unit("") is { } n && n >= 1 && n == Math.Floor(n) ? (int)n : throw Unexpected("a whole number from 1");

    /// <summary>A pitch as frequency, written as a note with its octave or in Hz.</summary>
    public double Pitch()
    {
        string word = HasMore ? words[next] : "";
        return Unit("Hz") ?? Note(word) ?? throw Unexpected("a pitch like C#5 or 440Hz");
    }

    /// <summary>Like <see cref="Pitch"/>, or "x4" for four times the note that is played.</summary>
    public double Pitch(out bool isRelative)
    {
        isRelative = HasMore && words[next].StartsWith('x');
        if (!isRelative) return Pitch();
        string factor = words[next][1..];
        if (!double.TryParse(factor, CultureInfo.InvariantCulture, out double value) || value <= 0) throw Unexpected("a factor like x4");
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

    private double? Note(string word)
    {
        if (word.Length < 2) return null;
        int semitone = Letters.IndexOf(word[0]);
        int at = 1;
        if (word[at] == '#') (semitone, at) = (semitone + 1, 2);
        else if (word[at] == 'b') (semitone, at) = (semitone - 1, 2);
        if (Letters.IndexOf(word[0]) < 0 || word[0] == ' ' || !int.TryParse(word.AsSpan(at), out int octave)) return null;
        next++;
        return Frequency(semitone + 12 * (octave + 1));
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
