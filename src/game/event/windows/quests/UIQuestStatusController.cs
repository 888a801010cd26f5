namespace Quorel;

/// <summary>
/// Cards of quests: one that is offered or can be reported, with the two answers, or all of a list to leaf through.
/// </summary>
public sealed class UIQuestStatusController : UIWindowController
{
    [Child("Table_View")] private readonly UITableViewController mTableViewController = null!;
    private List<int> mListQuest = [];
    private TYPE mType;
    private Action<int>? mActionOk, mActionCancel;

    public enum TYPE
    {
        LIST = 0,
        ACCEPT = 1,
        REPORT = 2,
    }

    public override void Initialize()
    {
        base.Initialize();
        mTableViewController.Initialize();
        mTableViewController.Setup(CreateStatus, UpdateStatus);
        mTableViewController.SetScrollSound(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
    }

    /// <param name="list_quest">Ids of quests.</param>
    /// <param name="init_index">Which of them is seen first.</param>
    public void OpenForList(List<int> list_quest, int init_index) => Fill(TYPE.LIST, list_quest, init_index);

    public void OpenForAccept(PlayerEventParameter event_param) => Fill(TYPE.ACCEPT, [event_param.mQuestId], 0);

    public void OpenForReport(PlayerEventParameter event_param) => Fill(TYPE.REPORT, [event_param.mQuestId], 0);

    public void SetOkAction(Action<int> action) => mActionOk = action;

    public void SetCancelAction(Action<int> action) => mActionCancel = action;

    private void Fill(TYPE type, List<int> quests, int first)
    {
        mType = type;
        mListQuest = quests;
        mTableViewController.ActiveScroll = type == TYPE.LIST;
        mTableViewController.SetData(quests.Count, first);
    }

    private void CreateStatus(int index, SceneObject cell)
    {
        var card = cell.GetOrAdd<UIQuestStatusItemController>();
        card.Initialize();
        card.SetAnswers(quest => mActionOk?.Invoke(quest), quest =>
        {
            if (mActionCancel is null) return;
            // The quest stays where it is.
            EventOccurrenceManager.SetStopNextProgress();
            mActionCancel(quest);
        });
    }

    private void UpdateStatus(int index, SceneObject cell) =>
        cell.Get<UIQuestStatusItemController>()!.UpdateContent(mListQuest[index], mType);
}
