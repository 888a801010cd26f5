using System.Buffers;
using System.Text;

namespace Quorel.Engine;

/// <summary>
/// Where a line may end: after blanks and hyphens, and between Japanese characters, except where a mark would begin a line or
/// an opening bracket end it.
/// </summary>
internal static class LineBreaking
{
    private static readonly SearchValues<char> notFirst = SearchValues.Create(
        "、。，．・：；？！ー～〜）」』】〉》〕］｝〙〗’”ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ々〻ゝゞヽヾ゛゜％℃°!?.,:;)]}%");

    private static readonly SearchValues<char> notLast = SearchValues.Create("（「『【〈《〔［｛〘〖‘“￥＄([{$¥£#");

    /// <summary>Marks that are written twice and stay together.</summary>
    private static readonly SearchValues<char> pairs = SearchValues.Create("…‥—―─");

    /// <summary>Marks at which a reader of Japanese draws breath.</summary>
    private static readonly SearchValues<char> pauses = SearchValues.Create("、。！？…」』）");

    /// <summary>Kana that mostly end a part of a sentence.</summary>
    private static readonly SearchValues<char> particles = SearchValues.Create("はがにでともの");

    public static bool IsBlank(int rune) => rune is ' ' or '\t' or '　';

    /// <summary>Whether a new line may begin between two characters.</summary>
    public static bool MayBreak(int before, int after)
    {
        if (IsBlank(after)) return false;
        if (IsBlank(before) || before == '\u200B') return true;
        if (notFirst.Has(after) || notLast.Has(before)) return false;
        if (before == after && pairs.Has(before)) return false;
        if (before is '-' or '–' or '—') return !Rune.IsDigit(new Rune(after));
        return IsJapanese(before) || IsJapanese(after);
    }

    /// <summary>
    /// How well a line ends where it may: best at a pause, then where a word seems to begin or to have ended, worst inside of one.
    /// </summary>
    public static int Merit(int before, ReadOnlySpan<TextLetter> rest)
    {
        int after = rest[0].Rune;
        if (!IsJapanese(before) && !IsJapanese(after) || IsBlank(before) || pauses.Has(before)) return 4;
        if (!IsHiragana(before)) return 0;
        if (before == 'を' || !IsHiragana(after)) return 3;
        // No word begins with ん, and a single kana before a pause is the tail of one.
        if (after == 'ん' || (rest.Length > 1 && pauses.Has(rest[1].Rune))) return 0;
        return particles.Has(before) ? 2 : 1;
    }

    /// <summary>Whether letters are a single word or kana, which looks lost on a line of its own.</summary>
    public static bool IsLone(ReadOnlySpan<TextLetter> letters)
    {
        for (int i = 1; i < letters.Length; i++)
            if (MayBreak(letters[i - 1].Rune, letters[i].Rune)) return false;
        return true;
    }

    private static bool IsHiragana(int rune) => rune is >= 'ぁ' and <= 'ゟ';

    /// <summary>Characters that make no words: kana, ideographs, wide forms and their marks.</summary>
    private static bool IsJapanese(int rune) =>
        rune is (>= 0x2E80 and <= 0x9FFF) or (>= 0xAC00 and <= 0xD7A3) or (>= 0xF900 and <= 0xFAFF)
            or (>= 0xFE30 and <= 0xFE4F) or (>= 0xFF00 and <= 0xFFEF) or (>= 0x1F000 and <= 0x3FFFF)
            or (>= 0x2025 and <= 0x2026) or (>= 0x2190 and <= 0x27BF);

    private static bool Has(this SearchValues<char> characters, int rune) =>
        rune <= char.MaxValue && characters.Contains((char)rune);
}
