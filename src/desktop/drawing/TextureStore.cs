using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>
/// The pictures in graphics memory. Each goes there when it is first drawn, and what changed of it goes there again; it
/// leaves with the engine's texture.
/// </summary>
internal sealed unsafe class TextureStore
{
    private readonly GraphicsDevice device;
    private readonly Texture white = new("white", 1, 1, [255, 255, 255, 255]);

    public TextureStore(GraphicsDevice device) => this.device = device;

    public static void SetSampling(GL gl, bool repeats, bool shrinks)
    {
        // The nearest of the smaller copies: a mixture of two would be soft at the sizes for which icons are drawn.
        int smaller = (int)(shrinks ? GLEnum.LinearMipmapNearest : GLEnum.Linear);
        int beyond = (int)(repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, smaller);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, beyond);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, beyond);
    }

    /// <summary>Makes a texture readable on a unit; none counts as white.</summary>
    public void Bind(int unit, Texture? texture)
    {
        if (texture is RenderTexture target)
        {
            device.UseTexture(unit, TargetOf(target).Picture.Texture);
            return;
        }
        texture ??= white;
        var data = texture.RendererData as Data;
        if (data?.Name.Device != device || data.Version != texture.Version) data = Upload(texture, unit, data);
        device.UseTexture(unit, data.Name.Name);
    }

    /// <summary>What a camera's target is on the graphics card.</summary>
    public TargetSurface TargetOf(RenderTexture target)
    {
        if (target.RendererData is TargetSurface surface && surface.Device == device) return surface;
        surface = new TargetSurface(device, target.Width, target.Height);
        target.RendererData = surface;
        return surface;
    }

    private Data Upload(Texture texture, int unit, Data? data)
    {
        var gl = device.GL;
        bool isNew = data is null || data.Name.Device != device;
        if (isNew) data = new(device.CreateTexture());
        var (first, count) = texture.TakeChangedRows();
        device.UseTexture(unit, data!.Name.Name);
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        var (storage, format, pixelSize) = texture.IsWhite
            ? (InternalFormat.R8, PixelFormat.Red, 1) : (InternalFormat.Rgba8, PixelFormat.Rgba, 4);
        fixed (byte* pixels = texture.Pixels)
        {
            if (isNew)
            {
                // First how it is read: the card then makes room for the smaller copies at once.
                SetSampling(gl, texture.Repeats, texture.Shrinks);
                if (texture.IsWhite) ReadAsWhite(gl);
                gl.TexImage2D(TextureTarget.Texture2D, 0, storage, (uint)texture.Width, (uint)texture.Height, 0,
                    format, PixelType.UnsignedByte, pixels);
            }
            else if (count > 0)
            {
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, first, (uint)texture.Width, (uint)count,
                    format, PixelType.UnsignedByte, pixels + first * texture.Width * pixelSize);
            }
        }
        if (texture.Shrinks) gl.GenerateMipmap(TextureTarget.Texture2D);
        data.Version = texture.Version;
        texture.RendererData = data;
        return data;
    }

    /// <summary>Takes the one stored number for all four: white with alpha multiplied in.</summary>
    private static void ReadAsWhite(GL gl)
    {
        int* all = stackalloc int[4];
        new Span<int>(all, 4).Fill((int)GLEnum.Red);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleRgba, all);
    }

    private sealed class Data(GpuName name)
    {
        public GpuName Name { get; } = name;

        public int Version { get; set; }
    }
}
