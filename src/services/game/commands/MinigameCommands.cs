/*
 * Keeps each user's best score per minigame and works out rankings from these. Note enters a
 * finished play into the account's record; no rank is stored, as Ranking sorts the records of all
 * accounts anew whenever one is needed, and RankOf looks up a single user in the result. Reward
 * marks a record once its minigame is over.
 */
using static Quorel.ProtocolErrors.ErrorCode;

namespace Quorel.Services;

/// <summary>The rankings of minigames.</summary>
internal static class MinigameCommands
{
    public static void Enter(CommandBook book)
    {
        book.Add<ServerAPIGetTemporaryMinigameRanking, TessilProtocolV1GetTemporaryMinigameRankingResult>(TellRanking);
        book.Add<ServerAPIGetMinigamePersonalHighscore, TessilProtocolV1GetMinigamePersonalHighscoreResult>(TellHighscore);
        book.Add<ServerAPIGetFixedMinigamePersonalResult, TessilProtocolV1GetFixedMinigamePersonalResult>(TellResults);
        book.Add<ServerAPIReceiveMinigameReward, TessilProtocolV1ReceiveMinigameReward>(Reward, Deed.ONCE);
    }

    /// <summary>Enters a play that has ended, if its stage is a minigame now.</summary>
    public static FinishFieldStageMinigameResponse Note(Call call, uint stage_id, FinishFieldStageMinigameScore score)
    {
        uint minigame = (uint)ServerMasterData.MinigameOf((int)stage_id, call.Time);
        // A score of 0 leaves no record, so such a user stays without a rank, and Reward refuses
        // them.
        if (minigame == 0 || score.score == 0) return new();
        var record = RecordOf(call.Account, minigame);
        // Worked out before a record is added, as a first play is always the highest. An equal
        // score doesn't replace the earlier one, which keeps its step, turn and bonus.
        bool isHighest = record is null || score.score > record.score.score;
        if (record is null) call.Account.minigames.Add(record = new() { minigame_id = minigame });
        if (isHighest) record.score = score;
        // The rank is taken after the score is stored, so this play already counts in it.
        return new()
        {
            is_highest = isHighest,
            current_high_score_info = record.score,
            current_ranking = RankOf(call, minigame, call.Account),
        };
    }

    private static MinigameRecord? RecordOf(Account user, uint minigame) => user.minigames.Find(m => m.minigame_id == minigame);

    /// <summary>0 for a user who never played.</summary>
    private static uint RankOf(Call call, uint minigame, Account user) =>
        Ranking(call, minigame).FirstOrDefault(r => r.user_id == user.PublicId)?.rank ?? 0;

    /// <summary>Everybody who has played, the best first; users with the same score share a rank.</summary>
    private static List<MinigameRankInfo> Ranking(Call call, uint minigame)
    {
        // Comes before the accounts are read, so that any score it enters is in the rows below.
        Residents.Play(call, minigame);
        var rows = new List<MinigameRankInfo>();
        foreach (var (user, best) in call.World.Accounts.Select(a => (a, RecordOf(a, minigame)?.score))
            .Where(r => r.score is not null).OrderByDescending(r => r.score!.score))
        {
            // The row before is enough to look at, as the rows come sorted. Scores 900, 700, 700
            // and 500 get ranks 1, 2, 2 and 4, because a new rank is the number of rows so far
            // plus one.
            bool isEqual = rows.Count > 0 && rows[^1].score == best!.score;
            rows.Add(new()
            {
                score = best!.score,
                step = best.step,
                turn = best.turn,
                bonus = best.bonus,
                rank = isEqual ? rows[^1].rank : (uint)rows.Count + 1,
                user_id = user.PublicId,
            });
        }
        return rows;
    }

    private static TessilProtocolV1GetTemporaryMinigameRankingResult TellRanking(
        Call call, ServerAPIGetTemporaryMinigameRanking command)
    {
        // Both ends are included and count ranks, not rows: with ranks 1, 2, 2 and 4, asking for 1
        // to 2 gives three rows.
        MinigameRankInfo[] rows =
            [.. Ranking(call, command.minigame_id).Where(r => r.rank >= command.start_rank && r.rank <= command.end_rank)];
        return new()
        {
            minigame_ranking = rows,
            ranking_user_infos = FriendCommands.Profiles(call, rows.Select(r => r.user_id), command.with_user_infos),
        };
    }

    private static TessilProtocolV1GetMinigamePersonalHighscoreResult TellHighscore(
        Call call, ServerAPIGetMinigamePersonalHighscore command)
    {
        // An empty id means the caller.
        var user = command.user_id == "" ? call.Account : call.World.Get(command.user_id);
        uint rank = RankOf(call, command.minigame_id, user);
        long gap = command.gap_rank_before_and_after;
        // Without a rank there are no neighbours. The gap is counted in ranks too: with ranks 1,
        // 2, 2 and 4, a gap of 1 around rank 4 gives that row alone, and a gap of 2 adds both
        // users of rank 2. The long keeps the difference from wrapping below zero.
        MinigameRankInfo[] rows = command.with_minigame_ranking && rank > 0
            ? [.. Ranking(call, command.minigame_id).Where(r => Math.Abs((long)r.rank - rank) <= gap)] : [];
        return new()
        {
            current_high_score_info = RecordOf(user, command.minigame_id)?.score ?? new(),
            current_ranking = rank,
            minigame_ranking_before_and_after = rows,
            ranking_user_infos = FriendCommands.Profiles(call, rows.Select(r => r.user_id), command.with_user_infos),
        };
    }

    private static TessilProtocolV1GetFixedMinigamePersonalResult TellResults(
        Call call, ServerAPIGetFixedMinigamePersonalResult command)
    {
        var user = command.user_id == "" ? call.Account : call.World.Get(command.user_id);
        // Minigames the user never played are missing from the answer, and the order is that of
        // the user's records, not of the request.
        var played = user.minigames.FindAll(m => command.minigame_ids.Contains(m.minigame_id));
        return new()
        {
            fixed_minigame_results = [.. played.Select(m => new FixedMinigameRankInfo
            {
                minigame_id = m.minigame_id,
                is_fixed_rank = ServerMasterData.IsMinigameOver((int)m.minigame_id, call.Time),
                high_score = m.score,
                rank = RankOf(call, m.minigame_id, user),
                is_received_reward = m.is_rewarded,
            })],
        };
    }

    private static TessilProtocolV1ReceiveMinigameReward Reward(Call call, ServerAPIReceiveMinigameReward command)
    {
        var record = RecordOf(call.Account, command.minigame_id) ?? throw new Refusal(NOT_PLAYED_MINIGAME_ID);
        // Nothing is marked yet, so the game can ask again when the minigame is over.
        if (!ServerMasterData.IsMinigameOver((int)command.minigame_id, call.Time)) return new() { is_not_fixed_rank = true };
        if (record.is_rewarded) return new() { been_have_received = true };
        // From now on the same request is answered with been_have_received.
        record.is_rewarded = true;
        return new() { is_received = true };
    }
}
