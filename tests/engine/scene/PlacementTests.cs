/*
 * Checks how objects are placed: angles as they are set and read, the change between local and
 * world values under a parent, and rectangles laid out by anchors. Most tests set one side of such
 * a pair and compare the other through AssertNear, as the values pass through floating-point
 * rotations and scales.
 */
namespace Quorel.Tests.Engine;

/// <summary>Angles, parents and rectangles.</summary>
public sealed class PlacementTests : SceneTest
{
    /// <summary>
    /// Looking straight down or up, at 90 or 270, yaw and roll turn about the same axis, so many
    /// triples describe one rotation. These rows expect the one without roll. Angles read back from
    /// 0 up to 360, hence 270 and not -90.
    /// </summary>
    [Theory]
    [InlineData(45, 180, 0)]
    [InlineData(0, 350, 0)]
    [InlineData(30, 90, 20)]
    [InlineData(90, 0, 0)]
    [InlineData(270, 35, 0)]
    [InlineData(0, 0, 180)]
    public void AnglesReadBackAsTheyWereSet(float x, float y, float z)
    {
        var item = SceneObject.Create("item");
        item.LocalAngles = new(x, y, z);
        AssertNear(new(x, y, z), item.LocalAngles, 0.01f);
    }

    [Fact]
    public void PitchLooksDownAndYawTurnsRight()
    {
        var camera = SceneObject.Create("camera");
        camera.Position = new(0, 9, 9);
        camera.LocalAngles = new(45, 180, 0);
        AssertNear(Vector3.Normalize(new(0, -1, -1)), camera.Forward);
        camera.LocalAngles = new(0, 90, 0);
        AssertNear(Vector3.UnitX, camera.Forward);
    }

    [Fact]
    public void KeepingTheWorldPlacementMovesNothing()
    {
        var parent = SceneObject.Create("parent");
        parent.Position = new(3, 1, -2);
        parent.LocalAngles = new(0, 90, 0);
        parent.LocalScale = new(2, 2, 2);
        var item = SceneObject.Create("item");
        item.Position = new(1, 2, 3);
        item.LocalAngles = new(10, 20, 30);

        // The local values are worked out anew against the parent, so the item's own scale becomes
        // a half under the parent's 2.
        item.SetParent(parent, keepWorld: true);
        AssertNear(new(1, 2, 3), item.Position);
        AssertNear(new(10, 20, 30), item.WorldAngles, 0.01f);
        AssertNear(Vector3.One, item.WorldScale);

        item.SetParent(null);
        item.LocalPosition = new(1, 0, 0);
        // Without keepWorld the local values stay and the world ones follow: (1, 0, 0) doubled and
        // turned right by 90 is (0, 0, -2), added to (3, 1, -2).
        item.SetParent(parent);
        AssertNear(new(3, 1, -4), item.Position);
    }

    [Fact]
    public void AnAxisOfScaleZeroIsLegal()
    {
        var flat = SceneObject.Create("flat");
        flat.LocalScale = new(2, 2, 0);
        var child = SceneObject.Create("child", flat);
        // Turning a world place into a local one divides by the scale. On the flat axis the result
        // is 0 instead of infinity or NaN, so the 5 is lost and reads back as 0.
        child.Position = new(4, 2, 5);
        AssertNear(new(2, 1, 0), child.LocalPosition);
        AssertNear(new(4, 2, 0), child.Position);
    }

    [Fact]
    public void RectanglesFollowTheirAnchors()
    {
        var panel = SceneObject.Create("panel");
        panel.AddRect().SizeDelta = new(960, 540);
        var corner = SceneObject.Create("corner", panel);
        var rect = corner.AddRect();
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.One;
        rect.SizeDelta = new(160, 64);
        rect.AnchoredPosition = new(-20, -20);
        // The panel's upper right corner is at (480, 270), and the offset takes 20 from each.
        AssertNear(new(460, 250, 0), corner.LocalPosition);

        var filling = SceneObject.Create("filling", corner);
        filling.AddRect().AnchorMin = Vector2.Zero;
        filling.Rect!.AnchorMax = Vector2.One;
        filling.Rect.SizeDelta = new(-10, -4);
        Assert.Equal(new(150, 60), filling.Rect.Size);
        // Stretched over its parent, it sits at the parent's centre: 460 - 160 / 2 = 380 and 250 -
        // 64 / 2 = 218.
        AssertNear(new(380, 218, 0), filling.Position);

        panel.Rect!.SizeDelta = new(1000, 600);
        AssertNear(new(400, 248, 0), filling.Position);
    }

    /// <summary>
    /// Angles are compared as plain numbers, so 359.99 and 0 count as far apart.
    /// </summary>
    private static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"expected {expected}, got {actual}");
}
