using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Something that a stage gives, and how many of it.</summary>
public readonly record struct StageReward(int ItemId, int Count)
{
    /// <summary>For clearing the stage; the first time earns something else.</summary>
    public static StageReward ForClear(in CFieldStageData.SFieldStageData stage, bool isAttained) => isAttained
        ? new(stage.mNormalClearItemId, stage.mNormalClearItemNum) : new(stage.mFirstClearItemId, stage.mFirstClearItemNum);

    public static string ClearTitle(bool isAttained) =>
        UIManager.GetCommonUIText(isAttained ? UI_TEXT_FIELD_CLEAR_REWARD_NORMAL : UI_TEXT_FIELD_CLEAR_REWARD_FIRST);

    /// <summary>For one of the stage's two missions.</summary>
    public static StageReward ForMission(in CFieldStageData.SFieldStageData stage, int index) => index == 0
        ? new(stage.mMissionClearItemId1, stage.mMissionClearNum1) : new(stage.mMissionClearItemId2, stage.mMissionClearNum2);
}
