/*
 * Draws the batches that canvases have prepared in their pictures. Gather notes each canvas with
 * its matrix to the camera's picture, Upload brings its triangles up to date through GpuCanvas,
 * and Draw goes through its batches, choosing for each the shader variant that has just the
 * features it needs. ToClip has to be set between Begin and the first Gather, and Upload has to
 * come before Draw.
 */
using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>Draws canvases, each in as few calls as its pictures, materials and masks allow.</summary>
internal sealed unsafe class CanvasPainter(GraphicsDevice device, TextureStore textures) : IPainter, IDisposable
{
    /// <summary>
    /// Indexed by the bits of CanvasFeatures: Clip with Mask is 2 + 4, so place 6. A variant is
    /// compiled when a batch first needs it and kept until Dispose.
    /// </summary>
    private readonly CanvasShader?[] shaders = new CanvasShader?[CanvasShader.Variants];
    private readonly List<(CanvasPicture Picture, Matrix4x4 ToClip)> canvases = [];

    /// <summary>From the world to the picture of the present camera.</summary>
    public Matrix4x4 ToClip { get; set; }

    public void Begin() => canvases.Clear();

    /// <summary>
    /// Canvases are never joined, so "follows" has no effect. The number returned is the place in
    /// the list, valid until the next Begin; an empty picture takes no place.
    /// </summary>
    public int Gather(DrawItem item, bool follows)
    {
        var canvas = (Canvas)item.Source;
        var picture = canvas.Picture;
        if (picture.Batches.Length == 0) return -1;
        canvases.Add((picture, canvas.Object.WorldMatrix * ToClip));
        return canvases.Count - 1;
    }

    public void Upload()
    {
        foreach (var (picture, _) in canvases) GpuCanvas.Of(picture, device).Update(picture, device);
    }

    public void Draw(int number)
    {
        var (picture, place) = canvases[number];
        device.Use(Layering.OnTop);
        // With both sides drawn, the sense of the triangles doesn't matter, so a canvas that is
        // turned or mirrored still shows.
        device.UseSides(mirrored: false, backs: true);
        var array = GpuCanvas.Of(picture, device).Array;
        foreach (ref readonly var batch in picture.Batches)
        {
            Prepare(batch, place);
            device.UseVertexArray(array);
            // The offset is in bytes: a batch that starts at index 6 begins at byte 24.
            device.GL.DrawElements(PrimitiveType.Triangles, (uint)batch.IndexCount, DrawElementsType.UnsignedInt,
                (void*)(batch.FirstIndex * sizeof(int)));
        }
    }

    public void Dispose()
    {
        foreach (var shader in shaders) shader?.Delete();
    }

    private void Prepare(in CanvasBatch batch, in Matrix4x4 place)
    {
        var material = batch.Material;
        var paint = Shaders.Of(material);
        var features = CanvasFeatures.None;
        if (PictureLayers.AreNeeded(material)) features |= CanvasFeatures.Layers;
        if (batch.Clip is not null) features |= CanvasFeatures.Clip;
        if (batch.Mask is not null) features |= CanvasFeatures.Mask;
        // Set only together with Mask, as the shader handles the second mask inside the part for
        // the first.
        if (batch.Mask?.Outer is not null) features |= CanvasFeatures.SecondMask;
        if (batch.Texture is { HasBareEdges: true }) features |= CanvasFeatures.BareEdges;
        if (paint == Paint.Transition) features |= CanvasFeatures.Transition;

        var gl = device.GL;
        var shader = shaders[(int)features] ??= new CanvasShader(device, features);
        shader.Use();
        // Handed over without transposing: the rows of a Matrix4x4 become the columns in the
        // shader, which suits its "matrix * vector" order.
        fixed (Matrix4x4* matrix = &place) gl.UniformMatrix4(shader.ToClip, 1, false, (float*)matrix);
        var tint = material?.Colour ?? Colour.White;
        gl.Uniform4(shader.Tint, tint.R, tint.G, tint.B, tint.A);
        // The shader multiplies alpha by this. With 0 the blending keeps all of what lies behind
        // and adds the colour to it, which makes a glow.
        gl.Uniform1(shader.Cover, paint == Paint.Glow ? 0f : 1f);
        bool hasLayers = (features & CanvasFeatures.Layers) != 0;
        PictureLayers.Bind(device, textures, material, batch.Texture, hasLayers, shader.Shifts);
        if (batch.Clip is { } clip) Set(shader, clip);
        if (batch.Mask is { } mask) Set(shader, mask);
        // Without "_Range" the opening counts as 1, at which the shader shows nothing of the
        // cover.
        if (paint == Paint.Transition) gl.Uniform1(shader.Openness, material!.GetFloat("_Range", absent: 1));
    }

    private void Set(CanvasShader shader, CanvasClip clip)
    {
        var matrix = clip.FromCanvas;
        device.GL.UniformMatrix3x2(shader.ToClipArea, 1, false, (float*)&matrix);
        // The inverse spares the shader a division: a soft edge 4 wide is passed as 0.25.
        device.GL.Uniform4(shader.ClipArea, clip.HalfSize.X, clip.HalfSize.Y, 1 / clip.Softness.X, 1 / clip.Softness.Y);
    }

    private void Set(CanvasShader shader, CanvasMask mask)
    {
        var matrices = stackalloc Matrix3x2[2];
        var parts = stackalloc Vector4[2];
        int count = 0;
        // Goes from the innermost mask outwards, filling texture units 5 and 6 and the matching
        // places of the arrays. A third mask is reported and left out, since the shader has room
        // for two.
        for (var at = mask; at is not null; at = at.Outer)
        {
            if (count == 2)
            {
                Log.ErrorOnce("More than two masks lie in each other; the outermost don't cut.");
                break;
            }
            textures.Bind(CanvasShader.FirstMaskUnit + count, at.Texture);
            matrices[count] = at.FromCanvas;
            parts[count++] = at.Part;
        }
        device.GL.UniformMatrix3x2(shader.ToMask, (uint)count, false, (float*)matrices);
        device.GL.Uniform4(shader.MaskPart, (uint)count, (float*)parts);
    }
}
