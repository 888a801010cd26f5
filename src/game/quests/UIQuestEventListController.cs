/*
 * Lists what can be played again, in one window with two uses: SetContent for the events of a
 * quest and SetSpiritTalk for the talks of a spirit. Both clear the scroll content, fill the
 * header and add rows through AddRow, so either can follow the other. A click on a row stores in
 * the player's data what is to be replayed and changes the scene.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>The events of a quest that the player has seen, or the talks of a spirit. A touch plays one again.</summary>
public sealed class UIQuestEventListController : UIWindowController
{
    /// <summary>Stands for the title of an event that is still to come.</summary>
    private const string Unknown = "???";

    [Child("Button_Close", Sound = COMMON_SE_CANCEL)] private readonly UIButtonControllerAndroidReturn mButtonControllerClose = null!;
    [Child("Icon_Character")] private readonly Image mImageCharacter = null!;
    [Child("CharacterName/Text_CharacterName")] private readonly Text mTextCharacterName = null!;
    [Child("QuestTitle")] private readonly SceneObject mObjectQuestTitle = null!;
    [Child("QuestTitle/Text_QuestTitle")] private readonly Text mTextQuestTitle = null!;
    [Child("QuestTitle/Icon_QuestCategory")] private readonly Image mImageQuestCategory = null!;
    [Child("Scroll_View/Scroll_Contents")] private readonly SceneObject mScrollContent = null!;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void SetCloseFunc(Action action) => mButtonControllerClose.SetListenerOnClick(action);

    /// <summary>Lists the events of a quest.</summary>
    public void SetContent(int quest_id)
    {
        var param = Player.GetQuestParamById(quest_id);
        var quest = CQuestData.GetData(quest_id);
        var atlases = UIManager.AtlasManager;
        mScrollContent.Clear();
        mImageCharacter.Show(atlases.GetCharacterIcon(quest.mOffererID), atlases.GetCharacterIconMaterial());
        mTextCharacterName.Value = UIManager.ConvertTagText(Names.Character(quest.mOffererID)) ?? "";
        mObjectQuestTitle.IsActive = true;
        mTextQuestTitle.Value = QuestTexts.Title(quest_id);
        mImageQuestCategory.Show(atlases.GetQuestTypeIcon(quest.mCategoryID));
        // The header is already filled here, so a quest without events shows its title above an
        // empty list.
        if (quest.mEventId < 0 || CQuestEventData.GetData(quest.mEventId) is not { } steps) return;
        int number = 0;
        foreach (var step in steps.m_data.Values)
        {
            // The step at which the quest stands is not yet seen: with a progress of 30, steps 10
            // and 20 can be played, while 30 shows "???" and is disabled. A complete quest shows
            // all its steps, whatever its progress.
            bool isSeen = param.mStatus == QUEST_STATUS.QUEST_COMPLETE || step.mProgress < param.mProgress;
            AddRow(++number).Set(quest_id, step.mProgress, number,
                isSeen ? QuestTexts.Event(quest_id, step.mProgress) : Unknown, isSeen, PlayEvent);
        }
    }

    /// <summary>Lists the talks in which a spirit takes part.</summary>
    public void SetSpiritTalk(int spirit_id)
    {
        var atlases = UIManager.AtlasManager;
        mScrollContent.Clear();
        mImageCharacter.Show(atlases.GetSpiritIcon(spirit_id), atlases.GetSpiritIconMaterial(spirit_id));
        mTextCharacterName.Value = Names.Spirit(spirit_id) ?? "";
        mObjectQuestTitle.IsActive = false;
        int number = 0;
        // The place counts all talks and only names the row's object, while number counts the
        // checked ones and is what the player sees. If the second of three talks is unchecked, the
        // rows are named 00 and 02 but show 1 and 2.
        foreach (var (place, id) in SpiritFunctions.GetListSpiritTalkId(spirit_id).Index())
        {
            // Talks not yet checked are left out altogether, unlike events to come, which keep a
            // disabled row.
            if (!Player.IsSpiritTalkChecked(id)) continue;
            AddRow(place).SetSpiritTalk(id, ++number, () =>
            {
                Player.SetSpiritTalkId(id);
                Player.SetReplaySpiritTalkFlag(true);
                Player.SetReplaySpiritId(spirit_id);
                SceneStateManager.ChangeScene(DefineScene.SCENE.SPIRIT_TALK);
                SoundManager.PlaySE(COMMON_SE_ENTER_01);
            });
        }
    }

    /// <summary>
    /// Handler shared by all event rows; each row passes its own quest and progress.
    /// </summary>
    private static void PlayEvent(int quest_id, int quest_progress)
    {
        SoundManager.PlaySE(COMMON_SE_ENTER_01);
        var replay = new PlayerEventParameter();
        // The REPLAY mode is what the accept and report managers test to skip their windows for
        // story quests. The scene level is read before the change of scene, so it is that of the
        // scene being left.
        replay.InitializeQuest(quest_id, DefineEvent.MODE.REPLAY, 0, quest_progress, SceneStateManager.GetSceneLevel());
        Player.SetEventParam(replay);
        SceneStateManager.ChangeScene(DefineScene.SCENE.EVENT);
        // Keeps whether the quest was complete at the time of the click, beside its id.
        Player.SetReplayEventParam(new()
        {
            mReplayQuestId = quest_id,
            mIsQuestComplete = Player.GetQuestParamById(quest_id).mStatus == QUEST_STATUS.QUEST_COMPLETE,
        });
    }

    /// <summary>
    /// The number goes only into the object's name, padded to two digits; the visible number is set
    /// by the caller on the row returned.
    /// </summary>
    private UIButtonQuestEventListController AddRow(int number) => UIManager.MakeRow<UIButtonQuestEventListController>(
        UIButtonQuestEventListController.Template, mScrollContent, $"UI_Button_QuestList_{number:00}");
}
