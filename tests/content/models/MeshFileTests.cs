/*
 * Writes meshes to memory with MeshFile and reads them back, both whole and spoilt. The small
 * shared mesh serves the round trip and the damage test, while a far larger one is made to go past
 * 16-bit indices. Bytes is the common way from a mesh to its stored form.
 */
namespace Quorel.Tests.Content;

/// <summary>Meshes come back as they were stored, and damaged ones are refused with a reason.</summary>
public sealed class MeshFileTests
{
    /// <summary>
    /// The first corner has gloss, glow and a node, the others leave them at zero. The two parts
    /// cover the six indices without a gap: 0 to 2 and 3 to 5.
    /// </summary>
    private static readonly Mesh mesh = new("leaf",
    [
        new() { Position = new(-1, 0, 0.5f), Normal = Vector3.UnitY, Colour = 0xFF4080C0, Gloss = 9, Glow = 7, Node = 2 },
        new() { Position = new(3, 0, 0.5f), Normal = new(0.6f, 0, 0.8f), UV = new(0.25f, 4), Colour = 0xFF000000 },
        new() { Position = new(0.123f, 0, -2), Normal = -Vector3.UnitX, Colour = 0xFFFFFFFF },
    ], [0, 1, 2, 2, 1, 0], [new("", 0, 3), new("common/felt", 3, 3)]);

    [Fact]
    public void AMeshComesBackAsItWas()
    {
        var read = MeshFile.Read("leaf", Bytes(mesh));
        Assert.Equal(mesh.Indices, read.Indices);
        Assert.Equal(mesh.Parts, read.Parts);
        for (int i = 0; i < 3; i++)
        {
            // Positions and normals may lose a little in storage, so they get a tolerance; the
            // remaining values must return exactly.
            MeshVertex before = mesh.Vertices[i], after = read.Vertices[i];
            Assert.True(Vector3.Distance(before.Position, after.Position) < 1e-4f && Vector3.Distance(before.Normal,
                after.Normal) < 0.01f);
            Assert.Equal((before.UV, before.Colour, before.Gloss, before.Glow, before.Node),
                (after.UV, after.Colour, after.Gloss, after.Glow, after.Node));
        }
    }

    [Fact]
    public void MoreCornersThanAShortNumberCountsKeepTheirTriangles()
    {
        // An index of 69999 cut to 16 bits would come back as 4463, and 65535 is the last that
        // still fits.
        var many = new MeshVertex[70000];
        for (int i = 0; i < many.Length; i++) many[i].Position = new(i, 0, 0);
        Assert.Equal([0, 65535, 69999], MeshFile.Read("many", Bytes(new Mesh("many", many, [0, 65535, 69999]))).Indices);
    }

    [Fact]
    public void DamagedDataIsRefused()
    {
        byte[] whole = Bytes(mesh);
        // The loop stops one byte short of the whole, since the full length is valid.
        for (int length = 0; length < whole.Length; length++)
        {
            var fault = Assert.Throws<InvalidDataException>(() => MeshFile.Read("leaf", whole.AsSpan(0, length)));
            Assert.Contains("leaf", fault.Message);
        }
        // The counts of corners, triangles' corners and parts stand behind the mark.
        foreach (int place in new[] { 0, 7, 11, 15 })
        {
            // A fresh copy keeps one damage from adding to the next. The XOR turns over the seven
            // low bits, so a zero byte becomes 127.
            byte[] damaged = [.. whole];
            damaged[place] ^= 0x7F;
            Assert.Throws<InvalidDataException>(() => MeshFile.Read("leaf", damaged));
        }
    }

    private static byte[] Bytes(Mesh mesh)
    {
        var stream = new MemoryStream();
        MeshFile.Write(stream, mesh);
        return stream.ToArray();
    }
}
