using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>One corner as the renderer takes it, 20 bytes, in the canvas object's own coordinates.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct CanvasVertex
{
    public Vector2 Position;

    /// <summary>Place on the texture, 0 to 1 from the top left.</summary>
    public Vector2 UV;

    /// <summary>Red first, alpha not multiplied in: the texture is multiplied by (rgb * a, a).</summary>
    public uint Colour;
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
