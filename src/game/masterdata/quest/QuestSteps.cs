/*
 * Finds whether a quest has a step by following the quest's mEventId to its event row and looking
 * up the progress among the keys of m_data there. An unknown quest or event gives false.
 */
namespace Quorel;

/// <summary>Columns that name a step of a quest.</summary>
internal static class QuestSteps
{
    public const string Fault = "the quest has no such step";

    public static bool Exists(ITableLookup tables, int quest, int progress) =>
        tables.Rows<CQuestData.SQuestData>().TryGetValue(quest, out var row)
        && tables.Rows<CQuestEventData.CQUEST_EVENT_ID>().TryGetValue(row.mEventId, out var steps)
        && steps.m_data.ContainsKey(progress);
}
