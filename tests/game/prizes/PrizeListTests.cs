namespace Quorel.Tests.Game;

/// <summary>The prizes of the sample world's lottery that its list doesn't show.</summary>
public sealed class PrizeListTests : IClassFixture<SettledGame<ShopsStage>>
{
    [Fact]
    public void TheKeptPlaceIsNeverDrawnAndTheSurpriseIsABundleOfWood()
    {
        const int Kept = 5, Surprise = 7, Firewood = 1001;
        var prizes = new LotteryDrawing([], 1000).Prizes;

        Assert.DoesNotContain(prizes, static prize => prize.Grade == Kept);
        Assert.Equal([(Firewood, 8)], prizes.Where(static prize => prize.Grade == Surprise).Select(static p => (p.Id, p.Num)).Distinct());
    }
}
