/*
 * Shows quests as cards in a table, in one of three modes that share a single path. Each Open
 * method goes through Fill, which stores the mode and the ids and then gives the table its count;
 * the table has CreateStatus wire a card and UpdateStatus fill it. The answers on a card come back
 * here with the quest's id and are passed on to the actions set from outside. Giving up a quest
 * goes through a dialog first.
 */
using System.Collections;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Cards of quests: one that is offered or can be reported, with the two answers, or all of a list to leaf through.
/// </summary>
public sealed class UIQuestStatusController : UIWindowController
{
    [Child("Table_View")] private readonly UITableViewController mTableViewController = null!;
    private List<int> mListQuest = [];
    private TYPE mType;
    private Action<int>? mActionOk, mActionCancel, mActionRetire;

    public enum TYPE
    {
        LIST = 0,
        ACCEPT = 1,
        REPORT = 2,
    }

    public override void Initialize()
    {
        base.Initialize();
        mTableViewController.Initialize();
        mTableViewController.Setup(CreateStatus, UpdateStatus);
        mTableViewController.SetScrollSound(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
    }

    /// <param name="list_quest">Ids of quests.</param>
    /// <param name="init_index">Which of them is seen first.</param>
    /// <param name="retire">Hears of a quest that the player has given up; without it, none can be.</param>
    public void OpenForList(List<int> list_quest, int init_index, Action<int>? retire)
    {
        // Stored before Fill, because the cards look at it to decide whether giving up is offered.
        mActionRetire = retire;
        Fill(TYPE.LIST, list_quest, init_index);
    }

    public void OpenForAccept(PlayerEventParameter event_param) => Fill(TYPE.ACCEPT, [event_param.mQuestId], 0);

    public void OpenForReport(PlayerEventParameter event_param) => Fill(TYPE.REPORT, [event_param.mQuestId], 0);

    public void SetOkAction(Action<int> action) => mActionOk = action;

    public void SetCancelAction(Action<int> action) => mActionCancel = action;

    /// <summary>
    /// The fields are set before SetData, since UpdateStatus reads them for the cards. The list is
    /// kept as it was handed over, not copied.
    /// </summary>
    private void Fill(TYPE type, List<int> quests, int first)
    {
        mType = type;
        mListQuest = quests;
        mTableViewController.ActiveScroll = type == TYPE.LIST;
        mTableViewController.SetData(quests.Count, first);
    }

    private void CreateStatus(int index, SceneObject cell)
    {
        var card = cell.GetOrAdd<UIQuestStatusItemController>();
        card.Initialize();
        // These functions look up the actions when touched, so the actions may be set or replaced
        // after the card was made.
        card.SetAnswers(quest => mActionOk?.Invoke(quest), quest =>
        {
            if (mActionCancel is null) return;
            // The quest stays where it is.
            EventOccurrenceManager.SetStopNextProgress();
            mActionCancel(quest);
        }, AskToRetire);
    }

    /// <summary>
    /// The mode is checked as well, because mActionRetire may remain from an earlier list when a
    /// single quest is opened.
    /// </summary>
    private void UpdateStatus(int index, SceneObject cell) =>
        cell.Get<UIQuestStatusItemController>()!.UpdateContent(mListQuest[index], mType, mType == TYPE.LIST && mActionRetire is not null);

    private void AskToRetire(int quest_id)
    {
        // Without a dialog nothing is given up, as there is no one to confirm it.
        if (OpenDialog(UI_DIALOG_01_TYPE.BUTTON_02, quest_id, UI_TEXT_DIALOG_01_QUEST_02) is not { } dialog) return;
        dialog.SetTextButtonLeftOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000001));
        dialog.SetTextButtonRightCancel(UIManager.GetCommonUIText(ID_UI_TEXT_0000003));
        dialog.SetFuncButtonLeftOK(() =>
        {
            mActionRetire?.Invoke(quest_id);
            StartRoutine(TellRetired(quest_id));
        });
        dialog.SetFuncButtonRightCancel(null);
    }

    private IEnumerator TellRetired(int quest_id)
    {
        // The question closes only after its answer has run.
        yield return null;
        OpenDialog(UI_DIALOG_01_TYPE.BUTTON_01, quest_id, UI_TEXT_DIALOG_01_QUEST_03);
    }

    /// <summary>
    /// Joins a common opening, the quest's title and the given ending into one text. Gives null if
    /// the window can't be opened, which callers must expect.
    /// </summary>
    private static UIWindowDialog01Controller? OpenDialog(UI_DIALOG_01_TYPE type, int quest_id, CCommonUiText.COMMON_UI_TEXT ending)
    {
        var dialog = UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller();
        dialog?.Open(type);
        dialog?.SetTextDialog(
            UIManager.GetCommonUIText(UI_TEXT_DIALOG_01_QUEST_01) + QuestTexts.Title(quest_id) + UIManager.GetCommonUIText(ending));
        return dialog;
    }
}
