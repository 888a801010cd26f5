/*
 * Checks when a LightSheet asks for its ground shadows to be drawn again. The fixture has one
 * house that casts a shadow, with a hand as its second node, and Requests plays a number of frames
 * and counts the requests taken.
 */
namespace Quorel.Tests.Engine;

public sealed class LightSheetTests : SceneTest
{
    private readonly LightSheet sheet;
    private readonly SceneObject house, hand;

    public LightSheetTests()
    {
        sheet = SceneObject.Create("sheet").Add<LightSheet>();
        house = SceneObject.Create("house");
        hand = SceneObject.Create("hand", house);
        var model = house.Add<MeshRenderer>();
        model.Nodes = [house, hand];
        model.GroundShadow = GroundShadow.Casts;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ShadowsAreDrawnOnceAHouseHasComeToRestThoughItsClockGoesOn(bool clockRuns)
    {
        Assert.Equal(1, Requests(30, clockRuns));
        for (int i = 0; i < 30; i++)
        {
            house.LocalPosition += Vector3.UnitX;
            // While the house moves no request comes; it waits for the rest that follows.
            Assert.Equal(0, Requests(1, clockRuns));
        }
        Assert.Equal(1, Requests(30, clockRuns));
        SceneObject.Create("tree").Add<MeshRenderer>().GroundShadow = GroundShadow.Casts;
        Assert.Equal(1, Requests(30, clockRuns));
    }

    [Fact]
    public void APartThatHasMovedAndRestsIsDrawnAnew()
    {
        Assert.Equal(1, Requests(30, clockRuns: false));
        // The hand turns 30 * 6 = 180 degrees here, so it comes to rest in another pose than the
        // one last drawn.
        Assert.Equal(0, Requests(30, clockRuns: true));
        Assert.Equal(1, Requests(30, clockRuns: false));
    }

    private int Requests(int frames, bool clockRuns)
    {
        int requests = 0;
        for (int i = 0; i < frames; i++)
        {
            if (clockRuns) hand.LocalAngles += new Vector3(0, 0, 6);
            // A request is taken by asking, so this is called once a frame.
            if (sheet.TakeRequest()) requests++;
        }
        return requests;
    }
}
