namespace Quorel.Engine;

/// <summary>
/// Placement: left-handed, x right, y up, z forward, angles in degrees, turned about z, then x, then y. An object with a
/// <see cref="Rect"/> keeps its x and y relative to its parent's rectangle.
/// </summary>
public sealed partial class SceneObject
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 worldMatrix;
    private bool isPlaced;

    /// <summary>The rectangle of an object of the user interface; none for objects of the world.</summary>
    public UIRect? Rect { get; private set; }

    public Vector3 LocalPosition
    {
        get => Rect is null ? localPosition : new Vector3(Rect.LocalPosition, localPosition.Z);
        set
        {
            if (Rect is not null) Rect.LocalPosition = new Vector2(value.X, value.Y);
            localPosition = value;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            Invalidate();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            Invalidate();
        }
    }

    /// <summary>Turn in the parent: x looks down, y turns right, z tilts left; read back in [0, 360).</summary>
    public Vector3 LocalAngles
    {
        get => Angles.Of(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Matrix4x4 WorldMatrix
    {
        get
        {
            if (isPlaced) return worldMatrix;
            worldMatrix = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
            worldMatrix.Translation = LocalPosition;
            if (parent is not null) worldMatrix *= parent.WorldMatrix;
            isPlaced = true;
            return worldMatrix;
        }
    }

    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => parent is null ? localRotation : parent.Rotation * localRotation;
        set => LocalRotation = parent is null ? value : Quaternion.Inverse(parent.Rotation) * value;
    }

    public Vector3 WorldAngles
    {
        get => Angles.Of(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>Own scale times that of all parents, axis by axis.</summary>
    public Vector3 WorldScale
    {
        get => parent is null ? localScale : parent.WorldScale * localScale;
        set => LocalScale = parent is null ? value : Divide(value, parent.WorldScale);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Angles.Looking(value, Vector3.UnitY);
    }

    /// <summary>Grows with every change of this object's place in the world; followers compare it.</summary>
    public int PlacementVersion { get; private set; }

    /// <summary>A point of the world in this object's own coordinates. An axis of scale 0 gives 0.</summary>
    public Vector3 ToLocal(Vector3 worldPoint)
    {
        var inParent = parent?.ToLocal(worldPoint) ?? worldPoint;
        return Divide(Vector3.Transform(inParent - LocalPosition, Quaternion.Inverse(localRotation)), localScale);
    }

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, WorldMatrix);

    /// <summary>Turns the object to look at a point of the world.</summary>
    public void LookAt(Vector3 point) => Forward = point - Position;

    /// <summary>Turns the object, place and view, round an axis through a point of the world.</summary>
    public void RotateAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(degrees));
        Position = point + Vector3.Transform(Position - point, turn);
        Rotation = turn * Rotation;
    }

    /// <summary>Makes this an object of the user interface: its place then counts from its anchors.</summary>
    public UIRect AddRect() =>
        Rect ??= new UIRect(this) { AnchoredPosition = new(localPosition.X, localPosition.Y) };

    /// <summary>Takes over the local placement of an object with the same parent rectangle.</summary>
    internal void CopyPlacement(SceneObject other)
    {
        localPosition = other.localPosition;
        localRotation = other.localRotation;
        localScale = other.localScale;
        Invalidate();
    }

    /// <summary>Tells this object and all below it that their place in the world must be computed anew.</summary>
    internal void Invalidate()
    {
        PlacementVersion++;
        isPlaced = false;
        foreach (var child in children) child.Invalidate();
    }

    private static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);
}
