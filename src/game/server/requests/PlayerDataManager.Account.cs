using System.Globalization;

namespace Quorel;

/// <content>The account: how it begins, how it moves to another device, and the server's days.</content>
public sealed partial class PlayerDataManager
{
    /// <summary>Makes a new account and an empty record, which nobody has saved yet.</summary>
    public void NetworkRequestWelcome(Action? completion)
    {
        // The same over all retries, so that an account whose answer was lost is found again.
        string token = UniqueToken.create();
        Request(() => new ServerAPIWelcome { token = token }, result =>
        {
            EnterAccount(result.user_id, result.user_token, token);
            mPlayerData = new PlayerData { mUserId = result.user_id, mUserToken = result.user_token, mClientToken = token };
            SetLanguageType(GameMain.LANGUAGE);
            claims.MeetAll();
            if (!CheckVersionUpdate()) completion?.Invoke();
        });
    }

    /// <summary>
    /// Moves an account to this device, whose record gives way to the one that the server keeps. The numbers come from
    /// <see cref="PasskeyUtility.Decode"/>.
    /// </summary>
    public void NetworkRequestWelcome(Action? action_success, Action? action_failed, string moving_user_id, string moving_token)
    {
        if (isDealBroken)
        {
            // Until that is undone nothing is saved, not even the account that arrives.
            UndoBrokenDeal(() => NetworkRequestWelcome(action_success, action_failed, moving_user_id, moving_token));
            return;
        }
        var (userId, userToken, clientToken) = (mPlayerData.mUserId, mPlayerData.mUserToken, mPlayerData.mClientToken);
        // Whoever takes an own account back keeps the token: wherever the program ends on the way, the save still opens the account.
        bool isOwn = long.TryParse(moving_user_id, CultureInfo.InvariantCulture, out long moving) && moving == userId;
        string token = isOwn && !string.IsNullOrEmpty(clientToken) ? clientToken : UniqueToken.create();
        Request(Prepare, result =>
        {
            if (!result.is_success_removal)
            {
                Fail();
                return;
            }
            EnterAccount(result.user_id, result.user_token, token);
            NetworkRequestLoadGameData(backup => TakeOver(backup, result.user_token));
        }, _ => Fail());

        ServerAPIWelcome Prepare()
        {
            // Saved before it is sent: if the program ends now, the next start knows that the account may have changed.
            mPlayerData.mIsSendMovingWelcome = true;
            SavePlayerData();
            return new() { token = token, is_removal = true, moving_user_id = moving_user_id, moving_token = moving_token };
        }

        void TakeOver(TessilProtocolV1LoadGameDataResult backup, string user_token)
        {
            if (ReadStoredRecord(backup.game_data!) is not { } data)
            {
                EnterAccount((uint)userId, userToken, clientToken);
                Fail();
                return;
            }
            mPlayerData = data;
            if (data.mUserId != userId) claims.MeetAll();
            mPlayerData.mIsMovingData = false;
            mPlayerData.mIsSendMovingWelcome = false;
            mPlayerData.mUserToken = user_token;
            mPlayerData.mClientToken = token;
            mPlayerData.mAuthToken = null;
            mPlayerData.mExpireAuthToken = 0;
            SavePlayerData();
            action_success?.Invoke();
        }

        bool Fail()
        {
            mPlayerData.mIsSendMovingWelcome = false;
            SavePlayerData();
            action_failed?.Invoke();
            return true;
        }
    }

    /// <summary>Asks the server for its time and date. With a new day, what could be done once a day can be done again.</summary>
    public void NetworkRequestHello(Action? completion) => Request(() => new ServerAPIHello(), _ =>
    {
        if (mPlayerData is not null) BeginDay(ServerInfoManager.Instance.last_server_game_date);
        if (!CheckVersionUpdate()) completion?.Invoke();
    });

    /// <summary>Asks for what the codes to move the account are made of.</summary>
    public void NetworkRequestGetMovingInfo(Action<TessilProtocolV1GetMovingInfoResult>? completion) =>
        Request(() => new ServerAPIGetMovingInfo(), result => completion?.Invoke(result));

    /// <summary>Makes the codes that were given out before useless.</summary>
    public void NetworkRequestChangeMovingToken(Action? completion) =>
        Request(() => new ServerAPIChangeMovingToken(), _ => completion?.Invoke());

    private static void EnterAccount(uint user_id, string? user_token, string? client_token)
    {
        var user = UserInfoManager.Instance;
        user.user_id = user_id;
        user.user_token = user_token;
        user.client_token = client_token;
        user.auth_token = null;
    }

    /// <summary>The game's own server may have lost its file, or have got an older one; the save is enough to go on.</summary>
    private bool TryTakeUpAccount() =>
        ServerAddress.Current?.Result.TakeUp is { } takeUp
        && UserInfoManager.Instance is { user_token: { Length: > 0 } user, client_token: { Length: > 0 } client }
        && takeUp(new((uint)mPlayerData.mUserId, user, client, mPlayerData.mIsMovingData || mPlayerData.mIsSendMovingWelcome));

    /// <summary>
    /// The server no longer knows this device, as after a move whose end was never heard of: the game begins anew, and the former
    /// one is kept.
    /// </summary>
    private void BeginAnew()
    {
        TryWrite(static () =>
        {
            foreach (string file in new[] { MainPath, BackupPath }.Where(File.Exists)) SafeFile.SetAside(file, "former");
        });
        mPlayerData = null!;
        StartRoutine(TellAndBeginAnew(TroubleNotice.TransferBrokenOff, () =>
        {
            if (SceneStateManager.GetSceneLevel() == DefineScene.SCENE.SET_UP)
            {
                SceneStateManager.ChangeScene(DefineScene.SCENE.DOWNLOAD);
            }
        }));
    }

    private void BeginDay(string? today)
    {
        // Tomorrow has begun already if the clock was a day ahead.
        if (string.CompareOrdinal(mPlayerData.mLastAccessServerDay, today) >= 0) return;
        if (!string.IsNullOrEmpty(mPlayerData.mLastAccessServerDay))
        {
            mPlayerData.mListRecieveMaxUserId.Clear();
            mPlayerData.mListVisit.Clear();
            mPlayerData.mListVisitPresent.Clear();
            mPlayerData.mListSendLoveUserId.Clear();
        }
        mPlayerData.mLastAccessServerDay = today;
    }
}
