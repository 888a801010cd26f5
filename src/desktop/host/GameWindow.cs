using SDL;
using static SDL.SDL3;

namespace Quorel.Desktop;

/// <summary>The window with its OpenGL context, and the way from its points to the logical screen between the bars.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;

    /// <param name="isShown">Else only the program sees what is drawn.</param>
    /// <exception cref="DesktopException">There is no display, or it can't do OpenGL 3.3.</exception>
    public GameWindow(string title, int width, int height, bool isShown = true)
    {
        // The first that there is: Linux draws without a display, other systems need a window that stays hidden.
        if (!isShown) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "windows,cocoa,offscreen"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new DesktopException($"There is no display: {SDL_GetError()}");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (isShown) (width, height) = FitDesktop(width, height);
        else flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        window = SDL_CreateWindow(title, width, height, flags);
        if (window is null) throw new DesktopException($"No window can be opened: {SDL_GetError()}");
        SDL_SetWindowMinimumSize(window, Screen.Width / 4, Screen.Height / 4);
        context = SDL_GL_CreateContext(window);
        if (context is null) throw new DesktopException($"This machine can't draw with OpenGL 3.3: {SDL_GetError()}");
        // One picture is shown per refresh at most; the host's own clock says when there is a new one.
        SDL_GL_SetSwapInterval(1);
    }

    /// <summary>Size in real pixels, which on fine displays are more than the points of the desktop.</summary>
    public (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return (width, height);
        }
    }

    private Vector2 Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSize(window, &width, &height);
            return new(Math.Max(1, width), Math.Max(1, height));
        }
    }

    public void Show() => SDL_GL_SwapWindow(window);

    public void SetIcon(Texture icon)
    {
        // The desktop wants colours without the alpha multiplied in.
        byte[] plain = [.. icon.Pixels!];
        for (int i = 0; i < plain.Length; i++)
        {
            if (i % 4 < 3 && plain[i | 3] > 0) plain[i] = (byte)Math.Min(plain[i] * 255 / plain[i | 3], 255);
        }
        fixed (byte* pixels = plain)
        {
            var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, icon.Width * 4);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    public void ToggleFullscreen()
    {
        // The desktop can do it, too.
        bool isFullscreen = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        SDL_SetWindowFullscreen(window, !isFullscreen);
    }

    /// <summary>A point of the window, from its top left, on the logical screen, from the bottom left.</summary>
    public Vector2 ToScreen(Vector2 point)
    {
        var (corner, scale) = Picture;
        var inside = (point - corner) / scale;
        return new(inside.X, Screen.Height - inside.Y);
    }

    /// <summary>A place given in parts of the window, as touch screens do.</summary>
    public Vector2 PartToScreen(Vector2 part) => ToScreen(part * Size);

    /// <summary>Tells the input method where text is edited, and lets it work; none ends that.</summary>
    public void EditText((Vector2 Min, Vector2 Max)? area)
    {
        if (area is not var (min, max))
        {
            SDL_StopTextInput(window);
            return;
        }
        var (corner, scale) = Picture;
        var from = corner + new Vector2(min.X, Screen.Height - max.Y) * scale;
        var size = (max - min) * scale;
        var place = new SDL_Rect { x = (int)from.X, y = (int)from.Y, w = (int)size.X, h = (int)size.Y };
        SDL_SetTextInputArea(window, &place, 0);
        SDL_StartTextInput(window);
    }

    public void Dispose()
    {
        if (context is not null) SDL_GL_DestroyContext(context);
        if (window is not null) SDL_DestroyWindow(window);
    }

    /// <summary>On a fine screen all windows are larger, this one as far as there is room for it.</summary>
    private static (int Width, int Height) FitDesktop(int width, int height)
    {
        var display = SDL_GetPrimaryDisplay();
        float scale = SDL_GetDisplayContentScale(display);
        SDL_Rect room;
        if (scale <= 1 || !SDL_GetDisplayUsableBounds(display, &room)) return (width, height);
        scale = Math.Clamp(0.9f * Math.Min((float)room.w / width, (float)room.h / height), 1, scale);
        return ((int)(width * scale), (int)(height * scale));
    }

    /// <summary>Top left corner of the picture between its bars, and points per logical pixel.</summary>
    private (Vector2 Corner, float Scale) Picture
    {
        get
        {
            var size = Size;
            float scale = Math.Min(size.X / Screen.Width, size.Y / Screen.Height);
            return ((size - new Vector2(Screen.Width, Screen.Height) * scale) / 2, scale);
        }
    }
}
