/*
 * Asks EventSchedule at chosen moments whether a field or a minigame is offered. Fields depend on
 * weekday, dates and hours; minigames depend on their last day and also on how far the player's
 * quest has come, so that test fills the gate table and the player's quests first.
 */
using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>What the land of events offers when.</summary>
public sealed class EventScheduleTests : PlayerTest
{
    /// <summary>
    /// The 6th of April 2026 is a Monday, which the tables count as day 0, while -1 stands for no
    /// fixed weekday.
    /// </summary>
    private static DateTime Monday(int hour, int minute, int second = 0) => new(2026, 4, 6, hour, minute, second);

    [Fact]
    public void FieldsAreOfferedOnTheirDays()
    {
        var always = new CFieldStageEventData.SFieldStageEventData { mOpenWeek = -1 };
        var mondays = always with { mOpenWeek = 0 };
        var morning = always with { mOpenDay = 20260406, mOpenTime = 1000, mCloseDay = 20260406, mCloseTime = 1130 };

        Assert.True(EventSchedule.IsOffered(always, Monday(3, 0)));
        Assert.True(EventSchedule.IsOffered(mondays, Monday(23, 59)));
        Assert.False(EventSchedule.IsOffered(mondays, Monday(0, 0).AddSeconds(-1)));
        // The closing minute still belongs to the offer: 11:30 is in, 11:31 is out.
        Assert.Equal([false, true, true, false], ((DateTime[])[Monday(9, 59), Monday(10, 0), Monday(11, 30), Monday(11, 31)])
            .Select(now => EventSchedule.IsOffered(morning, now)));
    }

    [Fact]
    public void MinigamesWaitForTheirSeasonAndTheirQuest()
    {
        const int Game = 1001, Quest = 7;
        // The first gate opens at step 20, so 10 is too early and 30 is enough. The second asks
        // for 30, which is also mLastProgress, and there a running quest isn't enough.
        var gate = new CFieldStageMinigameEnum.SFieldStageMinigameEnum
        {
            mFIELD_MINIGAME_ID = Game,
            mOpenQuestId = Quest,
            mOpenQuestProgress = 20,
        };
        Rows(gate, gate with { mFIELD_MINIGAME_ID = Game + 1, mOpenQuestProgress = 30 });
        var row = new CFieldStageMinigameData.SFieldStageMinigameData
        {
            mFIELD_MINIGAME_ID = Game,
            mEndDay = 20260406,
            mEndTime = 235959,
        };
        var last = row with { mFIELD_MINIGAME_ID = Game + 1 };

        // The second one waits for the quest's last step, so for its end.
        Assert.Equal((false, false), At(QUEST_STATUS.QUEST_RUNNING, 10));
        Assert.Equal((true, false), At(QUEST_STATUS.QUEST_RUNNING, 30));
        Assert.Equal((true, true), At(QUEST_STATUS.QUEST_COMPLETE, 30));
        // The last call of At left the quest complete, so only the date can refuse here.
        Assert.False(EventSchedule.IsOffered(row, Monday(0, 0).AddDays(1)));

        (bool, bool) At(QUEST_STATUS status, int progress)
        {
            Player.mPlayerData.mListQuest =
                [new() { mQuestId = Quest, mStatus = status, mProgress = progress, mLastProgress = 30 }];
            return (EventSchedule.IsOffered(row, Monday(23, 59, 59)), EventSchedule.IsOffered(last, Monday(12, 0)));
        }
    }
}
