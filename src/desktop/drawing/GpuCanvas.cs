/*
 * Keeps the vertex and index buffers of one canvas picture, stored in the picture's RendererData
 * so that they are found again in the next frame. Of fetches or makes them, and Update, which must
 * run before drawing, sends changed stretches of vertices, or all of them when their number
 * differs, and the indices when their version moved.
 */
using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>A canvas's triangles in graphics memory; only what changed of them goes there again.</summary>
internal sealed unsafe class GpuCanvas
{
    private readonly GpuName vertices, indices;
    /// <summary>
    /// The capacity counts vertices, not bytes. Version -1 marks indices that were never sent.
    /// </summary>
    private int capacity, indexVersion = -1;

    private GpuCanvas(GraphicsDevice device)
    {
        vertices = device.CreateBuffer();
        indices = device.CreateBuffer();
        Array = device.CreateVertexArray(vertices, indices, VertexInput.Vector2, VertexInput.Vector2, VertexInput.Colour);
    }

    public GpuName Array { get; }

    public static GpuCanvas Of(CanvasPicture picture, GraphicsDevice device)
    {
        var data = picture.RendererData as GpuCanvas;
        // Buffers of another device can't be used here, so they are replaced as if there were
        // none.
        if (data?.Array.Device != device) picture.RendererData = data = new GpuCanvas(device);
        return data;
    }

    /// <summary>Takes over what changed since the last time.</summary>
    public void Update(CanvasPicture picture, GraphicsDevice device)
    {
        var gl = device.GL;
        if (picture.ChangedVertices.Length > 0 || capacity != picture.Vertices.Length)
        {
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices.Name);
            if (capacity != picture.Vertices.Length)
            {
                capacity = picture.Vertices.Length;
                gl.BufferData(BufferTargetARB.ArrayBuffer, picture.Vertices, BufferUsageARB.DynamicDraw);
            }
            else
            {
                foreach (var (first, count) in picture.ChangedVertices)
                {
                    var part = picture.Vertices.Slice(first, count);
                    // The place is in bytes, the changes count in vertices.
                    gl.BufferSubData(BufferTargetARB.ArrayBuffer, first * sizeof(CanvasVertex), part);
                }
            }
            // Forgotten only after sending; otherwise the same stretches would go again with each
            // Update.
            picture.ForgetChanges();
        }
        if (indexVersion == picture.IndexVersion) return;
        indexVersion = picture.IndexVersion;
        // The binding of an index buffer belongs to the vertex array. With another one bound, this
        // would overwrite the indices of something else.
        device.UseVertexArray(Array);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, picture.Indices, BufferUsageARB.DynamicDraw);
    }
}
