/*
 * Checks the fade between scenes by stepping the static FadeSystem and reading the mask's
 * material, where a "_Range" of 0 is closed and 1 is open. The constructor loads the few templates
 * that the canvas and the transition need, creates them in that order, and forces the fade into
 * its open state. Tests start a fade, let Play advance the scene and then the fade, and watch for
 * IsFadeEnd.
 */
using Quorel.Tests.Engine;

namespace Quorel.Tests.Game;

public sealed class FadeSystemTests : SceneTest
{
    private readonly SceneObject mask;

    public FadeSystemTests()
    {
        string[] templates =
            ["Prefabs/Common/Camera/UI Camera", "Prefabs/Common/Camera/UI Front Camera", "Prefabs/UI/Canvas",
            "Prefabs/UI/Common/UI_Transition_01"];
        var source = new MemorySource();
        Assets.Mount(source);
        SceneObject.Create("UIManager", SceneObject.Create("GameMain"));
        ResourceLoader.Initialize();
        foreach (string path in templates)
        {
            // The four templates can share one content, as the tests only look for "Image_Mask"
            // below the transition.
            source.Add(AssetKind.Template, path, "<object name=\"Any\"><object name=\"Image_Mask\"><Image/></object></object>");
            ResourceLoader.Load(path, DefineResource.RESOURCE_CATEGORY.UI);
        }
        for (int i = 0; i < 5; i++) ResourceLoader.Update();
        UIManager.Initialize();
        UIManager.CreateCanvas();
        FadeSystem.Initialize();
        FadeSystem.SetTransition();
        // The game of another test may have ended in the middle of a fade.
        FadeSystem.SetContinueFlag(true);
        FadeSystem.Update();
        FadeSystem.Update();
        FadeSystem.SetParamNowRange(1);
        // The flag has to be cleared again, because while it is set a fade ends at once without
        // touching the mask.
        FadeSystem.SetContinueFlag(false);
        mask = UIManager.GetTransition(1, 1);
        // A new white material shows whether a fade has coloured the mask: a real one makes it
        // black, a skipped one leaves it white.
        Image.Material = new Material("mask", "Transition") { Colour = Colour.White };
    }

    private Image Image => mask.Get<Image>("Image_Mask")!;

    public override void Dispose()
    {
        Assets.Reset();
        base.Dispose();
    }

    [Fact]
    public void TheMaskClosesInHalfASecondAndIsGoneWhenItHasOpenedAgain()
    {
        FadeSystem.FadeOutStart();
        Assert.InRange(FramesToTheEnd(), 17, 20);
        Assert.Equal((0, Colour.Black, true), (Image.Material!.GetFloat("_Range"), Image.Material.Colour, mask.IsActive));

        FadeSystem.FadeInStart();
        FramesToTheEnd();
        // The mask is switched off only in the step after the fade has ended.
        Play();
        Assert.Equal((1, false), (Image.Material.GetFloat("_Range"), mask.IsActive));
    }

    [Fact]
    public void AFadeThatIsInterruptedTurnsBackWhereItIs()
    {
        FadeSystem.FadeOutStart();
        for (int i = 0; i < 10; i++) Play();
        float reached = Image.Material!.GetFloat("_Range");
        FadeSystem.FadeInStart();
        Play();
        Play();
        Play();
        // Ten frames are about two thirds of the way. Three frames after turning back the range is
        // still within 0.1 of that, so opening starts from there and not from 0.
        Assert.InRange(reached, 0.3f, 0.7f);
        Assert.Equal(reached, Image.Material.GetFloat("_Range"), 0.1f);

        // And it can be given another end.
        FadeSystem.SetFadeParam(new(0.25f, 0));
        Play();
        Assert.Equal(0.25f, Image.Material.GetFloat("_Range"));
    }

    [Fact]
    public void ScenesWithoutAFadeLeaveTheScreenAsItIs()
    {
        FadeSystem.SetContinueFlag(true);
        FadeSystem.FadeOutStart();
        Assert.InRange(FramesToTheEnd(), 1, 2);
        // The 1 passed to GetFloat is the answer if "_Range" was never set on this new material.
        Assert.Equal((1, Colour.White), (Image.Material!.GetFloat("_Range", 1), Image.Material.Colour));
    }

    private static int FramesToTheEnd()
    {
        int frames = 0;
        // One step always comes before the question, so a fade just started isn't taken for one
        // that ended earlier; the result is at least 1.
        do
        {
            Play();
            frames++;
        }
        while (!FadeSystem.IsFadeEnd());
        return frames;
    }

    private static void Play()
    {
        Frames();
        FadeSystem.Update();
    }
}
