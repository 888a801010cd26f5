/*
 * Drives ActionTargetController as a viewer would, by calls for its clip and by simulated mouse
 * and keys for its angle. The constructor makes a fresh model for each test. Expected times follow
 * from 30 frames a second, and input takes effect through Frame, which advances the devices before
 * the scene.
 */
namespace Quorel.Tests.Game;

/// <summary>A model that is looked over outside the game.</summary>
public sealed class ActionPreviewTests : SceneTest
{
    private readonly ActionTargetController model;

    public ActionPreviewTests() => model = SceneObject.Create("Model").Add<ActionTargetController>();

    [Fact]
    public void AClipIsStoppedResumedAndHeld()
    {
        var clips = model.Object.Add<ClipPlayer>();
        clips.Add(new("walk", 2), "walk");
        model.SetAnimationMode(ClipWrap.Loop);
        model.Play("walk");
        // 165 frames are 5.5 seconds: two rounds of the clip of 2 seconds, and 1.5 more.
        Frames(165);
        Assert.Equal(1.5f, model.GetAnimationTime(), 0.01f);

        model.Stop();
        Frames(5);
        Assert.False(clips.IsPlaying);
        // Play goes on from where Stop left the clip, and FrameStep(0) then holds it there. After
        // FrameStep(1) time runs again, so 3 frames add 0.1.
        model.Play("walk");
        model.FrameStep(0);
        Frames(5);
        Assert.Equal(1.5f, model.GetAnimationTime(), 0.01f);
        model.FrameStep(1);
        Frames(3);
        Assert.Equal(1.6f, model.GetAnimationTime(), 0.01f);
    }

    [Fact]
    public void TheMouseTurnsItWhileAltIsHeldAndTheKeyACountsAnew()
    {
        Devices.Press(Devices.Mouse, new(500, 300));
        Frame();
        Assert.Equal(0, AngleAfterMove(400), 0.01f);
        Devices.KeyDown(Key.Alt);
        // 100 to the left turn the model by 50 degrees, half a degree for each unit. The earlier
        // move without Alt adds nothing.
        Assert.Equal(50, AngleAfterMove(300), 0.01f);

        Devices.KeyUp(Key.Alt);
        Devices.KeyDown(Key.A);
        // The key A leaves the model as it stands; only the count begins again, so the next 20
        // units give 10 degrees and not 60.
        Assert.Equal(50, AngleAfterMove(300), 0.01f);
        Devices.KeyDown(Key.Alt);
        Assert.Equal(10, AngleAfterMove(280), 0.01f);
    }

    [Fact]
    public void ItsTargetCirclesItAndFacesIt()
    {
        var target = SceneObject.Create("Target").Add<ActionTargetControllerPlus>();
        target.SetTargetAngle(90);
        target.SetLength(2);
        Frames(2);
        Assert.Equal(0, Vector3.Distance(new(3.4f, 0, 0), target.Object.LocalPosition), 0.001f);
        // Standing on the positive x axis, it must look towards negative x to see the model.
        Assert.Equal(-1, target.Object.Forward.X, 0.001f);
    }

    private float AngleAfterMove(float x)
    {
        Devices.Move(Devices.Mouse, new(x, 300));
        Frame();
        return model.Object.LocalAngles.Y;
    }

    private static void Frame()
    {
        Devices.Advance();
        Frames();
    }
}
