/*
 * Starts a whole game for each test, brings it to the title and spoils the player's record in some
 * way. Most tests then call the title's ChangeScene, which mends the record before the next scene,
 * and compare what is left. The last one uses the title's developer functions instead. Since xUnit
 * builds the class anew for each test, no record passes from one to another.
 */
using static Quorel.CQuestEnum;
using static Quorel.CTutorialData;

namespace Quorel.Tests.Game;

/// <summary>What the title puts in order in a record before the player goes on with it.</summary>
public sealed class TitleEntryTests : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory("quorel-title-").FullName;
    private readonly WholeGame game;
    private readonly TitleGameManager title;
    private readonly PlayerDataManager player;

    public TitleEntryTests()
    {
        game = new WholeGame(data);
        Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
        game.Host.Run(2);
        title = Scene.Get<TitleGameManager>()!;
        player = PlayerManager.GetPlayerDataManager()!;
    }

    public void Dispose()
    {
        // The game works in this folder, so it is disposed of before the folder is deleted.
        game.Dispose();
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void ALessonThatWasBrokenOffBeginsAgainAndTheLevelKeepsToItsCap()
    {
        int quest = CQuestEventDefine.GetData((int)CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_HOKORA).mQuestId;
        // One level above the cap, with some experience: the title must bring this down to the cap
        // and to 0.
        player.SetLevel(DefineCommon.PLAYER_LEVEL_MAX + 1);
        player.SetExp(5);
        player.SetReplaySpiritTalkFlag(true);
        (TUTORIAL_TYPE Next, int Progress, QUEST_STATUS Status)[] lessons =
        [
            (TUTORIAL_TYPE.TUTORIAL_HOKORA_01, 10, QUEST_STATUS.QUEST_ENABLE),
            (TUTORIAL_TYPE.TUTORIAL_FARM_01, 30, QUEST_STATUS.QUEST_ACHIEVED),
            (TUTORIAL_TYPE.TUTORIAL_MINE_01, 50, QUEST_STATUS.QUEST_ACHIEVED),
        ];
        // Each round puts the quest back to 70 and achieved, and the title rewinds it to the first
        // lesson still open. With nothing learnt that is the shrine's, at 10. Marking it complete
        // makes the farm's the next, at 30, and then the mine's, at 50. The rounds therefore
        // depend on their order.
        foreach (var (next, progress, status) in lessons)
        {
            player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_ACHIEVED);
            player.SetQuestProgressById(quest, 70);
            title.ChangeScene();
            Assert.Equal((progress, status), (player.GetQuestParamById(quest).mProgress, player.GetQuestParamById(quest).mStatus));
            player.SetTutorialCompleteFlag(next, true);
        }
        Assert.Equal((DefineCommon.PLAYER_LEVEL_MAX, 0), (player.GetLevel(), player.GetExp()));
        Assert.False(player.IsReplaySpiritTalk(), "The book would open on the spirit of a talk that was broken off.");
    }

    [Fact]
    public void TheTownBeginsAfreshWithAllThatIsNewInTheGame()
    {
        const int Father = 102, Child = 112;
        Assert.Equal((0.5f, 0.5f), (SoundManager.mBGMVolumeMaster, SoundManager.mSEVolumeMaster));
        var record = player.GetPlayerData();
        (record.mChallengingStageId, record.mTownId, record.mIsVisitFriendHome) = (1011, 2, true);
        // Counted before anything is removed, so that the same four numbers must come back after
        // the title has filled the gaps.
        int[] known = Count();
        // What an older save doesn't know.
        record.mListQuest.RemoveAt(record.mListQuest.Count - 1);
        record.mListRequest.RemoveAt(0);
        record.mListDiscoveredRecipe.RemoveAt(0);
        record.mListDiscoveredFurniture.RemoveAt(0);
        // The ids are copied into an array here; a lazy query would find the list already cleared.
        int[] people = [.. record.mListLocateParam.Select(static place => place.mCharacterId)];
        record.mListLocateParam.Clear();
        // A house that is large enough for father and child.
        record.mDictionaryBuildingParam[101] = new(2000012, (int)CCharacterSpeciesEnum.CHARACTER_SPECIES.TOMMEL);
        title.ChangeScene();
        Assert.Equal((-1, 0, false), (record.mChallengingStageId, record.mTownId, record.mIsVisitFriendHome));
        Assert.Equal(known, Count());
        // Intersect leaves out people whom the title adds beyond the former ones. The right side
        // is sorted, so the ids noted before must have been in ascending order too.
        Assert.Equal(people, record.mListLocateParam.Select(static place => place.mCharacterId).Intersect(people).Order());
        Assert.Equal([Father, Child], record.mListDiscoveredVillager.Intersect([Father, Child]).Order());

        int[] Count() =>
        [
            record.mListQuest.Count, record.mListRequest.Count, record.mListDiscoveredRecipe.Count, record.mListDiscoveredFurniture.Count,
        ];
    }

    /// <summary>
    /// The event needs both the victory and the id of the stage that was being played. A victory
    /// with the cleared stage 0 leads to the town, just as no victory does.
    /// </summary>
    [Theory]
    [InlineData(true, 1011, DefineScene.SCENE.EVENT)]
    [InlineData(false, 0, DefineScene.SCENE.MYTOWN)]
    // Older versions kept the stage and its victory in the record, however long ago that was.
    [InlineData(true, 0, DefineScene.SCENE.MYTOWN)]
    public void WhereTheProgramEndedOverTheResultsThePlayOfTheVictoryComesNow(bool is_clear, int cleared, DefineScene.SCENE next)
    {
        const int Stage = 1011;
        int quest = WorldManager.QUEST_ID_FIRST_LAND;
        player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_RUNNING);
        player.SetQuestProgressById(quest, 20);
        // The same in all three cases, so only the last field's parameters can decide where the
        // player goes.
        player.SetChallengeStage(Stage, true);
        player.SetAttainStage(Stage, true);
        player.SetChallengingStageId(Stage);
        player.SetLastFieldPlayerParameter(new() { mIsClear = is_clear, mClearedStageId = cleared });
        title.ChangeScene();
        Assert.True(game.Host.RunUntil(static () => SceneStateManager.GetSceneLevel() != DefineScene.SCENE.TITLE, limit: 20));
        Assert.Equal((next, 20), (SceneStateManager.GetSceneLevel(), player.GetQuestParamById(quest).mProgress));
    }

    [Fact]
    public void ADeveloperCanSkipTheStoryOrHaveItAllDone()
    {
        title.SetEventSkip();
        Assert.All(player.GetListQuest(), static quest => Assert.Equal(QUEST_STATUS.QUEST_DISABLE, quest.mStatus));
        // The clearing is a routine that goes on over several frames, so it is started here and
        // the game is run until the quests show its result.
        title.StartRoutine(title.SetEventAllClear());
        Assert.True(game.Host.RunUntil(() => player.GetListQuest().TrueForAll(IsDoneOrShut), limit: 60));

        // A quest of a chapter that isn't open may keep any status. The var pattern always matches
        // and only names the row for the check of the chapter.
        static bool IsDoneOrShut(PlayerQuestParameter quest) => quest.mStatus == QUEST_STATUS.QUEST_COMPLETE
            || (CQuestData.GetData(quest.mQuestId) is var row && !Chapter.IsOpen(row.mChapterId, row.mChapterIdEn));
    }
}
