/*
 * Draws into an OpenGL framebuffer of its own, with a colour plane and, if asked for, a depth
 * plane. Above one sample the colour plane is a multisampled renderbuffer, otherwise a texture
 * that shaders can read. The copies share one blit, which also merges several samples into one
 * pixel. Constructor, copies and reading leave framebuffer bindings changed, so whoever draws next
 * must bind its own target.
 */
using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>
/// Something to draw on besides the window. With several samples a pixel its edges are smooth, and it must be copied to be
/// seen; with one it is a texture.
/// </summary>
internal sealed unsafe class Surface : IDisposable
{
    private readonly GraphicsDevice device;
    private readonly GpuName frame, colour;
    private readonly GpuName? depth;

    public Surface(GraphicsDevice device, int width, int height, int samples, bool hasDepth)
    {
        this.device = device;
        // Set before the planes are made, because AddPlane takes its size from these properties.
        Width = width;
        Height = height;
        var gl = device.GL;
        frame = device.CreateFramebuffer();
        // The planes below are attached to whatever framebuffer is bound, so this has to come
        // first.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame.Name);
        if (samples > 1)
        {
            colour = AddPlane(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, samples);
        }
        else
        {
            colour = device.CreateTexture();
            device.UseTexture(0, colour.Name);
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
                PixelFormat.Rgba, PixelType.UnsignedByte, null);
            // The texture has no smaller copies; with OpenGL's default filter, which expects them,
            // it would be incomplete and couldn't be sampled.
            TextureStore.SetSampling(gl, repeats: false, shrinks: false);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
                TextureTarget.Texture2D, colour.Name, 0);
        }
        if (hasDepth) depth = AddPlane(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, samples);
        var status = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (status != GLEnum.FramebufferComplete)
        {
            throw new InvalidOperationException($"No surface of {width} x {height} with {samples} samples can be had: {status}");
        }
        // New storage has undefined content, so colour starts as opaque black. Depth isn't cleared
        // here.
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Name of the picture as a texture; only with one sample a pixel.</summary>
    public uint Texture => colour.Name;

    public void Bind() => device.GL.BindFramebuffer(FramebufferTarget.Framebuffer, frame.Name);

    /// <summary>
    /// The target rectangle has this surface's size, so the other should be as large.
    /// </summary>
    public void CopyTo(Surface other) => Blit(other.frame.Name, 0, 0, Width, Height);

    /// <summary>Lets the whole picture fill a part of the window.</summary>
    public void CopyToWindow(int left, int bottom, int width, int height) => Blit(0, left, bottom, left + width, bottom + height);

    /// <summary>Copies the picture upside down.</summary>
    public void CopyFlippedTo(Surface other) => Blit(other.frame.Name, 0, Height, Width, 0);

    /// <summary>Reads RGBA rows of a part, the lowest row first.</summary>
    public void Read(int x, int y, int width, int height, Span<byte> pixels)
    {
        var gl = device.GL;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame.Name);
        fixed (byte* to = pixels)
        {
            // OpenGL writes through the bare pointer, so the span must hold width * height * 4
            // bytes, 64 for 4 x 4 pixels. It refuses to read from a multisampled framebuffer.
            gl.ReadPixels(x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, to);
        }
    }

    public void Dispose()
    {
        frame.Dispose();
        colour.Dispose();
        depth?.Dispose();
    }

    private void Blit(uint framebuffer, int left, int bottom, int right, int top)
    {
        var gl = device.GL;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame.Name);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, framebuffer);
        // A top below bottom turns the rows over. Equal widths copy pixel by pixel; 800 stretched
        // to 1200 is smoothed. Multisampled sources can't be stretched, and need a copy to a
        // single-sample surface first.
        gl.BlitFramebuffer(0, 0, Width, Height, left, bottom, right, top,
            ClearBufferMask.ColorBufferBit, right - left == Width ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear);
    }

    private GpuName AddPlane(FramebufferAttachment place, InternalFormat format, int samples)
    {
        var gl = device.GL;
        var plane = device.CreateRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, plane.Name);
        // Zero samples means plain storage, matching the texture; planes with differing sample
        // counts would leave the framebuffer incomplete.
        gl.RenderbufferStorageMultisample(
            RenderbufferTarget.Renderbuffer, samples > 1 ? (uint)samples : 0, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, plane.Name);
        return plane;
    }
}
