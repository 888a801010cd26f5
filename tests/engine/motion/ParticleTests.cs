/*
 * Checks particle systems by counting the living particles after known numbers of frames, at 30 a
 * second, and by reading the corners they write for drawing. Make configures a template and
 * instantiates it, so the systems start the way authored ones do. The counts fit a life of one
 * second wherever a test sets no other.
 */
namespace Quorel.Tests.Engine;

public sealed class ParticleTests : SceneTest
{
    /// <summary>
    /// Four corners for each particle, so there is room for 100. Each call of WriteQuads starts
    /// over at the front.
    /// </summary>
    private readonly ParticleVertex[] corners = new ParticleVertex[400];

    [Fact]
    public void ItPlaysUntilTheLastParticleHasDied()
    {
        var sparks = Make(static s =>
        {
            s.Bursts = [new(0, 10), new(0.5f, 5)];
            s.Loops = false;
        });
        Frames();
        Assert.Equal(10, sparks.Count);
        Frames(15);
        Assert.Equal(15, sparks.Count);
        // Frame 44, or 1.47 s: the ten from the start have died, the five from 0.5 s still live.
        // Four frames later, at 1.6 s, those are gone too and the system ends.
        Frames(28);
        Assert.Equal((true, 5), (sparks.IsPlaying, sparks.Count));
        Frames(4);
        Assert.Equal((false, 0), (sparks.IsPlaying, sparks.Count));
        sparks.Play();
        Frames();
        Assert.Equal(10, sparks.Count);
    }

    [Fact]
    public void StoppingAndEmissionOffLetTheLivingOnesFlyOn()
    {
        var smoke = Make(static s => s.Rate = 30);
        Frames(15);
        Assert.InRange(smoke.Count, 14, 15);
        smoke.Emits = false;
        Frames(10);
        Assert.InRange(smoke.Count, 14, 15);
        smoke.Emits = true;
        smoke.Stop();
        Frames(10);
        // A stopped system counts as playing while particles live. 20 frames later the youngest
        // are 40 frames old and have died.
        Assert.True(smoke.IsPlaying);
        Frames(20);
        Assert.True(smoke.IsStopped);

        smoke.Play();
        Frames(15);
        smoke.Pause();
        int count = smoke.Count;
        Frames(40);
        Assert.Equal((count, true), (smoke.Count, smoke.IsPaused));
        smoke.Time = 0.9f;
        // Setting the time neither emits nor removes particles.
        Assert.Equal(count, smoke.Count);
    }

    [Fact]
    public void HiddenAndShownAgainItPlaysOnWithItsChildren()
    {
        var parent = Make(static s => s.Rate = 30);
        var child = SceneObject.Create("child", parent.Object).Add<ParticleSystem>();
        child.Rate = 30;
        child.StartsByItself = false;
        Frames(10);
        parent.Object.IsActive = false;
        Frames(60);
        parent.Object.IsActive = true;
        Frames(5);
        // Ten frames before hiding and five after give 15 particles at 30 a second; the 60 hidden
        // frames added none and aged none.
        Assert.InRange(parent.Count, 14, 15);
        parent.Stop(withChildren: false);
        Assert.True(child.IsPlaying);
        parent.Stop();
        Frames(40);
        Assert.True(parent.IsStopped && child.IsStopped);
    }

    [Fact]
    public void TheObjectsScaleMovesParticlesApartButDoesNotEnlargeThem()
    {
        var dots = Make(static s =>
        {
            s.Bursts = [new(0, 1)];
            s.Loops = false;
            s.Spread = 0;
            s.StartSpeed = 3;
            s.StartSize = 0.5f;
            s.Life = 2;
        });
        dots.Object.LocalScale = new(4);
        Frames(16);
        Assert.Equal(4, dots.WriteQuads(corners, Vector3.UnitX, Vector3.UnitY));
        Assert.Equal(0.5f, corners[1].Position.X - corners[0].Position.X, 4);
        // The middle between two opposite corners is the particle's centre: speed 3 for 0.5 s,
        // times the object's scale of 4, is 6. The width above stays 0.5 despite that scale.
        Assert.Equal(6, (corners[0].Position.Y + corners[2].Position.Y) / 2, 3);
        // The bounds must take in the particle's upper half as well: 6 + 0.25.
        Assert.InRange(dots.Bounds.Max.Y, 6.25f, 7);
        Assert.Equal((new Vector2(0, 0), new Vector2(1, 1)), (corners[0].UV, corners[2].UV));
    }

    [Fact]
    public void TheSameSeedGivesTheSameParticles()
    {
        Assert.Equal(Fly(), Fly());

        Vector3[] Fly()
        {
            // Seeded before the system is made, so that whatever it draws on starting is repeated
            // too.
            Dice.Seed(5);
            var snow = Make(static s =>
            {
                s.Shape = ParticleShape.Box;
                s.Rate = 60;
            });
            Frames(20);
            int written = snow.WriteQuads(corners, Vector3.UnitX, Vector3.UnitY);
            // A first system left alive would go on drawing from the same dice during the second
            // flight and change its numbers.
            snow.Object.Destroy();
            return [.. corners.Take(written).Select(c => c.Position)];
        }
    }

    private static ParticleSystem Make(Action<ParticleSystem> setUp)
    {
        var template = new SceneObject("effect");
        // The values must be in place before the copy is made, since a system may emit its first
        // burst as soon as it starts.
        setUp(template.Add<ParticleSystem>());
        return Scene.Instantiate(template).Get<ParticleSystem>()!;
    }
}
