namespace Quorel.Engine;

/// <summary>
/// The soft rectangle that cuts what lies in a scrolled area. It is kept up to date in place, so batches stay valid while it
/// moves. With p = a canvas point times <see cref="FromCanvas"/>, what is seen there is
/// clamp((HalfSize - |p|) / Softness, 0, 1), x times y.
/// </summary>
public sealed class CanvasClip
{
    public Matrix3x2 FromCanvas { get; internal set; }

    public Vector2 HalfSize { get; internal set; }

    /// <summary>Width of the soft edge in UI units, never 0.</summary>
    public Vector2 Softness { get; internal set; }
}
