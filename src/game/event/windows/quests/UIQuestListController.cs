/*
 * Fills one table with the player's quests, either those under way or those completed, as
 * mIsCompleted says. Initialize ties the table and the first toggle to their callbacks; UpdateList
 * then rebuilds mListQuest, and the table draws each row from it by index. A row's list button
 * opens the quest cards, while its event button stores the quest in mSelectQuestId and calls the
 * listener, which can read it through GetSelectQuestId.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>Quests that are under way on one tab, those that are done on the other. A touch opens a quest's card.</summary>
[Child("Under/Toggle_01/Text_Button", Text = ID_UI_TEXT_0000016)]
[Child("Under/Toggle_02/Text_Button", Text = ID_UI_TEXT_0301003)]
public sealed class UIQuestListController : UIWindowController
{
    [Child("Table_View")] private readonly UITableViewController mTableViewController = null!;
    [Child("Text_QuestNothing")] private readonly Text mTextQuestNothing = null!;
    [Child("Under/Toggle_01")] private readonly UIToggleController mToggleController01 = null!;
    [Child("Under/Toggle_02")] private readonly UIToggleController mToggleController02 = null!;
    private readonly List<int> mListQuest = [];
    private Action? mFuncOnClickEventButton;
    private bool mIsCompleted;
    /// <summary>
    /// Stays -1 until an event button is touched or SetReOpen is called.
    /// </summary>
    private int mSelectQuestId = -1;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public override void Initialize()
    {
        base.Initialize();
        mTableViewController.Initialize();
        mTableViewController.Setup(CreateListButton, UpdateListButton);
        mToggleController01.SetSoundSE(COMMON_SE_ENTER_01);
        mToggleController02.SetSoundSE(COMMON_SE_ENTER_01);
        mToggleController01.SetListenerOnClick(isOn =>
        {
            // One listener serves both tabs: the first toggle going off means that the second tab
            // is shown.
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
        mSelectQuestId = quest_id;
        // The quest's own status picks the tab, so that the list built below contains the quest if
        // it has appeared and its chapter is open.
        mIsCompleted = Player.GetQuestParamById(quest_id).mStatus == QUEST_STATUS.QUEST_COMPLETE;
        (mIsCompleted ? mToggleController02 : mToggleController01).SetOn(true);
        UpdateList();
        mFuncOnClickEventButton?.Invoke();
    }

    public void UpdateList()
    {
        mListQuest.Clear();
        foreach (var quest in Player.GetListQuest())
        {
            // Keeps a quest only if its state matches the tab: on the first tab mIsCompleted is
            // false, so a completed quest gives false != true and is skipped.
            if (!quest.IsAppeared() || mIsCompleted != (quest.mStatus == QUEST_STATUS.QUEST_COMPLETE)) continue;
            var row = CQuestData.GetData(quest.mQuestId);
            if (Chapter.IsOpen(row.mChapterId, row.mChapterIdEn)) mListQuest.Add(quest.mQuestId);
        }
        mTableViewController.SetData(mListQuest.Count, 0);
        mTextQuestNothing.Object.IsActive = mListQuest.Count == 0;
        mTextQuestNothing.Value = UIManager.GetCommonUIText(mIsCompleted ? ID_UI_TEXT_0301002 : ID_UI_TEXT_0301001);
    }

    private void CreateListButton(int index, SceneObject cell) => cell.GetOrAdd<UIButtonQuestListController>().Initialize();

    private void UpdateListButton(int index, SceneObject cell)
    {
        // Copied out of the list for the event button, which thus keeps its quest even if
        // mListQuest is refilled before the touch.
        int quest = mListQuest[index];
        // What was brought or beaten meanwhile counts.
        Player.GetQuestParamById(quest).CheckAchieved(null, EVENT_TRIGGER.MAX);
        var row = cell.Get<UIButtonQuestListController>()!;
        row.SetQuest(quest);
        row.SetListButtonListener(() =>
        {
            // The card window keeps a reference to this same list, so clearing or refilling
            // mListQuest also changes what its cards look up by index.
            SoundManager.PlaySE(COMMON_SE_PAGE);
            UIManager.Open<UIQuestStatusManager>()?.GetUIQuestStatusController().OpenForList(mListQuest, index);
        });
        row.SetEventButtonListener(() =>
        {
            SoundManager.PlaySE(COMMON_SE_WINDOW_OPEN);
            // Set before the call, so that the listener finds the new id in GetSelectQuestId.
            mSelectQuestId = quest;
            mFuncOnClickEventButton?.Invoke();
        });
    }
}
