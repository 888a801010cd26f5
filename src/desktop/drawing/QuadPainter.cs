/*
 * Writes particles, figures' shadows and backdrops as quads into one stream of corners and draws
 * them by batch number through one index buffer. Face must come before Gather, which turns the
 * quads by the directions stored there. Begin empties the stream, Gather and GatherBackdrop fill
 * it, Upload sends it off, and Draw takes the numbers they returned. Corners come in whole quads,
 * so a batch is a run of quads, and neighbours with the same picture can be joined.
 */
using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>
/// Draws particles and the soft shadows of figures: quads in the world, as many in one call as share a picture.
/// </summary>
internal sealed unsafe class QuadPainter : IPainter, IDisposable
{
    /// <summary>
    /// The tint is multiplied by its alpha here, so (1, 0.5, 0) at alpha 0.5 becomes (0.5, 0.25,
    /// 0); the picture must bring its alpha multiplied in as well. With cover 0 the result has no
    /// alpha left and adds to what lies behind.
    /// </summary>
    private const string Source = """
        #ifdef VERTEX
        in vec3 position;
        in vec2 uv;
        in vec4 colour;
        centroid out vec2 at;
        out vec4 tint;

        void main()
        {
            gl_Position = toClip * vec4(position, 1.0);
            at = vec2(uv.x, 1.0 - uv.y);
            tint = vec4(colour.rgb * colour.a, colour.a);
        }

        #else
        centroid in vec2 at;
        in vec4 tint;
        uniform sampler2D picture;
        uniform float cover;
        out vec4 result;

        void main()
        {
            result = texture(picture, at) * tint;
            result.a *= cover;
        }
        #endif
        """;

    private static readonly Colour shadow = new(0.11f, 0.18f, 0.17f);

    private readonly GraphicsDevice device;
    private readonly TextureStore textures;
    private readonly ShaderProgram program;
    private readonly int coverPlace;
    private readonly StreamBuffer<ParticleVertex> corners;
    private readonly GpuName array, indices;
    private readonly List<Batch> batches = [];
    private readonly Texture dot = MakeDot();
    private Vector3 right, up, toSun;
    /// <summary>
    /// How many quads the index buffer covers; it grows and never shrinks.
    /// </summary>
    private int indexedQuads;

    public QuadPainter(GraphicsDevice device, TextureStore textures)
    {
        this.device = device;
        this.textures = textures;
        program = new(device, ViewBlock.Source + Source, "", ["position", "uv", "colour"], ["picture"]);
        coverPlace = program.Find("cover");
        corners = new(device, BufferTargetARB.ArrayBuffer);
        indices = device.CreateBuffer();
        array = device.CreateVertexArray(corners.Buffer, indices, VertexInput.Vector3, VertexInput.Vector2, VertexInput.Colour);
    }

    /// <summary>Whom the quads face, and the way to the sun that it sees.</summary>
    public void Face(Camera camera, Vector3 sun)
    {
        right = camera.Object.Right;
        up = camera.Object.Up;
        toSun = sun;
    }

    public void Begin()
    {
        batches.Clear();
        corners.Clear();
    }

    public int Gather(DrawItem item, bool follows)
    {
        int first = corners.Count / 4;
        Batch added;
        if (item.Source is BlobShadow blob)
        {
            WriteBlob(blob, corners.Add(4));
            added = new(dot, false, first, 1);
        }
        else
        {
            var particles = (ParticleSystem)item.Source;
            int room = particles.Count * 4;
            int written = particles.WriteQuads(corners.Add(room), right, up);
            // WriteQuads may fill fewer corners than there was room for; the rest goes back, or
            // the next batch would begin behind a gap.
            corners.GiveBack(room - written);
            if (written == 0) return -1;
            added = new(particles.Texture ?? dot, particles.IsGlowing, first, written / 4);
        }
        // The last batch ends where the new quads begin, so quads 3 to 7 and two more become 7
        // quads from 3 on. With follows, something must have been gathered since Begin.
        if (follows && batches[^1] is var last && ReferenceEquals(last.Texture, added.Texture) && last.Glows == added.Glows)
        {
            batches[^1] = last with { Count = last.Count + added.Count };
        }
        else
        {
            batches.Add(added);
        }
        return batches.Count - 1;
    }

    /// <summary>Takes in a picture that fills the view behind everything.</summary>
    public int GatherBackdrop(Texture picture, Camera camera)
    {
        var to = corners.Add(4);
        // Just inside the far plane, so that it isn't cut off there.
        float distance = camera.Far * 0.99f;
        for (int i = 0; i < 4; i++)
        {
            // Gives (0,0), (1,0), (1,1) and (0,1) in turn, the round that IndexQuads counts on.
            var place = new Vector2(i is 1 or 2 ? 1 : 0, i / 2);
            to[i] = new() { Position = camera.ViewportToWorld(new(place, distance)), UV = place, Colour = uint.MaxValue };
        }
        // The four corners are already added, hence the - 1.
        batches.Add(new(picture, false, corners.Count / 4 - 1, 1));
        return batches.Count - 1;
    }

    public void Upload()
    {
        if (corners.Count == 0) return;
        corners.Upload();
        // Twice the need is indexed: 6000 corners are 1500 quads and give 3000, so the buffer is
        // seldom rewritten.
        if (corners.Count / 4 > indexedQuads) IndexQuads(Math.Max(1024, corners.Count / 2));
    }

    public void Draw(int number)
    {
        var batch = batches[number];
        program.Use();
        textures.Bind(0, batch.Texture);
        device.GL.Uniform1(coverPlace, batch.Glows ? 0f : 1f);
        device.Use(Layering.SeeThrough);
        device.UseSides(mirrored: false, backs: true);
        device.UseVertexArray(array);
        // The offset is in bytes: a batch from quad 10 on starts at 240, with 6 indices of 4 bytes
        // to a quad.
        device.GL.DrawElements(PrimitiveType.Triangles, (uint)batch.Count * 6, DrawElementsType.UnsignedInt,
            (void*)(batch.First * 6 * sizeof(int)));
    }

    public void Dispose() => program.Delete();

    private void WriteBlob(BlobShadow blob, Span<ParticleVertex> to)
    {
        // The two vectors reach from the centre to the sides, so the quad is twice as long and
        // wide; the round dot stretched over it gives the ellipse.
        var (centre, along, across) = blob.Ellipse(toSun);
        // A little above the ground, so that its unevenness doesn't swallow the shadow.
        centre.Y += 0.02f * blob.WorldHeight;
        uint colour = shadow.WithAlpha(blob.Strength).ToBytes();
        to[0] = new() { Position = centre - along - across, UV = new(0, 0), Colour = colour };
        to[1] = new() { Position = centre + along - across, UV = new(1, 0), Colour = colour };
        to[2] = new() { Position = centre + along + across, UV = new(1, 1), Colour = colour };
        to[3] = new() { Position = centre - along + across, UV = new(0, 1), Colour = colour };
    }

    private void IndexQuads(int quads)
    {
        indexedQuads = quads;
        var order = new int[quads * 6];
        for (int i = 0; i < quads; i++)
        {
            // Two triangles share corners 0 and 2; quad 1 becomes 4, 5, 6, 4, 6, 7.
            ReadOnlySpan<int> corner = [0, 1, 2, 0, 2, 3];
            for (int k = 0; k < 6; k++) order[i * 6 + k] = i * 4 + corner[k];
        }
        // The vertex array holds the binding of the index buffer, so it must be in use for
        // BufferData to reach the right one.
        device.UseVertexArray(array);
        device.GL.BufferData<int>(BufferTargetARB.ElementArrayBuffer, order, BufferUsageARB.StaticDraw);
    }

    /// <summary>A white spot that grows soft toward its edge: alpha (1 - d²)².</summary>
    private static Texture MakeDot()
    {
        const int size = 64;
        var pixels = new byte[size * size * 4];
        for (int i = 0; i < size * size; i++)
        {
            var place = (new Vector2(i % size, i / size) + new Vector2(0.5f)) / size * 2 - Vector2.One;
            // Outside the circle the value would be negative and its square would brighten the
            // corners again, hence the 0.
            float inside = Math.Max(1 - place.LengthSquared(), 0);
            // Four equal bytes are white with alpha multiplied in, as the shader expects; at d² =
            // 0.5 they are 64.
            pixels.AsSpan(i * 4, 4).Fill((byte)(inside * inside * 255 + 0.5f));
        }
        return new("dot", size, size, pixels);
    }

    private readonly record struct Batch(Texture Texture, bool Glows, int First, int Count);
}
