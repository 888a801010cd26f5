/*
 * Hands each page the menu it belongs to and, through it, the tabs and the list; Menu must be set
 * before these are read.
 */
namespace Quorel;

/// <summary>The base of the friend menu's pages.</summary>
public abstract class UIFriendMenuPage : UIWindowController
{
    public UIFriendMenuController Menu { get; set; } = null!;

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    protected UIFriendMenuUpperController Tabs => Menu.GetUIFriendMenuUpperController();

    protected UIFriendMenuListController List => Menu.GetUIFriendMenuListController();
}
