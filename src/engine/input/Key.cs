namespace Quorel.Engine;

/// <summary>
/// Keys that do something instead of writing a character. Copy, Cut, Paste and SelectAll stand for the platform's own
/// combinations, so that nobody else has to know them.
/// </summary>
public enum Key
{
    None,

    /// <summary>The device's back key.</summary>
    Escape,
    Enter,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Shift,
    Alt,
    Copy,
    Cut,
    Paste,
    SelectAll,

    /// <summary>A key only while nobody edits text.</summary>
    A,
}
