using System.Collections;
using static Quorel.BinaryDataSetter;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Brings an account to this device by the two keys that the old device has shown, or takes an own account back that had been
/// made ready to leave.
/// </summary>
public sealed partial class TitleGameManager
{
    /// <summary>Keys of an English account begin with this letter; the numbers follow.</summary>
    private const char EnglishMark = 'E';

    public void OpenInputKeyWindow()
    {
        var window = UIManager.Open<UIWindowDialog01Manager>()!.GetWindowDialog01Controller();
        window.Open(DefineUI.UI_DIALOG_01_TYPE.PASS_KEY_02);
        window.SetTextPassKeyTop(UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_MOVING_MESSAGE_03));
        window.SetTextPassKeyAttention(UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_MOVING_MESSAGE_04));
        window.SetTextInputField01_Default(UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_MOVING_INPUT_01));
        window.SetTextInputField02_Default(UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_MOVING_INPUT_02));
        window.SetFuncButtonLeftOK(() => Transfer(window.GetTextPassKeyInputField01(), window.GetTextPassKeyInputField02()));
        window.SetFuncButtonRightCancel(SetStateWait);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_WINDOW_OPEN);
    }

    /// <summary>Tells whose account has arrived.</summary>
    public void MovingSuccessDialog() => mPlayerDataManager.NetworkRequestGetUserInfo(() =>
    {
        string text = UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_MOVING_SUCCESS);
        if (mPlayerDataManager.GetLastUserInformationPlayer()?.pseudo_user_id is { } id)
        {
            bool isEnglish = mPlayerDataManager.GetLanguageType() == LANGUAGE_TYPE.EN;
            text = text.Replace("[USER_ID]", isEnglish ? EnglishMark + id : id);
        }
        ShowResult(text.Replace("[PLAYER]", Text.Verbatim(mPlayerDataManager.GetPlayerCharacterName())));
    });

    public void MovingFailedDialog() => ShowResult(UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_MOVING_FAILED));

    private void Transfer(string passkey, string password)
    {
        // The record that arrives brings its language along.
        if (passkey.StartsWith(EnglishMark) && password.StartsWith(EnglishMark)) (passkey, password) = (passkey[1..], password[1..]);
        Fetch(passkey, password, arrived: () =>
        {
            MovingSuccessDialog();
            mIsFirstStart = true;
        }, failed: MovingFailedDialog);
    }

    /// <summary>An account that was made ready to leave belongs to this device again before it starts here.</summary>
    private void AskToTakeBack()
    {
        SetStateOtherUI();
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Ask(
            UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_MOVING_CANCEL),
            on_ok: () =>
            {
                mPlayerDataManager.GetMovingKey(out string passkey, out string password);
                Fetch(passkey, password, arrived: ChangeScene, failed: () =>
                {
                    // The server has forgotten these keys, and asking with them again would keep the player out for good.
                    mPlayerDataManager.InactiveMovingFlag();
                    MovingFailedDialog();
                });
            },
            on_cancel: SetStateWait);
    }

    /// <summary>Has the server hand the account over to this device; the keys are used up by it.</summary>
    private void Fetch(string passkey, string password, Action arrived, Action failed)
    {
        bool isReadable = true;
        PasskeyUtility.Decode(() => isReadable = false, passkey, password, out string user_id, out string moving_token);
        if (!isReadable)
        {
            StartRoutine(Later(failed));
            return;
        }
        var player = mPlayerDataManager;
        player.NetworkRequestWelcome(
            () => player.NetworkRequestChangeMovingToken(
                () => player.NetworkRequestCheckAndGetUserItems(
                    () => player.NetworkRequestSendTicketNum(arrived))),
            failed, user_id, moving_token);
    }

    /// <summary>The dialog whose button led here closes first.</summary>
    private static IEnumerator Later(Action action)
    {
        yield return null;
        action();
    }

    private void ShowResult(string text) =>
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Tell(text, SetStateWait);
}
