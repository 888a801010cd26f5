using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that tells where an item is found.</summary>
[Window(UI_CALL_DEFINITION.ITEM_HINT, PATH_PREFAB_UI_COMMON + "UI_ItemHint", Panel = 1, Stays = true,
    Needs = [UIItemHintRowController.Template], Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_TIPS)]
public sealed class UIItemHintManager : UIWindowManager<UIItemHintController>
{
    public UIItemHintController GetItemHintController() => Controller;

    /// <summary>Tells where an item is found.</summary>
    public static void Tell(int item_id) => UIManager.Open<UIItemHintManager>()!.Controller
        .SetupItem(static () => UIManager.Close(UI_CALL_DEFINITION.ITEM_HINT), item_id);
}
