namespace Quorel.Desktop;

/// <summary>A texture that cameras draw: a surface with smooth edges, and the finished picture, its top row first.</summary>
internal sealed class TargetSurface(GraphicsDevice device, int width, int height)
{
    private readonly Surface flat = new(device, width, height, samples: 1, hasDepth: false);

    public GraphicsDevice Device { get; } = device;

    public Surface Canvas { get; } = new(device, width, height, device.Samples, hasDepth: true);

    public Surface Picture { get; } = new(device, width, height, samples: 1, hasDepth: false);

    /// <summary>Brings the picture up to date after a camera has drawn.</summary>
    public void Finish()
    {
        Canvas.CopyTo(flat);
        flat.CopyFlippedTo(Picture);
    }
}
