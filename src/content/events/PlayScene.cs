namespace Quorel.Content;

/// <summary>A part of a play that becomes a script of its own.</summary>
/// <param name="Asset">The path by which the game asks for the script.</param>
/// <param name="Step">The step of the quest at which it plays; none outside of quests.</param>
internal sealed record PlayScene(string Asset, int? Step, PlayLine Line)
{
    /// <summary>What its own lines are numbered from.</summary>
    public int FirstMessage => Step!.Value * 10;
}
