using System.Collections;
using static Quorel.DefineText.TEXT_CALL_DEFINITION;
using static Quorel.DefineUI;
using static Quorel.DefineUI.UI_DIALOG_ERROR_MOVE_TYPE;

namespace Quorel;

/// <content>
/// The way to the game server. A feature calls an operation named NetworkRequest… with a completion, which may be none. It runs
/// in a later frame and only after a success; a failure is told to the player, whose "Retry" sends the same request again.
/// </content>
public sealed partial class PlayerDataManager
{
    private int openRequests, failedRequests;

    /// <summary>Whether a request has neither been completed nor given up: it is under way, or its failure is being told.</summary>
    public bool IsWaitingForServer => openRequests + failedRequests > 0;

    /// <summary>Sends a command until it succeeds or the player can do no more about it.</summary>
    /// <param name="prepare">Makes the command. A retry makes it anew, from the record as it then is.</param>
    /// <param name="succeed">Brings the answer into the record and runs the completion.</param>
    /// <param name="refused">Takes an error of the server's itself, if it says so; else the player is told.</param>
    private void Request<TResult>(
        Func<ServerAPI<TResult>> prepare, Action<TResult> succeed, Func<ProtocolErrors.ErrorCode, bool>? refused = null)
        where TResult : class, new() => StartRoutine(Exchange(prepare, succeed, refused));

    private IEnumerator Exchange<TResult>(
        Func<ServerAPI<TResult>> prepare, Action<TResult> succeed, Func<ProtocolErrors.ErrorCode, bool>? refused)
        where TResult : class, new()
    {
        // A retry keeps the number: if only the answer was lost, the server must not do its work twice.
        string id = ServerExchange<TResult>.CreateId();
        ProtocolErrors.ErrorCode? refusal = null;
        while (true)
        {
            var command = prepare();
            SystemLog.OutputLogMessage(command.Cmd);
            var exchange = new ServerExchange<TResult>(command, id) { Reauthenticated = KeepToken };
            // Whoever has no account yet sees the loading window.
            int shown = command is ServerAPIWelcome ? 0 : 1;
            ShowConnecting(shown);
            foreach (object? pause in exchange.Run()) yield return pause;
            ShowConnecting(-shown);

            var followUp = RETRY;
            string message = UIManager.GetCodeText(TEXT_NETWORK_ERROR);
            string? url = null;
            switch (exchange.Outcome)
            {
                case ServerOutcome.SUCCESS:
                    ComeBackFromFuture();
                    succeed(exchange.Result!);
                    yield break;
                case ServerOutcome.ERROR:
                    var error = exchange.Error!;
                    if (refused?.Invoke(error.code) ?? false) yield break;
                    var complaint = ServerComplaint.About(command.Cmd, error.code, command);
                    if (complaint.FollowUp == RETRY && error.code == refusal) complaint = ServerComplaint.Lasting;
                    refusal = error.code;
                    complaint.Note(command.Cmd, error.name);
                    (message, followUp) = (complaint.Message(error.code), complaint.FollowUp);
                    break;
                case ServerOutcome.TIMEOUT:
                    SystemLog.OutputLogError("接続タイムアウト.");
                    message = UIManager.GetCodeText(TEXT_NETWORK_ERROR_TIMEOUT);
                    break;
                case ServerOutcome.MAINTENANCE:
                    (message, url, followUp) = (exchange.Maintenance!.description, exchange.Maintenance.url, MAINTENANCE);
                    break;
                default:
                    SystemLog.OutputLogError($"ネットワークエラー：{command.Cmd}: {exchange.Fault}");
                    break;
            }
            // The deal for which saving is held won't get its answer. That counts at once, as the dialog may end the scene, which saves.
            isDealBroken |= isSavingHeld && followUp != RETRY;
            failedRequests++;
            foreach (object? pause in Tell(message, followUp, url)) yield return pause;
            failedRequests--;
            if (followUp == RETRY) continue;
            LeaveBrokenDeal();
            yield break;
        }
    }

    /// <summary>Shows a message in the error dialog, after one that stands there, and ends when the player has read it.</summary>
    private static IEnumerable<object?> Tell(string message, UI_DIALOG_ERROR_MOVE_TYPE follow_up, string? url = null)
    {
        bool isRetried = false;
        do
        {
            while (!UIManager.IsClosed(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR)) yield return null;
            UIWindowDialogErrorManager.Tell(message, follow_up, url)!.SetFuncRetry(() => isRetried = true);
            while (!UIManager.IsClosed(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR)) yield return null;
        }
        // A scene that ends closes all windows, also those that wait for an answer.
        while (follow_up == RETRY && !isRetried);
    }

    /// <summary>Tells the player something that needs no more than to be read.</summary>
    private void TellNotice(DefineText.TEXT_CALL_DEFINITION text, UI_DIALOG_ERROR_MOVE_TYPE follow_up = CLOSE) =>
        StartRoutine(Tell(UIManager.GetCodeText(text), follow_up).GetEnumerator());

    /// <summary>The overlay stays as long as any request is under way.</summary>
    private void ShowConnecting(int change)
    {
        openRequests += change;
        UIManager.GetConnecting(0).IsActive = openRequests > 0;
    }

    private void KeepToken()
    {
        // A server that has taken the account up may know it under another number. In a move it is not yet this record's.
        if (!mPlayerData.mIsSendMovingWelcome) mPlayerData.mUserId = UserInfoManager.Instance.user_id;
        mPlayerData.mAuthToken = UserInfoManager.Instance.auth_token;
        mPlayerData.mExpireAuthToken = UserInfoManager.Instance.expire_auth_token;
        if (mPlayerData.mIsInitialized) SavePlayerData();
    }

    /// <summary>Whether this version of the game may no longer play; the player has then been told.</summary>
    private bool CheckVersionUpdate()
    {
        // The list is the same for every device.
        if (ServerInfoManager.Instance.playable_client_versions?.android.Contains(GameMain.VERSION) ?? true) return false;
        OpenUpdateDialog();
        return true;
    }

    private void OpenUpdateDialog() => TellNotice(TEXT_APPLICATION_UPDATE_EXIST, UPDATE);

    /// <summary>Splits a version like "1.12.3".</summary>
    public static void GetVersionInts(string version, out int top, out int middle, out int bottom)
    {
        var parts = Version.Parse(version);
        (top, middle, bottom) = (parts.Major, parts.Minor, parts.Build);
    }
}
