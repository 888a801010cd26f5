/*
 * Runs the window in which the player picks a landmark, and reports the outcome through one of two
 * callbacks. LoadResource and Initialize come first; SetSimbolShopping then opens the window,
 * connects its actions and fills the list. Both ways out close the window before they call back.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Lets the player choose which landmark stands in the park.</summary>
public sealed class SimbolWindowManager
{
    private Action? mClosedDelegate;
    private Action<int>? mPlaceLayoutObjectDelegate;

    public void LoadResource() => UIManager.Load(UI_CALL_DEFINITION.SYMBOL_SHOPPING);

    /// <param name="closed_func">Everything stays as it is.</param>
    /// <param name="place_layout_obj_func">Receives the chosen landmark; -1 for none.</param>
    public void Initialize(Action? closed_func, Action<int>? place_layout_obj_func)
    {
        mClosedDelegate = closed_func;
        mPlaceLayoutObjectDelegate = place_layout_obj_func;
    }

    public void Update() { }

    public void SetSimbolShopping()
    {
        var window = UIManager.Open<UISimbolShoppingManager>()!;
        var list = window.GetSimbolShoppingController();
        window.GetWindowMenuController().SetReturn(() =>
        {
            UIManager.Close(UI_CALL_DEFINITION.SYMBOL_SHOPPING);
            mClosedDelegate?.Invoke();
        });
        list.SetAnimation();
        // What the player looks at is loaded meanwhile.
        list.SetFunctions(LayoutObjectUtility.LoadLayoutObject, SetFavorite, (layout_obj_id, _) =>
        {
            // Hands on the id alone; the colour chosen in the list is dropped here.
            UIManager.Close(UI_CALL_DEFINITION.SYMBOL_SHOPPING);
            mPlaceLayoutObjectDelegate?.Invoke(layout_obj_id);
        });
        // Comes last because filling also selects, and a selection without functions set would be
        // lost.
        list.SetFurnitureList();
    }

    private static void SetFavorite(int layout_obj_id, int color_num, bool is_favorite)
    {
        // The mark belongs to one colour of a landmark, not to all of them.
        PlayerManager.GetPlayerDataManager()!.SetFurnitureFavorite(layout_obj_id, color_num, is_favorite);
        SoundManager.PlaySE(is_favorite ? COMMON_SE_FAVORITE : COMMON_SE_CANCEL);
    }
}
