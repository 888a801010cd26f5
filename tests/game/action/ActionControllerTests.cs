/*
 * Plays single actions step by step and checks hits, effects, camera and end at exact moments.
 * Each test makes its actor with the helpers of the base class, starts an action by name, lets
 * frames pass and then reads the controller's lists or the static effect list. Some tests change
 * an action's data and add it under a name of their own before playing it. The numbers expected
 * depend on the content of the actions, so changing that content moves them.
 */
namespace Quorel.Tests.Game;

/// <summary>One action on its time line: what happens when, and how it ends.</summary>
public sealed class ActionControllerTests : ActionTest
{
    private const string Strike = "actions/strike", Walk = "actions/walk", Late = "actions/late";

    /// <summary>
    /// The list of hits is filled in just two of the frames, which shows that a hit is readable for
    /// one frame only. The first, at 5, leaves no spark; the second, at 11, leaves one.
    /// </summary>
    [Fact]
    public void HitsComeOnceAreReadableForAFrameAndShowNothingWhenTheyMiss()
    {
        var actor = Actor(Strike);
        var target = SceneObject.Create("Target");
        target.LocalPosition = new(5, 0, 0);
        actor.Play(Strike, [true], 1);
        actor.SetTargetData(target);
        var hits = new List<(int Frame, int Sparks)>();
        int frame = 0;
        // The end is asked before each frame, so a frame's number is the count of those run before
        // it: 5 is the sixth.
        for (; !actor.IsActionEnd(); frame++)
        {
            Frames();
            if (actor.GetListAttackCollisionData().Count > 0) hits.Add((frame, Playing("Effect/spark").Count));
        }
        Assert.Equal([(5, 0), (11, 1)], hits);
        Assert.InRange(frame, 23, 25);
        Assert.Equal(("", true), (actor.GetActionNameNow(), actor.IsActionCancellation()));
        // The spark appears where the target stands, not at the actor.
        Assert.Equal(new(5, 0, 0), Playing("Effect/spark")[0].mEffect.Position);
    }

    [Fact]
    public void AHitInTheLastMomentPutsTheEndOff()
    {
        var actor = Actor(Late);
        // In the frame in which this loop stops the hit is there to be read, so the action may not
        // be over yet; one frame later it is.
        actor.Play(Late);
        while (actor.GetListAttackCollisionData().Count == 0) Frames();
        Assert.False(actor.IsActionEnd());
        Frames();
        Assert.True(actor.IsActionEnd());
    }

    [Fact]
    public void ALoopingActionKeepsItsEndlessEffectAndTellsEveryRound()
    {
        var actor = Actor(Walk, Strike);
        actor.Play(Walk);
        int rounds = 0;
        for (int i = 0; i < 100; i++)
        {
            Play();
            // For a looping action the end is told once a round while it plays on, so 100 steps
            // give 3.
            if (actor.IsActionEnd()) rounds++;
        }
        Assert.Equal((3, 1, true), (rounds, Playing("Effect/glow").Count, actor.IsPlayingAction(Walk)));
        Assert.Equal("Figure", Playing("Effect/glow")[0].mEffect.Parent!.Parent!.Name);
        actor.Play(Strike);
        Play(15);
        // The glow hung on the character must go once another action has replaced the loop.
        Assert.DoesNotContain(Playing("Effect/glow"), static e => e.mEffect.Parent!.Name == "Middle");
    }

    /// <summary>
    /// Pause is a switch: the first call halts, the second lets the action run on to its end.
    /// Playing another action in between has no effect, and the clip's time and the 2 outstanding
    /// hits stay as they were.
    /// </summary>
    [Fact]
    public void APausedActionStandsStillAndCantBeReplaced()
    {
        var actor = Actor(Walk, Strike);
        actor.Play(Strike);
        Play(4);
        actor.Pause();
        actor.Play(Walk);
        var clip = actor.Get<ClipPlayer>()!.Current!;
        float time = clip.Time;
        Play(30);
        Assert.Equal((true, time, 2), (actor.IsPlayingAction(Strike), clip.Time, actor.GetUnfinishedAttackCollisionData().Count));
        actor.Pause();
        Play(30);
        Assert.True(actor.IsActionEnd());
    }

    [Fact]
    public void OfARandomGroupOneIsShown()
    {
        var actor = Actor(Strike);
        var data = ActionManager.GetData(Strike)!;
        data.effectFileData.Clear();
        for (int i = 0; i < 3; i++)
        {
            // All three share an effect and differ only in size, 1, 2 and 3, so the size tells
            // which was chosen.
            data.effectDataAdd();
            (data.effectFileData[i].id, data.effectFileData[i].isRandom, data.effectFileData[i].startSize) = (1, true, i + 1);
        }
        actor.AddActionData(data, "random");
        actor.SetRandomEffectNum(1);
        actor.Play("random");
        Frames(3);
        // The number 1 counts from zero and picks the second, of size 2; Single makes sure that
        // the others stay away.
        Assert.Equal(new Vector3(2), Assert.Single(Playing("Effect/spark")).mEffect.LocalScale);
    }

    [Fact]
    public void EffectsGrowWithTheirCharacterWhetherTheyFollowOrNot()
    {
        var actor = Actor(Strike);
        actor.Object.LocalScale = new(2);
        var data = ActionManager.GetData(Strike)!;
        data.effectFileData.Clear();
        for (int i = 0; i < 2; i++)
        {
            data.effectDataAdd();
            // The two differ only in whether they follow their parent, and both must end up with
            // the same place and size.
            var effect = data.effectFileData[i];
            (effect.id, effect.flag, effect.pos_x, effect.startSize, effect.isFollowParent) =
                (1, (int)ActionNodesData.ACT_EFF_POS.ACT_EFF_POS_MIDDLE, 1, 1.5f, i == 1);
        }
        actor.AddActionData(data, "large");
        actor.Play("large");
        Frames(2);
        Assert.All(Playing("Effect/spark"), static e =>
        {
            // The actor's scale of 2 doubles the offset of 1 to 2 and the size of 1.5 to 3. The
            // particle's own start size stays 1.5, or the scale would count twice.
            Assert.Equal((new Vector3(2, 2, 0), new Vector3(3)), (e.mEffect.Position, e.mEffect.WorldScale));
            Assert.Equal(1.5f, e.mParticle.StartSize.Max);
        });
    }

    [Fact]
    public void WithoutItsClipTheCameraStaysWhereItIs()
    {
        var camera = MakeCamera();
        Frames();
        var actor = Actor(Strike);
        var data = ActionManager.GetData(Strike)!;
        (data.camAnimUse, data.camAnimPath) = (true, "models/nowhere");
        actor.AddActionData(data, "flight");
        actor.Play("flight");
        Frames(30);
        // These are the values that MakeCamera set.
        Assert.Equal((new Vector3(1, 2, 3), 33f), (camera.LocalPosition, camera.Get<Camera>()!.FieldOfView));
    }

    [Fact]
    public void TheCameraFliesRoundTheCharacterAndComesBack()
    {
        var camera = MakeCamera();
        var actor = Actor("actions/flight");
        // The actor gets a parent that is moved and turned, so that a flight reckoned in the
        // world's axes instead of the character's would fail.
        actor.Object.SetParent(SceneObject.Create("Walker"));
        actor.Object.Parent!.LocalPosition = new(10, 0, 0);
        actor.Object.Parent.LocalAngles = new(0, 90, 0);

        actor.Play("actions/flight");
        Play(5);
        // Seen from the walker the camera is at (0, 2, 5); the turn by 90 degrees makes that (5,
        // 2, 0), and the walker's 10 gives 15. It looks back along negative X.
        Assert.Equal(0, Vector3.Distance(new(15, 2, 0), camera.Position), 0.001f);
        Assert.Equal((-1, 50), (MathF.Round(camera.Forward.X, 3), camera.Get<Camera>()!.FieldOfView));

        Play(30);
        Assert.Equal((new Vector3(1, 2, 3), Quaternion.Identity), (camera.LocalPosition, camera.LocalRotation));
        Assert.Equal(33, camera.Get<Camera>()!.FieldOfView);
    }

    [Fact]
    public void AllThatAnAuthorCanWriteIsPlayed()
    {
        var camera = MakeCamera();
        var actor = Actor("actions/grand");
        actor.Object.LocalPosition = new(6, 0, 0);
        actor.SetRandomEffectNum(1);
        actor.Play("actions/grand");
        actor.SetTargetData(SceneObject.Create("Target"));
        Play(5);
        // Five steps in, the sparks are still to come; the next single step brings both.
        Assert.Empty(Playing("Effect/spark"));
        Assert.Equal(Layers.Number("Water"), Assert.Single(Playing("Effect/glow")).mEffect.Layer);

        Play();
        Assert.Equal((new Vector3(6, 3, 3), 20f), (camera.LocalPosition, camera.Get<Camera>()!.FieldOfView));
        Assert.Equal([0, 3], Playing("Effect/spark").Select(static e => e.mEffect.Position.Y));
        Assert.Equal((7, 2), (Assert.Single(actor.GetAddStatusData()).statusID, Assert.Single(actor.GetUniqueEffectData()).targetType));
    }

    [Fact]
    public void TheMeshOfAnEffectIsOutOfSightBetweenItsTurns()
    {
        var actor = Actor("actions/blade");
        // The second turn shows that a mesh hidden after the first comes back, and that the list
        // still holds just one effect.
        for (int turn = 0; turn < 2; turn++)
        {
            actor.Play("actions/blade");
            Play();
            var effect = Assert.Single(Playing("Effect/blade")).mEffect;
            Assert.True(effect.IsShown);
            Play(30);
            Assert.False(effect.IsShown);
        }
    }

    /// <summary>
    /// Without the main tag the camera wouldn't count as the main one. Its place and its view of 33
    /// are the resting values that the tests compare with.
    /// </summary>
    private static SceneObject MakeCamera()
    {
        var camera = SceneObject.Create("Camera");
        camera.Tag = Camera.MainTag;
        camera.Add<Camera>().FieldOfView = 33;
        camera.LocalPosition = new(1, 2, 3);
        return camera;
    }

    /// <summary>
    /// Takes effects from the static list whether they are shown or not, so visibility has to be
    /// checked apart.
    /// </summary>
    private static List<EffectManager.EffectData> Playing(string path) =>
        EffectManager.mEffectList.FindAll(e => e.mFilePath == path);
}
