/*
 * Checks the geometry of Camera: the way from world to screen and back, rays, aspect, and which
 * camera counts as the main one. Make builds a tagged camera at a given place and angle, and the
 * tests compare its answers with points worked out by hand or with its own matrices. Screen points
 * are in pixels from the lower left, with the depth before the camera as Z.
 */
namespace Quorel.Tests.Engine;

public sealed class CameraTests : SceneTest
{
    private static readonly Vector2 middle = new(Screen.Width / 2f, Screen.Height / 2f);

    [Fact]
    public void AWorldSeenFromTheFrontHasItsRightOnTheLeft()
    {
        // Turned by 180 about Y, the camera looks along -z, so the thing at x = 2 must appear left
        // of the middle.
        var camera = Make(new(0, 9, 23), new(20, 180, 0));
        var thing = SceneObject.Create("thing");
        thing.Position = new(2, 0, 0);
        thing.Add<SphereCollider>().Radius = 0.1f;

        var seen = camera.WorldToScreen(thing.Position);
        Assert.InRange(seen.X, 0, middle.X - 1);
        Assert.True(Rays.Cast(camera.RayThrough(new(seen.X, seen.Y)), out var hit));
        Assert.Equal("thing", hit.Object.Name);
        // The mirrored point must miss, or a picture with its sides swapped would pass as well.
        Assert.False(Rays.Cast(camera.RayThrough(new(Screen.Width - seen.X, seen.Y)), out _));
        Assert.True(camera.WorldToScreen(new(0, 1, 0)).Y > camera.WorldToScreen(Vector3.Zero).Y);
    }

    [Theory]
    [InlineData(false, 0, 0, 1, 1)]
    [InlineData(true, 0, 0, 1, 1)]
    [InlineData(false, 0.5f, 0.25f, 0.5f, 0.5f)]
    [InlineData(true, 0.5f, 0.25f, 0.5f, 0.5f)]
    public void PointsLeadThereAndBack(bool isOrthographic, float left, float bottom, float width, float height)
    {
        var camera = Make(new(3, -2, 5), new(30, 200, 10));
        camera.IsOrthographic = isOrthographic;
        camera.Viewport = new(left, bottom, width, height);
        // Clips of cameras carry other things in the scale; it must not reach the picture.
        camera.Object.LocalScale = new(1, 0, 35);

        var point = camera.Object.Position + camera.Object.Forward * 7 + camera.Object.Right * 0.8f + camera.Object.Up * 0.3f;
        var seen = camera.WorldToScreen(point);
        Assert.Equal(7, seen.Z, 4);
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(seen)) < 1e-4f);
        var ray = camera.RayThrough(new(seen.X, seen.Y));
        // The cross product is close to zero when the point lies on the line of the ray, however
        // far along it.
        Assert.True(Vector3.Cross(point - ray.Origin, ray.Direction).Length() < 1e-4f);

        // What points say and what the matrices draw is the same.
        var clip = Vector4.Transform(new Vector4(point, 1), camera.View * camera.Projection);
        // Dividing by W gives -1 to 1 across the viewport; adding one and halving turns that into
        // the 0 to 1 that ViewportToScreen takes.
        var drawn = camera.ViewportToScreen(new((clip.X / clip.W + 1) / 2, (clip.Y / clip.W + 1) / 2, 0));
        Assert.True(Vector2.Distance(new(drawn.X, drawn.Y), new(seen.X, seen.Y)) < 0.01f);
    }

    [Fact]
    public void TheFlatCameraOfWindowsMeasuresInTheirUnits()
    {
        var camera = Make(new(0, 0, -10), default);
        camera.IsOrthographic = true;
        camera.OrthographicSize = 270;
        // The size is half the height, so the half width is 270 * 16 / 9 = 480. A depth of 0 lies
        // in the plane of the camera, at z = -10.
        Assert.Equal(new Vector3(-480, -270, -10), camera.ScreenToWorld(default));
        Assert.Equal(new Vector3(Screen.Width, Screen.Height, 10), camera.WorldToScreen(new(480, 270, 0)));
    }

    [Fact]
    public void TheAspectIsExactAndFollowsWhereTheCameraDraws()
    {
        var camera = Make(default, default);
        Assert.Equal(16f / 9f, camera.Aspect);
        camera.Target = new RenderTexture("photo", 1024, 1024);
        Assert.Equal(1, camera.Aspect);
        // The viewport covers 1024 by 576 pixels of the square target, which is 16 to 9 again.
        camera.Viewport = new(0, 224f / 1024, 1, 576f / 1024);
        Assert.Equal(16f / 9f, camera.Aspect);
        // An aspect set by hand holds through changes of the viewport until ResetAspect. With a
        // viewport of no height there is nothing to divide by, and the answer is 1.
        camera.Aspect = 2;
        camera.Viewport = new(0, 0, 1, 0);
        Assert.Equal(2, camera.Aspect);
        camera.ResetAspect();
        Assert.Equal(1, camera.Aspect);
    }

    [Fact]
    public void TheMainCameraIsTheEnabledOneWithTheTag()
    {
        Assert.Null(Camera.Main);
        // The name alone doesn't make a main camera; this one counts once it gets the tag below.
        var named = SceneObject.Create("Main Camera").Add<Camera>();
        Assert.Null(Camera.Main);
        var first = Make(default, default);
        var second = Make(default, default);
        Assert.Same(first, Camera.Main);
        first.Enabled = false;
        Assert.Same(second, Camera.Main);
        second.Object.IsActive = false;
        Assert.Null(Camera.Main);
        named.Object.Tag = Camera.MainTag;
        Assert.Same(named, Camera.Main);
        // Destroying takes effect at once here, with no frame in between.
        named.Object.Destroy();
        Assert.Null(Camera.Main);
    }

    private static Camera Make(Vector3 position, Vector3 angles)
    {
        var item = SceneObject.Create("camera");
        item.Tag = Camera.MainTag;
        item.Position = position;
        item.LocalAngles = angles;
        return item.Add<Camera>();
    }
}
