/*
 * Takes SDL's events and turns them into calls on the engine's devices, its broadcasts and the
 * window. Poll first brings the text area up to date and then empties the event queue, while Await
 * blocks for a single event. Both pass through Take, which handles window, keys and text itself
 * and leaves the rest to TakePointer. Places are converted to the screen's coordinates before they
 * reach the devices. IsClosing and IsPaused only record what was asked; acting on them is up to
 * the caller.
 */
using SDL;
using static SDL.SDL3;

namespace Quorel.Desktop;

/// <summary>Brings what happens to the window to the engine's devices.</summary>
public sealed unsafe class WindowInput(GameWindow window)
{
    /// <summary>
    /// True while an input method holds unfinished text. TakeKey drops key presses as long as it is
    /// set, so each way out of composing has to clear it.
    /// </summary>
    private bool isComposing;
    /// <summary>
    /// The area the window was last told of, kept so that EditText is called only when it changes.
    /// </summary>
    private (Vector2 Min, Vector2 Max)? textArea;
    /// <summary>
    /// Null until the first move is reported; that one only sets the starting point.
    /// </summary>
    private Vector2? corner;

    /// <summary>Whether somebody asked the program to end.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>Whether the window is put away, so that nobody sees what it would draw.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>
    /// Raised only when the state changes, after IsPaused has its new value and before the engine's
    /// own broadcast.
    /// </summary>
    public event Action<bool>? PauseChanged;

    public void Poll()
    {
        if (Input.TextArea != textArea)
        {
            textArea = Input.TextArea;
            window.EditText(textArea);
            // Without an area no further text may come to end the composing, and key presses would
            // stay blocked.
            if (textArea is null) Compose("");
        }
        SDL_Event news;
        while (SDL_PollEvent(&news)) Take(news);
    }

    /// <summary>Sleeps until something happens.</summary>
    public void Await()
    {
        SDL_Event news;
        // Only one event is taken; others that wait are left for the next call. Input.TextArea
        // isn't looked at here.
        if (SDL_WaitEvent(&news)) Take(news);
    }

    private void Take(in SDL_Event news)
    {
        switch (news.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_TERMINATING:
                IsClosing = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                Broadcast.Focus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // Keys released while another window has the focus aren't reported here, so what
                // is held is let go before the engine hears of the loss.
                Devices.LetGo();
                isComposing = false;
                Broadcast.Focus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED:
                var moved = new Vector2(news.window.data1, news.window.data2);
                // The devices get the shift, not the place: from (100, 50) to (130, 50) pushes
                // (30, 0).
                if (corner is { } before && before != moved) Devices.Push(moved - before);
                corner = moved;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            case SDL_EventType.SDL_EVENT_WILL_ENTER_BACKGROUND:
                Pause(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            // A minimized window may come back maximized. For a window that wasn't paused, Pause
            // does nothing.
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
            case SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND:
                Pause(false);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                TakeKey(news.key, isDown: true);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                TakeKey(news.key, isDown: false);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // The finished text takes the place of the unfinished one, so that is emptied
                // before the text is typed.
                Compose("");
                Devices.Type(news.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Compose(news.edit.GetText() ?? "");
                break;
            default:
                TakePointer(news);
                break;
        }
    }

    private void TakePointer(in SDL_Event news)
    {
        switch (news.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Devices.Move(Devices.Mouse, Clamp(window.ToScreen(new(news.motion.x, news.motion.y))));
                break;
            // The guards let only the left and right buttons through, each as a pointer of its
            // own; other buttons match no case.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when news.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Press(Devices.Mouse, window.ToScreen(new(news.button.x, news.button.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when news.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Devices.Release(Devices.Mouse, Clamp(window.ToScreen(new(news.button.x, news.button.y))));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when news.button.Button == SDLButton.SDL_BUTTON_RIGHT:
                Press(Devices.RightMouse, window.ToScreen(new(news.button.x, news.button.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when news.button.Button == SDLButton.SDL_BUTTON_RIGHT:
                Devices.Release(Devices.RightMouse, Clamp(window.ToScreen(new(news.button.x, news.button.y))));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                var place = Clamp(window.ToScreen(new(news.wheel.mouse_x, news.wheel.mouse_y)));
                Devices.TurnWheel(new(news.wheel.x, news.wheel.y), place);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Press(NameOf(news.tfinger), PlaceOf(news.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Devices.Move(NameOf(news.tfinger), Clamp(PlaceOf(news.tfinger)));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Devices.Release(NameOf(news.tfinger), Clamp(PlaceOf(news.tfinger)));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Devices.Cancel(NameOf(news.tfinger));
                break;
        }
    }

    /// <summary>
    /// Clearing the top bit keeps the name from being negative: an id with all 64 bits set becomes
    /// long.MaxValue, where a plain cast would give -1.
    /// </summary>
    private static long NameOf(in SDL_TouchFingerEvent news) => (long)((ulong)news.fingerID & long.MaxValue);

    /// <summary>
    /// SDL gives a finger's place as a fraction of the window, from 0 to 1, unlike the mouse's,
    /// hence the different conversion.
    /// </summary>
    private Vector2 PlaceOf(in SDL_TouchFingerEvent news) => window.PartToScreen(new(news.x, news.y));

    /// <summary>A press on the bars beside the picture meets nothing.</summary>
    private static void Press(long finger, Vector2 place)
    {
        // Clamp leaves a place inside the picture or on its edge unchanged, so equality means a
        // hit. With a screen 1280 wide, a press at x = 1300 would be moved to 1280, differs, and
        // is dropped.
        if (place == Clamp(place)) Devices.Press(finger, place);
    }

    /// <summary>A finger that leaves the picture slides along its edge.</summary>
    private static Vector2 Clamp(Vector2 place) => Vector2.Clamp(place, Vector2.Zero, new(Screen.Width, Screen.Height));

    private void Compose(string text)
    {
        // Empty text means that composing has ended, and lets key presses through again.
        isComposing = text.Length > 0;
        Devices.Compose(text);
    }

    private void Pause(bool isPaused)
    {
        // Several events can report the same state, such as minimizing and entering the
        // background; only a real change is passed on.
        if (IsPaused == isPaused) return;
        IsPaused = isPaused;
        PauseChanged?.Invoke(isPaused);
        Broadcast.Pause(isPaused);
    }

    private void TakeKey(in SDL_KeyboardEvent news, bool isDown)
    {
        bool isFullscreenKey = news.key == SDL_Keycode.SDLK_F11
            || (news.key == SDL_Keycode.SDLK_RETURN && (news.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);
        if (isFullscreenKey)
        {
            // A held key repeats, which would switch back and forth. The release is swallowed too,
            // so the engine sees neither half.
            if (isDown && !news.repeat) window.ToggleFullscreen();
            return;
        }
        var key = KeyOf(news.key, news.mod);
        // While text is composed, its keys belong to the input method.
        if (key == Key.None || (isDown && isComposing)) return;
        // Releases get through even while text is composed, so that a key pressed before it began
        // doesn't stay down.
        if (isDown) Devices.KeyDown(key, news.repeat);
        else Devices.KeyUp(key);
    }

    private static Key KeyOf(SDL_Keycode key, SDL_Keymod held)
    {
        // The usual modifier for shortcuts: Command on macOS, Ctrl elsewhere. Each mask covers the
        // left and the right key.
        bool isCommand = (held & (OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL)) != 0;
        // The order matters for A: with the modifier it selects all, and only then is it tried as
        // a plain key, which counts just where no text is being edited. C, X and V without the
        // modifier give None; letters for a text arrive as text events instead.
        return key switch
        {
            SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_TAB => Key.Tab,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_UP => Key.Up,
            SDL_Keycode.SDLK_DOWN => Key.Down,
            SDL_Keycode.SDLK_HOME => Key.Home,
            SDL_Keycode.SDLK_END => Key.End,
            SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
            SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT => Key.Alt,
            SDL_Keycode.SDLK_COPY => Key.Copy,
            SDL_Keycode.SDLK_CUT => Key.Cut,
            SDL_Keycode.SDLK_PASTE => Key.Paste,
            SDL_Keycode.SDLK_C when isCommand => Key.Copy,
            SDL_Keycode.SDLK_X when isCommand => Key.Cut,
            SDL_Keycode.SDLK_V when isCommand => Key.Paste,
            SDL_Keycode.SDLK_A when isCommand => Key.SelectAll,
            SDL_Keycode.SDLK_A when Input.TextArea is null => Key.A,
            _ => Key.None,
        };
    }
}
