namespace Quorel;

/// <summary>A mission of a stage, before the player sets out: how far earlier plays came with it.</summary>
public sealed class UIStageDetailsMissionController : UIStageMissionController
{
    [Child("Title/Text_Mission")] private readonly Text mTextMisssionTitle = null!;
    [Child("Title/Sprite_Stamp")] private readonly SceneObject mObjectMissionClear = null!;
    [Child("Item/Sprite_Get")] private readonly SceneObject mObjectRewardGet = null!;

    /// <param name="index">0 for the first one.</param>
    public void Show(in CFieldStageData.SFieldStageData stage, int index)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var mission = new StageMission(stage, index);
        Gauge.Fill = mission.Rate(player.GetAttainStageMissionNum(stage.mFIELD_STAGE_ID, index), default);
        ShowRate(Gauge.Fill);
        SetNumber(index);
        Reward.Show(mission.Reward);
        mTextMisssionTitle.Value = mission.Text;
        mObjectMissionClear.IsActive = mObjectRewardGet.IsActive = player.IsAttainStageMission(stage.mFIELD_STAGE_ID, index);
    }
}
