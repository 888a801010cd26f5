/*
 * Shows one spirit on a page, either as it is or growing. UISpiritStatusController makes the page,
 * calls Initialize once and then fills it: SetSpiritParam with one value and SetStatus for a plain
 * look, or SetSpiritParam with two values and SetStatusExp for growth. The SetSpiritParam methods
 * only store; nothing is drawn before the SetStatus call that follows. ShowWho and ShowExp serve
 * both ways, and ShowExp also redraws the bar after each level-up.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineResource;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>A page about one spirit.</summary>
[Template(Template)]
[Child("Status_Controller/SpiritName/Cost/Text_Cost", Text = UI_TEXT_COST_01)]
[Child("Status_Controller/EXP/Text_EXP", Text = UI_TEXT_EXP)]
public sealed partial class UISpiritStatusContentController : UIWindowController
{
    /// <summary>
    /// Public because UISpiritStatusManager names the same prefab among the things its window
    /// needs.
    /// </summary>
    public const string Template = PATH_PREFAB_UI_SPIRIT + "UI_Spirit_Status_Page";

    private const string WRONG_SPIRIT = "精霊パラメータの設定が不正です.";

    [Child("Status_Controller")] private readonly UIAnimator mAnimator = null!;
    [Child("Status_Controller/SpiritImage/MaskSpirit/Icon_Spirit")] private readonly Image mImageIconSpirit = null!;
    [Child("Status_Controller/SpiritName/Text_SpiritName")] private readonly Text mTextSpiritName = null!;
    [Child("Status_Controller/SpiritName/Cost/Text_CostNum")] private readonly Text mTextCost = null!;
    /// <summary>
    /// While the spirit grows, this keeps the level it started from, and mTextLevelPost beside it
    /// shows the level reached so far.
    /// </summary>
    [Child("Status_Controller/EXP/Text_Level")] private readonly Text mTextLevel = null!;
    [Child("Status_Controller/EXP/Text_Level_Post")] private readonly Text mTextLevelPost = null!;
    [Child("Status_Controller/EXP/EXPGauge/Text_EXPNum")] private readonly Text mTextExp = null!;
    [Child("Status_Controller/EXP/EXPGauge/Gauge_EXP")] private readonly UIGaugeController mGaugeControllerExp = null!;
    /// <summary>
    /// Sits on the same object as the gauge, which receives it in Initialize as the image to work
    /// on.
    /// </summary>
    [Child("Status_Controller/EXP/EXPGauge/Gauge_EXP")] private readonly Image mImageGaugeExp = null!;
    [Child("Status_Controller/StatusPage")] private readonly UISpiritPowersController mPowers = null!;
    [Child("Status_Controller/Rune_Assult")] private readonly UISpiritSkillController mSkillAssault = null!;
    [Child("Status_Controller/Rune_Support")] private readonly UISpiritSkillController mSkillSupport = null!;
    [Child("Status_Controller/Rune_Link")] private readonly UISpiritLinkController mLink = null!;
    [Child("Status_Controller/Gauge_Skill")] private readonly UISpiritSkillGaugeController mSkillGauge = null!;
    [Child("Status_Controller/Null_LevelUp")] private readonly SceneObject mLevelUpPlace = null!;
    [Child("Status_Controller/Button_Close", Sound = COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mButtonControllerClose = null!;

    /// <summary>The spirit that is shown; while it grows, as far as it has come.</summary>
    private PlayerSpiritParameter mSpiritParamGrowing;

    /// <summary>What it grows into.</summary>
    private PlayerSpiritParameter mSpiritParamCompleted;

    public override void Initialize()
    {
        base.Initialize();
        mGaugeControllerExp.Initialize(mImageGaugeExp);
        // Closes the whole status window, not just this page.
        mButtonControllerClose.SetListenerOnClick(static () => UIManager.Close(DefineUI.UI_CALL_DEFINITION.SPIRIT_STATUS));
        mSpiritParamGrowing.Initialize();
        mSpiritParamCompleted.Initialize();
        // InitializeGrowth leaves the page in WAIT, so the steps do nothing until SetStateExpGauge
        // is called.
        InitializeGrowth();
    }

    public void SetInteractableButtonClose(bool b) => mButtonControllerClose.SetInteractable(b);

    /// <summary>
    /// Leaves mSpiritParamCompleted as it was, so it goes with SetStatus, which doesn't read that
    /// field.
    /// </summary>
    public void SetSpiritParam(PlayerSpiritParameter spirit_param) => mSpiritParamGrowing = spirit_param;

    public void SetSpiritParam(PlayerSpiritParameter spirit_param_before, PlayerSpiritParameter spirit_param_after)
    {
        mSpiritParamGrowing = spirit_param_before;
        mSpiritParamCompleted = spirit_param_after;
    }

    /// <summary>Shows the spirit as it is.</summary>
    public void SetStatus()
    {
        var spirit = mSpiritParamGrowing;
        // An id below 0 stands for an empty slot. It is logged and the page keeps what it showed
        // before.
        if (spirit.mSpiritId < 0)
        {
            SystemLog.OutputLogError(WRONG_SPIRIT);
            return;
        }
        mAnimator.Play("UI_Spirit_Status_TableView_Normal");
        ShowWho(spirit);
        mTextLevel.Value = UIManager.GetCommonUIText(UI_TEXT_LEVEL)
            + Figures.OutOf(spirit.mLevel, SpiritFunctions.GetSpiritLevelMax(spirit.mSpiritId));
        mSkillAssault.Show(spirit.mSpiritId, SPIRIT_SET_TYPE.ASSAULT_01, spirit.mSkillLevel);
        mSkillSupport.Show(spirit.mSpiritId, SPIRIT_SET_TYPE.SUPPORT, spirit.mSkillLevel);
        mSkillGauge.Show(UISpiritSkillGaugeController.PointsOf(spirit.mSkillLevel, spirit.mSkillExp));
        // Set each time, because the page may have been locked by SetStatusExp when it was last
        // filled.
        SetInteractableButtonClose(true);
    }

    /// <summary>What looks the same whether the spirit grows or not.</summary>
    private void ShowWho(PlayerSpiritParameter spirit)
    {
        int id = spirit.mSpiritId;
        mImageIconSpirit.Show(UIManager.AtlasManager.GetSpiritIcon(id), UIManager.AtlasManager.GetSpiritIconMaterial(id));
        mTextSpiritName.Value = SpiritTexts.FullName(id);
        mTextCost.Value = CSpiritData.GetData(id).mCost.ToString();
        // Sets the bar at once to the spirit's experience. In SetStatusExp this is also the point
        // from which the bar then begins to run.
        ShowExp(spirit);
        mPowers.Show(id, spirit.mLevel);
        mLink.Show(id);
    }

    private void ShowExp(PlayerSpiritParameter spirit)
    {
        // At the highest level no next amount is asked for; 1 of 1 stands in, so the bar is full
        // and the text is the one for the last level. Below it, 45 of 120 gives a bar at 45 and a
        // text for 75 left.
        bool isGrown = spirit.mLevel >= SpiritFunctions.GetSpiritLevelMax(spirit.mSpiritId);
        int next = isGrown ? 1 : SpiritFunctions.GetSpiritNextExp(spirit.mSpiritId, spirit.mLevel);
        int exp = isGrown ? 1 : spirit.mExp;
        mTextExp.Value = isGrown ? SpiritTexts.LastLevel : SpiritTexts.ExpLeft(next - exp);
        mGaugeControllerExp.SetValueMin(0);
        // The range is set before the goal, because the amount for a level differs from level to
        // level. SetFinished then puts the bar on its goal without a run, where SetStateExpGauge
        // uses SetStateMoving instead.
        mGaugeControllerExp.SetValueMax(next);
        mGaugeControllerExp.SetValueGoal(exp);
        mGaugeControllerExp.SetFinished();
    }
}
