using Quorel.Desktop;
using SDL;

namespace Quorel.Bench;

/// <summary>An unseen window with the game's renderer, whose calls pass through <see cref="GLCalls"/>.</summary>
internal sealed class BenchScreen : IDisposable
{
    private const int Steps = 900, Pictures = 60;

    private readonly GameWindow window;
    private readonly int width, height;
    private int measured;

    public BenchScreen(int width, int height)
    {
        (this.width, this.height) = (width, height);
        window = new GameWindow("Quorel bench", width, height, isShown: false);
        Renderer = new SceneRenderer(static name => GLCalls.Find(name, static n => SDL3.SDL_GL_GetProcAddress(n)));
        Fonts.PixelsPerUnit = width / Canvas.Reference.X;
    }

    public SceneRenderer Renderer { get; }

    /// <summary>Where a picture of each measured scene goes, if anywhere.</summary>
    public string? Folder { get; init; }

    /// <summary>Draws the scene as it stands, and waits for the picture.</summary>
    public void Draw()
    {
        Renderer.Render(width, height);
        Renderer.Finish();
    }

    /// <summary>Reports what the scene costs while nobody touches it.</summary>
    /// <param name="stepGoal">Milliseconds that its logic may take.</param>
    public void Measure(Host host, string name, int stepGoal, string? pictureGoal = "under 25 ms, in software on 8 cores")
    {
        Report.Heading(name);
        Report.Line("the first picture", $"{Measurement.Once(Draw):0} ms");
        // The first seconds are the compiler's.
        host.Run(seconds: 30);
        var step = Measurement.Of(Steps, host.Step);
        Draw();
        var before = Environment.CpuUsage.TotalTime;
        var (_, picture) = Measurement.OfBoth(Pictures, host.Step, Draw);
        double work = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Pictures;
        // Shadows are painted anew once things have come to rest, and that must not fall among the muted calls.
        for (int i = 0; i < 10; i++) Draw();
        GLCalls.Record(Draw);
        if (Folder is not null) Renderer.SavePng(Path.Combine(Directory.CreateDirectory(Folder).FullName, $"{++measured}.png"));
        GLCalls.AreMuted = true;
        var drawing = Measurement.Of(Steps, Draw);
        GLCalls.AreMuted = false;

        Report.Line("the logic of a step", step, $"under {stepGoal} ms");
        Report.Line("the engine's own share", $"{step.Median + drawing.Median:0.00} ms: a frame with OpenGL unplugged");
        Report.Line("draw calls", GLCalls.Drawings);
        Report.Line($"a picture of {width} x {height}", picture, pictureGoal);
        Report.Line("  all cores' time together", $"{work:0} ms");
        Report.Line("frames that allocate", $"{step.Allocating:0.0%} in logic, {picture.Allocating:0.0%} in drawing", "0");
    }

    public void Dispose()
    {
        Renderer.Dispose();
        window.Dispose();
    }
}
