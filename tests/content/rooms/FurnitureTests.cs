/*
 * Builds furniture from the small world of RoomWorld and checks its textures, templates and
 * depths. Build makes the assets of one source, and the helpers Texture and Template fetch them by
 * kind and path. The depth test goes further: it maps a standing person into the picture with
 * RoomView and compares that with the mesh through DepthAt. Another test follows a hanging piece
 * from the room's grid to its wall.
 */
using System.Text;
using System.Xml.Linq;
using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>Furniture: cut-out pictures of small models.</summary>
public sealed class FurnitureTests : RoomWorld
{
    [Fact]
    public void AllLooksShareOneSetOfMeshes()
    {
        // Looks can share meshes as long as their textures have the same size and the same painted
        // places, so size and alpha are compared first and colour last.
        var output = Build<FurnitureKind>("furniture/bench.xml");
        Assert.Empty(output.Faults);
        var red = Texture(output, "furniture/bench");
        var blue = Texture(output, "furniture/bench-1");
        Assert.Equal((red.Width, red.Height), (blue.Width, blue.Height));
        // What is painted in one is painted in the other, and only the paint differs.
        for (int i = 3; i < red.Pixels!.Length; i += 4) Assert.Equal(red.Pixels[i], blue.Pixels![i]);
        Assert.True(Sum(red, 0) > 1.3 * Sum(red, 2) && Sum(blue, 2) > 1.3 * Sum(blue, 0));
        Assert.Equal(["rotate_01", "rotate_02"], Template(output, "furniture/bench").Elements("object").Select(NameOf));
    }

    /// <summary>The bench is 1.5 long and 0.5 deep, its near corner at the origin; each place is close to one of its sides.</summary>
    [Theory]
    [InlineData(0.75f, 0.3f, true)]
    [InlineData(-0.15f, -0.2f, true)]
    [InlineData(0.75f, -0.8f, false)]
    [InlineData(1.65f, -0.25f, false)]
    public void WhoeverStandsBeforeItIsSeenBeforeIt(float along, float across, bool isBefore)
    {
        // The bench covers 0 to 1.5 along and 0 to -0.5 across. The first two places lie before
        // its long side and its near end, the last two behind it and past its far end.
        var output = Build<FurnitureKind>("furniture/bench.xml");
        var mesh = MeshFile.Read("", output.Assets.First(static a => a.Path == "furniture/bench/rotate_01-0-0").Data);
        // From the cells' directions to the room's.
        var feet = new Vector3(along + across, 0, across - along) * 0.70710678f;
        // The cells are turned by 45 degrees to the room: along 0.75 and across 0.3 become x 0.742
        // and z -0.318. The point is raised by 0.3 before it is mapped, and a larger Z in the
        // result is nearer to the viewer.
        var chest = RoomView.See(feet + new Vector3(0, 0.3f, 0));
        Assert.Equal(isBefore, chest.Z > DepthAt(mesh, chest));
    }

    [Fact]
    public void PatternsLieOverWhatTheyShareAndTheLastIsActive()
    {
        var lamp = Template(Build<FurnitureKind>("furniture/lamp.xml"), "furniture/lamp");
        var patterns = lamp.Element("object")!.Elements().ToList();
        Assert.Equal(["pattern_1", "pattern_2"], patterns.Select(NameOf));
        // The last pattern has no such attribute at all, which reads as null here and leaves it
        // active.
        Assert.Equal(["false", null], patterns.Select(static p => (string?)p.Attribute("active")));
        Assert.All(patterns, static p => Assert.Equal(["mesh_0", "mesh_1", "mesh_-2000"], p.Elements().Select(NameOf)));
    }

    [Fact]
    public void WhatHangsEndsUpJustBeforeItsWall()
    {
        var grid = XElement.Parse(Encoding.UTF8.GetString(Assert.Single(Build<RoomGridKind>("rooms/tiny.grid").Assets).Data));
        foreach (var (cell, outwards) in new[] { ("00_50", new Vector3(1, 0, -1)), ("50_00", new Vector3(-1, 0, -1)) })
        {
            string place = (string)grid.Elements().Single(c => NameOf(c) == cell).Attribute("at")!;
            // How the game moves something that hangs 1.2 high and 0.04 off the wall.
            float shift = 1.2f * 0.18943572f + 0.04f * 0.70711356f;
            // The shift is about 0.256, but outwards has length √2, so the piece moves about 0.36
            // along the wall's normal. To end between 1.1 and 1.25, the cell itself must therefore
            // lie between about 0.74 and 0.89.
            var hung = new Vector3(AuthoredValue.Numbers(place, 3)) + outwards * shift;
            Assert.InRange(Vector3.Dot(hung, Vector3.Normalize(outwards)), 1.1f, 1.25f);
        }
    }

    [Fact]
    public void WhatTheTableSaysItDoesItMustBeAbleToDo()
    {
        // Replaces the lamp by a model without patterns before the build, while the table that
        // describes it stays as it was.
        Write("furniture/lamp.xml", """<model><box size="0.1 0.4 0.1"/></model>""");
        Assert.Contains("has no patterns", Assert.Single(Build<FurnitureKind>("furniture/lamp.xml").Faults));
    }

    /// <summary>How near the mesh is at a place of the picture.</summary>
    private static float DepthAt(Mesh mesh, Vector3 seen)
    {
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            Vector3 a = mesh.Vertices[mesh.Indices[i]].Position, ab = mesh.Vertices[mesh.Indices[i + 1]].Position - a;
            Vector3 ac = mesh.Vertices[mesh.Indices[i + 2]].Position - a, to = seen - a;
            // Area is twice the triangle's signed area in the picture. The weights v and w are
            // divided by it, so the order of the corners makes no difference, and for an area of
            // zero the check below fails.
            float area = ab.X * ac.Y - ab.Y * ac.X;
            float v = (to.X * ac.Y - to.Y * ac.X) / area, w = (ab.X * to.Y - ab.Y * to.X) / area;
            // The first triangle that covers the place decides, even if another one covers it too.
            if (v >= 0 && w >= 0 && v + w <= 1) return a.Z + v * ab.Z + w * ac.Z;
        }
        // The failure throws; the return is there because the language wants one.
        Assert.Fail($"There is nothing at {seen}.");
        return 0;
    }

    private static Texture Texture(ContentOutput output, string path) =>
        PictureFile.ReadTexture(path, output.Assets.First(a => a.Kind == AssetKind.Texture && a.Path == path).Data);

    private static XElement Template(ContentOutput output, string path) =>
        XElement.Parse(Encoding.UTF8.GetString(output.Assets.First(a => a.Kind == AssetKind.Template && a.Path == path).Data));

    private static string NameOf(XElement element) => (string)element.Attribute("name")!;

    private static long Sum(Texture texture, int channel)
    {
        // An int would overflow from about 8.4 million pixels of full brightness.
        long sum = 0;
        for (int i = channel; i < texture.Pixels!.Length; i += 4) sum += texture.Pixels[i];
        return sum;
    }
}
