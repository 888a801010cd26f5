/*
 * Swings the object it is attached to around a pivot until it is removed. OnCreated stores the
 * resting pose and lets FindMiddle choose pivot, axis and swing from the meshes of the first
 * active child. OnStep then restores that pose and turns it by the current displacement, and
 * OnRemoved restores it for good.
 */
namespace Quorel;

/// <summary>Rocks a piece of furniture back and forth while a finger is on it. Removed, it leaves the piece as it was.</summary>
public sealed class WobblingController : Component
{
    /// <summary>Larger pieces don't swing less than one of this size.</summary>
    public const float LIMIT_SIZE = 3;

    /// <summary>Seconds before it begins, so that short taps move nothing.</summary>
    private const float Patience = 0.1f;

    private Vector3 mOriginPosition;
    private Quaternion mOriginRotation;
    private Vector3 mCenter;
    private Vector3 mAxis = Vector3.UnitZ;
    private float mDisplacementRange = 1, mDisplacement, mSpeed = 1;
    private double mTimeStart;

    protected override void OnCreated()
    {
        mOriginPosition = Object.LocalPosition;
        mOriginRotation = Object.LocalRotation;
        mCenter = Object.Position;
        mTimeStart = TimeSupervision.GetUnixTimeOfDouble();
        foreach (var child in Object.Children)
        {
            if (!child.IsActive) continue;
            FindMiddle(child);
            return;
        }
    }

    protected override void OnStep()
    {
        if (TimeSupervision.GetUnixTimeOfDouble() - mTimeStart < Patience) return;
        mDisplacement += mSpeed;
        if (MathF.Abs(mDisplacement) > mDisplacementRange)
        {
            // Past the limit the swing turns back by one step. With range and speed 2 the
            // displacement runs 2, 0, -2, 0, 2: the sum 4 becomes 2 - 2 = 0 and the speed becomes
            // -2.
            mDisplacement = MathF.Sign(mDisplacement) * mDisplacementRange - mSpeed;
            mSpeed = -mSpeed;
        }
        // RotateAround adds to the present pose, so without this reset the turns would pile up and
        // the piece would drift away.
        PutBack();
        Object.RotateAround(mCenter, mAxis, mDisplacement);
    }

    protected override void OnRemoved()
    {
        if (!Object.IsDestroyed) PutBack();
    }

    private void PutBack()
    {
        Object.LocalPosition = mOriginPosition;
        Object.LocalRotation = mOriginRotation;
    }

    private void FindMiddle(SceneObject shown)
    {
        float size = 0;
        Vector3? middle = null;
        foreach (var renderer in shown.GetAllBelow<MeshRenderer>())
        {
            if (renderer.Mesh is not { } mesh) continue;
            var extent = mesh.Bounds.Max - mesh.Bounds.Min;
            size = MathF.Max(size, MathF.Max(extent.X, MathF.Max(extent.Y, extent.Z)));
            middle = middle is { } before ? (before + mesh.Bounds.Centre) / 2 : mesh.Bounds.Centre;
        }
        // Without a mesh of some size the defaults stay: the object's own position, the Z axis and
        // a range of 1. This also keeps zero out of the division below.
        if (middle is not { } centre || size <= 0) return;
        if (shown.LocalRotation.IsIdentity)
        {
            // What lies flat turns on the floor.
            mAxis = Vector3.UnitY;
            mCenter = shown.Position - Vector3.UnitZ * new Vector2(centre.X, centre.Z).Length();
        }
        else
        {
            mCenter = shown.Position + centre;
        }
        // Smaller pieces swing wider: size 1 gives 3, size 1.5 gives 2, and size 3 or more gives
        // 1.
        mDisplacementRange = mSpeed = LIMIT_SIZE / MathF.Min(size, LIMIT_SIZE);
    }
}
