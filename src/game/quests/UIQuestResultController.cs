/*
 * Plays the result of a quest as one chain of coroutines. SetInfo fills the texts and rewards from
 * the quest's data and starts Reveal, which counts up the experience, turns to the friendship page
 * if there is one, stamps the card and at last calls the end action. CountExperience moves the
 * gauge one level at a time and has Celebrate show the notice between levels. The levels and
 * experience before and after are handed in by the setters; they aren't worked out from the
 * reward.
 */
using System.Collections;
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// What a quest has earned: experience, gold and things on the first page, friendship on the second, and a stamp at the end. The
/// values come before <see cref="SetInfo"/>, which begins to show them.
/// </summary>
[Child("Title/Text_QuestResult", Text = ID_UI_TEXT_0303001)]
public sealed class UIQuestResultController : UIResultController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("QuestTitle/Icon_QuestCategory")] private readonly Image mImageQuestCategory = null!;
    [Child("QuestTitle/Text_QuestTitle")] private readonly Text mTextQuestTitle = null!;
    [Child("FlavorText/Text_Flavor")] private readonly Text mTextFlavor = null!;
    [Child("Reward_01")] private readonly SceneObject mObjectReward01 = null!;
    [Child("Reward_01/Money")] private readonly SceneObject mObjectMoney = null!;
    [Child("Reward_01/Money/Text_Money")] private readonly Text mTextMoney = null!;
    [Child("Reward_01/Item_01")] private readonly UIRewardItemController mItem01 = null!;
    [Child("Reward_01/Item_02")] private readonly UIRewardItemController mItem02 = null!;
    [Child("Reward_01/EXP")] private readonly UIGaugeController mGaugeControllerExp = null!;
    [Child("Reward_01/EXP/Text_EXP")] private readonly Text mTextExp = null!;
    [Child("Reward_01/EXP/Gauge/Gauge_EXP")] private readonly Image mGaugeExp = null!;
    [Child("Reward_01/EXP/Gauge/Text_ExperiencePoint")] private readonly Text mTextExperiencePoint = null!;
    [Child("Reward_02")] private readonly SceneObject mObjectReward02 = null!;
    [Child("Reward_02/Love")] private readonly UIResultLoveController mLove = null!;
    [Child("Sprite_Stamp_Clear")] private readonly SceneObject mObjectStampClear = null!;
    /// <summary>
    /// mNowLevel moves towards mPostLevel while the gauge fills; mPostExp is the experience within
    /// that last level. An offerer of -1 means that nobody's friendship is shown.
    /// </summary>
    private int mNowLevel, mPostLevel, mPostExp, mOffererId = -1;
    private Action? mActionEnd;

    public override void Initialize()
    {
        base.Initialize();
        mGaugeControllerExp.Initialize(mGaugeExp);
    }

    public void SetEndAction(Action action_end) => mActionEnd = action_end;

    /// <summary>The player before the reward.</summary>
    public void SetExp(int level, int exp, int next)
    {
        mNowLevel = level;
        // Forgets the offerer of an earlier result. SetExp must therefore come before SetOfferId;
        // the other way round, the friendship page would be dropped.
        mOffererId = -1;
        mGaugeControllerExp.SetValueNow(exp);
        mGaugeControllerExp.SetValueMax(next);
        mTextExperiencePoint.Value = Missing(next - exp);
    }

    /// <summary>The player after it.</summary>
    public void SetExpAfter(int level, int exp) => (mPostLevel, mPostExp) = (level, exp);

    /// <summary>The villager whose friendship has grown; without one the second page stays away.</summary>
    public void SetOfferId(int character_id)
    {
        mOffererId = character_id;
        mLove.Gauge.SetCharacterId(character_id);
    }

    public void SetLoveParam(PlayerLoveParameter love_param) => mLove.Gauge.SetStatus(love_param);

    public void SetLoveParamAfter(PlayerLoveParameter love_param) => mLove.Gauge.SetStatusAfter(love_param);

    public void SetInfo(int quest_id)
    {
        var quest = CQuestData.GetData(quest_id);
        ShowPerson(quest.mOffererID);
        mImageQuestCategory.Show(UIManager.AtlasManager.GetQuestTypeIcon(quest.mCategoryID));
        mTextQuestTitle.Value = QuestTexts.Title(quest_id);
        mTextFlavor.Value = QuestTexts.Thanks(quest_id);
        // Parts that earn nothing are hidden, so a quest with 0 gold shows no money line at all.
        mGaugeControllerExp.Object.IsActive = quest.mExp > 0;
        mTextExp.Value = quest.mExp.ToString();
        mObjectMoney.IsActive = quest.mMoney > 0;
        mTextMoney.Value = quest.mMoney.ToString();
        mItem01.Show(quest.mReward01ItemId, quest.mReward01LayoutObjectID, quest.mReward01Num);
        mItem02.Show(quest.mReward02ItemId, quest.mReward02LayoutObjectID, quest.mReward02Num);
        mLove.Show(quest.mLovelity);
        mObjectStampClear.IsActive = false;
        HideButton();
        SetEnableUI(true);
        // Started last, when the texts are filled and the stamp and button of an earlier showing
        // are hidden.
        StartRoutine(Reveal(quest));
    }

    private IEnumerator Reveal(CQuestData.SQuestData quest)
    {
        bool hasThings = quest.mExp > 0 || quest.mMoney > 0 || quest.mReward01Num > 0 || quest.mReward02Num > 0;
        // Both are needed: a quest that grants friendship still skips the second page if no
        // offerer was set after SetExp.
        bool hasLove = mOffererId >= 0 && quest.mLovelity > 0;
        mObjectReward01.IsActive = hasThings;
        // With friendship as the only reward, the second page is there from the start instead of
        // an empty first one.
        mObjectReward02.IsActive = !hasThings && hasLove;
        if (quest.mExp > 0) yield return StartRoutine(CountExperience());
        if (hasLove)
        {
            yield return StartRoutine(Ask(ID_UI_TEXT_0000012));
            // The pages are swapped only after Ask has finished, so the first one stays readable
            // until then.
            mObjectReward01.IsActive = false;
            mObjectReward02.IsActive = true;
            yield return StartRoutine(Count(mLove.Gauge));
        }
        SoundManager.PlaySE(COMMON_SE_QUEST_CLEAR_STAMP);
        mObjectStampClear.IsActive = true;
        mAnimator.Play("UI_Quest_Result_Controller_Stamp");
        // Lets a frame pass between starting the stamp and the first look at its time or at a
        // touch.
        yield return null;
        while (mAnimator.NormalisedTime < 1 && !InputManager.IsClick(0)) yield return null;
        yield return StartRoutine(Ask(ID_UI_TEXT_0000014));
        mActionEnd?.Invoke();
    }

    /// <summary>Fills the gauge, level by level; a touch goes to the last one at once.</summary>
    private IEnumerator CountExperience()
    {
        while (mNowLevel < DefineCommon.PLAYER_LEVEL_MAX)
        {
            bool isLevelUp = mNowLevel < mPostLevel, isHurried = false;
            int next = CPlayerLevelData.GetData(mNowLevel).mNext;
            mGaugeControllerExp.SetValueMax(next);
            // With a level still to gain, the gauge runs to its end, otherwise to the final
            // experience. Going from level 3 to 4 with 20 left over, it fills level 3 completely,
            // then runs from 0 to 20.
            mGaugeControllerExp.SetValueGoal(isLevelUp ? next : mPostExp);
            mGaugeControllerExp.SetStateMoving();
            int sound = SoundManager.PlaySE(COMMON_SE_GAUGE_UP, true);
            while (mGaugeControllerExp.IsMoving())
            {
                yield return null;
                mTextExperiencePoint.Value = Missing(next - (int)mGaugeControllerExp.GetValueNow());
                if (!InputManager.IsClick(0) || isHurried) continue;
                // Remembered beyond this loop, because it also decides which level is celebrated
                // next.
                isHurried = true;
                mGaugeControllerExp.SetFinished();
            }
            Silence(ref sound);
            if (!isLevelUp) yield break;
            // From level 3 to 5, an untouched count celebrates 4 and then 5. A touch during level
            // 3 celebrates 5 at once, and the next round only fills the rest.
            yield return StartRoutine(Celebrate(isHurried ? mPostLevel : mNowLevel + 1));
        }
        // Reached only at the highest level, where there is no next one to count towards: a fixed
        // text and a full gauge stand in for the numbers.
        mTextExperiencePoint.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0004005);
        mGaugeExp.Fill = 1;
    }

    private IEnumerator Celebrate(int level)
    {
        // If the notice can't be opened it is skipped, but the level below still advances, so the
        // count goes on.
        if (UIManager.Open<UILevelUpManager>()?.GetLevelUpController() is { } notice)
        {
            notice.Open();
            notice.SetLevelUp(mNowLevel, level);
            yield return null;
            while (!notice.IsDismissed()) yield return null;
            UIManager.Close(UI_CALL_DEFINITION.LEVEL_UP);
        }
        // Changed only now, since the notice needs the old level beside the new one.
        mNowLevel = level;
        mGaugeControllerExp.SetValueNow(0);
    }
}
