/*
 * Asks about, celebrates and pays out a finished quest. OpenResultWindow only records the player's
 * answer, which GetAnswer hands on. OpenQuestClearWindow plays the clear scene and, outside a
 * replay, opens the result window and asks the server to mark the quest complete. The reply leads
 * to AddQuestReward, which raises experience, gold and love, collects the item rewards, and at
 * last fills in the result window and runs the delegate. That delegate has to be set before then
 * to have an effect.
 */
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

    /// <summary>
    /// Asks ahead for the template that OpenQuestClearWindow places and for the result window that
    /// follows it.
    /// </summary>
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
        // A replayed story quest leaves at once: no card is opened and mAnswer stays as it was.
        if (event_param.mMode == DefineEvent.MODE.REPLAY && IsStory(event_param.mQuestId)) return;
        OpenCard(_ => Answer(ANSWER.OK, COMMON_SE_ENTER_03), _ => Answer(ANSWER.CANCEL, COMMON_SE_CANCEL))
            ?.OpenForReport(event_param);

        void Answer(ANSWER answer, CCommonSoundDefine.COMMON_SOUND_ENUM sound)
        {
            mAnswer = answer;
            SoundManager.PlaySE(sound);
        }
    }

    /// <summary>Celebrates the quest whose event plays; unless it is a replay, the rewards follow.</summary>
    public void OpenQuestClearWindow(PlayerEventParameter event_param)
    {
        bool isReplay = event_param.mMode == DefineEvent.MODE.REPLAY;
        if (isReplay && IsStory(event_param.mQuestId)) return;
        SoundManager.ChangeBGMVolume(0.5f, 0);
        Play(UIManager.Place<UIQuestClearController>(UIQuestClearController.Template, "UI_Quest_Clear"), () =>
        {
            if (isReplay)
            {
                Close();
                return;
            }
            // Comes before the request, because the reply's handlers rely on
            // mQuestResultController being set.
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
            // Goes on only in a trial where GetIsTrialAdd is still false; otherwise all is done
            // once the windows are closed and the music is back at full volume.
            if (!Player.GetIsTrial() || Player.GetIsTrialAdd()) return;
            mAddTrial = true;
            CongratulationsTrial();
        });
    }

    private void AddQuestReward(int quest_id)
    {
        SystemLog.OutputLogMessage("クエスト通信完了");
        IncreaseQuestReward(quest_id);
        var quest = CQuestData.GetData(quest_id);
        var items = new List<UserItem>();
        Add(quest.mReward01ItemId, quest.mReward01LayoutObjectID, quest.mReward01Num);
        Add(quest.mReward02ItemId, quest.mReward02LayoutObjectID, quest.mReward02Num);
        // With an item and a piece of furniture as rewards, items holds one entry and End waits
        // for the server. With furniture alone, or nothing, it is empty, no request is sent and
        // End runs at once.
        if (items.Count == 0) End("報酬追加完了");
        else Player.NetworkRequestAddUserItems(items, () => End("アイテム追加完了"));

        // An item id other than -1 wins, and the furniture id is then not looked at; with both at
        // -1 the slot gives nothing. Furniture goes straight to the player's data instead of into
        // the item request.
        void Add(int item, int furniture, int count)
        {
            if (item != -1) items.Add(new() { item_id = item, num = count });
            else if (furniture != -1) Player.AddLayoutObject(furniture, 0, count);
        }

        void End(string note)
        {
            SystemLog.OutputLogMessage(note);
            SoundManager.PlaySE(COMMON_SE_ENTER_03);
            mQuestResultController!.SetInfo(quest_id);
            // What it takes from the player asks the server too, which answers one request after the other.
            mAddEventEndDelegate?.Invoke();
        }
    }

    private void IncreaseQuestReward(int quest_id)
    {
        var quest = CQuestData.GetData(quest_id);
        var result = mQuestResultController!;
        // The result window gets figures from before and after, so the order matters: level,
        // experience and that level's mNext are handed over first, since IncreaseExp may change
        // what GetLevel and GetExp return.
        result.SetExp(Player.GetLevel(), Player.GetExp(), CPlayerLevelData.GetData(Player.GetLevel()).mNext);
        Player.IncreaseExp(quest.mExp);
        Player.IncreaseGold(quest.mMoney);
        result.SetExpAfter(Player.GetLevel(), Player.GetExp());
        var love = Player.GetLoveParam(quest.mOffererID);
        // A negative level leaves love out: no offerer is set in the result window and no love
        // experience is added.
        if (love.mLevel >= 0)
        {
            result.SetOfferId(quest.mOffererID);
            result.SetLoveParam(love);
            Player.IncreaseLoveExp(quest.mOffererID, quest.mLovelity);
            result.SetLoveParamAfter(Player.GetLoveParam(quest.mOffererID));
        }
        SystemLog.OutputLogMessage("経験値・お金・ラブリティの追加");
    }

    private static void CongratulationsTrial()
    {
        if (UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller() is not { } dialog) return;
        dialog.Open(UI_DIALOG_01_TYPE.BUTTON_01);
        dialog.SetTextDialog("<size=30>ヒナワの森クリアおめでとうございます！</size>\n\n体験会での物語はここまでです。\n"
            + "各種アイテム・家具などをプレゼント致しますので、\n残りの時間もクオレルワールドをご堪能ください！\n"
            + "住人もたくさん来てるので、ぜひ話してみてくださいね。");
    }
}
