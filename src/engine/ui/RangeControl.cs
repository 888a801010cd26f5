namespace Quorel.Engine;

/// <summary>The way along which a slider or scrollbar runs.</summary>
public enum Direction { LeftToRight, RightToLeft, BottomToTop, TopToBottom }

/// <summary>A control with a handle that slides along its rectangle.</summary>
public abstract class RangeControl : Control, IDragMove
{
    public Direction Direction;

    /// <summary>What moves, inside the control's own rectangle.</summary>
    public SceneObject? Handle;

    private float grip;

    /// <summary>Hears of every change by the player, and by code unless that was silent.</summary>
    public Action<float>? Changed { get; set; }

    private protected bool IsUpright => Direction is Direction.BottomToTop or Direction.TopToBottom;

    /// <summary>The handle's length as a part of the whole.</summary>
    private protected abstract float HandlePart { get; }

    /// <summary>Where the handle is, 0 to 1.</summary>
    private protected abstract float Part { get; set; }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!IsUsable) return;
        // A handle stays under the finger as it was taken; elsewhere it comes to the finger.
        float start = Part * (1 - HandlePart), at = PartAt(pointer);
        bool isOnHandle = Handle.Exists() && pointer.Hit.Exists() && pointer.Hit.IsWithin(Handle);
        grip = isOnHandle || (at >= start && at <= start + HandlePart) ? at - start : HandlePart / 2;
        Follow(pointer);
    }

    public void OnDragMove(PointerEvent pointer)
    {
        if (IsUsable) Follow(pointer);
    }

    /// <summary>Puts the anchors of a rectangle on a stretch of the control.</summary>
    private protected void Place(SceneObject? item, float from, float to)
    {
        if (!item.Exists()) return;
        if (Direction is Direction.RightToLeft or Direction.TopToBottom) (from, to) = (1 - to, 1 - from);
        var rect = item.AddRect();
        rect.AnchorMin = IsUpright ? new(rect.AnchorMin.X, from) : new(from, rect.AnchorMin.Y);
        rect.AnchorMax = IsUpright ? new(rect.AnchorMax.X, to) : new(to, rect.AnchorMax.Y);
    }

    private void Follow(PointerEvent pointer)
    {
        float room = 1 - HandlePart;
        Part = room <= 0 ? 0 : Math.Clamp((PartAt(pointer) - grip) / room, 0, 1);
    }

    private float PartAt(PointerEvent pointer)
    {
        if (!Matrix3x2.Invert(Flat.PlaceOf(Object), out var toLocal)) return 0;
        var rect = Object.AddRect();
        var part = (Vector2.Transform(pointer.WorldPosition, toLocal) - rect.Min) / Vector2.Max(rect.Size, new(0.001f));
        return Direction switch
        {
            Direction.LeftToRight => part.X,
            Direction.RightToLeft => 1 - part.X,
            Direction.BottomToTop => part.Y,
            _ => 1 - part.Y,
        };
    }
}
