/*
 * Edits one set of player settings. SetStatus takes the set in and fills the controls, the
 * handlers connected in Initialize write each change into mConfigurationParam, and
 * GetConfigurationParam hands the result to whoever acts on the OK button. The volume handlers
 * also change SoundManager at once, before the player decides. Rows of notices are filled through
 * UpdateNoticeContent, which reads the same settings, so SetStatus has to come before it.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Shows the settings and lets the player change a copy of them. Volumes are heard while their sliders move.</summary>
[Child("Title/Text_Title", Text = UI_TEXT_CONFIGURATION_TITLE)]
[Child(Volume + "Base/Text_Title", Text = UI_TEXT_CONFIGURATION_VOLUME)]
[Child(Volume + "Text_Description", Text = UI_TEXT_CONFIGURATION_VOLUME_DESCRIPTION)]
[Child(Volume + "BGM/Text_Title", Text = UI_TEXT_CONFIGURATION_BGM)]
[Child(Volume + "SE/Text_Title", Text = UI_TEXT_CONFIGURATION_SE)]
[Child(Production + "Base/Text_Title", Text = UI_TEXT_CONFIGURATION_PRODUCTION)]
[Child(Production + "Text_Description", Text = UI_TEXT_CONFIGURATION_SKIP_SKILL_DESCRIPTION)]
[Child(Production + "Text_Title", Text = UI_TEXT_CONFIGURATION_SKIP_SKILL)]
[Child(Notice + "Base/Text_Title", Text = UI_TEXT_CONFIGURATION_NOTICE)]
[Child(Notice + "Text_Description", Text = UI_TEXT_CONFIGURATION_NOTICE_DESCRIPTION)]
[Child("Button_OK/Text_OK", Text = UI_TEXT_CONFIGURATION_DECIDE)]
public sealed class UIConfigurationController : UIWindowController
{
    private const string Volume = "Contents/Information/Volume/", Production = "Contents/Information/Production/",
        Notice = "Contents/Information/Notice/";

    [Child(Volume + "BGM/Slider")] private readonly Slider mSliderVolumeBGM = null!;
    [Child(Volume + "BGM/Text_Num")] private readonly Text mTextVolumeBGM = null!;
    [Child(Volume + "SE/Slider")] private readonly Slider mSliderVolumeSE = null!;
    /// <summary>
    /// Sits on the same object as mSliderVolumeSE: the Slider reports movement, this one reports
    /// letting go.
    /// </summary>
    [Child(Volume + "SE/Slider")] private readonly UIConfigurationSliderController mSliderControllerSE = null!;
    [Child(Volume + "SE/Text_Num")] private readonly Text mTextVolumeSE = null!;
    [Child(Production + "Toggle_Button", Sound = COMMON_SE_CURSOR_01)]
    private readonly UIToggleController mToggleControllerProductionSkippedSkill = null!;
    [Child(Production + "Toggle_Button/Text_Button")] private readonly Text mTextToggleProductionSkippedSkill = null!;
    [Child(Notice + "Table_View")] private readonly UITableViewController mUITableViewController = null!;
    [Child("Button_OK")] private readonly UIButtonController mUIButtonControllerOK = null!;
    private PlayerConfigurationParameter mConfigurationParam;

    public override void Initialize()
    {
        base.Initialize();
        mSliderVolumeBGM.Changed = OnValueChangedVolumeBGM;
        mSliderVolumeSE.Changed = OnValueChangedVolumeSE;
        // The sample sound waits for the release, so a drag gives one sound at the chosen volume
        // rather than one for each step.
        mSliderControllerSE.SetFuncPointerUp(static () => SoundManager.PlaySE(COMMON_SE_ENTER_01));
        mToggleControllerProductionSkippedSkill.SetListenerOnClick(ChangeProductionSkippedSkill);
        mUITableViewController.Initialize();
    }

    public void SetStatus(PlayerConfigurationParameter config_param)
    {
        mConfigurationParam = config_param;
        // Volumes are stored as whole hundredths and sliders work with fractions, so 80 becomes
        // 0.8. The number beside the slider is written separately, without relying on the slider's
        // handler.
        mSliderVolumeBGM.SetSilently(config_param.mVolumeBGM / 100f);
        mTextVolumeBGM.Value = NameOf(config_param.mVolumeBGM);
        mSliderVolumeSE.SetSilently(config_param.mVolumeSE / 100f);
        mTextVolumeSE.Value = NameOf(config_param.mVolumeSE);
        mToggleControllerProductionSkippedSkill.SetOn(config_param.mIsProductionSkippedSkill);
        mTextToggleProductionSkippedSkill.Value = NameOf(config_param.mIsProductionSkippedSkill);
        mUITableViewController.ActiveScroll = false;
    }

    /// <summary>The settings as the player has changed them.</summary>
    public PlayerConfigurationParameter GetConfigurationParam() => mConfigurationParam;

    public void SetFuncDecide(Action action) => mUIButtonControllerOK.SetListenerOnClick(action);

    public void OnValueChangedVolumeBGM(float value)
    {
        // Rounding keeps the stored, shown and heard volume the same: 0.456 is stored as 46, shown
        // as 46 and sent to the master as 0.46. A bare cast would cut it to 45.
        int volume = mConfigurationParam.mVolumeBGM = (int)MathF.Round(value * 100);
        mTextVolumeBGM.Value = NameOf(volume);
        SoundManager.mBGMVolumeMaster = volume / 100f;
        SoundManager.ChangeBGMVolume(1, 0.1f);
    }

    public void OnValueChangedVolumeSE(float value)
    {
        int volume = mConfigurationParam.mVolumeSE = (int)MathF.Round(value * 100);
        mTextVolumeSE.Value = NameOf(volume);
        SoundManager.mSEVolumeMaster = volume / 100f;
        SoundManager.ChangeAllSEVolume(1);
    }

    public void ChangeProductionSkippedSkill(bool b)
    {
        mConfigurationParam.mIsProductionSkippedSkill = b;
        mTextToggleProductionSkippedSkill.Value = NameOf(b);
    }

    /// <summary>Fills a row of the list of notices.</summary>
    public void UpdateNoticeContent(int index, SceneObject game_object)
    {
        // GetOrAdd lets the same row object be filled again without getting a second controller.
        var row = game_object.GetOrAdd<UIConfigurationContentController>();
        row.SetStatus((DefineCommon.PUSH_NOTICE)index);
        // An index without a known kind has been logged by SetStatus; its switch gets neither a
        // state nor an action.
        if (index != (int)DefineCommon.PUSH_NOTICE.NOTICE) return;
        row.SetToggleOn(mConfigurationParam.mIsPushNoticeNotice);
        // The click writes to the settings held at that moment, and the captured row makes the
        // caption change beside the switch that was clicked.
        row.SetFuncToggleClick(b =>
        {
            mConfigurationParam.mIsPushNoticeNotice = b;
            row.SetTextToggle(b);
        });
    }

    internal static string NameOf(bool isOn) => UIManager.GetCommonUIText(isOn ? ID_UI_TEXT_0000010 : ID_UI_TEXT_0000011);

    /// <summary>
    /// A volume of 0 reads like a switch that is off; 35 reads as 35 followed by the text
    /// ID_UI_TEXT_0001008.
    /// </summary>
    private static string NameOf(int volume) =>
        volume < 1 ? NameOf(false) : volume + UIManager.GetCommonUIText(ID_UI_TEXT_0001008);
}
