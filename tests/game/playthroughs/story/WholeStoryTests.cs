using static Quorel.CQuestCategoryData;

namespace Quorel.Tests.Game;

/// <summary>
/// The whole game, by taps, from no save to the last quest. <c>QUOREL_SEED=7 ./test -class "*WholeStoryTests"</c> plays it with other
/// dice and tells how the fights went.
/// </summary>
public sealed class WholeStoryTests : IDisposable
{
    private const int Tamsy = 101, Dumpling = 102, Sundry = 302;
    private const int ShrineQuest = 300401, TableQuest = 300402, SecondTour = 100102, BossQuest = 100105, SundrysQuest = 111;

    private static readonly string? seed = Environment.GetEnvironmentVariable("QUOREL_SEED");
    private static readonly string? share = Environment.GetEnvironmentVariable("QUOREL_ENDS");

    /// <summary>The quests in the order in which they were finished, each with all that the player had earned by then.</summary>
    private readonly List<(int Quest, string[] Earnings)> finished = [];

    private Playthrough game = new(int.Parse(seed ?? "1"));

    private static PlayerDataManager Player => Playthrough.Player;

    private static IEnumerable<CQuestData.SQuestData> Quests => CQuestData.mQuestDataStructDic.Values;

    private static IEnumerable<CQuestData.SQuestData> Open => Quests.Where(static quest =>
        Player.GetQuestParamById(quest.mQUEST_ID) is var state && (state.IsAcceptable() || state.IsCancelable()));

    /// <summary>Who has a place in the town, though not everybody is out every time.</summary>
    private static IEnumerable<int> People => Player.GetListLocateParam().Select(static place => place.mCharacterId).Order();

    [Fact]
    public void WhoFollowsTheMarksSeesEverything() => game.Play(() =>
    {
        FollowTheStory(until: static () => Playthrough.IsComplete(ShrineQuest));
        // A new start brings nobody before their time.
        int[] people = [.. People];
        game.Restart();
        Assert.Equal(people, People);

        // From now on people take presents: he has been given one, and can buy more of them.
        FollowTheStory(until: static () => Playthrough.IsComplete(TableQuest));
        var presents = Player.GetListItemParamByCategory(CItemCategoryData.ITEM_CATEGORY.TREASURE);
        game.Walker.Enter(TownObjectData.OBJECT_SPECIES.SHOP, static () => Sight.Shows("UI_ShopFront"));
        game.Reader.Press("UI_ShopFront/Controller/Button_A");
        Assert.Contains(presents, static present => Sight.Shows($"icon{present.mItemId}"));
        game.Walker.GoToTown();

        // No favour has helped the player on when he meets the boss.
        FollowTheStory(until: static () => Playthrough.IsComplete(BossQuest));

        Assert.False(People.Contains(Sundry), "Sundry has come before he has an audience.");
        DoFavours(until: static () => Playthrough.IsComplete(SundrysQuest));
        game.Walker.GoOutAndBack();
        Assert.False(People.Contains(Sundry) || Walker.Find(Sundry) is not null, "Sundry hasn't left after his show.");
        // His play hands the reward over without the usual celebration.
        var show = CQuestData.GetData(SundrysQuest);
        Assert.Equal(show.mReward01Num, Player.GetLayoutObjectNum(show.mReward01LayoutObjectID, 0));

        FollowTheStory(until: static () => Quests.Where(IsStory).All(IsComplete));
        DoFavours(until: static () => Quests.Where(IsOut).All(IsComplete));
        Assert.Empty(Open);
        game.Walker.WaitFor(Sundry);

        // Friendship takes days, even with her who has come along every time.
        Assert.InRange(Player.GetLoveParam(Tamsy).mLevel, 1, Player.GetLovelityMaxLevel() - 1);
        var pastimes = new Pastimes(game);
        pastimes.HearOfFriendship(Tamsy);
        pastimes.GrantWish(Tamsy);
        pastimes.GrantWish(Dumpling);
        pastimes.Harvest();
        pastimes.Draw();
        pastimes.Visit();
        if (seed is not null) Console.Write(game.Fights);
    });

    /// <summary>
    /// The game is started again from every state in which an end of the program can leave the first quests.
    /// <c>QUOREL_ENDS=1/4 ./test -class "*WholeStoryTests"</c> tries every fourth of those of the whole story, from the first on.
    /// </summary>
    [Fact]
    public void WhereverTheProgramEndsTheQuestGoesOnAndPaysOnce()
    {
        var ends = new ProgramEnds(game.Luck);
        game.Watch = ends.Look;
        game.Play(() =>
        {
            FollowTheStory(until: static () => Playthrough.IsComplete(SecondTour));
            if (share is null) return;
            FollowTheStory(until: static () => Quests.Where(IsStory).All(IsComplete));
            DoFavours(until: static () => Quests.Where(IsOut).All(IsComplete));
        });
        int[] part = [.. (share ?? "1/1").Split('/').Select(int.Parse)];
        var chosen = ends.All.Where((_, i) => i % part[1] == part[0] - 1)
            .Where(end => finished.Exists(quest => !end.IsComplete(quest.Quest))).ToList();
        Assert.NotEmpty(chosen);
        Assert.Multiple([.. chosen.Select<ProgramEnds.End, Action>(end => () => GoOn(end))]);
    }

    public void Dispose() => game.Dispose();

    private static bool IsStory(CQuestData.SQuestData quest) =>
        (QUEST_CATEGORY)quest.mCategoryID is QUEST_CATEGORY.MAIN_STORY or QUEST_CATEGORY.SUB_STORY;

    private static bool IsOut(CQuestData.SQuestData quest) => Chapter.IsOpen(quest.mChapterId, quest.mChapterIdEn);

    private static bool IsComplete(CQuestData.SQuestData quest) => Playthrough.IsComplete(quest.mQUEST_ID);

    private void FollowTheStory(Func<bool> until)
    {
        while (!until())
        {
            int quest = Assert.Single(Open, IsStory).mQUEST_ID;
            Finish(quest);
            Assert.True(game.Reader.HasHeardSinceResult, $"Nobody says what comes after quest {quest}.");
            // Whom those words name stands there at once, without another trip.
            foreach (var next in Open.Where(IsStory)) Assert.Contains(next.mOffererID, Walker.Bearing(Walker.QuestMark));
        }
    }

    /// <summary>Helps whoever has come to the town with a quest. While nobody has, the town must grow.</summary>
    private void DoFavours(Func<bool> until)
    {
        while (!until())
        {
            game.Walker.GoOutAndBack();
            var favours = Open.Where(quest => !IsStory(quest) && People.Contains(quest.mOffererID)).ToList();
            if (favours.Count == 0) new Landlord(game).HouseSomebody();
            else Finish(favours[0].mQUEST_ID);
        }
    }

    private void Finish(int quest)
    {
        game.Finish(quest);
        finished.Add((quest, [.. game.Luck.TellEarnings()]));
    }

    /// <summary>Finishes the quest that was open when the program ended, with the same earnings as if it hadn't.</summary>
    private void GoOn(ProgramEnds.End end)
    {
        game.Dispose();
        // Other dice, or the server takes the new requests for those that it has answered.
        game = new(int.Parse(seed ?? "1") + 1000, end);
        var (quest, earnings) = finished.Find(quest => !end.IsComplete(quest.Quest));
        game.Play(() =>
        {
            while (!People.Contains(CQuestData.GetData(quest).mOffererID)) new Landlord(game).HouseSomebody();
            game.Finish(quest);
            Assert.Equal(earnings, game.Luck.TellEarnings());
        });
    }
}
