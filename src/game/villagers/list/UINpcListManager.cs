/*
 * Gives the list its window and handles closing it: Initialize ties the return button to
 * OnClickClose, which shuts the list and then runs the callback given through SetFuncClose.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with everybody who can be met.</summary>
[Window(UI_CALL_DEFINITION.NPC_LIST, PATH_PREFAB_UI_PLAYER + "UI_Villager_List", Frame = 2,
    Needs = [UIButtonNpcController.Template])]
public sealed class UINpcListManager : UIWindowManager<UINpcListController>
{
    private Action? mFuncClose;

    public UINpcListController GetUINpcListController() => Controller;

    /// <param name="action">Runs when the player has closed the list.</param>
    public void SetFuncClose(Action? action) => mFuncClose = action;

    public override void Initialize()
    {
        base.Initialize();
        GetWindowMenuController().SetReturn(OnClickClose);
    }

    private void OnClickClose()
    {
        UIManager.Close(UI_CALL_DEFINITION.NPC_LIST);
        // The filter or sort popup can still be open over the list and would otherwise stay
        // behind.
        if (!UIManager.IsClosed(UI_CALL_DEFINITION.SORT_FILTER)) UIManager.Close(UI_CALL_DEFINITION.SORT_FILTER);
        mFuncClose?.Invoke();
    }
}
