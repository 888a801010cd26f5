/*
 * Collects models and mesh particles as numbered batches over one buffer and draws them by number.
 * The order is Begin, Gather, Upload, then Draw with the numbers Gather returned, or DrawShapes
 * for the whole lot; without Upload the graphics card would not have the new places. A copy takes
 * one vector for its colour and three for each node of its mesh. Both private Gather methods write
 * this layout, the private Draw describes it in uniforms and ModelShader.PlacesSource reads it, so
 * they must change together.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>
/// Draws models. Copies of one mesh that follow each other are one call, whatever nodes they have: colours and places of all
/// copies go along in one buffer, from which each corner takes its own.
/// </summary>
internal sealed unsafe class ModelPainter(GraphicsDevice device, TextureStore textures) : IPainter, IDisposable
{
    /// <summary>
    /// Must match where "places" stands in ModelShader.Pictures, counted from 0.
    /// </summary>
    private const int PlacesUnit = 8;

    /// <summary>In place of a part's number: particles show all parts in their plain colours.</summary>
    private const int WholeMesh = -1;

    private readonly ModelShader?[] shaders = new ModelShader?[ModelShader.Variants];
    private readonly StreamBuffer<Vector4> places = new(device, BufferTargetARB.TextureBuffer);
    private readonly GpuName placesTexture = device.CreateTexture();
    private readonly List<Batch> batches = [];
    private Matrix4x4[] particlePlaces = new Matrix4x4[64];
    private uint[] particleColours = new uint[64];

    /// <summary>The texture with the shadows on the ground; 0 without any.</summary>
    public uint LightSheet { get; set; }

    public void Begin()
    {
        batches.Clear();
        places.Clear();
    }

    /// <summary>
    /// Returns the number of the batch that took the item in, or -1 if there is nothing to draw.
    /// With follows, the item may join the last batch and share its number, so one must have been
    /// gathered since Begin.
    /// </summary>
    public int Gather(DrawItem item, bool follows) => item.Source switch
    {
        MeshRenderer model => Gather(model, item.Part, follows),
        ParticleSystem particles => Gather(particles, follows),
        _ => -1,
    };

    public void Upload()
    {
        if (places.Count == 0) return;
        places.Upload();
        var gl = device.GL;
        gl.ActiveTexture(TextureUnit.Texture0 + PlacesUnit);
        gl.BindTexture(TextureTarget.TextureBuffer, placesTexture.Name);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, places.Buffer.Name);
    }

    public void Draw(int number)
    {
        var batch = batches[number];
        var shader = Prepare(batch);
        // Mirroring turns the order of a triangle's corners round, so front and back have to
        // change places.
        device.UseSides(batch.IsMirrored, backs: !batch.HidesBack);
        if (batch.Fades)
        {
            // Depth first, then only what lies in front is painted: else a fading figure would show its inside.
            device.Use(Layering.Solid);
            device.GL.ColorMask(false, false, false, false);
            Draw(batch, shader.First, shader.Stride);
            device.GL.ColorMask(true, true, true, true);
        }
        device.Use(batch.HidesBack && !batch.Fades ? Layering.Solid : Layering.SeeThrough);
        Draw(batch, shader.First, shader.Stride);
    }

    /// <summary>Draws everything gathered with the program in use.</summary>
    /// <param name="firstUniform">The program's setting for where the first copy's place stands.</param>
    /// <param name="strideUniform">The one for how far on the next stands.</param>
    public void DrawShapes(int firstUniform, int strideUniform)
    {
        // The batches' own paint, sides and fading are left aside: the caller sets program,
        // layering and sides beforehand.
        foreach (ref readonly var batch in CollectionsMarshal.AsSpan(batches)) Draw(batch, firstUniform, strideUniform);
    }

    public void Dispose()
    {
        foreach (var shader in shaders) shader?.Delete();
    }

    private int Gather(MeshRenderer model, int part, bool follows)
    {
        var mesh = model.Mesh!;
        var material = model.MaterialOf(part);
        var colour = material?.Colour ?? Colour.White;
        int first = places.Count, nodes = mesh.NodeBounds.Length;
        var to = places.Add(1 + nodes * 3);
        to[0] = new(colour.R, colour.G, colour.B, colour.A);
        for (int i = 0; i < nodes; i++) WritePlace(model.NodeMatrix(i), to[(1 + i * 3)..]);
        // IsGround is settled here, so LightSheet must be set before gathering. A negative
        // determinant means that the object mirrors its mesh.
        return Add(new(mesh, part, material, Shaders.Of(material), first)
        {
            Fades = colour.A < 1,
            IsGround = model.GroundShadow == GroundShadow.Receives && LightSheet != 0,
            IsMirrored = model.Object.WorldMatrix.GetDeterminant() < 0,
        }, follows);
    }

    private int Gather(ParticleSystem particles, bool follows)
    {
        // Grown to twice the need: 100 particles make room for 200, so a slowly growing system
        // seldom resizes.
        if (particles.Count > particlePlaces.Length)
        {
            Array.Resize(ref particlePlaces, particles.Count * 2);
            Array.Resize(ref particleColours, particles.Count * 2);
        }
        int copies = particles.WriteMeshes(particlePlaces, particleColours);
        if (copies == 0) return -1;
        // Particles have one node, whatever their mesh was made for.
        int first = places.Count, nodes = particles.Mesh!.NodeBounds.Length;
        for (int i = 0; i < copies; i++)
        {
            var to = places.Add(1 + nodes * 3);
            uint colour = particleColours[i];
            // The lowest byte is red: 0x80FF0000 becomes red 0, green 0, blue 1 and alpha 128 /
            // 255, about 0.5.
            to[0] = new Vector4(colour & 255, colour >> 8 & 255, colour >> 16 & 255, colour >> 24) / 255;
            // The one place is repeated for each node, because a corner looks its place up by node
            // number and the stride counts them all.
            for (int node = 0; node < nodes; node++) WritePlace(particlePlaces[i], to[(1 + node * 3)..]);
        }
        return Add(new(particles.Mesh, WholeMesh, null, Paint.Lit, first) { Copies = copies, Fades = true }, follows);
    }

    private int Add(in Batch added, bool follows)
    {
        // The new copies were written right behind those of the last batch, so a higher count is
        // enough to reach them.
        if (follows && batches[^1].TakesIn(added)) batches[^1] = batches[^1] with { Copies = batches[^1].Copies + added.Copies };
        else batches.Add(added);
        return batches.Count - 1;
    }

    /// <summary>
    /// The matrix keeps its shift in M41 to M43, so it is written column by column with the shift
    /// in W: a move by (5, 0, 2) puts 5 into to[0].W and 2 into to[2].W. The fourth column, (0, 0,
    /// 0, 1) for such places, is left out.
    /// </summary>
    private static void WritePlace(in Matrix4x4 m, Span<Vector4> to)
    {
        to[0] = new(m.M11, m.M21, m.M31, m.M41);
        to[1] = new(m.M12, m.M22, m.M32, m.M42);
        to[2] = new(m.M13, m.M23, m.M33, m.M43);
    }

    private ModelShader Prepare(in Batch batch)
    {
        var material = batch.Material;
        var features = batch.Paint == Paint.Lit ? ModelFeatures.Lit : ModelFeatures.None;
        bool hasLayers = PictureLayers.AreNeeded(material);
        if (hasLayers) features |= ModelFeatures.Layers;
        // Layers brings Picture with it, for the shader calls pictureAt just where Picture is
        // defined.
        if (hasLayers || material?.MainTexture is not null) features |= ModelFeatures.Picture;
        if (batch.IsGround && batch.Paint == Paint.Lit) features |= ModelFeatures.Ground;

        // The flags are the index: a lit ground with one picture is 1 + 2 + 8 = 11. A shader is
        // made when its combination first turns up.
        var shader = shaders[(int)features] ??= new ModelShader(device, features);
        shader.Use();
        if ((features & ModelFeatures.Picture) != 0)
        {
            PictureLayers.Bind(device, textures, material, null, hasLayers, shader.Shifts);
        }
        if ((features & ModelFeatures.Ground) != 0) device.UseTexture(ModelShader.LightSheetUnit, LightSheet);
        device.GL.Uniform1(shader.Cover, batch.Paint == Paint.Glow ? 0f : 1f);
        return shader;
    }

    private void Draw(in Batch batch, int firstUniform, int strideUniform)
    {
        var mesh = batch.Mesh;
        var part = batch.Part == WholeMesh ? new("", 0, mesh.Indices.Length) : mesh.Parts[batch.Part];
        device.UseVertexArray(GpuMesh.Of(mesh, device).Array);
        device.GL.Uniform1(firstUniform, batch.First);
        // Must equal what Gather adds for a copy: 7 vectors for a mesh of two nodes, so the third
        // copy starts 14 behind the first.
        device.GL.Uniform1(strideUniform, 1 + mesh.NodeBounds.Length * 3);
        device.GL.DrawElementsInstanced(PrimitiveType.Triangles, (uint)part.IndexCount, DrawElementsType.UnsignedInt,
            (void*)(part.FirstIndex * sizeof(int)), (uint)batch.Copies);
    }

    /// <summary>Copies of a part of a mesh, one behind the other among the places.</summary>
    private readonly record struct Batch(Mesh Mesh, int Part, Material? Material, Paint Paint, int First)
    {
        public int Copies { get; init; } = 1;

        public bool Fades { get; init; }

        public bool IsGround { get; init; }

        public bool IsMirrored { get; init; }

        public bool HidesBack => Paint is Paint.Lit or Paint.Flat;

        /// <summary>
        /// Colour and place may differ, as each copy brings its own; what is compared here is what
        /// one call sets for all its copies. The same mesh also means the same stride, without
        /// which later copies would be read from the wrong spot.
        /// </summary>
        public bool TakesIn(in Batch next) =>
            ReferenceEquals(Mesh, next.Mesh) && Part == next.Part && (Material?.Look ?? 0) == (next.Material?.Look ?? 0)
            && Fades == next.Fades && IsGround == next.IsGround && IsMirrored == next.IsMirrored;
    }
}
