using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the villagers whose faces can stand on the player's card.</summary>
[Window(UI_CALL_DEFINITION.FRIEND_ICON_LIST, PATH_PREFAB_UI + "Friend/UI_Icon_List", Frame = 2)]
public sealed class UIFriendIconListManager() : UIFriendPickerManager<UIFriendIconListController>(UI_CALL_DEFINITION.FRIEND_ICON_LIST)
{
    public UIFriendIconListController GetUIFriendIconListController() => Controller;
}
