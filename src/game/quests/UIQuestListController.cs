/*
 * Lists the player's quests in a table, split by a toggle into unfinished and completed ones and
 * sorted in a chosen order. Tab, sort and direction are kept in fields, and whatever changes them
 * calls UpdateList, which rebuilds mListQuest; the table then has UpdateListButton fill a row from
 * that list by its index. A touch on a row opens the cards over the same list, while the row's
 * event button stores the quest's id and calls the function set from outside, which can read it
 * through GetSelectQuestId.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CQuestEnum;
using static Quorel.CQuestListSortCategoryData;

namespace Quorel;

/// <summary>Quests that are under way on one tab, those that are done on the other. A touch opens a quest's card.</summary>
[Child("Under/Toggle_01/Text_Button", Text = ID_UI_TEXT_0000016)]
[Child("Under/Toggle_02/Text_Button", Text = ID_UI_TEXT_0301003)]
public sealed class UIQuestListController : UIWindowController
{
    /// <summary>The orders that are offered: quests have neither a level nor a day of their end.</summary>
    private static readonly int[] sorts =
        [(int)QUEST_SORT_CATEGORY.APPEAR, (int)QUEST_SORT_CATEGORY.PROGRESS, (int)QUEST_SORT_CATEGORY.NAME];

    [Child("Button_Sort", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerSort = null!;
    [Child("Button_Sort/Text_Sort")] private readonly Text mTextSort = null!;
    [Child("Table_View")] private readonly UITableViewController mTableViewController = null!;
    [Child("Text_QuestNothing")] private readonly Text mTextQuestNothing = null!;
    [Child("Under/Toggle_01")] private readonly UIToggleController mToggleController01 = null!;
    [Child("Under/Toggle_02")] private readonly UIToggleController mToggleController02 = null!;
    /// <summary>
    /// Ids in the order shown, so a position here is a row's index. The cards are handed this same
    /// list object, so a refill also changes what they read.
    /// </summary>
    private readonly List<int> mListQuest = [];
    private Action? mFuncOnClickEventButton;
    private QUEST_SORT_CATEGORY mSelectedSort;
    private bool mIsCompleted, mIsDownSort;
    /// <summary>
    /// Stays -1 until an event button or SetReOpen has chosen a quest.
    /// </summary>
    private int mSelectQuestId = -1;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public override void Initialize()
    {
        base.Initialize();
        mTableViewController.Initialize();
        mTableViewController.Setup(CreateListButton, UpdateListButton);
        mButtonControllerSort.SetListenerOnClick(OpenSort);
        mToggleController01.SetSoundSE(COMMON_SE_ENTER_01);
        mToggleController02.SetSoundSE(COMMON_SE_ENTER_01);
        // One listener serves both tabs: the first toggle going off means that the completed
        // quests are wanted.
        mToggleController01.SetListenerOnClick(isOn =>
        {
            mIsCompleted = !isOn;
            UpdateList();
        });
    }

    /// <summary>The quest whose events are to be shown.</summary>
    public int GetSelectQuestId() => mSelectQuestId;

    public void SetFuncOnClickEventButton(Action action) => mFuncOnClickEventButton = action;

    /// <summary>Shows the events of a quest again.</summary>
    public void SetReOpen(int quest_id)
    {
        // The id is stored before the function below runs, because that function gets no argument
        // and has to ask GetSelectQuestId.
        mSelectQuestId = quest_id;
        mIsCompleted = Player.GetQuestParamById(quest_id).mStatus == QUEST_STATUS.QUEST_COMPLETE;
        (mIsCompleted ? mToggleController02 : mToggleController01).SetOn(true);
        // Called here directly, so that the list fits the tab whether or not SetOn reaches the
        // toggle's listener.
        UpdateList();
        mFuncOnClickEventButton?.Invoke();
    }

    public void UpdateList()
    {
        mListQuest.Clear();
        var quests = Player.GetListQuest().Order(Comparer<PlayerQuestParameter>.Create(QuestCompare));
        // Reversing turns equals round too: under APPEAR, where every pair compares as 0, quests
        // 4, 7, 9 become 9, 7, 4.
        foreach (var quest in mIsDownSort ? quests.Reverse() : quests)
        {
            // A quest stays only if it has appeared and its being completed agrees with the tab.
            if (!quest.IsAppeared() || mIsCompleted != (quest.mStatus == QUEST_STATUS.QUEST_COMPLETE)) continue;
            var row = CQuestData.GetData(quest.mQuestId);
            if (Chapter.IsOpen(row.mChapterId, row.mChapterIdEn)) mListQuest.Add(quest.mQuestId);
        }
        mTextSort.Value = NameOf((int)mSelectedSort) + " "
            + UIManager.GetCommonUIText(mIsDownSort ? UI_TEXT_SORT_FILTER_SORT_DOWN_2 : UI_TEXT_SORT_FILTER_SORT_UP_2);
        mTableViewController.SetData(mListQuest.Count, 0);
        mTextQuestNothing.Object.IsActive = mListQuest.Count == 0;
        mTextQuestNothing.Value = UIManager.GetCommonUIText(mIsCompleted ? ID_UI_TEXT_0301002 : ID_UI_TEXT_0301001);
    }

    public void SelectSort(QUEST_SORT_CATEGORY sort, bool is_down_sort)
    {
        (mSelectedSort, mIsDownSort) = (sort, is_down_sort);
        UpdateList();
    }

    /// <summary>Gives a quest back to who offered it; it can be taken again from its beginning.</summary>
    public void RetireQuest(int quest_id)
    {
        // The cards read the very list that UpdateList clears below, so their window is closed
        // first.
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.QUEST_STATUS);
        Player.NetworkRequestAddQuestProgress(quest_id, QUEST_STATUS.QUEST_ENABLE, null);
        // The progress goes back to its first value before the save, so that the saved data
        // includes the change.
        Player.SetQuestProgressById(quest_id, Player.GetQuestParamById(quest_id).mFirstProgress);
        Player.SavePlayerData();
        UpdateList();
    }

    private static string NameOf(int sort) => CQuestListSortText.GetData(CQuestListSortCategoryData.GetData(sort).mTextId).mSortName ?? "";

    /// <summary>Among equals the order stays in which the quests came.</summary>
    private int QuestCompare(PlayerQuestParameter a, PlayerQuestParameter b) => mSelectedSort switch
    {
        QUEST_SORT_CATEGORY.PROGRESS => a.mProgress.CompareTo(b.mProgress),
        QUEST_SORT_CATEGORY.NAME =>
            string.Compare(QuestTexts.Title(a.mQuestId), QuestTexts.Title(b.mQuestId), StringComparison.CurrentCulture),
        _ => 0,
    };

    /// <summary>
    /// The popup deals in positions within sorts, not in enum values: position 2 comes back as
    /// NAME.
    /// </summary>
    private void OpenSort() => SortPopup.AskOrder(sorts, NameOf, Array.IndexOf(sorts, (int)mSelectedSort), mIsDownSort,
        (index, is_down_sort) => SelectSort((QUEST_SORT_CATEGORY)sorts[index], is_down_sort));

    private void CreateListButton(int index, SceneObject cell) => cell.GetOrAdd<UIButtonQuestListController>().Initialize();

    private void UpdateListButton(int index, SceneObject cell)
    {
        int quest = mListQuest[index];
        // What was brought or beaten meanwhile counts.
        Player.GetQuestParamById(quest).CheckAchieved(null, EVENT_TRIGGER.MAX);
        var row = cell.Get<UIButtonQuestListController>()!;
        row.SetQuest(quest);
        row.SetListButtonListener(() =>
        {
            SoundManager.PlaySE(COMMON_SE_PAGE);
            UIManager.Open<UIQuestStatusManager>()?.GetUIQuestStatusController().OpenForList(mListQuest, index, RetireQuest);
        });
        // Uses the id taken when the row was filled, so a later refill of mListQuest can't change
        // which quest is meant.
        row.SetEventButtonListener(() =>
        {
            SoundManager.PlaySE(COMMON_SE_WINDOW_OPEN);
            mSelectQuestId = quest;
            mFuncOnClickEventButton?.Invoke();
        });
    }
}
