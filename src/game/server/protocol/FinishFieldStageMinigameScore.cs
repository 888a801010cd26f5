namespace Quorel;

/// <summary>What a minigame ended with.</summary>
[SavedRecord]
public class FinishFieldStageMinigameScore
{
    public uint score;
    public uint step;
    public uint turn;
    public uint bonus;
}
