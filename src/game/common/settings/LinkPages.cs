using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// The pages that the link table names. An address that begins with "/" is a page of the game's own server and is read inside the
/// game; any other opens in the player's browser, after a question.
/// </summary>
public static class LinkPages
{
    public static bool IsOwn(string address) => address.StartsWith('/');

    /// <param name="closed">Runs when the player comes back from the page, or doesn't go.</param>
    public static void Open(CLinkUrl.LINK_ENUM link, Action? closed = null)
    {
        string address = CLinkUrl.GetAddress(link) ?? "";
        Confirm(address, () => Show(address, closed), closed);
    }

    /// <summary>Asks before the player leaves the game for a page.</summary>
    public static void Confirm(string address, Action open, Action? cancel = null)
    {
        if (IsOwn(address))
        {
            open();
            return;
        }
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Ask(
            UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_WEB), open, cancel);
    }

    public static void Show(CLinkUrl.LINK_ENUM link) => Show(CLinkUrl.GetAddress(link) ?? "");

    public static void Show(string address, Action? closed = null)
    {
        if (IsOwn(address))
        {
            UIManager.Open<UIRuleManager>()!.GetRuleController().OpenPage(address, closed);
            return;
        }
        closed?.Invoke();
        Platform.OpenUrl(address);
    }
}
