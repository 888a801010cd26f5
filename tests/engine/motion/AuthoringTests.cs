/*
 * Loads a template from files held in memory and checks that its attributes arrive in the
 * animator, walk area, clip player and particle system. The test class is itself the asset source:
 * it mounts itself, and loading the garden then fetches the animator and the clips by the paths
 * written in the template. Assets is static, so Dispose resets it before the scene is torn down.
 */
using System.Text;

namespace Quorel.Tests.Engine;

/// <summary>What templates, clips and animators say reaches the components that move things.</summary>
public sealed class AuthoringTests : SceneTest, IAssetSource
{
    private readonly Dictionary<(AssetKind, string), string> files = new()
    {
        [(AssetKind.Template, "garden")] = """
            <object name="garden">
              <UIAnimator states="garden.anim"/>
              <WalkArea outlines="-5 -5; 5 -5; 5 5|-9 0; -8 0; -8 1" cellSize="0.5"/>
              <object name="Egg"><ClipPlayer clips="egg/wait|egg/open" defaultClip="egg/open" startsByItself="true" wrap="hold"/></object>
              <object name="Smoke">
                <ParticleSystem rate="20" life="0.5 1.2" shape="box" bursts="0 12|0.5 4 8" facing="ground" startSize="2"
                                sizeOverLife="0 1; 0.5 3; 1 0" colourOverLife="honey 0; #FAC14C00 1"/>
              </object>
            </object>
            """,
        [(AssetKind.Text, "garden.anim")] = """
            <animator default="Open"><state name="Open"><set path="Smoke" scale="2"/></state></animator>
            """,
        [(AssetKind.Clip, "egg/wait")] = """<clip length="1"/>""",
        [(AssetKind.Clip, "egg/open")] = """
            <clip name="Take 001" length="0.5"><track property="rotation" keys="0: 0; 0.5: 90"/></clip>
            """,
    };

    public bool Has(AssetKind kind, string path) => files.ContainsKey((kind, path));

    /// <summary>
    /// Throws for a path that is not in the table, so Has is the way to ask first.
    /// </summary>
    public byte[] Read(AssetKind kind, string path) => Encoding.UTF8.GetBytes(files[(kind, path)]);

    [Fact]
    public void TemplatesSetEverythingThatMoves()
    {
        Assets.Mount(this);
        var garden = Scene.Instantiate(Assets.Load<SceneObject>("garden")!);
        // 20 frames are 0.667 s, enough for the half-second clip to reach its end, where
        // wrap="hold" keeps the egg at 90 degrees.
        Frames(20);

        Assert.Equal("Open", garden.Get<UIAnimator>()!.StateName);
        Assert.Equal(new(2), garden.Find("Smoke")!.LocalScale);
        // The first point lies in the small outline and the second in the large one, so both
        // outlines must have become one area. Their second number is z, not y.
        Assert.True(WalkArea.At(new(-8.2f, 0, 0.3f))!.RoomAt(new(3, 0, 0)) > 0.5f);
        var egg = garden.Find("Egg")!.Get<ClipPlayer>()!;
        // A clip goes by the name written inside it, not by its path egg/open.
        Assert.True(egg.Plays("Take 001"));
        Assert.Equal(90, egg.Object.LocalAngles.Z, 3);

        var smoke = garden.Find("Smoke")!.Get<ParticleSystem>()!;
        // A single number gives a range with equal ends, so "2" becomes 2 to 2. In bursts the
        // first number is the time: "0.5 4 8" is 4 to 8 particles at half a second.
        Assert.Equal((new FloatRange(0.5f, 1.2f), new FloatRange(2, 2)), (smoke.Life, smoke.StartSize));
        Assert.Equal([new(0, 12), new ParticleBurst(0.5f, new(4, 8))], smoke.Bursts);
        Assert.Equal(3, smoke.SizeOverLife!.At(0.5f));
        // The alpha runs from honey's at 0 down to the 00 in #FAC14C00 at 1, so halfway it is 0.5.
        Assert.Equal(0.5f, smoke.ColourOverLife!.At(0.5f).A, 2);
    }

    public override void Dispose()
    {
        Assets.Reset();
        base.Dispose();
    }
}
