/*
 * Opens the list window and joins it to a sorter of its own, which lasts from one opening to the
 * next. The way to the decks is handed over as it stands at Open, so it has to be set before; the
 * way back is looked up on return.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Shows all spirits of the player, and leads on to the decks.</summary>
public sealed class SpiritListManager
{
    private readonly SpiritSorter sorter = new();
    private Action? mFuncReturnToTop, mFuncMoveToOrganize;

    public void SetFuncReturnToTop(Action action) => mFuncReturnToTop = action;

    public void SetFuncMoveToOrganize(Action action) => mFuncMoveToOrganize = action;

    public void Open()
    {
        if (UIManager.Open<UISpiritListManager>() is not { } window) return;
        var list = window.GetSpiritListController();
        list.SetStatus(PlayerManager.GetPlayerDataManager()!);
        list.SetFuncButtonOrganize(mFuncMoveToOrganize);
        list.SetFuncButtonFilter(sorter.ProcessOpenFilter);
        list.SetFuncButtonSort(sorter.ProcessOpenSort);
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.SPIRIT_LIST, () => mFuncReturnToTop?.Invoke());
        // The sorter reaches the list only through View, so this comes before Reset.
        sorter.View = list;
        sorter.Reset();
    }
}
