using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>One corner as the renderer takes it, 20 bytes, in the canvas object's own coordinates.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct CanvasVertex
{
    public Vector2 Position;

    /// <summary>Place on the texture, 0 to 1 from the top left.</summary>
    public Vector2 UV;

    /// <summary>Red first, alpha not multiplied in: the shader makes (rgb * a, a) of it and multiplies the texture by that.</summary>
    public uint Colour;
}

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

/// <summary>A stretch of a canvas's indices that one call can draw.</summary>
/// <param name="Texture">None counts as white.</param>
/// <param name="Material">The graphic's own material; none for the ordinary one.</param>
public readonly record struct CanvasBatch(
    Texture? Texture, Material? Material, CanvasClip? Clip, CanvasMask? Mask, int FirstIndex, int IndexCount);

/// <summary>
/// What a canvas shows, ready for the graphics card: triangles by index, in as few batches as their order allows, the front
/// last. It is the same object for a canvas's whole life, and says what changed since the renderer last asked.
/// </summary>
public sealed class CanvasPicture
{
    private readonly List<CanvasBatch> batches = [];
    private readonly List<(int First, int Count)> changed = [];

    internal CanvasVertex[] VertexArray = [];
    internal uint[] IndexArray = [];

    /// <summary>All vertices, also some that no index names any more. Its length changes seldom and in large steps.</summary>
    public ReadOnlySpan<CanvasVertex> Vertices => VertexArray;

    public ReadOnlySpan<uint> Indices => IndexArray.AsSpan(0, IndexCount);

    public ReadOnlySpan<CanvasBatch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>Grows when <see cref="Indices"/> were written anew.</summary>
    public int IndexVersion { get; internal set; }

    /// <summary>Stretches of <see cref="Vertices"/> written since the last <see cref="ForgetChanges"/>.</summary>
    public ReadOnlySpan<(int First, int Count)> ChangedVertices => CollectionsMarshal.AsSpan(changed);

    /// <summary>What the renderer keeps for this picture.</summary>
    public object? RendererData { get; set; }

    internal int IndexCount { get; set; }

    internal List<CanvasBatch> BatchList => batches;

    /// <summary>To be called by the renderer once it has taken the changed vertices over.</summary>
    public void ForgetChanges() => changed.Clear();

    internal void TellChange(int first, int count)
    {
        if (changed.Count > 0 && changed[^1] is var last && first == last.First + last.Count)
        {
            changed[^1] = (last.First, last.Count + count);
        }
        else
        {
            changed.Add((first, count));
        }
    }
}
