namespace Quorel;

/// <summary>Where a user ended in a minigame.</summary>
[SavedRecord]
public sealed class FixedMinigameRankInfo
{
    public uint minigame_id;

    /// <summary>The minigame is over, and the rank is final.</summary>
    public bool is_fixed_rank;

    public FinishFieldStageMinigameScore high_score = new();
    public uint rank;
    public bool is_received_reward;
}
