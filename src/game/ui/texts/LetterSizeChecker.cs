namespace Quorel;

/// <summary>Finds the size at which a name fits its place in a list, by a table of the widths of letters.</summary>
public sealed class LetterSizeChecker
{
    /// <summary>The size of the letters that the table has measured.</summary>
    public const int TableSize = 22;

    private readonly Dictionary<char, float> mDictionaryLetterSize = [];

    public void Initialize()
    {
        mDictionaryLetterSize.Clear();
        foreach (var row in CLetterSizeData.mLetterSizeDataStructDic.Values)
        {
            if (!string.IsNullOrEmpty(row.mLetter)) mDictionaryLetterSize.TryAdd(row.mLetter[0], row.mLength);
        }
    }

    /// <param name="font_size">The size for which the table's widths count; the answer is never larger.</param>
    /// <returns>False for an empty text, one with a letter that has no width, and one that never fits.</returns>
    public bool FontSizeDown(string? text, float width, int font_size, out int out_font_size)
    {
        out_font_size = 0;
        if (string.IsNullOrEmpty(text)) return false;
        float length = 0;
        foreach (char letter in text)
        {
            if (!mDictionaryLetterSize.TryGetValue(letter, out float own)) return false;
            length += own;
        }
        for (int size = font_size; size >= 1; size--)
        {
            if (length * ((float)size / font_size) > width) continue;
            out_font_size = size;
            return true;
        }
        return false;
    }
}
