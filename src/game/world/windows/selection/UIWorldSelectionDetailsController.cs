/*
 * Fills a window with the facts of one stage, all in SetStageItem. It reads the stage's row,
 * follows its ids to the difficulty, layout and item rows, asks the player's data what has been
 * attained, and hands the clear reward, the missions and the found items to controllers of their
 * own. The Child attributes name the node behind each field by its path, so the fields must be
 * bound before that call. The window can be filled again for another stage: texts are overwritten
 * and the item rows rebuilt.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What a stage holds: boards and turns, rewards, missions, and everything that can be found there.</summary>
[Child("TitleInfo/Stage/Text_StageTitle", Text = UI_TEXT_FIELD_STAGE)]
[Child("TitleInfo/Stage/Text_TurnTitle", Text = UI_TEXT_FIELD_TURN)]
[Child(Contact + "Reward/Money/Text_Title", Text = UI_TEXT_FIELD_GET_COIN)]
[Child(Contact + "Mission/Title/Text_Title", Text = UI_TEXT_FIELD_MISSION_01)]
[Child(Contact + "Item_Title/Text_Title", Text = ID_UI_TEXT_0601002)]
public sealed class UIWorldSelectionDetailsController : UIWindowController
{
    private const string List = "Scroll_View/Scroll_Content", Contact = List + "/Contact/";

    [Child("TitleInfo/Name/Text_FieldName")] private readonly Text mTextFieldName = null!;
    [Child("TitleInfo/Name/Icon_FieldCategory")] private readonly Image mImageFieldCategory = null!;
    [Child("TitleInfo/Stage/Text_StageNum")] private readonly Text mTextStageNum = null!;
    [Child("TitleInfo/Stage/Text_TurnNum")] private readonly Text mTextTurnNum = null!;
    [Child("Scroll_View")] private readonly ScrollView scrollView = null!;
    [Child(Contact + "Reward/Money/Text_Money")] private readonly Text mTextRewardMoney = null!;
    [Child(Contact + "Reward/Clear/Text_Mission")] private readonly Text mTextClearMission = null!;
    [Child(Contact + "Reward/Clear")] private readonly UIStageRewardController mRewardClear = null!;
    [Child(Contact + "Mission/Title/Sprite_Comp")] private readonly SceneObject mObjectCompleteStamp = null!;
    [Child(Contact + "Mission/Mission_", Count = StageMission.Count)]
    private readonly UIStageDetailsMissionController[] mMissionInfo = null!;
    /// <summary>
    /// Lies beside Contact under the same List node, so emptying it leaves the reward and mission
    /// nodes alone.
    /// </summary>
    [Child(List + "/ItemList")] private readonly SceneObject mScrollContent = null!;
    [Child("Button_Close", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mButtonControllerClose = null!;

    /// <summary>Shows a stage.</summary>
    /// <param name="close_func">What the close button does.</param>
    public void SetStageItem(int land_id, int stage_id, Action? close_func)
    {
        // With null the button keeps whatever listener it had.
        if (close_func is not null) mButtonControllerClose.SetListenerOnClick(close_func);
        var player = PlayerManager.GetPlayerDataManager()!;
        var stage = CFieldStageData.GetData(stage_id);
        // The name takes two lookups: mDifficulty finds the difficulty's row, whose mNameId finds
        // the text.
        int difficulty = CFieldStageDifficultyData.GetData(stage.mDifficulty).mNameId;
        mImageFieldCategory.Show(UIManager.AtlasManager.GetLandIcon(land_id));
        mTextFieldName.Value =
            $"{Names.Field(stage.mParentFieldId)}  {UIManager.AsNote(CFieldStageDifficultyNameText.GetData(difficulty).mDifficultyName)}";
        mTextStageNum.Value = CFieldStageLayoutData.GetStageNum(stage.mStageLayoutId).ToString();
        mTextTurnNum.Value = stage.mLimitTurn.ToString();
        mTextRewardMoney.Value = stage.mMoney.ToString();

        bool isAttained = player.IsAttainStage(stage_id), isComplete = true;
        mTextClearMission.Value = StageReward.ClearTitle(isAttained);
        mRewardClear.Show(StageReward.ForClear(stage, isAttained));
        for (int i = 0; i < mMissionInfo.Length; i++)
        {
            mMissionInfo[i].Show(stage, i);
            // One missing mission is enough to hide the stamp: true, false, true gives false, as
            // later missions can't turn it back.
            isComplete &= player.IsAttainStageMission(stage_id, i);
        }
        mObjectCompleteStamp.IsActive = isComplete;

        // Rows of a stage shown before would otherwise stay among the new ones.
        mScrollContent.Clear();
        foreach (int found in ItemsOf(stage.mStageItemId))
        {
            // A negative id gives no row, but 0 does: 12, -1, 0 makes two rows.
            if (found < 0) continue;
            UIManager.MakeRow<UIStageItemController>(UIStageItemController.Template, mScrollContent).SetItem(found);
        }
        scrollView.ContentPosition = Vector2.Zero;
    }

    /// <summary>
    /// Five groups of three slots, in the order in which their rows are made. Negative ids and
    /// duplicates stay in; the caller skips only the negative ones.
    /// </summary>
    private static int[] ItemsOf(int stage_item_id)
    {
        var row = CFieldStageItemData.GetData(stage_item_id);
        return
        [
            row.mStoneDropItemId1, row.mStoneDropItemId2, row.mStoneDropItemId3,
            row.mFloatDropItemId1, row.mFloatDropItemId2, row.mFloatDropItemId3,
            row.mFishDropItemId1, row.mFishDropItemId2, row.mFishDropItemId3,
            row.mVegetableDropItemId1, row.mVegetableDropItemId2, row.mVegetableDropItemId3,
            row.mTreasureDropItemId1, row.mTreasureDropItemId2, row.mTreasureDropItemId3,
        ];
    }
}
