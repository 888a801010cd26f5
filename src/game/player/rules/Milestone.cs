using static Quorel.CQuestEnum;
using static Quorel.CQuestEventDefine;

namespace Quorel;

/// <summary>The points of the story at which something of the town opens or changes.</summary>
public static class Milestone
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Whether the player is past the step of its quest that the milestone names.</summary>
    public static bool IsReached(QUEST_EVENT_ENUM milestone)
    {
        var row = CQuestEventDefine.GetData((int)milestone);
        var quest = Player.GetQuestParamById(row.mQuestId);
        return quest.mStatus == QUEST_STATUS.QUEST_COMPLETE
            || (quest.mStatus is QUEST_STATUS.QUEST_RUNNING or QUEST_STATUS.QUEST_ACHIEVED && quest.mProgress > row.mProgress);
    }

    /// <summary>How far the milestone's quest is as a whole.</summary>
    public static QUEST_STATUS StatusOf(QUEST_EVENT_ENUM milestone) =>
        Player.GetQuestParamById(CQuestEventDefine.GetData((int)milestone).mQuestId).mStatus;

    public static bool IsQuestComplete(QUEST_EVENT_ENUM milestone) => StatusOf(milestone) == QUEST_STATUS.QUEST_COMPLETE;

    /// <summary>For a while the first tutorials keep the player out of the world.</summary>
    public static bool IsWorldShut() => IsQuestComplete(QUEST_EVENT_ENUM.TUTORIAL_RESTRICT_START)
        && StatusOf(QUEST_EVENT_ENUM.TUTORIAL_RESTRICT_END) is QUEST_STATUS.QUEST_DISABLE or QUEST_STATUS.QUEST_ENABLE;
}
