namespace Quorel;

/// <summary>What the game does with texts outside its own windows.</summary>
public static class SystemFunctions
{
    /// <summary>Puts a text on the clipboard.</summary>
    public static void CopyText(string text) => Clipboard.Text = text;

    /// <summary>Takes out the characters that need four bytes in UTF-8, like emoji, which names must not hold.</summary>
    public static string ReplaceText(string text) =>
        text.AsSpan().ContainsAnyInRange('\uD800', '\uDFFF') ? string.Concat(text.Where(c => !char.IsSurrogate(c))) : text;
}
