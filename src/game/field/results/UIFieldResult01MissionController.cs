using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>A mission whose gauge runs from what it was before the stage to what it is now.</summary>
public sealed class UIFieldResult01MissionController : UIStageMissionController
{
    [Child("/")] private readonly UIAnimator mAnimatorMission = null!;
    [Child("Text_Mission")] private readonly Text mTextMissionTitle = null!;
    private UIGaugeController mGaugeControllerMission = null!;
    private float mAchievementRate, mAchievementRateAfter;

    /// <summary>Whether this play has fulfilled it.</summary>
    public bool IsFulfilled => mAchievementRate < 1 && mAchievementRateAfter >= 1;

    public bool IsCounting => mGaugeControllerMission.IsMoving();

    /// <summary>Whether the celebration of the mission is over.</summary>
    public bool IsCelebrated => mAnimatorMission.NormalisedTime >= 1;

    public override void Initialize()
    {
        base.Initialize();
        mGaugeControllerMission = Gauge.Object.GetOrAdd<UIGaugeController>();
        mGaugeControllerMission.Initialize(Gauge);
        mAnimatorMission.Enabled = false;
    }

    /// <param name="numBefore">What was counted for it before the stage.</param>
    public void Show(in StageMission mission, int numBefore, int numAfter, in FieldPlayerParameter play)
    {
        mAchievementRate = mission.Rate(numBefore, play);
        mAchievementRateAfter = mission.Rate(numAfter, play);
        mTextMissionTitle.Value = mission.Text;
        mGaugeControllerMission.SetValueMax(1);
        mGaugeControllerMission.SetValueNow(mAchievementRate);
        mGaugeControllerMission.SetValueGoal(mAchievementRateAfter);
        ShowRate(mAchievementRate);
        Reward.Show(mission.Reward, isKnown: mAchievementRateAfter >= 1);
        if (mAchievementRate < 1) return;
        mAnimatorMission.Enabled = true;
        mAnimatorMission.Play(mAnimatorMission.StateName, 0, 1);
    }

    public void Count() => mGaugeControllerMission.SetStateMoving();

    public void ShowCount() => ShowRate(mGaugeControllerMission.GetValueNow());

    public void Celebrate()
    {
        mAnimatorMission.Enabled = true;
        SoundManager.PlaySE(COMMON_SE_MISSION_CLEAR);
    }

    /// <summary>Shows at once what becomes of it.</summary>
    public void Hurry()
    {
        mGaugeControllerMission.SetFinished();
        ShowCount();
        if (IsFulfilled) mAnimatorMission.Enabled = true;
    }
}
