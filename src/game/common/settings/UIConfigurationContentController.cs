/*
 * Draws one row with a title, an icon and a switch. SetStatus chooses title and icon, and
 * SetToggleOn brings the switch and its caption to a stored state. The caption is a text of its
 * own, so the action given to SetFuncToggleClick has to call SetTextToggle after a click.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.DefineCommon;

namespace Quorel;

/// <summary>The switch for a kind of notice, a row of <see cref="UIConfigurationController"/>.</summary>
public sealed class UIConfigurationContentController : UIWindowController
{
    [Child("/Panel_Controller/Button_List/Text_Title")] private readonly Text mTextTitle = null!;
    [Child("/Panel_Controller/Button_List/Icon_Button")] private readonly Image mImageIcon = null!;
    [Child("/Panel_Controller/Button_List/Toggle_Button", Sound = COMMON_SE_CURSOR_01)]
    private readonly UIToggleController mToggleController = null!;
    [Child("/Panel_Controller/Button_List/Toggle_Button/Text_Button")] private readonly Text mTextToggle = null!;

    /// <summary>
    /// Accepts NOTICE alone; another value is logged and leaves the title and icon as they were.
    /// </summary>
    public void SetStatus(PUSH_NOTICE push_notice)
    {
        if (push_notice != PUSH_NOTICE.NOTICE)
        {
            SystemLog.OutputLogError("プッシュ通知項目の指定が不正です.");
            return;
        }
        mTextTitle.Value = "お知らせ";
        mImageIcon.Show(UIManager.AtlasManager.GetSpriteFromEtcAtlas(CUiEtcAtlasData.ICON_ETC.ICON_PUSH_NOTICE_NOTICE));
    }

    public void SetToggleOn(bool b)
    {
        mToggleController.SetOn(b);
        SetTextToggle(b);
    }

    public void SetTextToggle(bool b) => mTextToggle.Value = UIConfigurationController.NameOf(b);

    public void SetFuncToggleClick(Action<bool> action) => mToggleController.SetListenerOnClick(action);
}
