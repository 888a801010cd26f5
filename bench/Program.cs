using Quorel.Bench;
using Quorel.Content;
using Quorel.Desktop;
using SDL;

// Says what a frame of a heavy scene costs, against a bare loop that hands OpenGL the very same calls without any engine.
// All figures of one run belong together; those of two runs may come from a machine in two moods.
ContentBuilder.Build("content", ".content");
if (!Assets.Mount(".content")) return 1;

using var host = new HeadlessHost();
HeavyScene.Fill();
Console.WriteLine(HeavyScene.Describe());

// Without drawing: logic, layout, animation. The first seconds are the compiler's.
host.Run(seconds: 60);
var step = Measurement.Of(600, host.Step);
Console.WriteLine($"a step without drawing    {step}   goal: under 2 ms, 0 bytes");

if (Environment.GetEnvironmentVariable("SDL_VIDEO_DRIVER") is null) SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
if (!SDL3.SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new DesktopException($"There is no display: {SDL3.SDL_GetError()}");
using var window = new GameWindow("Quorel bench", Screen.Width, Screen.Height);
using var renderer = new SceneRenderer(static name => GLCalls.Find(name, static n => SDL3.SDL_GL_GetProcAddress(n)));
Fonts.PixelsPerUnit = Screen.Width / Canvas.Reference.X;

// Pictures and meshes go to the graphics card with the first frames.
for (int i = 0; i < 30; i++) Frame();
GLCalls.Record(Frame);
byte[] seen = renderer.ReadPixels();
GLCalls.Repeat();
bool isSame = renderer.ReadPixels().AsSpan().SequenceEqual(seen);

// Both take turns, so that a busy moment of the machine meets both.
var (engine, bare) = Measurement.OfBoth(60, Frame, () => { GLCalls.Repeat(); renderer.Finish(); });
GLCalls.AreMuted = true;
var own = Measurement.Of(300, Frame);
GLCalls.AreMuted = false;

Console.WriteLine($"a frame with the engine   {engine}");
Console.WriteLine($"a frame of the bare loop  {bare}   {GLCalls.Count} calls, {GLCalls.Drawings} of them draw"
    + (isSame ? "" : "   ITS PICTURE DIFFERS: some call isn't repeated"));
Console.WriteLine($"the engine's own part     {own}   the same frames with OpenGL unplugged");
Console.WriteLine($"engine / bare loop        {engine.Median / bare.Median:0.00}   goal: up to 1.25");
return isSame ? 0 : 1;

void Frame()
{
    host.Step();
    renderer.Render(Screen.Width, Screen.Height);
    renderer.Finish();
}
