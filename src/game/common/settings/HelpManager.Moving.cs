using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Issues the two codes that bring the account to another device. They are secrets: only the dialog and the player's record hold
/// them, no log does.
/// </summary>
public sealed partial class HelpManager
{
    /// <summary>Stores the record on the server, has it make a new token, and shows the codes made from that.</summary>
    private void IssueCodes() => mPlayerDataManager.NetworkRequestSaveGameData(
        () => mPlayerDataManager.NetworkRequestChangeMovingToken(
            () => mPlayerDataManager.NetworkRequestGetMovingInfo(TakeCodes)));

    private void TakeCodes(TessilProtocolV1GetMovingInfoResult account)
    {
        bool isMade = true;
        PasskeyUtility.Encode(
            () => isMade = false, account.user_id, account.moving_token, out string passkey, out string password);
        if (!isMade)
        {
            SystemLog.OutputLogError("Passkey Encode Failed");
            UIWindowDialogErrorManager.Tell(
                UIManager.GetCodeText(DefineText.TEXT_CALL_DEFINITION.TEXT_NETWORK_ERROR), DefineUI.UI_DIALOG_ERROR_MOVE_TYPE.CLOSE);
            return;
        }
        mPlayerDataManager.SetMovingKey(passkey, password);
        mPlayerDataManager.SavePlayerData();

        var dialog = UIManager.Open<UIWindowDialog01Manager>()!.GetWindowDialog01Controller();
        dialog.Open(DefineUI.UI_DIALOG_01_TYPE.PASS_KEY_01);
        dialog.SetTextConfirmation("");
        dialog.SetTextButtonOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000029));
        dialog.SetTextPassKeyTop(UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_MOVING_MESSAGE_01));
        dialog.SetTextPassKeyAttention(UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_MOVING_MESSAGE_02));
        dialog.SetTextIssue01_Title(UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_MOVING_PASSKEY));
        dialog.SetTextIssue02_Title(UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_MOVING_PASSWORD));
        dialog.SetTextIssue01(WithMark(passkey));
        dialog.SetTextIssue02(WithMark(password));
        dialog.SetFuncButtonOK(static () => SceneStateManager.ChangeScene(DefineScene.SCENE.TITLE));
    }
}
