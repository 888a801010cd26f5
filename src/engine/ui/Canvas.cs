namespace Quorel.Engine;

/// <summary>
/// A layer of the user interface: the graphics below its object, up to the next canvas, drawn in the order of the tree. One UI
/// unit is one world unit; the screen is 960 by 540 of them, the origin at its centre, y up.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>The size for which windows are laid out.</summary>
    public static readonly Vector2 Reference = new(960, 540);

    private static readonly List<Canvas> live = [];

    private readonly CanvasComposer composer;

    public Canvas() => composer = new CanvasComposer(this);

    /// <summary>
    /// The camera that draws this canvas, whatever its layers. None takes that of the canvas round it, if there is one, or else
    /// every camera that sees its layer.
    /// </summary>
    public Camera? Camera;

    public string SortingLayer = "Default";

    /// <summary>Larger numbers lie in front within a sorting layer.</summary>
    public int SortingOrder;

    /// <summary>All canvases that are shown, in no particular order.</summary>
    public static IReadOnlyList<Canvas> Live => live;

    /// <summary>What there is to draw, brought up to date by this call. Coordinates are those of the canvas's object.</summary>
    public CanvasPicture Picture => composer.Refresh();

    /// <summary>The shown graphics from back to front.</summary>
    internal List<Graphic> Graphics => composer.Collect();

    /// <summary>Whether a camera shows it. Without any camera at all, as in small tests, everything counts as seen.</summary>
    internal bool IsSeen => Engine.Camera.Live.Count == 0 || FindCamera() is { IsLive: true };

    private Camera? ChosenCamera =>
        Camera.Exists() ? Camera : Object.Parent?.GetAbove<Canvas>()?.ChosenCamera;

    public bool IsDrawnBy(Camera camera) =>
        ChosenCamera is { } chosen ? ReferenceEquals(chosen, camera) : (camera.LayerMask & 1 << Object.Layer) != 0;

    /// <summary>The point of the canvas's object under a point of the logical screen.</summary>
    public Vector2 ScreenToCanvas(Vector2 screenPoint) =>
        Flat.Of(Object.ToLocal(new(ScreenToWorld(screenPoint), Object.Position.Z)));

    /// <summary>Where a point of the canvas's object is seen on the logical screen.</summary>
    public Vector2 CanvasToScreen(Vector2 point)
    {
        var world = Object.ToWorld(new(point, 0));
        return FindCamera() is { } camera
            ? Flat.Of(camera.WorldToScreen(world))
            : (Flat.Of(world) + Reference / 2) / Screen.UnitsPerPixel;
    }

    /// <summary>Tells all canvases that every graphic must be made anew, as after a change of the window's size.</summary>
    internal static void RemakeAll()
    {
        foreach (var canvas in live)
        {
            foreach (var graphic in canvas.Graphics) graphic.Changed();
        }
    }

    internal Vector2 ScreenToWorld(Vector2 screenPoint) =>
        FindCamera() is { } camera
            ? Flat.Of(camera.ScreenToWorld(new(screenPoint, 0)))
            : screenPoint * Screen.UnitsPerPixel - Reference / 2;

    /// <summary>The camera that shows this canvas in front of all others.</summary>
    internal Camera? FindCamera()
    {
        if (ChosenCamera is { } chosen) return chosen;
        Camera? found = null;
        var cameras = Engine.Camera.Live;
        for (int i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            if (IsDrawnBy(camera) && camera.IsOrthographic && !(found?.Depth >= camera.Depth)) found = camera;
        }
        return found;
    }

    protected internal override void OnCreated()
    {
        var rect = Object.AddRect();
        if (rect.Size == Vector2.Zero) rect.Size = Reference;
    }

    protected internal override void OnEnabled()
    {
        live.Add(this);
        Graphic.TellSwitched();
    }

    protected internal override void OnDisabled()
    {
        live.Remove(this);
        Graphic.TellSwitched();
    }
}
