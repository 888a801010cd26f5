using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Shows what the player has got in the sanctuary.</summary>
internal static class ObtainedItem
{
    public static void Load() => UIManager.Load(UI_CALL_DEFINITION.OBTAIN_WINDOW);

    /// <param name="closed">Runs when the player has seen it.</param>
    public static void Show(int item_id, int num, bool is_new, bool isHarvest, Action closed)
    {
        var window = UIManager.Open<UIObtainingManager>()!.GetObtainingController();
        if (isHarvest) window.SetItemHarvest(item_id, num, is_new);
        else window.SetItem(item_id, num, is_new);
        window.SetFuncButtonOK(closed);
    }
}
