using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What all windows show of a mission: its number, how far it has come, and its reward.</summary>
[Child("Achievement/Text_Title", Text = UI_TEXT_FIELD_MISSION_ACHIEVEMENT)]
[Child("Item/Text_Achievement", Text = UI_TEXT_FIELD_MISSION_REWARD)]
public abstract class UIStageMissionController : UIWindowController
{
    [Child("Title/Text_Title")] private readonly Text mTextNumber = null!;
    [Child("Achievement/Gauge/Gauge_Mission")] private readonly Image mImageGaugeMission = null!;
    [Child("Achievement/Gauge/Text_AchievementRate")] private readonly Text mTextGaugeMission = null!;
    [Child("Item")] private readonly UIStageRewardController mReward = null!;

    protected Image Gauge => mImageGaugeMission;

    protected UIStageRewardController Reward => mReward;

    /// <param name="index">0 for the first one.</param>
    public void SetNumber(int index) => mTextNumber.Value =
        $"{UIManager.GetCommonUIText(UI_TEXT_FIELD_MISSION_02)} {index + 1}" + UIManager.GetCommonUIText(ID_UI_TEXT_0001003);

    protected void ShowRate(float rate) => mTextGaugeMission.Value = rate.ToStringPercent();
}
