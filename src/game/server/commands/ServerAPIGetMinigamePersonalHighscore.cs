namespace Quorel;

/// <summary>Asks for a user's best score in a minigame and for those around it.</summary>
public sealed class ServerAPIGetMinigamePersonalHighscore()
    : ServerAPI<TessilProtocolV1GetMinigamePersonalHighscoreResult>("get_minigame_personal_highscore")
{
    public uint minigame_id;

    /// <summary>None for the player.</summary>
    public string user_id = "";

    public bool with_minigame_ranking;
    public uint gap_rank_before_and_after;
    public bool with_user_infos;
}

[SavedRecord]
public sealed class TessilProtocolV1GetMinigamePersonalHighscoreResult
{
    public FinishFieldStageMinigameScore current_high_score_info = new();
    public uint current_ranking;
    public MinigameRankInfo[] minigame_ranking_before_and_after = [];
    public UserInformation[] ranking_user_infos = [];
}
