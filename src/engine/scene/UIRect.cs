namespace Quorel.Engine;

/// <summary>
/// The rectangle of an object of the user interface: anchors in the parent's rectangle (0 to 1), an own pivot, a place
/// relative to the anchors and a size that is added to the stretch between them. All is computed when read.
/// </summary>
public sealed class UIRect
{
    private readonly SceneObject owner;
    private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), sizeDelta, anchoredPosition;

    internal UIRect(SceneObject owner) => this.owner = owner;

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>Size beyond what the anchors span; the whole size where they lie on one point.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    /// <summary>Place of the pivot, counted from the pivot's point between the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }

    /// <summary>The measured size; setting it keeps the anchors and changes <see cref="SizeDelta"/>.</summary>
    public Vector2 Size
    {
        get => ParentSize * (anchorMax - anchorMin) + sizeDelta;
        set => SizeDelta = value - ParentSize * (anchorMax - anchorMin);
    }

    /// <summary>Lower left corner in the object's own coordinates.</summary>
    public Vector2 Min => -pivot * Size;

    public Vector2 Max => (Vector2.One - pivot) * Size;

    public Vector2 Centre => (new Vector2(0.5f) - pivot) * Size;

    /// <summary>Place of the pivot in the parent's coordinates.</summary>
    internal Vector2 LocalPosition
    {
        get => AnchorPoint + anchoredPosition;
        set => anchoredPosition = value - AnchorPoint;
    }

    private UIRect? ParentRect => owner.Parent?.Rect;

    private Vector2 ParentSize => ParentRect?.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint =>
        ParentRect is { } above ? above.Min + above.Size * (anchorMin + (anchorMax - anchorMin) * pivot) : Vector2.Zero;

    /// <summary>Whether a point in the object's own coordinates lies inside.</summary>
    public bool Contains(Vector2 point)
    {
        Vector2 min = Min, max = Max;
        return point.X >= min.X && point.Y >= min.Y && point.X <= max.X && point.Y <= max.Y;
    }

    /// <summary>Takes over all settings of another rectangle.</summary>
    public void CopyFrom(UIRect other)
    {
        anchorMin = other.anchorMin;
        anchorMax = other.anchorMax;
        pivot = other.pivot;
        sizeDelta = other.sizeDelta;
        anchoredPosition = other.anchoredPosition;
        owner.Invalidate();
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        owner.Invalidate();
    }
}
