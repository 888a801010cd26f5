/*
 * Makes one random gesture at a time on the running game and returns a description of it for the
 * caller's log. Move gets a target from Choose, which looks among the reachable parts of the
 * interface or the world and otherwise takes a bare point. Choices are drawn from the Random
 * handed in, so adding or reordering draws changes what a seed plays. Places are in reference
 * units with y downwards, while Devices and hit tests take screen pixels with y upwards; ToScreen
 * and ToPlace convert.
 */
namespace Quorel.Tests.Game;

/// <summary>The hands of somebody who doesn't read: they touch whatever is there, too often, too soon and in every way.</summary>
internal sealed class RandomHands(HeadlessHost host, Random chance)
{
    private const long SecondFinger = 7;

    /// <summary>
    /// Typed only into an open text field: other scripts, markup, a lone blank, digits and too
    /// great a length.
    /// </summary>
    private static readonly string[] words = ["Popo", "はな", "<size=2>", " ", "0000000000", "a name that is far too long for anybody"];

    /// <summary>Does one thing, and says what.</summary>
    public string Move()
    {
        var (name, place) = Choose();
        // The arms are tried in order, so each one's share is its bound less the one before: 60 in
        // 100 for a tap, 8 for several taps, 5 for the last.
        switch (chance.Next(100))
        {
            case < 60:
                host.Hold(place, 0);
                return $"tap {name}";
            case < 68:
                for (int taps = chance.Next(2, 5); taps > 0; taps--)
                {
                    host.Hold(place, 0);
                    Wait(3);
                }
                return $"taps on {name}";
            case < 71:
                host.Hold(place, 0);
                // Chosen after the first tap, from what is in reach by then, with no wait in
                // between.
                var (next, there) = Choose();
                host.Hold(there, 0);
                return $"tap {name} and at once {next}";
            case < 73:
                host.Hold(place, 1.2f);
                return $"hold {name}";
            case < 81:
                // Two drags in three go from something draggable to a drop place; the rest join
                // any two targets.
                bool isMeant = chance.Next(3) > 0;
                if (isMeant) (name, place) = Choose(static c => c is UIDragControllerBase);
                var (goal, end) = Choose(isMeant ? static c => c is UIDropControllerBase : null);
                // Lists lie below the places that are filled from them; mostly it goes that way, or no team is ever full.
                for (int tries = 0; isMeant && tries < 6 && place.Y - end.Y < 80; tries++)
                {
                    (name, place) = Choose(static c => c is UIDragControllerBase);
                    (goal, end) = Choose(static c => c is UIDropControllerBase);
                }
                // Goes up by 50 first, to lift the icon out of its list, and names the end twice
                // so that the finger rests there before letting go.
                host.Drag([place, place - new Vector2(0, 50), end, end], 0.4f);
                return $"drag {name} to {goal}";
            case < 86:
                host.Drag(place, place + new Vector2(chance.Next(-300, 300), chance.Next(-250, 100)), 0.3f);
                return $"stroke from {name}";
            case < 88:
                // Radians between points: 17 steps of 0.8 make 13.6, a little over two rounds. The
                // sign sets the direction.
                float turn = chance.Next(4) == 0 ? -0.8f : 0.8f;
                host.Drag([.. Enumerable.Range(0, 18).Select(i =>
                    Canvas.Reference / 2 + 130 * new Vector2(MathF.Cos(i * turn), MathF.Sin(i * turn)))], 1);
                return "circles";
            case < 89:
                // The second finger stays down during the whole hold and comes up somewhere other
                // than where it went down. It must be released, or it would still be pressed in
                // later moves.
                Devices.Press(SecondFinger, ToScreen(Choose().Place));
                host.Hold(place, 0.1f);
                Devices.Release(SecondFinger, ToScreen(place));
                return $"two fingers, one on {name}";
            case < 90:
                // Pressed and released by hand, because Escape has to arrive while the button is
                // down.
                Devices.Press(Devices.Mouse, ToScreen(place));
                Wait(8);
                host.Key(Key.Escape);
                Devices.Release(Devices.Mouse, ToScreen(place));
                return $"Escape while holding {name}";
            case < 92:
                Devices.TurnWheel(new(0, chance.Next(-30, 31) / 10f), ToScreen(place));
                return $"wheel over {name}";
            case < 95:
                if (Input.TextArea is not null) host.Type(words[chance.Next(words.Length)]);
                host.Key(Key.Enter);
                return "type and Enter";
            default:
                host.Key(Key.Escape);
                return "Escape";
        }
    }

    /// <summary>Lets up to some frames pass.</summary>
    public void Wait(int most)
    {
        // At least one frame passes, even for 0; with 8 it is one to eight.
        for (int frames = chance.Next(1, most + 1); frames > 0; frames--) host.Step();
    }

    /// <summary>
    /// On a screen 1080 pixels high with 0.5 units per pixel, the place (480, 100) becomes the
    /// point (960, 880), and ToPlace turns it back.
    /// </summary>
    private static Vector2 ToScreen(Vector2 place) => new(place.X / Screen.UnitsPerPixel, Screen.Height - place.Y / Screen.UnitsPerPixel);

    private static Vector2 ToPlace(Vector2 point) => new Vector2(point.X, Screen.Height - point.Y) * Screen.UnitsPerPixel;

    private static bool IsOnScreen(Vector2 point) => point.X is >= 0 and <= Screen.Width && point.Y is >= 0 and <= Screen.Height;

    private (string Name, Vector2 Place) Choose(Func<Component, bool>? isPreferred = null)
    {
        // A preference is looked for in windows only; when nothing fits, the choice goes on as if
        // there had been none.
        var found = isPreferred is null ? null : InWindows(isPreferred);
        found ??= chance.Next(10) switch
        {
            < 6 => InWindows(Listens) ?? InWorld(),
            < 9 => InWorld() ?? InWindows(Listens),
            _ => null,
        };
        // The pattern doesn't match null, so finding nothing leads on to the bare point below.
        if (found is var (thing, point))
            return ($"{thing.Parent?.Parent?.Name}/{thing.Parent?.Name}/{thing.Name}", ToPlace(point));
        var anywhere = new Vector2(chance.Next(960), chance.Next(540));
        return ($"{anywhere.X},{anywhere.Y}", anywhere);
    }

    private static bool Listens(Component part) =>
        part is (IPointerClick or IPointerDown or IDragBegin) and { Enabled: true } and not Control { IsUsable: false };

    /// <summary>Something of the interface that can be reached.</summary>
    private (SceneObject, Vector2)? InWindows(Func<Component, bool> isWanted)
    {
        // Distinct keeps an object with several matching components from being drawn more often.
        var listeners = Canvas.Live.SelectMany(static canvas => canvas.Object.GetAllBelow<Component>())
            .Where(isWanted).Select(static c => c.Object).Distinct().ToArray();
        chance.Shuffle(listeners);
        foreach (var thing in listeners)
        {
            var canvas = thing.GetAbove<Canvas>()!;
            var middle = canvas.Object.ToLocal(thing.ToWorld(new(thing.Rect?.Centre ?? default, 0)));
            var point = canvas.CanvasToScreen(new(middle.X, middle.Y));
            // Takes only what a finger would reach at its centre: the topmost hit must lie within
            // the thing, or the thing within the hit's parent, as when a label beside it catches
            // the touch.
            if (IsOnScreen(point) && PointerEvents.Hit(point) is { } hit && (hit.IsWithin(thing) || thing.IsWithin(hit.Parent!)))
                return (thing, point);
        }
        return null;
    }

    private (SceneObject, Vector2)? InWorld()
    {
        // Gives up after twelve draws, or at once without colliders or a main camera.
        for (int tries = 0; tries < 12 && Collider.Live.Count > 0 && Camera.Main is { } camera; tries++)
        {
            var thing = Collider.Live[chance.Next(Collider.Live.Count)].Object;
            var seen = camera.WorldToScreen(thing.Position + new Vector3(0, chance.Next(3) * 0.2f, 0));
            var point = new Vector2(seen.X, seen.Y);
            // A thing behind the interface is passed over, since the touch would go to the window.
            if (IsOnScreen(point) && PointerEvents.Hit(point) is null) return (thing, point);
        }
        return null;
    }
}
