/*
 * Plays through days and months of following, tickets, hearts, login stamps and presents between
 * the player and the server's residents, on a clock that the tests move by hand. A request fills
 * lists in Player, and the assertions read those lists afterwards, so a list is only as fresh as
 * the last request for it. Helpers such as Presents and Love therefore fetch before they return.
 * FollowAll sets up the tests that need many follows, and its order matters: the two residents who
 * are full come last.
 */
using Quorel.Tests.Game;
using static Quorel.CLoginBonusData;
using static Quorel.CLoginBonusItemData;

namespace Quorel.Tests;

/// <summary>The people who stand in for other players.</summary>
public sealed class ResidentTests : ServerTest
{
    private DateTime now = DateTime.UtcNow;

    /// <summary>
    /// The lambda reads the field at each call, so assigning to now moves the clock at once.
    /// </summary>
    public ResidentTests() => Clock.DeviceUtc = () => now;

    [Fact]
    public void WhoeverIsFollowedLikesToFollowBackAndSendsTickets()
    {
        Assert.Equal(25, Recommended().Length);
        var followed = FollowAll();
        // The two left over are Prima Tutu, whom FollowAll passes over, and one more for whom the
        // fifty follows leave no room.
        Assert.Equal(2, Recommended().Length);
        Await(done => Player.NetworkRequestGetFollowList(done, 2, 50, (int)ProtocolCommon.UserListSortType.DEFAULT));
        // The total ignores paging, while the list starts after the first two: 50 - 2 = 48.
        Assert.Equal((50, 48), (Player.GetFollowNum(), Player.GetListFollow().Count));

        // Two hours an evening.
        for (int visit = 0; visit < 60; visit++)
        {
            // Two visits make 24 hours, so the sixty visits cover thirty days.
            now = now.AddHours(visit % 2 == 0 ? 2 : 22);
            Await(Player.NetworkRequestHello);
        }
        Await(Player.NetworkRequestGetFriendList);
        Await(done => Player.NetworkRequestGetFollowerList(done, 0, 100, (int)ProtocolCommon.UserListSortType.LEVEL_DESC));
        Assert.InRange(Player.GetListFriend().Count, 25, 50);
        // A friend is somebody who follows and is followed, so the friends must equal the overlap
        // of both lists.
        Assert.Equal(Player.GetListFriend().Order(), Player.GetArrayFollowerId()!.Intersect(followed).Order());

        Await(done => Player.NetworkRequestGetUserInfo(done, Player.GetArrayFollowerId()!));
        var levels = Player.GetLastUserInformationOthers()!.Select(u => u.level);
        Assert.Equal(levels.OrderDescending(), levels);

        Await(Player.NetworkRequestGetPresentBoxList);
        var presents = Player.GetArrayUserPresentInfo()!;
        Assert.NotEmpty(presents);
        // Each present holds one item, which is why the ticket count further down can be compared
        // with the number of presents taken.
        Assert.All(presents, p => Assert.Equal((200000001u, 1u), (p.item_id, p.item_num)));
        // Nobody sends two a day.
        Assert.Distinct(presents.Select(static p => (p.message, TimeSupervision.GetDateTime((long)p.create_date_utime).Date)));
        // The unknown id must neither fail the whole request nor be counted among the items taken.
        List<string> ids = [.. presents.Select(p => p.user_present_id), "unknown"];
        int taken = 0;
        Await(done => Player.NetworkRequestReceiveItemFromPresentBoxAll((items, _) =>
        {
            taken = items.Count;
            done();
        }, ids));
        Assert.Equal(presents.Length, taken);
        Player.NetworkRequestReceiveItemFromPresentBox((_, _) => Assert.Fail("A present was taken twice."), ids[0]);
        // A refusal does not call the callback but opens a dialog, so that is what has to be
        // waited for.
        AwaitUntil(() => Dialog is not null);
        Assert.Equal("既に受け取り済みのプレゼントです。", Dialog!.Value.Message);
        Await(Player.NetworkRequestCheckAndGetUserItems);
        Assert.Equal(taken, Player.GetServerTicketNum());

        // At least one of the followed is no friend.
        Await(done => Player.NetworkRequestUnFollowFollower(done, Player.GetListFriend()[0]));
        // The line below tells friends from others by this list, so it is fetched again after the
        // unfollowing.
        Await(Player.NetworkRequestGetFriendList);
        // A day's first ten tickets bring one back from friends, who come first among many.
        Await<(int, int)>(done => Player.NetworkRequestSendFriendTicket(done, [.. followed.Except(Player.GetListFriend()), .. followed]));
        // The box was emptied above, so these ten can only have come in since then.
        Assert.Equal(10, Presents().Length);

        now = now.AddDays(1);
        Await(Player.NetworkRequestHello);
        // Counted after the hello, so that presents which the new day itself brings are not
        // mistaken for answers to the tickets below.
        int before = Presents().Length;
        // The last two are always full.
        string[] friends = [.. Player.GetListFriend().Intersect(followed.SkipLast(2))];
        // Nine of the day's ten answered tickets are spent on people who have just stopped being
        // friends and send nothing back.
        foreach (string former in friends[..9])
        {
            Await(done => Player.NetworkRequestUnFollowFollower(done, former));
            Await<(int, int)>(done => Player.NetworkRequestSendFriendTicket(done, [former]));
        }
        Await(done => Player.NetworkRequestGetFollowerList(done, 0, 100, (int)ProtocolCommon.UserListSortType.LEVEL_DESC));
        Assert.Empty(friends[..9].Intersect(Player.GetArrayFollowerId()!));
        Await<(int, int)>(done => Player.NetworkRequestSendFriendTicket(done, [.. friends]));
        // Only the tenth ticket was left to be answered, hence one present more, however many
        // friends were in the last request.
        Assert.Equal(before + 1, Presents().Length);
    }

    [Fact]
    public void TicketsAndLoveCanBeSentOnceADay()
    {
        // The same day of two months, since the residents love each other more with each day.
        now = new DateTime(now.Year, now.Month, 1, 12, 0, 0, DateTimeKind.Utc).AddMonths(1);
        string[] users = [.. FollowAll()];
        // Two of them are always full.
        Assert.Equal((2, 48), Await<(int, int)>(done => Player.NetworkRequestSendFriendTicket(done, [.. users])));
        // On the same day a repeat gives zero for both counts, even for the two who were full.
        Assert.Equal((0, 0), Await<(int, int)>(done => Player.NetworkRequestSendFriendTicket(done, [.. users])));
        Await(Player.NetworkRequestGetFriendTicketInfo);
        Assert.Equal(48, users.Intersect(Player.GetArraySendTicketUserId()!).Count());
        users = users[..3];

        var before = Love();
        Assert.Equal(1, Await<int>(done => Player.NetworkRequestSendLovePoint(done, users[0], 1)));
        // The result is the day's running total and not the points of this call: 1 + 3 = 4.
        Assert.Equal(4, Await<int>(done => Player.NetworkRequestSendLovePoint(done, users[1], 3)));
        Assert.Equal(users[..2], Player.GetListSendLoveUserId());
        var after = Love();
        // A user who is missing from the ranking counts as 0, so a first heart still shows as a
        // difference of 1.
        Assert.Equal([1u, 3u, 0u], users.Select(user => after.GetValueOrDefault(user) - before.GetValueOrDefault(user)));
        var ranking = Player.GetArrayMonthlyLovelityPoint()!;
        // A rank is one more than the number of users with more points, so equals share it: 5, 5
        // and 3 points give ranks 1, 1 and 3.
        Assert.Equal(ranking.Select(r => (uint)ranking.Count(other => other.love_point > r.love_point) + 1), ranking.Select(r => r.rank));
        Assert.Equal(ranking.Select(r => r.rank).Order(), ranking.Select(r => r.rank));

        // A heart that the record has forgotten counts once, and is noted again.
        Player.GetListSendLoveUserId().Clear();
        Await<int>(done => Player.NetworkRequestSendLovePoint(done, users[0], 1));
        Assert.Equal(users[..1], Player.GetListSendLoveUserId());
        Assert.Equal(after, Love());

        now = now.AddDays(1);
        int presents = Presents().Length;
        Await(Player.NetworkRequestGetFriendList);
        // Three tickets stay within the ten that are answered in a day, so each friend among the
        // three counts in the next check.
        Assert.Equal((0, 3), Await<(int, int)>(done => Player.NetworkRequestSendFriendTicket(done, [.. users])));
        // Only friends send one back.
        Assert.Equal(presents + users.Intersect(Player.GetListFriend()).Count(), Presents().Length);
        // The running total begins again with the new day, so it is 1 and not 5.
        Assert.Equal(1, Await<int>(done => Player.NetworkRequestSendLovePoint(done, users[0], 1)));

        // From the 2nd back to the 1st and on to the 1st of the next month, where the points must
        // be what they were before anything was sent.
        now = now.AddDays(-1).AddMonths(1);
        after = Love();
        Assert.Equal(users.Select(user => before.GetValueOrDefault(user)), users.Select(user => after.GetValueOrDefault(user)));
    }

    /// <summary>What was noted for the next day is waited for, so that a clock that goes to and fro brings nothing twice.</summary>
    [Theory]
    [InlineData(365 * 24, true)]
    [InlineData(90 * 24, true)]
    [InlineData(2 * 24, true)]
    [InlineData(24, false)]
    [InlineData(9, false)]
    public void AClockThatRanAheadLocksNothingAndDeletesNothing(int leap, bool is_next_day_new)
    {
        (bool, int, uint) everything = (true, 1, 1), nothing = (false, 0, 0);
        BeginWithStamps();
        string friend = Find("Nodnod");
        Assert.Equal(everything, DoWhatCanBeDoneOnceADay());
        uint love = Love()[friend];
        var presents = Presents();

        // Even nine hours are enough for a new day, since they lead from 20:00 to 05:00.
        now = now.AddHours(leap);
        Assert.Equal(everything, DoWhatCanBeDoneOnceADay());
        presents = [.. presents, .. Presents()];
        now = now.AddHours(-leap);
        Assert.Equal(nothing, DoWhatCanBeDoneOnceADay());
        // The heart sent during the leap may still belong to this month, as nine hours ahead is
        // still April but ninety days ahead is July. Hence one more is allowed.
        Assert.InRange(Love()[friend], love, love + 1);
        // Presents from before and during the leap must still be in the box, even where the leap
        // was longer than their thirty days.
        Assert.Empty(presents.ExceptBy(Presents().Select(IdOf), IdOf));
        Assert.All(Presents(), present =>
        {
            Assert.InRange((long)present.create_date_utime, 0, Seconds());
            Assert.InRange((long)present.expire_date_utime, Seconds(), Seconds() + (30 * 24 * 60 * 60));
        });

        now = now.AddDays(1);
        // A leap of 9 or 24 hours has already used up this day, so nothing is left to do. A leap
        // of 48 hours went past it, so the day is still new.
        Assert.Equal(is_next_day_new ? everything : nothing, DoWhatCanBeDoneOnceADay());
        // An hour later somebody has just thought of the player.
        now = now.AddHours(1);
        Await(Player.NetworkRequestGetUserInfo);
        string own = Player.GetLastUserInformationPlayer()!.pseudo_user_id;
        Await(done => Player.NetworkRequestGetUserInfo(done, [.. Love().Keys.Where(user => user != own)]));
        // The upper bound also shows that nobody keeps a time of access from the leap, which would
        // now lie in the future.
        Assert.InRange(Player.GetLastUserInformationOthers()!.Max(user => user.last_access_utime), Seconds() - 180, Seconds());
        now = now.AddDays(1);
        Assert.Equal(everything, DoWhatCanBeDoneOnceADay());

        (bool IsStamped, int Tickets, uint Hearts) DoWhatCanBeDoneOnceADay()
        {
            // Read right before sending, so that the difference holds this heart and not what
            // others gave earlier. The indexer throws if the friend is not in the ranking.
            uint before = Love()[friend];
            bool isStamped = IsStamped();
            var (_, tickets) = Await<(int, int)>(done => Player.NetworkRequestSendFriendTicket(done, [friend]));
            Await<int>(done => Player.NetworkRequestSendLovePoint(done, friend, 1));
            return (isStamped, tickets, Love()[friend] - before);
        }

        long Seconds() => TimeSupervision.GetUnixTime();
    }

    [Fact]
    public void AClockThatWasBehindDeletesNothingEither()
    {
        BeginWithStamps();
        Assert.True(IsStamped());
        now = now.AddDays(-90);
        // The first day after going back brings no stamp, but the wait ends with the next day.
        Assert.False(IsStamped());
        now = now.AddDays(1);
        Assert.True(IsStamped());
        var presents = Presents();
        // The moves add up to -90 + 1 + 90, which is the day after the first stamp, so another one
        // is due.
        now = now.AddDays(90);
        Assert.Empty(presents.ExceptBy(Presents().Select(IdOf), IdOf));
        Assert.True(IsStamped());
    }

    /// <summary>
    /// Each fetch is compared with an earlier one by id, not by object.
    /// </summary>
    private static string IdOf(UserPresentInfo present) => present.user_present_id;

    private void BeginWithStamps()
    {
        // A single bonus with a single day that loops can be stamped day after day, and it lets
        // IsStamped rely on Single.
        Rows(new SLoginBonusData { mLOGIN_BONUS_ID = 1, misLoop = true });
        Rows(new SLoginBonusItemData { mLoginBounsItemID = 1, mLoginBonusID = 1, mDayNum = 1, mItemID = 1, mItemNum = 1 });
        // The server has begun by the real clock, which is earlier.
        now = new DateTime(2100, 4, 10, 20, 0, 0, DateTimeKind.Local).ToUniversalTime();
    }

    private bool IsStamped()
    {
        Await(Player.NetworkRequestCheckAndReceiveLoginBonus);
        return Player.GetArrayReceiveLoginBonus()!.Single().is_receive;
    }

    private UserPresentInfo[] Presents()
    {
        Await(Player.NetworkRequestGetPresentBoxList);
        return Player.GetArrayUserPresentInfo()!;
    }

    /// <summary>
    /// Covers the first hundred places of the current month's ranking; whoever is not among them
    /// has no key.
    /// </summary>
    private Dictionary<string, uint> Love()
    {
        Await(done => Player.NetworkRequestGetMonthlyLovePointRanking(done, 1, 100));
        return Player.GetArrayMonthlyLovelityPoint()!.ToDictionary(static r => r.user_id, static r => r.love_point);
    }

    [Fact]
    public void HomesCanBeVisited()
    {
        Assert.Equal("", HomeOf(Find("Bedroll")));
        // A resident's home is zipped JSON and has to be unpacked, whereas the player's own comes
        // back below just as it was sent.
        Assert.Equal(7, RecordJson.Read<VisitDataSerializable>(Zipper.UnzipString(HomeOf(Find("Baron Ladder")))).DeSerialize().mMyHomeId);

        Await(Player.NetworkRequestGetUserInfo);
        string own = Player.GetLastUserInformationPlayer()!.pseudo_user_id;
        Assert.Equal("", HomeOf(own));
        Await(done => Player.NetworkRequestUpdateUserMyHome(done, "my home"));
        Assert.Equal("my home", HomeOf(own));
    }

    [Fact]
    public void NobodyFollowsMoreThanFiftyOrHasMoreThanAHundredFollowers()
    {
        string famous = Find("Prima Tutu");
        // Asked while the player follows nobody, so this refusal must be due to her followers.
        // After FollowAll the other refusal is due to the player's own fifty.
        string tooFamous = RefusalOf(famous);
        FollowAll();
        string tooMany = RefusalOf(Recommended().Single(user => user != famous));

        Assert.Contains("フォロワー", tooFamous);
        Assert.NotEqual(tooFamous, tooMany);

        string RefusalOf(string user)
        {
            Player.NetworkRequestFollowUser(() => Assert.Fail("The server has let it pass."), user);
            AwaitUntil(() => Dialog is not null);
            string message = Dialog!.Value.Message;
            // An open dialog would end the next call's wait at once and pass off the old message
            // as the new one.
            PressDialog();
            return message;
        }
    }

    [Fact]
    public void AnUnknownUserIsSearchedInVain()
    {
        Player.NetworkRequestGetUserInfo(() => Assert.Fail("There is a user without a number."), ["123"]);
        AwaitUntil(() => Dialog is not null);
        Assert.Equal(("ユーザーが見つかりませんでした。", "OK"), Dialog);
        Assert.Null(Player.GetLastUserInformationOthers());
    }

    private string HomeOf(string user) =>
        Await<TessilProtocolV1GetUserMyHomeResult>(done => Player.NetworkRequestGetUserMyHome(done, user)).myhome_data;

    private string Find(string name) => Await<UserInformation>(done => Neighbours.Find(name, done)).pseudo_user_id;

    /// <summary>Follows as many as one can, last of all those who are always full.</summary>
    private List<string> FollowAll()
    {
        string famous = Find("Prima Tutu");
        string[] full = [Find("Brimful"), Find("Hearthcat")];
        List<string> users = [];
        for (int left = FriendUIUtility.MostFollows; left > 0; left--)
        {
            // The recommendations are fetched anew for each follow, since they change as users are
            // followed. The last two rounds take full[1] and then full[0], so Brimful ends the
            // list, and callers can drop both with SkipLast(2).
            string user = left <= full.Length ? full[left - 1] : Recommended().Except([famous, .. full]).First();
            Await(done => Player.NetworkRequestFollowUser(done, user));
            users.Add(user);
        }
        return users;
    }

    private string[] Recommended()
    {
        Await(Player.NetworkRequestGetRecommendUser);
        return Player.GetArrayRecommendUserId()!;
    }
}
