using Quorel.Desktop;
using Quorel.Services;

namespace Quorel.Tests.Game;

/// <summary>
/// Plays a road in the running game, beside which a component stands that does what the road types: "!word" and Enter.
/// </summary>
public abstract class StagedRoadTests<TStage>(string road) : IDisposable where TStage : Component, new()
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("quorel-");

    private string Road => Path.Combine(WholeGame.Source, "../tests/roads", road);

    [Theory]
    [InlineData(BinaryDataSetter.LANGUAGE_TYPE.JP)]
    [InlineData(BinaryDataSetter.LANGUAGE_TYPE.EN)]
    public void EveryWindowHoldsWhatIsPutIntoIt(BinaryDataSetter.LANGUAGE_TYPE language)
    {
        BeginIn(language);
        var look = new LayoutCheck();
        var output = new StringWriter();
        using var game = new WholeGame(data.FullName);
        SceneObject.Create("Windows").Add<TStage>();

        bool isDone = new RoadPlayer(game.Host, new FrameFigures(), look, output).Play(File.ReadAllText(Road));

        Assert.True(isDone, output.ToString());
        Assert.True(look.Faults.Count == 0, string.Join('\n', look.Faults));
        LoggedErrors.Expect([.. RoadScript.Read(File.ReadAllText(Road))
            .Where(static step => step.Words is ["expect", "error", _]).Select(static step => step.Words[2])]);
    }

    /// <summary>
    /// Takes the pictures, in the real program without a display; only when asked for:
    /// <c>QUOREL_PICTURES=folder ./test -explicit only -class "*WindowRoad*"</c>, with <c>QUOREL_LANGUAGE=en</c> in one language only.
    /// </summary>
    [Theory(Explicit = true)]
    [InlineData(BinaryDataSetter.LANGUAGE_TYPE.JP)]
    [InlineData(BinaryDataSetter.LANGUAGE_TYPE.EN)]
    public void PicturesOfEveryWindow(BinaryDataSetter.LANGUAGE_TYPE language)
    {
        if (Environment.GetEnvironmentVariable("QUOREL_LANGUAGE") is { Length: > 0 } only
            && !BinaryDataSetter.GetModifier(language).EndsWith(only)) return;
        BeginIn(language);
        string pictures = Path.Combine(
            Environment.GetEnvironmentVariable("QUOREL_PICTURES") ?? ".", BinaryDataSetter.GetModifier(language).Trim('_'));
        using var server = new GameServer(() => Path.Combine(data.FullName, "server.db"));
        ServerAddress.Current = server.Address;
        Assets.Mount(new StageTemplate());

        int result = Launcher.Run(["--content", WholeGame.Content, "--data", data.FullName, "--road", Road, "--out", pictures],
            StageTemplate.Path, typeof(GameMain).Assembly, typeof(TStage).Assembly);

        Assert.Equal(0, result);
    }

    /// <summary>Leaves the record of a new player of a language, whatever that of the machine is.</summary>
    private void BeginIn(BinaryDataSetter.LANGUAGE_TYPE language)
    {
        using var game = new WholeGame(data.FullName);
        Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
        var player = PlayerManager.GetPlayerDataManager()!;
        player.SetLanguageType(language);
        player.SavePlayerData();
    }

    public void Dispose()
    {
        SceneNumber.Set(DefineScene.SCENE.SET_UP);
        ServerAddress.Current = null;
        PkRuntimeSystem.Instance = null;
        BundleResourceLoader.Terminate();
        Assets.Reset();
        data.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>The game with the component beside it.</summary>
    private sealed class StageTemplate : IAssetSource
    {
        public const string Path = "tests/windows";

        public bool Has(AssetKind kind, string path) => kind == AssetKind.Template && path == Path;

        public byte[] Read(AssetKind kind, string path) => System.Text.Encoding.UTF8.GetBytes(
            $"<object name='Windows'><use template='Start' name='GameMain'/><{typeof(TStage).Name}/></object>");
    }
}
