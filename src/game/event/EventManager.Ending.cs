using System.Collections;
using static Quorel.CQuestEnum;
using static Quorel.DefineEvent;

namespace Quorel;

/// <content>What the player gets and gives when an event is over, and where the game goes on.</content>
public sealed partial class EventManager
{
    /// <summary>The quests that are done for a player who has seen the story of the demonstration.</summary>
    private static readonly int[] demoQuests = [100101, 300401, 100102, 100103, 100104, 100105, 100106, 100107];

    private bool mIsAddItem;

    /// <summary>
    /// Carries out what comes of an event that plays for the first time, once: at its end, or before if the player reports a
    /// quest in it. Nothing comes of it for who declines to report.
    /// </summary>
    public void EventEndPlayerReflection()
    {
        if (mIsAddItem) return;
        mIsAddItem = true;
        var param = mPlayerDataManager.GetEventParam();
        const int declined = 0;
        if (param.mMode != MODE.REAL || mUIManager.GetResultAnswer() == declined) return;
        mBgManager.SetTownBuilding();
        var step = StepOf(param);
        CheckAddEgg(step.mOpenWorld);
        if (step.mTargetItem < 0) return;
        mPlayerDataManager.NetworkRequestConsumeUserItems([new() { item_id = step.mTargetItem, num = step.mTargetNum }], null);
    }

    /// <summary>Gives the egg from which a land hatches, unless the player has or had it.</summary>
    private void CheckAddEgg(int land)
    {
        if (land < 0 || mPlayerDataManager.IsAppearLand(land) || mPlayerDataManager.GetListLandEgg().Contains(land)) return;
        if (CWorldLandData.GetData(land).mLandCategory == (int)CWorldLandCategoryData.LAND_CATEGORY.FIELD_EX) return;
        mPlayerDataManager.AddLandEgg(land);
    }

    private void ChangeNextScene()
    {
        mIsScriptExecute = false;
        // What the event takes and the quest's next step are saved together, with the scene's end.
        mPlayerDataManager.HoldSaving();
        EventEndPlayerReflection();
        mFadeController.EndEvent();
        if (mUIManager.GetAddTrial())
        {
            mPlayerDataManager.AddTrialVersion();
            ClearTrialQuest(0);
        }
        else
        {
            StartRoutine(NextScene());
        }
    }

    /// <summary>Completes the demonstration's quests one after the other, each when the server has taken the one before.</summary>
    private void ClearTrialQuest(int index)
    {
        while (index < demoQuests.Length && !mPlayerDataManager.GetListQuest().Exists(q => q.mQuestId == demoQuests[index])) index++;
        if (index == demoQuests.Length) StartRoutine(NextScene());
        else mPlayerDataManager.NetworkRequestAddQuestProgress(
            demoQuests[index], QUEST_STATUS.QUEST_COMPLETE, () => ClearTrialQuest(index + 1));
    }

    private IEnumerator NextScene()
    {
        while (mPlayerDataManager.IsWaitingForServer) yield return null;
        var param = mPlayerDataManager.GetEventParam();
        // The home opens behind the event's own last picture.
        int home = CQuestEventDefine.GetData((int)CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_HOME).mQuestId;
        bool staysAsItIs = param is { mMode: MODE.REAL, mQuestProgress: PlayerEventParameter.FIRST_PROGRESS } && param.mQuestId == home;
        FadeSystem.SetContinueFlag(staysAsItIs);
        FadeSystem.SetParamNowRange(mFadeController.GetNowRange());
        mScriptEngine.managerFinish();
        if (param.mMode == MODE.REAL) EventOccurrenceManager.SetNextProgress();
        // Until the server knows of a completed quest, its last event would begin anew.
        while (mPlayerDataManager.IsWaitingForServer) yield return null;
        SceneStateManager.ChangeScene(
            param.mNextScene == DefineScene.SCENE.NONE ? SceneStateManager.GetSceneLevelPrev() : param.mNextScene);
    }
}
