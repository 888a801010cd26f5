using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the patterns that the player's card can be printed on.</summary>
[Window(UI_CALL_DEFINITION.FRIEND_SKIN_LIST, PATH_PREFAB_UI + "Friend/UI_Skin_List", Frame = 2)]
public sealed class UIFriendSkinListManager() : UIFriendPickerManager<UIFriendSkinListController>(UI_CALL_DEFINITION.FRIEND_SKIN_LIST);
