using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>
/// Draws what the scene's cameras see with OpenGL 3.3 core. Make it, use it and dispose it on the main thread, where the
/// window's context is current. The window's host exchanges the buffers afterwards.
/// </summary>
public sealed class SceneRenderer : ICameraPainter, IDisposable
{
    private readonly GraphicsDevice device;
    private readonly TextureStore textures;
    private readonly CameraPainter cameraPainter;
    private readonly List<Camera> cameras = [];

    /// <summary>The picture, and the surface with smooth edges on which its models are drawn first.</summary>
    private Surface? picture, smooth;

    public SceneRenderer(Func<string, nint> getProcAddress)
    {
        LargeBlocks.Keep();
        device = new(GL.GetApi(getProcAddress));
        device.Forget();
        textures = new(device);
        cameraPainter = new(device, textures);
        Camera.Painter = this;
    }

    /// <summary>Size of the last picture without the bars.</summary>
    public int PictureWidth => picture?.Width ?? 0;

    public int PictureHeight => picture?.Height ?? 0;

    /// <summary>Draws the frame into the window: a picture of 16:9 in its middle, black bars beside it.</summary>
    /// <param name="windowWidth">Width in real pixels.</param>
    /// <param name="windowHeight">Height in real pixels.</param>
    public void Render(int windowWidth, int windowHeight)
    {
        if (windowWidth <= 0 || windowHeight <= 0) return;
        Begin();
        var (width, height) = Fit(windowWidth, Math.Min(windowHeight, Screen.MostRows));
        FitSurfaces(width, height);
        SortCameras();
        // Pictures that others show come first.
        foreach (var camera in cameras)
        {
            if (camera.Target is not null) PaintTarget(camera);
        }
        PaintScreen();
        Show(windowWidth, windowHeight);
    }

    /// <summary>Waits until the graphics card has done all its work, for measuring.</summary>
    public void Finish() => device.GL.Finish();

    /// <summary>The last picture without the bars: RGBA bytes, the top row first.</summary>
    public byte[] ReadPixels()
    {
        if (picture is null) return [];
        var pixels = new byte[picture.Width * picture.Height * 4];
        picture.Read(0, 0, picture.Width, picture.Height, pixels);
        TurnRows(pixels, picture.Width * 4);
        return pixels;
    }

    public void SavePng(string path) =>
        File.WriteAllBytes(path, new Texture("picture", PictureWidth, PictureHeight, ReadPixels()).ToPng());

    void ICameraPainter.Paint(Camera camera)
    {
        Begin();
        PaintTarget(camera);
    }

    void ICameraPainter.Read(RenderTexture from, int x, int y, int width, int height, Span<byte> pixels) =>
        // The picture stands there with its top row first.
        textures.TargetOf(from).Picture.Read(x, from.Height - y - height, width, height, pixels);

    public void Dispose()
    {
        if (ReferenceEquals(Camera.Painter, this)) Camera.Painter = null;
        cameraPainter.Dispose();
        picture?.Dispose();
        smooth?.Dispose();
        device.FreeDiscarded();
        device.GL.Dispose();
    }

    private static void TurnRows(Span<byte> pixels, int rowLength)
    {
        var row = new byte[rowLength];
        for (int top = 0, bottom = pixels.Length - rowLength; top < bottom; top += rowLength, bottom -= rowLength)
        {
            pixels.Slice(top, rowLength).CopyTo(row);
            pixels.Slice(bottom, rowLength).CopyTo(pixels[top..]);
            row.CopyTo(pixels[bottom..]);
        }
    }

    private void Begin()
    {
        device.FreeDiscarded();
        device.Forget();
        cameraPainter.PrepareGround();
    }

    private void SortCameras()
    {
        cameras.Clear();
        for (int i = 0; i < Camera.Live.Count; i++)
        {
            // Among equals the one that came last stays in front.
            int place = cameras.Count;
            while (place > 0 && cameras[place - 1].Depth > Camera.Live[i].Depth) place--;
            cameras.Insert(place, Camera.Live[i]);
        }
    }

    /// <summary>
    /// Models need smooth edges and depth. What only flat windows follow is drawn on the finished picture, at a quarter of
    /// the price.
    /// </summary>
    private void PaintScreen()
    {
        int flatFrom = cameras.Count;
        while (flatFrom > 0 && (cameras[flatFrom - 1].Target is not null || !cameras[flatFrom - 1].NeedsDepth)) flatFrom--;
        var surface = flatFrom > 0 ? smooth! : picture!;
        surface.Bind();
        device.Use(Layering.Solid);
        device.GL.ClearColor(0, 0, 0, 1);
        device.GL.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        for (int i = 0; i < cameras.Count; i++)
        {
            if (i == flatFrom && i > 0) smooth!.CopyTo(surface = picture!);
            if (cameras[i].Target is null) cameraPainter.Paint(cameras[i], surface);
        }
        if (flatFrom == cameras.Count && flatFrom > 0) smooth!.CopyTo(picture!);
    }

    private void PaintTarget(Camera camera)
    {
        var target = textures.TargetOf(camera.Target!);
        cameraPainter.Paint(camera, target.Canvas);
        target.Finish();
    }

    /// <summary>The largest picture of 16:9 within a size.</summary>
    private static (int Width, int Height) Fit(int width, int height) =>
        (Math.Max(Math.Min(width, height * Screen.Width / Screen.Height), 1),
            Math.Max(Math.Min(height, (width * Screen.Height + Screen.Width / 2) / Screen.Width), 1));

    private void FitSurfaces(int width, int height)
    {
        if (picture is not null && picture.Width == width && picture.Height == height) return;
        picture?.Dispose();
        smooth?.Dispose();
        picture = new(device, width, height, samples: 1, hasDepth: false);
        smooth = new(device, width, height, device.Samples, hasDepth: true);
    }

    private void Show(int windowWidth, int windowHeight)
    {
        var (width, height) = Fit(windowWidth, windowHeight);
        int left = (windowWidth - width) / 2, bottom = (windowHeight - height) / 2;
        var gl = device.GL;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        if (left > 0 || bottom > 0)
        {
            gl.ClearColor(0, 0, 0, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        picture!.CopyToWindow(left, bottom, width, height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }
}
