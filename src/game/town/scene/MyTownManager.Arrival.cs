/*
 * Decides what the player meets on arrival. ProcessInfo tests its cases in order and the first
 * that holds wins: a shop already entered, trial mode, the tutorials, and last the login bonus.
 * Explain shows a tutorial, saves that it was seen and hands on to a next step. OnNoLoginBonus
 * goes on with the review question or a carpenter tutorial, OnLoginBonusClosed with the present
 * list and a tutorial that is due.
 */
using static Quorel.CQuestEnum;
using static Quorel.CQuestEventDefine;
using static Quorel.CTutorialData;
using static Quorel.DefineUI;

namespace Quorel;

/// <content>What the player sees first in the town: tutorials, presents for coming, and now and then a question.</content>
public sealed partial class MyTownManager
{
    /// <summary>
    /// Until FirstQuest is complete a player outside trial mode gets no login bonus check;
    /// SanctuaryQuest counts only together with the TUTORIAL_RESTRICT_END milestone.
    /// </summary>
    private const int FirstQuest = 100101, SanctuaryQuest = 300401;

    /// <summary>
    /// Holds the world tutorial only, whose callback needs it again to point at the button; the
    /// other tutorials use managers of their own.
    /// </summary>
    private TutorialManager? mTutorialManager;

    /// <summary>The player has arrived in a shop; all else waits until he comes out.</summary>
    private bool isInfoDue;

    /// <summary>Whether the player has got a landmark and not heard yet what it is good for.</summary>
    public bool CheckGetSymbolLayoutObject()
    {
        if (mPlayerDataManager.IsTutorialComplete(TUTORIAL_TYPE.TUTORIAL_SYMBOL_01)) return false;
        foreach (var piece in CLayoutObjectData.mLayoutObjectDataStructDic.Values)
        {
            if (piece.mObjectCategory != (int)CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK) continue;
            // A count above zero under either second argument, 0 or 1, is enough, and the first
            // landmark found ends the search.
            if (mPlayerDataManager.GetLayoutObjectNum(piece.mLAYOUT_OBJ_ID, 0) > 0
                || mPlayerDataManager.GetLayoutObjectNum(piece.mLAYOUT_OBJ_ID, 1) > 0) return true;
        }
        return false;
    }

    private void ProcessInfo()
    {
        if (isInfoDue)
        {
            SetWaittingUI();
        }
        else if (mPlayerDataManager.GetIsTrial())
        {
            CheckTrialMode();
        }
        else if (CheckWorldTutorial())
        {
            SetWaittingUI();
            // The one way that is left leads into the world.
            mUIButtonControllerWorld.SetInteractable(true);
        }
        else if (!IsComplete(FirstQuest))
        {
            mStateManager.SetNextState(MYTOWN_STATE.NORMAL);
        }
        else if (!mPlayerDataManager.IsTutorialComplete(TUTORIAL_TYPE.TUTORIAL_VILLAGER_01))
        {
            Explain(TUTORIAL_TYPE.TUTORIAL_VILLAGER_01, mTownLoginBonusManager.CheckLoginBonus);
        }
        else if (IsComplete(SanctuaryQuest) && Milestone.StatusOf(QUEST_EVENT_ENUM.TUTORIAL_RESTRICT_END) == QUEST_STATUS.QUEST_ENABLE)
        {
            // In this phase a player who has seen the story tutorial goes straight to NORMAL
            // without a bonus check; on the visit that shows it, the check follows when it closes.
            if (mPlayerDataManager.IsTutorialComplete(TUTORIAL_TYPE.TUTORIAL_STORY_01)) mStateManager.SetNextState(MYTOWN_STATE.NORMAL);
            else Explain(TUTORIAL_TYPE.TUTORIAL_STORY_01, mTownLoginBonusManager.CheckLoginBonus);
        }
        else
        {
            // Waiting is set first, so that it can't override a state that the bonus check leads
            // to.
            SetWaittingUI();
            mTownLoginBonusManager.CheckLoginBonus();
        }
    }

    /// <summary>Locks the town for a tutorial; when it closes that is saved, and the town goes on.</summary>
    private void Explain(TUTORIAL_TYPE tutorial, Action next)
    {
        SetWaittingUI();
        new TutorialManager().Open(tutorial, () =>
        {
            // Marked before next runs, so that whatever follows finds the tutorial done. One that
            // is broken off before this callback isn't marked and comes again.
            mPlayerDataManager.SetTutorialCompleteFlag(tutorial, true);
            mPlayerDataManager.SavePlayerData();
            next();
        }, false);
    }

    /// <summary>
    /// True only while both the tutorial flag and the first quest are open. If the quest is
    /// complete without the flag, the flag is set without showing anything, and ProcessInfo goes on
    /// to its later cases.
    /// </summary>
    private bool CheckWorldTutorial()
    {
        if (mPlayerDataManager.IsTutorialComplete(TUTORIAL_TYPE.TUTORIAL_WORLD_01)) return false;
        if (IsComplete(FirstQuest))
        {
            mPlayerDataManager.SetTutorialCompleteFlag(TUTORIAL_TYPE.TUTORIAL_WORLD_01, true);
            return false;
        }
        mTutorialManager = new();
        // It counts once the player has placed an egg out there.
        mTutorialManager.Open(TUTORIAL_TYPE.TUTORIAL_WORLD_01,
            () => mTutorialManager.PointAt(mUIButtonControllerWorld.Object), false);
        return true;
    }

    private void CheckTrialMode()
    {
        // After the trial login only the villager tutorial can still come; before it the player is
        // greeted, with a text that depends on whether the trial story is playing.
        if (mPlayerDataManager.IsTrialLogin())
        {
            if (IsComplete(FirstQuest) && !mPlayerDataManager.IsTutorialComplete(TUTORIAL_TYPE.TUTORIAL_VILLAGER_01))
            {
                SetWaittingUI();
                // Explain isn't used here: this path sets the flag without a save and resumes
                // without a bonus check.
                new TutorialManager().Open(TUTORIAL_TYPE.TUTORIAL_VILLAGER_01, () =>
                {
                    mPlayerDataManager.SetTutorialCompleteFlag(TUTORIAL_TYPE.TUTORIAL_VILLAGER_01, true);
                    Resumption();
                }, false);
            }
            else
            {
                mStateManager.SetNextState(MYTOWN_STATE.NORMAL);
            }
            return;
        }
        SetWaittingUI();
        if (UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller() is not { } dialog) return;
        dialog.Open(UI_DIALOG_01_TYPE.BUTTON_01);
        dialog.SetTextDialog(mPlayerDataManager.GetIsTrialStoryPlaying()
            ? "<size=30>クオレルの世界にようこそ！</size>\n\n貰った卵を割って、\n世界を広げて下さいね。\n\nそれでは、少しだけ物語をお楽しみください。"
            : "<size=30>クオレルの世界にようこそ！</size>\n\n少しだけですが、クオレルの一員として、\nまったり過ごして下さいね。\n\nそれでは、ここからはご自由にお楽しみください。");
        dialog.SetTextButtonOK("OK");
        dialog.SetFuncButtonOK(() =>
        {
            // The login is made on OK, not when the greeting opens.
            mPlayerDataManager.TrialLoginPlayer();
            Resumption();
        });
    }

    private void OnNoLoginBonus()
    {
        // Both checks return true only when they have opened something that calls Resumption
        // itself, so it is called here only if neither did. A review question puts the carpenter's
        // tutorial off to a later check.
        if (!CheckReview() && !CheckCarpenterTutorial()) Resumption();
    }

    /// <summary>
    /// The rest waits for the present list. At most one tutorial follows, the villagers' before the
    /// landmarks'; if both are due, the second is left for another time.
    /// </summary>
    private void OnLoginBonusClosed() => mPlayerDataManager.NetworkRequestGetPresentBoxList(() =>
    {
        mBuildingManager.SetActiveBalloonPresent(true);
        if (!mPlayerDataManager.IsTutorialComplete(TUTORIAL_TYPE.TUTORIAL_VILLAGER_01))
            Explain(TUTORIAL_TYPE.TUTORIAL_VILLAGER_01, Resumption);
        else if (CheckGetSymbolLayoutObject())
            Explain(TUTORIAL_TYPE.TUTORIAL_SYMBOL_01, Resumption);
        else
            Resumption();
    });

    /// <summary>Asks once how the player likes the game.</summary>
    private bool CheckReview()
    {
        if (!Milestone.IsQuestComplete(QUEST_EVENT_ENUM.REVIEW) || mPlayerDataManager.IsTutorialComplete(TUTORIAL_TYPE.REVIEW_01))
            return false;
        // Without a window the flag stays unset, so the question can come again.
        if (UIManager.Open<UIReviewManager>()?.GetReviewController() is not { } review) return false;
        // Each answer leads to a second page with a link of its own, the store's or the inquiry
        // site's; declining there goes straight to Close.
        review.SetReview01(
            () => review.SetReview02(() => Visit(CLinkUrl.LINK_ENUM.REVIEW_ANDROID), Close),
            () => review.SetReview03(() => Visit(CLinkUrl.LINK_ENUM.INQUIRY_SITE), Close));
        // Set as soon as the question is shown, not when it is answered, so leaving it open
        // doesn't bring it back.
        mPlayerDataManager.SetTutorialCompleteFlag(TUTORIAL_TYPE.REVIEW_01, true);
        SetWaittingUI();
        mPlayerDataManager.SavePlayerData();
        return true;

        void Visit(CLinkUrl.LINK_ENUM page) => LinkPages.Open(page, Close);

        void Close()
        {
            UIManager.Close(UI_CALL_DEFINITION.REVIEW);
            Resumption();
        }
    }

    /// <summary>
    /// The first tutorial that is shown ends the search: if both are due, extending is explained
    /// now and building at a later check.
    /// </summary>
    private bool CheckCarpenterTutorial() =>
        ExplainOnce(QUEST_EVENT_ENUM.OPEN_EXTEND, TUTORIAL_TYPE.TUTORIAL_BUILDING_EXTEND_01)
        || ExplainOnce(QUEST_EVENT_ENUM.OPEN_BUILD, TUTORIAL_TYPE.TUTORIAL_BUILDING_01);

    private bool ExplainOnce(QUEST_EVENT_ENUM milestone, TUTORIAL_TYPE tutorial)
    {
        if (!Milestone.IsQuestComplete(milestone) || mPlayerDataManager.IsTutorialComplete(tutorial)) return false;
        Explain(tutorial, Resumption);
        return true;
    }

    /// <summary>
    /// Only QUEST_COMPLETE counts; a quest in any other status is still open here.
    /// </summary>
    private bool IsComplete(int quest) => mPlayerDataManager.GetQuestParamById(quest).mStatus == QUEST_STATUS.QUEST_COMPLETE;
}
