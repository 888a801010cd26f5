using System.Text;
using static Quorel.CMessageTextTagEnum;

namespace Quorel;

/// <summary>
/// Puts names and numbers in the place of tags: "[word]" or "[word,number]", with the words of the table of tags. What is no
/// tag, or has no value now, stays as it is written.
/// </summary>
internal static class MessageTags
{
    /// <summary>Finds what a tag stands for; none leaves the tag.</summary>
    /// <param name="number">The tag's number; none if it has none.</param>
    public delegate Value? Lookup(ID_MESSAGETEXT_TAG tag, int? number);

    /// <param name="Text">What takes the tag's place.</param>
    /// <param name="Article">The English article that goes with it, for a tag that asked for one before.</param>
    /// <param name="Inside">What takes its place inside a sentence; none if that is the same.</param>
    public readonly record struct Value(string? Text, string? Article = null, string? Inside = null)
    {
        public static implicit operator Value(string? text) => new(text);

        public static implicit operator Value(int number) => new(number.ToString());
    }

    public static string Expand(string text, Lookup lookup)
    {
        if (!text.Contains('[')) return text;
        var result = new StringBuilder(text.Length);
        int done = 0, articleAt = -1, articleLength = 0;
        for (int end = text.IndexOf(']'); end >= 0; end = text.IndexOf(']', end + 1))
        {
            int start = text.LastIndexOf('[', end, end - done + 1);
            if (start < 0 || Read(text.AsSpan(start + 1, end - start - 1), out int? number) is not { } tag) continue;
            result.Append(text, done, start - done);
            done = end + 1;
            if (tag == ID_MESSAGETEXT_TAG.TAG_A_AN)
            {
                (articleAt, articleLength) = (result.Length, done - start);
                result.Append(text, start, articleLength);
            }
            else if (lookup(tag, number) is not { } value)
            {
                result.Append(text, start, done - start);
            }
            else
            {
                result.Append(value.Inside is null || IsSentenceDue(result) ? value.Text : value.Inside);
                if (value.Article is null || articleAt < 0) continue;
                result.Remove(articleAt, articleLength).Insert(articleAt, value.Article);
                articleAt = -1;
            }
        }
        return result.Append(text, done, text.Length - done).ToString();
    }

    /// <summary>Whether what comes next begins a sentence.</summary>
    private static bool IsSentenceDue(StringBuilder text)
    {
        int last = text.Length - 1;
        while (last >= 0 && (char.IsWhiteSpace(text[last]) || text[last] is '"' or '“' or '”')) last--;
        return last < 0 || text[last] is '.' or '!' or '?' or '…';
    }

    /// <summary>The tag that stands between two brackets, if it is one.</summary>
    private static ID_MESSAGETEXT_TAG? Read(ReadOnlySpan<char> inside, out int? number)
    {
        number = null;
        int comma = inside.IndexOf(',');
        if (comma >= 0)
        {
            if (!int.TryParse(inside[(comma + 1)..], System.Globalization.NumberStyles.None, null, out int read)) return null;
            number = read;
            inside = inside[..comma];
        }
        foreach (var row in mMessageTextTagEnumStructDic.Values)
        {
            if (inside.SequenceEqual(row.mSearchWord)) return (ID_MESSAGETEXT_TAG)row.mID_MESSAGETEXT_TAG;
        }
        return null;
    }
}
