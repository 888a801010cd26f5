using System.Runtime.InteropServices;

namespace Quorel.Content;

/// <summary>
/// Puts a model together from painted solids. Shapes are placed in the current frame, painted with the current paint and
/// carried by the current node; triangles turn themselves to where their corners' normals point.
/// </summary>
/// <param name="detail">Pixels a unit where the model is mostly seen: it decides how many pieces a curve gets.</param>
/// <param name="seed">Fixes all chance in the model.</param>
public sealed partial class MeshBuilder(float detail, int seed)
{
    /// <summary>A corner in the model's own space, before the baked tones.</summary>
    public struct Corner
    {
        public Vector3 Position;
        public Vector3 Normal;
        public Vector3 Colour;
        public Vector2 UV;
        public float Gloss;
        public float Glow;
        public int Carrier;
    }

    private readonly List<Corner> corners = [];
    private readonly SortedDictionary<string, List<int>> triangles = new(StringComparer.Ordinal);
    private readonly Stack<Matrix4x4> frames = [];
    private Matrix4x4 frame = Matrix4x4.Identity;
    private Matrix4x4 normalFrame = Matrix4x4.Identity;
    private Vector3 colour = Vector3.One;
    private float gloss;
    private float glow;

    public Random Chance { get; } = new(seed);

    /// <summary>Number of the node that moves what is shaped from now on.</summary>
    public int Carrier { get; set; }

    /// <summary>Material of what is shaped from now on; "" is the plain lit one.</summary>
    public string Material { get; set; } = "";

    public Span<Corner> Corners => CollectionsMarshal.AsSpan(corners);

    /// <summary>Three corner numbers a triangle, by material.</summary>
    public IReadOnlyDictionary<string, List<int>> Triangles => triangles;

    /// <summary>How many corners there are: remember it to reshape or tint what is added after it.</summary>
    public int Mark => corners.Count;

    /// <summary>Ends a frame when disposed of.</summary>
    public readonly struct Frame(MeshBuilder builder) : IDisposable
    {
        public void Dispose() => builder.SetFrame(builder.frames.Pop());
    }

    /// <summary>Shapes inside the scope count from a place, turned (degrees about z, then x, then y) and scaled.</summary>
    public Frame At(Vector3 place, Vector3 turn = default, float scale = 1) =>
        In(Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(turn))
            * Matrix4x4.CreateTranslation(place));

    public Frame Scaled(float x, float y, float z) => In(Matrix4x4.CreateScale(x, y, z));

    public Frame In(Matrix4x4 local)
    {
        frames.Push(frame);
        SetFrame(local * frame);
        return new Frame(this);
    }

    /// <summary>Takes up a brush. Each stroke differs a little in brightness and warmth, as hand-made things do.</summary>
    public void Paint(Colour paint, float gloss = 0.25f, float glow = 0, float vary = 0.02f)
    {
        float brightness = 1 + (2 * Chance.NextSingle() - 1) * vary, warmth = (2 * Chance.NextSingle() - 1) * vary * 0.6f;
        colour = new(paint.R * (brightness + warmth), paint.G * brightness, paint.B * (brightness - warmth));
        this.gloss = gloss;
        this.glow = glow;
    }

    public int Add(Vector3 position, Vector3 normal, Vector2 uv = default)
    {
        corners.Add(new Corner
        {
            Position = Vector3.Transform(position, frame),
            Normal = Vector3.Normalize(Vector3.TransformNormal(normal, normalFrame)),
            Colour = Vector3.Clamp(colour, Vector3.Zero, Vector3.One),
            UV = uv,
            Gloss = gloss,
            Glow = glow,
            Carrier = Carrier,
        });
        return corners.Count - 1;
    }

    public void Triangle(int a, int b, int c)
    {
        var all = Corners;
        Face(a, b, c, all[a].Normal + all[b].Normal + all[c].Normal);
    }

    /// <summary>A triangle that looks away from a point of the frame, whatever the normals with which it is lit.</summary>
    public void Side(int a, int b, int c, Vector3 from) =>
        Face(a, b, c, (Corners[a].Position + Corners[b].Position + Corners[c].Position) / 3 - Vector3.Transform(from, frame));

    private void Face(int a, int b, int c, Vector3 outwards)
    {
        var all = Corners;
        var facing = Vector3.Cross(all[b].Position - all[a].Position, all[c].Position - all[a].Position);
        if (facing.LengthSquared() < 1e-14f) return;
        if (Vector3.Dot(facing, outwards) < 0) (b, c) = (c, b);
        if (!triangles.TryGetValue(Material, out var list)) triangles.Add(Material, list = []);
        list.Add(a);
        list.Add(b);
        list.Add(c);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Moves what was added since a mark; places count in the model's space. Normals stay.</summary>
    public void Reshape(int mark, Func<Vector3, Vector3> move)
    {
        foreach (ref var corner in Corners[mark..]) corner.Position = move(corner.Position);
    }

    /// <summary>Multiplies colours since a mark, from the low tone at one height to the high one at another.</summary>
    public void Tint(int mark, float from, float to, Vector3 low, Vector3 high)
    {
        foreach (ref var corner in Corners[mark..])
        {
            var tone = Vector3.Lerp(low, high, Lines.Slope(from, to, corner.Position.Y));
            corner.Colour = Vector3.Clamp(corner.Colour * tone, Vector3.Zero, Vector3.One);
        }
    }

    /// <summary>Builds something on the left (-1) and on the right (1).</summary>
    public static void BothSides(Action<int> build)
    {
        build(-1);
        build(1);
    }

    /// <summary>Size of a length of the current frame on the screen.</summary>
    private float Pixels(float length)
    {
        float scale = new Vector3(frame.M11, frame.M12, frame.M13).Length()
            + new Vector3(frame.M21, frame.M22, frame.M23).Length() + new Vector3(frame.M31, frame.M32, frame.M33).Length();
        return length * scale / 3 * detail;
    }

    /// <summary>Pieces that make a circle of this radius look round.</summary>
    private int Pieces(float radius, int least = 5, int most = 40) =>
        Math.Clamp((int)MathF.Ceiling(MathF.PI * MathF.Sqrt(Pixels(radius))), least, most);

    /// <summary>Steps that make a quarter of a circle of this radius look round.</summary>
    private int ArcSteps(float radius) => Pixels(radius) switch { < 4 => 1, < 12 => 2, < 30 => 3, _ => 4 };

    private void SetFrame(Matrix4x4 value)
    {
        frame = value;
        Matrix4x4.Invert(value, out var inverse);
        normalFrame = Matrix4x4.Transpose(inverse);
    }

    /// <summary>Joins rows of corners that were added one row after the other, each with the same number of columns.</summary>
    private void Weave(int first, int rows, int columns)
    {
        for (int row = 0; row < rows - 1; row++)
        {
            for (int column = 0; column < columns - 1; column++)
            {
                int a = first + row * columns + column;
                Quad(a, a + columns, a + columns + 1, a + 1);
            }
        }
    }
}
