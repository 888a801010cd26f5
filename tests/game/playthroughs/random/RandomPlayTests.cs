namespace Quorel.Tests.Game;

/// <summary>
/// The whole game, played by chance. It fails on an exception, an error in the log, a screen that can't be left or half a deal,
/// and tells the last steps. Other seeds and lengths: <c>QUOREL_SEEDS=100-139 QUOREL_FRAMES=500000 ./test -class "*RandomPlay*"</c>.
/// </summary>
public sealed class RandomPlayTests(ITestOutputHelper output)
{
    public static TheoryData<int> Seeds
    {
        get
        {
            int[] range = [.. (Environment.GetEnvironmentVariable("QUOREL_SEEDS") ?? "1-3").Split('-').Select(int.Parse)];
            return [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)];
        }
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void NobodyGetsStuckAndNothingIsLost(int seed)
    {
        LoggedErrors.Expect(RandomGame.Provoked);
        using var game = new RandomGame(seed);
        try
        {
            game.Play(long.Parse(Environment.GetEnvironmentVariable("QUOREL_FRAMES") ?? "40000"));
        }
        catch (Exception fault)
        {
            Assert.Fail($"{fault}\nThe last steps:\n{game.LastSteps}");
        }
        output.WriteLine($"{game.Frames} frames: {string.Join(' ', game.Seen)}");
    }
}
