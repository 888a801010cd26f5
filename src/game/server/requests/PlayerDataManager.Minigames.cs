namespace Quorel;

/// <content>The rankings of minigames and their prizes.</content>
public sealed partial class PlayerDataManager
{
    private readonly List<FixedMinigameRankInfo> mListFixedMinigameRankNotReceivedInfo = [];
    private FinishFieldStageMinigameScore? mMinigameScore;
    private int mMinigameRank;

    /// <summary>The player's best score when the server last told of it.</summary>
    public FinishFieldStageMinigameScore? GetMinigameHighscore() => mMinigameScore;

    /// <summary>The player's rank when the server last told of it; 0 for none.</summary>
    public int GetMinigameRank() => mMinigameRank;

    /// <summary>The live list of minigames whose prize waits. Whoever has shown one takes it out.</summary>
    public List<FixedMinigameRankInfo> GetListNotReceivedRank() => mListFixedMinigameRankNotReceivedInfo;

    public void NetworkRequestGetTemporaryMinigameRanking(Action? completion, int minigame_id, int start_rank, int end_rank) =>
        NetworkRequestGetTemporaryMinigameRanking(minigame_id, start_rank, end_rank, false, _ => completion?.Invoke());

    public void NetworkRequestGetTemporaryMinigameRanking(
        int minigame_id, int start_rank, int end_rank, bool is_get_user_info,
        Action<TessilProtocolV1GetTemporaryMinigameRankingResult>? completion) =>
        Request(() => new ServerAPIGetTemporaryMinigameRanking
        {
            minigame_id = (uint)minigame_id,
            start_rank = (uint)start_rank,
            end_rank = (uint)end_rank,
            with_user_infos = is_get_user_info,
        }, result => completion?.Invoke(result));

    /// <summary>Asks for the player's best score in the minigame that a stage is at present.</summary>
    public void NetworkRequestGetMinigamePersonalHighscore(Action? completion, int field_stage_id) => GetHighscore(
        () => new() { minigame_id = (uint)ServerMasterData.MinigameOf(field_stage_id, ServerTime) }, _ => completion?.Invoke());

    /// <summary>Asks for the player's best score and for the ranks around it.</summary>
    public void NetworkRequestGetMinigamePersonalHighscore(
        int minigame_id, string user_id, int rank_gap_before_and_after,
        Action<TessilProtocolV1GetMinigamePersonalHighscoreResult>? completion) => GetHighscore(() => new()
        {
            minigame_id = (uint)minigame_id,
            with_minigame_ranking = true,
            gap_rank_before_and_after = (uint)rank_gap_before_and_after,
            with_user_infos = true,
        }, completion);

    /// <summary>Asks which prizes of finished minigames still wait for the player.</summary>
    public void NetworkRequestGetFixedMinigamePersonalResult(
        List<int> list_fixed_minigame_id, string user_id, Action? completion) =>
        Request(() => new ServerAPIGetFixedMinigamePersonalResult
        {
            minigame_ids = [.. list_fixed_minigame_id.Select(id => (uint)id)],
            user_id = user_id,
        }, result =>
        {
            mListFixedMinigameRankNotReceivedInfo.Clear();
            mListFixedMinigameRankNotReceivedInfo.AddRange(
                result.fixed_minigame_results.Where(r => r.is_fixed_rank && (!r.is_received_reward || IsPrizeOwed(r.minigame_id))));
            completion?.Invoke();
        });

    /// <summary>Claims a prize.</summary>
    /// <param name="completion">Gets whether the prize is the player's; only then may the caller give it.</param>
    public void NetworkRequestReceiveMinigameReward(int minigame_id, Action<bool>? completion)
    {
        uint id = (uint)minigame_id;
        bool isOwed = IsPrizeOwed(id);
        Claim(OpenClaims.Prize(id), () => new ServerAPIReceiveMinigameReward { minigame_id = id },
            result => completion?.Invoke(result.is_received || (isOwed && result.been_have_received)));
    }

    /// <summary>Whether a prize was claimed in a deal that never became whole.</summary>
    private bool IsPrizeOwed(uint minigame_id) => claims.IsOpen(OpenClaims.Prize(minigame_id));

    private void GetHighscore(
        Func<ServerAPIGetMinigamePersonalHighscore> prepare,
        Action<TessilProtocolV1GetMinigamePersonalHighscoreResult>? completion) => Request(prepare, result =>
        {
            mMinigameScore = result.current_high_score_info;
            mMinigameRank = (int)result.current_ranking;
            completion?.Invoke(result);
        });
}
