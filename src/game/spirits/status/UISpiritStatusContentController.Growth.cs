/*
 * Plays the growth of a spirit from mSpiritParamGrowing to mSpiritParamCompleted. After both are
 * set, SetStatusExp draws the start and SetStateExpGauge begins a round: EXP_GAUGE fills the bar,
 * LEVEL_UP waits for the sign, raises the level by one and begins the next round. When the final
 * level's bar stops, Finish unlocks the close button and goes to WAIT. A tap during EXP_GAUGE
 * takes the shorter way through Skip and SKIP to the same Finish.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.DefineResource;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <content>
/// A spirit that grows: its experience runs up to what it has gained, with a sign for every level on the way. A tap jumps to the
/// end; only there can the window be closed.
/// </content>
public sealed partial class UISpiritStatusContentController
{
    private const string Sign = PATH_PREFAB_UI_COMMON + "UI_LevelUpStatus", SignMove = "UI_LevelUpStatus_Controller_InOut";

    private readonly StateManager<SPIRIT_STATUS_CONTENT_STATE> mStateManager = new();
    private SceneObject mUILevelUpStatus = null!;
    private UIAnimator mUILevelUpStatusAnimator = null!;
    private Colour mTextDefaultColor;
    /// <summary>
    /// The level before any growth. ShowGrowth compares with it, so the marks stay through several
    /// level-ups.
    /// </summary>
    private int mFirstLevel;

    public enum SPIRIT_STATUS_CONTENT_STATE
    {
        NONE = -1,
        WAIT = 0,
        EXP_GAUGE = 1,
        LEVEL_UP = 2,
        SKIP = 3,
    }

    private bool IsGrown => mSpiritParamGrowing.mLevel >= SpiritFunctions.GetSpiritLevelMax(mSpiritParamGrowing.mSpiritId);

    /// <summary>Shows the spirit as it was before it grew, beside what becomes of it.</summary>
    public void SetStatusExp()
    {
        var (spirit, grown) = (mSpiritParamGrowing, mSpiritParamCompleted);
        if (spirit.mSpiritId < 0 || grown.mSpiritId < 0)
        {
            SystemLog.OutputLogError(WRONG_SPIRIT);
            return;
        }
        // Must be set before ShowGrowth below reads it. At this moment both levels are equal, so
        // the level is still in its default colour.
        mFirstLevel = spirit.mLevel;
        mAnimator.Play("UI_Spirit_Status_TableView_LevelUp");
        ShowWho(spirit);
        mTextLevel.Value = SpiritTexts.Level(spirit.mLevel);
        ShowGrowth();
        mSkillAssault.Show(spirit.mSpiritId, SPIRIT_SET_TYPE.ASSAULT_01, spirit.mSkillLevel, grown.mSkillLevel);
        mSkillSupport.Show(spirit.mSpiritId, SPIRIT_SET_TYPE.SUPPORT, spirit.mSkillLevel, grown.mSkillLevel);
        int points = UISpiritSkillGaugeController.PointsOf(grown.mSkillLevel, grown.mSkillExp);
        // When the skill level has risen, the old points belong to a lower level, so the gauge
        // starts from 0. At the same level it starts from the old points.
        if (grown.mSkillLevel > spirit.mSkillLevel) mSkillGauge.Show(0, points);
        else mSkillGauge.Show(UISpiritSkillGaugeController.PointsOf(spirit.mSkillLevel, spirit.mSkillExp), points);
        // Locked until Finish, or until SetStatus shows a spirit on this page.
        SetInteractableButtonClose(false);
    }

    public void SetStateWait() => mStateManager.SetNextState(SPIRIT_STATUS_CONTENT_STATE.WAIT);

    /// <summary>Lets the gauge run to the end of the level, or to where the spirit stops.</summary>
    public void SetStateExpGauge()
    {
        // At the highest level there is no next level to fill the bar for.
        if (IsGrown)
        {
            Finish();
            return;
        }
        // From level 3 to level 5 with 40 experience, the goal at levels 3 and 4 is the full bar,
        // and at level 5 it is 40. The bar sets out from where ShowExp left it: the old experience
        // in the first round, 0 after a level-up.
        bool isRising = mSpiritParamGrowing.mLevel < mSpiritParamCompleted.mLevel;
        int next = SpiritFunctions.GetSpiritNextExp(mSpiritParamGrowing.mSpiritId, mSpiritParamGrowing.mLevel);
        mGaugeControllerExp.SetValueMax(next);
        mGaugeControllerExp.SetValueGoal(isRising ? next : mSpiritParamCompleted.mExp);
        mGaugeControllerExp.SetStateMoving();
        SoundManager.PlaySE(COMMON_SE_GAUGE_UP, true);
        mStateManager.SetNextState(SPIRIT_STATUS_CONTENT_STATE.EXP_GAUGE);
    }

    protected override void OnStep() => mStateManager.Update();

    /// <summary>
    /// Keeps the gauge sound from going on when the page is disabled while the bar still runs.
    /// </summary>
    protected override void OnDisabled() => SoundManager.StopSE(COMMON_SE_GAUGE_UP);

    private void InitializeGrowth()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(SPIRIT_STATUS_CONTENT_STATE.WAIT, static () => { });
        mStateManager.RegistState(SPIRIT_STATUS_CONTENT_STATE.EXP_GAUGE, ProcessExpGauge);
        mStateManager.RegistState(SPIRIT_STATUS_CONTENT_STATE.LEVEL_UP, ProcessLevelUp);
        mStateManager.RegistState(SPIRIT_STATUS_CONTENT_STATE.SKIP, ProcessSkip);
        mStateManager.SetInitState(SPIRIT_STATUS_CONTENT_STATE.WAIT);
        // Taken before ShowGrowth can recolour the text, so that the colour can be given back.
        mTextDefaultColor = mTextLevelPost.Colour;
        mUILevelUpStatus = UIManager.Make(Sign, "UI_LevelUpStatus", mLevelUpPlace);
        mUILevelUpStatusAnimator = (mUILevelUpStatus.Find("Controller") ?? mUILevelUpStatus).GetOrAdd<UIAnimator>();
        mUILevelUpStatus.IsActive = false;
    }

    private void ProcessExpGauge()
    {
        if (InputManager.IsClick(0))
        {
            Skip();
            return;
        }
        int next = SpiritFunctions.GetSpiritNextExp(mSpiritParamGrowing.mSpiritId, mSpiritParamGrowing.mLevel);
        // The number follows the running bar, with fractions cut off: of 100 with the bar at 63.7,
        // it is 100 - 63 = 37.
        mTextExp.Value = SpiritTexts.ExpLeft(next - (int)mGaugeControllerExp.GetValueNow());
        if (mGaugeControllerExp.IsMoving()) return;
        SoundManager.StopSE(COMMON_SE_GAUGE_UP);
        if (mSpiritParamGrowing.mLevel < mSpiritParamCompleted.mLevel)
        {
            ShowSign();
            mStateManager.SetNextState(SPIRIT_STATUS_CONTENT_STATE.LEVEL_UP);
        }
        else
        {
            Finish();
        }
    }

    private void ProcessLevelUp()
    {
        // The level changes only when the sign has played to its end, so the new numbers don't
        // appear before it.
        if (mUILevelUpStatusAnimator.NormalisedTime < 1) return;
        mUILevelUpStatus.IsActive = false;
        mSpiritParamGrowing.mLevel++;
        // A new level begins with an empty bar; the experience left over at the final level comes
        // from mSpiritParamCompleted.
        mSpiritParamGrowing.mExp = 0;
        ShowGrowth();
        ShowExp(mSpiritParamGrowing);
        SetStateExpGauge();
    }

    private void Skip()
    {
        SoundManager.StopSE(COMMON_SE_GAUGE_UP);
        // Has to come before the assignment below, after which the two levels are equal and no
        // sign would show. One sign stands for all the levels that are jumped over.
        if (mSpiritParamGrowing.mLevel < mSpiritParamCompleted.mLevel) ShowSign();
        mSpiritParamGrowing = mSpiritParamCompleted;
        ShowExp(mSpiritParamGrowing);
        mStateManager.SetNextState(SPIRIT_STATUS_CONTENT_STATE.SKIP);
    }

    private void ProcessSkip()
    {
        // With no level left to gain, the sign was never switched on and this passes at once.
        if (mUILevelUpStatus.IsActive && mUILevelUpStatusAnimator.NormalisedTime < 1) return;
        mUILevelUpStatus.IsActive = false;
        ShowGrowth();
        Finish();
    }

    private void Finish()
    {
        // The level has already arrived by now; the experience is still that of the last round's
        // start.
        mSpiritParamGrowing.mExp = mSpiritParamCompleted.mExp;
        ShowExp(mSpiritParamGrowing);
        SetInteractableButtonClose(true);
        SetStateWait();
    }

    /// <summary>Writes what the present level gives, and marks what is more than at first.</summary>
    private void ShowGrowth()
    {
        int level = mSpiritParamGrowing.mLevel;
        mTextLevelPost.Value = level.ToString();
        mTextLevelPost.Colour = level > mFirstLevel ? DefineColor.SPIRIT_PARAM_UP : mTextDefaultColor;
        mPowers.ShowPost(mSpiritParamGrowing.mSpiritId, level, mFirstLevel);
    }

    private void ShowSign()
    {
        mUILevelUpStatus.IsActive = true;
        // Played from its beginning each time, as the same sign serves every level and the waiting
        // steps test whether its time has reached 1.
        mUILevelUpStatusAnimator.Play(SignMove, 0, 0);
        SoundManager.PlaySE(COMMON_SE_LEVELUP_SHORT);
        if (EffectManager.Play(CEffectDefine.EFFECT_ENUM.UI_STATUS_UP) is not { } effect) return;
        // Put under the sign first to take over its position, then under the page with that
        // position kept, because the sign is switched off when its animation ends.
        effect.SetParent(mUILevelUpStatus);
        effect.LocalPosition = Vector3.Zero;
        // It outlasts the sign.
        effect.SetParent(Object, keepWorld: true);
        UIManager.SetEffectSortingLayer(effect, 2);
    }
}
