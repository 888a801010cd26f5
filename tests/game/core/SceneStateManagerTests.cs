/*
 * Drives SceneStateManager frame by frame through scenes that do nothing but write their calls
 * into a shared list. The constructor mounts templates whose TestSceneRoot registers a Scenery
 * under its object's name, and the tests then wish for scenes and compare the order of the calls.
 * Run moves the frame, the loader, the fade and the scene manager on together, and RunUntil
 * repeats that until a wanted call is in the list.
 */
using Quorel.Tests.Engine;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

public sealed class SceneStateManagerTests : SceneTest
{
    private static readonly List<string> calls = [];
    private static Action? whileLoading;

    public SceneStateManagerTests()
    {
        // Both fields are static, because Scenery reaches them without an instance of the test, so
        // they would carry over from one test to the next.
        calls.Clear();
        whileLoading = null;
        // Makes this assembly's components known, among them TestSceneRoot, which the templates
        // name as a tag.
        ComponentType.Register(typeof(SceneStateManagerTests).Assembly);
        var templates = new MemorySource();
        foreach (string name in new[] { "SetUp", "Start" })
            templates.Add(AssetKind.Template, $"Prefabs/Scene/{name}Scene", $"<object name=\"{name}\"><TestSceneRoot/></object>");
        // This template holds no TestSceneRoot, so creating it registers no scene; the TITLE case
        // rests on that.
        templates.Add(AssetKind.Template, "Prefabs/Scene/TitleScene", "<object name=\"Title\"/>");
        Assets.Mount(templates);
        ResourceLoader.Initialize();
        SceneStateManager.Initialize();
        FadeSystem.Initialize();
    }

    public override void Dispose()
    {
        // The next game must not find itself at a scene already.
        SceneStateManager.Initialize();
        Assets.Reset();
        base.Dispose();
    }

    [Fact]
    public void ASceneGoesThroughItsCallsAndTheLastWishLeadsOn()
    {
        // Nobody wishes for a scene here: after Initialize the manager goes to SetUp by itself.
        RunUntil("SetUp updates");
        // Loading answers false at the first call and true at the second, hence the two loads.
        Assert.Equal(["SetUp begins", "SetUp asks", "SetUp loads", "SetUp loads", "SetUp is loaded", "SetUp updates"], calls);
        Assert.Equal("SET_UP", Roads.SceneName!());

        // Both wishes fall before the next update, so the later one replaces the earlier, and
        // EVENT, for which no template is mounted, is not tried.
        SceneStateManager.ChangeScene(SCENE.EVENT);
        SceneStateManager.ChangeScene(SCENE.START);
        RunUntil("Start begins");
        // The number of updates during the fade is left open; only the last update, the end and
        // the next beginning must follow each other directly.
        Assert.Equal(["SetUp updates", "SetUp ends", "Start begins"], calls.Skip(calls.IndexOf("Start begins") - 2).Take(3));
        Assert.Equal((SCENE.START, SCENE.SET_UP), (SceneStateManager.GetSceneLevel(), SceneStateManager.GetSceneLevelPrev()));
        Assert.Null(Scene.Find("SetUp"));
    }

    [Fact]
    public void AWishDuringLoadingIsGrantedAfterTheFirstUpdate()
    {
        // Runs in each call of Loading, so the wish is made before SetUp has been loaded, and made
        // twice.
        whileLoading = () => SceneStateManager.ChangeScene(SCENE.START);
        RunUntil("SetUp ends");
        Assert.Single(calls, "SetUp updates");
    }

    [Theory]
    [InlineData(SCENE.DEBUG, "There is no scene DEBUG")]
    [InlineData(SCENE.NONE, "There is no scene NONE")]
    [InlineData(SCENE.TITLE, "registers no scene")]
    [Provokes("There is no scene", "registers no scene")]
    public void AScenesTemplateThatIsNoneIsToldOnce(SCENE wanted, string complaint)
    {
        var errors = new List<string>();
        void Note(LogLevel level, string text) => errors.Add(text);
        RunUntil("SetUp updates");
        Log.Written += Note;
        SceneStateManager.ChangeScene(wanted);
        // Thirty frames leave room for a complaint that comes every frame, and Note takes every
        // level, so a second message of whatever kind fails the test.
        Run(30);
        Log.Written -= Note;
        Assert.Contains(complaint, Assert.Single(errors));
        Assert.Null(Scene.Find("Title"));
    }

    private static void RunUntil(string call)
    {
        // The limit of 100 frames turns a scene that never comes into a failed test instead of an
        // endless loop.
        for (int i = 0; i < 100 && !calls.Contains(call); i++) Run(1);
        Assert.Contains(call, calls);
    }

    private static void Run(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Frames();
            ResourceLoader.Update();
            FadeSystem.Update();
            SceneStateManager.Update();
        }
    }

    internal sealed class Scenery(string name) : SceneBase
    {
        private int asked;

        public override void Init() => calls.Add(name + " begins");

        public override void LoadStart() => calls.Add(name + " asks");

        public override bool Loading()
        {
            calls.Add(name + " loads");
            whileLoading?.Invoke();
            return ++asked == 2;
        }

        public override void LoadEnd() => calls.Add(name + " is loaded");

        public override void Update() => calls.Add(name + " updates");

        public override void Exit() => calls.Add(name + " ends");
    }
}

public sealed class TestSceneRoot : Component
{
    /// <summary>
    /// The object's name from the template becomes the name in front of each call in the list.
    /// </summary>
    protected internal override void OnCreated() => new SceneStateManagerTests.Scenery(Object.Name).Regist();
}
