/*
 * Turns message numbers from a script into talk windows, and picks such numbers where a script
 * asks for a fitting line. The showing commands fetch through LineOf, which takes the row from
 * RowOf and runs its text through the gift conversion. RowOf chooses the table by whether an event
 * plays and by the kind of the running talk, so the same number can mean another line in another
 * talk. The choosing commands scan the message tables and return a number without showing
 * anything.
 */
using static Quorel.CommonTalkEventManager;
using static Quorel.CQuestEnum;
using TEXT_PRIORITY = Quorel.CCharacterMessageStatusEnum.TEXT_PRIORITY;

namespace Quorel;

/// <content>
/// Messages and choices. Events have lines of their own; the number of a line in a talk belongs to the table of the talk's kind.
/// </content>
public sealed partial class C_Command
{
    /// <summary>
    /// Serves for no running talk, no speaker and no line found alike.
    /// </summary>
    private const int None = -1;

    /// <summary>
    /// Read anew at each use, so a lookup follows the talk that runs at that moment.
    /// </summary>
    private EVENT_TYPE TalkType => (EVENT_TYPE)(mCommonTalkEventManager?.GetRunningEventType() ?? None);

    private (string? Text, int Speaker, int Face) LineOf(long messageID)
    {
        var (text, speaker, face) = RowOf((int)messageID);
        // Events have no talk manager, so their text stays as the table has it. In a talk the
        // conversion also receives a null text, which is why the callers test for null only
        // afterwards.
        if (mCommonTalkEventManager is { } talk)
            text = UIManager.ConvertReturnGiftText(text, talk.GetGiftItemId(), talk.GetReturnGiftItemId(), talk.GetReturnGiftItemNum());
        return (text, speaker, face);
    }

    private (string? Text, int Speaker, int Face) RowOf(int id)
    {
        const int left = (int)FACE_DISPLAY_TYPE.LEFT;
        // Goes first because during an event there is no talk manager from which TalkType could
        // learn a kind.
        if (mIsEventScene)
        {
            var line = CEventMessageText.GetData(id);
            return (line.mText, line.mCharacterId, line.mFaceDisplayType);
        }
        switch (TalkType)
        {
            case EVENT_TYPE.COMMON_TALK:
                var chat = CCharacterMessageText.GetData(id);
                // The side is fixed at left; only the text and the speaker come from the row.
                return (chat.mText, chat.mCharacterId, left);
            case EVENT_TYPE.LOVELITY_TALK or EVENT_TYPE.LOVELITY_LEVELUP or EVENT_TYPE.LOVELITY_PRESENT:
                var fond = CCharacterLovelityMessageText.GetData(id);
                // LOVELITY_TALK is put at the left whatever its row says; the other two kinds keep
                // the side of the row.
                return (fond.mText, fond.mCharacterId, TalkType == EVENT_TYPE.LOVELITY_TALK ? left : fond.mFaceDisplayType);
            case EVENT_TYPE.REQUEST_TALK:
                var wish = CRequestMessageText.GetData(id);
                return (wish.mText, wish.mCharacterId, wish.mFaceDisplayType);
            case EVENT_TYPE.REALESTATE_TALK:
                var house = CRequestIntroduceMessageText.GetData(id);
                return (house.mText, house.mCharacterId, house.mFaceDisplayType);
            default:
                // The null text makes most callers show nothing. ui_fullscreen_message opens with
                // an empty text instead, and _ui_selector hands the null on to the tag conversion.
                return (null, None, None);
        }
    }

    /// <summary>Says a line as its table tells.</summary>
    internal void _showmessage(long messageID)
    {
        var (text, speaker, face) = LineOf(messageID);
        if (text is null) return;
        // A row without a speaker gets the system window, whatever its side. AUTO becomes LEFT
        // while the backdrop exists but reports its characters as not active; otherwise Say takes
        // the side from the actor.
        if (speaker == None) mUIManager?.OpenMessageSystemTalkWindow(text);
        else if (face == (int)FACE_DISPLAY_TYPE.AUTO && mBgManager.Exists() && !mBgManager.GetCharacterActive())
            mUIManager?.OpenMessageTalkWindow(text, speaker, (int)FACE_DISPLAY_TYPE.LEFT);
        else Say(text, speaker, face);
    }

    /// <summary>Lets somebody say a line.</summary>
    internal void _ui_talk2(long messageID, long characterID, long iconPosID)
    {
        // Only the text comes from the row; the arguments replace its speaker and side.
        if (LineOf(messageID).Text is { } text) Say(text, (int)characterID, (int)iconPosID);
    }

    private void Say(string text, int speaker, int face)
    {
        switch ((FACE_DISPLAY_TYPE)face)
        {
            // AUTO needs the actor, whose position and forward are given to the window. If nobody
            // is found the guard fails, and AUTO goes to the default branch as a plain number.
            case FACE_DISPLAY_TYPE.AUTO when GetEventCharacterController(speaker) is { } person:
                mUIManager?.OpenMessageTalkWindow(text, speaker, person.GetPosition(), person.GetForward());
                break;
            case FACE_DISPLAY_TYPE.NO_DISPLAY:
                mUIManager?.OpenMessageTalkWindowWithoutBodyImage(text, speaker);
                break;
            default:
                mUIManager?.OpenMessageTalkWindow(text, speaker, face);
                break;
        }
    }

    internal void _ui_message(long messageID)
    {
        if (LineOf(messageID).Text is { } text) mUIManager?.OpenMessageSystemTalkWindow(text);
    }

    /// <summary>
    /// Opens even when no line is found, with an empty text. Colours are percent and times
    /// hundredths: a red of 50 becomes 0.5, a waitTime of 150 becomes 1.5 seconds.
    /// </summary>
    internal void ui_fullscreen_message(long messageID, long messageColorR, long messageColorG, long messageColorB, long dispType,
        long fadetime, long isAuto, long waitTime) => mUIManager?.OpenMessageFullScreenWindow(LineOf(messageID).Text ?? "",
            messageColorR * 0.01f, messageColorG * 0.01f, messageColorB * 0.01f, (int)dispType, fadetime * TIME_CORRECT, (int)isAuto,
            waitTime * TIME_CORRECT);

    /// <summary>What the friend whom the player visits has written for visitors.</summary>
    internal void _ui_message_friend()
    {
        // No player data, no visited user or a null comment ends it here, before the buttons are
        // touched. An empty comment passes and gets the common text below.
        if (mPlayerDataManager?.GetVisitUserInfo() is not { comment: not null } friend) return;
        string? text = UIManager.ConvertTagText(friend.comment);
        // Tested after the conversion, so a comment of which the conversion leaves nothing gets
        // the common text too.
        if (string.IsNullOrEmpty(text)) text = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_VISIT_COMMENT);
        mUIManager?.OpenFriendTalkWindow(text, friend.user_name ?? "", EventParam.mTriggerId, (int)FACE_DISPLAY_TYPE.LEFT);
        // These are the buttons that _ui_talk_left_with_button sets up for a villager; a friend's
        // window goes without them.
        mUIManager?.SetButtonPresentActive(false);
        mUIManager?.SetButtonWishActive(false);
        mUIManager?.SetButtonConfirmationActive(false);
    }

    internal void _ui_yesno() => mUIManager?.SetYesNoButton();

    internal void _ui_selector(long ellenum, long messageID_a, long messageID_b, long messageID_c, long messageID_d)
    {
        // All four numbers are looked up whatever ellenum is, so those of unused answers reach the
        // table as well.
        mUIManager?.SetChoicesButton((int)ellenum, Answer(messageID_a), Answer(messageID_b), Answer(messageID_c), Answer(messageID_d));

        string? Answer(long id) => UIManager.ConvertTagText(LineOf(id).Text);
    }

    internal int _ui_get_select() => mUIManager?.GetChoicesSelectAnswer() ?? 0;

    /// <summary>Lets the villagers go on with their lives.</summary>
    internal void _general_do_default()
    {
        if (!mIsEventScene) mTownCharacterManager?.ResetEventWaitCharacter();
    }

    /// <summary>A villager talks with the player, who can then give a present, hear the villager's wish or look at its quests.</summary>
    internal void _ui_talk_left_with_button(long messageID)
    {
        var (text, speaker, _) = LineOf(messageID);
        // Without a talk manager nothing opens, so this command has no effect in an event.
        if (text is null || mUIManager is null || mPlayerDataManager is null || mCommonTalkEventManager is not { } talk) return;
        mUIManager.OpenMessageTalkWindowLeftWithButton(text, speaker);

        var request = mPlayerDataManager.GetRequestEventParam();
        // The sign is tested first, which keeps a negative id, meaning no request, away from the
        // table.
        bool hasWish = request.mRequestId >= 0 && CRequestData.GetData(request.mRequestId).mCharacterId == speaker;
        mUIManager.SetButtonWishActive(hasWish || talk.IsRealestate());
        // A real estate talk goes before a request. The action is set for a request of any
        // villager, but the button is active only for the speaker's own: with a request of
        // villager 5, villager 7 has the action and an inactive button. A press gives the manager
        // a next event instead of loading at once.
        Action? wish = talk.IsRealestate() ? () => talk.SetNextEvent(() => talk.SetStateLoading(EVENT_TYPE.REALESTATE_TALK))
            : request.mRequestId >= 0 ? () => talk.SetNextEvent(() => talk.SetStateLoading(EVENT_TYPE.REQUEST_TALK))
            : null;

        bool hasQuest = EventUIManager.QuestsFor(speaker).Count > 0;
        mUIManager.SetButtonConfirmationActive(hasQuest);
        // OfferPresents runs while the arguments are gathered; besides returning the action it
        // sets the state of the present button and may set a tutorial.
        mUIManager.SetButtonMessageAction(
            wish, OfferPresents(speaker, talk), hasQuest ? () => mUIManager.OpenRunningQuest(speaker) : null);
    }

    /// <returns>What the button for presents does; none for who takes none.</returns>
    private Action? OfferPresents(int speaker, CommonTalkEventManager talk)
    {
        // The caller has already tested the player data and the UI for null, on which the
        // null-forgiving marks here rely.
        var love = mPlayerDataManager!.GetLoveParam(speaker);
        var villager = CCharacterData.GetData(speaker);
        // A level below zero means that the villager takes no presents: the button goes off and no
        // action is returned.
        if (love.mLevel < 0)
        {
            mUIManager!.SetButtonPresentActive(false);
            // The place where the villager is now is looked up in the table of his possible
            // places. A missing table or row counts as not being a visitor.
            int place = mPlayerDataManager.GetLocateParam(speaker).mLocateNo;
            bool isVisitor = CCharacterLocate.GetData(villager.mLocateId)?.m_data.TryGetValue(place, out var row) == true
                && row.mPlacementType == (int)CCharacterLocatePlacementTypeEnum.LOCATE_PLACEMENT_TYPE.SETTLE;
            if (isVisitor) ExplainOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_VILLAGER_SETTLE_01);
            return null;
        }
        ExplainOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_VILLAGER_PRESENT_01);
        bool hasTreasure = mPlayerDataManager.GetListItemParamByCategory(CItemCategoryData.ITEM_CATEGORY.TREASURE).Count > 0;
        // The button can be seen but not pressed if mIsPresent is set, the player holds no
        // treasure, or the villager has no return gift.
        mUIManager!.SetButtonPresentInteractable(!love.mIsPresent && hasTreasure && villager.mCharacterReturnGiftId >= 0);
        mUIManager.SetButtonPresentActive(!talk.IsSettle());
        return () => talk.SetNextEvent(talk.OpenPresentItemWindow);

        void ExplainOnce(CTutorialData.TUTORIAL_TYPE tutorial)
        {
            // Nothing here marks the tutorial as complete, so it is set again at each talk until
            // IsTutorialComplete says yes.
            if (!mPlayerDataManager!.IsTutorialComplete(tutorial)) mUIManager!.SetTutorialAction(tutorial);
        }
    }

    /// <summary>
    /// Chooses what a villager says: the first words once, then something that fits the progress of the quests, else anything.
    /// </summary>
    internal int _getmessageid(long characterID, long storyProgress)
    {
        if (mPlayerDataManager is null) return None;
        var place = mPlayerDataManager.GetLocateParam((int)characterID);
        if (place is { mIsFirstTalk: true, mCharacterId: >= 0 })
        {
            // The flag is cleared before the search, so a villager without a first line goes on to
            // the other lines and is not searched again. The copy made by "with" has to be stored
            // to take effect.
            mPlayerDataManager.SetLocateParam(place with { mIsFirstTalk = false });
            foreach (var row in CCharacterMessageText.mCharacterMessageTextStructDic.Values)
            {
                if (row.mCharacterId == characterID && row.mTextPriority == (int)TEXT_PRIORITY.FIRST) return row.mCHARACTER_MESSAGE_ID;
            }
        }
        // Rows of priority FIRST land in neither list, so they are not drawn again later.
        List<int> fitting = [], usual = [];
        foreach (var row in CCharacterMessageText.mCharacterMessageTextStructDic.Values)
        {
            if (row.mCharacterId != characterID || !IsTimely(row)) continue;
            if (row.mTextPriority == (int)TEXT_PRIORITY.LOW) usual.Add(row.mCHARACTER_MESSAGE_ID);
            else if (row.mTextPriority == (int)TEXT_PRIORITY.HIGH && !mPlayerDataManager.GetIsTrialAdd())
                fitting.Add(row.mCHARACTER_MESSAGE_ID);
        }
        // One fitting line is enough to shut out the usual ones: with 2 fitting and 5 usual lines
        // the draw is among the 2.
        var lines = fitting.Count > 0 ? fitting : usual;
        return lines.Count == 0 ? None : lines[Dice.Range(0, lines.Count)];

        // Both bounds are exclusive, and a negative value in either field of a pair lifts that
        // bound. With mStoryMin 12, mEventMin 3, mStoryMax 12 and mEventNax 6, the line fits while
        // quest 12 has progress 4 or 5.
        bool IsTimely(in CCharacterMessageText.SCharacterMessageText row) =>
            (row.mStoryMin < 0 || row.mEventMin < 0 || ProgressOf(row.mStoryMin) > row.mEventMin)
            && (row.mStoryMax < 0 || row.mEventNax < 0 || ProgressOf(row.mStoryMax) < row.mEventNax);

        // A quest that is missing or disabled counts as progress 0, so it fails a lower bound of 0
        // and passes an upper bound of 1.
        int ProgressOf(int quest) =>
            mPlayerDataManager.GetQuestParamById(quest) is { mStatus: not QUEST_STATUS.QUEST_DISABLE } param ? param.mProgress : 0;
    }

    internal int _get_request_message_id(long npc, long request_status)
    {
        int id = CRequestData.GetData(_request_get_id()).mRequestMessageId;
        // Walks up the ids from the request's first message, which keeps earlier rows out, and
        // takes them to run without gaps up to Length. A negative start skips the loop and gives
        // None.
        for (; id >= 0 && id < CRequestMessageText.Length; id++)
        {
            var row = CRequestMessageText.GetData(id);
            if (row.mRequestStatus == request_status && row.mCharacterId == EventParam.mTriggerId) return id;
        }
        return None;
    }

    internal int _get_lovelity_behavior_message_id(long character_id, long lovelity_behavior, long lovelity_status)
    {
        foreach (var row in CCharacterLovelityMessageText.mCharacterLovelityMessageTextStructDic.Values)
        {
            // All three must match; the first such row in the table's order wins.
            if (row.mLovelityBehaviorId == lovelity_behavior && row.mLovelityMessageStatus == lovelity_status
                && row.mCharacterId == character_id) return row.mLovelityMessageID;
        }
        return None;
    }

    internal int _get_lovelity_rank_message_id(long character_id, long lovelity_type)
    {
        foreach (var row in CCharacterLovelityMessageText.mCharacterLovelityMessageTextStructDic.Values)
        {
            if (row.mLovelityTypeID == lovelity_type && row.mCharacterId == character_id) return row.mLovelityMessageID;
        }
        // A miss answers 0 here and in _get_introduce_message_id, but None in the other lookups.
        return 0;
    }

    internal int _get_introduce_message_id(long npc, long introduce_status)
    {
        foreach (var row in CRequestIntroduceMessageText.mRequestIntroduceMessageTextStructDic.Values)
        {
            if (row.mIntroduceMessageStatus == introduce_status && row.mCharacterId == npc) return row.mINTRODUCE_MESSAGE_ID;
        }
        return 0;
    }
}
