/*
 * Checks how a ClipPlayer moves a small skeleton: how clips end, how their time is read and set,
 * how one fades into another, and how a template's clips start. The clips are written as XML in
 * the tests and find their targets by paths below the player's object, so the constructor builds
 * the Reference/Hips that they name. At 30 frames a second and with a linear rise of one unit a
 * second, the height of the hips tells the clip's time. The last test samples a track directly,
 * without a player.
 */
namespace Quorel.Tests.Engine;

public sealed class ClipTests : SceneTest
{
    private readonly SceneObject hips;
    private readonly ClipPlayer player;

    public ClipTests()
    {
        var model = SceneObject.Create("model");
        hips = SceneObject.Create("Hips", SceneObject.Create("Reference", model));
        // A turn of its own for the hips, from which the cross-fade test has to set out.
        hips.LocalAngles = new(0, 10, 0);
        player = model.Add<ClipPlayer>();
    }

    [Theory]
    [InlineData(ClipWrap.Once, false, 1f, 1f)]
    [InlineData(ClipWrap.Hold, true, 1f, 1f)]
    [InlineData(ClipWrap.Loop, true, 0.5f, 0.5f)]
    public void ClipsEndByTheirWrap(ClipWrap wrap, bool plays, float time, float height)
    {
        player.Add(Rise("rise"), "rise").Wrap = wrap;
        player.Play("rise");
        // 1.5 s of a one-second clip: Once and Hold stop at 1, though only Hold still counts as
        // playing, and Loop is at 0.5 of its second round.
        Frames(45);
        Assert.Equal(plays, player.IsPlaying);
        Assert.Equal(time, player["rise"]!.Time, 3);
        Assert.Equal(height, hips.LocalPosition.Y, 3);
    }

    [Fact]
    public void TimeCanBeReadAndSetWhetherItPlaysOrNot()
    {
        var state = player.Add(Rise("rise"), "rise");
        state.Time = 0.5f;
        player.Play("rise");
        // Play starts from the time set before and poses the hips at once, without waiting for a
        // frame.
        Assert.Equal(0.5f, hips.LocalPosition.Y);
        state.Speed = 0;
        Frames(5);
        Assert.Equal(0.5f, state.Time);
        state.Speed = 1;
        state.Time = 0.9f;
        // Four frames are 0.133 s, which takes 0.9 past the end. The next Play then starts from 0
        // again.
        Frames(4);
        Assert.False(player.IsPlaying);

        player.Play("rise");
        Assert.Equal(0, state.Time);
        state.Time = 0.8f;
        Frames();
        Assert.Equal(0.8333f, hips.LocalPosition.Y, 3);
        player.Stop();
        Assert.Equal(0, state.Time);
        // Stop rewinds the time but leaves the hips where the last frame put them.
        Assert.Equal(0.8333f, hips.LocalPosition.Y, 3);
    }

    [Fact]
    public void AnotherClipTakesOverWithoutAJumpAndPutsBackWhatItDoesNotMove()
    {
        player.Add(Rise("rise"), "rise");
        player.Add(MotionClip.Read("turn", """
            <clip length="1" wrap="hold"><track path="Reference/Hips" property="rotation" keys="0: 0 350 0"/></clip>
            """), "turn");
        player.Play("rise");
        Frames(15);
        player.CrossFade("turn", 0.2f);
        // The fade has only begun, so the old pose must still stand exactly.
        Assert.Equal((0.5f, 10f), (hips.LocalPosition.Y, hips.LocalAngles.Y));
        Frames(3);
        // Three of the fade's six frames: turn does not move the height, so that sinks halfway to
        // the hips' own 0. The angle goes from 10 to 350 the short way and is at 0 here, not at
        // 180.
        Assert.Equal(0.25f, hips.LocalPosition.Y, 3);
        Assert.Equal(0, hips.LocalAngles.Y, 2);
        Frames(4);
        Assert.Equal((0f, 350f), (hips.LocalPosition.Y, hips.LocalAngles.Y));
    }

    [Fact]
    public void TheTemplatesClipStartsByItself()
    {
        var template = new SceneObject("egg");
        template.AddChild(new SceneObject("Reference"));
        template.Children[0].AddChild(new SceneObject("Hips"));
        var authored = template.Add<ClipPlayer>();
        authored.Clips = [Rise("other")];
        authored.DefaultClip = Rise("Take 001");
        authored.StartsByItself = true;
        var copy = Scene.Instantiate(template).Get<ClipPlayer>()!;
        Assert.True(copy.Plays("Take 001"));
        // The default clip is not in Clips, yet becomes a state of its own behind those listed.
        Assert.Equal(["other", "Take 001"], copy.States.Select(s => s.Name));
        Frames(30);
        Assert.False(copy.IsPlaying);
    }

    [Fact]
    public void SmoothTracksPassTheirKeysWithoutSwingingPastThem()
    {
        var clip = MotionClip.Read("wave", """
            <clip length="4" wrap="loop"><track property="scale" keys="0: 1; 1: 2; 2: 3; 3: 3; 4: 1"/></clip>
            """);
        float last = 1;
        for (float time = 0; time <= 3; time += 0.05f)
        {
            float now = clip.Tracks[0].At(time).X;
            // The keys 3 and 3 tempt a smooth curve to swing above 3 between them. The margin of
            // 1e-5 is only for rounding.
            Assert.InRange(now, last - 1e-5f, 3 + 1e-5f);
            last = now;
        }
        // It flows through the key in the middle at full pace.
        Assert.Equal(0.1f, clip.Tracks[0].At(1.05f).X - clip.Tracks[0].At(0.95f).X, 2);
    }

    /// <summary>
    /// The skeleton has no Reference/Tail, so each test with this clip also shows that a track
    /// without a target does no harm.
    /// </summary>
    private static MotionClip Rise(string name) => MotionClip.Read("file", $"""
        <clip name="{name}" length="1">
          <track path="Reference/Hips" property="position" keys="0: 0 0 0; 1: 0 1 0" ease="linear"/>
          <track path="Reference/Tail" property="visible" keys="0: false"/>
        </clip>
        """);
}
