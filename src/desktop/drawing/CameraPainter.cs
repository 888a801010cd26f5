/*
 * Turns one camera's view into draw calls on a surface. Paint first gathers: it fills the uniform
 * block with the view, lets every painter forget its last picture, and hands each item of the
 * sorted draw list to the painter for its kind, noting the batches in order. Then it sets the
 * viewport, clears as the camera asks, uploads all gathered data and replays the noted batches.
 * PrepareGround has to run before the cameras of a frame, as the models take their ground shadows
 * from the sheet it sets.
 */
using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>
/// Draws what one camera sees: gathers the draw list into the batches of several painters, then draws these in the list's
/// order.
/// </summary>
internal sealed unsafe class CameraPainter : IDisposable
{
    private readonly GraphicsDevice device;
    private readonly ModelPainter models;
    private readonly QuadPainter quads;
    private readonly CanvasPainter canvases;
    private readonly LightSheetPainter lightSheets;
    private readonly IPainter[] painters;
    private readonly DrawList list = new();
    /// <summary>
    /// The batches of all painters in drawing order. A painter's number means something only until
    /// its next Begin, so this is cleared with each Gather.
    /// </summary>
    private readonly List<(IPainter Painter, int Batch)> order = [];
    private readonly GpuName view;

    public CameraPainter(GraphicsDevice device, TextureStore textures)
    {
        this.device = device;
        models = new(device, textures);
        quads = new(device, textures);
        canvases = new(device, textures);
        lightSheets = new(device, models);
        painters = [models, quads, canvases];
        view = device.CreateBuffer();
    }

    /// <summary>Brings the shadows on the ground up to date, once a frame.</summary>
    public void PrepareGround() => models.LightSheet = lightSheets.TextureOf(LightSheet.Current);

    /// <summary>Draws on a surface, in the camera's part of it.</summary>
    public void Paint(Camera camera, Surface surface)
    {
        Gather(camera);
        surface.Bind();
        var part = camera.Viewport * new Vector4(surface.Width, surface.Height, surface.Width, surface.Height);
        int left = (int)MathF.Round(part.X), bottom = (int)MathF.Round(part.Y);
        // Both edges are rounded and the size is their difference, so that neighbouring views meet
        // without gap or overlap. On a surface 101 wide, the left half spans 0 to 50 and the right
        // half 50 to 101.
        int width = (int)MathF.Round(part.X + part.Z) - left, height = (int)MathF.Round(part.Y + part.W) - bottom;
        if (width <= 0 || height <= 0) return;
        device.GL.Viewport(left, bottom, (uint)width, (uint)height);
        Wipe(camera, left, bottom, width, height);
        // Uploading waits until all is gathered, because batches may still grow until then.
        foreach (var painter in painters) painter.Upload();
        foreach (var (painter, batch) in order) painter.Draw(batch);
    }

    public void Dispose()
    {
        models.Dispose();
        quads.Dispose();
        canvases.Dispose();
        lightSheets.Dispose();
    }

    private void Gather(Camera camera)
    {
        var light = SceneLight.Current;
        var block = new ViewBlock(camera, light, LightSheet.Current);
        var gl = device.GL;
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, ShaderProgram.ViewBlock, view.Name);
        gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(ViewBlock), &block, BufferUsageARB.StreamDraw);
        foreach (var painter in painters) painter.Begin();
        quads.Face(camera, block.ToSun);
        // This must be set before the list is gathered, as CanvasPainter multiplies it into each
        // canvas's matrix at once.
        canvases.ToClip = ViewBlock.ToClip(camera);

        order.Clear();
        // The backdrop goes first so that the rest is drawn over it. A camera that keeps the
        // colours already there gets none.
        if (camera.Clear == CameraClear.All && light.Backdrop is { } hills)
        {
            order.Add((quads, quads.GatherBackdrop(hills, camera)));
        }
        list.Build(camera);
        for (int i = 0; i < list.Count; i++)
        {
            var item = list[i];
            IPainter painter = item.Source switch
            {
                MeshRenderer or ParticleSystem { Mesh: not null } => models,
                Canvas => canvases,
                _ => quads,
            };
            // An item may join the last batch only if the same painter made it; otherwise
            // something drawn in between would end up on the wrong side of it.
            bool follows = order.Count > 0 && ReferenceEquals(order[^1].Painter, painter);
            int batch = painter.Gather(item, follows);
            // A joined item returns the number noted last and isn't noted again: models 0, models
            // 0, quads 0, models 1 becomes three entries. Below 0 there is nothing to draw.
            if (batch >= 0 && !(follows && order[^1].Batch == batch)) order.Add((painter, batch));
        }
    }

    private void Wipe(Camera camera, int left, int bottom, int width, int height)
    {
        if (camera.Clear == CameraClear.Nothing) return;
        var gl = device.GL;
        var planes = ClearBufferMask.DepthBufferBit;
        if (camera.Clear == CameraClear.All)
        {
            planes |= ClearBufferMask.ColorBufferBit;
            gl.ClearColor(camera.Background.R, camera.Background.G, camera.Background.B, 1);
        }
        // Clearing ignores the viewport but heeds the scissor, which keeps the wipe inside this
        // camera's part of the surface.
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(left, bottom, (uint)width, (uint)height);
        // Solid turns writing of depth on; without it the depth buffer would stay as it was.
        device.Use(Layering.Solid);
        gl.Clear(planes);
        gl.Disable(EnableCap.ScissorTest);
    }
}
