using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What the score of the dice game is made of: steps, turns and things found.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_Score_Minigame_01")]
[Child("Main/Score/Text_Title", Text = ID_UI_TEXT_0602008)]
[Child("Main/Item/Text_Title", Text = ID_UI_TEXT_0602014)]
public sealed class UIFieldScoreMinigame01Controller : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Main/Score/Text_Num")] private readonly Text mTextScoreNum = null!;
    [Child("Main/Score/Text_Addition")] private readonly Text mTextScoreAdd = null!;
    [Child("Main/Turn/Text_Num")] private readonly Text mTextTurnNum = null!;
    [Child("Main/Item/Text_Num")] private readonly Text mTextItemNum = null!;

    public void SetStepNum(int num) => mTextScoreNum.Value = num.ToString();

    /// <summary>The steps of the way that the player is choosing.</summary>
    public void SetStepAdd(int num) => mTextScoreAdd.Value = num.ToString();

    public void SetTurnNum(int num) => mTextTurnNum.Value = num.ToString();

    public void SetItemNum(int num) => mTextItemNum.Value = num.ToString();

    public void PlayTreasureAnimation() => mAnimator.Play("UI_Field_Score_Minigame_01_Controller_In", 0, 0);
}
