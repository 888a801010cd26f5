using static SDL.SDL3;

namespace Quorel.Desktop;

/// <summary>
/// Runs the game in a window, 30 steps a second; or, to play a road, as fast as the machine can, without drawing what
/// nobody looks at.
/// </summary>
public sealed class DesktopHost : Host, IDisposable
{
    private readonly Pacer pacer = new(Clock.StepsPerSecond);
    private readonly bool isWatched;
    private readonly GameWindow window;
    private readonly WindowInput input;
    private readonly SoundDevice? sound;
    private readonly EndingSignals signals;

    /// <param name="isWatched">Whether somebody sits before the window: then steps take their time, are drawn and heard.</param>
    /// <exception cref="DesktopException">There is no display that can show the game.</exception>
    public DesktopHost(string title, int width, int height, bool isWatched = true)
    {
        this.isWatched = isWatched;
        SDL_SetHint(SDL_HINT_APP_NAME, title);
        // What task bars group and name the window by; else it would be the runtime's name.
        SDL_SetHint(SDL_HINT_APP_ID, title);
        // Touches come as fingers already, and pens as the mouse.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
        // The game shows by itself what an input method composes.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        window = new GameWindow(title, width, height, isWatched);
        Renderer = new SceneRenderer(static name => SDL_GL_GetProcAddress(name));
        input = new WindowInput(window);
        input.PauseChanged += isPaused => sound?.Pause(isPaused);
        if (isWatched) sound = SoundDevice.Open();
        SoundSource.Output = sound?.Mixer;
        Clipboard.Read = static () => SDL_GetClipboardText() ?? "";
        Clipboard.Write = static text => SDL_SetClipboardText(text);
        Platform.UrlOpener = static address => SDL_OpenURL(address);
        signals = new EndingSignals();
    }

    public SceneRenderer Renderer { get; }

    /// <summary>What the steps are measured with, if they are.</summary>
    public FrameFigures? Figures { get; init; }

    private bool IsClosing => input.IsClosing || Platform.IsQuitting;

    /// <summary>Plays until the window is closed or the game ends itself.</summary>
    public void Run(Action? afterStep = null)
    {
        while (!IsClosing)
        {
            Step();
            afterStep?.Invoke();
        }
        Broadcast.Quit();
    }

    /// <summary>Gives the window the picture by which task bars show it.</summary>
    public void SetIcon(Texture icon) => window.SetIcon(icon);

    /// <summary>Draws the scene as it stands.</summary>
    public void DrawNow()
    {
        var (width, height) = window.PixelSize;
        Fonts.PixelsPerUnit = Math.Min(width / Canvas.Reference.X, Math.Min(height, Screen.MostRows) / Canvas.Reference.Y);
        Renderer.Render(width, height);
        window.Show();
    }

    public void Dispose()
    {
        Broadcast.End();
        SoundSource.Output = null;
        Clipboard.Read = null;
        Clipboard.Write = null;
        Platform.UrlOpener = null;
        sound?.Dispose();
        Renderer.Dispose();
        window.Dispose();
        signals.Dispose();
        SDL_Quit();
    }

    protected override void PollDevices()
    {
        // Only a road goes on after the end.
        if (IsClosing) throw new PlayingException("The program has ended.");
        if (isWatched) SDL_DelayPrecise((ulong)pacer.Advance(SDL_GetTicksNS()));
        else WebActivity.AwaitAll();
        input.Poll();
        while (input.IsPaused && !IsClosing)
        {
            input.Await();
            ForgetTime();
        }
        Devices.Advance();
        Figures?.BeginLogic();
    }

    protected override void Draw()
    {
        Figures?.EndLogic();
        if (isWatched && pacer.TakePicture(SDL_GetTicksNS())) DrawNow();
    }
}
