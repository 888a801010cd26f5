using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window of the friend menu: lists of users, the search for them, and the player's own card.</summary>
[Window(UI_CALL_DEFINITION.FRIEND_MENU, PATH_PREFAB_UI + "Friend/UI_Friend_Menu",
    Frame = 3, Background = true, Needs = [UIButtonSpiritIconController.Template])]
public sealed class UIFriendMenuManager : UIWindowManager<UIFriendMenuController>
{
    public UIFriendMenuController GetUIFriendMenuController() => Controller;

    public override void Initialize()
    {
        base.Initialize();
        Frame!.SetReturn(Controller.Return);
        Controller.Frame = Frame;
    }
}
