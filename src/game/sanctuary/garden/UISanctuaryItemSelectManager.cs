using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which the player chooses what to plant on the farm or in the mine.</summary>
[Window(UI_CALL_DEFINITION.FARM_AND_MINE_ITEM_SELECT, PATH_PREFAB_UI_COMMON + "UI_ItemList_Common", Frame = 2, Stays = true)]
public sealed class UISanctuaryItemSelectManager : UIWindowManager<UISanctuaryItemSelectController>
{
    public UISanctuaryItemSelectController GetItemSelectController() => Controller;
}
