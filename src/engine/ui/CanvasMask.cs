namespace Quorel.Engine;

/// <summary>
/// A sprite whose alpha cuts everything drawn inside it. A canvas point times <see cref="FromCanvas"/> lies between (0, 0), the
/// sprite's top left, and (1, 1); outside of that nothing is seen.
/// </summary>
public sealed class CanvasMask
{
    public Texture? Texture { get; internal set; }

    /// <summary>The sprite's part of the texture: left, top, right, bottom, each 0 to 1 from the top left.</summary>
    public Vector4 Part { get; internal set; }

    public Matrix3x2 FromCanvas { get; internal set; }

    /// <summary>The next mask round this one, which cuts as well.</summary>
    public CanvasMask? Outer { get; internal set; }
}
