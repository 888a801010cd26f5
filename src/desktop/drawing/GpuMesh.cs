using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>A mesh in graphics memory. It goes there when it is first drawn, and again after a change.</summary>
internal sealed unsafe class GpuMesh
{
    private readonly GpuName vertices, indices;
    private int version;

    private GpuMesh(GraphicsDevice device)
    {
        Array = device.CreateVertexArray();
        vertices = device.CreateBuffer();
        indices = device.CreateBuffer();
        var gl = device.GL;
        device.UseVertexArray(Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices.Name);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices.Name);
        uint size = (uint)sizeof(MeshVertex);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 3, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, size, (void*)24);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)32);
        gl.VertexAttribIPointer(4, 4, VertexAttribIType.UnsignedByte, size, (void*)36);
        for (uint i = 0; i < 5; i++) gl.EnableVertexAttribArray(i);
    }

    public GpuName Array { get; }

    public static GpuMesh Of(Mesh mesh, GraphicsDevice device)
    {
        var data = mesh.RendererData as GpuMesh;
        if (data?.Array.Device == device && data.version == mesh.Version) return data;
        if (data?.Array.Device != device) mesh.RendererData = data = new GpuMesh(device);
        data.Upload(mesh, device);
        return data;
    }

    private void Upload(Mesh mesh, GraphicsDevice device)
    {
        var gl = device.GL;
        device.UseVertexArray(Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices.Name);
        gl.BufferData<MeshVertex>(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);
        version = mesh.Version;
    }
}
