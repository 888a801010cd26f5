/*
 * Checks how touches drag and zoom an orthographic camera that looks down on an area. The
 * constructor builds a new camera with limits for its size and position, and the tests feed
 * fingers to Devices. Each call of Frame passes them on in order: devices, then InputManager, then
 * the scene with the controller in it.
 */
namespace Quorel.Tests.Game;

public sealed class AreaCameraControllerTests : SceneTest
{
    private readonly View view;

    public AreaCameraControllerTests()
    {
        InputManager.Initialize();
        // It looks straight down; 810 pixels show 10 units.
        var holder = SceneObject.Create("Camera");
        holder.Tag = Camera.MainTag;
        holder.LocalPosition = new(0, 20, 0);
        holder.LocalAngles = new(90, 0, 0);
        view = holder.Add<View>();
        view.mCamera = holder.Add<Camera>();
        view.mCamera.IsOrthographic = true;
        (view.mOrthoSizeMin, view.mOrthoSizeMax) = (4, 6);
        (view.mPositionLimitX, view.mPositionLimitZ) = (2, 2);
    }

    [Fact]
    public void TheGroundStaysUnderTheFingerUpToTheEdgeOfTheArea()
    {
        // The first 40 pixels only begin the drag and leave the camera at 0. From there 81 pixels
        // make one unit, so a finger going left and up by 81 sends the camera to x 1 and z -1. The
        // last move would be 640 pixels, almost 8 units, but x is held at the limit of 2.
        Devices.Press(1, new(700, 400));
        Frame();
        Devices.Move(1, new(740, 400));
        Frame();
        Assert.Equal(0, view.Object.LocalPosition.X);

        Devices.Move(1, new(740 - 81, 400 + 81));
        Frame();
        Assert.Equal(new(1, 20, -1), Rounded());

        Devices.Move(1, new(100, 400));
        Frame();
        Assert.Equal(new(2, 20, 0), Rounded());
    }

    [Fact]
    public void SpreadingTwoFingersComesNearerAndNoFingerDragsUntilBothAreGone()
    {
        Devices.Press(1, new(700, 300));
        Devices.Press(2, new(700, 400));
        Frame();
        Devices.Move(2, new(700, 500));
        Frame();
        // The fingers part from 100 to 200 pixels and the size drops from 5 to 4.5. Less ground is
        // in view then, so the position limits widen from 2 to 2.89 and 3.
        Assert.Equal(
            (4.5f, 2.89f, 3f),
            (view.mCamera.OrthographicSize, MathF.Round(view.mPositionLimitX, 2), view.mPositionLimitZ));

        // A finger that has changed places doesn't count.
        Devices.Move(2, new(700, 800));
        Frame();
        Assert.Equal(4.5f, view.mCamera.OrthographicSize);

        // One finger is left and travels 200 pixels, but the touch began as a pinch, so it must
        // not turn into a drag.
        Devices.Release(2, new(700, 800));
        for (int x = 700; x < 1000; x += 100)
        {
            Devices.Move(1, new(x, 300));
            Frame();
        }
        Assert.Equal(0, view.Object.LocalPosition.X);
    }

    [Fact]
    public void OtherWorkWithTouchesLeavesTheCameraAlone()
    {
        view.SetCameraMoveMode(false);
        Devices.Press(1, new(700, 400));
        for (int x = 700; x < 1000; x += 50)
        {
            Devices.Move(1, new(x, 400));
            Frame();
        }
        Assert.Equal(0, view.Object.LocalPosition.X);
    }

    private static void Frame()
    {
        Devices.Advance();
        InputManager.Update();
        Frames();
    }

    /// <summary>
    /// The height isn't rounded, since a drag must leave it at exactly 20.
    /// </summary>
    private Vector3 Rounded() => new(
        MathF.Round(view.Object.LocalPosition.X, 2), view.Object.LocalPosition.Y, MathF.Round(view.Object.LocalPosition.Z, 2));

    private sealed class View : AreaCameraController;
}
