/*
 * Shows the start and title banners of quests and the card that offers one, and holds the player's
 * answer for whoever polls it. Each opening resets mAnswer and goes through Play or OpenCard of
 * the base class, which block touches and make IsClosed false until the banner ends or a button is
 * pressed. Load requests the banner templates and the card's window that these openings use.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CQuestEnum;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Announces quests in events, offers them to the player and keeps the answer for the script.</summary>
public sealed class QuestAcceptManager : QuestWindowManager
{
    private ANSWER mAnswer;
    /// <summary>
    /// Set by the right button of the trial dialog; nothing in this class clears it again.
    /// </summary>
    private bool mIsAddTrial;

    public enum ANSWER
    {
        NONE = 0,
        OK = 1,
        CANCEL = 2,
    }

    public void Load()
    {
        UIManager.RequestTemplate(UIQuestStartController.Template, stays: true);
        UIManager.RequestTemplate(UIQuestTitleController.Template, stays: true);
        UIManager.Load(UI_CALL_DEFINITION.QUEST_STATUS);
    }

    public ANSWER GetAnswer() => mAnswer;

    /// <summary>Whether the player of the demonstration would rather play than see the story.</summary>
    public bool GetAddTrial() => mIsAddTrial;

    public void OpenQuestStart(int quest_id)
    {
        mAnswer = ANSWER.NONE;
        var banner = UIManager.Place<UIQuestStartController>(UIQuestStartController.Template, "UI_Quest_Start");
        banner.SetQuest(quest_id);
        Play(banner, Close);
    }

    /// <summary>The banner of the story's quests.</summary>
    public void OpenQuestTitle(int quest_id)
    {
        mAnswer = ANSWER.NONE;
        var banner = UIManager.Place<UIQuestTitleController>(UIQuestTitleController.Template, "UI_Quest_Title");
        banner.SetQuest(quest_id);
        Play(banner, () =>
        {
            // Closes before the trial dialog opens, so IsClosed is already true while that dialog
            // is up.
            Close();
            if (Player.GetIsTrial()) CheckTrial();
        });
    }

    /// <summary>Offers the quest whose event plays.</summary>
    public void OpenAcceptWindow(PlayerEventParameter event_param)
    {
        // A story quest seen again gets no card: the return comes before SetUpOpen, so touches
        // stay on, and before the reset, so mAnswer keeps its last value.
        if (event_param.mMode == DefineEvent.MODE.REPLAY && IsStory(event_param.mQuestId)) return;
        mAnswer = ANSWER.NONE;
        OpenCard(AcceptQuest, CancelQuest)?.OpenForAccept(event_param);
    }

    private void AcceptQuest(int quest_id)
    {
        // Recorded before the check below, so OK stands even when the quest is not acceptable and
        // nothing is sent. The base class calls Close only after this method, so the answer is in
        // place once IsClosed is true.
        mAnswer = ANSWER.OK;
        if (!Player.GetQuestParamById(quest_id).IsAcceptable()) return;
        Player.NetworkRequestAddQuestProgress(quest_id, QUEST_STATUS.QUEST_RUNNING, null);
        SoundManager.PlaySE(COMMON_SE_ENTER_03);
    }

    /// <summary>The quest stays offered, from its first step on.</summary>
    private void CancelQuest(int quest_id)
    {
        mAnswer = ANSWER.CANCEL;
        var quest = Player.GetQuestParamById(quest_id);
        if (!quest.IsAcceptable()) return;
        // Puts the progress back to the quest's own first step, which need not be the same for all
        // quests; the status is not changed here.
        Player.SetQuestProgressById(quest_id, quest.mFirstProgress);
        SoundManager.PlaySE(COMMON_SE_CANCEL);
    }

    private void CheckTrial()
    {
        if (UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller() is not { } dialog) return;
        dialog.Open(UI_DIALOG_01_TYPE.BUTTON_02);
        dialog.SetTextDialog("<size=29>■ QUOREL　ユーザー体験会バージョン ■</size>\nお好みに合わせて以下から遊び方をお選びください。\n"
            + "<color=#817550FF>――――――――――――――――――――――――――</color>\n【物語を見たい】お話に沿ってゲームが進みます。\n"
            + "<color=red><size=27>↳</size><size=21>お時間の都合上、全てのシステムが出ない可能性がございます。</size></color>\n"
            + "【　遊びたい　】全てのシステムをお楽しみいただけます。");
        dialog.SetTextButtonLeftOK("物語を見たい");
        dialog.SetTextButtonRightCancel("遊びたい");
        dialog.SetFuncButtonLeftOK(static () => Player.SetTrialStoryPlaying(true));
        dialog.SetFuncButtonRightCancel(() => mIsAddTrial = true);
    }
}
