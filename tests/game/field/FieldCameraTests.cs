/*
 * Drives the field camera frame by frame with simulated touches and wheel turns. The constructor
 * builds the tagged camera object, initializes the controller, sets its limits and then jumps to
 * the hero at the origin. The tests either give the camera somebody to follow or free it for the
 * player's input.
 */
namespace Quorel.Tests.Game;

public sealed class FieldCameraTests : PlayerTest
{
    private static readonly Vector3 above = new(0, 9, 9);

    private readonly FieldMainCameraController camera;
    private readonly SceneObject hero = SceneObject.Create("Hero");

    public FieldCameraTests()
    {
        InputManager.Initialize();
        var holder = SceneObject.Create("Camera");
        holder.Tag = Camera.MainTag;
        holder.Add<Camera>();
        camera = holder.Add<FieldMainCameraController>();
        camera.Initialize();
        camera.SetLimitPosition(new(5, 0, 0), new(-5, 0, -20));
        camera.JumpToTargetObject(hero);
    }

    [Fact]
    public void TheCameraGlidesToSomebodyAndThenStaysWithThem()
    {
        var other = SceneObject.Create("Other");
        other.LocalPosition = new(-30, 0, 0);
        camera.SetFocusOnSceneObject(other);
        int frames = 0;
        while (camera.mIsMoving && frames < 100)
        {
            Frame();
            frames++;
        }
        Assert.InRange(frames, 10, 14);

        // The glide is over, so a single frame must bring the camera to its exact offset from the
        // target.
        other.LocalPosition = new(5, 0, -7);
        Frame();
        Assert.Equal(other.LocalPosition + above, camera.Object.LocalPosition);
    }

    [Fact]
    public void ThePlayerLooksAroundAndComesCloserWithinLimits()
    {
        camera.SetStateFree();
        Frame();
        Devices.Press(1, new(100, 200));
        // The finger travels 1050 pixels, but the camera stops at 5, the greater X limit set in
        // the constructor.
        for (int x = 100; x < 1200; x += 50)
        {
            Devices.Move(1, new(x, 200));
            Frame();
        }
        Assert.Equal(5, camera.Object.LocalPosition.X);
        Assert.Equal(9, camera.Object.LocalPosition.Y);
        Devices.Release(1, new(1200, 200));
        Frame();

        Devices.Press(1, new(600, 300));
        Devices.Press(2, new(1100, 300));
        // Lets the controller see both fingers 500 pixels apart before they close to 100.
        Frame();
        Devices.Move(2, new(700, 300));
        Frame();
        Assert.Equal(35, camera.Get<Camera>()!.FieldOfView);
    }

    [Fact]
    public void TheWheelZoomsAndTheViewStays()
    {
        camera.SetStateFree();
        // Two notches back end at 35 and two forward at 30, where one more notch forward changes
        // nothing.
        foreach (var (notches, view) in (ReadOnlySpan<(int, float)>)[(-2, 35), (2, 30), (1, 30)])
        {
            Devices.TurnWheel(new(0, notches), new(600, 300));
            for (int i = 0; i < 30; i++) Frame();
            Assert.Equal(view, camera.Get<Camera>()!.FieldOfView);
        }
    }

    private static void Frame()
    {
        // Devices and input are brought up to date first, so that the camera meets the new touches
        // in this same frame.
        Devices.Advance();
        InputManager.Update();
        Frames();
    }
}
