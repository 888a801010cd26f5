using static Quorel.CFieldMissionEnum;

namespace Quorel;

/// <summary>A mission of the stage that is being played.</summary>
public sealed class UIFieldMissionRowController : UIStageMissionController
{
    [Child("Title/Text_Mission")] private readonly Text mTextMissionName = null!;
    [Child("Title/Sprite_Stamp")] private readonly SceneObject mClearObjectMission = null!;
    [Child("Item/Sprite_Get")] private readonly SceneObject mGetObjectMission = null!;

    /// <param name="isRewarded">Whether an earlier play has brought the reward.</param>
    public void Show(in StageMission mission, int index, in FieldPlayerParameter play, bool isRewarded)
    {
        bool isAttained = play.mArrayAttainMissionFlag[index];
        int count = play.mArrayAttainMissionNum[index];
        // Whoever hasn't been hurt yet is on the best way; the count comes only at the end.
        if (mission.Kind == FIELD_MISSION.NO_DAMAGE && !isAttained) count = play.mIsNoDamage ? 1 : 0;
        Gauge.Fill = mission.Rate(count, play);
        ShowRate(Gauge.Fill);
        SetNumber(index);
        Reward.Show(mission.Reward);
        mTextMissionName.Value = mission.Text;
        mClearObjectMission.IsActive = isAttained;
        mGetObjectMission.IsActive = isRewarded;
    }
}
