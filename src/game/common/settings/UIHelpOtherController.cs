/*
 * Fills a scrolling list with three rows when it is initialized. The rules and the privacy policy
 * go through LinkPages, while the credits open a window of their own.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A list of things to read.</summary>
[Child("Title/Text_Title", Text = ID_UI_TEXT_0000028)]
public sealed class UIHelpOtherController : UIWindowController
{
    [Child("List/Scroll_View/Scroll_Contents")] private readonly SceneObject mScrollContentsRoot = null!;

    public override void Initialize()
    {
        base.Initialize();
        AddButton("Rule").Set(UI_TEXT_HELP_OTHER_RULE,
            static () => LinkPages.Show(CLinkUrl.LINK_ENUM.TERMS_SITE), COMMON_SE_ENTER_01);
        AddButton("PrivacyPolicy").Set(UI_TEXT_HELP_OTHER_PRIVACY_POLICY,
            static () => LinkPages.Show(CLinkUrl.LINK_ENUM.PRIVACY_POLICY_SITE), COMMON_SE_ENTER_01);
        AddButton("Credit").Set(UI_TEXT_HELP_OTHER_CREDIT, OpenCredit, COMMON_SE_TIPS);
    }

    private static void OpenCredit()
    {
        var credit = UIManager.Open<UIHelpCreditManager>()!.GetHelpCreditController();
        // Resets the scrolling, so that the credits don't begin where an earlier reading stopped.
        credit.Open();
        credit.SetFuncButtonClose(static () => UIManager.Close(DefineUI.UI_CALL_DEFINITION.HELP_CREDIT));
    }

    /// <summary>
    /// The name only ends the object's name: "Rule" gives UI_Button_Help_Other_Rule. The template
    /// is the one UIHelpOtherManager lists in Needs.
    /// </summary>
    private UIButtonHelpOtherController AddButton(string name) => UIManager.MakeRow<UIButtonHelpOtherController>(
        UIButtonHelpOtherController.Template, mScrollContentsRoot, "UI_Button_Help_Other_" + name);
}
