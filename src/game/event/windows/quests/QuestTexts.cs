using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>The texts of quests, by the places that the windows know.</summary>
public static class QuestTexts
{
    public static string Title(int quest_id) => Row(quest_id, (int)QUEST_UI_TEXT_CATEGORY.QUEST_TITLE);

    /// <summary>What the offerer says when the quest is done.</summary>
    public static string Thanks(int quest_id) => UIManager.ConvertTagText(Row(quest_id, (int)QUEST_UI_TEXT_CATEGORY.QUEST_THANKS)) ?? "";

    /// <summary>The title of the event of a step.</summary>
    public static string Event(int quest_id, int progress) =>
        Row(quest_id, progress / PlayerEventParameter.FIRST_PROGRESS - 1 + (int)QUEST_UI_TEXT_CATEGORY.EVENT_TITLE_01);

    private static string Row(int quest_id, int row) =>
        CQuestUiText.GetData(CQuestData.GetData(quest_id).mTextId)?.m_data.TryGetValue(row, out var text) == true
            ? text.mQuestUiText ?? "" : "";
}
