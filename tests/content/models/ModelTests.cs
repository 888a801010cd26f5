/*
 * Builds the models of the content folder and inspects the results, and feeds single mistakes to
 * ModelReader. Build gives a ContentOutput, from which MeshOf reads the mesh and TemplateOf the
 * tree of nodes that carries it. Pose joins the two into corners in world space, and
 * InsideOutShare shoots rays at those to find surfaces that face the wrong way. The source tree
 * and the model kind are shared by the tests, while outputs are made anew for each build.
 */
using System.Runtime.CompilerServices;
using System.Xml.Linq;
using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>The models of the sample world, built as the game gets them, and the mistakes that their sources may have.</summary>
public sealed class ModelTests
{
    private static readonly SourceTree content = new(Path.Combine(FolderOfThis(), "../../../content"));
    /// <summary>
    /// Parallel builds share this object and the source tree, so building one item must not leave
    /// state behind that another could meet.
    /// </summary>
    private static readonly ModelKind kind = new();

    /// <summary>Whole places, of which the game shows one at a time.</summary>
    private static readonly string[] places = ["ground", "models/world/", "models/town/", "models/sanctuary/", "models/title/"];

    [Fact]
    public void EveryModelIsWholeLightAndSeenFromOutside()
    {
        // Without the check for emptiness, a wrong content folder would let the test pass with
        // nothing examined.
        var items = kind.List(content).ToList();
        Assert.NotEmpty(items);
        // The query is deferred: models are built when the assertion below enumerates it. Problems
        // are gathered instead of asserted one by one, so a failure lists them for all models
        // together.
        var problems = items.AsParallel().SelectMany(static item =>
        {
            var output = Build(item);
            var mesh = MeshOf(output);
            var found = new List<string>(output.Faults);
            bool isPlace = places.Any(item.Name.Contains);
            int triangles = mesh.Indices.Length / 3, most = isPlace ? 20000 : 9500;
            if (triangles is 0 || triangles > most)
                found.Add($"{item.Name}: {triangles} triangles, at most {most} are fast enough");
            // Places have a side to the player; the walls of rooms have no other.
            bool isRoom = item.Name.StartsWith("models/rooms/");
            // Rooms are left out before any ray is cast. If all 60 rays hit, three wrong ones give
            // 0.05 and pass, while four give about 0.067 and are reported.
            if (!isRoom && InsideOutShare(Pose(output, mesh), mesh.Indices, isPlace ? 60 : 180) is > 0.06f and var share)
                found.Add($"{item.Name}: {share:P0} of what is seen is inside out");
            return found;
        });
        Assert.True(problems.Count() == 0, string.Join("\n", problems));
    }

    [Fact]
    public void EverythingAliveHasThePointsThatTheGameLooksFor()
    {
        string[] points = ["Hips", "Middle", "Top", "Top_Fix", "EP_01", "EP_02", "EP_03", "EP_04", "R_weapon_loc", "Shadow_loc"];
        foreach (var item in kind.List(content).Where(static i => i.Name.StartsWith("models/people/")
            || i.Name.StartsWith("models/monsters/")))
        {
            var output = Build(item);
            var figure = TemplateOf(output, MeshOf(output));
            // If the object or its renderer is missing, the comparison with null is false, so that
            // too fails with this message.
            Assert.True(figure.Find("msh")?.Get<MeshRenderer>()?.Nodes.Length > 1, $"{item.Name}: its mesh has no moving parts");
            Assert.Empty(points.Where(p => !figure.Find("Reference/" + p).Exists()).Select(p => $"{item.Name} lacks {p}"));
            // Top_Fix may be level with Top but not below it; both heights are local to their
            // parents.
            Assert.True(figure.Find("Reference/Top_Fix")!.LocalPosition.Y >= figure.Find("Reference/Top")!.LocalPosition.Y,
                item.Name);
        }
    }

    [Theory]
    [InlineData("<figure hat=\"strow\"/>", "strow", "straw")]
    [InlineData("<figure hats=\"straw\"/>", "hats", "hat")]
    [InlineData("<ball colour=\"leaf 30 honey\"/>", "30", "30%")]
    [InlineData("<ball radius=\"1 2\"/>", "1 2", "three")]
    [InlineData("<bal/>", "bal", "ball")]
    [InlineData("<house shop=\"yes\"/>", "shop", "yes", "true")]
    [InlineData("<tube points=\"0 0 0\"/>", "points", "2")]
    [InlineData("<ball", "Name")]
    public void AMistakeIsToldWithItsLine(string mistake, params string[] mentioned)
    {
        var output = new ContentOutput();
        var model = new ModelReader(output, "models/odd.xml").Read($"<model>\n  <box/>\n{mistake}\n</model>", "odd");
        // One mistake costs the whole model, although the box before it is sound.
        Assert.Null(model);
        string fault = Assert.Single(output.Faults);
        Assert.Matches("^models/odd.xml:[34]: ", fault);
        Assert.All(mentioned, word => Assert.Contains(word, fault));
    }

    private static ContentOutput Build(ContentItem item)
    {
        var output = new ContentOutput();
        kind.Build(item, content, output);
        return output;
    }

    /// <summary>
    /// Single throws when a build gave no mesh or more than one, so a broken model can't slip
    /// through as an empty one.
    /// </summary>
    private static Mesh MeshOf(ContentOutput output) =>
        MeshFile.Read("", output.Assets.Single(static a => a.Kind == AssetKind.Mesh).Data);

    private static SceneObject TemplateOf(ContentOutput output, Mesh mesh)
    {
        var data = output.Assets.Single(static a => a.Kind == AssetKind.Template).Data;
        return new TemplateReader(new OneMesh(mesh)).Read(XElement.Load(new MemoryStream(data)));
    }

    /// <summary>All corners where the template's nodes put them.</summary>
    private static Vector3[] Pose(ContentOutput output, Mesh mesh)
    {
        // A renderer without nodes moves its corners by its own object; otherwise a corner's Node
        // is an index into the renderer's nodes.
        var renderer = TemplateOf(output, mesh).GetBelow<MeshRenderer>()!;
        return Array.ConvertAll(mesh.Vertices, v =>
            Vector3.Transform(v.Position, renderer.Nodes.Length == 0
                ? renderer.Object.WorldMatrix : renderer.Nodes[v.Node].WorldMatrix));
    }

    /// <summary>
    /// Looks at a model from above and the front, or from all round: how often is the first thing in view seen from behind?
    /// Leaves and cloths may be.
    /// </summary>
    private static float InsideOutShare(Vector3[] corners, int[] indices, float widest)
    {
        // The fixed seed gives the same rays on each run, so a model doesn't pass once and fail
        // the next time.
        var chance = new Random(1);
        Vector3 min = corners.Aggregate(Vector3.Min), max = corners.Aggregate(Vector3.Max);
        int hits = 0, wrong = 0;
        for (int i = 0; i < 60; i++)
        {
            // Rays aim at random points of the bounding box, so some may miss the model; those
            // count neither as hits nor as wrong.
            var target = min + (max - min) * new Vector3(chance.NextSingle(), chance.NextSingle(), chance.NextSingle());
            // The first angle is wrapped into the range from -widest to widest, the second runs
            // from 10 to 69. With widest 60, i = 2 gives 275 % 120 - 60 = -25; with 180 it gives
            // 95. The minus turns the direction round, to point from the viewer to the model.
            var way = -MeshBuilder.Direction(i * 137.5f % (2 * widest) - widest, 10 + i % 60);
            float front = float.MaxValue, back = float.MaxValue;
            for (int t = 0; t < indices.Length; t += 3)
            {
                Vector3 a = corners[indices[t]], b = corners[indices[t + 1]] - a, c = corners[indices[t + 2]] - a;
                // This is the Möller–Trumbore test of a ray against a triangle. Here size is its
                // determinant, u and v are the weights of the second and third corners, and
                // distance is measured along the ray.
                var side = Vector3.Cross(way, c);
                float size = Vector3.Dot(b, side);
                // A determinant near zero means that the ray runs along the triangle's plane or
                // the triangle has no area, and dividing by it would give useless numbers.
                if (MathF.Abs(size) < 1e-12f) continue;
                // The ray starts 20 before its target, and what lies behind that start is dropped
                // below by the check on distance.
                var from = target - way * 20 - a;
                float u = Vector3.Dot(from, side) / size;
                var up = Vector3.Cross(from, b);
                float v = Vector3.Dot(way, up) / size, distance = Vector3.Dot(c, up) / size;
                if (u < 0 || v < 0 || u + v > 1 || distance < 0) continue;
                // The cross product of the edges is the outward side when corners run
                // counterclockwise; pointing against the ray, it shows its front.
                if (Vector3.Dot(Vector3.Cross(b, c), way) < 0) front = MathF.Min(front, distance);
                else back = MathF.Min(back, distance);
            }
            // Thin cloth has both sides in one place.
            if (MathF.Min(front, back) < float.MaxValue) hits++;
            // With no front on the ray, front stays at its maximum and any back counts as wrong. A
            // back at 19.9995 before a front at 20 is within the tolerance and doesn't.
            if (back < front - 1e-3f) wrong++;
        }
        // At least one in the divisor makes the share 0, not NaN, when no ray hit.
        return wrong / MathF.Max(1, hits);
    }

    /// <summary>
    /// The compiler fills in the path of this source file, so the content folder is found from the
    /// sources and not from the working directory.
    /// </summary>
    private static string FolderOfThis([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

    /// <summary>
    /// Hands the mesh at hand to the template whatever path it asks for, and nothing for other
    /// types. A fault becomes an exception, so a bad template fails the test at once.
    /// </summary>
    private sealed class OneMesh(Mesh mesh) : ITemplateGround
    {
        public object? Asset(Type type, string path, XObject place) => type == typeof(Mesh) ? mesh : null;

        public void Fault(XObject place, string message) => throw new InvalidDataException(message);
    }
}
