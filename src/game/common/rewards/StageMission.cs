using static Quorel.CFieldMissionEnum;

namespace Quorel;

/// <summary>One of the two missions of a stage: what it asks for, how far it has come, and what it earns.</summary>
public readonly struct StageMission(in CFieldStageData.SFieldStageData stage, int index)
{
    public const int Count = 2;

    public CFieldMissionData.SFieldMissionData Data { get; } =
        CFieldMissionData.GetData(index == 0 ? stage.mMissionId1 : stage.mMissionId2);

    public StageReward Reward { get; } = StageReward.ForMission(stage, index);

    public FIELD_MISSION Kind => (FIELD_MISSION)Data.mFieldMission;

    public string Text =>
        UIManager.ConvertMissionText(Data, CFieldMissionText.GetData(Data.mFieldMissionText).mFieldMissionText) ?? "";

    /// <summary>How far a count has brought it, from 0 to 1, on the stage that is being played.</summary>
    public float Rate(int num, in FieldPlayerParameter play) => FieldMissionFunctions.GetAchievementRate(Data, num, Kind switch
    {
        FIELD_MISSION.ALL_TREE => play.mStageTotalTreeNum,
        FIELD_MISSION.ALL_TREASURE => play.mStageTotalTreasureBoxNum,
        _ => 0,
    });
}
