/*
 * Mirrors the state of ScreenKeyboard into a small scene that is built when first needed and then
 * only switched on and off. Refresh is the way in: it hides the window once the keyboard closes,
 * or builds it, brings it forward on opening and lets Follow update text, caret and text area. The
 * static fields are shared by all steps, and Build must have filled them before PutInFront or
 * Follow runs. Taps on the two choices go back as key strokes through Devices.
 */
using SkiaSharp;

namespace Quorel.Engine;

/// <summary>
/// The look of the on-screen keyboard: a bar of paper over the darkened window, with the text that is being typed. It stands in
/// front of everything and keeps touches from what lies behind.
/// </summary>
internal static class ScreenKeyboardBar
{
    private static SceneObject? window;
    private static Text? label;
    private static Image? caret;
    private static string shownText = "", shownComposition = "";
    private static int shownPlace;

    /// <summary>Shows, follows or hides the keyboard as it stands.</summary>
    public static void Refresh()
    {
        if (!ScreenKeyboard.IsOpen)
        {
            // Past the first call after closing there is nothing left to hide, and Input.TextArea
            // is left alone.
            if (!window.Exists() || !window.IsActive) return;
            window.IsActive = false;
            Input.TextArea = null;
            return;
        }
        if (!window.Exists()) Build();
        // Build leaves the window inactive, so a new one passes through here too. The camera is
        // chosen once for each opening.
        if (!window!.IsActive)
        {
            window.IsActive = true;
            window.MoveToFront();
            PutInFront();
        }
        Follow();
    }

    private static void Follow()
    {
        string text = ScreenKeyboard.Text, composition = Input.Composition;
        int place = ScreenKeyboard.Caret;
        // Strings are compared by reference, which is cheap; an equal string in another object
        // only costs one more assignment.
        if (!ReferenceEquals(text, shownText) || !ReferenceEquals(composition, shownComposition) || place != shownPlace)
        {
            (shownText, shownComposition, shownPlace) = (text, composition, place);
            // "abcd" with the caret at 2 and "xy" in composition shows "abxycd"; the caret then
            // stands at 2 + 2 = 4. Insert throws if the place lies outside the text.
            label!.Value = composition.Length == 0 ? text : text.Insert(place, composition);
        }
        float end = label!.Measure().X, room = label.Rect.Size.X;
        // The end of a long text stays in view.
        label.Align = end > room ? Align.Right : Align.Left;
        float at = Math.Clamp(label.CaretAt(place + composition.Length), 0, room);
        caret!.Object.LocalPosition = new(label.Rect.Min.X + at + 2, 0, 0);
        // Whole-number division makes it blink by frames: 15 on, 15 off.
        caret.Enabled = Clock.Frame / 15 % 2 == 0;
        var canvas = window!.Get<Canvas>()!;
        // Half of a 600 by 48 area around the bar's centre, so it reaches from (-300, 96) to (300,
        // 144) on the canvas.
        var half = new Vector2(300, 24);
        Input.TextArea = (canvas.CanvasToScreen(new Vector2(0, 120) - half), canvas.CanvasToScreen(new Vector2(0, 120) + half));
    }

    /// <summary>Joins the camera that draws last, in the last sorting layer.</summary>
    private static void PutInFront()
    {
        var own = window!.Get<Canvas>()!;
        own.Camera = null;
        foreach (var canvas in Canvas.Live)
        {
            // Comparing with a missing depth gives false, so the first live camera is taken; after
            // that only a deeper one replaces it. Depths 1, 3, 3 give the first 3.
            if (!ReferenceEquals(canvas, own) && canvas.FindCamera() is { IsLive: true } camera
                && !(own.Camera?.Depth >= camera.Depth)) own.Camera = camera;
        }
        if (own.Camera is { } chosen) window.SetLayerOfAll(chosen.Object.Layer);
    }

    private static void Build()
    {
        window = SceneObject.Create("ScreenKeyboard");
        var canvas = window.Add<Canvas>();
        canvas.SortingLayer = "UI_CANVAS_01_EFFECT";
        // PointerHits sorts by the same camera depth, layer and order, so this canvas also comes
        // early for touches.
        canvas.SortingOrder = short.MaxValue;

        var shade = Add<Image>("Shade", window, Vector2.Zero, Canvas.Reference * 2);
        shade.Colour = Palette.Get("night").WithAlpha(0.6f);
        var bar = Add<Image>("Bar", window, new(0, 120), new(640, 64));
        bar.Sprite = DrawPaper();
        var view = SceneObject.Create("View", bar.Object);
        view.AddRect().Size = new(600, 56);
        view.Add<RectMask>();
        // Narrower than the view by 12, which leaves the caret room at the end of a full line.
        label = Add<Text>("Text", view, new(-2, 0), new(588, 56));
        label.Colour = Palette.Get("ink");
        label.Size = 24;
        // Typed text must appear as it is and on one line, as Follow compares its width with the
        // label's.
        label.Tags = label.Wraps = false;
        caret = Add<Image>("Caret", label.Object, Vector2.Zero, new(3, 30));
        caret.Colour = Palette.Get("coral");
        AddChoice(window, bar.Sprite, -90, Key.Enter, "Enter：けってい", "Enter: done");
        AddChoice(window, bar.Sprite, 90, Key.Escape, "Esc：やめる", "Esc: cancel");
        window.IsActive = false;
    }

    /// <summary>Names a key, and strikes it for those who tap the name.</summary>
    private static void AddChoice(SceneObject parent, Sprite paper, float x, Key key, string japanese, string english)
    {
        Add<Image>("Plate_" + key, parent, new(x, 56), new(168, 48)).Sprite = paper;
        var choice = Add<Text>("Choice_" + key, parent, new(x, 56), new(168, 48));
        (choice.Jp, choice.En, choice.Size, choice.CatchesPointers) = (japanese, english, 16, true);
        choice.Colour = Palette.Get("ink");
        choice.Object.Add<Button>().Clicked = () =>
        {
            Devices.KeyDown(key);
            Devices.KeyUp(key);
        };
    }

    private static T Add<T>(string name, SceneObject parent, Vector2 place, Vector2 size) where T : Graphic, new()
    {
        var graphic = SceneObject.Create(name, parent).Add<T>();
        graphic.Rect.AnchoredPosition = place;
        graphic.Rect.Size = size;
        return graphic;
    }

    /// <summary>A round-cornered piece of paper with a wooden rim: the engine has no pictures of its own.</summary>
    private static Sprite DrawPaper()
    {
        // In pixels: 192 for the side, 80 for the corner, 12 for the rim. The border of 22 units
        // is wider than the corner's 20, so stretching leaves the rounding alone.
        const int density = 4, size = 48 * density, corner = 20 * density, rim = 3 * density;
        var format = new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(format);
        using var wood = new SKPaint { IsAntialias = true, Color = new SKColor(0x7A, 0x52, 0x30) };
        using var paper = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF, 0xF6, 0xE0) };
        surface.Canvas.DrawRoundRect(new SKRect(0, 0, size, size), corner, corner, wood);
        // The radius shrinks by the rim, which keeps the rim equally wide around the corners.
        surface.Canvas.DrawRoundRect(new SKRect(rim, rim, size - rim, size - rim), corner - rim, corner - rim, paper);
        using var image = surface.Snapshot();
        byte[] pixels = new byte[size * size * 4];
        unsafe
        {
            // The array is pinned so that it can't move during the native copy; a row takes 192 *
            // 4 = 768 bytes.
            fixed (byte* target = pixels) image.ReadPixels(format, (nint)target, size * 4, 0, 0);
        }
        return new Sprite
        {
            Name = "paper",
            Texture = new Texture("paper", size, size, pixels),
            Width = size,
            Height = size,
            Density = density,
            Border = new Vector4(22),
        };
    }
}
