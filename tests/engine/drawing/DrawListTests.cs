/*
 * Checks what a camera gets to draw and in which order. The tests set up renderers and canvases
 * with Show and ShowCanvas, then Listed builds a new DrawList for the camera and gives the names
 * of the objects in drawing order. The camera stands at the origin and looks along +z, so a
 * distance is simply the z of an object.
 */
namespace Quorel.Tests.Engine;

public sealed class DrawListTests : SceneTest
{
    private readonly Camera camera;

    public DrawListTests() => camera = SceneObject.Create("camera").Add<Camera>();

    [Fact]
    public void LayersComeBeforeNumbersBeforeSolidityBeforeDistance()
    {
        Show("far glass", 20, "CutOut");
        Show("near glass", 5, "CutOut");
        Show("wall", 10, "");
        SceneObject.Create("feet").Add<BlobShadow>().Object.Position = new(0, 0, 10);
        Show("rug", 1, "CutOut", order: -1);
        Show("hand", 30, "", order: 1);
        Show("die", 90, "", layer: "UI_CANVAS_05_3D");
        ShowCanvas("back window", "UI_CANVAS_05");
        ShowCanvas("front window", "UI_CANVAS_04");
        ShowCanvas("label", "Default", order: 2);
        Show("behind the camera", -5, "");
        Show("elsewhere", 10, "").Layer = 3;
        Show("hidden", 10, "").IsActive = false;
        camera.LayerMask = ~(1 << 3);

        // Within Default, the numbers go from -1 to 2, which puts the rug first although it is
        // nearest. Within number 0 the solid wall comes first, then the shadow, then the glass
        // from far to near, 20 before 5, so that the nearer is laid over the farther. The die lies
        // between the windows since its sorting layer does.
        Assert.Equal(
            ["rug", "wall", "feet", "far glass", "near glass", "hand", "label", "back window", "die", "front window"], Listed());
    }

    [Fact]
    public void ACanvasBelongsToItsCameraWhateverItsLayer()
    {
        var other = SceneObject.Create("other").Add<Camera>();
        ShowCanvas("own", "Default").Get<Canvas>()!.Camera = camera;
        ShowCanvas("theirs", "Default").Get<Canvas>()!.Camera = other;
        // The mask now lets no layer through, so own is listed for its Camera alone.
        camera.LayerMask = 0;
        Assert.Equal(["own"], Listed());
    }

    [Fact]
    public void FiguresAreSeenWhereTheirNodesAre()
    {
        var root = SceneObject.Create("figure");
        var hand = SceneObject.Create("hand", root);
        var renderer = root.Add<MeshRenderer>();
        // Both corners hang on node 1, the hand, so the mesh is where the hand is and not where
        // its renderer is.
        renderer.Mesh = Box(node: 1);
        renderer.Nodes = [root, hand];
        // This moves the hand along as its child, so the whole figure is behind the camera.
        root.Position = new(0, 0, -50);
        Assert.Empty(Listed());
        hand.Position = new(0, 0, 10);
        Assert.Equal(["figure"], Listed());
        Assert.Equal(new Vector3(0, 0, 10), renderer.Bounds.Centre);
        hand.IsActive = false;
        // A matrix of zeros draws the vertices of a hidden node together into one point, so the
        // part vanishes while the rest of the figure stays.
        Assert.Equal(default, renderer.NodeMatrix(1));
    }

    [Fact]
    public void OwnMaterialsChangeNobodyElse()
    {
        var mesh = Box();
        var one = SceneObject.Create("one").Add<MeshRenderer>();
        var two = SceneObject.Create("two").Add<MeshRenderer>();
        one.Mesh = two.Mesh = mesh;
        Assert.Same(one.SharedMaterials[0], two.SharedMaterials[0]);

        // Reading Materials gives the renderer its own copies, whereas SharedMaterials gives those
        // of the mesh. A change through the latter would colour both objects.
        one.Materials[0]!.Colour = new(1, 0, 0);
        Assert.Same(one.Material, one.Materials[0]);
        Assert.Equal(new(1, 0, 0), one.MaterialOf(0)!.Colour);
        Assert.Equal(Colour.White, two.MaterialOf(0)!.Colour);

        var copy = Scene.Instantiate(one.Object).Get<MeshRenderer>()!;
        copy.Material!.Colour = new(0, 1, 0);
        Assert.Equal(new(1, 0, 0), one.MaterialOf(0)!.Colour);
        one.Material = null;
        // Null is kept as a choice and doesn't fall back to the material of the mesh.
        Assert.Null(one.MaterialOf(0));
    }

    private static SceneObject Show(string name, float distance, string shader, int order = 0, string layer = "Default")
    {
        var item = SceneObject.Create(name);
        item.Position = new(0, 0, distance);
        var renderer = item.Add<MeshRenderer>();
        renderer.Mesh = Box();
        renderer.Material = new Material(name, shader);
        renderer.SortingLayer = layer;
        renderer.SortingOrder = order;
        return item;
    }

    private static SceneObject ShowCanvas(string name, string layer, int order = 0)
    {
        var item = SceneObject.Create(name);
        var canvas = item.Add<Canvas>();
        canvas.SortingLayer = layer;
        canvas.SortingOrder = order;
        return item;
    }

    /// <summary>
    /// Two opposite corners are enough to give the box its bounds; the list is built but nothing is
    /// drawn here.
    /// </summary>
    private static Mesh Box(byte node = 0) => new("box",
        [new() { Position = new(-0.5f), Node = node }, new() { Position = new(0.5f), Node = node }], [0, 1, 0]);

    private string[] Listed()
    {
        var list = new DrawList();
        list.Build(camera);
        return [.. Enumerable.Range(0, list.Count).Select(i => list[i].Source.Object.Name)];
    }
}
