using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>Which of a villager's wishes are open: for the mark over its head, and for what it asks when spoken to.</summary>
public static class Wishes
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// A villager's wishes that aren't fulfilled yet: first what the player has been asked for, then the others in the order in
    /// which they come.
    /// </summary>
    public static IEnumerable<CRequestData.SRequestData> Of(int character_id) => CRequestData.mRequestDataStructDic.Values.Where(
        wish => wish.mCharacterId == character_id && Chapter.IsOpen(wish.mChapterId, wish.mChapterIdEn)
            && StatusOf(wish.mREQUEST_ID) != QUEST_STATUS.QUEST_COMPLETE).OrderByDescending(static wish => IsUnderWay(wish));

    /// <summary>Whether a villager has a wish, or waits for one to be fulfilled.</summary>
    public static bool HasAny(int character_id) => Of(character_id).Any(static wish => IsDue(wish));

    /// <summary>Whether the player has been asked for it.</summary>
    public static bool IsUnderWay(in CRequestData.SRequestData wish) => StatusOf(wish.mREQUEST_ID) == QUEST_STATUS.QUEST_RUNNING;

    /// <summary>Whether everything has happened that a wish waits for. What was asked for once is still wanted.</summary>
    public static bool IsDue(in CRequestData.SRequestData wish)
    {
        if (IsUnderWay(wish)) return true;
        if (wish.mLeadBuildingLv > 0
            && Player.HouseLevel(CCharacterData.GetData(wish.mCharacterId).mCharacterSpecies) < wish.mLeadBuildingLv) return false;
        if (wish.mLeadQuestId != -1 && Player.GetQuestParamById(wish.mLeadQuestId).mStatus != QUEST_STATUS.QUEST_COMPLETE) return false;
        if (wish.mLeadRequestId != -1 && StatusOf(wish.mLeadRequestId) != QUEST_STATUS.QUEST_COMPLETE) return false;
        if (wish.mLeadLovelityId == -1) return true;
        // Who has no feelings for the player yet isn't asked about them.
        int love = Player.GetLoveParam(wish.mCharacterId).mLevel;
        return love == -1 || love >= wish.mLeadLovelityId;
    }

    private static QUEST_STATUS StatusOf(int request_id) => Player.GetRequestParam(request_id).mStatus;
}
