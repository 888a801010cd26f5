/*
 * Fills a page about the stage being played: where it is, how far the play has come, and what
 * clearing and the missions bring. SetStatus does this in one pass, joining the stage's tables
 * with the counters of the running play and the player's record of earlier ones. Nothing here
 * refreshes itself, so a change in the play shows only after another call.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Where the player is on a stage, what clearing it earns, and how far its missions have come.</summary>
[Child("Title/Text_Mission", Text = UI_TEXT_FIELD_MISSION_TITLE)]
[Child("Name/Stage/Text_StageTitle", Text = UI_TEXT_FIELD_STAGE)]
[Child("Name/Stage/Text_TurnTitle", Text = UI_TEXT_FIELD_TURN)]
[Child("Reward/Title/Text_Title", Text = UI_TEXT_FIELD_CLEAR_REWARD)]
[Child("Reward/Money/Text_Title", Text = UI_TEXT_FIELD_GET_COIN)]
[Child("Mission/Title/Text_Title", Text = UI_TEXT_FIELD_MISSION_01)]
public sealed class UIFieldMissionController : UIWindowController
{
    /// <summary>Between the names of a field and its difficulty.</summary>
    private const char Wide = '\u3000';

    [Child("Name/FieldName/Icon_Fieldcategory")] private readonly Image mImageIconLand = null!;
    [Child("Name/FieldName/Text_Name")] private readonly Text mTextFieldName = null!;
    [Child("Name/Stage/Text_StageNum")] private readonly Text mTextStageNum = null!;
    [Child("Name/Stage/Text_TurnNum")] private readonly Text mTextTurnNum = null!;
    [Child("Reward/Money/Text_Money")] private readonly Text mTextMoney = null!;
    [Child("Reward/Clear/Text_Mission")] private readonly Text mTextItemTitleClear = null!;
    [Child("Reward/Clear")] private readonly UIStageRewardController mRewardClear = null!;
    [Child("Mission/Title/Sprite_Comp")] private readonly SceneObject mMissionCompleteObject = null!;
    [Child("Mission/Mission_", Count = StageMission.Count)] private readonly UIFieldMissionRowController[] mMissions = null!;

    /// <summary>Fills the window with the play as it stands.</summary>
    public void SetStatus(PlayerDataManager player_data_manager, FieldPlayerParameter field_player_param, int field_stage_id)
    {
        // The status bar belongs to UIManager, not to this page; its buttons are locked here and
        // this class doesn't release them.
        var bar = UIManager.GetStatusBar().Get<UIStatusBarController>()!;
        bar.SetStatus(player_data_manager.GetPlayerData());
        bar.SetButtonsInteractable(false);

        var stage = CFieldStageData.GetData(field_stage_id);
        // Two steps lead to the name: the stage's difficulty gives a name id, and that id gives
        // the text used below.
        int difficulty = CFieldStageDifficultyData.GetData(stage.mDifficulty).mNameId;
        mImageIconLand.Show(UIManager.AtlasManager.GetLandIcon(CFieldData.GetData(stage.mParentFieldId).mParentLandId));
        mTextFieldName.Value =
            Names.Field(stage.mParentFieldId) + Wide + UIManager.AsNote(CFieldStageDifficultyNameText.GetData(difficulty).mDifficultyName);
        mTextStageNum.Value = Figures.OutOf(field_player_param.mFloorCount, CFieldStageLayoutData.GetStageNum(stage.mStageLayoutId));
        mTextTurnNum.Value = Figures.OutOf(field_player_param.mTurnCount, stage.mLimitTurn);
        mTextMoney.Value = field_player_param.mGoldGained.ToStringMoney();

        // Title and reward take the same flag, so that they agree on whether this would be a first
        // clear.
        bool isAttained = player_data_manager.IsAttainStage(field_stage_id), isComplete = true;
        mTextItemTitleClear.Value = StageReward.ClearTitle(isAttained);
        mRewardClear.Show(StageReward.ForClear(stage, isAttained));
        for (int i = 0; i < mMissions.Length; i++)
        {
            // The player's record decides here, not the flags of this play: a mission attained
            // just now doesn't help the completion mark until the record holds it. One unrewarded
            // mission is enough to keep the mark hidden.
            bool isRewarded = player_data_manager.IsAttainStageMission(field_stage_id, i);
            isComplete &= isRewarded;
            mMissions[i].Show(new(stage, i), i, field_player_param, isRewarded);
        }
        mMissionCompleteObject.IsActive = isComplete;
    }
}
