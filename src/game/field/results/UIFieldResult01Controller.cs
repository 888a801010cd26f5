/*
 * Plays the results of a cleared stage as a chain of states, one of which runs in each step. The
 * caller first gives the stage through SetStatusStage, then the reward items, then the found ones
 * through SetListItem, and starts with SetStateClearMoney. Gold, the clear reward and the missions
 * follow each other by polling; the found things go on by callback, as each cell reports to
 * GoOnBehind when its smoke has opened it. A touch leads through SkipAtTouch to the same end,
 * SetStateComplete, after which another touch finishes the window.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>
/// What a cleared stage has earned, one after the other: gold, the reward for clearing it, its missions, and all that was found,
/// thing by thing. A touch shows the rest at once.
/// </summary>
[Child("Reward_Sta/Money/Text_Title", Text = CCommonUiText.COMMON_UI_TEXT.UI_TEXT_FIELD_GET_COIN)]
public sealed class UIFieldResult01Controller : UIFieldResultController
{
    /// <summary>How far the list moves in a frame.</summary>
    public const float AUTO_SCROLL_SPEED = 20;

    /// <summary>Frames that a large sum takes.</summary>
    private const int CountingFrames = 30;

    [Child("Reward_Sta/Money/Text_Money")] private readonly Text mTextMoney = null!;
    [Child("Reward_Sta/Clear")] private readonly UIAnimator mAnimatorClearItem = null!;
    [Child("Reward_Sta/Clear/Text_Mission")] private readonly Text mTextClearItemTitle = null!;
    [Child("Reward_Sta/Clear")] private readonly UIStageRewardController mClearItem = null!;
    [Child("Reward_Mission/Mission_", Count = StageMission.Count)]
    private readonly UIFieldResult01MissionController[] mMissions = null!;
    [Child("List/Table_View")] private readonly UITableViewMultiController mTableViewMultiController = null!;
    [Child("List/Table_View")] private readonly ScrollView mTableViewScrollRect = null!;
    private readonly StateManager<RESULT_01_STATE> mStateManager = new();
    private readonly List<ItemGetParameter> mListItemGetParam = [];
    /// <summary>
    /// Cells made so far, added by CreateCell. Their Index tells which place they show now, which
    /// need not be their position here.
    /// </summary>
    private readonly List<UIFieldResult01ContentController> cells = [];
    private int mMoneyNow, mMoneyGoal, mMoneySpeed;
    /// <summary>
    /// Handle of the rolling counter sound, or -1 when none is held.
    /// </summary>
    private int sound = -1;

    /// <summary>Places of the list: where it moves to, and where its end is seen.</summary>
    private float mScrollDestPosition, mScrollDestPositionLast;

    /// <summary>
    /// Set by Reveal; falls when the goal is reached or a touch cuts the sequence short.
    /// </summary>
    private bool mIsAutoScroll;

    public enum RESULT_01_STATE
    {
        NONE = -1,
        WAIT = 0,
        CLEAR_MONEY = 1,
        CLEAR_ITEM = 2,
        MISSION_GAUGE_01 = 3,
        MISSION_REWARD_01 = 4,
        MISSION_GAUGE_02 = 5,
        MISSION_REWARD_02 = 6,
        GET_ITEM_SMOKE = 7,
        SKIP = 8,
        COMPLETE = 9,
    }

    /// <summary>
    /// The state that is only registered counts as well: SkipAtTouch registers SKIP and moves the
    /// list in the same step, and cells filled by that move must already see it.
    /// </summary>
    private bool IsSkipping => mStateManager.GetStateEnum() == RESULT_01_STATE.SKIP
        || (mStateManager.IsRegistNextState() && mStateManager.GetNextStateEnum() == RESULT_01_STATE.SKIP);

    private float CellWidth => mTableViewMultiController.mCellBase!.AddRect().Size.X;

    public override void Initialize()
    {
        base.Initialize();
        mStateManager.Initialize();
        mStateManager.RegistState(RESULT_01_STATE.WAIT, static () => { });
        mStateManager.RegistState(RESULT_01_STATE.CLEAR_MONEY, ProcessClearMoney);
        mStateManager.RegistState(RESULT_01_STATE.CLEAR_ITEM, ProcessClearItem);
        mStateManager.RegistState(RESULT_01_STATE.MISSION_GAUGE_01, () => ProcessMissionGauge(0));
        mStateManager.RegistState(RESULT_01_STATE.MISSION_REWARD_01, () => ProcessMissionReward(0));
        mStateManager.RegistState(RESULT_01_STATE.MISSION_GAUGE_02, () => ProcessMissionGauge(1));
        mStateManager.RegistState(RESULT_01_STATE.MISSION_REWARD_02, () => ProcessMissionReward(1));
        mStateManager.RegistState(RESULT_01_STATE.GET_ITEM_SMOKE, ProcessGetItemSmoke);
        // Does nothing by itself; the smoke of the last thing ends it through GoOnBehind.
        mStateManager.RegistState(RESULT_01_STATE.SKIP, static () => { });
        mStateManager.RegistState(RESULT_01_STATE.COMPLETE, ProcessComplete);
        mStateManager.SetInitState(RESULT_01_STATE.WAIT);
        for (int i = 0; i < mMissions.Length; i++) mMissions[i].SetNumber(i);
        mTableViewMultiController.Initialize();
        mTableViewMultiController.Setup(CreateCell, UpdateCell);
        // The player can't drag the list until SetStateComplete allows it, so that it doesn't work
        // against the automatic scrolling.
        mTableViewScrollRect.Horizontal = false;
        // Held still until the gold is counted, as ProcessClearItem takes the end of this
        // animation as its cue.
        mAnimatorClearItem.Enabled = false;
        mTextMoney.Value = "0";
    }

    /// <summary>Shows the stage as it was before, and what will be counted.</summary>
    /// <param name="is_attained">Whether it had been cleared before.</param>
    /// <param name="mission_nums">How far its missions had come.</param>
    public void SetStatusStage(int stage_id, bool is_attained, int[] mission_nums, FieldPlayerParameter field_player_param)
    {
        // Empties the list, so reward items have to be added after this call or they are lost.
        mListItemGetParam.Clear();
        var stage = CFieldStageData.GetData(stage_id);
        mMoneyGoal = field_player_param.mGoldGained;
        // Whole division, with 1 as the least so that small sums still move: 900 gold goes by 30
        // in 30 frames, 20 gold by 1 in 20 frames, and 59 gold also by 1, in 59 frames.
        mMoneySpeed = Math.Max(1, mMoneyGoal / CountingFrames);
        mTextClearItemTitle.Value = StageReward.ClearTitle(is_attained);
        mClearItem.Show(StageReward.ForClear(stage, is_attained), isKnown: true);
        for (int i = 0; i < mMissions.Length; i++)
            mMissions[i].Show(new(stage, i), mission_nums[i], field_player_param.mArrayAttainMissionNum[i], field_player_param);
    }

    /// <summary>
    /// Marked as opened from the start, so the search for the first sealed thing passes over
    /// rewards.
    /// </summary>
    public void SetClearItem(int item_id, int count, bool is_new) =>
        mListItemGetParam.Add(new(item_id) { mCount = count, mIsClear = true, mIsNew = is_new, mIsOpened = true });

    public void SetMissionItem(int item_id, int count, bool is_new) =>
        mListItemGetParam.Add(new(item_id) { mCount = count, mIsMission = true, mIsNew = is_new, mIsOpened = true });

    /// <summary>Adds what was found on the board behind the rewards, and fills the list.</summary>
    /// <param name="news">What the player hadn't known.</param>
    public void SetListItem(List<int> list_item_id, HashSet<int> news)
    {
        foreach (int id in list_item_id)
        {
            // Equal finds share a cell, but never with a reward of the same id. The ids 7, 7, 9
            // give 7 with a count of 2 and 9 with a count of 1.
            var same = mListItemGetParam.Find(i => i.mItemId == id && !i.mIsClear && !i.mIsMission);
            if (same is null)
            {
                same = new(id) { mIsNew = news.Contains(id) };
                mListItemGetParam.Add(same);
            }
            same.mCount++;
        }
        // Old cells would otherwise still be found by their Index, since CreateCell only adds.
        cells.Clear();
        mTableViewMultiController.SetData(mListItemGetParam.Count, 0);
        float content = mTableViewScrollRect.Content!.AddRect().Size.X, view = mTableViewScrollRect.Object.AddRect().Size.X;
        // Positions fall below zero towards the end: a view of 600 over a content of 1000 gives
        // -400. A content of 500 fits, and 0 keeps the list from moving.
        mScrollDestPositionLast = Math.Min(0, view - content);
    }

    /// <summary>Begins to count.</summary>
    public void SetStateClearMoney()
    {
        mMoneyNow = 0;
        StartCounting();
        mStateManager.SetNextState(RESULT_01_STATE.CLEAR_MONEY);
    }

    protected override void OnStep() => mStateManager.Update();

    private void ProcessClearMoney()
    {
        if (SkipAtTouch()) return;
        // Cut off at the goal, so the last step shows the exact sum. With no gold the goal is met
        // in the first step.
        mMoneyNow = Math.Min(mMoneyNow + mMoneySpeed, mMoneyGoal);
        mTextMoney.Value = mMoneyNow.ToStringMoney();
        if (mMoneyNow < mMoneyGoal) return;
        StopCounting();
        mAnimatorClearItem.Enabled = true;
        SoundManager.PlaySE(COMMON_SE_MISSION_CLEAR);
        mStateManager.SetNextState(RESULT_01_STATE.CLEAR_ITEM);
    }

    private void ProcessClearItem()
    {
        if (!SkipAtTouch() && mAnimatorClearItem.NormalisedTime >= 1) SetStateMissionGauge(0);
    }

    private void SetStateMissionGauge(int mission)
    {
        // The gauge must be moving before the state runs, or ProcessMissionGauge would take it for
        // finished at once.
        mMissions[mission].Count();
        StartCounting();
        mStateManager.SetNextState(mission == 0 ? RESULT_01_STATE.MISSION_GAUGE_01 : RESULT_01_STATE.MISSION_GAUGE_02);
    }

    private void ProcessMissionGauge(int mission)
    {
        if (SkipAtTouch()) return;
        var row = mMissions[mission];
        // Drawn before the check, so that the final value is shown too when the gauge has just
        // stopped.
        row.ShowCount();
        if (row.IsCounting) return;
        StopCounting();
        // True only if this play took the rate from below 1 to 1 or more; a mission fulfilled
        // earlier goes on without a celebration.
        if (row.IsFulfilled)
        {
            row.Celebrate();
            mStateManager.SetNextState(mission == 0 ? RESULT_01_STATE.MISSION_REWARD_01 : RESULT_01_STATE.MISSION_REWARD_02);
        }
        else
        {
            SetStateAfterMission(mission);
        }
    }

    private void ProcessMissionReward(int mission)
    {
        if (!SkipAtTouch() && mMissions[mission].IsCelebrated) SetStateAfterMission(mission);
    }

    private void SetStateAfterMission(int mission)
    {
        // With nothing sealed FindIndex gives -1, no cell has that place, and Reveal completes the
        // window.
        if (mission + 1 < mMissions.Length) SetStateMissionGauge(mission + 1);
        else Reveal(mListItemGetParam.FindIndex(static i => !i.mIsOpened));
    }

    private void ProcessGetItemSmoke()
    {
        if (SkipAtTouch() || !mIsAutoScroll) return;
        // From 0 to a goal of -50 the list goes to -20, -40 and -50, where the flag falls. The
        // state stays on until the cell reports that it has opened.
        float position = Math.Max(mTableViewMultiController.GetScrollPos() - AUTO_SCROLL_SPEED, mScrollDestPosition);
        mTableViewMultiController.SetScrollPos(position);
        mIsAutoScroll = position > mScrollDestPosition;
    }

    private void SetStateComplete()
    {
        // What a hurried list has passed needs no smoke when it comes into view again.
        foreach (var item in mListItemGetParam) item.mIsOpened = true;
        mTableViewScrollRect.Horizontal = true;
        Ground.ShowTouch(true);
        mStateManager.SetNextState(RESULT_01_STATE.COMPLETE);
    }

    private void ProcessComplete()
    {
        if (InputManager.IsClick(0)) Finish(COMMON_SE_PAGE);
    }

    /// <summary>Shows at a touch all that is still to come.</summary>
    private bool SkipAtTouch()
    {
        // The result tells the caller that the touch has been used, so it does nothing more in
        // this step.
        if (!InputManager.IsClick(0)) return false;
        StopCounting();
        mTextMoney.Value = mMoneyGoal.ToStringMoney();
        mAnimatorClearItem.Enabled = true;
        foreach (var mission in mMissions) mission.Hurry();
        mIsAutoScroll = false;
        // With no sealed thing there would be no smoke to report back, so completion can't be left
        // to GoOnBehind.
        if (mListItemGetParam.TrueForAll(static i => i.mIsOpened))
        {
            SetStateComplete();
            return true;
        }
        // Has to come before the list moves, because UpdateCell asks IsSkipping whether a sealed
        // cell gets its smoke at once.
        mStateManager.SetNextState(RESULT_01_STATE.SKIP);
        foreach (var cell in cells)
        {
            if (cell.IsSealed()) cell.SetStateSmoke(isQuiet: true);
        }
        SoundManager.PlaySE(COMMON_SE_ITEM_CHANGE);
        // The end must come into view: only the last thing's smoke completes the window, and it
        // needs a cell to run in.
        mTableViewMultiController.SetScrollPos(mScrollDestPositionLast);
        return true;
    }

    private void CreateCell(int index, SceneObject cell)
    {
        var content = cell.GetOrAdd<UIFieldResult01ContentController>();
        content.Initialize();
        content.SetFuncFinished(GoOnBehind);
        cells.Add(content);
    }

    private void UpdateCell(int index, SceneObject cell)
    {
        var content = cell.Get<UIFieldResult01ContentController>()!;
        content.SetItem(index, mListItemGetParam[index]);
        // Covers cells that take a sealed thing during a skip, after the loop in SkipAtTouch has
        // passed.
        if (content.IsSealed() && IsSkipping) content.SetStateSmoke(isQuiet: true);
    }

    /// <summary>Something has turned up: the next thing follows.</summary>
    private void GoOnBehind(int index)
    {
        var item = mListItemGetParam[index];
        // Kept on the thing rather than the cell, so it is still open when another cell shows it
        // later.
        item.mIsOpened = true;
        // During a skip many cells report, in any order; those before the last place just mark
        // their thing and start nothing.
        if (index == mListItemGetParam.Count - 1) SetStateComplete();
        else if (!IsSkipping) Reveal(index + 1);
    }

    /// <summary>Lets something turn up, and moves the list on when that is in its further half.</summary>
    private void Reveal(int index)
    {
        if (cells.Find(c => c.Index == index) is not { } cell)
        {
            SetStateComplete();
            return;
        }
        cell.SetStateSmoke();
        mStateManager.SetNextState(RESULT_01_STATE.GET_ITEM_SMOKE);
        if (cell.Object.AddRect().AnchoredPosition.X < mTableViewScrollRect.Object.AddRect().Size.X / 2) return;
        mIsAutoScroll = true;
        // One cell further, but not past the end: from -350 with a width of 100 and an end at
        // -400, the goal is -400 and not -450.
        mScrollDestPosition = Math.Max(mTableViewMultiController.GetScrollPos() - CellWidth, mScrollDestPositionLast);
    }

    private void StartCounting() => sound = SoundManager.PlaySE(COMMON_SE_COUNTER_ROLL, true);

    private void StopCounting()
    {
        SoundManager.StopSE(sound);
        sound = -1;
    }

    /// <summary>A cell of the list. Rewards are open from the beginning, what was found only after its smoke.</summary>
    public sealed class ItemGetParameter(int item_id)
    {
        public readonly int mItemId = item_id;
        /// <summary>
        /// Starts at 0; SetListItem raises it by one for each find, while rewards bring their count
        /// along.
        /// </summary>
        public int mCount;
        public bool mIsClear, mIsMission, mIsNew, mIsOpened;
    }
}
