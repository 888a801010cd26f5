namespace Quorel;

/// <summary>Tells about changed data before it is fetched, or that the game must start anew with it.</summary>
public sealed class UIWindowDialogDownloadConfirmController : UIWindowDialog02Controller
{
    /// <summary>Shows a message. Its button does nothing until <see cref="SetFuncButtonCenter"/>.</summary>
    public void Open(string message)
    {
        SetButtonOne();
        SetTextDialog(message);
        SetTextButtonCenter(UIManager.GetCodeText(DefineText.TEXT_CALL_DEFINITION.TEXT_UI_BUTTON_OK));
        ButtonCenter.SetListenerOnClick(static () => SoundManager.PlaySE("Sound/SE/se_01_001_01_2"));
    }

    public void SetFuncButtonCenter(Action? action) =>
        ButtonCenter.SetAnswer(action, ProcessClose, CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_SOUND_NONE);

    public override void ProcessClose() => UIManager.Close(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_DOWNLOAD);
}
