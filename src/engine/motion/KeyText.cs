using System.Globalization;

namespace Quorel.Engine;

/// <summary>The parts of short authored texts like "0 1; 0.5 2": numbers between blanks, groups between semicolons.</summary>
internal static class KeyText
{
    public static string[] Groups(string text) =>
        text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    public static bool TryNumber(string word, out float value) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);

    /// <summary>Reads as many numbers as there are words.</summary>
    public static bool TryNumbers(string text, out float[] values)
    {
        string[] words = Words(text);
        values = new float[words.Length];
        for (int i = 0; i < words.Length; i++)
        {
            if (!TryNumber(words[i], out values[i])) return false;
        }
        return words.Length > 0;
    }
}
