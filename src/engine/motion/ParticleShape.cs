namespace Quorel.Engine;

/// <summary>Where particles come from and how they set off; all shapes stand upright round the object's up axis.</summary>
public enum ParticleShape
{
    /// <summary>One point, in all directions.</summary>
    Point,

    /// <summary>Anywhere in a ball, away from its middle.</summary>
    Sphere,

    /// <summary>Anywhere on a flat disc, upward, leaning outward by the angle at the rim.</summary>
    Cone,

    /// <summary>On a flat ring, outward.</summary>
    Ring,

    /// <summary>Anywhere in a box, upward.</summary>
    Box,
}

/// <summary>How a particle's picture lies in space.</summary>
public enum ParticleFacing
{
    Camera,

    /// <summary>Faces the camera and is stretched along its flight.</summary>
    Flight,

    /// <summary>Lies flat, as a ripple does.</summary>
    Ground,
}
