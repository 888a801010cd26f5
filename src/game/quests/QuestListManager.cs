using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The menu of quests: the list, and from there the events of a quest to see again.</summary>
public sealed class QuestListManager
{
    private UIQuestListController? mUIQuestListController;
    private Action? mClosedFunction;

    public void SetClosedFunc(Action action) => mClosedFunction = action;

    public void OpenQuestList()
    {
        var window = UIManager.Open<UIQuestListManager>()!;
        TutorialManager.ExplainOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_QUEST_MENU_01);
        window.SetClosedFunc(() =>
        {
            UIManager.Close(UI_CALL_DEFINITION.QUEST_LIST);
            mClosedFunction?.Invoke();
        });
        mUIQuestListController = window.GetUIQuestListController();
        mUIQuestListController.SetFuncOnClickEventButton(OpenEventList);
    }

    /// <summary>Goes on where the player left to see an event again.</summary>
    public void SetRePlayParam(int quest_id) => mUIQuestListController?.SetReOpen(quest_id);

    private void OpenEventList()
    {
        var events = UIManager.Open<UIQuestEventListManager>()!.GetUIQuestEventListController();
        events.SetCloseFunc(() =>
        {
            UIManager.Close(UI_CALL_DEFINITION.EVENT_LIST);
            OpenQuestList();
        });
        events.SetContent(mUIQuestListController!.GetSelectQuestId());
    }
}
