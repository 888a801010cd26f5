using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Lets the player pick a piece of his own furniture for the room. As long as he is at home it remembers tab, order and filters.
/// </summary>
public sealed class CustomWindowManager
{
    private readonly FurnitureBrowser mBrowser = new();
    private Action mClosedDelegate = null!;
    private Action<int, int> mPlaceLayoutObjectDelegate = null!;

    public void LoadResource()
    {
        FurnitureBrowser.LoadResource();
        UIManager.Load(UI_CALL_DEFINITION.CUSTOM_SHOPPING);
    }

    /// <param name="closed_func">The player has chosen nothing.</param>
    /// <param name="place_layout_obj_func">He has chosen a piece and its colour.</param>
    public void Initialize(Action closed_func, Action<int, int> place_layout_obj_func)
    {
        mClosedDelegate = closed_func;
        mPlaceLayoutObjectDelegate = place_layout_obj_func;
    }

    public void Update() { }

    /// <summary>Opens the list.</summary>
    public void SetCustomShopping()
    {
        if (UIManager.Open<UICustomShoppingManager>() is not { } window) return;
        var list = window.GetCustomShoppingController();
        window.GetWindowMenuController().SetReturn(() => Close(list, mClosedDelegate));
        list.SetAnimation();
        bool isNew = !mBrowser.IsReady;
        if (isNew)
        {
            mBrowser.Begin(static sort => sort.mFlagSet, static piece =>
                piece.mObjectCategory != (int)CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK
                && PlayerManager.GetPlayerDataManager()!.GetLayoutObjectNumTotal(piece.mLAYOUT_OBJ_ID) > 0);
        }
        mBrowser.Attach(list);
        list.SetTab(mBrowser.Choice.Tab);
        list.SetPieceFunctions(
            FurnitureBrowser.SetFavorite, (id, color) => Close(list, () => mPlaceLayoutObjectDelegate(id, color)));
        list.SetFurnitureList(mBrowser.Choice, isNew);
    }

    private static void Close(UICustomShoppingController list, Action then)
    {
        list.KeepScrollValue();
        UIManager.Close(UI_CALL_DEFINITION.CUSTOM_SHOPPING);
        UIManager.Close(UI_CALL_DEFINITION.SORT_FILTER);
        then();
    }
}
