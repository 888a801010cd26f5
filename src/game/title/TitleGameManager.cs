/*
 * Leads the player through the title with a state machine that UpdateGame advances. Initialize
 * builds the camera, background and screen, then shows the warning on a first start or else the
 * game logo. From the logo a touch leads to waiting, and from there to the terms on a first start
 * or straight to StartGame. StartGame either offers to take back an account that was made ready to
 * leave or calls ChangeScene, which tidies the record and enters the town. mIsFirstStart decides
 * these branches throughout.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CTutorialData;

namespace Quorel;

/// <summary>
/// The title from the logo to the first step into the town. A record that has never been started sees a word of warning
/// first, and the terms before it starts.
/// </summary>
public sealed partial class TitleGameManager : Component
{
    internal const string CameraPath = DefineResource.PATH_PREFAB_TITLE + "TitleMainCamera";
    internal const string BackgroundPath = DefineResource.PATH_PREFAB_TITLE + "pre_title_bg_000_002";
    internal const string ScreenPath = DefineResource.PATH_PREFAB_UI_TITLE + "UI_Title";

    private readonly StateManager<TITLE_STATE> mStateManager = new();
    private PlayerDataManager mPlayerDataManager = null!;
    private UITitleController mUITitleController = null!;
    /// <summary>
    /// True for a record that was never started, and set again when an account has been
    /// transferred, so that the terms are shown for it too.
    /// </summary>
    private bool mIsFirstStart;

    private enum TITLE_STATE
    {
        COMPANY_LOGO = 0,
        WARNING = 1,
        GAME_LOGO = 3,
        WAIT = 4,
        RULE = 5,
        OTHER_UI = 6,
    }

    private static int Music => CMapCategoryData.GetData((int)CMapCategoryData.MAP_CATEGORY.MAP_TITLE).mSoundBgmResourceId;

    public void Initialize()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(TITLE_STATE.COMPANY_LOGO, ProcessCompanyLogo);
        mStateManager.RegistState(TITLE_STATE.WARNING, static () => { });
        mStateManager.RegistState(TITLE_STATE.GAME_LOGO, ProcessGameLogo);
        mStateManager.RegistState(TITLE_STATE.WAIT, ProcessWait);
        mStateManager.RegistState(TITLE_STATE.RULE, static () => { });
        mStateManager.RegistState(TITLE_STATE.OTHER_UI, static () => { });

        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        // Storing the settings brings the volumes to the sound service.
        mPlayerDataManager.SetConfigurationParam(mPlayerDataManager.GetConfigurationParam());
        // Has to be known before SetStateAfterCompanyLogo below, which chooses between warning and
        // logo by it.
        mIsFirstStart = !mPlayerDataManager.IsStarted();

        Place(CameraPath, "Main Camera", Object).GetOrAdd<CameraAspectRatioController>();
        Place(BackgroundPath, "Title_BG", Object);
        mUITitleController = Place(ScreenPath, "UI_Title", UIManager.GetMaskPanel()).GetOrAdd<UITitleController>();
        mUITitleController.Initialize();
        mUITitleController.SetFuncButtonInputKey(() =>
        {
            SetStateOtherUI();
            OpenInputKeyWindow();
        });
        SetStateAfterCompanyLogo();
        mStateManager.ChangeState();

        TownCharacterManager.mIsChangeVillager = true;
        TownCharacterManager.ClearHomeInfoRecheck();
    }

    /// <summary>
    /// The owner has to call this regularly; without it no touch on the logo or the waiting title
    /// is noticed.
    /// </summary>
    public void UpdateGame() => mStateManager.Update();

    public void SetStateCompanyLogo()
    {
        mUITitleController.SetStateCompanyLogo();
        mUITitleController.SetFuncNext(SetStateAfterCompanyLogo);
        mStateManager.SetNextState(TITLE_STATE.COMPANY_LOGO);
    }

    public void SetStateWarning()
    {
        mUITitleController.SetStateWarning();
        // The OK button alone leads on from here: the step of WARNING is empty, and an action left
        // from an earlier screen is removed.
        mUITitleController.SetFuncNext(null);
        mUITitleController.SetFuncButtonWarningOK(SetStateGameLogo);
        mStateManager.SetNextState(TITLE_STATE.WARNING);
    }

    public void SetStateGameLogo()
    {
        mUITitleController.SetStateGameLogo();
        // The logo can end in two ways, by this action or by a touch in ProcessGameLogo; both
        // start the music and go on to waiting.
        mUITitleController.SetFuncNext(() =>
        {
            SetStateWait();
            SoundManager.PlayBGM(Music, 0);
        });
        mStateManager.SetNextState(TITLE_STATE.GAME_LOGO);
    }

    public void SetStateWait()
    {
        mUITitleController.SetStateWait();
        // Removes the logo's action, which would otherwise stay set and could start the music
        // again.
        mUITitleController.SetFuncNext(null);
        mStateManager.SetNextState(TITLE_STATE.WAIT);
    }

    public void SetStateRule()
    {
        var rule = UIManager.Open<UIRuleManager>()!.GetRuleController();
        rule.Open();
        rule.SetFuncOK(StartGame);
        // Closing the terms without agreeing returns to the waiting title, where the next touch
        // opens them again.
        rule.SetFuncClose(() =>
        {
            SetStateWait();
            UIManager.Close(DefineUI.UI_CALL_DEFINITION.RULE);
        });
        mStateManager.SetNextState(TITLE_STATE.RULE);
    }

    /// <summary>
    /// The step of this state is empty, so touches in a window above the title don't start the
    /// game. The windows return with SetStateWait.
    /// </summary>
    public void SetStateOtherUI() => mStateManager.SetNextState(TITLE_STATE.OTHER_UI);

    public void StartGame() => mPlayerDataManager.UndoBrokenDeal(() =>
    {
        // The record is marked, but mIsFirstStart stays true: if the player then declines to take
        // the account back, the next touch shows the terms again.
        if (mIsFirstStart) mPlayerDataManager.SetStartedFlag(true);
        if (mPlayerDataManager.IsMovingData()) AskToTakeBack();
        else ChangeScene();
    });

    /// <summary>Puts the record in order and enters the town once the server knows the player's present state.</summary>
    public void ChangeScene()
    {
        var player = mPlayerDataManager;
        int stage = player.GetChallengingStageId();
        // Asked before the stages are opened and the challenged stage is rewritten, since both
        // change the record it is asked of.
        bool isWon = player.HasJustWon(stage);
        player.OpenNextStages();
        // A stage that was won stays noted, any other is dropped: 12 stays 12 after a victory and
        // becomes -1 without one.
        player.SetChallengingStageId(isWon ? stage : -1);
        player.SetDestTownId(0);
        player.CheckAddQuest();
        player.CheckAddRequest();
        player.CheckSettleHome();
        player.CheckAddCharacter(false, -1);
        // Comes after CheckAddQuest, because it reads and corrects the state of a quest.
        CheckTutorial();
        // At the highest level no experience is kept, and a level above it is brought down to it.
        if (player.GetLevel() >= DefineCommon.PLAYER_LEVEL_MAX)
        {
            player.SetLevel(DefineCommon.PLAYER_LEVEL_MAX);
            player.SetExp(0);
        }
        player.DiscoverAllRecipe();
        player.DiscoverFurnituresForcedOpen();
        player.SetIsVisitFriendHome(false);
        player.SetReplaySpiritTalkFlag(false);
        SoundManager.PlaySE(COMMON_SE_ENTER_02);
        // The changes above are made before the request, and the scene changes in its callback, so
        // the title stays until the request has succeeded.
        player.NetworkRequestUpdateUserInfo(() =>
        {
            SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
            if (!isWon) return;
            // The program ended over the victory or its results: the play that follows on the stage comes now.
            EventOccurrenceManager.SetStage(stage);
            // Given as a way from the field to the town, as if the player had just come home from
            // the stage.
            EventOccurrenceManager.CheckMapOutEvent(DefineScene.SCENE.FIELD, DefineScene.SCENE.MYTOWN);
        });
    }

    /// <summary>
    /// The quest that opens the sanctuary leads through three tutorials. If the game ended in the middle of one, the quest
    /// goes back to where that one begins.
    /// </summary>
    private void CheckTutorial()
    {
        int quest = CQuestEventDefine.GetData((int)CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_HOKORA).mQuestId;
        var status = (CQuestEnum.QUEST_STATUS)mPlayerDataManager.GetQuestParamById(quest).mStatus;
        // A quest that is neither running nor achieved keeps its status and progress.
        if (status is not (CQuestEnum.QUEST_STATUS.QUEST_RUNNING or CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED)) return;
        // Stands if all three tutorials are complete. Otherwise the first incomplete one decides:
        // 10 for the sanctuary, 30 for the farm, 50 for the mine. With the sanctuary done and the
        // farm not, progress becomes 30, whatever was stored before.
        int progress = 70;
        if (!mPlayerDataManager.IsTutorialComplete(TUTORIAL_TYPE.TUTORIAL_HOKORA_01))
        {
            // Only this case also sets the status back, because the quest then begins anew; the
            // later two keep it.
            mPlayerDataManager.SetQuestStatusById(quest, CQuestEnum.QUEST_STATUS.QUEST_ENABLE);
            progress = 10;
        }
        else if (!mPlayerDataManager.IsTutorialComplete(TUTORIAL_TYPE.TUTORIAL_FARM_01))
        {
            progress = 30;
        }
        else if (!mPlayerDataManager.IsTutorialComplete(TUTORIAL_TYPE.TUTORIAL_MINE_01))
        {
            progress = 50;
        }
        mPlayerDataManager.SetQuestProgressById(quest, progress);
    }

    private void SetStateAfterCompanyLogo()
    {
        if (mIsFirstStart) SetStateWarning();
        else SetStateGameLogo();
    }

    private void ProcessCompanyLogo()
    {
        if (InputManager.IsClick(0)) SetStateAfterCompanyLogo();
    }

    private void ProcessGameLogo()
    {
        if (!InputManager.IsClick(0)) return;
        // A touch can come while the logo's sound still plays, and it would run on into the music.
        SoundManager.StopSE(COMMON_SE_LOGO);
        SoundManager.PlayBGM(Music, 0);
        SetStateWait();
    }

    private void ProcessWait()
    {
        if (!InputManager.IsClick(0)) return;
        if (mIsFirstStart)
        {
            SetStateRule();
            SoundManager.PlaySE(COMMON_SE_WINDOW_OPEN);
        }
        else
        {
            StartGame();
        }
    }

    private static SceneObject Place(string path, string name, SceneObject parent)
    {
        // The prefab has to be loaded already, so the three paths above must be finished before
        // Initialize runs.
        var made = Scene.Instantiate(ResourceLoader.GetDataAsSceneObject(path)!, parent);
        made.Name = name;
        return made;
    }
}
