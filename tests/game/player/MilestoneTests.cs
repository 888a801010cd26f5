/*
 * Checks when a milestone counts as reached, by comparing the player's quest with the step that
 * the event's row names.
 */
using static Quorel.CQuestEnum.QUEST_STATUS;

namespace Quorel.Tests.Game;

public sealed class MilestoneTests : PlayerTest
{
    /// <summary>
    /// The quest has to be past step 30, not on it, and not merely offered; a completed quest
    /// counts whatever its progress says.
    /// </summary>
    [Theory]
    [InlineData(QUEST_ENABLE, 50, false)]
    [InlineData(QUEST_RUNNING, 30, false)]
    [InlineData(QUEST_RUNNING, 40, true)]
    [InlineData(QUEST_ACHIEVED, 40, true)]
    [InlineData(QUEST_COMPLETE, 10, true)]
    public void AMilestoneLiesBehindThePlayerOnlyPastItsStep(CQuestEnum.QUEST_STATUS status, int progress, bool isReached)
    {
        Rows(new CQuestEventDefine.SQuestEventDefine
        {
            mQUEST_EVENT_ENUM = (int)CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_FARM, mQuestId = 7,
            mProgress = 30
        });
        Player.mPlayerData.mListQuest.Add(new() { mQuestId = 7, mStatus = status, mProgress = progress });
        Assert.Equal(isReached, Milestone.IsReached(CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_FARM));
    }
}
