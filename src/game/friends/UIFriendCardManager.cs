/*
 * Declares the friend card window through its attribute and hands out the controller that its base
 * class holds; it adds no logic.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the cards of users.</summary>
[Window(UI_CALL_DEFINITION.FRIEND_CARD, PATH_PREFAB_UI + "Friend/UI_Friend_Card",
    Panel = 1, Needs = [UIButtonSpiritIconController.Template])]
public sealed class UIFriendCardManager : UIWindowManager<UIFriendCardController>
{
    public UIFriendCardController GetUIFriendCardController() => Controller;
}
