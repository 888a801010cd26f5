/*
 * Shows the screens that follow a stage, each at a word, and checks what they did to the player's
 * data. OnStep loads everything behind the hidden title, prepares the player once loading has
 * ended, and from then on listens for words, which Do looks up in a table. The words build on one
 * another: a check needs its screen to have been shown before, and "check-poor" counts on what
 * "results" has already brought. Results and score first start their stage with the server and go
 * on in its answer.
 */
using System.Collections;
using static Quorel.CFieldMinigame01RemarkConditionEnum;
using static Quorel.DefineUI;

namespace Quorel.Tests.Game;

/// <summary>
/// Opens what follows a stage, at a word: its results with everything that a player can have earned, its missions, the score and
/// ranking of the dice game. It waits for the title and clears it away; then an object "Stage" appears.
/// </summary>
public sealed class ResultStage : WordStage
{
    private const int Stage = 1011, Pasture = 2021, Derby = 501021;

    /// <summary>
    /// Looked up anew at each use, because which minigame belongs to the stage depends on the time.
    /// </summary>
    private static int Minigame => ServerMasterData.MinigameOf(Derby, TimeSupervision.GetUnixTime());

    private static readonly UI_CALL_DEFINITION[] windows =
    [
        UI_CALL_DEFINITION.FIELD_MISSION, UI_CALL_DEFINITION.FIELD_RESULT_01, UI_CALL_DEFINITION.FIELD_RESULT_02,
        UI_CALL_DEFINITION.MINIGAME_RESULT_01, UI_CALL_DEFINITION.WORLD_MINIGAME_RANKING, UI_CALL_DEFINITION.WORLD_MINIGAME_CARD,
        UI_CALL_DEFINITION.WORLD_MINIGAME_AWARD_CONFIRM, UI_CALL_DEFINITION.WORLD_MINIGAME_REWARD,
    ];

    /// <summary>
    /// Atlases take two steps: LoadStart while the title is being cleared away, and Setup only
    /// after all loading has ended.
    /// </summary>
    private static readonly UI_ATLAS[] icons = [UI_ATLAS.ICON_CHARACTER, UI_ATLAS.ICON_SPIRIT, UI_ATLAS.ICON_FURNITURE];

    private static readonly string[] pieces =
    [
        "UI_Field_Title", "UI_Field_SpiritLink", "UI_Field_Clear", "UI_Field_Next", "UI_Tap", "UI_Field_Score_Minigame_01",
        "UI_Field_Speech_Minigame_01", "UI_Button_Dice_Minigame_01", "UI_Field_ItemGet_Minigame_01",
    ];

    private static readonly Dictionary<string, Action> words = new()
    {
        ["results"] = static () => ShowResults(Stage, Played()),
        ["check-page"] = CheckPage,
        ["check-results"] = CheckResults,
        ["results-poor"] = static () =>
        {
            // Makes the stage one that was won before, with its first mission done, so that the
            // rewards for a first time must stay out.
            Player.SetChallengeStage(Pasture, true);
            Player.SetAttainStage(Pasture, true);
            Player.SetAttainStageMission(Pasture, 0, true, 1);
            ShowResults(Pasture, PoorlyPlayed());
        },
        ["check-poor"] = CheckPoorResults,
        ["missions"] = ShowMissions,
        ["score"] = ShowScore,
        ["ranking"] = ShowRanking,
        ["check-ranking"] = CheckRanking,
        ["reward"] = static () => ShowReward(1),
        ["reward-none"] = static () =>
        {
            // The last place that wins something, and the first that doesn't.
            ShowReward(1000);
            Assert.False(IsRewardEmpty());
            ShowReward(1001);
            Assert.True(IsRewardEmpty());
        },
        ["title"] = ShowTitle,
        ["derby"] = ShowDerby,
    };

    /// <summary>
    /// 0 waits for the title, 1 for the loading, 2 listens. It only goes up, so loading and
    /// preparing happen once.
    /// </summary>
    private int phase;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    protected internal override void OnStep()
    {
        if (phase == 0 && Scene.Find("UI_Title") is { } title)
        {
            title.IsActive = false;
            foreach (var window in windows) UIManager.Load(window);
            // Loaded ahead, because Piece places these prefabs at once when a word asks for them.
            foreach (string piece in pieces) ResourceLoader.Load(DefineResource.PATH_PREFAB_UI_FIELD + piece);
            foreach (var kind in icons) UIManager.AtlasManager.LoadStart(kind);
            foreach (var sound in CCommonSoundDefine.mCommonSoundDefineStructDic.Values)
            {
                // The table holds the sounds of other scenes too; only those of the field are
                // needed here.
                if (sound.mScene == (int)DefineScene.SCENE.FIELD)
                    SoundResourceManager.Load(CSoundSeResourceData.GetData(sound.mSeResourceID).mResourcePath);
            }
            EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.UI_LOTTERY);
            phase = 1;
        }
        else if (phase == 1 && ResourceLoader.IsEndAll())
        {
            phase = 2;
            foreach (var kind in icons) UIManager.AtlasManager.Setup(kind);
            // The player must be ready before "Stage" appears, since that object tells the outside
            // that words may come.
            PreparePlayer();
            SceneObject.Create("Stage");
        }
        else if (phase == 2)
        {
            Listen();
        }
    }

    /// <summary>
    /// A word that isn't in the table throws a KeyNotFoundException, so a slip in a script doesn't
    /// pass unnoticed.
    /// </summary>
    protected override void Do(string word) => words[word]();

    /// <summary>
    /// The play is put together before the stage is started, as an argument, so it holds the deck
    /// of that moment. The rest runs when the server has answered.
    /// </summary>
    private static void ShowResults(int stage, FieldPlayerParameter play) => Play(stage, () =>
    {
        var results = new FieldResultManager();
        results.Initialize();
        results.mPlayerDataManager = Player;
        results.mFieldPlayerParameter = play;
        // Books the earnings before any page is open. The pages follow in a routine, because the
        // booking has to wait for the server.
        results.Settle();
        Player.StartRoutine(ShowWhenSettled(results));
    });

    private static IEnumerator ShowWhenSettled(FieldResultManager results)
    {
        while (Player.IsWaitingForServer) yield return null;
        // Opened only when no request is pending, so the page is built on settled data.
        results.SetStateResult01();
    }

    /// <summary>The page shows a first victory, although everything is the player's by now.</summary>
    private static void CheckPage()
    {
        var page = Playing.FindShown("UI_Field_Result_01/Controller")!;
        Assert.Equal(StageReward.ClearTitle(false), page.Find("Reward_Sta/Clear/Text_Mission")!.Get<Text>()!.Value);
        // What the victory has brought is new, but not the reward for the first mission.
        Assert.Equal([true, false], page.Find("List/Table_View/Scroll_Contents")!.Children.Take(2)
            .Select(static cell => cell.Find("Controller/Sprite_New")!.IsActive));
    }

    /// <summary>Rewards, finds and growth are the player's, each once.</summary>
    private static void CheckResults()
    {
        // What PreparePlayer gave plus what Played had gained. Booked twice, it would be 4328.
        Assert.Equal(1860 + 1234, Player.GetPlayerData().mGold);
        // More than the play's list holds, since rewards come on top: 1001 was found twice and is
        // there five times, 6001 was found once and is there three times.
        Assert.Equal((5, 2, 1, 3), (Count(1001), Count(12001), Count(7001), Count(6001)));
        // The 150 points of the play are shared among the three spirits of the deck.
        Assert.All(Player.GetArraySpiritDeckParameter(), static s => Assert.Equal(50, ExpOf(s)));
        Assert.Contains(1001, Player.GetPlayerData().mListDiscoveredMonster);
        Assert.Equal([true, true, true],
            [Player.IsAttainStage(Stage), Player.IsAttainStageMission(Stage, 0), Player.IsAttainStageMission(Stage, 1)]);
        Assert.Equal(3, Player.GetAttainStageMissionNum(Stage, 0));
        // The stage gives 10, of which a fifth goes to whoever came along, and twice that to whoever loves their house.
        Assert.Equal((AlmostFriends + 104, AlmostFriends + 102), (LoveOf(101), LoveOf(102)));
    }

    /// <summary>
    /// All chests are to be found in one go: the next play begins at none again. What the first clear and a task brought once they
    /// don't bring again.
    /// </summary>
    private static void CheckPoorResults()
    {
        // The poor play gained no gold, so the sum is still that of the first results.
        Assert.Equal(1860 + 1234, Player.GetPlayerData().mGold);
        // Two of five chests were found. The mission stays open, and the saved number is 0 instead
        // of 2.
        Assert.Equal((false, 0), (Player.IsAttainStageMission(Pasture, 1), Player.GetAttainStageMissionNum(Pasture, 1)));
        Assert.True(Player.IsAttainStageMission(Pasture, 0));
        // 6002 and 12001 stand as the first results left them; only 6001 has grown, by two.
        Assert.Equal((3 + 2, 1, 2), (Count(6001), Count(6002), Count(12001)));
        // The lone spirit gets all 9 points, on top of its 50 from the first results.
        Assert.Equal(50 + 9, ExpOf(Player.GetArraySpiritDeckParameter()[0]));
    }

    /// <summary>
    /// One point short of the first step, so that the next gain raises the level and the sum has to
    /// be taken across it.
    /// </summary>
    private static int AlmostFriends => CCharacterLovelityData.GetData(0).mLovelityNeedExp - 1;

    private static int Count(int item) => Player.GetItemParamById(item).mCount;

    /// <summary>
    /// mExp begins again at each level, so the needs of the levels passed are added: at level 3
    /// those of 1 and 2, at level 1 none. Below level 1 the range would have a negative count and
    /// throw.
    /// </summary>
    private static int ExpOf(PlayerSpiritParameter spirit) =>
        spirit.mExp + Enumerable.Range(1, spirit.mLevel - 1).Sum(l => SpiritFunctions.GetSpiritNextExp(spirit.mSpiritId, l));

    /// <summary>All the affection that a villager has ever gained.</summary>
    private static int LoveOf(int villager)
    {
        var love = Player.GetLoveParam(villager);
        // Affection starts at level 0, unlike the spirits, so the sum runs from 0 and takes as
        // many steps as there are levels.
        return love.mExp + Enumerable.Range(0, love.mLevel).Sum(static l => CCharacterLovelityData.GetData(l).mLovelityNeedExp);
    }

    private static void ShowMissions()
    {
        // The play is only shown here, not settled, so this word changes nothing that the checks
        // count.
        UIManager.Open<UIFieldMissionManager>()!.GetFieldMissionController().SetStatus(Player, Played(), Stage);
        UIManager.GetWindowMenu(2, 2).Get<UIWindowMenuController>()!.SetReturn(
            static () => UIManager.Close(UI_CALL_DEFINITION.FIELD_MISSION));
    }

    /// <summary>
    /// Each request starts in the answer to the one before: the stage is begun, then finished with
    /// the score, then the personal best is fetched. Only after that does the window open.
    /// </summary>
    private static void ShowScore() => Play(Derby, static () =>
    {
        var played = new FinishFieldStageMinigameScore { score = 4008, step = 84, turn = 30, bonus = 12 };
        Player.NetworkRequestFinishFieldStage(Derby, true, 0, 0, [], played, () =>
            Player.NetworkRequestGetMinigamePersonalHighscore(() => FieldGameManager.ShowScore(
                played, true, static () => UIManager.Close(UI_CALL_DEFINITION.MINIGAME_RESULT_01)), Derby));
    });

    private static void ShowRanking()
    {
        var ranking = new WorldMinigameRankingManager();
        // The id must be set before SetStateList, which opens the list for it.
        ranking.SetMinigameFieldId(Minigame);
        // The ranking hands over what is to happen at its end, and it is run at once, without any
        // animation or wait.
        ranking.SetClosedFunc(static end => end());
        ranking.SetStateList();
    }

    /// <summary>The player, who got name and level after the title, is listed with both.</summary>
    private static void CheckRanking()
    {
        // Stays null until a ranking has been fetched, so "ranking" has to come before this check.
        var listed = Player.GetLastUserInformationPlayer()!;
        Assert.Equal((Player.GetPlayerCharacterName(), Player.GetLevel()), (listed.user_name, (int)listed.level));
    }

    private static void ShowReward(int rank)
    {
        var reward = UIManager.Open<UIWorldMinigameRewardManager>()!.GetUIWorldMinigameRewardController();
        reward.SetCloseAction(static () => UIManager.Close(UI_CALL_DEFINITION.WORLD_MINIGAME_REWARD));
        reward.SetRewardInfo(Minigame, rank, 4008);
    }

    /// <summary>
    /// The text is shown only where a place wins nothing; otherwise FindShown gives null.
    /// </summary>
    private static bool IsRewardEmpty() => Playing.FindShown("UI_Minigame_Reward/Controller/Card/Text_Nothing") is not null;

    private static void ShowTitle()
    {
        var title = Piece<UIFieldTitleController>("UI_Field_Title");
        // The stage is set first, so that the title opens with its contents already in place.
        title.SetStatus(Stage);
        title.SetOpen();
    }

    /// <summary>What is on the screen during the dice game.</summary>
    private static void ShowDerby()
    {
        var score = Piece<UIFieldScoreMinigame01Controller>("UI_Field_Score_Minigame_01");
        score.SetStepNum(84);
        score.SetStepAdd(6);
        score.SetTurnNum(12);
        score.SetItemNum(7);
        var speech = Piece<UIFieldSpeachMinigame01Controller>("UI_Field_Speech_Minigame_01");
        // Two remarks wait, and the single Play below picks by priority, not by the order in which
        // they were added.
        speech.AddTask(FIELD_MINIGAME01_REMARK_CONDITION.HIGH_SCORE_UPDATE);
        speech.AddTask(FIELD_MINIGAME01_REMARK_CONDITION.START);
        speech.Play();
        var die = Piece<UIFieldButtonDiceMinigame01Controller>("UI_Button_Dice_Minigame_01");
        // Hidden until the item has finished its move. The callback that brings the die back is
        // set before SetStateStart, so the end of the move can't be missed.
        die.SetActive(false);
        var got = Piece<UIFieldItemGetMinigame01Controller>("UI_Field_ItemGet_Minigame_01");
        got.SetFuncMoveCompleted(() => die.SetActive(true));
        got.SetMoveUp(false);
        got.SetStateStart();
    }

    /// <summary>
    /// One name serves as the prefab's path and as the object's name. It should be among the
    /// pieces, which are loaded before any word is heard.
    /// </summary>
    private static T Piece<T>(string name) where T : UIWindowController, new() =>
        UIManager.Place<T>(DefineResource.PATH_PREFAB_UI_FIELD + name, name);

    private static void PreparePlayer()
    {
        // This is the player's own record, not a copy: the 1860 gold set here is what the checks
        // start from.
        var record = Player.GetPlayerData();
        (record.mLevel, record.mExp, record.mGold) = (3, 20, 1860);
        int[] deck = [1010011, 2010151, 3010321];
        // The spirits go into the stock before the deck names them.
        foreach (int spirit in deck) Player.AddSpiritStock(spirit);
        Player.SetArraySpiritDeck(0, deck);
        Player.SetPlayerCharacterName(GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN ? "Popo" : "ポポ");
        Player.LearnAllLessons();
        foreach (int friend in (int[])[101, 102])
        {
            // Creates the villager's entry first, since the points on the next line need one to go
            // to.
            Player.AddLoveParam(friend, true);
            Player.IncreaseLoveExp(friend, AlmostFriends);
        }
        // Only 101 gets a house, and one that suits its own species. That is why CheckResults
        // expects 4 points for it where 102 gets 2.
        Player.SetBuildingParam(101, new(2000013, CCharacterData.GetData(101).mCharacterSpecies));
        // Known beforehand, so that the result list has something without the mark for new beside
        // what carries it.
        record.mListDiscoveredItem.Add(1001);
        // Companions and spirits in the field hang on quests, so these are completed for the
        // results to include both.
        foreach (var feature in (CQuestEventDefine.QUEST_EVENT_ENUM[])[
            CQuestEventDefine.QUEST_EVENT_ENUM.FIELD_SPIRIT, CQuestEventDefine.QUEST_EVENT_ENUM.FIELD_VILLAGER])
        {
            Player.SetQuestStatusById(CQuestEventDefine.GetData((int)feature).mQuestId, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
        }
    }

    /// <summary>
    /// Notes the stage as challenged before the request goes out; begin runs only when the start
    /// has been answered.
    /// </summary>
    private static void Play(int stage, Action begin)
    {
        Player.SetChallengingStageId(stage);
        Player.SetChallengeStage(stage, true);
        Player.NetworkRequestStartFieldStage(stage, begin);
    }

    /// <summary>A play in which much was found and both missions were fulfilled.</summary>
    private static FieldPlayerParameter Played()
    {
        var play = new FieldPlayerParameter();
        play.Initialize();
        // Takes the deck as it is now, so PreparePlayer must have run, or the experience would
        // have nobody to go to.
        play.mArraySpirit = Player.GetArraySpiritDeckParameter();
        play.mArrayFieldVillagerId = [101, 102];
        (play.mGoldGained, play.mExpGained, play.mTurnCount, play.mFloorCount) = (1234, 150, 14, 2);
        // An item found twice stands in the list twice; there is no count beside the id.
        play.mListItemId = [1001, 1001, 6001, 2001, 4001, 5001, 6002, 3001, 12001, 7001, 8001];
        play.mArrayAttainMissionFlag = [true, true];
        play.mArrayAttainMissionNum = [3, 14];
        (play.mStageTotalTreeNum, play.mStageTotalTreasureBoxNum) = (5, 2);
        play.mDictionaryDefeatEnemy = new() { [1001] = 3 };
        return play;
    }

    /// <summary>A play on which nothing came together: some chests of all, and a lone spirit along.</summary>
    private static FieldPlayerParameter PoorlyPlayed()
    {
        var play = new FieldPlayerParameter();
        play.Initialize();
        // Changes the player's deck itself, not just this play: -1 empties a place, and later
        // words find the lone spirit too.
        Player.SetArraySpiritDeck(0, [1010011, -1, -1]);
        play.mArraySpirit = Player.GetArraySpiritDeckParameter();
        play.mExpGained = 9;
        play.mArrayAttainMissionFlag = [true, false];
        // The second number is the chests found, 2 of the 5 set below, and so the flag for that
        // mission is false.
        play.mArrayAttainMissionNum = [1, 2];
        play.mStageTotalTreasureBoxNum = 5;
        return play;
    }
}
