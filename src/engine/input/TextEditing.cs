using System.Globalization;

namespace Quorel.Engine;

/// <summary>A line of text with a caret, edited by what the player types: the part that all text fields share.</summary>
public sealed class TextEditing
{
    private string text = "";

    /// <summary>The whole text; setting it puts the caret at its end.</summary>
    public string Text
    {
        get => text;
        set
        {
            text = value;
            Caret = Anchor = value.Length;
        }
    }

    /// <summary>Most characters that may be typed; 0 for no limit.</summary>
    public int Limit { get; set; }

    /// <summary>Which characters may be typed or pasted; others are passed over.</summary>
    public InputKind Kind { get; set; }

    /// <summary>Place of the caret among the characters of <see cref="Text"/>.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; equal to <see cref="Caret"/> when nothing is selected.</summary>
    public int Anchor { get; private set; }

    private int SelectionStart => Math.Min(Caret, Anchor);

    private int SelectionEnd => Math.Max(Caret, Anchor);

    /// <summary>Moves the caret, as a click into the text does.</summary>
    public void PlaceCaret(int place, bool selects = false)
    {
        Caret = Math.Clamp(place, 0, text.Length);
        if (!selects) Anchor = Caret;
    }

    /// <summary>Applies this frame's text and key. Enter, Escape and keys that mean nothing here are left to the owner.</summary>
    /// <returns>Whether the text has changed.</returns>
    public bool Take()
    {
        string before = text;
        if (Input.Text.Length > 0) Insert(Input.Text);
        if (Input.Pressed != Key.None) Apply(Input.Pressed, Input.IsHeld(Key.Shift));
        return !ReferenceEquals(text, before) && text != before;
    }

    /// <summary>Puts text in the place of the selection, as far as the limit allows.</summary>
    public void Insert(string added)
    {
        added = OneLine(added);
        if (Kind != InputKind.Any)
        {
            added = string.Concat(added.Where(Kind == InputKind.Integer ? char.IsAsciiDigit : char.IsAsciiLetterOrDigit));
            // A key that counts for nothing leaves the selection standing.
            if (added.Length == 0) return;
        }
        if (Limit > 0) added = Cut(added, Limit - (text.Length - (SelectionEnd - SelectionStart)));
        Replace(SelectionStart, SelectionEnd, added);
    }

    private void Apply(Key key, bool selects)
    {
        bool hasSelection = Caret != Anchor;
        switch (key)
        {
            case Key.Left:
                PlaceCaret(hasSelection && !selects ? SelectionStart : Before(Caret), selects);
                break;
            case Key.Right:
                PlaceCaret(hasSelection && !selects ? SelectionEnd : After(Caret), selects);
                break;
            case Key.Home:
                PlaceCaret(0, selects);
                break;
            case Key.End:
                PlaceCaret(text.Length, selects);
                break;
            case Key.SelectAll:
                (Anchor, Caret) = (0, text.Length);
                break;
            case Key.Backspace:
                Replace(hasSelection ? SelectionStart : Before(Caret), SelectionEnd, "");
                break;
            case Key.Delete:
                Replace(SelectionStart, hasSelection ? SelectionEnd : After(Caret), "");
                break;
            case Key.Copy when hasSelection:
                Clipboard.Text = text[SelectionStart..SelectionEnd];
                break;
            case Key.Cut when hasSelection:
                Clipboard.Text = text[SelectionStart..SelectionEnd];
                Replace(SelectionStart, SelectionEnd, "");
                break;
            case Key.Paste:
                Insert(Clipboard.Text);
                break;
        }
    }

    private void Replace(int start, int end, string with)
    {
        text = string.Concat(text.AsSpan(0, start), with, text.AsSpan(end));
        Caret = Anchor = start + with.Length;
    }

    /// <summary>The start of the character before a place; some characters take several units, like a face with its skin.</summary>
    private int Before(int place)
    {
        int at = 0, last = 0;
        while (at < place)
        {
            last = at;
            at = After(at);
        }
        return last;
    }

    private int After(int place) => place + StringInfo.GetNextTextElementLength(text.AsSpan(place));

    /// <summary>The longest start of a text that fits without cutting a character in two.</summary>
    private static string Cut(string added, int room)
    {
        if (added.Length <= room) return added;
        int length = 0;
        while (true)
        {
            int next = length + StringInfo.GetNextTextElementLength(added.AsSpan(length));
            if (next > room) return added[..length];
            length = next;
        }
    }

    /// <summary>Pasted text may hold line ends and control characters; a line has room for neither.</summary>
    private static string OneLine(string added)
    {
        if (!added.Any(char.IsControl)) return added;
        return string.Concat(added.ReplaceLineEndings(" ").Replace('\t', ' ').Where(static c => !char.IsControl(c)));
    }
}
