using static Quorel.DefineUI;

namespace Quorel;

/// <content>Quests and villagers' wishes.</content>
public sealed partial class EventUIManager
{
    private readonly QuestAcceptManager mQuestAcceptManager = new();
    private readonly QuestReportManager mQuestReportManager = new();

    public void LoadResource()
    {
        mQuestAcceptManager.Load();
        mQuestReportManager.Load();
        UIManager.Load(UI_CALL_DEFINITION.CARPENTER_MAP);
        UIManager.Load(UI_CALL_DEFINITION.REQUEST_RESULT);
    }

    /// <summary>What happens when the rewards of a quest are given.</summary>
    public void SetAddItemDelegate(Action action) => mQuestReportManager.SetAddItemDelegate(action);

    /// <summary>Offers the quest of an event.</summary>
    public void OpenAcceptWindow(PlayerEventParameter event_param)
    {
        if (event_param.mMode != DefineEvent.MODE.REPLAY) mQuestAcceptManager.OpenAcceptWindow(event_param);
    }

    /// <summary>Announces it.</summary>
    public void OpenAcceptProductionWindow(PlayerEventParameter event_param)
    {
        if (QuestWindowManager.IsStory(event_param.mQuestId))
            mQuestAcceptManager.OpenQuestTitle(event_param.mQuestId);
        else if (event_param.mMode != DefineEvent.MODE.REPLAY)
            mQuestAcceptManager.OpenQuestStart(event_param.mQuestId);
    }

    /// <summary>Asks whether it is to be reported.</summary>
    public void OpenResultWindow(PlayerEventParameter event_param) => mQuestReportManager.OpenResultWindow(event_param);

    /// <summary>Celebrates it and gives its rewards.</summary>
    public void OpenResultProductionWindow(PlayerEventParameter event_param)
    {
        if (event_param.mMode != DefineEvent.MODE.REPLAY) mQuestReportManager.OpenQuestClearWindow(event_param);
    }

    /// <summary>Takes what a villager wanted, and gives what it is worth.</summary>
    public void OpenRequestResultWindow(int request_id)
    {
        if (UIManager.Open<UIRequestResultManager>()?.GetController() is not { } result) return;
        result.AcviveUI(false);
        result.SetRequestInfo(request_id);
    }

    /// <summary>The quests that the player does for somebody.</summary>
    public static List<int> QuestsFor(int character_id) => [.. PlayerManager.GetPlayerDataManager()!.GetListQuest()
        .Where(quest => quest.IsCancelable() && CQuestData.GetData(quest.mQuestId).mOffererID == character_id)
        .Select(static quest => quest.mQuestId)];

    /// <summary>Shows them.</summary>
    public void OpenRunningQuest(int character_id)
    {
        var quests = QuestsFor(character_id);
        if (quests.Count > 0) UIManager.Open<UIQuestStatusManager>()?.GetUIQuestStatusController().OpenForList(quests, 0, retire: null);
    }

    /// <summary>A value of <see cref="QuestAcceptManager.ANSWER"/>.</summary>
    public int GetOrderAnswer() => (int)mQuestAcceptManager.GetAnswer();

    /// <summary>A value of <see cref="QuestReportManager.ANSWER"/>.</summary>
    public int GetResultAnswer() => (int)mQuestReportManager.GetAnswer();

    public bool GetAddTrial() => mQuestAcceptManager.GetAddTrial() || mQuestReportManager.GetAddTrial();

    private int CountQuestWindows() => (mQuestAcceptManager.IsClosed() ? 0 : 1) + (mQuestReportManager.IsClosed() ? 0 : 1);
}
