using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>A test that starts the whole game more than once, on a data folder of its own.</summary>
public abstract class SavedGameTest : IDisposable
{
    protected string Data { get; } = Directory.CreateTempSubdirectory("quorel-").FullName;

    protected string Save => Path.Combine(Data, "Thank_You_for_Playing.json");

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose()
    {
        Directory.Delete(Data, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Starts the game and waits for the title, or only until the server has been heard.</summary>
    /// <param name="hours">How much later it is than at other starts; else the clock seems to have been set back.</param>
    private protected WholeGame Start(SCENE until = SCENE.TITLE, int hours = 0)
    {
        var game = new WholeGame(Data);
        if (hours > 0) Clock.DeviceUtc = () => WholeGame.Morning.AddHours(hours);
        if (game.Host.RunUntil(() => SceneStateManager.GetSceneLevel() >= until, limit: 20)) return game;
        game.Dispose();
        throw new InvalidOperationException($"The game doesn't start.\n{string.Join('\n', game.Complaints)}");
    }

    /// <summary>The town of somebody who has lived there for a while.</summary>
    private protected WholeGame StartInTown()
    {
        var game = Start();
        SceneObject.Create("Windows").Add<ShopsStage>();
        game.Host.Run(0.5f);
        Player.SetStartedFlag(true);
        SceneStateManager.ChangeScene(SCENE.MYTOWN);
        Assert.True(game.RunUntil(SCENE.MYTOWN));
        game.Host.Run(1.5f);
        return game;
    }

    private protected static void Give(WholeGame game, int item, int num)
    {
        bool isGiven = false;
        Player.NetworkRequestAddUserItems([new() { item_id = item, num = num }], () => isGiven = true);
        Assert.True(game.Host.RunUntil(() => isGiven, limit: 1));
    }

    private protected static void Tap(WholeGame game, string path)
    {
        Assert.True(game.Host.RunUntil(() => Playing.FindShown(path) is not null, limit: 20), path);
        game.Host.Run(1);
        game.Host.Tap(path);
    }

    private protected static void TapTitle(WholeGame game)
    {
        Assert.True(game.Host.RunUntil(static () => Playing.FindShown("UI_Title/Controller/Title/Text_Start") is not null, limit: 20));
        game.Host.Run(1);
        game.Host.Tap(480, 420);
    }

    /// <summary>Whether words stand on the screen.</summary>
    protected static bool IsShown(string words) =>
        Canvas.Live.SelectMany(static canvas => canvas.Graphics).OfType<Text>().Any(text => text.Value.Contains(words));

    protected void Empty()
    {
        foreach (string file in Directory.GetFiles(Data)) File.Delete(file);
    }
}
