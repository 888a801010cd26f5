using static Quorel.CLinkUrl;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel;

/// <summary>
/// Leads through the help menu: from its first page to the others and back. All pages stand before the same frame, whose return
/// button takes the way of the page that is open.
/// </summary>
public sealed partial class HelpManager
{
    private PlayerDataManager mPlayerDataManager = null!;
    private Action? mFuncClosed;

    /// <param name="close_func">Runs when the player leaves the help menu.</param>
    public void Initialize(Action? close_func)
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mFuncClosed = close_func;
    }

    public void SetStateMain()
    {
        var window = UIManager.Open<UIHelpMainMenuManager>()!;
        var menu = window.GetHelpMainController();
        menu.SetFuncButtonQuestion(SetStateQuestion);
        menu.SetFuncButtonContact(SetStateContact);
        menu.SetFuncButtonPassword(SetStatePassword);
        menu.SetFuncButtonOther(SetStateOther);
        window.GetWindowMenuController().SetReturn(HELP_MAIN, () => mFuncClosed?.Invoke());
    }

    public void SetStateQuestion() => LinkPages.Open(LINK_ENUM.FAQ_SITE);

    public void SetStateContact()
    {
        var page = OpenPage<UIHelpContactManager>(HELP_CONTACT).GetHelpContactController();
        page.SetFuncButtonQuestion(SetStateQuestion);
        page.SetFuncButtonPrivacyPolicy(static () => LinkPages.Show(LINK_ENUM.PRIVACY_POLICY_SITE));
        page.SetFuncButtonContact(OpenContactForm);
    }

    public void SetStatePassword() =>
        OpenPage<UIHelpPasswordManager>(HELP_PASSWORD).GetHelpPasswordController().SetFunc(IssueCodes);

    public void SetStateOther() => OpenPage<UIHelpOtherManager>(HELP_OTHER);

    /// <summary>Opens a page in place of the first one, to which its return button leads back.</summary>
    private T OpenPage<T>(DefineUI.UI_CALL_DEFINITION number) where T : UIClassBase
    {
        UIManager.Close(HELP_MAIN);
        var window = UIManager.Open<T>()!;
        UIManager.GetWindowMenu(2).Get<UIWindowMenuController>()!.SetReturn(number, SetStateMain);
        return window;
    }

    /// <summary>The form gets to know who asks, from which version and machine.</summary>
    private void OpenContactForm()
    {
        string form = GetAddress(LINK_ENUM.INQUIRY_SITE) ?? "";
        LinkPages.Confirm(form, () => mPlayerDataManager.NetworkRequestGetUserInfo(() =>
        {
            string user = WithMark(mPlayerDataManager.GetLastUserInformationPlayer()?.pseudo_user_id ?? "");
            LinkPages.Show($"{form}?user_id={Uri.EscapeDataString(user)}&app_ver={Uri.EscapeDataString(GameMain.VERSION)}"
                + $"&phone_model={Uri.EscapeDataString(Platform.DeviceName)}&os_ver={Uri.EscapeDataString(Platform.SystemName)}");
        }));
    }

    /// <summary>Numbers of English accounts are shown with a letter before them.</summary>
    private string WithMark(string number) =>
        mPlayerDataManager.GetLanguageType() == BinaryDataSetter.LANGUAGE_TYPE.EN ? "E" + number : number;
}
