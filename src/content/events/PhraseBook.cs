namespace Quorel.Content;

/// <summary>The phrases that a play may use, its own among them; those that fit more exactly come first.</summary>
internal sealed class PhraseBook(IEnumerable<Phrase> own)
{
    public IReadOnlyList<Phrase> All { get; } = [.. own.Concat(Vocabulary.Phrases).OrderByDescending(static p => p.WordCount)];

    /// <summary>Those that give a value. They begin with a word, or reading one would begin with reading one.</summary>
    public IReadOnlyList<Phrase> Giving => field ??= [.. All.Where(static p => p.Result is not null && !p.Parts[0].IsHole)];

    /// <summary>What somebody may have meant.</summary>
    public Phrase Nearest(string[] tokens) => All.MaxBy(p => p.Parts.Count(part => !part.IsHole && tokens.Contains(part.Word)))!;
}
