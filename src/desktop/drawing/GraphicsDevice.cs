using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>A part of a corner as programs read it.</summary>
internal enum VertexInput
{
    Vector2,
    Vector3,

    /// <summary>Four bytes, read as 0 to 1.</summary>
    Colour,

    /// <summary>Four bytes, read as they are.</summary>
    Bytes,
}

/// <summary>How something takes its place among what stands there already.</summary>
internal enum Layering
{
    /// <summary>Hides what is behind it.</summary>
    Solid,

    /// <summary>Is hidden by what stands before it, and hides nothing.</summary>
    SeeThrough,

    /// <summary>Lies over everything so far, like a window.</summary>
    OnTop,
}

/// <summary>
/// OpenGL with a memory: what is set already is not set again, and graphics memory that nobody holds any more is freed on
/// this thread.
/// </summary>
internal sealed unsafe class GraphicsDevice(GL gl)
{
    /// <summary>The last texture unit that pictures use.</summary>
    private const int Units = 8;

    private readonly ConcurrentQueue<(GpuKind Kind, uint Name)> discarded = [];
    private readonly uint[] textures = new uint[Units];
    private uint program, vertexArray;
    private Layering? layering;
    private bool? isMirrored, showsBacks;

    public GL GL { get; } = gl;

    /// <summary>Points of each pixel at which the edges of things are looked up; one where the driver can't smooth them.</summary>
    public int Samples { get; } = Math.Clamp(gl.GetInteger(GLEnum.MaxSamples), 1, 4);

    public GpuName CreateTexture() => new(this, GpuKind.Texture, GL.GenTexture());

    public GpuName CreateBuffer() => new(this, GpuKind.Buffer, GL.GenBuffer());

    public GpuName CreateVertexArray() => new(this, GpuKind.VertexArray, GL.GenVertexArray());

    /// <summary>Joins corners and the indices of their triangles, and tells how to read a corner.</summary>
    /// <param name="inputs">The parts of a corner in their order, without gaps.</param>
    public GpuName CreateVertexArray(GpuName vertices, GpuName indices, params ReadOnlySpan<VertexInput> inputs)
    {
        var array = CreateVertexArray();
        UseVertexArray(array);
        GL.BindBuffer(BufferTargetARB.ArrayBuffer, vertices.Name);
        GL.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices.Name);
        uint size = 0, at = 0;
        foreach (var input in inputs) size += SizeOf(input);
        for (uint i = 0; i < inputs.Length; i++)
        {
            var input = inputs[(int)i];
            switch (input)
            {
                case VertexInput.Bytes:
                    GL.VertexAttribIPointer(i, 4, VertexAttribIType.UnsignedByte, size, (void*)at);
                    break;
                case VertexInput.Colour:
                    GL.VertexAttribPointer(i, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)at);
                    break;
                default:
                    GL.VertexAttribPointer(i, (int)SizeOf(input) / sizeof(float), VertexAttribPointerType.Float, false, size, (void*)at);
                    break;
            }
            GL.EnableVertexAttribArray(i);
            at += SizeOf(input);
        }
        return array;
    }

    public GpuName CreateFramebuffer() => new(this, GpuKind.Framebuffer, GL.GenFramebuffer());

    public GpuName CreateRenderbuffer() => new(this, GpuKind.Renderbuffer, GL.GenRenderbuffer());

    /// <summary>Takes a name back from any thread; it is freed with the next <see cref="FreeDiscarded"/>.</summary>
    public void Discard(GpuKind kind, uint name) => discarded.Enqueue((kind, name));

    public void FreeDiscarded()
    {
        while (discarded.TryDequeue(out var item))
        {
            switch (item.Kind)
            {
                case GpuKind.Texture: GL.DeleteTexture(item.Name); break;
                case GpuKind.Buffer: GL.DeleteBuffer(item.Name); break;
                case GpuKind.VertexArray: GL.DeleteVertexArray(item.Name); break;
                case GpuKind.Framebuffer: GL.DeleteFramebuffer(item.Name); break;
                case GpuKind.Renderbuffer: GL.DeleteRenderbuffer(item.Name); break;
            }
        }
    }

    /// <summary>Forgets what was set: others may have used the context since, and freed names are given out again.</summary>
    public void Forget()
    {
        Array.Clear(textures);
        program = vertexArray = 0;
        layering = null;
        isMirrored = showsBacks = null;
        GL.Disable(EnableCap.ScissorTest);
        GL.DepthFunc(DepthFunction.Lequal);
        GL.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        GL.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        GL.PixelStore(PixelStoreParameter.PackAlignment, 1);
    }

    public void UseProgram(uint name)
    {
        if (program == name) return;
        program = name;
        GL.UseProgram(name);
    }

    public void UseVertexArray(GpuName array)
    {
        if (vertexArray == array.Name) return;
        vertexArray = array.Name;
        GL.BindVertexArray(array.Name);
    }

    public void UseTexture(int unit, uint name)
    {
        if (textures[unit] == name) return;
        textures[unit] = name;
        GL.ActiveTexture(TextureUnit.Texture0 + unit);
        GL.BindTexture(TextureTarget.Texture2D, name);
    }

    public void Use(Layering value)
    {
        if (layering == value) return;
        layering = value;
        Switch(EnableCap.Blend, value != Layering.Solid);
        Switch(EnableCap.DepthTest, value != Layering.OnTop);
        GL.DepthMask(value == Layering.Solid);
    }

    /// <param name="mirrored">A scale below 0 turns the triangles' sense.</param>
    /// <param name="backs">Draw triangles that face away, too.</param>
    public void UseSides(bool mirrored, bool backs)
    {
        if (isMirrored != mirrored) GL.FrontFace(mirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        if (showsBacks != backs) Switch(EnableCap.CullFace, !backs);
        isMirrored = mirrored;
        showsBacks = backs;
    }

    private static uint SizeOf(VertexInput input) => input switch { VertexInput.Vector2 => 8, VertexInput.Vector3 => 12, _ => 4 };

    private void Switch(EnableCap ability, bool on)
    {
        if (on) GL.Enable(ability);
        else GL.Disable(ability);
    }
}
