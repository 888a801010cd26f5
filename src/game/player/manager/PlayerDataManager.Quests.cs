using System.Runtime.InteropServices;
using static Quorel.CQuestEnum;

namespace Quorel;

/// <content>The story's quests and those of friends.</content>
public sealed partial class PlayerDataManager
{
    public List<PlayerQuestParameter> GetListQuest() => mPlayerData.mListQuest;

    public PlayerQuestParameter GetQuestParamByIndex(int index) => mPlayerData.mListQuest[index];

    public int GetQuestProgress(int index) => mPlayerData.mListQuest[index].mProgress;

    /// <summary>An id that isn't in the list answers with the first quest, and an error in the log.</summary>
    public PlayerQuestParameter GetQuestParamById(int quest_id)
    {
        int index = IndexOfQuest(quest_id);
        if (index >= 0) return mPlayerData.mListQuest[index];
        SystemLog.OutputLogError("お探しのクエストが見つかりませんでした");
        return mPlayerData.mListQuest.FirstOrDefault();
    }

    /// <inheritdoc cref="GetQuestParamById"/>
    public int GetQuestProgressById(int quest_id) => GetQuestParamById(quest_id).mProgress;

    /// <summary>
    /// Sets a status. A completed quest stands on its last step, moves the main story on, and lets others be offered.
    /// </summary>
    public void SetQuestStatus(int index, QUEST_STATUS status)
    {
        var quest = mPlayerData.mListQuest[index];
        quest.mStatus = status;
        mPlayerData.mListQuest[index] = quest;
        if (status != QUEST_STATUS.QUEST_COMPLETE) return;
        SetQuestProgressById(quest.mQuestId, quest.mLastProgress);
        if (quest.mQuestCategory == (int)CQuestCategoryData.QUEST_CATEGORY.MAIN_STORY) SetStoryProgress(quest.mQuestId + 1);
        if (IsFollowedAtOnce(quest.mQuestId)) OfferNextQuests();
    }

    public void SetQuestStatusById(int quest_id, QUEST_STATUS status)
    {
        int index = IndexOfQuest(quest_id);
        if (index >= 0) SetQuestStatus(index, status);
    }

    /// <summary>Moves a quest to a step. Those that need nothing more than being there are achieved at once.</summary>
    public void SetQuestProgressById(int quest_id, int progress)
    {
        int index = IndexOfQuest(quest_id);
        if (index < 0) return;
        var quest = mPlayerData.mListQuest[index];
        quest.mProgress = progress;
        if (quest.mStatus != QUEST_STATUS.QUEST_COMPLETE && quest.TryGetStep(out var step) && IsAchievedByArriving(step))
        {
            quest.CheckAchieved(null, EVENT_TRIGGER.MAX);
        }
        mPlayerData.mListQuest[index] = quest;
        CheckAddCharacter(false, -1);
        CheckNewCard();
    }

    /// <summary>
    /// Takes in what the master data says of quests, new ones and those that an older save knows, and offers what has become possible.
    /// </summary>
    public void CheckAddQuest()
    {
        AddNewQuests();
        if (mPlayerData.mListQuest.Exists(q => q.mStatus == QUEST_STATUS.QUEST_COMPLETE)) OfferNextQuests();
        mPlayerData.mEventParam.Initialize();
    }

    public int GetQuestValue(int quest_id) => mPlayerData.mDictionaryQuestValue.GetValueOrDefault(quest_id);

    public void SetQuestValue(int quest_id, int value) => mPlayerData.mDictionaryQuestValue[quest_id] = value;

    /// <summary>Notes the monsters defeated on a stage, by kind, in the picture book and for the quests that ask for them.</summary>
    public void AddDefeatEnemy(Dictionary<int, int> dictionary_enemy)
    {
        foreach (var (monster, num) in dictionary_enemy)
        {
            AddOnce(mPlayerData.mListDiscoveredMonster, monster);
            foreach (ref var quest in CollectionsMarshal.AsSpan(mPlayerData.mListQuest)) quest.AddMonsterCount(monster, num);
        }
    }

    public int GetStoryProgress() => mPlayerData.mStoryProgress;

    public void SetStoryProgress(int story_progress) => mPlayerData.mStoryProgress = story_progress;

    /// <summary>Offers every quest whose conditions are met by now.</summary>
    internal void OfferNextQuests()
    {
        // Offering changes no more than the status of the quest itself, so the list can be walked meanwhile.
        for (int i = 0; i < mPlayerData.mListQuest.Count; i++)
        {
            var quest = mPlayerData.mListQuest[i];
            if (quest.mStatus > QUEST_STATUS.QUEST_DISABLE || !CanBeOffered(CQuestData.GetData(quest.mQuestId))) continue;
            NetworkRequestAddQuestProgress(quest.mQuestId, QUEST_STATUS.QUEST_ENABLE, null);
        }
    }

    private bool CanBeOffered(in CQuestData.SQuestData row)
    {
        if (!Chapter.IsOpen(row.mChapterId, row.mChapterIdEn)) return false;
        if (GetIsTrial() && row.mCategoryID != (int)CQuestCategoryData.QUEST_CATEGORY.CHARACTER_QUEST) return false;
        if (!IsComplete(row.mLeadQuestID) || !IsComplete(row.mLeadQuest02ID)) return false;
        // A villager whom the player hasn't met yet asks for no affection.
        return row.mLeadLovelityTypeID == -1
            || !mPlayerData.mDictionaryLoveParam.TryGetValue(row.mOffererID, out var love)
            || love.mLevel >= row.mLeadLovelityTypeID;

        bool IsComplete(int quest) => quest == -1 || GetQuestParamById(quest).mStatus == QUEST_STATUS.QUEST_COMPLETE;
    }

    private void AddNewQuests()
    {
        foreach (var row in CQuestData.mQuestDataStructDic.Values)
        {
            int[] steps = CQuestEventData.GetData(row.mEventId) is { Length: > 0 } events ? [.. events.m_data.Keys] : [0];
            int index = IndexOfQuest(row.mQUEST_ID);
            if (index >= 0)
            {
                CollectionsMarshal.AsSpan(mPlayerData.mListQuest)[index].Renew(row.mCategoryID, steps);
                continue;
            }
            bool isOffered = Chapter.IsOpen(row.mChapterId, row.mChapterIdEn) && row.mLeadQuestID == -1 && row.mLeadLovelityTypeID < 1;
            mPlayerData.mListQuest.Add(new()
            {
                mQuestId = row.mQUEST_ID,
                mQuestCategory = row.mCategoryID,
                mStatus = isOffered ? QUEST_STATUS.QUEST_ENABLE : QUEST_STATUS.QUEST_DISABLE,
                mFirstProgress = steps[0],
                mProgress = steps[0],
                mLastProgress = steps[^1],
            });
        }
    }

    private static bool IsAchievedByArriving(in CQuestEventData.SQuestEventData step) => (EVENT_TRIGGER)step.mEventTrigger switch
    {
        EVENT_TRIGGER.TRIG_TALK => true,
        EVENT_TRIGGER.TRIG_MAPIN => step is
        {
            mTargetMonster: -1, mTargetBuildingCategory: -1, mTargetItem: -1, mTargetCharacter: -1,
        } && CMapData.GetData(step.mTargetMap).mCategory == (int)CMapCategoryData.MAP_CATEGORY.MAP_TOWN,
        _ => false,
    };

    private static bool IsFollowedAtOnce(int quest_id) =>
        CQuestData.GetData(quest_id).mNextQuestEnableTiming == (int)NEXT_QUEST_ENABLE_TIMING.IMMEDIATELY;

    private int IndexOfQuest(int quest_id)
    {
        var quests = CollectionsMarshal.AsSpan(mPlayerData.mListQuest);
        for (int i = 0; i < quests.Length; i++)
        {
            if (quests[i].mQuestId == quest_id) return i;
        }
        return -1;
    }
}
