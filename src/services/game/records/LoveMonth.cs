namespace Quorel.Services;

/// <summary>The love points that a user was given in a month.</summary>
[SavedRecord]
internal sealed class LoveMonth
{
    public string month = "";
    public uint points;
}
