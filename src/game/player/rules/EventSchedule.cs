using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>Which fields the land of events offers at a time.</summary>
internal static class EventSchedule
{
    /// <param name="now">On the <see cref="EventClock"/>.</param>
    public static bool IsOffered(in CFieldStageEventData.SFieldStageEventData row, DateTime now)
    {
        if (row.mOpenWeek >= 0 && row.mOpenWeek != WeekDay(now)) return false;
        return !(row.mOpenDay >= 1 && now < At(row.mOpenDay, row.mOpenTime * 100))
            && !(row.mCloseDay >= 1 && now > At(row.mCloseDay, row.mCloseTime * 100));
    }

    /// <inheritdoc cref="IsOffered(in CFieldStageEventData.SFieldStageEventData, DateTime)"/>
    public static bool IsOffered(in CFieldStageMinigameData.SFieldStageMinigameData row, DateTime now) =>
        !(row.mStartDay >= 1 && now < At(row.mStartDay, row.mStartTime))
        && !(row.mEndDay >= 1 && now > At(row.mEndDay, row.mEndTime))
        && IsQuestFarEnough(CFieldStageMinigameEnum.GetData(row.mFIELD_MINIGAME_ID));

    /// <summary>Monday is 0.</summary>
    private static int WeekDay(DateTime date) => ((int)date.DayOfWeek + 6) % 7;

    /// <param name="day">Like 20260401.</param>
    /// <param name="time">Like 183000.</param>
    private static DateTime At(int day, int time) => new DateTime(day / 10000, day / 100 % 100, day % 100)
        .AddHours(time / 10000).AddMinutes(time / 100 % 100).AddSeconds(time % 100);

    /// <summary>A game that waits for the last step of a quest waits until the quest is complete.</summary>
    private static bool IsQuestFarEnough(in CFieldStageMinigameEnum.SFieldStageMinigameEnum gate)
    {
        if (gate.mOpenQuestId < 0 || gate.mOpenQuestProgress < 0) return true;
        var quest = PlayerManager.GetPlayerDataManager()!.GetQuestParamById(gate.mOpenQuestId);
        if (quest.mStatus == QUEST_STATUS.QUEST_DISABLE || quest.mProgress < gate.mOpenQuestProgress) return false;
        return quest.mStatus == QUEST_STATUS.QUEST_COMPLETE || quest.mLastProgress != gate.mOpenQuestProgress;
    }
}
