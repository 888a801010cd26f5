/*
 * Opens the quest list already filled: the controller builds its rows once the base has been
 * initialized, with no call needed from whoever opens the window.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the player's quests.</summary>
[Window(UI_CALL_DEFINITION.QUEST_LIST, PATH_PREFAB_UI_QUEST + "UI_Quest_List", Frame = 2)]
public sealed class UIQuestListManager : UIWindowManager<UIQuestListController>
{
    public UIQuestListController GetUIQuestListController() => Controller;

    /// <summary>
    /// Closing is reported through the return function of the window's menu.
    /// </summary>
    public void SetClosedFunc(Action action) => GetWindowMenuController().SetReturn(action);

    public override void Initialize()
    {
        base.Initialize();
        Controller.UpdateList();
    }
}
