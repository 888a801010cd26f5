namespace Quorel.Tests.Game;

/// <summary>The running game with a <see cref="WindowStage"/>, started once for a class of tests.</summary>
public sealed class StagedGame : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("quorel-");
    private readonly WholeGame game;

    public StagedGame()
    {
        game = new WholeGame(data.FullName);
        SceneObject.Create("Windows").Add<WindowStage>();
        Assert.True(Host.RunUntil(static () => Scene.Find("Stage") is not null, limit: 30));
        // The scene is still being uncovered.
        Host.Run(1);
    }

    public HeadlessHost Host => game.Host;

    /// <summary>What the log has said of faults since the game began.</summary>
    internal HashSet<string> Complaints => game.Complaints;

    /// <summary>Closes what is open and opens a window of <see cref="WindowCases"/>.</summary>
    internal void Open(string name)
    {
        Host.Type("!" + name);
        Host.Key(Key.Enter);
    }

    public void Dispose()
    {
        game.Dispose();
        data.Delete(recursive: true);
    }
}
