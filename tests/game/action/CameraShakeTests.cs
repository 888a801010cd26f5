/*
 * Checks the three ways in which CameraShake moves a camera: shaking, changing the view and
 * sliding along a way. Each test starts from a camera at (1, 2, 3) with a view of 60 and expects
 * exactly these values back at the end.
 */
namespace Quorel.Tests.Game;

/// <summary>What actions do with the camera, frame by frame.</summary>
public sealed class CameraShakeTests : SceneTest
{
    private readonly SceneObject camera;
    private readonly CameraShake shake;

    public CameraShakeTests()
    {
        camera = SceneObject.Create("Camera");
        camera.LocalPosition = new(1, 2, 3);
        camera.Add<Camera>().FieldOfView = 60;
        shake = camera.Add<CameraShake>();
        Frames();
    }

    private float View => camera.Get<Camera>()!.FieldOfView;

    [Fact]
    public void AShakeDiesDownAndLeavesTheCameraWhereItWas()
    {
        shake.Shake(0, new(0.2f, 0, 0), default, 0.01f, 0);
        // Without the farthest distance, a shake that did nothing would pass, since the camera
        // ends where it began.
        float farthest = 0;
        for (int frame = 0; frame < 22; frame++)
        {
            Frames();
            farthest = MathF.Max(farthest, MathF.Abs(camera.LocalPosition.X - 1));
            Assert.Equal((2, 3), (camera.LocalPosition.Y, camera.LocalPosition.Z));
        }
        Assert.InRange(farthest, 0.01f, 0.2f);
        Assert.Equal((new Vector3(1, 2, 3), false), (camera.LocalPosition, shake.IsCameraShake()));
    }

    [Fact]
    public void TheViewNarrowsStaysAndReturnsToItsFirstAngle()
    {
        shake.FOV(40, 0.5f, 1, 0.5f);
        Frames(8);
        Assert.InRange(View, 45, 55);
        // At frame 8 the view is about halfway. This second call must not take that angle for the
        // first one, or the view would return to about 49 instead of 60.
        shake.FOV(40, 0.5f, 1, 0.5f);
        Frames(17);
        Assert.Equal(40, View);
        // Since the second call 43 frames have passed, and the stay ends at 15 + 30 = 45.
        Frames(26);
        Assert.Equal(40, View);
        Frames(22);
        Assert.Equal(60, View);
    }

    [Fact]
    public void TheWayLeadsAcrossThePictureAndBackAndStandsStillInAPause()
    {
        shake.Coordinate(new(1, 2, 3), 0.2f, 0.2f, 0.2f);
        Frames(9);
        // Frame 9 lies in the stay, from 6 to 12. The way's x and y are added, but its depth of 3
        // is not.
        Assert.Equal(new(2, 4, 3), camera.LocalPosition);
        shake.Pause();
        Frames(30);
        Assert.Equal(new(1, 2, 3), camera.LocalPosition);
        // The pause put the camera back but kept the way's time, so it goes on at frame 10, still
        // within the stay.
        shake.Restart();
        Frames();
        Assert.Equal(new(2, 4, 3), camera.LocalPosition);
        Frames(20);
        Assert.Equal(new(1, 2, 3), camera.LocalPosition);
    }
}
