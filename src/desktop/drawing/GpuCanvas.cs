using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>A canvas's triangles in graphics memory; only what changed of them goes there again.</summary>
internal sealed unsafe class GpuCanvas
{
    private readonly GpuName vertices, indices;
    private int capacity, indexVersion = -1;

    private GpuCanvas(GraphicsDevice device)
    {
        Array = device.CreateVertexArray();
        vertices = device.CreateBuffer();
        indices = device.CreateBuffer();
        var gl = device.GL;
        device.UseVertexArray(Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices.Name);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices.Name);
        uint size = (uint)sizeof(CanvasVertex);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, size, (void*)8);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)16);
        for (uint i = 0; i < 3; i++) gl.EnableVertexAttribArray(i);
    }

    public GpuName Array { get; }

    public static GpuCanvas Of(CanvasPicture picture, GraphicsDevice device)
    {
        var data = picture.RendererData as GpuCanvas;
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
                    gl.BufferSubData(BufferTargetARB.ArrayBuffer, first * sizeof(CanvasVertex), part);
                }
            }
            picture.ForgetChanges();
        }
        if (indexVersion == picture.IndexVersion) return;
        indexVersion = picture.IndexVersion;
        device.UseVertexArray(Array);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, picture.Indices, BufferUsageARB.DynamicDraw);
    }
}
