namespace Quorel;

/// <summary>
/// What a game server must know of the master data. One that runs in the same program knows nothing else of it.
/// </summary>
public static class ServerMasterData
{
    /// <summary>The last minigame in the table that a stage's field is at a time; 0 for none.</summary>
    public static int MinigameOf(int field_stage_id, long utime)
    {
        int field = CFieldStageData.GetData(field_stage_id).mParentFieldId, minigame = 0;
        long now = Moment(utime);
        foreach (var row in CFieldStageMinigameData.mFieldStageMinigameDataStructDic.Values)
        {
            if (row.mFieldId != field) continue;
            if (row.mStartDay >= 1 && now < Moment(row.mStartDay, row.mStartTime)) continue;
            if (!IsOver(row, now)) minigame = row.mFIELD_MINIGAME_ID;
        }
        return minigame;
    }

    /// <summary>Whether a minigame has ended for good, and with it its ranking.</summary>
    public static bool IsMinigameOver(int minigame_id, long utime) =>
        CFieldStageMinigameData.mFieldStageMinigameDataStructDic.TryGetValue(minigame_id, out var row)
        && IsOver(row, Moment(utime));

    /// <summary>The login bonuses of a day like 20260401.</summary>
    public static IEnumerable<int> LoginBonuses(int date)
    {
        foreach (var row in CLoginBonusData.mLoginBonusDataStructDic.Values)
        {
            if (row.mBeginDate <= date && (row.mEndDate < 1 || date <= row.mEndDate)) yield return row.mLOGIN_BONUS_ID;
        }
    }

    /// <summary>What a login bonus gives when it is received for the n-th time; none when a campaign is through.</summary>
    public static UserItem? LoginBonusItem(int login_bonus_id, int count)
    {
        var days = CLoginBonusItemData.mLoginBonusItemDataStructDic.Values.Where(d => d.mLoginBonusID == login_bonus_id).ToList();
        if (days.Count == 0) return null;
        int day = CLoginBonusData.GetData(login_bonus_id).misLoop ? (count - 1) % days.Count + 1 : count;
        int place = days.FindIndex(d => d.mDayNum == day);
        return place < 0 ? null : new() { item_id = days[place].mItemID, num = days[place].mItemNum };
    }

    private static bool IsOver(in CFieldStageMinigameData.SFieldStageMinigameData row, long now) =>
        row.mEndDay >= 1 && now > Moment(row.mEndDay, row.mEndTime);

    /// <summary>Date and time on the <see cref="EventClock"/>, as a number like 20260401183000.</summary>
    private static long Moment(long utime)
    {
        var now = EventClock.At(utime);
        return Moment((now.Year * 100 + now.Month) * 100 + now.Day, (now.Hour * 100 + now.Minute) * 100 + now.Second);
    }

    private static long Moment(int day, int time) => day * 1000000L + time;
}
