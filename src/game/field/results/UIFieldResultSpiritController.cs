/*
 * Counts one spirit's experience up in a row of its own, with a small state machine that OnStep
 * updates. SetStatus and the Before and After setters fill the row, and SetStateExp starts it. EXP
 * and LEVEL_UP then alternate until no level is left or the cap is reached, and the row ends in
 * COMPLETE, which its owner polls through IsCompleted. The row reads touches itself: one during
 * EXP or LEVEL_UP leads to SKIP, which shows the end at once and waits only for the sign of the
 * new level.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A spirit of the deck and how it grows. New levels don't stop it; a touch does.</summary>
public sealed class UIFieldResultSpiritController : UIWindowController
{
    /// <summary>The sign of a new level.</summary>
    public const string LevelUpTemplate = DefineResource.PATH_PREFAB_UI_COMMON + "UI_LevelUpStatus";

    [Child("Icon/MaskSpirit/Icon_Spirit")] private readonly Image mImageIconSpirit = null!;
    [Child("Icon/Icon_FrameRarity")] private readonly Image mImageIconFrameRarity = null!;
    [Child("Icon/Icon_Attribute")] private readonly Image mImageIconElement = null!;
    [Child("Icon/Text_Level")] private readonly Text mTextLevel = null!;
    [Child("Gauge/Gauge_EXP")] private readonly Image mGaugeExp = null!;
    [Child("Gauge/Text_ExperiencePoint", Text = ID_UI_TEXT_0004005)] private readonly Text mTextGaugeExp = null!;
    [Child("EXP/Text_Title")] private readonly Text mTextTitle = null!;
    [Child("EXP/Text_EXP")] private readonly Text mTextExp = null!;
    [Child("LevelUp")] private readonly SceneObject mLevelUpRoot = null!;
    private readonly StateManager<RESULT_SPIRIT_STATE> mStateManager = new();
    private GrowthGauge growth = null!;
    /// <summary>
    /// Null until the first new level; Celebrate makes it and keeps it for the later ones.
    /// </summary>
    private UIAnimator? mUILevelUpStatusAnimator;
    private int mSpiritId = -1;

    public enum RESULT_SPIRIT_STATE
    {
        NONE = -1,
        WAIT = 0,
        EXP = 1,
        LEVEL_UP = 2,
        SKIP = 3,
        COMPLETE = 4,
    }

    /// <summary>
    /// A row that has never shown the sign counts as having seen it, so SKIP doesn't wait for an
    /// animation that was never played.
    /// </summary>
    private bool IsSignSeen => mUILevelUpStatusAnimator is not { } sign || sign.NormalisedTime >= 1;

    public override void Initialize()
    {
        base.Initialize();
        mStateManager.Initialize();
        mStateManager.RegistState(RESULT_SPIRIT_STATE.WAIT, static () => { });
        mStateManager.RegistState(RESULT_SPIRIT_STATE.EXP, ProcessExp);
        mStateManager.RegistState(RESULT_SPIRIT_STATE.LEVEL_UP, ProcessLevelUp);
        mStateManager.RegistState(RESULT_SPIRIT_STATE.SKIP, ProcessSkip);
        mStateManager.RegistState(RESULT_SPIRIT_STATE.COMPLETE, static () => { });
        mStateManager.SetInitState(RESULT_SPIRIT_STATE.WAIT);
        mTextTitle.Value = UIManager.GetCommonUIText(UI_TEXT_EXP) + UIManager.GetCommonUIText(ID_UI_TEXT_0001003);
        var gauge = mGaugeExp.Object.GetOrAdd<UIGaugeController>();
        gauge.Initialize(mGaugeExp);
        // Both functions read mSpiritId when they are called, not now. SetStatus therefore has to
        // set it before the growth is given its levels, or they would look up -1.
        growth = new(gauge, level => SpiritFunctions.GetSpiritNextExp(mSpiritId, level),
            () => SpiritFunctions.GetSpiritLevelMax(mSpiritId));
    }

    /// <param name="exp">What the stage has brought.</param>
    public void SetStatus(int spirit_id, int exp)
    {
        mSpiritId = spirit_id;
        var atlases = UIManager.AtlasManager;
        mImageIconSpirit.Show(atlases.GetSpiritIcon(spirit_id), atlases.GetSpiritIconMaterial(spirit_id));
        mImageIconFrameRarity.Show(atlases.GetSpiritRankFrame(spirit_id));
        mImageIconElement.Show(atlases.GetElementCategoryIcon(CSpiritData.GetData(spirit_id).mElementMain));
        mTextExp.Value = Figures.Grouped(exp);
    }

    public void SetSpiritParamBefore(int level, int exp)
    {
        // An empty place in the deck comes with a level below 1; its row keeps its texts and its
        // growth untouched.
        if (level < 1) return;
        growth.SetBefore(level, exp);
        ShowLevel();
    }

    public void SetSpiritParamAfter(int level, int exp)
    {
        if (level >= 1) growth.SetAfter(level, exp);
    }

    public void SetStateExp()
    {
        // Also asked after every new level, so a spirit that reaches its cap completes instead of
        // counting towards a level that doesn't exist.
        if (growth.IsAtCap)
        {
            SetStateComplete();
            return;
        }
        growth.Run();
        mStateManager.SetNextState(RESULT_SPIRIT_STATE.EXP);
    }

    /// <summary>Shows at once what has become of the spirit.</summary>
    public void SetStateSkip()
    {
        SoundManager.StopSE(COMMON_SE_GAUGE_UP);
        // Has to be asked before Finish, which uses up the levels. Hurried at 11 on the way from
        // 10 to 13, the spirit gets one sign for both levels and its text goes straight to 13.
        if (growth.HasLevelsLeft) Celebrate();
        growth.Finish();
        ShowLevel();
        mStateManager.SetNextState(RESULT_SPIRIT_STATE.SKIP);
    }

    public void SetStateComplete()
    {
        // The sound is shared by all rows and by the controller, so this stops it for the whole
        // window and not just for this spirit.
        SoundManager.StopSE(COMMON_SE_GAUGE_UP);
        ShowLevel();
        mStateManager.SetNextState(RESULT_SPIRIT_STATE.COMPLETE);
    }

    public bool IsCompleted() => mStateManager.GetStateEnum() == RESULT_SPIRIT_STATE.COMPLETE;

    protected override void OnStep() => mStateManager.Update();

    private void ProcessExp()
    {
        // The touch wins over the end of the bar. Otherwise a bar at rest means either a full
        // level, if levels are left, or the end of the gain.
        if (InputManager.IsClick(0)) SetStateSkip();
        else if (growth.IsMoving) return;
        else if (growth.HasLevelsLeft) SetStateLevelUp();
        else SetStateComplete();
    }

    private void SetStateLevelUp()
    {
        growth.LevelUp();
        // Only paused, because ProcessLevelUp takes it up again once the sign has been seen.
        SoundManager.PauseSE(COMMON_SE_GAUGE_UP);
        Celebrate();
        mStateManager.SetNextState(RESULT_SPIRIT_STATE.LEVEL_UP);
    }

    private void ProcessLevelUp()
    {
        if (InputManager.IsClick(0))
        {
            SetStateSkip();
        }
        else if (IsSignSeen)
        {
            // The text follows the sign here, while a hurried row changes it at once.
            ShowLevel();
            // Comes before SetStateExp, which may complete the row at its cap and stop the sound;
            // that stop must have the last word.
            SoundManager.ReplaySE(COMMON_SE_GAUGE_UP);
            SetStateExp();
        }
    }

    private void ProcessSkip()
    {
        // With no level left when hurried and no sign running, this completes the row at the first
        // step.
        if (IsSignSeen) SetStateComplete();
    }

    private void ShowLevel()
    {
        mTextLevel.Value = UIManager.GetCommonUIText(UI_TEXT_LEVEL) + growth.Level;
        // The text is fixed and stands for the highest level, so it is shown or hidden rather than
        // rewritten.
        mTextGaugeExp.Object.IsActive = growth.IsAtCap;
    }

    private void Celebrate()
    {
        // Made at the first call and played again at later ones. IsSignSeen measures this same
        // animation, so each call makes LEVEL_UP or SKIP wait anew.
        mUILevelUpStatusAnimator ??= UIManager.Make(LevelUpTemplate, "UI_LevelUpStatus", mLevelUpRoot)
            .Get<UIAnimator>("Controller")!;
        mUILevelUpStatusAnimator.Play("UI_LevelUpStatus_Controller_InOut", 0, 0);
        UIManager.PlayEffect(CEffectDefine.EFFECT_ENUM.UI_STATUS_UP, mLevelUpRoot);
        SoundManager.PlaySE(COMMON_SE_LEVELUP_SHORT);
    }
}
