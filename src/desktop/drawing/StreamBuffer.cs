using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>Values gathered for one picture and handed to the graphics card in one piece.</summary>
internal sealed unsafe class StreamBuffer<T>(GraphicsDevice device, BufferTargetARB target) where T : unmanaged
{
    private T[] items = new T[1024];

    public GpuName Buffer { get; } = device.CreateBuffer();

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    /// <summary>Room for more values at the end, to be filled by the caller.</summary>
    public Span<T> Add(int count)
    {
        if (Count + count > items.Length) Array.Resize(ref items, Math.Max(Count + count, items.Length * 2));
        var room = items.AsSpan(Count, count);
        Count += count;
        return room;
    }

    /// <summary>Takes back what was not needed of the last room.</summary>
    public void GiveBack(int count) => Count -= count;

    public void Upload()
    {
        device.GL.BindBuffer(target, Buffer.Name);
        fixed (T* data = items)
        {
            device.GL.BufferData(target, (nuint)(Count * sizeof(T)), data, BufferUsageARB.StreamDraw);
        }
    }
}
