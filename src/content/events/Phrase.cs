using System.Text.RegularExpressions;

namespace Quorel.Content;

/// <summary>
/// How a play says a thing: "{who} walks to {place}, speed 1". What stands in braces must be told; {guest who} has a name and a
/// kind. What stands behind commas may be told and else has the value given here.
/// </summary>
internal sealed partial class Phrase
{
    /// <exception cref="FormatException" />
    public Phrase(string text)
    {
        Text = text;
        string[] halves = text.Split("->", StringSplitOptions.TrimEntries);
        if (halves.Length > 1) Result = halves[1];
        string[] pieces = halves[0].Split(',', StringSplitOptions.TrimEntries);
        Parts = [.. Pieces().Matches(pieces[0]).Select(static m => new Part(m.Groups["word"].Value, m.Groups["kind"].Value))];
        Options = [.. pieces.Skip(1).Select(static p => p.Split(' ', 2)).Select(static p => new Option(p[0], p.Length > 1 ? p[1] : ""))];
        WordCount = Parts.Count(static p => !p.IsHole);
        if (WordCount == 0 || Options.Any(static o => o.Default == "")) throw new FormatException($"\"{text}\" is no phrase");
    }

    public string Text { get; }

    public IReadOnlyList<Part> Parts { get; }

    public IReadOnlyList<Option> Options { get; }

    /// <summary>How many of its parts are fixed words. The more there are, the more exactly it fits.</summary>
    public int WordCount { get; }

    /// <summary>The kind of what it gives; null if it gives nothing.</summary>
    public string? Result { get; }

    /// <summary>The game's function that does it; none for what plays themselves explain.</summary>
    public T_SpFunc? Function { get; init; }

    /// <summary>The lines that tell how it is done.</summary>
    public Direction? Direction { get; init; }

    /// <summary>A fixed word, or the name of a value with its kind.</summary>
    public readonly record struct Part(string Word, string Kind)
    {
        public bool IsHole => Kind != "";
    }

    public readonly record struct Option(string Name, string Default);

    [GeneratedRegex(@"\{((?<word>\w+) )?(?<kind>\w+)\}|(?<word>[^\s{}]+)")]
    private static partial Regex Pieces();
}
