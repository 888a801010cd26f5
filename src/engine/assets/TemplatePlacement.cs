using System.Xml.Linq;

namespace Quorel.Engine;

/// <summary>
/// The lower-case attributes of a template's objects:
/// <list type="bullet">
/// <item><c>active</c>, <c>tag</c>, <c>layer</c> (by name; it counts for all below too);</item>
/// <item><c>at</c> (place from the anchor), <c>turn</c> (degrees; a single number is about z), <c>scale</c>;</item>
/// <item><c>anchor</c>: "top-right", "centre", "stretch", "left-stretch" (left, full height) or four numbers;</item>
/// <item><c>size</c>, along a stretched axis what it is larger than the parent;</item>
/// <item><c>fill</c>: "parent", or the margins to its edges: one number, or left, top, right and bottom;</item>
/// <item><c>pivot</c>; without it, the anchor's own point, so that "top-right" counts from corner to corner.</item>
/// </list>
/// An object with a size, or inside one that has a rectangle, has a rectangle; without a size it fills its parent.
/// </summary>
internal static class TemplatePlacement
{
    /// <summary>Sets what one attribute says alone; false when no object has such an attribute.</summary>
    /// <exception cref="FormatException">The value makes no sense.</exception>
    public static bool Apply(SceneObject item, string attribute, string value)
    {
        switch (attribute)
        {
            case "name": item.Name = value; return true;
            case "tag": item.Tag = value; return true;
            case "active": item.IsActive = (bool)AuthoredValue.Parse(typeof(bool), value); return true;
            case "layer": item.SetLayerOfAll(LayerOf(value)); return true;
            case "scale": item.LocalScale = new(AuthoredValue.Numbers(value, 3, absent: 1)); return true;
            case "turn":
                float[] turn = AuthoredValue.Numbers(value, 3);
                item.LocalAngles = value.Trim().Contains(' ') ? new(turn) : new(0, 0, turn[0]);
                return true;
            default: return attribute is "at" or "anchor" or "size" or "fill" or "pivot";
        }
    }

    /// <summary>Places the object by the attributes that work together.</summary>
    /// <param name="isNew">An object from another template keeps what isn't said here.</param>
    public static void Place(SceneObject item, XElement element, bool isNew)
    {
        string? anchor = (string?)element.Attribute("anchor"), size = (string?)element.Attribute("size");
        string? fill = (string?)element.Attribute("fill"), pivot = (string?)element.Attribute("pivot");
        if (fill is not null && (anchor ?? size) is not null)
            throw new FormatException("\"fill\" leaves no room for \"anchor\" and \"size\"");
        bool isShaped = (anchor ?? size ?? fill ?? pivot) is not null;
        if (isShaped || item.Parent?.Rect is not null)
        {
            var rect = item.AddRect();
            if (anchor is not null) SetAnchor(rect, anchor);
            else if (fill is not null || (isNew && size is null)) SetAnchor(rect, "stretch");
            if (pivot is not null) rect.Pivot = new(AuthoredValue.Numbers(pivot, 2));
            if (size is not null) rect.SizeDelta = new(AuthoredValue.Numbers(size, 2));
            if (fill is not null) SetMargins(rect, fill);
        }
        if ((string?)element.Attribute("at") is not { } at) return;
        if (!at.Trim().Contains(' ')) throw AuthoredValue.Expected("two or three numbers", at);
        var place = new Vector3(AuthoredValue.Numbers(at, 3));
        item.LocalPosition = place;
        if (item.Rect is not null) item.Rect.AnchoredPosition = new(place.X, place.Y);
    }

    private static void SetAnchor(UIRect rect, string anchor)
    {
        Vector2 min = new(0.5f), max = new(0.5f);
        if (char.IsLetter(anchor[0]))
        {
            bool stretchesX = anchor.Contains("stretch"), stretchesY = stretchesX;
            foreach (string word in anchor.Split('-'))
            {
                switch (word)
                {
                    case "left": (min.X, max.X, stretchesX) = (0, 0, false); break;
                    case "right": (min.X, max.X, stretchesX) = (1, 1, false); break;
                    case "bottom": (min.Y, max.Y, stretchesY) = (0, 0, false); break;
                    case "top": (min.Y, max.Y, stretchesY) = (1, 1, false); break;
                    case "centre" or "stretch": break;
                    default: throw AuthoredValue.Expected("an anchor like \"top-right\", \"centre\" or \"left-stretch\"", anchor);
                }
            }
            if (stretchesX) (min.X, max.X) = (0, 1);
            if (stretchesY) (min.Y, max.Y) = (0, 1);
        }
        else
        {
            float[] edges = AuthoredValue.Numbers(anchor, 4);
            (min, max) = (new(edges[0], edges[1]), new(edges[2], edges[3]));
        }
        (rect.AnchorMin, rect.AnchorMax) = (min, max);
        rect.Pivot = (min + max) / 2;
    }

    /// <summary>Margins to the parent's edges: one for all, or left, top, right and bottom.</summary>
    private static void SetMargins(UIRect rect, string fill)
    {
        float[] margins = fill == "parent" ? [0, 0, 0, 0] : AuthoredValue.Numbers(fill, 4);
        var lowerLeft = new Vector2(margins[0], margins[3]);
        var upperRight = new Vector2(-margins[2], -margins[1]);
        rect.SizeDelta = upperRight - lowerLeft;
        rect.AnchoredPosition = lowerLeft + rect.SizeDelta * rect.Pivot;
    }

    private static int LayerOf(string name) =>
        Layers.Number(name) is >= 0 and var number ? number : throw AuthoredValue.Expected("the name of a layer", name);
}
