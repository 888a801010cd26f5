/*
 * Plays out failures between the game and a test server and checks what the error dialog says and
 * what the player still has afterwards. A test puts a Trouble for a command, a version list or a
 * maintenance notice on Server, sends the request through Player and plays frames until the dialog
 * stands open or a completion has run. The trouble must be in place before the request is sent.
 * PressDialog then answers the dialog, and item counts, the token or the completions show whether
 * the game has recovered.
 */
using Quorel.Services;
using static Quorel.ProtocolErrors.ErrorCode;

namespace Quorel.Tests;

/// <summary>What the player sees when the server can't, won't or doesn't answer, and that nothing is lost by it.</summary>
public sealed class FailureTests : ServerTest
{
    private const string NoConnection = "ネットワーク接続エラーが発生しました。", Retry = "リトライ";

    /// <summary>
    /// The server may have done the work before its answer was lost, so the retry must not add the
    /// three items again: a second helping would make the count 6.
    /// </summary>
    [Theory]
    [InlineData(TroubleKind.SILENCE, "ネットワーク接続がタイムアウトしました。")]
    [InlineData(TroubleKind.LOST_ANSWER, NoConnection)]
    [InlineData(TroubleKind.FOREIGN_ANSWER, NoConnection)]
    [Provokes("接続タイムアウト", "ネットワークエラー：add_user_items")]
    public void ARetryNeverDoesTheWorkTwice(TroubleKind kind, string message)
    {
        Await(Player.NetworkRequestHello);
        Server.Troubles.Add(new(kind, "add_user_items"));
        int completions = 0;
        Player.NetworkRequestAddUserItems([new UserItem { item_id = 1001, num = 3 }], () => completions++);
        Assert.True(UIManager.IsConnecting());
        // The server answers on its own time, not in frames, so the test waits in real time until
        // the trouble has been used up.
        SpinWait.SpinUntil(() => Server.Troubles.Count == 0, TimeSpan.FromSeconds(10));
        // Fifteen seconds of the game's time.
        for (int frame = 0; frame < 460 && Dialog is null; frame++)
        {
            // With silence there is no answer to wait for; the frames alone must carry the game's
            // time to its timeout.
            if (kind != TroubleKind.SILENCE) WebActivity.AwaitAll();
            Frames();
        }
        Assert.Equal((message, Retry), Dialog);
        // While the dialog is open the request is neither under way nor completed.
        Assert.Equal((false, 0), (UIManager.IsConnecting(), completions));

        PressDialog();
        AwaitUntil(() => completions == 1);
        Assert.Equal(3, Player.GetItemParamById(1001).mCount);
        // The first count is what the game made of the answer. This fetches the server's list, so
        // that the second count speaks for the server as well.
        Await(Player.NetworkRequestCheckAndGetUserItems);
        Assert.Equal(3, Player.GetItemParamById(1001).mCount);
    }

    /// <summary>
    /// The three items must outlast an answer that belongs to another request; taking it for an
    /// empty list would bring the count to 0.
    /// </summary>
    [Fact]
    [Provokes("an answer to something else")]
    public void AnAnswerWithoutItemsTakesNone()
    {
        Await(done => Player.NetworkRequestAddUserItems([new UserItem { item_id = 1001, num = 3 }], done));
        Server.Troubles.Add(new(TroubleKind.FOREIGN_ANSWER, "check_and_get_user_items"));
        Player.NetworkRequestCheckAndGetUserItems(null);
        AwaitUntil(() => Dialog is not null);
        Assert.Equal(3, Player.GetItemParamById(1001).mCount);
    }

    [Fact]
    public void AnExpiredTokenIsRenewedUnseen()
    {
        Await(Player.NetworkRequestHello);
        string? token = Player.mPlayerData.mAuthToken;
        Server.Troubles.Add(new(TroubleKind.REFUSAL, "hello", EXPIRED_AUTH_TOKEN));
        // The first answer to this hello is a refusal, yet Await ends only when the completion
        // runs, so the game must have got a new token and asked again by itself.
        Await(Player.NetworkRequestHello);
        Assert.NotEqual(token, Player.mPlayerData.mAuthToken);
        Assert.Null(Dialog);
    }

    [Fact]
    [Provokes("INVALID_PROTOCOL_FORMAT", "NOT_EXIST_USER_ID")]
    public void FailuresAtTheSameTimeAreToldOneAfterTheOther()
    {
        Await(Player.NetworkRequestHello);
        Server.Troubles.Add(new(TroubleKind.REFUSAL, "get_friend_info", INVALID_PROTOCOL_FORMAT));
        Server.Troubles.Add(new(TroubleKind.REFUSAL, "get_friend_list", NOT_EXIST_USER_ID));
        var done = new List<string>();
        Player.NetworkRequestGetFriendInfo(() => done.Add("info"));
        Player.NetworkRequestGetFriendList(() => done.Add("list"));
        var told = new List<string>();
        // Both requests are out before a frame is played. Each pass reads one message and presses
        // the button; a message told twice would spoil the comparison below.
        while (told.Count < 2)
        {
            AwaitUntil(() => Dialog is not null);
            told.Add(Dialog!.Value.Message);
            PressDialog();
        }
        // Pressing the button sends the refused request again, and by now no trouble is left to
        // stop it.
        AwaitUntil(() => done.Count == 2 && !UIManager.IsConnecting());
        // Either answer may come first, so the messages are sorted before they are compared.
        Assert.Equal([NoConnection + "\nエラーコード：100001", NoConnection + "\nエラーコード：100101"], told.Order());
    }

    [Theory]
    [InlineData("follow_user", PREVIOUSLY_FOLLOWED_USER, "既にフォロー済みのユーザーです。", "OK")]
    [InlineData("follow_user", NOT_EXIST_USER_FOLLOW_ID, NoConnection + "\nエラーコード：500101", Retry)]
    [InlineData("get_user_info", NOT_EXIST_USER_ID, NoConnection + "\nエラーコード：100101", Retry)]
    [InlineData("unfollow_follower", NOT_FOLLOWED_USER, NoConnection + "\nエラーコード：500104", "OK")]
    [InlineData("check_and_receive_login_bonus", NOT_EXIST_LOGIN_BONUS_ID,
        NoConnection + "\nタイトル画面へ戻ります。\nエラーコード：600101", "タイトルへ")]
    [InlineData("check_and_get_user_items", INVALID_AUTH_REQUEST, NoConnection + "\nアプリを終了します。\nエラーコード：110001", "OK")]
    [Provokes("エラー：")]
    public void ARefusalIsToldInItsOwnWay(string cmd, ProtocolErrors.ErrorCode code, string message, string button)
    {
        Server.Troubles.Add(new(TroubleKind.REFUSAL, cmd, code));
        // The refusal must not reach the caller as a success.
        Action completion = () => Assert.Fail("A refused request has succeeded.");
        switch (cmd)
        {
            case "follow_user": Player.NetworkRequestFollowUser(completion, "1"); break;
            case "get_user_info": Player.NetworkRequestGetUserInfo(completion); break;
            case "unfollow_follower": Player.NetworkRequestUnFollowFollower(completion, "1"); break;
            case "check_and_receive_login_bonus": Player.NetworkRequestCheckAndReceiveLoginBonus(completion); break;
            // A new command in the data needs its own case here. Otherwise this request goes out
            // in its place, meets no trouble and fails the test through its completion.
            default: Player.NetworkRequestCheckAndGetUserItems(completion); break;
        }
        AwaitUntil(() => Dialog is not null);
        Assert.Equal((message, button), Dialog);
    }

    [Fact]
    public void AnOldGameOrAServerUnderRepairEndsThePlay()
    {
        Server.PlayableVersions = ["0.9.0", "1.0.1"];
        Player.NetworkRequestHello(() => Assert.Fail("An old game plays on."));
        AwaitUntil(() => Dialog is not null);
        Assert.Equal(("アプリの更新があります。\nストアからアップデートしてください。", "OK"), Dialog);
        PressDialog();
        Assert.True(Platform.IsQuitting);
        // The old dialog must be gone, or the next wait would end at once and read its text.
        UIManager.Close(ErrorDialog);

        Server.Maintenance = new() { is_maintenance_mode = true, description = "ねじをまいています。", url = "https://example.com/" };
        Player.NetworkRequestGetFriendInfo(() => Assert.Fail("A server under repair has answered."));
        AwaitUntil(() => Dialog is not null);
        Assert.Equal(("ねじをまいています。", "OK"), Dialog);
        PressDialog();
        UIManager.Close(ErrorDialog);

        // The notice is taken away before the switch is tried, so that the third dialog doesn't
        // come from it. No text is compared this time.
        Server.Maintenance = null;
        ServerDebug.ForceMaintenance = true;
        Player.NetworkRequestGetFriendInfo(() => Assert.Fail("A server under repair has answered."));
        AwaitUntil(() => Dialog is not null);
        ServerDebug.ForceMaintenance = false;
    }
}
