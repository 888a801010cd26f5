using static Quorel.DefineResource.RESOURCE_CATEGORY;

namespace Quorel.Tests.Game;

/// <summary>Whether actions come with all that they name, and stay as long as they should.</summary>
public sealed class ActionManagerTests : ActionTest
{
    private const string Strike = "actions/strike", Walk = "actions/walk";

    [Fact]
    public void AnAgedActionBringsItsEffectsAlongAgain()
    {
        ActionManager.Load(Strike);
        ActionManager.Load(Walk);
        AwaitLoading();
        Assert.NotNull(ResourceLoader.GetData("Effect/spark"));
        Leave();
        ActionManager.Load(Strike);
        Assert.False(ActionManager.IsLoadEnd());
        AwaitLoading();
        // The effect's own record has aged twice by now: only the action stays.
        Leave();
        ActionManager.Load(Strike);
        AwaitLoading();
        Assert.NotNull(ActionManager.GetData(Strike));
        Assert.NotNull(ResourceLoader.GetData("Effect/spark"));
        Assert.Null(ActionManager.GetData(Walk));
    }

    [Theory]
    [InlineData("actions/nowhere")]
    [InlineData("Effect/scraps")]
    public void AMissingActionKeepsNobodyWaiting(string path)
    {
        ActionManager.Load(path);
        AwaitLoading();
        Assert.Null(ActionManager.GetData(path));
        Assert.Equal(("", ""), (ActionManager.Load(""), ActionManager.Load(Strike, MAX)));
    }

    private static void Leave()
    {
        ResourceLoader.CheckOldTempResource();
        ResourceLoader.ReleaseByCategory(TEMP_RELEASE);
    }
}
