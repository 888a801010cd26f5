/*
 * Runs the whole game into scenes that throw while being entered, and checks that it falls back
 * from the sanctuary to the town and from there to the title. The mounted templates carry
 * BrokenSceneRoot, which registers a BrokenScene as soon as it is created; that scene reports its
 * loading as done and then throws in LoadEnd. Each failure must be logged once and leave neither
 * scene objects nor the loading window behind.
 */
using Quorel.Tests.Engine;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>Scenes that fail on their way in, in the running game.</summary>
public sealed class BrokenSceneTests : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("quorel-");

    public void Dispose()
    {
        // The flag is static, so it is set back here, where a failed assertion can't skip it.
        Scene.StopsAtFaults = true;
        data.Delete(recursive: true);
    }

    [Fact]
    [Provokes("A part is missing")]
    public void EachIsToldOnceAndLeftForTheTownOrTheTitle()
    {
        var errors = new List<string>();
        void Note(LogLevel level, string text)
        {
            if (level == LogLevel.Error) errors.Add(text);
        }
        using var game = new WholeGame(data.FullName);
        Assert.True(game.RunUntil(SCENE.TITLE));
        game.Host.Run(0.5f);
        // Templates name components by their tag, so the type must be known before one with
        // BrokenSceneRoot is built.
        ComponentType.Register(typeof(BrokenSceneRoot).Assembly);
        var templates = new MemorySource();
        foreach (string name in new[] { "Sanctuary", "MyTown" })
            templates.Add(AssetKind.Template, $"Prefabs/Scene/{name}Scene", $"<object name='{name}'><BrokenSceneRoot/></object>");
        Assets.Mount(templates);
        Scene.StopsAtFaults = false;
        Log.Written += Note;

        SceneStateManager.ChangeScene(SCENE.SANCTUARY);
        bool isOut = game.Host.RunUntil(() => errors.Count >= 2 && Roads.SceneName!() == "TITLE", 20);
        // One more second gives a repeated error time to appear; the collection below accepts
        // exactly two.
        game.Host.Run(1);
        Log.Written -= Note;

        Assert.True(isOut, string.Join('\n', errors));
        Assert.Collection(errors,
            static first => Assert.Contains("SANCTUARY can't be entered: System.InvalidOperationException: A part is missing.", first),
            static second => Assert.Contains("MYTOWN can't be entered", second));
        Assert.Null(Scene.Find("Sanctuary"));
        Assert.Null(Scene.Find("MyTown"));
        Assert.True(UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.LOADING));
    }

    internal sealed class BrokenScene : SceneBase
    {
        public override bool Loading() => true;

        public override void LoadEnd() => throw new InvalidOperationException("A part is missing.");
    }
}

public sealed class BrokenSceneRoot : Component
{
    protected internal override void OnCreated() => new BrokenSceneTests.BrokenScene().Regist();
}
