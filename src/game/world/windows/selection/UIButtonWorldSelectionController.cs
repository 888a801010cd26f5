/*
 * Fills the list button of an ordinary stage. SetInfomation takes difficulty and board count from
 * the stage tables, while SetMission shows the player's progress, which the caller passes in;
 * neither depends on the other having run.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>An ordinary stage: how hard it is, how many boards it has, and the stamps of its two missions.</summary>
[Template(Template)]
[Child("Battle/Text_Title", Text = UI_TEXT_FIELD_STAGE)]
[Child("Mission/Text_Title", Text = UI_TEXT_FIELD_MISSION_03)]
public sealed class UIButtonWorldSelectionController : UIStageButtonController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_WORLD + "UI_Button_WorldSelection";

    [Child("Difficulty/Text_Difficulty")] private readonly Text mTextDifficulty = null!;
    [Child("Battle/Text_Number")] private readonly Text mTextBattleMapNum = null!;
    [Child("Mission_01")] private readonly SceneObject mObjectMission_01 = null!;
    [Child("Mission_02")] private readonly SceneObject mObjectMission_02 = null!;
    [Child("Mission_01/Sprite_Stamp")] private readonly SceneObject mObjectClearStampMission_01 = null!;
    [Child("Mission_02/Sprite_Stamp")] private readonly SceneObject mObjectClearStampMission_02 = null!;
    [Child("Sprite_MissionComp")] private readonly SceneObject mObjectMissionComplete = null!;

    /// <summary>One stamp for both missions takes the place of the two.</summary>
    public void SetMission(bool is_first_attained, bool is_second_attained)
    {
        // With only the first mission attained, both missions stay visible and the first bears a
        // stamp. With both attained, the two mission objects vanish along with the stamps beneath
        // them, and the common one appears.
        bool isComplete = is_first_attained && is_second_attained;
        mObjectClearStampMission_01.IsActive = is_first_attained;
        mObjectClearStampMission_02.IsActive = is_second_attained;
        mObjectMission_01.IsActive = mObjectMission_02.IsActive = !isComplete;
        mObjectMissionComplete.IsActive = isComplete;
    }

    public void SetInfomation(CFieldStageData.SFieldStageData stage)
    {
        // The name takes two steps: the difficulty leads to a name id, and that to the text. A
        // missing text leaves the label blank.
        int name = CFieldStageDifficultyData.GetData(stage.mDifficulty).mNameId;
        mTextDifficulty.Value = CFieldStageDifficultyNameText.GetData(name).mDifficultyName ?? "";
        mTextBattleMapNum.Value = CFieldStageLayoutData.GetStageNum(stage.mStageLayoutId).ToString();
    }
}
