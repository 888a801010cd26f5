namespace Quorel;

/// <summary>How far the player has come with the fields of the world, as windows with stages show it.</summary>
public static class FieldProgress
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>The stages of a field, the easiest first.</summary>
    public static int[] StagesOf(int field_id)
    {
        if (field_id < 0) return [];
        var field = CFieldData.GetData(field_id);
        int[] stages = [field.mFieldStageId1, field.mFieldStageId2, field.mFieldStageId3];
        return Array.FindAll(stages, static id => id >= 0);
    }

    /// <summary>Whether the player has set out to any stage of a field.</summary>
    public static bool IsChallengeStageAny(int field_id) => Array.Exists(StagesOf(field_id), Player.IsChallengeStage);

    /// <summary>Whether any stage of a field is cleared, with what follows it opened.</summary>
    public static bool IsAttainStageAny(int field_id) => Array.Exists(StagesOf(field_id), Player.IsNextStageOpened);

    /// <summary>Whether nothing of a field is left to clear.</summary>
    public static bool IsAttainStageAll(int field_id) =>
        field_id >= 0 && Array.TrueForAll(StagesOf(field_id), Player.IsNextStageOpened);

    public static bool IsAttainStageMissionAll(int field_id) => field_id >= 0 && Array.TrueForAll(
        StagesOf(field_id), static id => Player.IsAttainStageMission(id, 0) && Player.IsAttainStageMission(id, 1));

    /// <summary>Whether a quest under way leads to a stage with its present step.</summary>
    public static bool IsQuestTarget(int stage_id)
    {
        foreach (var quest in Player.GetListQuest())
        {
            if (stage_id < 0 || TargetOf(quest) != stage_id) continue;
            if (quest.IsCancelable() && Chapter.HasQuest(quest.mQuestId) && !quest.IsHuntOver()) return true;
        }
        return false;
    }

    /// <summary>The stage to which a quest leads with its present step; -1 for none.</summary>
    public static int TargetOf(in PlayerQuestParameter quest) =>
        quest.TryGetStep(out var step) && step.mTargetMap >= 0 ? CMapData.GetData(step.mTargetMap).mFieldStageId : -1;
}
