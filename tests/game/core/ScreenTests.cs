/*
 * Checks how the game's area is fitted into screens of other proportions, how a pointer's place
 * turns into points of the world and of the UI, and how scaling and the lookup of the main camera
 * behave. Tests that need a camera get it from MakeMainCamera, which gives its object the main
 * camera's tag.
 */
namespace Quorel.Tests.Game;

/// <summary>The game's area on a screen, and the camera that looks through it.</summary>
public sealed class ScreenTests : SceneTest
{
    /// <summary>
    /// The last four numbers are left, bottom, width and height as shares of the screen. At 1024 by
    /// 768 a 16:9 area is 576 high, which is 0.75 of the height and leaves 0.125 on either side.
    /// </summary>
    [Theory]
    [InlineData(1024, 768, 0, 0.125f, 1, 0.75f)]
    [InlineData(2160, 1080, 0.055556f, 0, 0.888889f, 1)]
    [InlineData(1440, 810, 0, 0, 1, 1)]
    public void TheGamesAreaLiesBetweenEqualBars(float width, float height, float x, float y, float across, float up) =>
        Assert.Equal(0, Vector4.Distance(new(x, y, across, up), ScreenManager.calcAspect(new(width, height))), 1e-5f);

    [Fact]
    public void ThePointUnderThePointerIsSeenWhereThePointerIs()
    {
        var camera = MakeMainCamera();
        camera.Object.SetRotationByEulerAngle(0, 90, 0);
        camera.Object.RotateByEulerAngle(30, 0, 0);
        Assert.Equal(0, Vector3.Distance(new(30, 90, 0), camera.Object.LocalAngles), 0.01f);
        Devices.Move(Devices.Mouse, new(Screen.Width * 0.75f, 0));
        Devices.Advance();
        // Goes to the world and back. Three quarters of the width become 0.75 * 2 - 1 = 0.5,
        // height 0 becomes -1, and the distance of 4 comes out doubled as 8.
        var seen = camera.WorldToViewportPointCenter(TouchFunctions.GetTouchedWorldPosition(4));
        Assert.Equal(0, Vector3.Distance(new(0.5f, -1, 8), seen), 0.001f);
        // In UI units the area is 960 by 540: 0.75 * 960 = 720, and height 0 comes out as 540.
        Assert.Equal(new Vector2(720, 540), ScreenManager.GetUIScreenPos(Input.Pointer.X, Input.Pointer.Y));
    }

    [Fact]
    public void AScaleIsAddedToAndNotMultiplied()
    {
        var item = SceneObject.Create("Item");
        item.SetScale(2, 2, 2);
        item.AddScale(1, 0, -0.5f);
        Assert.Equal(new Vector3(3, 2, 1.5f), item.LocalScale);
    }

    [Fact]
    public void TheMainCameraIsKnownAlsoWhileItIsHidden()
    {
        var camera = MakeMainCamera();
        MainCameraManager.Instance.Initialize();
        MainCameraManager.Instance.SetActive(false);
        Assert.Null(Camera.Main);
        // The second Initialize runs while Camera.Main finds nothing, and must not lose the camera
        // known from the first.
        MainCameraManager.Instance.Initialize();
        Assert.Same(camera, MainCameraManager.Instance.GetMainCamera());
        MainCameraManager.Destroy();
        Assert.Null(MainCameraManager.Instance.GetMainCamera());
    }

    private static Camera MakeMainCamera()
    {
        var item = SceneObject.Create("Main Camera");
        item.Tag = Camera.MainTag;
        return item.Add<Camera>();
    }
}
