namespace Quorel.Engine;

/// <summary>
/// Plays a host like a person does, by touches and keys, and lets its time run. Objects are named by their path from any
/// object of the scene down, as "UI_Title/Controller/Button". UI units count from the top left, 960 by 540.
/// </summary>
public static class Playing
{
    private const long Finger = Devices.Mouse;

    /// <summary>Runs some seconds of game time.</summary>
    public static void Run(this Host host, float seconds)
    {
        // Half a frame of tolerance, since frames don't add up to round numbers exactly.
        for (double left = seconds; left > Clock.FrameTime / 2; left -= Clock.FrameTime) host.Step();
    }

    /// <summary>Runs until something is true.</summary>
    /// <param name="limit">Seconds of game time after which it gives up.</param>
    /// <returns>Whether it came true.</returns>
    public static bool RunUntil(this Host host, Func<bool> condition, float limit = 60)
    {
        double left = limit;
        while (!condition())
        {
            if (left <= 0) return false;
            host.Step();
            left -= Clock.FrameTime;
        }
        return true;
    }

    public static void Tap(this Host host, string path) => host.Hold(path, 0);

    public static void Tap(this Host host, float x, float y) => host.Hold(new Vector2(x, y), 0);

    public static void Hold(this Host host, string path, float seconds)
    {
        host.RunUntil(() => !IsTooSoon(PlaceOf(path)), limit: 1);
        host.Hold(PlaceOf(path), seconds);
    }

    /// <summary>Puts a finger down for some seconds and lifts it; returns when that has done its work.</summary>
    public static void Hold(this Host host, Vector2 place, float seconds)
    {
        var point = ToScreen(place);
        Devices.Press(Finger, point);
        host.Step();
        host.Run(seconds - Clock.FrameTime);
        Devices.Release(Finger, point);
        host.Step();
    }

    public static void Drag(this Host host, string fromPath, string toPath, float seconds) =>
        host.Drag(PlaceOf(fromPath), PlaceOf(toPath), seconds);

    /// <summary>Draws a finger from one place to another at an even speed.</summary>
    public static void Drag(this Host host, Vector2 from, Vector2 to, float seconds) => host.Drag([from, to], seconds);

    /// <summary>Draws a finger through several places without lifting it; each stretch takes the same time.</summary>
    public static void Drag(this Host host, Vector2[] way, float seconds)
    {
        Devices.Press(Finger, ToScreen(way[0]));
        host.Step();
        int steps = Math.Max(1, (int)MathF.Round(seconds / (way.Length - 1) / Clock.FrameTime));
        for (int next = 1; next < way.Length; next++)
        {
            for (int i = 1; i <= steps; i++)
            {
                Devices.Move(Finger, ToScreen(Vector2.Lerp(way[next - 1], way[next], (float)i / steps)));
                host.Step();
            }
        }
        Devices.Release(Finger, ToScreen(way[^1]));
        host.Step();
    }

    public static void Type(this Host host, string text)
    {
        Devices.Type(text);
        host.Step();
    }

    public static void Key(this Host host, Key key)
    {
        Devices.KeyDown(key);
        host.Step();
        Devices.KeyUp(key);
        host.Step();
    }

    /// <summary>A shown object by its path; none when there is none or it is hidden.</summary>
    public static SceneObject? FindShown(string path)
    {
        foreach (var root in Scene.Roots)
        {
            if (FindShown(root, path) is { } found) return found;
        }
        return null;
    }

    /// <summary>Where the middle of an object is seen, in UI units from the top left.</summary>
    /// <exception cref="PlayingException">A player could not touch it there.</exception>
    public static Vector2 PlaceOf(string path)
    {
        var target = FindShown(path) ?? throw new PlayingException($"There is no {path} on the screen.");
        var seen = target.GetAbove<Canvas>() is { } canvas ? MiddleOn(canvas, target) : MiddleInWorld(target);
        if (seen.X is < 0 or > Screen.Width || seen.Y is < 0 or > Screen.Height)
        {
            throw new PlayingException($"{path} lies outside the screen.");
        }
        return new Vector2(seen.X, Screen.Height - seen.Y) * Screen.UnitsPerPixel;
    }

    /// <summary>Whether a touch there would be taken for the second half of a double click on something else.</summary>
    internal static bool IsTooSoon(Vector2 place)
    {
        LastClick.Watch();
        return LastClick.IsBelated(ToScreen(place));
    }

    private static Vector2 MiddleOn(Canvas canvas, SceneObject target)
    {
        var middle = canvas.Object.ToLocal(target.ToWorld(new(target.Rect?.Centre ?? default, 0)));
        var seen = canvas.CanvasToScreen(new(middle.X, middle.Y));
        // A touch reaches the object through its own parts, or through a parent that takes touches for it.
        if (PointerEvents.Hit(seen) is { } front && !front.IsWithin(target) && !target.IsWithin(front))
        {
            throw new PlayingException($"{target.Path} is covered by {front.Path}.");
        }
        return seen;
    }

    /// <summary>As the frontmost camera that draws the object's layer sees it.</summary>
    private static Vector2 MiddleInWorld(SceneObject target)
    {
        Camera? front = null;
        foreach (var camera in Camera.Live)
        {
            bool sees = (camera.LayerMask & 1 << target.Layer) != 0 && camera.Target is null;
            if (sees && !(front?.Depth >= camera.Depth)) front = camera;
        }
        if (front is null) throw new PlayingException($"No camera shows {target.Path}.");
        var at = front.WorldToScreen(target.Position);
        var seen = new Vector2(at.X, at.Y);
        if (PointerEvents.Hit(seen) is { } window) throw new PlayingException($"{target.Path} is covered by {window.Path}.");
        if (target.GetBelow<Collider>() is null) return seen;
        // Figures walk on while the finger is down, so one that is just beside the place is in the way, too.
        const float stride = 8;
        foreach (var aside in (ReadOnlySpan<Vector2>)[default, new(-stride, 0), new(stride, 0), new(0, -stride), new(0, stride)])
        {
            if (!Rays.Cast(front.RayThrough(seen + aside), out var first) || (aside != default && first.Collider is not CapsuleCollider))
                continue;
            if (!first.Object.IsWithin(target) && !target.IsWithin(first.Object))
                throw new PlayingException($"{first.Object.Path} stands before {target.Path}.");
        }
        return seen;
    }

    private static Vector2 ToScreen(Vector2 place)
    {
        var pixels = place / Screen.UnitsPerPixel;
        return new(pixels.X, Screen.Height - pixels.Y);
    }

    private static SceneObject? FindShown(SceneObject at, string path)
    {
        if (!at.IsShown) return null;
        if (Follow(at, path) is { } found) return found;
        foreach (var child in at.Children)
        {
            if (FindShown(child, path) is { } below) return below;
        }
        return null;
    }

    /// <summary>Tries every way that a path can mean, since siblings may share a name.</summary>
    private static SceneObject? Follow(SceneObject at, string path)
    {
        if (!at.IsShown || !path.StartsWith(at.Name, StringComparison.Ordinal)) return null;
        if (path.Length == at.Name.Length) return at;
        if (path[at.Name.Length] != '/') return null;
        string rest = path[(at.Name.Length + 1)..];
        foreach (var child in at.Children)
        {
            if (Follow(child, rest) is { } found) return found;
        }
        return null;
    }
}

/// <summary>Something that a player could not have done, like tapping what isn't there.</summary>
public sealed class PlayingException(string message) : Exception(message);
