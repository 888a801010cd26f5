using System.Globalization;
using System.Runtime.InteropServices;

namespace Quorel;

/// <content>
/// Times that lie ahead, as a device's clock leaves them that ran ahead and was set right. Nobody may have to wait for that date.
/// </content>
public sealed partial class PlayerDataManager
{
    /// <summary>The latest time that the device's clock has shown since the server was last heard.</summary>
    private long latest;

    /// <summary>A clock may also be set back while the game runs, and not every place asks the server about it.</summary>
    protected override void OnPause(bool isPaused)
    {
        if (!isPaused && CheckPlayerData() && TimeSupervision.GetUnixTime() < ServerTime) NetworkRequestHello(null);
    }

    protected override void OnStep() => latest = Math.Max(latest, TimeSupervision.GetUnixTime());

    /// <summary>
    /// What takes a while has begun now at the latest, and takes no longer for it; in a running game, no time is lost that had
    /// passed. What is done once a day was done today if it was done later than tomorrow. Tomorrow stays, so that a clock that is
    /// set to and fro by a day brings nothing twice.
    /// </summary>
    private void ComeBackFromFuture()
    {
        if (mPlayerData is not { } data
            || ServerInfoManager.Instance is not { last_server_utime: > 0 and var now, last_server_game_date: { } today }) return;
        string tomorrow = today.ToDateTimeYyyyMmDd().AddDays(1).ToString("yyyyMMdd", CultureInfo.InvariantCulture);

        foreach (int id in data.mDictionaryBuildingParam.Keys)
        {
            ref var site = ref CollectionsMarshal.GetValueRefOrNullRef(data.mDictionaryBuildingParam, id);
            Begin(ref site.mTimeStart, ref site.mTimeEnd);
        }
        foreach (ref var flower in data.mHokoraFlowerParam.AsSpan()) Begin(ref flower.mTimeStart, ref flower.mTimeEnd);
        foreach (ref var hill in data.mFarmHillParam.AsSpan()) Begin(ref hill.mTimeStart, ref hill.mTimeEnd);
        foreach (ref var deposit in data.mMineDepositParam.AsSpan()) Begin(ref deposit.mTimeStart, ref deposit.mTimeEnd);
        foreach (int id in data.mDictionaryEventFieldParam.Keys)
        {
            ref var field = ref CollectionsMarshal.GetValueRefOrNullRef(data.mDictionaryEventFieldParam, id);
            Begin(ref field.mOpenTime, ref field.mCloseTime);
            field.ComeBackFromFuture(now);
        }
        foreach (int id in data.mDictionaryLoveParam.Keys)
        {
            ref var love = ref CollectionsMarshal.GetValueRefOrNullRef(data.mDictionaryLoveParam, id);
            Begin(ref love.mVitalityRecoverTimeBase, ref love.mVitalityRecoverTimeEnd);
            Date(ref love.mLastTalkTime);
            Date(ref love.mLastPresentTime);
        }
        Date(ref data.mLastAccessServerDay);
        latest = now;

        void Begin(ref long start, ref long end)
        {
            if (start <= now) return;
            long ahead = Math.Max(start, latest) - now;
            start -= ahead;
            end -= ahead;
        }

        void Date(ref string? day)
        {
            if (string.CompareOrdinal(day, tomorrow) > 0) day = today;
        }
    }
}
