namespace Quorel.Content;

/// <summary>What a play says wrong, and in which line.</summary>
internal sealed class PlayFault(int line, string message) : Exception(message)
{
    public int Line { get; } = line;
}
