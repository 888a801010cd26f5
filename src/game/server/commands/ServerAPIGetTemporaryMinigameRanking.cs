namespace Quorel;

/// <summary>Asks for a part of a minigame's ranking as it stands.</summary>
public sealed class ServerAPIGetTemporaryMinigameRanking()
    : ServerAPI<TessilProtocolV1GetTemporaryMinigameRankingResult>("get_temporary_minigame_ranking")
{
    public uint minigame_id;
    public uint start_rank;
    public uint end_rank;
    public bool with_user_infos;
}

[SavedRecord]
public sealed class TessilProtocolV1GetTemporaryMinigameRankingResult
{
    public MinigameRankInfo[] minigame_ranking = [];
    public UserInformation[] ranking_user_infos = [];
}
