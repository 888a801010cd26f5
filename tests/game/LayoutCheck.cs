namespace Quorel.Tests.Game;

/// <summary>
/// Looks at a picture without drawing it: letters outside the room of their text, text outside the screen, texts that run
/// into each other, and a way out that can't be touched.
/// </summary>
internal sealed class LayoutCheck : IRoadCamera
{
    /// <summary>UI units that rims and the soft edges of letters may stand out.</summary>
    private const float Slack = 6;

    public List<string> Faults { get; } = [];

    public void TakePicture(string name)
    {
        foreach (var canvas in Canvas.Live)
        {
            foreach (var way in canvas.Object.GetAllBelow<UIButtonControllerAndroidReturn>()) CheckWayOut(way.Object.Get<Button>(), name);
            // In the order in which they are drawn; what is solid covers what came before.
            var texts = new List<(Text Text, Box Box, int Order)>();
            var covers = new List<(Box Box, int Order)>();
            for (int i = 0; i < canvas.Graphics.Count; i++)
            {
                var graphic = canvas.Graphics[i];
                if (graphic is Image image && IsSolid(image))
                    covers.Add((BoxOf(image, image.Rect.Min, image.Rect.Max, canvas), i));
                else if (graphic is Text { Value.Length: > 0 } text && Seen(text, canvas, name) is { } box)
                    texts.Add((text, box, i));
            }
            for (int i = 0; i < texts.Count; i++)
            {
                for (int k = 0; k < i; k++)
                {
                    var shared = texts[i].Box.SharedWith(texts[k].Box);
                    if (shared.Size.X <= 1 || shared.Size.Y <= 1) continue;
                    if (covers.Exists(c => c.Order > texts[k].Order && c.Box.Contains(shared))) continue;
                    Faults.Add($"{name}: {Tell(texts[k].Text)} runs into {Tell(texts[i].Text)}");
                }
            }
        }
    }

    /// <summary>Only a window or cover in front, which lies over the whole screen, may keep the finger from a way out.</summary>
    private void CheckWayOut(Button? button, string name)
    {
        if (button is not { IsUsable: true } || ReturnKey.MiddleOf(button) is not { } middle) return;
        var hits = PointerEvents.HitTest(middle).ToList();
        int place = hits.FindIndex(hit => hit.Object.IsWithin(button.Object));
        if (place > 0 && !hits.Take(place).Any(KeepsTheScreen))
            Faults.Add($"{name}: {button.Object.Path} lies under {hits[0].Object.Path}");

        static bool KeepsTheScreen(Graphic graphic) =>
            graphic.Rect.Size.X * graphic.Rect.Size.Y > Canvas.Reference.X * Canvas.Reference.Y / 2
            || graphic.Object.Path.Contains("UI_Tutorial_Cover");
    }

    private static string Tell(Text text) =>
        $"\"{text.Value.ReplaceLineEndings(" ")}\" ({text.Object.Parent?.Name}/{text.Object.Name})";

    private static bool IsSolid(Image image) => image.Colour.A > 0.9f
        && image.Sprite is { Name: not ("veil" or "rays" or "stitches" or "row_chosen") };

    private static Box BoxOf(Graphic graphic, Vector2 min, Vector2 max, Canvas canvas) =>
        new(At(graphic.Object, canvas, min), At(graphic.Object, canvas, max));

    private static Vector2 At(SceneObject item, Canvas canvas, Vector2 point) =>
        Flat.Of(canvas.Object.ToLocal(item.ToWorld(new(point, 0))));

    /// <summary>Where the letters are seen on the canvas; none when a mask hides them.</summary>
    private Box? Seen(Text text, Canvas canvas, string name)
    {
        if (text.Corners.Length == 0) return null;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly var corner in text.Corners)
            (min, max) = (Vector2.Min(min, corner.Position), Vector2.Max(max, corner.Position));
        var outside = Vector2.Max(text.Rect.Min - min, max - text.Rect.Max);
        if (Math.Max(outside.X, outside.Y) > Slack) Faults.Add($"{name}: {Tell(text)} leaves its box");

        var seen = BoxOf(text, min + new Vector2(Slack), max - new Vector2(Slack), canvas);
        for (var at = text.Object; at is not null; at = at.Parent)
        {
            if (at.Get<CanvasGroup>() is { Alpha: 0 }) return null;
            // A sign on a board goes where the board goes: under the plates, and over the screen's edge.
            if (at.Get<UIFieldClearController>() is not null) return null;
            if (at.Get<RectMask>() is not null && at.Rect is { } mask)
                seen = seen.SharedWith(new(At(at, canvas, mask.Min), At(at, canvas, mask.Max)));
        }
        // What waits beyond the edge until it slides in isn't seen either.
        var screen = new Box(-Canvas.Reference / 2, Canvas.Reference / 2);
        var shown = seen.SharedWith(screen);
        if (shown.Size.X <= 0 || shown.Size.Y <= 0) return null;
        if (shown != seen) Faults.Add($"{name}: {Tell(text)} leaves the screen");
        return seen;
    }

    private readonly record struct Box(Vector2 Min, Vector2 Max)
    {
        public Vector2 Size => Max - Min;

        public Box SharedWith(Box other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

        public bool Contains(Box other) => SharedWith(other) == other;
    }
}
