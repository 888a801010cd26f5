using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>The texts of quests, by the places that the windows know.</summary>
public static class QuestTexts
{
    private const int ProgressOfStep = 10;

    public static string Title(int quest_id) => Row(quest_id, (int)QUEST_UI_TEXT_CATEGORY.QUEST_TITLE);

    /// <summary>What the offerer says when the quest is done.</summary>
    public static string Thanks(int quest_id) => UIManager.ConvertTagText(Row(quest_id, (int)QUEST_UI_TEXT_CATEGORY.QUEST_THANKS)) ?? "";

    /// <summary>The title of the event of a step, as the list of events counts them: the first step is 10.</summary>
    public static string Event(int quest_id, int progress) => EventTitle(quest_id, progress / ProgressOfStep - 1);

    /// <summary>The title of the event at which a quest stands, wherever its steps begin.</summary>
    public static string PresentEvent(in PlayerQuestParameter quest) =>
        EventTitle(quest.mQuestId, (quest.mProgress - quest.mFirstProgress) / ProgressOfStep);

    private static string EventTitle(int quest_id, int index) => Row(quest_id, (int)QUEST_UI_TEXT_CATEGORY.EVENT_TITLE_01 + index);

    private static string Row(int quest_id, int row) =>
        CQuestUiText.GetData(CQuestData.GetData(quest_id).mTextId)?.m_data.TryGetValue(row, out var text) == true
            ? text.mQuestUiText ?? "" : "";
}
