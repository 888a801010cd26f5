namespace Quorel.Services;

/// <summary>A user's best play of a minigame.</summary>
[SavedRecord]
internal sealed class MinigameRecord
{
    public uint minigame_id;
    public FinishFieldStageMinigameScore score = new();
    public bool is_rewarded;
}
