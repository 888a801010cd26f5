using System.Runtime.CompilerServices;
using Quorel.Content;
using Quorel.Services;

namespace Quorel.Tests.Game;

/// <summary>The game from its first object on, with its own server, as a player starts it but for the window.</summary>
internal sealed class WholeGame : IDisposable
{
    private static readonly Lazy<string> built = new(static () =>
    {
        string folder = Path.Combine(Source, "../.content");
        ContentBuilder.Build(Source, folder);
        return folder;
    });

    /// <summary>How often a game has been started on each folder.</summary>
    private static readonly Dictionary<string, int> starts = [];

    private readonly GameServer server;

    /// <param name="data">Where the player's record and the packages lie.</param>
    /// <param name="content">A folder of built content; without one, the sample world.</param>
    /// <param name="seed">Dice and clock are the same in every run, so that no test rests on luck or on the date.</param>
    public WholeGame(string data, string? content = null, int seed = 1)
    {
        Host = new HeadlessHost(data);
        // A second start must not number its requests as the first did.
        Dice.Seed(seed + starts.GetValueOrDefault(data));
        starts[data] = starts.GetValueOrDefault(data) + 1;
        Clock.DeviceUtc = static () => Morning.AddSeconds(Clock.Frame / Clock.StepsPerSecond);
        FrameBudget.IsUnlimited = true;
        Log.Written += Note;
        server = new GameServer(() => Path.Combine(data, "server.db"));
        ServerAddress.Current = server.Address;
        Assets.Reset();
        Assets.Mount(content ?? Content);
        ComponentType.Register(typeof(GameMain).Assembly);
        Scene.Instantiate(Assets.Load<SceneObject>("Start")!);
    }

    /// <summary>When every game begins.</summary>
    public static DateTime Morning { get; } = new(2027, 3, 9, 10, 0, 0, DateTimeKind.Utc);

    /// <summary>The sources of the sample world.</summary>
    public static string Source => SourceFrom();

    /// <summary>The sample world as built, up to date.</summary>
    public static string Content => built.Value;

    public HeadlessHost Host { get; }

    public GameServer Server => server;

    /// <summary>What the log says of faults.</summary>
    public HashSet<string> Complaints { get; } = [];

    public bool RunUntil(DefineScene.SCENE scene) => Host.RunUntil(() => SceneStateManager.GetSceneLevel() == scene, limit: 20);

    public void Dispose()
    {
        FrameBudget.IsUnlimited = false;
        Log.Written -= Note;
        Host.Dispose();
        server.Dispose();
        SceneNumber.Set(DefineScene.SCENE.SET_UP);
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.JP;
        UIManager.SetPreventRaycastUiDown(false);
        ActionManager.Init();
        CEventMessageText.Clear();
        foreach (var file in TableFile.Data.Concat(TableFile.Texts)) file.Store.Clear();
        ServerAddress.Current = null;
        PkRuntimeSystem.Instance = null;
        BundleResourceLoader.Terminate();
        Assets.Reset();
    }

    private void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Error) Complaints.Add(text);
    }

    private static string SourceFrom([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(here, "../../../content"));
}
