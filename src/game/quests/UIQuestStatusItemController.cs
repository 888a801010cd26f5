/*
 * Fills one card from a quest's data and the player's progress in it. The table's owner calls
 * Initialize, then SetAnswers, and then UpdateContent for the quest to be shown. The buttons hand
 * over mQuestId as it is when touched, so a card can be refilled with another quest without wiring
 * them again. The mode decides on stamps, buttons and animation, while ShowRequest works out the
 * step to describe.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CQuestEnum;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The card of a quest: who asks for what, how far it is, and what it earns.</summary>
[Template(DefineResource.PATH_PREFAB_UI_QUEST + "UI_Quest_Status_Info")]
[Child("Information/EventTitle/Text_Title", Text = ID_UI_TEXT_0302001)]
[Child("Information/Achievement/Text_Title", Text = UI_TEXT_PICTURE_BOOK_ACHIEVEMENT)]
[Child("Reward/Text_Title", Text = ID_UI_TEXT_0302002)]
[Child("Button_Retire/Text_Button", Text = ID_UI_TEXT_0302007)]
public sealed class UIQuestStatusItemController : UIWindowController
{
    /// <summary>
    /// Completed by One, Two, Clear or List in UpdateContent; each result must be the name of a
    /// state in the animator.
    /// </summary>
    private const string State = "UI_Quest_Status_Info_Controller_Usually_";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("QuestTitle/Text_QuestTitle")] private readonly Text mTextQuestTitle = null!;
    [Child("QuestTitle/Icon_QuestCategory")] private readonly Image mImageQuestCategory = null!;
    [Child("QuestTitle/Sprite_Stamp")] private readonly Image mImageStamp = null!;
    [Child("Character/Icon_Character")] private readonly Image mImageCharacter = null!;
    [Child("Character/Text_CharacterName")] private readonly Text mTextCharacterName = null!;
    [Child("Information/EventTitle/Text_EventTitle")] private readonly Text mTextInfoEventTitle = null!;
    [Child("Information/Achievement")] private readonly SceneObject mObjectAchievement = null!;
    [Child("Information/Achievement/Sprite_TextBase/Text_AchievementNum")] private readonly Text mTextInfoAchievement = null!;
    [Child("Information/RequestText/Text_Request")] private readonly Text mTextRequest = null!;
    [Child("FlavorText/Text_Flavor")] private readonly Text mTextFlavor = null!;
    [Child("Reward/EXP/Text_EXP")] private readonly Text mTextExp = null!;
    [Child("Reward/Love/Text_Love")] private readonly Text mTextLove = null!;
    [Child("Reward/Money/Text_Money")] private readonly Text mTextMoney = null!;
    [Child("Reward/Item_01")] private readonly UIRewardItemController mItem01 = null!;
    [Child("Reward/Item_02")] private readonly UIRewardItemController mItem02 = null!;
    [Child("Button_OK", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerOk = null!;
    [Child("Button_OK/Text_OK")] private readonly Text mTextOk = null!;
    [Child("Button_Cancel", Sound = COMMON_SE_CANCEL)] private readonly UIButtonControllerAndroidReturn mButtonControllerCancel = null!;
    [Child("Button_Cancel/Text_Cancel")] private readonly Text mTextCancel = null!;
    [Child("Button_Close", Sound = COMMON_SE_CANCEL)] private readonly UIButtonControllerAndroidReturn mButtonControllerClose = null!;
    [Child("Button_Retire", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerRetire = null!;
    [Child("Sprite_EventStamp")] private readonly Image mImageEventStamp = null!;
    /// <summary>
    /// The text's own colour, put back when enough has been achieved.
    /// </summary>
    private Colour mTextColorInfoAchievement;
    private int mQuestId;

    public override void Initialize()
    {
        base.Initialize();
        // Read before ShowRequest first recolours the text; later it might be the colour for too
        // little.
        mTextColorInfoAchievement = mTextInfoAchievement.Colour;
        mButtonControllerClose.SetListenerOnClick(static () => UIManager.Close(UI_CALL_DEFINITION.QUEST_STATUS));
    }

    public void SetAnswers(Action<int> ok, Action<int> cancel, Action<int> retire)
    {
        mButtonControllerRetire.SetListenerOnClick(() => retire(mQuestId));
        mButtonControllerOk.SetListenerOnClick(() => ok(mQuestId));
        mButtonControllerCancel.SetListenerOnClick(() => cancel(mQuestId));
    }

    /// <param name="may_retire">Whether a favour may be given up here. The story never is: it has changed the world on its way.</param>
    public void UpdateContent(int quest_id, UIQuestStatusController.TYPE type, bool may_retire)
    {
        // Set first, as the answers read it; from here on they speak of this quest.
        mQuestId = quest_id;
        var param = PlayerManager.GetPlayerDataManager()!.GetQuestParamById(quest_id);
        var quest = CQuestData.GetData(quest_id);
        var atlases = UIManager.AtlasManager;
        mTextQuestTitle.Value = QuestTexts.Title(quest_id);
        // A category below 0 has no icon of its own and takes that of category 0.
        mImageQuestCategory.Show(atlases.GetQuestTypeIcon(Math.Max(quest.mCategoryID, 0)));
        // A list stamps quests that are completed or whose present step only asks for a talk; a
        // step that waits for something else leaves them without one. A report is stamped whatever
        // its step, an offer never.
        bool isStamped = type == UIQuestStatusController.TYPE.LIST ? IsDone(param) : type == UIQuestStatusController.TYPE.REPORT;
        mImageStamp.Show(isStamped ? atlases.GetQuestStatusIcon((int)param.mStatus) : null);
        mImageCharacter.Show(atlases.GetCharacterIcon(quest.mOffererID), atlases.GetCharacterIconMaterial());
        mTextCharacterName.Value = UIManager.ConvertTagText(Names.Character(quest.mOffererID)) ?? "";
        mTextInfoEventTitle.Value = QuestTexts.PresentEvent(param);
        // The thanks are held back until the quest is completed. Otherwise the text is emptied, so
        // that none stays from the quest shown before.
        mTextFlavor.Value = param.mStatus == QUEST_STATUS.QUEST_COMPLETE ? QuestTexts.Thanks(quest_id) : "";

        // Negative rewards are shown as 0: an entry of -1 reads "0", while 50 stays "50".
        mTextExp.Value = Math.Max(quest.mExp, 0).ToString();
        mTextLove.Value = Math.Max(quest.mLovelity, 0).ToString();
        mTextMoney.Value = Math.Max(quest.mMoney, 0).ToStringMoney();
        mItem01.Show(quest.mReward01ItemId, quest.mReward01LayoutObjectID, quest.mReward01Num, hidesUnknown: true);
        mItem02.Show(quest.mReward02ItemId, quest.mReward02LayoutObjectID, quest.mReward02Num, hidesUnknown: true);

        ShowRequest(param, type);
        mButtonControllerClose.Object.IsActive = type == UIQuestStatusController.TYPE.LIST;
        // Three things must agree: the caller allows it, the quest's present state can be
        // cancelled, and it isn't part of the story.
        mButtonControllerRetire.Object.IsActive = may_retire && param.IsCancelable() && !QuestWindowManager.IsStory(quest_id);
        // The flag picks between two stamps, true for an offer and false for a report. A list has
        // none.
        mImageEventStamp.Show(type == UIQuestStatusController.TYPE.LIST
            ? null : atlases.GetQuestStampIcon(type == UIQuestStatusController.TYPE.ACCEPT));
        // Only the two modes that ask something label the answer buttons. A list plays a state
        // without setting labels and tells completed quests from the others.
        switch (type)
        {
            case UIQuestStatusController.TYPE.REPORT:
                mAnimator.Play(State + "Two");
                Label(ID_UI_TEXT_0302005, ID_UI_TEXT_0302006);
                break;
            case UIQuestStatusController.TYPE.ACCEPT:
                mAnimator.Play(State + "One");
                Label(ID_UI_TEXT_0000004, ID_UI_TEXT_0000003);
                break;
            default:
                mAnimator.Play(State + (param.mStatus == QUEST_STATUS.QUEST_COMPLETE ? "Clear" : "List"));
                break;
        }
    }

    /// <summary>Whether at most the report is left to do. Who only has to go on to another place is still under way.</summary>
    private static bool IsDone(in PlayerQuestParameter quest) => quest.mStatus == QUEST_STATUS.QUEST_COMPLETE
        || (quest.TryGetStep(out var step) && step.mEventTrigger == (int)EVENT_TRIGGER.TRIG_TALK);

    private void Label(CCommonUiText.COMMON_UI_TEXT ok, CCommonUiText.COMMON_UI_TEXT cancel)
    {
        mTextOk.Value = UIManager.GetCommonUIText(ok);
        mTextCancel.Value = UIManager.GetCommonUIText(cancel);
    }

    /// <summary>Says what is to be done: for the present step, or for the one after the offer.</summary>
    private void ShowRequest(in PlayerQuestParameter param, UIQuestStatusController.TYPE type)
    {
        // Cleared before the early returns below, so a quest without a matching step shows an
        // empty request and not that of the previous quest.
        mTextRequest.Value = "";
        mObjectAchievement.IsActive = false;
        if (CQuestEventData.GetData(CQuestData.GetData(param.mQuestId).mEventId) is not { } steps) return;
        // Steps are found by the exact progress value; a progress that has no step ends here.
        if (!steps.m_data.TryGetValue(param.mProgress, out var step)) return;
        // An offer stands at the step of being offered, which says nothing of the task, so the
        // next one is described. With steps 0, 10 and 20 and a progress of 0, that is 10. The
        // first larger value wins, so the steps must come in rising order. If none is larger, the
        // present step is kept.
        if (type == UIQuestStatusController.TYPE.ACCEPT)
        {
            foreach (var next in steps.m_data.Values)
            {
                if (next.mProgress <= param.mProgress) continue;
                step = next;
                break;
            }
        }
        var request = new QuestRequest(step, param.mMonsterCount);
        mTextRequest.Value = request.Sentence;
        // The count is shown only for requests that have one; its text and colour are set in
        // either case.
        mObjectAchievement.IsActive = request.IsCounted;
        mTextInfoAchievement.Value = Figures.OutOf(request.Count, step.mTargetNum);
        // At 3 of 5 the colour for too little is used; at 5 of 5 the text gets its own colour
        // back. Reaching the target exactly is enough.
        mTextInfoAchievement.Colour = request.Count < step.mTargetNum ? DefineColor.COMMON_NOT_ENOUGH : mTextColorInfoAchievement;
    }
}
