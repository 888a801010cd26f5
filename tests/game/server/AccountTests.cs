/*
 * Plays through the life of an account against the test server: the change of day, the move to
 * another device, a move that broke off, the language of a new account and a restart of the
 * server. Requests are made through Player, and Await or AwaitUntil lets the game go on until the
 * answer or a dialog is there. Date, language and tokens are set on static objects, so what one
 * step leaves there counts for the next. Move is the common way to enter a pair of codes.
 */
using Quorel.Services;

namespace Quorel.Tests;

public sealed class AccountTests : ServerTest
{
    [Fact]
    public void ANewDayEmptiesWhatWasDoneToday()
    {
        string[] users = ["1", "2"];
        // These are the lists themselves, taken before the first greeting. The new day must empty
        // them in place; new lists put in their stead would leave these full.
        List<string>[] today =
            [Player.GetListVisit(), Player.GetListVisitPresent(), Player.GetListSendLoveUserId(), Player.GetListRecieveMaxUserId()];
        Meet(new(2026, 4, 30));
        foreach (var list in today) list.AddRange(users);
        // The last second of the same day still belongs to it, so nothing may be lost yet.
        Meet(new(2026, 4, 30, 23, 59, 59));
        Assert.All(today, list => Assert.Equal(users, list));
        // A clock that is set to and fro brings no new day.
        Meet(new(2026, 4, 29));
        Meet(new(2026, 4, 30));
        Assert.All(today, list => Assert.Equal(users, list));
        // This is the first date later than any seen before, and so the first that may empty the
        // lists.
        Meet(new(2026, 5, 1));
        Assert.All(today, Assert.Empty);
        Assert.Equal("20260501", Player.mPlayerData.mLastAccessServerDay);

        // The day is noticed only with a greeting to the server, so setting the date alone would
        // change nothing.
        void Meet(VirtualDate date)
        {
            ServerDebug.Date = date;
            Await(Player.NetworkRequestHello);
        }
    }

    public override void Dispose()
    {
        // Date and language are static and would otherwise carry over into later tests.
        ServerDebug.Date = null;
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.JP;
        base.Dispose();
    }

    [Fact]
    [Provokes("INVALID_AUTH_REQUEST", "NOT_FOLLOWED_USER")]
    public void AnAccountMovesWithItsRecordAndLeavesTheOldDevice()
    {
        Player.mPlayerData.mIsInitialized = true;
        Player.SetPlayerCharacterName("ポポ");
        Player.SetMovingKey("secret", "secret");
        // Name and key must be saved on the server first, because the other device gets the record
        // from there.
        Await(Player.NetworkRequestSaveGameData);
        var info = Await<TessilProtocolV1GetMovingInfoResult>(Player.NetworkRequestGetMovingInfo);
        PasskeyUtility.Encode(static () => Assert.Fail(), info.user_id, info.moving_token, out string passkey, out string password);
        // Kept for the end, where these tokens play the old device once more.
        string? oldToken = Player.mPlayerData.mUserToken, oldAuthToken = UserInfoManager.Instance.auth_token;
        long account = Player.GetUserId();

        // Another device has an account already, and its player first mistypes a code.
        Await(Player.NetworkRequestWelcome);
        Player.mPlayerData.mIsInitialized = true;
        Assert.NotEqual(account, Player.GetUserId());
        // Changes the last digit to another one, 0 to 1 and anything else to 0. The code still has
        // its form and can be decoded, so it is the server that has to turn it down.
        Assert.False(Move(passkey, password[..^1] + (password[^1] == '0' ? '1' : '0')));
        Assert.False(Player.IsSendMovingWelcome());
        // The refused move must leave the present account usable, and this greeting shows it.
        Await(Player.NetworkRequestHello);

        // Nor does a deal that was given up there keep the account from being saved.
        Player.HoldSaving();
        Server.Troubles.Add(new(TroubleKind.REFUSAL, "unfollow_follower", ProtocolErrors.ErrorCode.NOT_FOLLOWED_USER));
        Player.NetworkRequestUnFollowFollower(null, "1");
        AwaitUntil(() => Dialog is not null);
        PressDialog();
        AwaitUntil(() => !Player.IsWaitingForServer);
        // Only now is the situation ready: the refused request is over, yet the deal still holds
        // back saving while the move begins.
        Assert.True(Player.IsDealOpen);

        // What the server owes this account is nothing to the one that comes.
        string claims = Path.Combine(Platform.DataFolder, "Open_Claims.txt");
        File.WriteAllText(claims, "prize 8");
        Assert.True(Move(passkey, password));
        // A claim left behind would be paid to the account that moves in.
        Assert.False(File.Exists(claims));
        Assert.Equal((account, "ポポ"), (Player.GetUserId(), Player.GetPlayerCharacterName()));
        // The marks of a move under way must be gone, or the next start would take it for one that
        // broke off. No token may stay in the record either.
        Assert.Equal((false, false, null), (Player.IsMovingData(), Player.IsSendMovingWelcome(), Player.mPlayerData.mAuthToken));
        Player.GetMovingKey(out string kept, out _);
        Assert.Equal("", kept);
        // Reads the record from disk again, so that the move is seen to be saved and not only held
        // in memory.
        Assert.True(Player.LoadPlayerData());
        Assert.Equal(account, Player.GetUserId());
        Await(Player.NetworkRequestHello);

        // From here the game speaks with the tokens from before the move. They are refused, so the
        // test waits for a dialog and not for an answer.
        UserInfoManager.Instance.auth_token = oldAuthToken;
        UserInfoManager.Instance.user_token = oldToken;
        Player.NetworkRequestHello(null);
        AwaitUntil(() => Dialog is not null);
        Assert.EndsWith("110001", Dialog!.Value.Message);
    }

    [Fact]
    public void ADeviceThatLostItsAccountWhileMovingBeginsAnew()
    {
        long account = Player.GetUserId();
        var info = Await<TessilProtocolV1GetMovingInfoResult>(Player.NetworkRequestGetMovingInfo);
        // Has the server move the account away without the game taking notice: the request goes
        // out directly and its answer is dropped.
        var removal = new ServerAPIWelcome
        {
            token = "another device", is_removal = true, moving_user_id = info.user_id, moving_token = info.moving_token,
        };
        // The exchange goes forward only when it is asked for its next step, and each step needs
        // the web activity done and some frames played.
        foreach (object? _ in new ServerExchange<TessilProtocolV1WelcomeResult>(removal, "removal").Run())
        {
            WebActivity.AwaitAll();
            Frames();
        }
        // Puts the record into the state in which a move was sent and its answer never came. It
        // must be saved before the bytes are read, as the copy is compared with them below.
        Player.mPlayerData.mIsSendMovingWelcome = true;
        Player.SavePlayerData();
        string save = Path.Combine(Platform.DataFolder, "Thank_You_for_Playing.json");
        byte[] former = File.ReadAllBytes(save);
        // The callback would mean that the lost account was accepted again; the right outcome is a
        // notice.
        Player.NetworkRequestCheckAndGetUserItems(() => Assert.Fail("The account has been taken up a second time."));
        AwaitUntil(() => Dialog is not null);
        Assert.Equal(TroubleNotice.TransferBrokenOff, Dialog!.Value.Message);
        // The old save is kept beside the new one, byte for byte, before the game begins anew.
        Assert.Equal(former, File.ReadAllBytes(save + ".former1"));
        PressDialog();
        AwaitUntil(() => Player.CheckPlayerData() && Player.GetUserId() != account);
        Assert.Equal((false, false), (Player.IsInitialized(), Player.IsSendMovingWelcome()));
        Assert.Null(Dialog);
    }

    [Fact]
    public void ANewAccountKeepsItsLanguageBeforeItsRecordIsComplete()
    {
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        Await(Player.NetworkRequestWelcome);
        Player.SavePlayerData();
        // The other language is set so that only the saved record can bring English back. The
        // record was never marked as initialised, which is the case this test is about.
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.JP;
        Await(Player.SetupPlayerData);
        Assert.Equal(BinaryDataSetter.LANGUAGE_TYPE.EN, GameMain.LANGUAGE);
    }

    [Fact]
    public void TheServerKnowsItsPlayersWhenItStartsAgain()
    {
        Await(done => Player.NetworkRequestAddUserItems([new() { item_id = 1, num = 7 }], done));
        // The residents love each other more with each day.
        var now = Clock.DeviceUtc();
        // With the clock standing still, the love of the friend can grow only by the 3 points sent
        // below.
        Clock.DeviceUtc = () => now;
        Await(Player.NetworkRequestGetRecommendUser);
        string friend = Player.GetArrayRecommendUserId()![0];
        uint love = Love();
        Await<int>(done => Player.NetworkRequestSendLovePoint(done, friend, 3));
        Server.Dispose();
        // Opens the same database file again, so what the new server knows can only come from
        // there. Its address may differ, hence the next line.
        using var server = new GameServer(() => Path.Combine(Platform.DataFolder, "server", "game.db"));
        ServerAddress.Current = server.Address;
        // Takes the 7 items from the game alone; if they are back after the request, the server
        // has remembered them.
        Player.RemoveItem(1, 7);
        Await(Player.NetworkRequestCheckAndGetUserItems);
        Assert.Equal(7, Player.GetItemParamById(1).mCount);
        Assert.Equal(love + 3, Love());

        // Asks the server anew each time, since a number kept in the game would prove nothing
        // about the restart.
        uint Love()
        {
            Await(done => Player.NetworkRequestGetUserInfo(done, [friend]));
            return Player.GetLastUserInformationOthers()![0].received_love_point_this_month;
        }
    }

    private bool Move(string passkey, string password)
    {
        // A code that can't be decoded fails the test at once; a refusal by the server comes back
        // as false.
        PasskeyUtility.Decode(static () => Assert.Fail(), passkey, password, out string user, out string token);
        // Stays null until one of the two callbacks has run, so that waiting and refusal can be
        // told apart.
        bool? hasMoved = null;
        Player.NetworkRequestWelcome(() => hasMoved = true, () => hasMoved = false, user, token);
        AwaitUntil(() => hasMoved is not null);
        return hasMoved!.Value;
    }
}
