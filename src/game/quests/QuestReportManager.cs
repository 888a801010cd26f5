using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CQuestEnum;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Lets the player report a quest in its last event, celebrates it, and hands out what it earns as soon as the server knows of it.
/// </summary>
public sealed class QuestReportManager : QuestWindowManager
{
    /// <summary>Events in which nothing is reported go on as if it had been.</summary>
    private ANSWER mAnswer = ANSWER.OK;

    private AddEventEndDelegate? mAddEventEndDelegate;
    private UIQuestResultController? mQuestResultController;
    private bool mAddTrial;

    public delegate void AddEventEndDelegate();

    public enum ANSWER
    {
        NONE = -1,
        CANCEL = 0,
        OK = 1,
    }

    public void Load()
    {
        UIManager.RequestTemplate(UIQuestClearController.Template, stays: true);
        UIManager.Load(UI_CALL_DEFINITION.LOVE_LEVEL_UP);
        UIManager.Load(UI_CALL_DEFINITION.QUEST_RESULT);
    }

    /// <summary>Runs when the rewards are given.</summary>
    public void SetAddItemDelegate(Action action) => mAddEventEndDelegate = new(action);

    public ANSWER GetAnswer() => mAnswer;

    /// <summary>Whether the player of the demonstration has seen the story to its end.</summary>
    public bool GetAddTrial() => mAddTrial;

    /// <summary>Asks whether the quest whose event plays is to be reported.</summary>
    public void OpenResultWindow(PlayerEventParameter event_param)
    {
        if (event_param.mMode == DefineEvent.MODE.REPLAY && IsStory(event_param.mQuestId)) return;
        OpenCard(_ => Answer(ANSWER.OK, COMMON_SE_ENTER_03), _ => Answer(ANSWER.CANCEL, COMMON_SE_CANCEL))
            ?.OpenForReport(event_param);

        void Answer(ANSWER answer, CCommonSoundDefine.COMMON_SOUND_ENUM sound)
        {
            mAnswer = answer;
            SoundManager.PlaySE(sound);
        }
    }

    /// <summary>Celebrates the quest whose event plays; unless it was complete before, as in a replay, the rewards follow.</summary>
    public void OpenQuestClearWindow(PlayerEventParameter event_param)
    {
        bool isReplay = event_param.mMode == DefineEvent.MODE.REPLAY
            || Player.GetQuestParamById(event_param.mQuestId).mStatus == QUEST_STATUS.QUEST_COMPLETE;
        if (isReplay && IsStory(event_param.mQuestId)) return;
        SoundManager.ChangeBGMVolume(0.5f, 0);
        Play(UIManager.Place<UIQuestClearController>(UIQuestClearController.Template, "UI_Quest_Clear"), () =>
        {
            if (isReplay)
            {
                Close();
                return;
            }
            OpenResultProductionWindow();
            Player.NetworkRequestAddQuestProgress(
                event_param.mQuestId, QUEST_STATUS.QUEST_COMPLETE, () => AddQuestReward(event_param.mQuestId));
        });
    }

    private void OpenResultProductionWindow()
    {
        mQuestResultController = UIManager.Open<UIQuestResultManager>()!.GetUIQuestStatusController();
        mQuestResultController.SetEnableUI(false);
        mQuestResultController.SetEndAction(() =>
        {
            UIManager.Close(UI_CALL_DEFINITION.QUEST_RESULT);
            Close();
            UIManager.GetStatusBar().IsActive = false;
            SoundManager.ChangeBGMVolume(1, 0);
            if (!Player.GetIsTrial() || Player.GetIsTrialAdd()) return;
            mAddTrial = true;
            CongratulationsTrial();
        });
    }

    private void AddQuestReward(int quest_id)
    {
        SystemLog.OutputLogMessage("クエスト通信完了");
        IncreaseQuestReward(quest_id);
        EventOccurrenceManager.AddRewardThings(quest_id, () =>
        {
            SystemLog.OutputLogMessage("報酬追加完了");
            SoundManager.PlaySE(COMMON_SE_ENTER_03);
            mQuestResultController!.SetInfo(quest_id);
            // What it takes from the player asks the server too, which answers one request after the other.
            mAddEventEndDelegate?.Invoke();
        });
    }

    /// <summary>Tells the result's window how things stand before and after.</summary>
    private void IncreaseQuestReward(int quest_id)
    {
        int offerer = CQuestData.GetData(quest_id).mOffererID;
        var result = mQuestResultController!;
        result.SetExp(Player.GetLevel(), Player.GetExp(), CPlayerLevelData.GetData(Player.GetLevel()).mNext);
        var love = Player.GetLoveParam(offerer);
        if (love.mLevel >= 0)
        {
            result.SetOfferId(offerer);
            result.SetLoveParam(love);
        }
        EventOccurrenceManager.IncreaseReward(quest_id);
        result.SetExpAfter(Player.GetLevel(), Player.GetExp());
        if (love.mLevel >= 0) result.SetLoveParamAfter(Player.GetLoveParam(offerer));
        SystemLog.OutputLogMessage("経験値・お金・ラブリティの追加");
    }

    private static void CongratulationsTrial()
    {
        if (UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller() is not { } dialog) return;
        dialog.Open(UI_DIALOG_01_TYPE.BUTTON_01);
        dialog.SetTextDialog("<size=30>はじめての土地クリアおめでとうございます！</size>\n\n体験会での物語はここまでです。\n"
            + "各種アイテム・家具などをプレゼント致しますので、\n残りの時間もクオレルワールドをご堪能ください！\n"
            + "住人もたくさん来てるので、ぜひ話してみてくださいね。");
    }
}
