/*
 * Starts timed work and once-a-day deeds under a clock that is ahead, sets the clock back, and
 * checks that nothing has to wait for the wrong date. The device's clock is the field now, which
 * the test moves by hand. A hello to the server comes before BeginEverything, because the deeds
 * take their times from what the server last told. After the correction the times are compared
 * first, then the days are walked through one by one.
 */
namespace Quorel.Tests;

/// <summary>A device's clock that ran ahead, until somebody set it right.</summary>
public sealed class ClockSetRightTests : ServerTest
{
    private const int Villager = 1, Site = 2, Field = 3, Hour = 3600;

    /// <summary>
    /// Ten in the morning local time leaves room within the day: 9 hours ahead is 19:00 on the same
    /// date, while 24 hours ahead is already the next one.
    /// </summary>
    private DateTime now = new DateTime(2027, 3, 9, 10, 0, 0, DateTimeKind.Local).ToUniversalTime();

    public ClockSetRightTests()
    {
        Clock.DeviceUtc = () => now;
        Rows(new CCharacterData.SCharacterData
        {
            mCHARACTER_ID = Villager, mCharacterType = (int)CCharacterTypeEnum.CHARACTER_TYPE.TAKE_FIELD_LOVE, mVitality = 20,
            mAddCharacterProfileQuestId = -1,
        });
    }

    private static string Today => ServerInfoManager.Instance.last_server_game_date!;

    private static long ServerTime => ServerInfoManager.Instance.last_server_utime;

    /// <param name="hours">By which the clock was ahead.</param>
    /// <param name="isRunning">The clock is set right in a running game, 20 minutes later; else between two starts.</param>
    /// <param name="days">Until what can be done once a day can be done again.</param>
    [Theory]
    [InlineData(9, false, 1)]
    [InlineData(24, false, 2)] // else a clock set to and fro would bring a second present each day
    [InlineData(48, false, 1)]
    [InlineData(365 * 24, false, 1)]
    [InlineData(365 * 24, true, 1)]
    public void NothingWaitsForTheDateThatTheClockShowed(int hours, bool isRunning, int days)
    {
        now = now.AddHours(hours);
        Await(Player.NetworkRequestHello);
        BeginEverything();
        // In a running game 20 minutes of the hour are used up before the clock is set right, and
        // they must stay used up: the work then began 1200 seconds ago and ends in 2400. Between
        // two starts it has the full 3600 left.
        int passed = isRunning ? 20 * 60 : 0;
        now = now.AddSeconds(passed);
        Frames();
        now = now.AddHours(-hours);
        if (isRunning)
        {
            Broadcast.Pause(true);
            Broadcast.Pause(false);
            AwaitUntil(() => !Player.IsWaitingForServer);
        }
        else
        {
            Player.SavePlayerData();
            Await(Player.SetupPlayerData);
        }

        var door = Player.GetEventFieldParam(Field);
        var (site, flower, hill, deposit) =
            (Player.GetBuildingParam(Site), Player.GetHokoraFlowerParam(1), Player.GetFarmHillParam(1), Player.GetMineDepositParam(1));
        long present = new DateTimeOffset(now).ToUnixTimeSeconds();
        Assert.All<(long, long)>(
        [
            (site.mTimeStart, site.mTimeEnd), (flower.mTimeStart, flower.mTimeEnd), (hill.mTimeStart, hill.mTimeEnd),
            (deposit.mTimeStart, deposit.mTimeEnd), (door.mOpenTime, door.mCloseTime),
        ], work => Assert.Equal((present - passed, present - passed + Hour), work));
        // Of 20 points 15 are spent, which leaves 5, and one span of recovery makes 6. The whole
        // spans that fit into the minutes already passed come on top.
        Player.RecoverFieldVillagers(present + DefineCommon.VITALITY_RECOVER_TIME);
        Assert.Equal(6 + (passed / DefineCommon.VITALITY_RECOVER_TIME), Player.GetLoveParam(Villager).mVitality);

        // The last day must allow all four things and the days before it none. With 24 hours the
        // deeds bear tomorrow's date, so today and tomorrow are refused and day 2 is the first to
        // allow them; with 48 hours day 1 already does.
        for (int day = 0; day <= days; day++, now = now.AddDays(1))
        {
            Await(Player.NetworkRequestHello);
            Player.ResetEventFieldParam(ServerTime);
            var love = Player.GetLoveParam(Villager);
            Assert.All(
            [
                Player.GetListVisitPresent().Count == 0, !Player.GetEventFieldParam(Field).mIsOpen,
                string.CompareOrdinal(love.mLastTalkTime, Today) < 0, string.CompareOrdinal(love.mLastPresentTime, Today) < 0,
            ], isPossible => Assert.Equal(day == days, isPossible));
        }
    }

    private void BeginEverything()
    {
        long start = ServerTime, end = start + Hour;
        Player.SetBuildingParam(Site, new(1, -1) { mIsBuild = true, mTimeStart = start, mTimeEnd = end });
        Player.SetHokoraFlowerParam(new() { mTimeStart = start, mTimeEnd = end }, 1);
        Player.SetFarmHillParam(new() { mTimeStart = start, mTimeEnd = end }, 1);
        Player.SetMineDepositParam(new() { mTimeStart = start, mTimeEnd = end }, 1);
        // The length is given in minutes here, 3600 / 60 = 60, unlike the seconds of the other
        // times.
        Player.OpenEventFieldParam(Field, Hour / 60, start);
        Player.AddLoveParam(Villager, true);
        Player.SetLoveParam(Villager, Player.GetLoveParam(Villager) with { mLastTalkTime = Today, mLastPresentTime = Today });
        Player.DecreaseFieldVillagerVitality(Villager, 15, start);
        Player.SetVisitPresentUserId("1");
    }
}
