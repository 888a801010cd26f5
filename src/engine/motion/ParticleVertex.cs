using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>One corner of a drawn particle in the world, 24 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct ParticleVertex
{
    public Vector3 Position;

    /// <summary>Place on the texture, from the bottom left.</summary>
    public Vector2 UV;

    /// <summary>Four bytes, red first; alpha isn't multiplied in.</summary>
    public uint Colour;
}
