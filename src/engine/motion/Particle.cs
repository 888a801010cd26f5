namespace Quorel.Engine;

/// <summary>One living particle; place and flight count in the object's coordinates, or in the world when left behind.</summary>
internal struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public Colour Colour;
    public float Size;
    public float Age;
    public float Life;

    /// <summary>Turn in degrees, and how much it grows in a second.</summary>
    public float Angle;
    public float Spin;

    /// <summary>A number from 0 to 1 that stays with the particle and picks its picture.</summary>
    public float Chance;
}
