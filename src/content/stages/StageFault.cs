namespace Quorel.Content;

/// <summary>What a file of boards says wrong, and in which line.</summary>
internal sealed class StageFault(int line, string message) : Exception(message)
{
    public int Line { get; } = line;
}
