namespace Quorel.Engine;

/// <summary>Finds the graphics under a point of the screen, through all canvases and cameras.</summary>
internal static class PointerHits
{
    private static readonly List<Graphic> all = [], first = [];
    private static readonly List<Canvas> canvases = [];

    /// <summary>The graphics that catch a touch there, the front first. Each of the two lists is used again.</summary>
    public static List<Graphic> Find(Vector2 screenPoint, bool onlyFirst)
    {
        var found = onlyFirst ? first : all;
        found.Clear();
        SortCanvases();
        foreach (var canvas in canvases)
        {
            var point = canvas.ScreenToWorld(screenPoint);
            var graphics = canvas.Graphics;
            for (int i = graphics.Count - 1; i >= 0; i--)
            {
                if (!Takes(graphics[i], point)) continue;
                found.Add(graphics[i]);
                if (onlyFirst) return found;
            }
        }
        return found;
    }

    /// <summary>Lets go of what was found, as that would hold a whole place that was left.</summary>
    public static void Forget()
    {
        all.Clear();
        first.Clear();
        canvases.Clear();
    }

    /// <summary>Where a point of the screen lies for the canvas of a hit, or for any canvas if nothing was hit.</summary>
    public static Vector2 WorldPoint(List<Graphic> hits, Vector2 screenPoint) =>
        (hits.Count > 0 ? hits[0].Object.GetAbove<Canvas>() : canvases.Count > 0 ? canvases[0] : null)?.ScreenToWorld(screenPoint)
            ?? screenPoint * Screen.UnitsPerPixel - Canvas.Reference / 2;

    private static bool Takes(Graphic graphic, Vector2 point)
    {
        if (!graphic.CatchesPointers || !Matrix3x2.Invert(Flat.PlaceOf(graphic.Object), out var toLocal)) return false;
        if (!graphic.Rect.Contains(Vector2.Transform(point, toLocal))) return false;
        for (var at = graphic.Object; at is not null; at = at.Parent)
        {
            var components = at.Components;
            for (int i = 0; i < components.Count; i++)
            {
                if (components[i] is IPointFilter filter && components[i].IsLive && !filter.TakesPoint(point)) return false;
            }
        }
        return true;
    }

    /// <summary>The front first: by camera, sorting layer, order number, then the youngest.</summary>
    private static void SortCanvases()
    {
        canvases.Clear();
        var live = Canvas.Live;
        for (int i = 0; i < live.Count; i++)
        {
            var canvas = live[i];
            if (!canvas.IsSeen) continue;
            int place = 0;
            while (place < canvases.Count && IsBehind(canvas, canvases[place])) place++;
            canvases.Insert(place, canvas);
        }
    }

    private static bool IsBehind(Canvas canvas, Canvas other)
    {
        float depth = canvas.FindCamera()?.Depth ?? 0, otherDepth = other.FindCamera()?.Depth ?? 0;
        if (depth != otherDepth) return depth < otherDepth;
        int layer = Layers.SortingOrder(canvas.SortingLayer), otherLayer = Layers.SortingOrder(other.SortingLayer);
        return layer != otherLayer ? layer < otherLayer : canvas.SortingOrder < other.SortingOrder;
    }
}
