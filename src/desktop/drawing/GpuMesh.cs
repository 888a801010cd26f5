/*
 * Keeps a mesh's buffers in its RendererData and compares versions to know when they are stale.
 * Callers need only Of, which creates, refreshes or simply returns them, so what it hands out
 * always matches the mesh at that moment.
 */
using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>A mesh in graphics memory. It goes there when it is first drawn, and again after a change.</summary>
internal sealed unsafe class GpuMesh
{
    private readonly GpuName vertices, indices;
    private int version;

    private GpuMesh(GraphicsDevice device)
    {
        vertices = device.CreateBuffer();
        indices = device.CreateBuffer();
        Array = device.CreateVertexArray(vertices, indices,
            VertexInput.Vector3, VertexInput.Vector3, VertexInput.Vector2, VertexInput.Colour, VertexInput.Bytes);
    }

    public GpuName Array { get; }

    public static GpuMesh Of(Mesh mesh, GraphicsDevice device)
    {
        var data = mesh.RendererData as GpuMesh;
        if (data?.Array.Device == device && data.version == mesh.Version) return data;
        // A mere change of version keeps the buffers and the vertex array and only refills them.
        // New ones are filled below in any case, whatever the mesh's version is.
        if (data?.Array.Device != device) mesh.RendererData = data = new GpuMesh(device);
        data.Upload(mesh, device);
        return data;
    }

    private void Upload(Mesh mesh, GraphicsDevice device)
    {
        var gl = device.GL;
        // Must be bound before the indices are sent, as they go into the index buffer of whichever
        // vertex array is bound.
        device.UseVertexArray(Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices.Name);
        gl.BufferData<MeshVertex>(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);
        version = mesh.Version;
    }
}
