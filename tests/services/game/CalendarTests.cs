/*
 * Checks login bonuses, presents and minigame rankings against the server by moving the clock and
 * reading what the player's data holds afterwards. Each test first writes its own table rows, then
 * sends requests through the player and waits for them with Await. Both also throw away unsaved
 * data by holding the save and loading it again, to see that nothing handed out is lost or given
 * twice.
 */
using static Quorel.CFieldStageData;
using static Quorel.CFieldStageMinigameData;
using static Quorel.CLoginBonusData;
using static Quorel.CLoginBonusItemData;

namespace Quorel.Tests;

/// <summary>What depends on days: login bonuses, and minigames with their rankings.</summary>
public sealed class CalendarTests : ServerTest
{
    private DateTime now = new(2026, 4, 1, 12, 0, 0, DateTimeKind.Local);

    /// <summary>
    /// The clock reads the field at each call, so changing now moves the time for the game at once.
    /// </summary>
    public CalendarTests() => Clock.DeviceUtc = () => now.ToUniversalTime();

    [Fact]
    public void EachDaysFirstVisitBringsSomething()
    {
        // On 1 April only bonus 1 runs: bonus 2 begins a day later, and bonus 3 ended the day
        // before.
        Rows(
            new SLoginBonusData { mLOGIN_BONUS_ID = 1, misLoop = true, mBeginDate = 20260101, mEndDate = 20261231 },
            new SLoginBonusData { mLOGIN_BONUS_ID = 2, mBeginDate = 20260402, mEndDate = 20260430 },
            new SLoginBonusData { mLOGIN_BONUS_ID = 3, misLoop = true, mBeginDate = 20250101, mEndDate = 20260331 });
        // The item's number holds the rest: 12 belongs to bonus 1, day 2, and comes twice.
        Rows([.. new[] { 11, 12, 21, 31 }.Select(item => new SLoginBonusItemData
        {
            mLoginBounsItemID = item, mLoginBonusID = item / 10, mDayNum = item % 10, mItemID = item, mItemNum = item % 10,
        })]);
        var visits = new List<string>();
        string? token = null;
        // The hours lead to 1 April twice, then to the 2nd, back to the 1st, to the 2nd again and
        // to the 3rd. A clock set back and forward must not bring a day's gift a second time.
        foreach (int hours in (int[])[0, 1, 24, -24, 24, 24])
        {
            now = now.AddHours(hours);
            Await(Player.NetworkRequestCheckAndReceiveLoginBonus);
            token ??= UserInfoManager.Instance.auth_token;
            visits.Add(string.Join(' ', Player.GetArrayReceiveLoginBonus()!
                .Select(b => $"{b.login_bonus_id}:{b.receive_count}{(b.is_receive ? "!" : "")}")));
        }
        // "!" marks a gift received on that visit. On the 3rd, bonus 1 counts to 3 and starts over
        // with item 11, since it loops after two days; bonus 2 has a single day and doesn't loop,
        // so it stays at 1.
        Assert.Equal(["1:1!", "1:1", "1:2! 2:1!", "1:2", "1:2 2:1", "1:3! 2:1"], visits);
        // Each day the game proves anew whose account it is.
        Assert.NotEqual(token, UserInfoManager.Instance.auth_token);
        Await(Player.NetworkRequestGetPresentBoxList);
        // A resident may have sent a ticket meanwhile.
        var presents = Player.GetArrayUserPresentInfo()!.Where(static p => p.item_id < 100).ToList();
        Assert.Equal([11u, 12u, 21u, 11u], presents.Select(static p => p.item_id));

        // The program ends when the server has handed three out and the save doesn't have them yet.
        Player.SavePlayerData();
        Player.HoldSaving();
        Await(done => Player.NetworkRequestReceiveItemFromPresentBoxAll(
            (_, _) => done(), [.. presents.Take(3).Select(static p => p.user_present_id)]));
        // Loading drops the three presents from memory, as the save was held. Settling has to
        // bring them back from what the server knows.
        Player.LoadPlayerData();
        Await(Player.NetworkRequestSettleItems);
        Assert.Equal([(11, 1), (12, 2), (21, 1)], Player.GetListItemParam().Select(static i => (i.mItemId, i.mCount)));
        // From then on the save decides again.
        Player.RemoveItem(12, 2);
        // Item 12 was removed after the first settling, so a second one must not hand it out
        // again.
        Await(Player.NetworkRequestSettleItems);
        Assert.Equal([11, 21], Player.GetListItemParam().Select(static i => i.mItemId));

        now = now.AddDays(31);
        // The fourth present was never taken. After 31 days its callback must not run, and a
        // dialog appears instead.
        Player.NetworkRequestReceiveItemFromPresentBox(
            static (_, _) => Assert.Fail("A present has waited longer than it could."), presents[3].user_present_id);
        AwaitUntil(() => Dialog is not null);
    }

    [Fact]
    public void AMinigameHasARankingAndInTheEndAPrize()
    {
        // Stage 1011 belongs to field 1, for which there is no minigame. Of the two in field 502,
        // number 7 is already over and number 8 is running.
        Rows(
            new SFieldStageData { mFIELD_STAGE_ID = 502011, mParentFieldId = 502 },
            new SFieldStageData { mFIELD_STAGE_ID = 1011, mParentFieldId = 1 });
        Rows(
            new SFieldStageMinigameData { mFIELD_MINIGAME_ID = 7, mFieldId = 502, mEndDay = 20260331, mEndTime = 235959 },
            new SFieldStageMinigameData
            {
                mFIELD_MINIGAME_ID = 8,
                mFieldId = 502,
                mStartDay = 20260401,
                mStartTime = 60000,
                mEndDay = 20260430,
            });

        Play(502011, score: 10);
        Play(502011, score: 999_999);
        Play(502011, score: 20);
        Play(1011, score: 30);
        Await(done => Player.NetworkRequestGetMinigamePersonalHighscore(done, 502011));
        // The best of 10, 999,999 and 20 counts, so the lower score played last doesn't replace
        // it. Stage 1011 was played with 30 but has no minigame, so it yields neither score nor
        // rank.
        Assert.Equal((999_999u, 1), (Player.GetMinigameHighscore()!.score, Player.GetMinigameRank()));
        Await(done => Player.NetworkRequestGetMinigamePersonalHighscore(done, 1011));
        Assert.Equal((0u, 0), (Player.GetMinigameHighscore()!.score, Player.GetMinigameRank()));

        var ranking = Await<TessilProtocolV1GetTemporaryMinigameRankingResult>(
            done => Player.NetworkRequestGetTemporaryMinigameRanking(8, 1, 5, true, done));
        Assert.Equal([1u, 2u, 3u, 4u, 5u], ranking.minigame_ranking.Select(r => r.rank));
        Assert.Equal(ranking.minigame_ranking.Select(r => r.user_id), ranking.ranking_user_infos.Select(u => u.pseudo_user_id));
        var around = Await<TessilProtocolV1GetMinigamePersonalHighscoreResult>(
            done => Player.NetworkRequestGetMinigamePersonalHighscore(8, "", 2, done));
        // Two neighbours are asked for on either side. The player is first, so there are none
        // before and the answer holds ranks 1 to 3.
        Assert.Equal([1u, 2u, 3u], around.minigame_ranking_before_and_after.Select(r => r.rank));

        Assert.Equal([], Prizes());
        Assert.False(Await<bool>(done => Player.NetworkRequestReceiveMinigameReward(8, done)));
        // The clock goes to 1 May, past the end of minigame 8. Number 7 is over as well but brings
        // no prize, since the player has no score in it.
        now = now.AddMonths(1);
        Assert.Equal([8u], Prizes());

        // The program ends when the server has handed the prize out and the save doesn't have it yet.
        Player.HoldSaving();
        Assert.True(Await<bool>(done => Player.NetworkRequestReceiveMinigameReward(8, done)));
        Player.LoadPlayerData();
        Assert.Equal([8u], Prizes());
        Assert.True(Await<bool>(done => Player.NetworkRequestReceiveMinigameReward(8, done)));
        // This time the receipt outlasts the load, so a further request is refused and the list is
        // empty.
        Player.LoadPlayerData();
        Assert.False(Await<bool>(done => Player.NetworkRequestReceiveMinigameReward(8, done)));
        Assert.Equal([], Prizes());
    }

    /// <summary>
    /// Asks the server for the results of both minigames each time and gives those whose prize the
    /// player's data doesn't yet count as received.
    /// </summary>
    private IEnumerable<uint> Prizes()
    {
        Await(done => Player.NetworkRequestGetFixedMinigamePersonalResult([7, 8], "", done));
        return Player.GetListNotReceivedRank().Select(r => r.minigame_id);
    }

    /// <summary>
    /// Plays a stage from start to finish. The start leaves an id in the player's data, and the
    /// finish has to clear it, so one round can't leak into the next.
    /// </summary>
    private void Play(int stage, uint score)
    {
        Await(done => Player.NetworkRequestStartFieldStage(stage, done));
        Assert.NotEmpty(Player.mPlayerData.mUserPlayFieldStageId!);
        Await(done => Player.NetworkRequestFinishFieldStage(stage, true, 0, 0, [], new() { score = score }, done));
        Assert.Null(Player.mPlayerData.mUserPlayFieldStageId);
    }
}
