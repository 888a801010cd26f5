namespace Quorel.Desktop;

internal enum GpuKind { Texture, Buffer, VertexArray, Framebuffer, Renderbuffer }

/// <summary>The name of something in graphics memory. When nobody holds it any more, the device frees it.</summary>
internal sealed class GpuName(GraphicsDevice device, GpuKind kind, uint name) : IDisposable
{
    public GraphicsDevice Device { get; } = device;

    public uint Name { get; } = name;

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Device.Discard(kind, Name);
    }

    ~GpuName() => Device.Discard(kind, Name);
}
