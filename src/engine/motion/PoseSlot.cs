/*
 * Holds one animatable property of one object as a Vector4, so that tracks can treat switches,
 * places, turns and colours alike. The constructor finds or adds what the property needs and then
 * reads the rest value, against which relative tracks are reckoned. Wanted works out a value
 * without touching the object, and Write sets it. For a blend, StartFade must come before
 * WriteFaded, which mixes from the value stored there.
 */
namespace Quorel.Engine;

/// <summary>One property of one object that tracks may set, with the value that it had before any did.</summary>
internal sealed class PoseSlot
{
    private readonly Graphic? graphic;
    private readonly Material? material;
    private readonly CanvasGroup? group;
    /// <summary>
    /// Holds a quaternion for Rotation but plain property values for the rest, so StartFade and
    /// WriteFaded must branch alike.
    /// </summary>
    private Vector4 fadeStart;

    public PoseSlot(SceneObject target, TrackProperty property)
    {
        Target = target;
        Property = property;
        if (property == TrackProperty.Colour)
        {
            graphic = target.Get<Graphic>();
            // A graphic takes precedence over a model. A model without a material is given one, so
            // that Write has somewhere to put the colour; with neither, Read gives white and Write
            // does nothing.
            if (graphic is null && target.Get<MeshRenderer>() is { } model) material = model.Material ??= new Material("");
        }
        // This and the next line must run before Read, which uses the group and the rect without a
        // null check.
        if (property == TrackProperty.Alpha) group = target.GetOrAdd<CanvasGroup>();
        if (property == TrackProperty.Size) target.AddRect();
        Rest = Read();
    }

    public SceneObject Target { get; }

    public TrackProperty Property { get; }

    public Vector4 Rest { get; }

    /// <summary>The value that a track asks for at a time.</summary>
    public Vector4 Wanted(MotionTrack? track, float time)
    {
        if (track is null) return Rest;
        var value = track.At(time);
        if (!track.IsRelative) return value;
        // Factors multiply and offsets add: a rest scale of 2 with a key of 1.04 gives 2.08, while
        // a rest x of 100 with a key of -160 gives -60.
        return Property is TrackProperty.Scale or TrackProperty.Colour or TrackProperty.Alpha ? Rest * value : Rest + value;
    }

    public void Write(Vector4 value)
    {
        switch (Property)
        {
            case TrackProperty.Active:
                Target.IsActive = value.X > 0.5f;
                break;
            // With a rect, the position is the anchored one and z is dropped; Read makes the same
            // choice.
            case TrackProperty.Position when Target.Rect is { } rect:
                rect.AnchoredPosition = value.AsVector2();
                break;
            case TrackProperty.Position:
                Target.LocalPosition = value.AsVector3();
                break;
            case TrackProperty.Rotation:
                Target.LocalAngles = value.AsVector3();
                break;
            case TrackProperty.Scale:
                Target.LocalScale = value.AsVector3();
                break;
            case TrackProperty.Size:
                Target.Rect!.SizeDelta = value.AsVector2();
                break;
            case TrackProperty.Colour:
                Colour colour = new(value.X, value.Y, value.Z, value.W);
                if (graphic is not null) graphic.Colour = colour;
                else if (material is not null) material.Colour = colour;
                break;
            case TrackProperty.Alpha:
                group!.Alpha = value.X;
                break;
        }
    }

    /// <summary>Remembers the present value as the one from which <see cref="WriteFaded"/> leads away.</summary>
    public void StartFade() =>
        fadeStart = Property == TrackProperty.Rotation ? Target.LocalRotation.AsVector4() : Read();

    /// <param name="part">0 for the value at the start of the fade, 1 for the new one.</param>
    public void WriteFaded(Vector4 value, float part)
    {
        // Turns blend as quaternions, since mixing angles from 350 to 10 degrees would swing
        // through 180. Active takes the new value at once, whatever the part.
        if (Property == TrackProperty.Rotation)
            Target.LocalRotation = Maths.Slerp(fadeStart.AsQuaternion(), Angles.ToRotation(value.AsVector3()), part);
        else Write(Property == TrackProperty.Active ? value : Vector4.Lerp(fadeStart, value, part));
    }

    private Vector4 Read() => Property switch
    {
        TrackProperty.Active => new(Target.IsActive ? 1 : 0),
        TrackProperty.Position => Target.Rect is { } rect ? new(rect.AnchoredPosition, 0, 0) : new(Target.LocalPosition, 0),
        TrackProperty.Rotation => new(Target.LocalAngles, 0),
        TrackProperty.Scale => new(Target.LocalScale, 0),
        TrackProperty.Size => new(Target.Rect!.SizeDelta, 0, 0),
        TrackProperty.Colour => ToVector(graphic?.Colour ?? material?.Colour ?? Colour.White),
        _ => new(group!.Alpha),
    };

    private static Vector4 ToVector(Colour colour) => new(colour.R, colour.G, colour.B, colour.A);
}
