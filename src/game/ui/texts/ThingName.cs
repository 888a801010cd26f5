namespace Quorel;

/// <summary>What a thing is called. The tables write names as labels; inside an English sentence they begin small.</summary>
/// <param name="Article">What [an] becomes before it. A name without one begins with somebody's own, like "Tamsy's pot".</param>
public readonly record struct ThingName(string? Singular, string? Plural, string? Article)
{
    /// <summary>The label of so many.</summary>
    public string? For(int count) => count >= 2 ? Plural : Singular;

    /// <summary>So many of them inside a sentence.</summary>
    public string? InSentence(int count)
    {
        string? label = For(count);
        return string.IsNullOrEmpty(Article) || label is not [var first, .. var rest] ? label : char.ToLowerInvariant(first) + rest;
    }
}
