namespace Quorel.Tests.Game;

/// <summary>Touches what can be touched, and keeps a diary of it for the day on which something goes wrong.</summary>
internal sealed class Hands(HeadlessHost host)
{
    private static readonly Vector2 middle = new(480, 300);

    private readonly List<(string Deed, int Times)> diary = [];

    public HeadlessHost Host => host;

    public string LastDeeds =>
        string.Join('\n', diary.TakeLast(16).Select(static line => $"  {line.Deed}{(line.Times > 1 ? $" ({line.Times} times)" : "")}"));

    /// <summary>Taps the first of some things that is in reach.</summary>
    /// <returns>Whether any was; so with all that follows.</returns>
    public bool Tap(params string[] paths) => paths.Any(path => Tap(Playing.FindShown(path)));

    public bool Tap(SceneObject? thing) => Sight.PlaceOf(thing) is { } place && TapAt(place, Sight.Name(thing!));

    /// <summary>Taps a button of a name, in whichever window it is in reach.</summary>
    public bool TapAny(string name) => Sight.ButtonsIn(Sight.Windows).Any(button => button.Name == name && Tap(button));

    public bool TapAt(Vector2? place, string what)
    {
        if (place is not { } spot) return false;
        Note($"tap {what}");
        host.Hold(spot, 0);
        return true;
    }

    /// <summary>Taps something in the town or on the map; while it is out of reach, draws the ground to bring it nearer.</summary>
    public bool Approach(SceneObject? thing)
    {
        if (thing is null) return false;
        if (Tap(thing)) return true;
        var way = Vector2.Clamp(middle - Sight.MiddleOf(thing), new(-300, -150), new(300, 150));
        return Sight.IsFree && way.Length() > 60 && Stroke($"towards {Sight.Name(thing)}", middle, middle + way, middle + way);
    }

    /// <summary>Lifts an icon out of its list and lets go of it over a place.</summary>
    public bool Carry(SceneObject? icon, SceneObject target)
    {
        if (Sight.PlaceOf(icon) is not { } from) return false;
        // What is carried floats above the finger.
        var to = Sight.MiddleOf(target) + new Vector2(0, 50);
        return Stroke($"{Sight.Name(icon!)} to {target.Name}", from, from - new Vector2(0, 50), to, to);
    }

    public bool Stroke(string what, params Vector2[] way)
    {
        Note($"drag {what}");
        host.Drag(way, 0.25f * (way.Length - 1));
        return true;
    }

    public void Note(string deed)
    {
        deed = $"{Sight.Place}: {deed}";
        if (diary is [.., var last] && last.Deed == deed) diary[^1] = (deed, last.Times + 1);
        else diary.Add((deed, 1));
    }
}
