namespace Quorel;

/// <summary>What a minigame changed in the ranking.</summary>
[SavedRecord]
public sealed class FinishFieldStageMinigameResponse
{
    public bool is_highest;
    public FinishFieldStageMinigameScore current_high_score_info = new();
    public uint current_ranking;
}
