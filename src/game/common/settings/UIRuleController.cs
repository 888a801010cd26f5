using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Asks the player to agree to the terms, and shows them and other pages. A page that was opened from the question leads back to
/// it; one that was opened from elsewhere closes the window.
/// </summary>
[Child("Rule/Title/Text_Title", Text = UI_TEXT_TITLE_RULE_TITLE)]
[Child("Rule/Text_Rule", Text = UI_TEXT_TITLE_RULE_ANNOUNCE)]
[Child("Rule/Button_Rule/Text_Button", Text = UI_TEXT_TITLE_RULE)]
public sealed class UIRuleController : UIWindowController
{
    [Child("Rule")] private readonly SceneObject mRuleRootObject = null!;
    [Child("WebView")] private readonly UIPageController mWebView = null!;
    [Child("Rule/Button_Rule")] private readonly UIButtonController mButtonControllerRule = null!;
    [Child("Button_OK")] private readonly UIButtonController mButtonControllerOK = null!;
    [Child("Button_OK/Text_Button")] private readonly Text mTextButtonOK = null!;
    [Child("Button_Close", Sound = COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mButtonControllerClose = null!;
    private bool mIsWebView;
    private Action? mFuncOK;

    public override void Initialize()
    {
        base.Initialize();
        mButtonControllerRule.SetListenerOnClick(SetWebViewOn);
        mButtonControllerClose.SetListenerOnClick(Leave);
        SetWebViewOff();
    }

    /// <summary>Shows the question.</summary>
    public void Open() => SetWebViewOff();

    public void SetWebViewOff()
    {
        mIsWebView = false;
        ShowPage(false);
        SetOK(mFuncOK, COMMON_SE_SOUND_NONE, ID_UI_TEXT_0000024);
    }

    /// <summary>Shows the terms, from which the player comes back to the question.</summary>
    public void SetWebViewOn()
    {
        SoundManager.PlaySE(COMMON_SE_TIPS);
        string address = CLinkUrl.GetAddress(CLinkUrl.LINK_ENUM.TERMS_SITE) ?? "";
        if (!LinkPages.IsOwn(address))
        {
            Platform.OpenUrl(address);
            return;
        }
        mIsWebView = true;
        ShowPage(true);
        SetOK(SetWebViewOff, COMMON_SE_CANCEL, ID_UI_TEXT_0000013);
        mWebView.Load(address);
    }

    /// <summary>Shows a page and closes the window after it.</summary>
    /// <param name="address">A page of the game's own server.</param>
    public void OpenPage(string address, Action? closed = null)
    {
        ShowPage(true);
        SetOK(() =>
        {
            Leave();
            closed?.Invoke();
        }, COMMON_SE_CANCEL, ID_UI_TEXT_0000004);
        mWebView.Load(address);
    }

    /// <summary>What agreeing does.</summary>
    public void SetFuncOK(Action? action)
    {
        mFuncOK = action;
        if (!mIsWebView) mButtonControllerOK.SetListenerOnClick(action);
    }

    /// <summary>What declining does.</summary>
    public void SetFuncClose(Action? action) => mButtonControllerClose.SetListenerOnClick(action);

    private void Leave()
    {
        SetWebViewOff();
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.RULE);
    }

    private void ShowPage(bool isShown)
    {
        mRuleRootObject.IsActive = mButtonControllerClose.Object.IsActive = !isShown;
        mWebView.Object.IsActive = isShown;
        mButtonControllerOK.Renew();
    }

    private void SetOK(Action? action, CCommonSoundDefine.COMMON_SOUND_ENUM sound, CCommonUiText.COMMON_UI_TEXT label)
    {
        mButtonControllerOK.SetListenerOnClick(action);
        mButtonControllerOK.SetSoundSE(sound);
        mTextButtonOK.Value = UIManager.GetCommonUIText(label);
    }
}
