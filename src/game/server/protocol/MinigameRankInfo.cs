namespace Quorel;

/// <summary>A row of a minigame's ranking.</summary>
public sealed class MinigameRankInfo : FinishFieldStageMinigameScore
{
    public uint rank;
    public string user_id = "";
}
