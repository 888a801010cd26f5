using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>One corner of a graphic's mesh, in the object's own coordinates.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct GraphicVertex(Vector2 position, Vector2 uv, Colour colour)
{
    public Vector2 Position = position;

    /// <summary>Place on the texture, 0 to 1 from the top left.</summary>
    public Vector2 UV = uv;

    public Colour Colour = colour;
}
