using System.Collections;
using static Quorel.CQuestEnum.QUEST_STATUS;

namespace Quorel;

/// <summary>Short cuts through the story, for a developer who wants to see what lies behind it.</summary>
public sealed partial class TitleGameManager
{
    /// <summary>Switches every quest off, so that no event comes between.</summary>
    public void SetEventSkip()
    {
        foreach (var quest in mPlayerDataManager.GetListQuest().ToArray())
            mPlayerDataManager.NetworkRequestAddQuestProgress(quest.mQuestId, QUEST_DISABLE, null);
    }

    /// <summary>A routine that completes the quests of all open chapters one by one, each after those that lead to it.</summary>
    public IEnumerator SetEventAllClear()
    {
        var player = mPlayerDataManager;
        for (int i = 0; i < player.GetListQuest().Count; i++)
        {
            int id = player.GetListQuest()[i].mQuestId;
            var quest = CQuestData.GetData(id);
            if (IsComplete(id) || !Chapter.IsOpen(quest.mChapterId, quest.mChapterIdEn)) continue;
            var leads = RowChain.Follow(CQuestData.mQuestDataStructDic, quest.mLeadQuestID, static row => row.mLeadQuestID);
            foreach (int next in leads.Select(static row => row.mQUEST_ID).Append(id))
            {
                if (!IsComplete(next)) player.NetworkRequestAddQuestProgress(next, QUEST_COMPLETE, null);
                while (!IsComplete(next)) yield return null;
            }
        }

        bool IsComplete(int id) => player.GetQuestParamById(id).mStatus == QUEST_COMPLETE;
    }
}
