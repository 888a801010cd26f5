/*
 * Runs the settings window from opening to closing. Open remembers the settings in force and fills
 * the window with them. ProcessDecide then stores what the window holds, while ProcessReturn
 * stores the remembered settings again; both save the player's data and close. Initialize must
 * come before Open, and Open before the other two, as they use what it sets.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel;

/// <summary>Opens the settings, and keeps what the player has changed there or brings back what was before.</summary>
public sealed class PlayerConfigurationManager
{
    /// <summary>How fast stages run when their skills aren't staged.</summary>
    private const float QuickTimeScale = 1.5f;

    private PlayerDataManager mPlayerDataManager = null!;
    private UIConfigurationController mUIConfigurationController = null!;
    private Action? mFuncClosed;
    private PlayerConfigurationParameter mOriginalParam;

    public void Initialize() => mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;

    public void Open()
    {
        mOriginalParam = mPlayerDataManager.GetConfigurationParam();
        var window = UIManager.Open<UIConfigurationManager>()!;
        mUIConfigurationController = window.GetConfigurationController();
        mUIConfigurationController.SetStatus(mOriginalParam);
        mUIConfigurationController.SetFuncDecide(ProcessDecide);
        window.GetWindowMenuController().SetReturn(Return);
    }

    /// <summary>
    /// The action stays set after it has run, so it runs at each closing until it is replaced; null
    /// means that nothing runs.
    /// </summary>
    public void SetFuncClosed(Action? action) => mFuncClosed = action;

    /// <summary>Keeps the changed settings.</summary>
    public void ProcessDecide()
    {
        // This also runs the closed action, which therefore comes before the new settings are
        // stored.
        Close();
        mPlayerDataManager.SetConfigurationParam(mUIConfigurationController.GetConfigurationParam());
        mPlayerDataManager.SavePlayerData();
        // The speed changes at once only in the FIELD scene: 1.5 when skills are skipped, else the
        // default, which also ends an earlier 1.5.
        if (SceneStateManager.GetSceneLevel() == DefineScene.SCENE.FIELD)
        {
            bool isQuick = mPlayerDataManager.GetConfigurationParam().mIsProductionSkippedSkill;
            GameSystem.SetTimeScale(isQuick ? QuickTimeScale : DefineCommon.DEFAULT_TIME_SCALE);
        }
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_03);
    }

    /// <summary>Brings back the settings from before, also the volumes that were heard meanwhile.</summary>
    public void ProcessReturn()
    {
        mPlayerDataManager.SetConfigurationParam(mOriginalParam);
        mPlayerDataManager.SavePlayerData();
        Close();
    }

    private void Return()
    {
        // With nothing changed there is nothing to ask; otherwise the dialog's answer leads to
        // ProcessDecide or ProcessReturn.
        if (mUIConfigurationController.GetConfigurationParam().Equals(mOriginalParam))
        {
            ProcessReturn();
            return;
        }
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Ask(
            UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_CONFIGURATION_CONFIRM), UIManager.GetCommonUIText(ID_UI_TEXT_0000022),
            UIManager.GetCommonUIText(ID_UI_TEXT_0000023), ProcessDecide, ProcessReturn);
    }

    private void Close()
    {
        UIManager.Close(CONFIGURATION);
        mFuncClosed?.Invoke();
    }
}
