using static Quorel.CFieldMinigame01RankEnum.MINIGAME01_RANK_GROUP;

namespace Quorel;

/// <summary>What is said of a place in the ranking of the dice game.</summary>
public static class MinigameRank
{
    private static readonly (int Last, CFieldMinigame01RankEnum.MINIGAME01_RANK_GROUP Group)[] groups =
    [
        (1, RANK_TOP_1), (2, RANK_TOP_2), (3, RANK_TOP_3), (10, RANK_GROUP_01), (50, RANK_GROUP_02), (100, RANK_GROUP_03),
        (500, RANK_GROUP_04), (1000, RANK_GROUP_05),
    ];

    /// <summary>The first remark on a place; whoever has none counts as last.</summary>
    public static string GetCommentText(int rank)
    {
        var group = RANK_GROUP_06;
        if (rank >= 1 && Array.Find(groups, g => rank <= g.Last) is { Last: > 0 } known) group = known.Group;
        return Message(CFieldMinigame01RankEnum.GetData((int)group).mMinigame01RankMessageId1);
    }

    /// <summary>A remark on a game that has just ended; none where the table has no row for it.</summary>
    /// <param name="isRecord">Whether the player has never been as good.</param>
    public static string? RemarkOn(int rank, bool isRecord)
    {
        CFieldMinigame01RankEnum.SFieldMinigame01RankEnum? chosen = null;
        foreach (var row in CFieldMinigame01RankEnum.mFieldMinigame01RankEnumStructDic.Values)
        {
            if (!isRecord && row.mMINIGAME01_RANK_GROUP == (int)HIGH_SCORE_NOT_UPDATE)
            {
                chosen = row;
                break;
            }
            if (row.mSTART_RANK <= rank) chosen = row;
        }
        if (chosen is not { } said) return null;
        return Message(new[]
        {
            said.mMinigame01RankMessageId1, said.mMinigame01RankMessageId2, said.mMinigame01RankMessageId3,
            said.mMinigame01RankMessageId4,
        }.GetByProbability([said.mTextRate1, said.mTextRate2, said.mTextRate3, said.mTextRate4]));
    }

    private static string Message(int id) => CFieldMinigame01RankMessageText.GetData(id).mMinigame01RankMessage ?? "";
}
