namespace Quorel.Tests.Game;

/// <summary>The running game of somebody who has lived in the town for a while, started once for a class of tests.</summary>
public class SettledGame<TStage> : IDisposable where TStage : SettledStage, new()
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("quorel-");
    private readonly WholeGame game;

    public SettledGame()
    {
        game = new WholeGame(data.FullName);
        SceneObject.Create("Windows").Add<TStage>();
        Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
        Host.Run(0.5f);
        SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
        Assert.True(game.RunUntil(DefineScene.SCENE.MYTOWN));
        Host.Run(1.5f);
    }

    public HeadlessHost Host => game.Host;

    /// <summary>What the log has said of faults since the game began.</summary>
    public HashSet<string> Complaints => game.Complaints;

    /// <summary>Types a word for the stage.</summary>
    public void Say(string word)
    {
        Host.Type("!" + word);
        Host.Key(Key.Enter);
        Host.Run(0.5f);
    }

    /// <summary>Plays some steps of a road.</summary>
    public void Play(string steps)
    {
        var output = new StringWriter();
        Assert.True(new RoadPlayer(Host, new FrameFigures(), null, output).Play(steps), output.ToString());
    }

    public void Dispose()
    {
        game.Dispose();
        data.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }
}
