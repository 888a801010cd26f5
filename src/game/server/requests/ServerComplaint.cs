/*
 * Turns a refusal by the server into the dialog's text, the step that follows it and a line in the
 * log. The request loop in PlayerDataManager comes here only when the request's own handler hasn't
 * taken the error. It calls About, whose first matching arm wins, so a command's special codes
 * must stand above its catch-all. What no arm names can be retried; if the code then equals that
 * of the request's last refusal, the loop puts Lasting in its place, which ends the retries. After
 * that it calls Note, then Message, on the same value.
 */
using static Quorel.DefineText.TEXT_CALL_DEFINITION;
using static Quorel.DefineUI.UI_DIALOG_ERROR_MOVE_TYPE;
using static Quorel.ProtocolErrors.ErrorCode;

namespace Quorel;

/// <summary>What the player is told when the server refuses a command, and what the button below does.</summary>
internal readonly record struct ServerComplaint(
    DefineText.TEXT_CALL_DEFINITION Text, DefineUI.UI_DIALOG_ERROR_MOVE_TYPE FollowUp, bool HasCode = true)
{
    /// <summary>How a command's errors begin in the log.</summary>
    private static readonly Dictionary<string, string> logTexts = new()
    {
        ["welcome"] = "ユーザー ID 登録エラー：",
        ["check_and_get_user_items"] = "所持アイテム確認エラー：",
        ["add_user_items"] = "所持アイテム追加エラー：",
        ["consume_user_items"] = "所持アイテム消費エラー：",
        ["get_quest_progress"] = "クエスト取得：",
        ["add_quest_progress"] = "クエスト進行エラー：",
        ["add_land_progress"] = "ランド開放エラー：",
        ["start_field_stage"] = "ステージ開始エラー：",
        ["finish_field_stage"] = "ステージ終了エラー：",
        ["hello"] = "サーバ時刻確認エラー：",
        ["get_user_info"] = "ユーザー情報取得エラー：",
        ["update_user_info"] = "ユーザー情報更新エラー：",
        ["get_friend_info"] = "フレンド情報取得エラー：",
        ["follow_user"] = "ユーザーフォローエラー：",
        ["unfollow_user"] = "ユーザーフォロー解除エラー：",
        ["unfollow_follower"] = "ユーザーフォロワー解除エラー：",
        ["get_follow_list"] = "フォローリスト取得エラー：",
        ["get_follower_list"] = "フォロワーリスト取得エラー：",
        ["get_friend_list"] = "フレンドリスト取得エラー：",
        ["send_friend_ticket"] = "フレンドチケット送信エラー：",
        ["get_friend_ticket_info"] = "フレンドチケット情報取得エラー：",
        ["get_recommend_user"] = "おすすめリスト情報取得エラー：",
        ["get_monthly_love_point_ranking"] = "ステキポイントランキング取得エラー：",
        ["get_present_box_list"] = "プレゼントボックス情報取得エラー：",
        ["receive_items_from_present_box"] = "プレゼントボックスアイテム取得エラー：",
        ["check_and_receive_login_bonus"] = "ログインボーナス取得エラー：",
        ["save_game_data"] = "セーブデータ送信エラー：",
        ["load_game_data"] = "セーブデータ受信エラー：",
        ["get_game_data_last_modify_utime_only"] = "セーブデータ最終更新日時取得エラー：",
        ["get_moving_info"] = "データ移行情報取得エラー：",
        ["change_moving_token"] = "引っ越しトークン変更エラー：",
        ["get_user_myhome"] = "家具配置情報取得エラー：",
        ["update_user_myhome"] = "家具配置情報変更エラー：",
        ["send_love_point"] = "ラブポイント送信エラー：",
        ["get_fixed_minigame_personal_result"] = "ユーザーミニゲームスコア取得エラー：",
        ["get_temporary_minigame_ranking"] = "ミニゲーム暫定ランキング情報取得エラー：",
        ["get_minigame_personal_highscore"] = "ミニゲームスコア情報取得エラー：",
        ["receive_minigame_reward"] = "報酬受け取り確認エラー：",
    };

    /// <summary>Things that happen to honest players are only worth a warning in the log.</summary>
    private bool IsExpected { get; init; }

    /// <summary>For a refusal that came again at the retry: asking once more won't change it, so the way leads out.</summary>
    public static ServerComplaint Lasting => SceneStateManager.GetSceneLevel() < DefineScene.SCENE.TITLE
        ? new(TEXT_NETWORK_ERROR_QUIT, EXIT) : new(TEXT_NETWORK_ERROR_TITLE, TITLE);

    /// <param name="command">What was sent: the same refusal may mean more or less.</param>
    public static ServerComplaint About(string cmd, ProtocolErrors.ErrorCode code, object command) => (cmd, code) switch
    {
        ("welcome" or "check_and_get_user_items", INVALID_AUTH_REQUEST) => new(TEXT_NETWORK_ERROR_QUIT, EXIT),
        ("welcome" or "check_and_get_user_items", _) => new(TEXT_NETWORK_ERROR_REBOOT, EXIT),
        ("check_and_receive_login_bonus", _) => new(TEXT_NETWORK_ERROR_TITLE, TITLE),
        // Only others may be unknown: the game waits for the player's own profile.
        ("get_user_info", NOT_EXIST_USER_ID) when command is ServerAPIGetUserInfo { user_ids.Length: > 0 } =>
            new(TEXT_NETWORK_ERROR_FIND_USER, CLOSE, HasCode: false) { IsExpected = true },
        ("follow_user", OUTRANGE_FOLLOW_USER_NUM) =>
            new(TEXT_NETWORK_ERROR_FOLLOW_LIMIT, CLOSE, HasCode: false) { IsExpected = true },
        ("follow_user", OUTRANGE_FOLLOWER_USER_NUM) =>
            new(TEXT_NETWORK_ERROR_FOLLOWER_LIMIT, CLOSE, HasCode: false) { IsExpected = true },
        ("follow_user", PREVIOUSLY_FOLLOWED_USER) => new(TEXT_NETWORK_ERROR_FOLLOW_ALREADY, CLOSE, HasCode: false),
        ("unfollow_user", NOT_FOLLOWED_USER) => new(TEXT_NETWORK_ERROR_UNFOLLOW_ALREADY, CLOSE, HasCode: false),
        ("unfollow_follower", _) => new(TEXT_NETWORK_ERROR, CLOSE),
        _ => new(TEXT_NETWORK_ERROR, RETRY),
    };

    /// <summary>
    /// The value doesn't keep the code, so the caller must pass the one it gave to About. With
    /// HasCode, which is on unless an arm turns it off, a second line holds the label and the code
    /// as a decimal number, because of the "d" format: a code of value 12 shows as 12, not as its
    /// name.
    /// </summary>
    public string Message(ProtocolErrors.ErrorCode code) =>
        UIManager.GetCodeText(Text) + (HasCode ? $"\n{UIManager.GetCodeText(TEXT_NETWORK_ERROR_CODE)}{code:d}" : "");

    /// <summary>
    /// Runs once for each refusal that reaches the player, before the dialog opens, so a retry that
    /// is refused again leaves another line.
    /// </summary>
    public void Note(string cmd, string name)
    {
        // A command without an entry yields null, which joins as nothing, so the line is then the
        // bare name. Indexing the table instead would throw here, and the player would get no
        // dialog.
        string text = logTexts.GetValueOrDefault(cmd) + name;
        // Only the arms for an unknown other user and for the two follow limits set IsExpected.
        // Lasting leaves it false, so a refusal that came again is logged as an error.
        if (IsExpected) SystemLog.OutputLogWarning(text);
        else SystemLog.OutputLogError(text);
    }
}
