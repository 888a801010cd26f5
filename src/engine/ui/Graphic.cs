using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>One corner of a drawn piece of the user interface, in the object's own coordinates.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct GraphicVertex
{
    public Vector2 Position;

    /// <summary>Place on the texture, from the top left.</summary>
    public Vector2 UV;

    public Colour Colour;
}

/// <summary>Something drawn on a canvas. Its triangles are made anew only after a change.</summary>
public abstract class Graphic : Component
{
    /// <summary>Triangles, three corners each, after all effects; empty when there is nothing to draw.</summary>
    public ReadOnlySpan<GraphicVertex> Triangles => [];

    /// <summary>The picture that the triangles show; white without one.</summary>
    public virtual Texture? Texture => null;
}
