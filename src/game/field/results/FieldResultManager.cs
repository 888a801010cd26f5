/*
 * Turns a cleared stage into rewards and shows them. Settle remembers the old standing, gathers
 * the rewards and sends two requests, one after the other; then Grant changes the player's data.
 * SetStateResult01 opens the first window, whose end calls SetStateResult02, and the end of that
 * one calls SetStateStageEnd. The player data and the field parameter have to be set before
 * Settle, and Grant has to run before the second window, because it fills mGrowthParameterAfter.
 * The lists are added to and not emptied, so one instance serves one stage.
 */
using static Quorel.CFieldMissionEnum;
using static Quorel.CPictureBookData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Settles a cleared stage: tells the server and gives the player everything that was earned. Two windows show it afterwards.
/// Then it's back to the world map.
/// </summary>
public sealed class FieldResultManager
{
    /// <summary>What a villager's affection grows by at least; a fifth of the stage's experience comes on top.</summary>
    private const int LoveForCompany = 100, LoveShare = 5;

    public PlayerDataManager mPlayerDataManager = null!;
    public FieldPlayerParameter mFieldPlayerParameter;
    private readonly StateManager<RESULT_MANAGER_STATE> mStateManager = new();
    /// <summary>
    /// One entry per item id, as Add in CollectRewards sums up equal items. Both requests carry
    /// this list.
    /// </summary>
    private readonly List<UserItem> rewards = [];
    /// <summary>
    /// Kept apart from the sum, so the first window can show each mission's reward by itself.
    /// </summary>
    private readonly List<StageReward> missionRewards = [];

    /// <summary>Rewards that the player hadn't known.</summary>
    private readonly HashSet<int> news = [];

    /// <summary>
    /// Two pictures of the same slots, one taken in Settle before the requests and one at the end
    /// of Grant, for the second window to set side by side.
    /// </summary>
    private GrowthParameter mGrowthParameterBefore = new(), mGrowthParameterAfter = new();
    private int stageId;

    /// <summary>Whether the stage had been cleared before, and how far its missions had come.</summary>
    private (bool IsAttained, int[] MissionNums) stageBefore;

    /// <summary>What each spirit of the deck receives; -1 without any.</summary>
    private int mSpiritExp = -1;

    public enum RESULT_MANAGER_STATE
    {
        NONE = -1,
        RESULT_01 = 0,
        RESULT_02 = 1,
        STAGE_END = 2,
    }

    public void Initialize()
    {
        mStateManager.Initialize();
        // The states have no work of their own per frame: the windows lead on through the
        // functions given to SetFuncFinished.
        mStateManager.RegistState(RESULT_MANAGER_STATE.RESULT_01, static () => { });
        mStateManager.RegistState(RESULT_MANAGER_STATE.RESULT_02, static () => { });
        mStateManager.RegistState(RESULT_MANAGER_STATE.STAGE_END, static () => { });
        // SetStateResult01 asks for no state, since this one is set from the start.
        mStateManager.SetInitState(RESULT_MANAGER_STATE.RESULT_01);
    }

    public void UpdateGame() => mStateManager.Update();

    /// <summary>Makes everything that was earned the player's, and remembers for the windows what was before.</summary>
    public void Settle()
    {
        stageId = mPlayerDataManager.GetChallengingStageId();
        // Taken now, because Grant overwrites the standing of the stage and its missions, and the
        // first window needs the old values.
        stageBefore = (mPlayerDataManager.IsAttainStage(stageId),
            [mPlayerDataManager.GetAttainStageMissionNum(stageId, 0), mPlayerDataManager.GetAttainStageMissionNum(stageId, 1)]);
        int spirits = mFieldPlayerParameter.mArraySpirit.Count(static s => s.mSpiritId > 0);
        // Divided evenly and rounded down: 100 experience among 3 spirits gives 33 each, and the
        // remaining 1 is dropped. The check for none also avoids a division by zero.
        mSpiritExp = spirits < 1 ? -1 : mFieldPlayerParameter.mExpGained / spirits;
        mGrowthParameterBefore = TakeGrowth();
        CollectRewards();
        // CollectRewards has to be done by now, as its list goes along. The items are requested in
        // the callback of the first request, and Grant is the callback of the second, so
        // experience, gold and progress stay as they were until then.
        mPlayerDataManager.NetworkRequestFinishFieldStage(stageId, true, mFieldPlayerParameter.mExpGained,
            mFieldPlayerParameter.mGoldGained, rewards, () => mPlayerDataManager.NetworkRequestAddUserItems(rewards, Grant));
    }

    /// <summary>Shows what was earned.</summary>
    public void SetStateResult01()
    {
        var window = UIManager.Open<UIFieldResult01Manager>()!.GetFieldResult01Controller();
        window.SetStatusStage(stageId, stageBefore.IsAttained, stageBefore.MissionNums, mFieldPlayerParameter);
        window.SetFuncFinished(SetStateResult02);
        // Asks with the old standing, since Grant marks the stage as attained. That way the window
        // shows the same reward that CollectRewards added.
        var clear = StageReward.ForClear(CFieldStageData.GetData(stageId), stageBefore.IsAttained);
        window.SetClearItem(clear.ItemId, clear.Count, news.Contains(clear.ItemId));
        foreach (var reward in missionRewards) window.SetMissionItem(reward.ItemId, reward.Count, news.Contains(reward.ItemId));
        window.SetListItem(mFieldPlayerParameter.mListItemId, news);
        window.SetStateClearMoney();
    }

    /// <summary>Shows who has grown.</summary>
    public void SetStateResult02()
    {
        UIManager.Close(UI_CALL_DEFINITION.FIELD_RESULT_01);
        var window = UIManager.Open<UIFieldResult02Manager>()!.GetFieldResult02Controller();
        // True until both the spirit and the villager events are opened; one of them alone isn't
        // enough to end it.
        window.SetTutorial(!(FieldPlayerManager.IsOpened(CQuestEventDefine.QUEST_EVENT_ENUM.FIELD_SPIRIT, mPlayerDataManager)
            && FieldPlayerManager.IsOpened(CQuestEventDefine.QUEST_EVENT_ENUM.FIELD_VILLAGER, mPlayerDataManager)));
        window.SetStatus(mPlayerDataManager, mFieldPlayerParameter, mSpiritExp);
        var (before, after) = (mGrowthParameterBefore, mGrowthParameterAfter);
        window.SetPlayerParamBefore(before.mPlayerLevel, before.mPlayerExp);
        window.SetPlayerParamAfter(after.mPlayerLevel, after.mPlayerExp);
        window.SetSpiritParamBefore(before.mArraySpiritLevel, before.mArraySpiritExp);
        window.SetSpiritParamAfter(after.mArraySpiritLevel, after.mArraySpiritExp);
        window.SetVillagerParamBefore(before.mArrayVillagerLevel, before.mArrayVillagerExp);
        window.SetVillagerParamAfter(after.mArrayVillagerLevel, after.mArrayVillagerExp);
        window.SetFuncFinished(SetStateStageEnd);
        window.SetStatePlayer();
        mStateManager.SetNextState(RESULT_MANAGER_STATE.RESULT_02);
    }

    public void SetStateStageEnd()
    {
        SceneStateManager.ChangeScene(DefineScene.SCENE.WORLD);
        mStateManager.SetNextState(RESULT_MANAGER_STATE.STAGE_END);
    }

    /// <summary>For clearing the stage, for missions fulfilled for the first time, and what was found: each thing once.</summary>
    private void CollectRewards()
    {
        var stage = CFieldStageData.GetData(stageId);
        Add(StageReward.ForClear(stage, stageBefore.IsAttained));
        for (int i = 0; i < StageMission.Count; i++)
        {
            // A mission pays if it was fulfilled in this run and not before. The second question
            // goes to the live data, so this must run before Grant stores the mission.
            if (!mFieldPlayerParameter.mArrayAttainMissionFlag[i] || mPlayerDataManager.IsAttainStageMission(stageId, i)) continue;
            missionRewards.Add(StageReward.ForMission(stage, i));
            Add(missionRewards[^1]);
        }
        // Each find counts as 1. If clearing gives 2 of an item and 3 more were found, rewards
        // holds a single entry with num 5.
        foreach (int item in mFieldPlayerParameter.mListItemId) Add(new(item, 1));
        // Asked after the summing, once per item, and before the items are requested, so it tells
        // what the player knew before this stage's rewards.
        foreach (var reward in rewards)
        {
            if (!mPlayerDataManager.IsDiscovered(PICTURE_BOOK.ITEM, reward.item_id)) news.Add(reward.item_id);
        }

        void Add(StageReward reward)
        {
            // Raises the number in the entry that is already in the list, and makes a new one for
            // the first of its kind.
            if (rewards.Find(r => r.item_id == reward.ItemId) is { } same) same.num += reward.Count;
            else rewards.Add(new() { item_id = reward.ItemId, num = reward.Count });
        }
    }

    /// <summary>Gives everything but the items, which the player has by now.</summary>
    private void Grant()
    {
        // A read-only reference, so the parameter is neither copied nor changed here.
        ref readonly var play = ref mFieldPlayerParameter;
        mPlayerDataManager.IncreaseExp(play.mExpGained);
        mPlayerDataManager.IncreaseGold(play.mGoldGained);
        foreach (var spirit in play.mArraySpirit)
        {
            if (spirit.mSpiritId >= 0) mPlayerDataManager.IncreaseSpiritExp(spirit.mSpiritId, mSpiritExp);
        }
        var stage = CFieldStageData.GetData(stageId);
        foreach (int villager in play.mArrayFieldVillagerId)
        {
            if (villager < 0) continue;
            // This starts from the stage's own experience, not from what was gained on it. With
            // 200 and a rate of 1.5 the share is 1.5 * 40 = 60, cut to a whole number, and with
            // the 100 for company the villager gets 160.
            int share = (int)(mPlayerDataManager.GetLovelityUpRate(villager) * (stage.mExp / LoveShare));
            mPlayerDataManager.IncreaseLoveExp(villager, share + LoveForCompany);
        }
        mPlayerDataManager.SetAttainStage(stageId, true);
        for (int i = 0; i < StageMission.Count; i++)
        {
            bool isAttained = play.mArrayAttainMissionFlag[i];
            // All trees and all chests are to be found in one go.
            var kind = new StageMission(stage, i).Kind;
            // Other missions keep a count that falls short of the goal, but 4 of 5 trees are
            // stored as 0. A fulfilled mission keeps its number whatever its kind.
            bool isKept = isAttained || kind is not (FIELD_MISSION.ALL_TREE or FIELD_MISSION.ALL_TREASURE);
            mPlayerDataManager.SetAttainStageMission(stageId, i, isAttained, isKept ? play.mArrayAttainMissionNum[i] : 0);
        }
        mPlayerDataManager.AddDefeatEnemy(play.mDictionaryDefeatEnemy);
        // Comes last, so that it sees the increases above.
        mGrowthParameterAfter = TakeGrowth();
    }

    /// <summary>
    /// Reads the player's current data, so the moment of the call decides whether it gives the old
    /// or the new standing. Spirits and villagers stay in the order of their slots, which lets the
    /// two results be compared by index.
    /// </summary>
    private GrowthParameter TakeGrowth()
    {
        var growth = new GrowthParameter
        {
            mPlayerLevel = mPlayerDataManager.GetLevel(), mPlayerExp = mPlayerDataManager.GetExp(),
        };
        var deck = mPlayerDataManager.GetArraySpiritDeckParameter();
        // The deck must have at least as many slots as the growth arrays, which are 3 long.
        for (int i = 0; i < growth.mArraySpiritLevel.Length; i++)
            (growth.mArraySpiritLevel[i], growth.mArraySpiritExp[i]) = (deck[i].mLevel, deck[i].mExp);
        for (int i = 0; i < growth.mArrayVillagerLevel.Length; i++)
        {
            int villager = mFieldPlayerParameter.mArrayFieldVillagerId[i];
            // Leaves level and experience of the slot at -1 and asks for no affection.
            if (villager < 0) continue;
            var love = mPlayerDataManager.GetLoveParam(villager);
            (growth.mArrayVillagerLevel[i], growth.mArrayVillagerExp[i]) = (love.GetLovelityLevel(), love.mExp);
        }
        return growth;
    }

    /// <summary>The levels of everybody who took part, and their experience in them. Villagers who didn't have level -1.</summary>
    private sealed class GrowthParameter
    {
        /// <summary>
        /// The lengths also set how many slots TakeGrowth reads, 3 spirits and 2 villagers. Longer
        /// arrays would need a deck and a villager list of at least that length.
        /// </summary>
        public readonly int[] mArraySpiritLevel = [-1, -1, -1], mArraySpiritExp = [-1, -1, -1];
        public readonly int[] mArrayVillagerLevel = [-1, -1], mArrayVillagerExp = [-1, -1];
        public int mPlayerLevel, mPlayerExp;
    }
}
