/*
 * Follows effects from EffectManager.Play to the moment they leave mEffectList, whether they end,
 * are stopped, are pushed out or are destroyed from outside. The constructor loads the two effects
 * first, since Play starts what is already there. Spark ends by itself and glow loops, and the
 * tests rest on this difference.
 */
namespace Quorel.Tests.Game;

/// <summary>How effects come and go.</summary>
public sealed class EffectManagerTests : ActionTest
{
    private const string Spark = "Effect/spark", Glow = "Effect/glow";

    public EffectManagerTests()
    {
        EffectResourceManager.Load(Spark);
        EffectResourceManager.Load(Glow);
        AwaitLoading();
    }

    [Fact]
    public void WhatIsOverGoesOneAFrameAndAStoppedLoopALittleLater()
    {
        EffectManager.Play(Glow, null, out int glow);
        EffectManager.Play(Spark);
        EffectManager.Play(Spark);
        Play(30);
        Assert.Equal([Glow], Left());
        EffectManager.Stop(glow);
        // A stopped loop stays for 120 frames, 4 seconds, and goes with the next.
        Play(120);
        Assert.Equal([Glow], Left());
        Play(1);
        Assert.Empty(Left());
        Assert.Null(EffectManager.Play("Effect/unknown", null, out int none));
        Assert.Equal(0, none);
    }

    [Fact]
    public void AnEffectLastsUntilItsLastParticleIsGone()
    {
        var effect = EffectManager.Play(Spark)!;
        // After 0.4 seconds the main particles are gone, but the one sent out by After lives for
        // 0.5. At frame 18 that one is over, too.
        Play(12);
        Assert.Equal((true, false), (effect.Exists(), effect.GetBelow<ParticleSystem>()!.IsPlaying));
        Play(6);
        Assert.False(effect.Exists());
    }

    [Fact]
    public void AFullPoolGivesUpItsEldestEffectThatEnds()
    {
        EffectManager.Play(Glow);
        for (int i = 0; i < EffectManager.EFFECT_NUM_MAX; i++) EffectManager.Play(Spark);
        // The list holds the glow at 0 and the sparks behind it in the order of their start, so 1
        // is the eldest that ends. The looping glow is spared although it is older.
        var eldest = EffectManager.mEffectList[1].mEffect;
        Assert.True(eldest.Exists());
        EffectManager.Play(Glow);
        Assert.Equal((EffectManager.EFFECT_NUM_MAX + 1, false), (Left().Count, eldest.Exists()));
    }

    [Fact]
    public void NoEffectHasTheNumberOfAFailedPlay()
    {
        // More rounds than there are numbers, so that the count must begin again; it has to skip
        // 0, which stands for a failed play.
        for (int i = 0; i < 10100; i++)
        {
            EffectManager.Play(Spark, null, out int index);
            Assert.InRange(index, 1, 9999);
            EffectManager.ReleaseAll();
        }
    }

    [Fact]
    public void WhatSomebodyElseHasDestroyedIsForgotten()
    {
        var parent = SceneObject.Create("Somebody");
        EffectManager.Play(Glow)!.SetParent(parent);
        // The effect goes with its parent without the manager being told; its next step must drop
        // the entry.
        parent.Destroy();
        Play();
        Assert.Empty(Left());
        EffectManager.ReleaseAll();
    }

    [Fact]
    public void SizeAndColourHoldForTheVeryFirstParticle()
    {
        var effect = EffectManager.Play(Spark)!;
        var scaling = effect.GetBelow<EffectScriptScaling_StartSize>()!;
        // The size is a factor: 3 times the template's 0.5 gives 1.5. It is set before the first
        // frame, in which the burst of 3 particles appears.
        scaling.setStartSize(3);
        scaling.setStartColor(1, 0, 0, true);
        Play();
        var particles = effect.GetBelow<ParticleSystem>()!;
        Assert.Equal((3, 1.5f, new Colour(1, 0, 0)), (particles.Count, particles.StartSize.Max, particles.StartColour));
    }

    private static List<string> Left() => EffectManager.mEffectList.ConvertAll(static e => e.mFilePath);
}
