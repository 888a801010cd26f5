using Quorel.Tests.Engine;

namespace Quorel.Tests.Game;

/// <summary>A test with the interface as a scene finds it: five canvases, and templates that the test brings along.</summary>
[WithoutContent]
public abstract class InterfaceTest : SceneTest
{
    private readonly List<string> errors = [];

    protected InterfaceTest()
    {
        Log.Reset();
        Assets.Mount(Templates);
        Template("Prefabs/UI/Canvas", """<object name="Canvas" size="960 540"><Canvas/><object name="MaskPanel"/></object>""");
        foreach (string name in (string[])["UI Camera", "UI Front Camera"])
            Template("Prefabs/Common/Camera/" + name, """<object name="Camera" at="0 0 -500"><Camera isOrthographic="true" orthographicSize="270"/></object>""");
        ComponentType.Register(typeof(UIManager).Assembly);
        SceneObject.Create("UIManager", SceneObject.Create("GameMain"));
        InputManager.Initialize();
        ResourceLoader.Initialize();
        UIManager.LoadResource();
        ResourceLoader.Load("Prefabs/UI/Canvas");
        AwaitResources();
        UIManager.Initialize();
        UIManager.CreateBaseUI();
        Log.Written += Note;
    }

    internal MemorySource Templates { get; } = new();

    protected string? LastError => errors.LastOrDefault();

    public override void Dispose()
    {
        Log.Written -= Note;
        UIManager.CleanUpManager();
        Assets.Reset();
        base.Dispose();
    }

    protected void Template(string path, string xml) => Templates.Add(AssetKind.Template, path, xml);

    /// <summary>Lets everything come that was asked for.</summary>
    protected static void AwaitResources()
    {
        do ResourceLoader.Update();
        while (!ResourceLoader.IsEndAll());
    }

    /// <summary>A frame of the game: the scene takes away the mark of a pressed button.</summary>
    protected static void Frame()
    {
        Devices.Advance();
        Clock.Advance();
        Scene.Step(() =>
        {
            InputManager.Update();
            PointerEvents.Dispatch();
            UIManager.SetButtonDown(false);
        });
    }

    /// <summary>Puts a finger to a point of the canvas, counted from its centre, or moves it there.</summary>
    protected static void Touch(float x, float y, int finger = 1)
    {
        if (Input.Touches.Length < finger) Devices.Press(finger, Pixel(x, y));
        else Devices.Move(finger, Pixel(x, y));
        Frame();
    }

    protected static void Lift(float x, float y, int finger = 1)
    {
        Devices.Release(finger, Pixel(x, y));
        Frame();
    }

    protected static SceneObject Area(SceneObject parent, string name, float x, float y, float width, float height)
    {
        var item = SceneObject.Create(name, parent);
        var image = item.Add<Image>();
        image.Rect.Size = new(width, height);
        image.Rect.AnchoredPosition = new(x, y);
        return item;
    }

    protected static Vector2 Pixel(float x, float y) => (new Vector2(x, y) + new Vector2(480, 270)) / Screen.UnitsPerPixel;

    private void Note(LogLevel level, string text) => errors.Add(text);
}
