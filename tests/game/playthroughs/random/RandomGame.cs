using Quorel.Services;
using static Quorel.DefineScene;
using static Quorel.DefineUI;
using static Quorel.ProtocolErrors.ErrorCode;

namespace Quorel.Tests.Game;

/// <summary>
/// One player's game on bad days, all of it following from a seed: hands that touch anything, a date that jumps, a server that
/// fails and a program that ends without a word. Every third seed is a new player, or one with the lessons of the sanctuary
/// still before him; the others are rich.
/// </summary>
internal sealed class RandomGame : IDisposable
{
    /// <summary>Frames after which a screen that has hardly changed counts as one that can't be left: twenty minutes.</summary>
    private const int Patience = 36_000;

    /// <summary>What the log says of the troubles that are brought about here.</summary>
    public static readonly string[] Provoked = ["ネットワークエラー：", nameof(INVALID_PROTOCOL_FORMAT), nameof(EXPIRED_AUTH_TOKEN)];

    private static readonly string[] commands = [.. typeof(ServerAPIHello).Assembly.GetTypes()
        .Where(static t => t.BaseType?.Name == typeof(ServerAPI<>).Name).OrderBy(static t => t.Name, StringComparer.Ordinal)
        .Select(static t => (string)t.GetProperty("Cmd")!.GetValue(Activator.CreateInstance(t))!)];

    private readonly string data = Directory.CreateTempSubdirectory("quorel-random-").FullName;
    private readonly Random chance;
    private readonly Queue<string> steps = [];

    /// <summary>The screens seen since the game last got on.</summary>
    private readonly HashSet<string> screens = [];

    /// <summary>What the player has owned whenever no request was open.</summary>
    private readonly HashSet<int> atRest = [];

    private WholeGame game = null!;
    private RandomHands hands = null!;
    private DateTime began = WholeGame.Morning;
    private long earlierFrames, gotOn;

    /// <summary>The first error in the log, with the way to it.</summary>
    private string? error;

    public RandomGame(int seed)
    {
        chance = new(seed);
        Log.Written += Hear;
        Start();
        Assert.True(game.RunUntil(SCENE.TITLE));
        Player.SetLanguageType(seed % 2 == 0 ? BinaryDataSetter.LANGUAGE_TYPE.JP : BinaryDataSetter.LANGUAGE_TYPE.EN);
        if (seed % 3 != 0) RichPlayer.Make(Player, chance);
        else if (seed % 2 == 0) Player.SetQuestStatusById(100101, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
        game.Host.Run(1);
        Player.SavePlayerData();
        Restart();
    }

    public long Frames => earlierFrames + Clock.Frame;

    /// <summary>The scenes and windows that have been on the screen.</summary>
    public SortedSet<string> Seen { get; } = [];

    public string LastSteps => string.Join('\n', steps);

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static int Goods
    {
        get
        {
            var record = Player.GetPlayerData();
            int sum = HashCode.Combine(record.mGold, record.mLotteryTicket, record.mListSpiritStock.Count);
            foreach (var item in record.mListItemParam) sum += item.mCount == 0 ? 0 : HashCode.Combine(item.mItemId, item.mCount);
            foreach (var piece in record.mDictionaryFurnitureParam) sum += HashCode.Combine(piece.Key, piece.Value.mCount);
            return sum;
        }
    }

    public void Play(long frames)
    {
        while (Frames < frames)
        {
            Note(hands.Move());
            if (Player.IsWaitingForServer && chance.Next(25) == 0 || Platform.IsQuitting) Restart();
            hands.Wait(chance.Next(8) == 0 ? 60 : 8);
            Look();
            if (WebActivity.Pending == 0) BringTrouble();
        }
    }

    public void Dispose()
    {
        Log.Written -= Hear;
        game.Dispose();
        Directory.Delete(data, recursive: true);
    }

    private void Start()
    {
        game = new(data, seed: chance.Next());
        Clock.DeviceUtc = () => began.AddSeconds(Frames / 30);
        hands = new(game.Host, chance);
    }

    private void BringTrouble()
    {
        switch (chance.Next(1500))
        {
            case < 12:
                string cmd = commands[chance.Next(commands.Length)];
                Trouble[] troubles =
                [
                    new(TroubleKind.LOST_ANSWER, cmd), new(TroubleKind.FOREIGN_ANSWER, cmd),
                    new(TroubleKind.REFUSAL, cmd, EXPIRED_AUTH_TOKEN), new(TroubleKind.REFUSAL, cmd, INVALID_PROTOCOL_FORMAT),
                ];
                var trouble = troubles[chance.Next(troubles.Length)];
                game.Server.Troubles.AddRange(Enumerable.Repeat(trouble, chance.Next(1, 3)));
                Note(trouble.ToString());
                break;
            case < 15:
                began = began.AddMinutes(chance.Next(-300, 2000));
                Note($"the clock says {Clock.UtcNow:s}");
                break;
            // A start anew must not be what frees the player.
            case 15 when Frames - gotOn < 300:
                Restart();
                break;
        }
    }

    /// <summary>Ends the program as a power cut does, and looks whether the next start finds half a deal.</summary>
    private void Restart()
    {
        Note("the program ends");
        // What the server has handed out for good is made whole by the next start.
        bool isClaimOpen = IsOpen(UI_CALL_DEFINITION.PRESENT_BOX) || IsOpen(UI_CALL_DEFINITION.WORLD_MINIGAME_REWARD);
        WebActivity.AwaitAll();
        earlierFrames = Frames;
        game.Dispose();
        Start();
        if (!game.RunUntil(SCENE.TITLE))
        {
            // Only a transfer that was broken off begins anew, and says so.
            Assert.Equal(TroubleNotice.TransferBrokenOff,
                Playing.FindShown("UI_Window_Dialog_Error/Controller/Text_Dialog")?.Get<Text>()!.Value);
            game.Host.Key(Key.Escape);
            Assert.True(game.RunUntil(SCENE.TITLE), "The game doesn't start.");
            atRest.Clear();
        }
        Belongings.AgreedIn(game);
        Assert.True(atRest.Count == 0 || isClaimOpen || atRest.Contains(Goods), "The player has what he never had: half a deal.");
        atRest.Clear();
        atRest.Add(Goods);
        SceneObject.Create("Watcher").Add<Watcher>().Look = () =>
        {
            if (!Player.IsWaitingForServer) atRest.Add(Goods);
        };
    }

    private static bool IsOpen(UI_CALL_DEFINITION window) => UIManager.IsLoaded(window) && !UIManager.IsClosed(window);

    private void Look()
    {
        if (error is not null) Assert.Fail(error);

        string[] parts =
            [SceneStateManager.GetSceneLevel().ToString(), .. UIManager.Managers.Keys.Where(IsOpen).Select(static w => w.ToString())];
        Seen.UnionWith(parts);
        screens.Add(string.Join(' ', parts));
        // Two screens in turn may be a dialog that always comes back.
        if (screens.Count > 2)
        {
            screens.Clear();
            gotOn = Frames;
        }
        if (Frames - gotOn < Patience) return;
        var words = Canvas.Live.SelectMany(static canvas => canvas.Graphics).OfType<Text>().Select(static text => text.Value);
        Assert.Fail($"There is no way out of {string.Join(" and ", screens)}. In front: {PointerEvents.Hit(new(Screen.Width / 2, 200))?.Path}. "
            + $"It reads: {string.Join(" | ", words).ReplaceLineEndings(" ")}");
    }

    private void Hear(LogLevel level, string text)
    {
        if (level == LogLevel.Error && !Provoked.Any(text.Contains)) error ??= $"{text}\n{new System.Diagnostics.StackTrace(2, true)}";
    }

    private void Note(string step)
    {
        steps.Enqueue($"{Frames} {SceneStateManager.GetSceneLevel()}: {step}");
        if (steps.Count > 40) steps.Dequeue();
    }
}
