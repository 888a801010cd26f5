namespace Quorel.Engine;

/// <summary>The text that the player copied. Without a desktop to share it with, the program keeps its own.</summary>
public static class Clipboard
{
    private static string own = "";

    /// <summary>How a host reaches the desktop's clipboard.</summary>
    public static Func<string>? Read { get; set; }

    /// <inheritdoc cref="Read"/>
    public static Action<string>? Write { get; set; }

    public static string Text
    {
        get => Read?.Invoke() ?? own;
        set
        {
            own = value;
            Write?.Invoke(value);
        }
    }
}
