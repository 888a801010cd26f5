namespace Quorel.Engine;

/// <summary>
/// What an object does to the drawing of all below it: fading, cutting, shifting. Scopes form chains up the tree, and each knows
/// what they come to together.
/// </summary>
public abstract class CanvasScope : Component
{
    /// <summary>The next scope up the tree, told by the canvas.</summary>
    internal CanvasScope? Above { get; set; }

    /// <summary>Grows whenever what is drawn below must be written anew.</summary>
    internal int Version { get; private set; }

    internal float AlphaBelow { get; private set; } = 1;

    /// <summary>Drawn this far from the true place; touches don't feel it.</summary>
    internal Vector2 ShiftBelow { get; private set; }

    internal CanvasClip? ClipBelow { get; private set; }

    internal CanvasMask? MaskBelow { get; private set; }

    private protected virtual float OwnAlpha => 1;

    private protected virtual Vector2 OwnShift => default;

    /// <summary>Brings everything up to date, after the scopes above have done so.</summary>
    internal void Refresh(in Matrix3x2 canvasToWorld)
    {
        float alpha = OwnAlpha * (Above?.AlphaBelow ?? 1);
        var shift = OwnShift + (Above?.ShiftBelow ?? default);
        var clip = Cut(canvasToWorld) ?? Above?.ClipBelow;
        var mask = Mask(canvasToWorld) ?? Above?.MaskBelow;
        if (alpha == AlphaBelow && shift == ShiftBelow
            && ReferenceEquals(clip, ClipBelow) && ReferenceEquals(mask, MaskBelow)) return;
        (AlphaBelow, ShiftBelow, ClipBelow, MaskBelow) = (alpha, shift, clip, mask);
        Version++;
    }

    private protected virtual CanvasClip? Cut(in Matrix3x2 canvasToWorld) => null;

    private protected virtual CanvasMask? Mask(in Matrix3x2 canvasToWorld) => null;

    protected internal override void OnEnabled() => Graphic.TellSwitched();

    protected internal override void OnDisabled() => Graphic.TellSwitched();
}
