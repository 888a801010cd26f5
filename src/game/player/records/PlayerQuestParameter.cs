using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>How far the player is with a quest: a step of its set of <see cref="CQuestEventData"/>, and a status.</summary>
[SavedRecord]
public struct PlayerQuestParameter
{
    public int mQuestId;
    public int mQuestCategory;
    public QUEST_STATUS mStatus;
    public int mFirstProgress;
    public int mProgress;
    public int mLastProgress;

    /// <summary>Monsters of the step's kind that were defeated.</summary>
    public int mMonsterCount;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public readonly bool IsAcceptable() => mStatus == QUEST_STATUS.QUEST_ENABLE;

    public readonly bool IsCancelable() => mStatus is QUEST_STATUS.QUEST_RUNNING or QUEST_STATUS.QUEST_ACHIEVED;

    public readonly bool IsReportable() => mStatus == QUEST_STATUS.QUEST_ACHIEVED;

    public readonly bool IsAppeared() => mStatus > QUEST_STATUS.QUEST_ENABLE;

    /// <summary>
    /// Whether all monsters are beaten, or all things found, that the present step asks for, and only somebody waits to hear of it.
    /// </summary>
    public readonly bool IsHuntOver() => TryGetStep(out var step) && (step.mTargetMonster >= 0
        ? mMonsterCount >= step.mTargetNum
        : step.mTargetItem >= 0 && Player.GetItemParamById(step.mTargetItem).mCount >= step.mTargetNum);

    /// <summary>Whether the quest is past a step; past its last one it is when it is complete.</summary>
    public readonly bool IsPast(int progress) =>
        mLastProgress == progress ? mStatus == QUEST_STATUS.QUEST_COMPLETE : mProgress > progress;

    /// <summary>
    /// Takes over what the master data says today, in the place of what it said when the record was made. A complete quest stays so,
    /// and one whose present step is gone goes on with the next.
    /// </summary>
    public void Renew(int category, int[] steps)
    {
        (mQuestCategory, mFirstProgress, mLastProgress) = (category, steps[0], steps[^1]);
        if (mStatus == QUEST_STATUS.QUEST_COMPLETE) mProgress = mLastProgress;
        else if (!IsCancelable()) mProgress = mFirstProgress;
        if (steps.Contains(mProgress)) return;
        int lost = mProgress;
        mProgress = steps.FirstOrDefault(step => step > lost, mLastProgress);
        mStatus = QUEST_STATUS.QUEST_RUNNING;
    }

    /// <summary>Finds out whether the present step is achieved, and stores the status.</summary>
    /// <param name="list_map_id">The maps where the player is; none where that doesn't matter.</param>
    /// <param name="quest_trigger">What happened; MAX stands for anything.</param>
    public void CheckAchieved(List<int>? list_map_id, EVENT_TRIGGER quest_trigger)
    {
        if (!IsCancelable()) return;
        if (!TryGetStep(out var step))
        {
            SystemLog.OutputLogError("イベント進行度が不正な値になっています");
            return;
        }
        if (quest_trigger != EVENT_TRIGGER.MAX && (int)quest_trigger != step.mEventTrigger) return;
        if (step.mEventTrigger == (int)EVENT_TRIGGER.TRIG_MAPOUT && !CheckStageClear(step.mTargetMap))
        {
            Store(QUEST_STATUS.QUEST_RUNNING);
            return;
        }
        if (list_map_id is not null && step.mTargetMap >= 0 && !list_map_id.Contains(step.mTargetMap)) return;

        var status = mStatus;
        if (step.mTargetMap >= 0 || step.mTargetCharacter >= 0) status = QUEST_STATUS.QUEST_ACHIEVED;
        if (step.mTargetItem >= 0) status = Reached(Player.GetItemParamById(step.mTargetItem).mCount, step.mTargetNum);
        if (step.mTargetMonster >= 0) status = Reached(mMonsterCount, step.mTargetNum);
        SystemLog.OutputLogMessage($"check_achieve : quest_id→{mQuestId}｜status→{status}");
        Store(status);
    }

    /// <summary>Counts monsters that the present step asks for.</summary>
    public void AddMonsterCount(int target_id, int num)
    {
        if (mStatus is not (QUEST_STATUS.QUEST_ENABLE or QUEST_STATUS.QUEST_RUNNING)) return;
        if (TryGetStep(out var step) && step.mTargetMonster == target_id)
        {
            mMonsterCount = Math.Min(mMonsterCount + num, step.mTargetNum);
        }
    }

    /// <summary>Offers the quests whose conditions are met by now, whichever quest this is.</summary>
    public readonly void NextQuestEnable() => Player.OfferNextQuests();

    /// <summary>Whether the player comes from the stage of a map and has won; other places always count as cleared.</summary>
    private static bool CheckStageClear(int map_id)
    {
        int stage = CMapData.GetData(map_id).mFieldStageId;
        return stage < 0 || Player.HasJustWon(stage);
    }

    private static QUEST_STATUS Reached(int count, int wanted) =>
        count >= wanted ? QUEST_STATUS.QUEST_ACHIEVED : QUEST_STATUS.QUEST_RUNNING;

    internal readonly bool TryGetStep(out CQuestEventData.SQuestEventData step)
    {
        step = default;
        var steps = CQuestEventData.GetData(CQuestData.GetData(mQuestId).mEventId);
        return steps is not null && steps.m_data.TryGetValue(mProgress, out step);
    }

    private void Store(QUEST_STATUS status)
    {
        mStatus = status;
        Player.SetQuestStatusById(mQuestId, status);
    }
}
