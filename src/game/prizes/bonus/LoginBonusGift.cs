namespace Quorel;

/// <summary>What a login bonus gives on one of its days.</summary>
public readonly record struct LoginBonusGift(int Item, int Num, int Day)
{
    /// <summary>The gift of a day; none if the bonus has no such day.</summary>
    public static LoginBonusGift? Of(int bonus, int day)
    {
        foreach (var row in CLoginBonusItemData.mLoginBonusItemDataStructDic.Values)
        {
            if (row.mLoginBonusID == bonus && row.mDayNum == day) return new(row.mItemID, row.mItemNum, day);
        }
        return null;
    }

    /// <summary>The day of a bonus that goes round, after a number of receipts.</summary>
    public static int DayOf(int bonus, int receive_count)
    {
        int days = CLoginBonusItemData.mLoginBonusItemDataStructDic.Values.Count(row => row.mLoginBonusID == bonus);
        return days > 0 ? (receive_count - 1) % days + 1 : 0;
    }

    /// <summary>What a daily bonus gives the day after: its next day, or the first of the bonus that follows it.</summary>
    /// <param name="today">The game's date.</param>
    public static LoginBonusGift? After(int bonus, int day, DateTime today)
    {
        var tomorrow = today.AddDays(1);
        if (tomorrow > DateOf(CLoginBonusData.GetData(bonus).mEndDate))
        {
            foreach (var next in CLoginBonusData.mLoginBonusDataStructDic.Values)
            {
                if (DateOf(next.mBeginDate) == tomorrow && Of(next.mLOGIN_BONUS_ID, 1) is { } first) return first;
            }
            SystemLog.OutputLogError("次のデイリーログインボーナスデータが見つかりません.");
        }
        return Of(bonus, DayOf(bonus, day + 1));
    }

    private static DateTime DateOf(int date) => $"{date:00000000}".ToDateTimeYyyyMmDd();
}
