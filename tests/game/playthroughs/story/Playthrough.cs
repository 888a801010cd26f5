using static Quorel.CQuestEnum;
using static Quorel.TownObjectData;

namespace Quorel.Tests.Game;

/// <summary>
/// One player's game from the first start on. He knows of a quest what its card tells him, and goes where the marks are. A failure
/// tells where he stood, what he saw and what he did last.
/// </summary>
/// <param name="end">What an end of the program has left to go on with; without one, a new game begins.</param>
internal sealed class Playthrough(int seed, ProgramEnds.End? end = null) : IDisposable
{
    /// <summary>Stages that may be won for one step of a quest: those on the way, a second hunt. More would be training.</summary>
    private const int MostFights = 5;

    /// <summary>Fights that bad luck may cost on the way there.</summary>
    private const int MostDefeats = 10;

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("quorel-story-");
    private readonly List<string> fights = [];
    private WholeGame game = null!;

    /// <summary>The time that has passed beside that of the running game.</summary>
    private TimeSpan waited = end is null ? default : end.Time - WholeGame.Morning;

    public static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public Hands Hands { get; private set; } = null!;

    public Reader Reader { get; private set; } = null!;

    public Walker Walker { get; private set; } = null!;

    public Luck Luck { get; } = new(end?.Luck ?? []);

    /// <summary>Runs in every frame.</summary>
    public Action? Watch { get; set; }

    /// <summary>How every stage went, a line each.</summary>
    public string Fights => string.Concat(fights.Select(static fight => $"  {fight}\n"));

    public static bool IsComplete(int quest) => Player.GetQuestParamById(quest).mStatus == QUEST_STATUS.QUEST_COMPLETE;

    public void Play(Action plan)
    {
        foreach (var (name, bytes) in end?.Files ?? []) File.WriteAllBytes(Path.Combine(data.FullName, name), bytes);
        Start();
        try
        {
            if (end is null)
            {
                // He plays in English, so that a failure can quote the screen.
                Player.SetLanguageType(BinaryDataSetter.LANGUAGE_TYPE.EN);
                Player.SavePlayerData();
                Restart();
            }
            else
            {
                LeaveTitle();
            }
            plan();
        }
        catch (Exception fault)
        {
            var quests = Player.GetListQuest().Where(static quest => quest.IsAcceptable() || quest.IsCancelable())
                .Select(static quest => $"{quest.mQuestId} at {quest.mProgress} {quest.mStatus}");
            string past = end is null ? "" : $"The program had ended with {end.News}\n";
            throw new InvalidOperationException($"{fault.Message}\n{past}{Sight.Describe()}\nOpen quests: {string.Join(", ", quests)}\n"
                + $"Fights:\n{Fights}Last deeds:\n{Hands.LastDeeds}", fault);
        }
    }

    /// <summary>Plays a quest from its offer to its end.</summary>
    public void Finish(int quest)
    {
        while (!IsComplete(quest))
        {
            var state = Player.GetQuestParamById(quest);
            Assert.True(state.mStatus != QUEST_STATUS.QUEST_DISABLE, $"Quest {quest} isn't offered.");
            Assert.True(state.TryGetStep(out var step));
            Hands.Note($"— QUEST {quest}, step {step.mProgress}");
            Do(quest, step);
        }
        Walker.GoToTown();
    }

    /// <summary>Spares the player the stages that he would repeat for a thing, or for its price.</summary>
    public void Grant(int item, int count)
    {
        int missing = item < 0 ? 0 : count - Player.GetItemParamById(item).mCount;
        if (missing <= 0) return;
        bool isWon = CFieldStageData.mFieldStageDataStructDic.Values.Any(stage => stage.mNormalClearItemId == item);
        Assert.True(isWon || CItemData.GetData(item).mShopPrice > 0, $"Item {item} is needed, but neither sold nor won.");
        Luck.Add($"item {item}", missing);
        bool isGiven = false;
        Player.NetworkRequestAddUserItems([new() { item_id = item, num = missing }], () => isGiven = true);
        Assert.True(game.Host.RunUntil(() => isGiven));
    }

    /// <summary>Ends the program without a word, and goes through the title into the town.</summary>
    public void Restart()
    {
        waited = Clock.DeviceUtc() - WholeGame.Morning;
        game.Dispose();
        Start();
        LeaveTitle();
    }

    public void Wait(TimeSpan time) => waited += time;

    public void Dispose()
    {
        game.Dispose();
        data.Delete(recursive: true);
    }

    private void LeaveTitle() =>
        Reader.Pursue("get from the title to the town", static () => Sight.Place == DefineScene.SCENE.MYTOWN);

    private void Start()
    {
        game = new(data.FullName, seed: seed);
        var running = Clock.DeviceUtc;
        Clock.DeviceUtc = () => running() + waited;
        Hands = new(game.Host);
        Reader = new(Hands, game.Complaints);
        Walker = new(Hands, Reader);
        Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
        SceneObject.Create("Watcher").Add<Watcher>().Look = Luck.Look + Watch;
    }

    private void Do(int quest, CQuestEventData.SQuestEventData step)
    {
        bool isOnStage = step.mTargetMap >= 0 && CMapData.GetData(step.mTargetMap).mFieldStageId >= 0;
        if (step.mTargetMonster >= 0)
        {
            // Where the quest names no stage, the book tells where the monster lives.
            int haunt = isOnStage ? -1 : CMonsterData.GetData(step.mTargetMonster).mStageId1;
            FightUntil(() => Player.GetQuestParamById(quest).IsHuntOver(), step.mTargetMonster, haunt);
        }
        if (step.mEventTrigger == (int)EVENT_TRIGGER.TRIG_TALK) Report(step, $"quest {quest}", IsPast);
        else if (isOnStage) FightUntil(IsPast);
        else GoTo(step, IsPast);

        bool IsPast() => Player.GetQuestParamById(quest).IsPast(step.mProgress);
    }

    private void FightUntil(Func<bool> isDone, int quarry = -1, int stage = -1)
    {
        for (int won = 0, lost = 0; !isDone();)
        {
            Assert.True(won < MostFights && lost < MostDefeats, "The quest asks for training that nobody has announced.");
            // His companions get their breath back.
            Wait(TimeSpan.FromHours(1));
            fights.Add(new Traveller(Hands, Reader, Walker, stage).FightNext(quarry, out bool isWon));
            if (isWon) won++;
            else lost++;
        }
    }

    private void Report(CQuestEventData.SQuestEventData step, string about, Func<bool> isDone)
    {
        Walker.GoToTown();
        if (step.mTargetItem >= 0 && Player.GetItemParamById(step.mTargetItem).mCount < step.mTargetNum)
        {
            Grant(step.mTargetItem, step.mTargetNum);
            Walker.GoOutAndBack();
        }
        Walker.WaitFor(step.mTargetCharacter);
        Assert.True(Walker.Bearing(Walker.QuestMark).Contains(step.mTargetCharacter),
            $"{Names.Character(step.mTargetCharacter)} should wait for the player, but bears no mark.");
        Walker.TalkTo(step.mTargetCharacter, about, isDone);
    }

    private void GoTo(CQuestEventData.SQuestEventData step, Func<bool> isDone)
    {
        var place = (CMapCategoryData.MAP_CATEGORY)CMapData.GetData(step.mTargetMap).mCategory;
        if (step.mTargetBuildingCategory >= 0)
        {
            var building = Enum.Parse<OBJECT_SPECIES>($"{(CTownBuildingCategoryData.BUILDING_CATEGORY)step.mTargetBuildingCategory}");
            Walker.Enter(building, () => isDone() || !Walker.IsInTown);
        }
        else if (place == CMapCategoryData.MAP_CATEGORY.MAP_WORLD)
        {
            Walker.GoToWorld();
        }
        else if (place != CMapCategoryData.MAP_CATEGORY.MAP_TOWN)
        {
            Walker.Enter(Enum.Parse<OBJECT_SPECIES>($"{place}"["MAP_".Length..]), isDone);
        }
        Walker.GoToTown();
        Assert.True(isDone(), "The player has been where the quest sent him, and nothing has happened.");
    }
}
