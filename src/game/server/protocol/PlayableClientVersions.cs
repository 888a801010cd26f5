namespace Quorel;

/// <summary>The versions of the game that may still play.</summary>
[SavedRecord]
public sealed class PlayableClientVersions
{
    public string[] android = [];
    public string[] ios = [];
    public string[] other = [];
}
