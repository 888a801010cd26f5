/*
 * Checks four components that change colour or texture offset of a material while frames pass.
 * Each test adds one component to a figure with two materials and reads the result from the
 * second, the eyes. Keys count in frames, so the expected values can be worked out from the number
 * of frames run.
 */
namespace Quorel.Tests.Game;

/// <summary>Components that animate the materials of models: with 30 frames a second, as their keys count.</summary>
public sealed class MaterialAnimationTests : SceneTest
{
    private readonly SceneObject figure;
    private readonly MeshRenderer renderer;

    public MaterialAnimationTests()
    {
        figure = SceneObject.Create("Figure");
        renderer = figure.Add<MeshRenderer>();
        renderer.SharedMaterials = [new Material("skin"), new Material("figure/eyes")];
    }

    /// <summary>
    /// Read anew at each use, so the tests see the material the renderer has at that moment.
    /// </summary>
    private Material Eyes => renderer.Materials[1]!;

    [Fact]
    public void FadesByItsKeysRoundAfterRound()
    {
        var fade = figure.Add<KsAlphaAnimation>();
        fade.mMaterialIndex = 1;
        fade.mListAlphaAnimationParam = [new() { mTargetAlpha = 1 }, new() { mFrame = 30, mTargetAlpha = 0 }];
        Frames(15);
        Assert.Equal(0.5f, Eyes.Colour.A, 0.05f);
        // Frame 38 is about 8 frames into the second round: 1 - 8 / 30 = 0.73, within the
        // tolerance. SetFrame(24) then gives 1 - 24 / 30 = 0.2.
        Frames(23);
        Assert.Equal(0.75f, Eyes.Colour.A, 0.05f);
        fade.SetFrame(24);
        Frames();
        Assert.Equal(0.2f, Eyes.Colour.A, 0.05f);
        Assert.Equal(1, renderer.Materials[0]!.Colour.A);
    }

    [Fact]
    public void ShowsCellAfterCellOnceItIsStarted()
    {
        var mouth = figure.Add<KsUVAnimation>();
        mouth.mMaterialIndex = 1;
        mouth.mListUVAnimationParam = [new(), new() { mFrame = 15, mPositionX = 0.5f, mPositionY = 0.25f }];
        Frames(10);
        // Before its start the animation counts as ended and shows the first cell.
        Assert.Equal((true, Vector2.Zero), (mouth.IsAnimationEnd(), Eyes.GetOffset("_MainTex")));
        mouth.StartAnimation();
        Frames(10);
        Assert.Equal((false, Vector2.Zero), (mouth.IsAnimationEnd(), Eyes.GetOffset("_MainTex")));
        Frames(10);
        // The second cell comes at frame 15 in one jump, not by gliding. Its y is turned round, so
        // 0.25 becomes -0.25.
        Assert.Equal((true, new Vector2(0.5f, -0.25f)), (mouth.IsAnimationEnd(), Eyes.GetOffset("_MainTex")));
        mouth.StopAnimation();
        Assert.Equal(Vector2.Zero, Eyes.GetOffset("_MainTex"));
    }

    [Fact]
    public void PicturesGlideAndComeRoundAgain()
    {
        var clouds = figure.Add<KsUVScroll>();
        clouds.mTargetMaterialName = "eyes";
        clouds.mTexture1Offset = new(0.9f, 0.1f);
        (clouds.mTexture1Move_x, clouds.mTexture1Move_y) = (0.02f, -0.02f);
        // The moves are amounts for one frame: 0.9 + 10 * 0.02 = 1.1 comes round to 0.1, and 0.1 -
        // 0.2 = -0.1 to 0.9. The name "eyes" is enough to find "figure/eyes".
        Frames(10);
        Assert.Equal(0.1f, Eyes.GetOffset("_MainTex").X, 0.001f);
        Assert.Equal(0.9f, Eyes.GetOffset("_MainTex").Y, 0.001f);
    }

    [Fact]
    public void EyesBlinkInTurn()
    {
        var eyes = figure.Add<KsUVPattern>();
        // A pattern lasts 0.5 seconds, which is 15 frames, so each reading below falls into the
        // next one. No material is named here, and the eyes are still the ones that change.
        eyes.texture1PatternTime = 0.5f;
        var seen = new List<float>();
        for (int i = 0; i < 4; i++)
        {
            Frames(15);
            seen.Add(Eyes.GetOffset("_MainTex").X);
        }
        Assert.Equal([0, 0.5f, 0, 0.5f], seen);
    }
}
