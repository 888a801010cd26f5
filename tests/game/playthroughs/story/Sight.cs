using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>What a player sees, and where he can touch it. Places are in UI units from the top left.</summary>
internal static class Sight
{
    private static readonly Vector2[] blanks = [new(480, 100), new(300, 100), new(660, 100), new(480, 470), new(100, 300), new(860, 300)];

    public static SCENE Place => SceneStateManager.GetSceneLevel();

    /// <summary>Nothing is being said or pointed at, and no window is open.</summary>
    public static bool IsFree => FadeSystem.IsFadeEnd() && !Shows("UI_Tutorial_Cover")
        && (CanTouch("UI_MenuBar/Controller/Button_Menu") || CanTouch("UI_Button_World/Controller/Button"));

    public static bool IsSomebodySpeaking => Shows("UI_Message_System_Talk");

    /// <summary>The windows and bars that are shown.</summary>
    public static IEnumerable<SceneObject> Windows => Canvas.Live.SelectMany(static canvas => canvas.Object.Children.ToArray())
        .Where(static panel => panel.Name == "MaskPanel").SelectMany(static panel => panel.Children.ToArray())
        .Where(static window => window.IsShown);

    public static List<SceneObject> ButtonsIn(IEnumerable<SceneObject> windows) =>
        [.. windows.SelectMany(static window => window.GetAllBelow<Button>()).Select(static button => button.Object)];

    public static bool Shows(string path) => Playing.FindShown(path) is not null;

    public static bool CanTouch(string path) => PlaceOf(Playing.FindShown(path)) is not null;

    /// <summary>All shown parts of a kind.</summary>
    public static IEnumerable<T> All<T>() where T : Component => Scene.Roots.ToArray().SelectMany(static root => root.GetAllBelow<T>());

    /// <summary>Where a touch reaches a thing; nowhere if it is covered, switched off or out of view.</summary>
    public static Vector2? PlaceOf(SceneObject? thing)
    {
        if (thing is not { IsShown: true } || thing.Get<Control>() is { IsUsable: false }) return null;
        if (thing.GetAbove<Canvas>() is null || thing.GetBelow<Collider>() is not null) return PlaceInWorld(thing);
        var middle = MiddleOf(thing);
        return IsOnScreen(middle) && PointerEvents.Hit(ToScreen(middle))?.IsWithin(thing) == true ? middle : null;
    }

    /// <summary>Where a thing is drawn, whether or not it can be touched there.</summary>
    public static Vector2 MiddleOf(SceneObject thing)
    {
        if (thing.GetAbove<Canvas>() is not { } canvas) return Seen(thing.Position);
        var middle = canvas.Object.ToLocal(thing.ToWorld(new(thing.Rect?.Centre ?? default, 0)));
        return ToPlace(canvas.CanvasToScreen(new(middle.X, middle.Y)));
    }

    /// <summary>A spot at which a touch meets no button and nothing of the world.</summary>
    public static Vector2? Blank() => blanks.Cast<Vector2?>().FirstOrDefault(static spot =>
        PointerEvents.Hit(ToScreen(spot!.Value)) is { } front ? front.GetAbove<Control>() is null : !IsFree || Met(spot.Value) is null);

    /// <summary>The screen in words, for a failure.</summary>
    public static string Describe()
    {
        var buttons = ButtonsIn(Windows).Where(static button => PlaceOf(button) is not null).Select(Name);
        var words = All<Text>().Select(static text => text.Value.ReplaceLineEndings(" ")).Where(static text => text != "");
        return $"Scene: {Place}\nWindows: {string.Join(", ", Windows.Select(static window => window.Name))}\n"
            + $"Buttons in reach: {string.Join(", ", buttons)}\nIt reads: {string.Join(" | ", words)}";
    }

    /// <summary>The end of a thing's path, which is enough to know it.</summary>
    public static string Name(SceneObject thing) =>
        string.Join('/', thing.Path.Split('/').Where(static part => part != "Controller").TakeLast(3));

    private static Vector2? PlaceInWorld(SceneObject thing)
    {
        // Somebody may stand before its foot.
        foreach (float height in (float[])[0.3f, 0, 0.6f, 1, 1.4f])
        {
            foreach (float aside in (float[])[0, -0.2f, 0.2f, -0.8f, 0.8f])
            {
                var place = Seen(thing.Position + new Vector3(aside, height, 0));
                if (IsOnScreen(place) && PointerEvents.Hit(ToScreen(place)) is null && Met(place)?.IsWithin(thing) == true) return place;
            }
        }
        return null;
    }

    private static SceneObject? Met(Vector2 place) =>
        Camera.Main is { } camera && Rays.Cast(camera.RayThrough(ToScreen(place)), out var first) ? first.Object : null;

    private static Vector2 Seen(Vector3 position)
    {
        var seen = Camera.Main!.WorldToScreen(position);
        return ToPlace(new(seen.X, seen.Y));
    }

    private static bool IsOnScreen(Vector2 place) => place is { X: > 0 and < 960, Y: > 0 and < 540 };

    private static Vector2 ToScreen(Vector2 place) => new(place.X / Screen.UnitsPerPixel, Screen.Height - place.Y / Screen.UnitsPerPixel);

    private static Vector2 ToPlace(Vector2 point) => new Vector2(point.X, Screen.Height - point.Y) * Screen.UnitsPerPixel;
}
