/*
 * Simulates ten seconds on a clock of its own, in nanoseconds, and counts the steps and pictures
 * that the pacer allows.
 */
using Quorel.Desktop;

namespace Quorel.Tests.Engine;

/// <summary>Ten seconds of play on machines of all speeds.</summary>
[WithoutContent]
public sealed class PacerTests
{
    [Theory]
    [InlineData(1, 5, 30, 30)]
    [InlineData(1, 50, 30, 19)]
    [InlineData(1, 100, 30, 10)]
    [InlineData(1, 500, 10, 2)]
    [InlineData(48, 10, 20, 4)]
    public void SlowDrawingCostsPicturesBeforeItCostsSteps(int logicMs, int pictureMs, int stepsASecond, int picturesASecond)
    {
        var pacer = new Pacer(30);
        int steps = 0, pictures = 0;
        for (double now = 0; now < 10e9; steps++)
        {
            // Advance gives the wait before the step. In the second row 30 steps of 1 ms and 19
            // pictures of 50 ms fill 980 ms of each second.
            now += pacer.Advance(now) + logicMs * 1e6;
            if (!pacer.TakePicture(now)) continue;
            now += pictureMs * 1e6;
            pictures++;
        }
        Assert.Equal(stepsASecond, steps / 10.0, 0.6);
        Assert.Equal(picturesASecond, pictures / 10.0, 0.6);
    }
}
