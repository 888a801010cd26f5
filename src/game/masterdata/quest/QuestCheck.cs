/*
 * Checks one quest against its leads, its offerer, its steps and its texts, and yields a column
 * and a reason for each fault. Run chains four lazy passes, which share nothing and could run in
 * any order. Where a row that a pass needs is missing, that pass yields nothing about it and the
 * others still run.
 */
using static Quorel.CQuestData;
using static Quorel.CQuestEnum;
using static Quorel.CQuestEventData;
using static Quorel.CQuestUiText;

namespace Quorel;

/// <summary>What a quest needs so that it can begin, be understood, and end.</summary>
internal static class QuestCheck
{
    public static IEnumerable<(string Column, string Fault)> Run(SQuestData quest, ITableLookup tables) =>
        CheckLead(quest, tables).Concat(CheckOfferer(quest, tables)).Concat(CheckRewards(quest)).Concat(CheckTexts(quest, tables));

    private static IEnumerable<(string Column, string Fault)> CheckLead(SQuestData quest, ITableLookup tables)
    {
        if (quest.mLeadQuestID < 0 && quest.mLeadQuest02ID >= 0)
            yield return (nameof(quest.mLeadQuest02ID), "a new player's quests aren't asked for it");
        // Only a circle through this very quest is reported here, not one further up among its
        // leads.
        if (WaitsFor(quest, quest.mQUEST_ID, tables, []))
            yield return (nameof(quest.mLeadQuestID), "the quests wait for each other");
    }

    private static bool WaitsFor(SQuestData quest, int other, ITableLookup tables, HashSet<int> seen)
    {
        foreach (int lead in (int[])[quest.mLeadQuestID, quest.mLeadQuest02ID])
        {
            if (lead == other) return true;
            // Seen leads are not followed again, which ends the recursion in circles that leave
            // out the quest sought. An id below 0 for no lead has no row and is skipped as well.
            if (!seen.Add(lead) || !tables.Rows<SQuestData>().TryGetValue(lead, out var row)) continue;
            if (WaitsFor(row, other, tables, seen)) return true;
        }
        return false;
    }

    /// <summary>The mark of a new quest stands over its offerer, so it is the offerer whom the player will talk to.</summary>
    private static IEnumerable<(string Column, string Fault)> CheckOfferer(SQuestData quest, ITableLookup tables)
    {
        if (quest.mLovelity > 0 && tables.Rows<CCharacterData.SCharacterData>().TryGetValue(quest.mOffererID, out var offerer)
            && !offerer.mIsMainCharacter)
            yield return (nameof(quest.mLovelity), "the offerer may have no house yet, and then gains no friendship");
        // An empty group must be left before Min, which throws when there are no keys.
        if (!tables.Rows<CQUEST_EVENT_ID>().TryGetValue(quest.mEventId, out var steps) || steps.m_data.Count == 0) yield break;
        // The step with the lowest number is the one that offers the quest.
        var first = steps.m_data[steps.m_data.Keys.Min()];
        if (first.mEventTrigger == (int)EVENT_TRIGGER.TRIG_TALK && first.mTargetCharacter != quest.mOffererID)
            yield return (nameof(quest.mOffererID), $"the quest begins with a talk to {first.mTargetCharacter}");
    }

    private static IEnumerable<(string Column, string Fault)> CheckRewards(SQuestData quest)
    {
        const string fault = "a reward without a number, or a number without a reward";
        if (!IsWhole(quest.mReward01ItemId, quest.mReward01LayoutObjectID, quest.mReward01Num))
            yield return (nameof(quest.mReward01Num), fault);
        if (!IsWhole(quest.mReward02ItemId, quest.mReward02LayoutObjectID, quest.mReward02Num))
            yield return (nameof(quest.mReward02Num), fault);
    }

    /// <summary>
    /// Holds when both sides agree: no reward with number 0 passes, item 5 with number 0 doesn't.
    /// An item and furniture together pass too.
    /// </summary>
    private static bool IsWhole(int item, int furniture, int number) => (item >= 0 || furniture >= 0) == number > 0;

    private static IEnumerable<(string Column, string Fault)> CheckTexts(SQuestData quest, ITableLookup tables)
    {
        if (!tables.Rows<CQUEST_EVENT_ID>().TryGetValue(quest.mEventId, out var steps)) yield break;
        if (!tables.Rows<CQUEST_UI_TEXT_ID>().TryGetValue(quest.mTextId, out var texts)) yield break;
        // Step 10 gives 10 / 10 - 1 + 2 = 2, EVENT_TITLE_01, and step 200 gives 21,
        // EVENT_TITLE_20. The enum's titles must therefore stay in one unbroken run.
        foreach (int step in steps.m_data.Keys)
        {
            // Windows reckon the title from the step's number.
            if (!texts.m_data.ContainsKey((step / 10) - 1 + (int)QUEST_UI_TEXT_CATEGORY.EVENT_TITLE_01))
                yield return (nameof(quest.mTextId), $"step {step} has no title");
        }
    }
}
